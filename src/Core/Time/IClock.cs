namespace Viruzurive.Core.Time;

/// <summary>
/// The game's time, in seconds since 1970 UTC. It never goes back, even if the device's clock does, so stored times are never later than
/// now.
/// </summary>
public interface IClock
{
    /// <summary>Raised in every frame, even when the second is still the same.</summary>
    event Action<int> OnGameTimeChanged;

    /// <summary>Raised when the player leaves the game for another program, and when they are back.</summary>
    event Action OnResumed;

    int gameTime { get; }

    /// <summary>
    /// The calendar's time, in seconds since 1970 UTC. It is used for months, weeks and everything that others sell. It differs from the
    /// game's time when a clock is or was wrong, and may go back; so each month records what it has given and taken.
    /// </summary>
    int date => gameTime;

    /// <summary>The time at which this player began the game.</summary>
    int gameStartTime { get; }

    /// <summary>The game's time in the player's time zone.</summary>
    int localGameTime { get; }
    bool synchronizedWithExternalClock { get; }
}

public static class ClockExtensions
{
    /// <returns>What the calendar said, or will say, at a moment of the game's time.</returns>
    public static int DateOf(this IClock clock, int gameTime) => gameTime - clock.gameTime + clock.date;
}

/// <summary>
/// Finds out when a new second begins, for code that listens to the clock in every frame. The first call always reports one.
/// </summary>
public struct SecondHand
{
    private int second;

    /// <returns>True when the second has changed since the last call.</returns>
    public bool MovesTo(int gameTime)
    {
        if (gameTime == second)
            return false;
        second = gameTime;
        return true;
    }
}
