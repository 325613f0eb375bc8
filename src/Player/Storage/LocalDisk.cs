using Viruzurive.Common.Stores;

namespace Viruzurive.Player.Storage;

/// <summary>
/// Keeps the profile in the preferences of this device. The sections' maps belong to them, so nobody can write an old one over a newer.
/// </summary>
public sealed class LocalDisk(IPreferences preferences) : ObjectUnderProfiler, IDeviceDisk
{
    private readonly HashSet<string> cleared = [];

    public event DataFlushedToDiskDelegate? OnDataFlushed;

    public IPreferences preferences { get; } = preferences;

    public void Read(string collection, DataReadFromDiskDelegate? readCallback) => readCallback?.Invoke(GetData(collection));

    public void WriteToBuffer(string collection, string key, string value)
    {
        if (!cleared.Contains(collection))
            preferences.SetInMap(GetCollectionKey(collection), key, value);
    }

    public void Flush()
    {
        bool success = preferences.Save();
        OnDataFlushed?.Invoke(success);
    }

    /// <summary>
    /// Clears sections. Without a callback they are deleted at the end of the frame. With one they are deleted at once, or restored if that
    /// fails, since the caller then loads the game anew.
    /// </summary>
    public void Clear(IEnumerable<string> collections, DataClearedFromDiskDelegate? clearedCallback)
    {
        string[] ids = [.. collections];
        List<(string Key, KeyValuePair<string, string>[] Data)> taken = [];
        foreach (string key in ids.Select(GetCollectionKey))
        {
            taken.Add((key, [.. preferences.GetMap(key)]));
            preferences.Delete(key);
        }
        if (clearedCallback is null)
            return;
        bool success = preferences.Save();
        if (success)
            cleared.UnionWith(ids);
        else
            foreach ((string key, KeyValuePair<string, string>[] data) in taken)
            foreach ((string name, string value) in data)
                preferences.SetInMap(key, name, value);
        clearedCallback(success);
    }

    public IReadOnlyDictionary<string, string> GetData(string collection) => preferences.GetMap(GetCollectionKey(collection));

    public static string GetCollectionKey(string collection) => "collection_" + collection;
}
