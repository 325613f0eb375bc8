using Viruzurive.PlayerView.Profile.Platform;

namespace Viruzurive.PlayerView.Profile.Cloud;

public delegate void ProfileInitializedFromRemoteSavesDelegate(bool remoteSavesSelected);

/// <summary>The profile as the saves see it.</summary>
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

    /// <summary>What has to be saved.</summary>
    Queue<IRemoteSaveChunk> ToBinary();
}
