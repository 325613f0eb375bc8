namespace Viruzurive.PlayerView.Profile.Platform;

/// <summary>One saved game.</summary>
public interface IRemoteSaveChunk
{
    string id { get; }
    byte[] binaryData { get; }

    /// <summary>Called when the saved game has been uploaded.</summary>
    void SetUploadedToRemoveStorage() { }
}
