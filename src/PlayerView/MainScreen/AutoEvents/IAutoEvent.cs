namespace Viruzurive.PlayerView.MainScreen.AutoEvents;

/// <summary>Something that wants the player's attention before a regime starts.</summary>
public interface IAutoEvent
{
    AutoEventKind kind { get; }

    /// <summary>How many windows it has opened: many find that nothing waits, a gift opens one and its chest another.</summary>
    int opened { get; }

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
    /// Always runs: payments and what the player has paid for, what a season owes him, an interrupted battle, the results of the last
    /// battle, or changes on the map.
    /// </summary>
    Due,

    /// <summary>
    /// Runs only while few windows have opened by themselves. Otherwise it waits for the player's next return, so it must not change
    /// anything before it runs.
    /// </summary>
    CanWait,

    /// <summary>
    /// Like <see cref="CanWait"/>, but only runs when no other event has opened anything: a shop's offer right after a gift would spoil it.
    /// </summary>
    Alone,
}
