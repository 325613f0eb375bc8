namespace Viruzurive.Metagame.City.Screen;

/// <summary>What waits on the map, and the way there.</summary>
public interface IConquestActionModel
{
    event Action? OnEventsAmountChanged;

    int pendingEventsTotal { get; }
    int spellbookEventsTotal { get; }
    void StartWarmodeRegime();
}
