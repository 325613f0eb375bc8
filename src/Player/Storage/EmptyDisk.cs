/*
 * Answers each disk request at once without storing anything, so storages built on it work in
 * memory only.
 */
using System.Collections.ObjectModel;
using Viruzurive.Common.Stores;

namespace Viruzurive.Player.Storage;

/// <summary>Keeps nothing: for a profile that is only looked at.</summary>
public sealed class EmptyDisk : ObjectUnderProfiler, IDeviceDisk
{
    public static readonly IReadOnlyDictionary<string, string> NoData = ReadOnlyDictionary<string, string>.Empty;

    /// <summary>
    /// Handlers are dropped, since Flush does nothing and has no result to report.
    /// </summary>
    public event DataFlushedToDiskDelegate OnDataFlushed
    {
        add { }
        remove { }
    }

    public IPreferences preferences { get; } = new EmptyPreferences();

    /// <summary>
    /// Passes an empty map rather than null, which would mean that the read had failed.
    /// </summary>
    public void Read(string collection, DataReadFromDiskDelegate? readCallback) => readCallback?.Invoke(NoData);

    public void WriteToBuffer(string collection, string key, string value) { }

    public void Flush() { }

    public void Clear(IEnumerable<string> collections, DataClearedFromDiskDelegate? clearedCallback) => clearedCallback?.Invoke(true);
}
