using Viruzurive.PlayerView.Profile.Platform;

namespace Viruzurive.PlayerView.Profile.Cloud;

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
