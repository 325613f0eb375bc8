/*
 * Compares the saved profile with the one being played and keeps or replaces the latter.
 * InitializeFrom first reads the saved chunks into a temporary profile, then takes one of four
 * ways: nothing usable was saved, the local profile is ahead, the player decides, or the saved one
 * is restored. Each way connects the main profile to the account before it reports the result. In
 * the other direction ToBinary packs the chunks that still have to be uploaded.
 */
using Viruzurive.Player.Storage;
using Viruzurive.PlayerView.Profile.Platform;

namespace Viruzurive.PlayerView.Profile.Cloud;

/// <summary>
/// The argument is true if the saved profile has replaced the local one, false if the local one was
/// kept.
/// </summary>
public delegate void ProfileInitializedFromRemoteSavesDelegate(bool remoteSavesSelected);

/// <summary>The player's profile, in the form in which remote saves read and replace it.</summary>
public interface IRemoteSavesProfileAdapter
{
    bool CanConnectTo(string? userSocialId);
    bool connectedToSocialNetworkAccount { get; }

    /// <exception cref="InvalidDataException">The saved profile is cut or damaged. Nothing has changed.</exception>
    void InitializeFrom(
        IReadOnlyList<IRemoteSaveChunk>? chunks,
        string userSocialId,
        bool notifyWhenNoRemoteSave,
        bool resolveConflict,
        ProfileInitializedFromRemoteSavesDelegate completedCallback
    );

    /// <summary>The parts of the profile that have to be saved.</summary>
    Queue<IRemoteSaveChunk> ToBinary();
}

/// <summary>Decides between the profile that is played and the saved one.</summary>
public sealed class RemoteSavesProfileAdapter(
    IOfflineProfile mainProfile,
    IProfileConflictResolver conflictResolver,
    IMessageDialog messageDialog
) : ObjectUnderProfiler, IRemoteSavesProfileAdapter
{
    /// <summary>
    /// Kept for the adapter's whole life and filled again by each InitializeFrom.
    /// </summary>
    private readonly TempProfile tempProfile = new(
        mainProfile.chunks.OfType<MergedLocalProfileChunks>().SelectMany(chunk => chunk.sectionIds)
    );

    public bool connectedToSocialNetworkAccount => mainProfile.userSocialId.Length > 0;

    /// <summary>
    /// A profile without an account may connect to any id, null included; a connected one only to
    /// its own.
    /// </summary>
    public bool CanConnectTo(string? userSocialId) => !connectedToSocialNetworkAccount || mainProfile.userSocialId == userSocialId;

    public void InitializeFrom(
        IReadOnlyList<IRemoteSaveChunk>? chunks,
        string userSocialId,
        bool notifyWhenNoRemoteSave,
        bool resolveConflict,
        ProfileInitializedFromRemoteSavesDelegate completedCallback
    )
    {
        chunks ??= [];
        // Reading into the temporary profile comes first: if it throws, the main profile is still
        // untouched.
        InitializeProfileFromRemoteData(tempProfile, chunks);
        bool isNew = mainProfile is { userLevel: 0, goldTotal: 0 };
        // The second half covers a new player whose save lacks the merged chunk. The temporary
        // profile was cleared then, and level 0 with 0 gold can't be ahead of it, so without this
        // case the code would go on to ask or restore.
        if (chunks.Count == 0 || (isNew && chunks.All(chunk => chunk.id != MergedLocalProfileChunks.ChunkId)))
        {
            mainProfile.ConnectTo(userSocialId);
            if (notifyWhenNoRemoteSave)
                messageDialog.ShowMessageId("remote_saves/ID_CANNOT_FIND_REMOTE_SAVE_FIRST_LAUNCH", () => completedCallback(false));
            else
                completedCallback(false);
        }
        else if (LocalIsBetter())
        {
            mainProfile.ConnectTo(userSocialId);
            completedCallback(false);
        }
        else if (resolveConflict)
        {
            // The answer may come later, so both ConnectTo and the callback wait for it.
            conflictResolver.Show(mainProfile, tempProfile, useLocal =>
            {
                if (useLocal)
                    mainProfile.ConnectTo(userSocialId);
                else
                    Restore();
                completedCallback(!useLocal);
            });
        }
        else
        {
            Restore();
            completedCallback(true);
        }

        // The saved profile brings its own account with it. That differs from the present one if the player has copied only the saved game
        // to a new folder.
        void Restore()
        {
            // ConnectTo has to follow the restore, which may have overwritten the account id.
            InitializeProfileFromRemoteData(mainProfile, chunks);
            mainProfile.ConnectTo(userSocialId);
        }
    }

    /// <summary>
    /// The queue is filled at once, so the chunks are serialized during this call and not when they
    /// are uploaded.
    /// </summary>
    public Queue<IRemoteSaveChunk> ToBinary() =>
        new(mainProfile.chunks.Where(chunk => !chunk.syncedWithRemoteStorage).Select(chunk => new RemoteSaveChunk(chunk)));

    private static void InitializeProfileFromRemoteData(IOfflineProfile profile, IReadOnlyList<IRemoteSaveChunk> remoteChunks)
    {
        // A chunk without a saved counterpart is left as it is in the main profile. In the
        // temporary one it is cleared, or values from an earlier load would enter the comparison.
        foreach (ILocalSaveChunk chunk in profile.chunks)
            if (remoteChunks.FirstOrDefault(remote => remote.id == chunk.profileChunkId) is { } saved)
                chunk.FromBinary(saved.binaryData);
            else if (profile is TempProfile)
                chunk.ClearKeys();
    }

    /// <summary>
    /// Level decides, and gold only breaks a tie. Local level 12 with 700 gold beats a saved level
    /// 12 with 500, but loses to a saved level 13 with none. If both are equal this is false, and
    /// the saved profile is asked about or restored.
    /// </summary>
    private bool LocalIsBetter() =>
        tempProfile.userLevel < mainProfile.userLevel
        || (tempProfile.userLevel == mainProfile.userLevel && tempProfile.goldTotal < mainProfile.goldTotal);

    private sealed class RemoteSaveChunk(ILocalSaveChunk chunk) : IRemoteSaveChunk
    {
        public string id => chunk.profileChunkId;
        public byte[] binaryData { get; } = chunk.ToBinary();

        /// <summary>
        /// Marks the local chunk itself, so the next ToBinary leaves it out unless the flag has
        /// been reset by then.
        /// </summary>
        public void SetUploadedToRemoveStorage() => chunk.syncedWithRemoteStorage = true;
    }
}
