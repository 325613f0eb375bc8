/*
 * Wraps another IRemoteSaves and passes everything on to it, except that LoadSave reloads the game
 * once the profile has been replaced.
 */
namespace Viruzurive.PlayerView.Profile.Cloud;

/// <summary>Loads the game anew when the profile has been replaced: everything in memory is still that of the old one.</summary>
public sealed class RemoteSavesWithGameRestart(IRemoteSaves defaultSaves, IGameStarter gameStarter) : ObjectUnderProfiler, IRemoteSaves
{
    public bool available => defaultSaves.available;
    public bool activated => defaultSaves.activated;
    public bool connectionLost => defaultSaves.connectionLost;
    public bool synchronizationCompleted => defaultSaves.synchronizationCompleted;
    public string cloudServiceName => defaultSaves.cloudServiceName;
    public string? userCloudAccountName => defaultSaves.userCloudAccountName;

    /// <summary>
    /// After a replacement loadedCallback isn't called, since the reload takes the place of
    /// whatever the caller would do next. It is therefore only ever called with false, when the
    /// local profile was kept, and callers mustn't rely on it for cleaning up.
    /// </summary>
    public void LoadSave(bool notifyWhenNoRemoteSave, bool resolveConflict, RemoteSaveLoadedDelegate? loadedCallback) =>
        defaultSaves.LoadSave(notifyWhenNoRemoteSave, resolveConflict, userProfileReplaced =>
        {
            if (userProfileReplaced)
                gameStarter.ReloadGame(GameRegime.CityBuilder);
            else
                loadedCallback?.Invoke(false);
        });

    public void RestoreConnectionWithCloud(RemoteSavesConnectionRestoredDelegate? restoredCallback) =>
        defaultSaves.RestoreConnectionWithCloud(restoredCallback);

    public void Flush() => defaultSaves.Flush();
}
