namespace Viruzurive.PlayerView.Profile.Platform;

public delegate void PlatformSocialNetworkLoginResultDelegate(bool loggedIn, string? socialUserName, string? socialUserId);

public delegate void PlatformLeaderboardsScoresLoadedDelegate(bool success, IReadOnlyList<LeaderboardScores> scores);

/// <param name="chunks">None when the saves could not be read.</param>
public delegate void RemoteSaveReadDelegate(bool success, IReadOnlyList<IRemoteSaveChunk>? chunks);

public delegate void SavesSyncStatusReceivedDelegate(bool allSavesSynced);

public delegate void RemoteSavesCacheChangedDelegate();

public delegate void PlatformLeaderboardsHighScoreUploadedDelegate(bool success);

public delegate void RemoteSaveWrittenDelegate(bool success);

/// <summary>
/// The service that keeps the player's account, saved games and records outside this device. Answers come in later frames.
/// </summary>
public interface IPlatformSocialNetwork
{
    event RemoteSavesCacheChangedDelegate OnRemoteSavesCacheChanged;

    bool available { get; }
    string socialNetworkName { get; }
    void Login(PlatformSocialNetworkLoginResultDelegate loggedInCallback);

    /// <summary>The player's name in the network; none when he isn't signed in.</summary>
    string? socialUserName { get; }
    string? socialUserId { get; }
    bool loggedIn { get; }
    void Logout();
    void ReadRemoteSave(IRemoteSavesFetchProgressListener? fetchProgressListener, RemoteSaveReadDelegate saveLoadedCallback);

    /// <summary>Writes the chunks in their order. One that fails stays in the queue with those behind it.</summary>
    void WriteRemoteSaves(Queue<IRemoteSaveChunk> chunks, RemoteSaveWrittenDelegate saveUploadedCallback);
    void LoadScores(string? leaderboardId, LeaderboardsPeriod period, PlatformLeaderboardsScoresLoadedDelegate loadedCallback);
    void UploadHighScore(string? leaderboardId, long score, PlatformLeaderboardsHighScoreUploadedDelegate? uploadedCallback);
    void RequestSavesSyncStatus(SavesSyncStatusReceivedDelegate responseCallback);
    void DeleteRemoteSave(Action<bool>? deletedCallback);
}
