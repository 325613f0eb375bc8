using Viruzurive.Player.Storage;

namespace Viruzurive.Player.Duels;

/// <summary>Keeps the data of the game server that is built into the game. Nothing else reads them.</summary>
public interface IPvpWorldStorage
{
    /// <returns>The stored text; empty when nothing was stored under this key.</returns>
    string Read(string key);
    void Write(string key, string text);
}

public sealed class PvpWorldStorage(IReadOnlyDictionary<string, string> data, IDeviceDisk disk)
    : UserDataStorage(data, disk, STORAGE_ID),
        IPvpWorldStorage
{
    public const string STORAGE_ID = "pvp_world";

    public string Read(string key) => GetKey(key, "");

    public void Write(string key, string text) => SetKey(key, text);
}
