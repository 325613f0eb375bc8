namespace Viruzurive.Player.Arenas;

/// <summary>The events of one arena mode.</summary>
public interface IArenaModeConfig
{
    int totalEvents { get; }
    IArenaModeEventConfig GetEventConfigAt(int index);
}
