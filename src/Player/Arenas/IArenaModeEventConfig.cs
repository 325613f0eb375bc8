namespace Viruzurive.Player.Arenas;

public interface IArenaModeEventConfig
{
    string id { get; }
}
