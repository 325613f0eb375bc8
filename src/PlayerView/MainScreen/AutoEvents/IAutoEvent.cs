namespace Viruzurive.PlayerView.MainScreen.AutoEvents;

/// <summary>An event that wants the player's attention before a regime, such as the town or the map, starts.</summary>
public interface IAutoEvent
{
    AutoEventKind kind { get; }

    /// <summary>Whether the event has opened a window. It opens none when nothing waits.</summary>
    bool hasOpened { get; }

    void Run(Action? OnCompleted);
    void CancelEvent();
}

/// <summary>Whether an event comes again when the player has only changed the language, which loads everything anew.</summary>
public enum AutoEventKind
{
    /// <summary>
    /// The event always runs: payments and what the player has paid for, what a day or a season owes him, an interrupted battle, the results of the
    /// last battle, or changes on the map.
    /// </summary>
    Due,

    /// <summary>The event waits for the player's next return, so it must not change anything before it runs.</summary>
    CanWait,
}
