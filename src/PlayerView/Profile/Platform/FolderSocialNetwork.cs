using Viruzurive.Common.Stores;
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Frames;
using Viruzurive.Player.Storage;

namespace Viruzurive.PlayerView.Profile.Platform;

/// <summary>
/// Offers a folder as the platform's account, saved games and leaderboards. The files are read and written beside the frames.
/// </summary>
/// <param name="userInfoStorage">
/// The user info of the current profile. A folder without an account takes the profile's own, since nothing could be saved there otherwise.
/// </param>
public sealed class FolderSocialNetwork(
    SavesFolder folder,
    IUserInfoStorage userInfoStorage,
    Answers answers,
    TimeProvider deviceTime,
    string socialNetworkName
) : ObjectUnderProfiler, IPlatformSocialNetwork, IReleasable
{
    private PlatformAccount? account;
    private bool waitingForSaveDeleteEnd;
    private bool released;

    public event RemoteSavesCacheChangedDelegate? OnRemoteSavesCacheChanged;

    public bool available => true;
    public string socialNetworkName { get; } = socialNetworkName;

    /// <summary>The player's name. An empty name or "root" isn't one that a player would choose, so a general name replaces it.</summary>
    public string? socialUserName => account is { name: "" or "root" } ? Localization.Loc("remote_saves/ID_PLAYER_NAME") : account?.name;
    public string? socialUserId => account?.id;
    public bool loggedIn => account is not null;

    public void Login(PlatformSocialNetworkLoginResultDelegate loggedInCallback)
    {
        string knownId = userInfoStorage.socialNetworkUserId;
        Do(
            () => folder.ReadAccount(knownId),
            found =>
            {
                account = found;
                loggedInCallback(loggedIn, socialUserName, socialUserId);
            }
        );
    }

    public void Logout() => account = null;

    public void ReadRemoteSave(IRemoteSavesFetchProgressListener? fetchProgressListener, RemoteSaveReadDelegate saveLoadedCallback) =>
        Do(folder.ListSaves, ids => ReadAll(ids, fetchProgressListener, saveLoadedCallback));

    public void WriteRemoteSaves(Queue<IRemoteSaveChunk> chunks, RemoteSaveWrittenDelegate saveUploadedCallback)
    {
        if (waitingForSaveDeleteEnd || !chunks.TryPeek(out IRemoteSaveChunk? chunk))
        {
            saveUploadedCallback(true);
            return;
        }
        Do(
            () => folder.WriteSave(chunk.id, chunk.binaryData),
            success =>
            {
                if (!success || waitingForSaveDeleteEnd)
                {
                    saveUploadedCallback(success);
                    return;
                }
                chunks.Dequeue();
                chunk.SetUploadedToRemoveStorage();
                OnRemoteSavesCacheChanged?.Invoke();
                WriteRemoteSaves(chunks, saveUploadedCallback);
            }
        );
    }

    public void LoadScores(string? leaderboardId, LeaderboardsPeriod period, PlatformLeaderboardsScoresLoadedDelegate loadedCallback)
    {
        DateTimeOffset since = period switch
        {
            LeaderboardsPeriod.Day => deviceTime.GetUtcNow().AddDays(-1),
            LeaderboardsPeriod.Week => deviceTime.GetUtcNow().AddDays(-7),
            _ => DateTimeOffset.UnixEpoch,
        };
        Do(
            () => new Best(folder.BestScore(Named(leaderboardId), since)),
            best => loadedCallback(best is not null, best?.points is { } points ? [new(1, socialUserName ?? "unknown", points, true)] : [])
        );
    }

    public void UploadHighScore(string? leaderboardId, long score, PlatformLeaderboardsHighScoreUploadedDelegate? uploadedCallback) =>
        Do(() => folder.AddScore(Named(leaderboardId), score), success => uploadedCallback?.Invoke(success));

    /// <summary>
    /// Always reports that the saves are synchronised: the files are in the folder, and copying them elsewhere is another program's job.
    /// </summary>
    public void RequestSavesSyncStatus(SavesSyncStatusReceivedDelegate responseCallback) => answers.Post(() => responseCallback(true));

    public void DeleteRemoteSave(Action<bool>? deletedCallback)
    {
        waitingForSaveDeleteEnd = true;
        Do(DeleteAll, success =>
        {
            waitingForSaveDeleteEnd = false;
            deletedCallback?.Invoke(success);
        });
    }

    /// <summary>Drops all answers that are still due, since a late one would mark sections of the next profile as saved.</summary>
    public void Release() => released = true;

    private static string Named(string? leaderboardId) =>
        string.IsNullOrEmpty(leaderboardId) ? throw new IOException("No such leaderboard.") : leaderboardId;

    private void ReadAll(
        IReadOnlyList<string>? ids,
        IRemoteSavesFetchProgressListener? fetchProgressListener,
        RemoteSaveReadDelegate saveLoadedCallback
    )
    {
        if (ids is null)
        {
            saveLoadedCallback(false, null);
            return;
        }
        if (ids.Count > 0)
            fetchProgressListener?.SavesChunksQuantityReceived(ids.Count);
        ReadNext([]);

        void ReadNext(List<IRemoteSaveChunk> read)
        {
            if (read.Count == ids.Count)
            {
                saveLoadedCallback(true, read);
                return;
            }
            string id = ids[read.Count];
            Do(
                () => folder.ReadSave(id),
                data =>
                {
                    if (data is null)
                    {
                        saveLoadedCallback(false, null);
                        return;
                    }
                    read.Add(new RemoteSaveChunk(id, data));
                    fetchProgressListener?.SaveChunkDownloaded(read.Count, ids.Count);
                    ReadNext(read);
                }
            );
        }
    }

    private void DeleteAll()
    {
        foreach (string id in folder.ListSaves())
            folder.DeleteSave(id);
    }

    private void Do(Action work, Action<bool> answer) =>
        Do(
            () =>
            {
                work();
                return this;
            },
            done => answer(done is not null)
        );

    /// <param name="answer">The argument is none when the folder couldn't be read or written.</param>
    private void Do<T>(Func<T> work, Action<T?> answer)
        where T : class
    {
        T? result = null;
        answers.PostAfter(
            () =>
            {
                try
                {
                    lock (folder)
                        result = HeldFile.Await(work); // two records of one table must not write over each other
                }
                catch (Exception refused)
                {
                    Log.Warning($"FolderSocialNetwork.Do ~ the folder of saves refuses: {refused.Message}");
                }
            },
            () =>
            {
                if (!released)
                    answer(result);
            }
        );
    }

    private sealed record RemoteSaveChunk(string id, byte[] binaryData) : IRemoteSaveChunk;

    private sealed record Best(long? points);
}
