namespace Viruzurive.PlayerView.MainScreen.AutoEvents;

/// <summary>Something that wants the player's attention before a regime starts.</summary>
public interface IAutoEvent
{
    void Run(Action? OnCompleted);
    void CancelEvent();
}
