using Viruzurive.Player.Online;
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

    private const string World = "W";

    protected override IReadOnlyList<string> moments => ["O", "A", "D", "R"];

    /// <summary>The other towns also count days and thirds of days. They begin anew, as strong as the player is.</summary>
    public override void Move(DateMove move)
    {
        base.Move(move);
        if (ServerAnswer.TryRead(Read(World), out LastLook? last) && move.Of(last.seen) != last.seen)
            Write(World, "");
    }

    public string Read(string key) => GetKey(key, "");

    public void Write(string key, string text) => SetKey(key, text);

    /// <param name="seen">The moment up to which the towns' visits have been settled.</param>
    private sealed record LastLook(long seen);
}
