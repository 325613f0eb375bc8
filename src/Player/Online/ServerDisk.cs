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

    /// <summary>
    /// Clears sections. With a callback the game is loaded anew after it, and what the old game has written meanwhile is dropped.
    /// </summary>
    public void Clear(IEnumerable<string> collections, DataClearedFromDiskDelegate? clearedCallback)
    {
        string[] ids = [.. collections];
        if (clearedCallback is null)
            storageWriter.Clear(ids, null);
        else
            storageWriter.Clear(ids, success =>
            {
                if (success)
                    storageWriter.Forget(ids);
                clearedCallback(success);
            });
    }
}

/// <summary>
/// Saves the profile on the server, with a copy on this device. The copy is used as long as the server still has the last session, since
/// nobody else can have played then. Otherwise the server's profile replaces it.
/// </summary>
public sealed class DoubleDisk : ObjectUnderProfiler, IDeviceDisk
{
    /// <summary>The session in which each section was copied. A game that ends while it loads leaves some sections without a copy.</summary>
    private const string CopiesKey = "LGSSID_COPIES";

    private readonly HashSet<string> cleared = [];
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
        if (
            session.notNew
            && collection != UserInfoStorage.STORAGE_ID
            && preferences.GetMap(CopiesKey).GetValueOrDefault(collection) == session.id
        )
            localDisk.Read(collection, readCallback);
        else
            remoteDisk.Read(collection, data =>
            {
                if (data is not null)
                {
                    localDisk.Clear([collection], null);
                    foreach ((string key, string value) in data)
                        localDisk.WriteToBuffer(collection, key, value);
                    preferences.SetInMap(CopiesKey, collection, session.id);
                }
                readCallback?.Invoke(data);
            });
    }

    public void WriteToBuffer(string collection, string key, string value)
    {
        localDisk.WriteToBuffer(collection, key, value);
        if (!cleared.Contains(collection))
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
        {
            remoteDisk.Clear(ids, success =>
            {
                if (success)
                    localDisk.Clear(ids, EndOldGame);
                else
                    clearedCallback(false);
            });
            // The old game may go on after all, because it is closed now or the answer is lost. Then the server needs all of it again.
            SendCopy(ids);
        }

        void EndOldGame(bool success)
        {
            if (success)
                cleared.UnionWith(ids);
            else
                SendCopy(ids);
            clearedCallback(success);
        }
    }

    private void SendCopy(string[] collections)
    {
        foreach (string collection in collections)
            localDisk.Read(collection, data =>
            {
                foreach ((string key, string value) in data ?? new Dictionary<string, string>())
                    remoteDisk.WriteToBuffer(collection, key, value);
            });
    }
}
