using Viruzurive.Common.Stores;

namespace Viruzurive.Player.Storage;

public delegate void DataFlushedToDiskDelegate(bool success);

public delegate void DataClearedFromDiskDelegate(bool success);

/// <param name="data">None when the disk could not read the section.</param>
public delegate void DataReadFromDiskDelegate(IReadOnlyDictionary<string, string>? data);

/// <summary>Where the sections of the profile are kept.</summary>
public interface IDeviceDisk
{
    event DataFlushedToDiskDelegate OnDataFlushed;

    void Read(string collection, DataReadFromDiskDelegate? readCallback);
    void WriteToBuffer(string collection, string key, string value);
    void Flush();
    void Clear(IEnumerable<string> collections, DataClearedFromDiskDelegate? clearedCallback);

    /// <summary>What belongs to this device and not to the profile, such as the marks of what has been uploaded.</summary>
    IPreferences preferences { get; }
}
