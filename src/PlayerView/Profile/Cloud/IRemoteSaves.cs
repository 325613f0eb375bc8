namespace Viruzurive.PlayerView.Profile.Cloud;

public delegate void RemoteSavesConnectionRestoredDelegate();

public delegate void RemoteSaveLoadedDelegate(bool userProfileReplaced);

/// <summary>Keeps a copy of the whole profile with the player's account, and brings it back on another device.</summary>
public interface IRemoteSaves
{
    bool available { get; }

    /// <summary>Whether the player is signed in and the profile belongs to the account.</summary>
    bool activated { get; }

    /// <summary>Whether the profile belongs to an account that is not signed in.</summary>
    bool connectionLost { get; }

    /// <summary>Whether the profile can be relied on. It can't while it is being replaced by a saved one.</summary>
    bool synchronizationCompleted { get; }

    /// <summary>
    /// Connects a profile without an account to the player's account, and decides between it and the profile that is saved there. A profile
    /// that already has an account is only saved.
    /// </summary>
    /// <param name="resolveConflict">Lets the player choose when the saved profile is at least as advanced; else it is taken.</param>
    void LoadSave(bool notifyWhenNoRemoteSave, bool resolveConflict, RemoteSaveLoadedDelegate? loadedCallback);
    void RestoreConnectionWithCloud(RemoteSavesConnectionRestoredDelegate? restoredCallback);

    /// <summary>Saves the profile if it has changed since the last time.</summary>
    void Flush();
    string cloudServiceName { get; }
    string? userCloudAccountName { get; }
}
