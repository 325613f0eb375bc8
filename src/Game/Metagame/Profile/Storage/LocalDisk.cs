using Viruzurive.Common.Lifetime;
using Viruzurive.Common.Stores;

namespace Viruzurive.Game.Metagame.Profile.Storage;

/// <summary>Keeps the profile in the preferences of this device. The sections' maps belong to them, so nobody can write an old one over a newer.</summary>
public sealed class LocalDisk(IPreferences preferences) : ObjectUnderProfiler, IDeviceDisk
{
    public event DataFlushedToDiskDelegate? OnDataFlushed;

    public IPreferences preferences { get; } = preferences;

    public void Read(string collection, DataReadFromDiskDelegate? readCallback) => readCallback?.Invoke(GetData(collection));

    public void WriteToBuffer(string collection, string key, string value) => preferences.SetInMap(GetCollectionKey(collection), key, value);

    public void Flush()
    {
        bool success = preferences.Save();
        OnDataFlushed?.Invoke(success);
    }

    /// <summary>
    /// Without a callback the sections go with the other changes of the frame. With one they go now or stay: a deletion that reached the disk
    /// only later would come under the running game.
    /// </summary>
    public void Clear(IEnumerable<string> collections, DataClearedFromDiskDelegate? clearedCallback)
    {
        List<(string Key, KeyValuePair<string, string>[] Data)> cleared = [];
        foreach (string key in collections.Select(GetCollectionKey))
        {
            cleared.Add((key, [.. preferences.GetMap(key)]));
            preferences.Delete(key);
        }
        if (clearedCallback is null) return;
        bool success = preferences.Save();
        if (!success)
            foreach ((string key, KeyValuePair<string, string>[] data) in cleared)
                foreach ((string name, string value) in data) preferences.SetInMap(key, name, value);
        clearedCallback(success);
    }

    public IReadOnlyDictionary<string, string> GetData(string collection) => preferences.GetMap(GetCollectionKey(collection));

    public string GetCollectionKey(string collection) => "collection_" + collection;
}
