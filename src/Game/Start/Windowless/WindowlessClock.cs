namespace Viruzurive.Game.Start.Windowless;

/// <summary>Stands until somebody moves it.</summary>
public sealed class WindowlessClock(int start) : IClock
{
    public event Action<int>? OnGameTimeChanged;
    public event Action? OnResumed;

    public int gameTime { get; private set; } = start;
    public int gameStartTime { get; } = start;
    public int localGameTime => gameTime;
    public bool synchronizedWithExternalClock => true;

    public void Pass(int seconds)
    {
        gameTime += seconds;
        OnGameTimeChanged?.Invoke(gameTime);
    }

    public void Resume() => OnResumed?.Invoke();
}
