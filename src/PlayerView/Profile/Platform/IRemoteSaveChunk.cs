namespace Viruzurive.PlayerView.Profile.Platform;

/// <summary>One saved game.</summary>
public interface IRemoteSaveChunk
{
    string id { get; }
    byte[] binaryData { get; }

    /// <summary>The saved game is where it belongs.</summary>
    void SetUploadedToRemoveStorage() { }
}
