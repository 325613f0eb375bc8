using Viruzurive.Common.Stores;
using Viruzurive.Player.Storage;

namespace Viruzurive.Player.Online;

/// <summary>Keeps the profile on the game server.</summary>
public sealed class ServerDisk : ObjectUnderProfiler, IDeviceDisk
{
    private readonly IServerStorageReader storageReader;
    private readonly IServerStorageWriter storageWriter;

    public ServerDisk(IServerStorageReader storageReader, IServerStorageWriter storageWriter, IPreferences preferences)
    {
        (this.storageReader, this.storageWriter, this.preferences) = (storageReader, storageWriter, preferences);
        storageWriter.OnDataFlushed += success => OnDataFlushed?.Invoke(success);
    }

    public event DataFlushedToDiskDelegate? OnDataFlushed;

    public IPreferences preferences { get; }

    public void Read(string collection, DataReadFromDiskDelegate? readCallback) =>
        storageReader.Read(collection, (success, data) => readCallback?.Invoke(success ? data : null));

    public void WriteToBuffer(string collection, string key, string value) => storageWriter.WriteToBuffer(collection, key, value);

    public void Flush() => storageWriter.Flush();

    public void Clear(IEnumerable<string> collections, DataClearedFromDiskDelegate? clearedCallback) =>
        storageWriter.Clear(collections, success => clearedCallback?.Invoke(success));
}

/// <summary>
/// Saves the profile on the server, with a copy on this device. The copy is used as long as the server still has the last session, since
/// nobody else can have played then. Otherwise the server's profile replaces it.
/// </summary>
public sealed class DoubleDisk : ObjectUnderProfiler, IDeviceDisk
{
    private readonly IGameServerSession session;
    private readonly IDeviceDisk remoteDisk;
    private readonly IDeviceDisk localDisk;

    public DoubleDisk(IGameServerSession session, IDeviceDisk remoteDisk, IDeviceDisk localDisk)
    {
        (this.session, this.remoteDisk, this.localDisk) = (session, remoteDisk, localDisk);
        remoteDisk.OnDataFlushed += success => OnDataFlushed?.Invoke(success);
    }

    public event DataFlushedToDiskDelegate? OnDataFlushed;

    public IPreferences preferences => localDisk.preferences;

    public void Read(string collection, DataReadFromDiskDelegate? readCallback)
    {
        if (session.notNew && collection != UserInfoStorage.STORAGE_ID)
            localDisk.Read(collection, readCallback);
        else
            remoteDisk.Read(collection, data =>
            {
                if (data is not null)
                {
                    localDisk.Clear([collection], null);
                    foreach ((string key, string value) in data)
                        localDisk.WriteToBuffer(collection, key, value);
                }
                readCallback?.Invoke(data);
            });
    }

    public void WriteToBuffer(string collection, string key, string value)
    {
        localDisk.WriteToBuffer(collection, key, value);
        remoteDisk.WriteToBuffer(collection, key, value);
    }

    /// <summary>
    /// Saves the copy and the changes that still have to be sent to the server together, so that neither is without the other.
    /// </summary>
    public void Flush()
    {
        remoteDisk.Flush();
        localDisk.Flush();
    }

    /// <summary>
    /// Clears the copy only when the server's profile is cleared too. On its own an empty copy would be taken for a new player.
    /// </summary>
    public void Clear(IEnumerable<string> collections, DataClearedFromDiskDelegate? clearedCallback)
    {
        string[] ids = [.. collections];
        if (clearedCallback is null)
        {
            localDisk.Clear(ids, null);
            remoteDisk.Clear(ids, null);
        }
        else
            remoteDisk.Clear(ids, success =>
            {
                if (success)
                    localDisk.Clear(ids, clearedCallback);
                else
                    clearedCallback(false);
            });
    }
}
