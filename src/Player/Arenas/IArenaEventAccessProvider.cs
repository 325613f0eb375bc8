namespace Viruzurive.Player.Arenas;

public interface IArenaEventAccessProvider
{
    string id { get; }

    /// <summary>The best wave reached; 0 when the event was never played.</summary>
    int maxWave { get; }
}
