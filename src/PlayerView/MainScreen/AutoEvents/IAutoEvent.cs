namespace Viruzurive.PlayerView.MainScreen.AutoEvents;

/// <summary>An event that wants the player's attention before a regime, such as the town or the map, starts.</summary>
public interface IAutoEvent
{
    /// <summary>Whether a window has opened during the event. It opens none when nothing waits.</summary>
    bool hasOpened { get; }

    void Run(Action? OnCompleted);
    void CancelEvent();
}
