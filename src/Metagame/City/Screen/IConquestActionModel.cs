namespace Viruzurive.Metagame.City.Screen;

/// <summary>Tells how much waits on the map, and leads the player there.</summary>
public interface IConquestActionModel
{
    event Action? OnEventsAmountChanged;

    int pendingEventsTotal { get; }
    int spellbookEventsTotal { get; }
    void StartWarmodeRegime();
}
