namespace Viruzurive.PlayerView.MainScreen.AutoEvents;

/// <summary>Something that wants the player's attention before a regime starts.</summary>
public interface IAutoEvent
{
    AutoEventKind kind { get; }

    /// <summary>Whether it has opened anything: many find that nothing waits.</summary>
    bool hasOpened { get; }

    void Run(Action? OnCompleted);
    void CancelEvent();
}

/// <summary>How much an event may ask of somebody who has come to play. What only informs is none: it is announced by its house.</summary>
public enum AutoEventKind
{
    /// <summary>Comes whatever else there is: a payment, a battle that was broken off, what follows the battle just fought, what happens on the map itself.</summary>
    Due,

    /// <summary>Comes as long as little else has opened. Otherwise it keeps until the player returns the next time, so it changes nothing before it runs.</summary>
    CanWait,

    /// <summary>As that, and only where nothing else has opened: a shop spoils a gift, and last words more so.</summary>
    Alone,
}
