namespace Viruzurive.PlayerView.MainScreen.AutoEvents;

/// <summary>An event that wants the player's attention before a regime, such as the town or the map, starts.</summary>
public interface IAutoEvent
{
    AutoEventKind kind { get; }

    /// <summary>The number of windows that the event has opened: none when nothing waits, two for a gift and its chest.</summary>
    int opened { get; }

    /// <summary>The number of windows that the event opens if anything waits. It only begins if that many may still open.</summary>
    int needed => 1;

    void Run(Action? OnCompleted);
    void CancelEvent();
}

/// <summary>
/// How much an event may interrupt a player who has come to play. Mere information is no auto event: the building that it belongs to
/// announces it.
/// </summary>
public enum AutoEventKind
{
    /// <summary>
    /// The event always runs: payments and what the player has paid for, what a day or a season owes him, an interrupted battle, the results of the
    /// last battle, or changes on the map.
    /// </summary>
    Due,

    /// <summary>
    /// The event runs only while few windows have opened by themselves. Otherwise it waits for the player's next return, so it must not
    /// change anything before it runs.
    /// </summary>
    CanWait,

    /// <summary>
    /// Like <see cref="CanWait"/>, but only runs when no other event has opened anything: a shop's offer right after a gift would spoil it.
    /// </summary>
    Alone,
}
