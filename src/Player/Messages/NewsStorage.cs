/*
 * Stores one watched flag per news id through the base class's flag methods, under the key "W_"
 * plus the id, so the id "12" gives "W_12".
 */
using Viruzurive.Player.Storage;

namespace Viruzurive.Player.Messages;

public interface INewsStorage
{
    bool GetNewWatched(string newId);
    void SetNewWatched(string newId, bool watched);
}

public sealed class NewsStorage(IReadOnlyDictionary<string, string> data, IDeviceDisk disk)
    : UserDataStorage(data, disk, STORAGE_ID),
        INewsStorage
{
    public const string STORAGE_ID = "news";

    public bool GetNewWatched(string newId) => GetFlag("W_" + newId);

    /// <summary>
    /// Passing false writes the flag as false, which makes the news count as unwatched again.
    /// </summary>
    public void SetNewWatched(string newId, bool watched) => SetFlag("W_" + newId, watched);
}
