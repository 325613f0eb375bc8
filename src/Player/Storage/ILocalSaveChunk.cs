namespace Viruzurive.Player.Storage;

/// <summary>A part of the profile that can be saved elsewhere and restored from there.</summary>
public interface ILocalSaveChunk
{
    string profileChunkId { get; }

    /// <summary>Whether the data are those that were uploaded last.</summary>
    bool syncedWithRemoteStorage { get; set; }

    /// <summary>Takes the place of all data. An image that is cut or damaged is refused and changes nothing.</summary>
    /// <exception cref="InvalidDataException"/>
    void FromBinary(byte[] remoteBinaryData);
    void ClearKeys();
    byte[] ToBinary();
}
