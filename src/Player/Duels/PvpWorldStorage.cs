using Viruzurive.Player.Storage;

namespace Viruzurive.Player.Duels;

/// <summary>What the game server that lives in the game remembers. Nobody else reads it.</summary>
public interface IPvpWorldStorage
{
    /// <returns>Empty for what was never written.</returns>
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
