/*
 * Gives tests an IClock whose time moves only through Set and Pass, both of which tell the
 * listeners before they return, while Resume raises its event and leaves the time alone.
 */
namespace Viruzurive.Tests.Metagame;

/// <summary>A game clock that a test sets.</summary>
internal sealed class SetClock(int start = 1000) : IClock
{
    public event Action<int>? OnGameTimeChanged;
    public event Action? OnResumed;

    public int gameTime { get; private set; } = start;
    public int gameStartTime { get; } = start;
    public int localGameTime => gameTime;
    public bool synchronizedWithExternalClock { get; set; } = true;

    public void Set(int time)
    {
        // Assigned before the event goes out, so a listener that reads gameTime sees the new time.
        gameTime = time;
        OnGameTimeChanged?.Invoke(time);
    }

    public void Pass(int seconds) => Set(gameTime + seconds);

    public void Resume() => OnResumed?.Invoke();
}
