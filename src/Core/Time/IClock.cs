namespace Viruzurive.Core.Time;

/// <summary>
/// The game's time, in seconds since 1970 UTC. It never goes back, whatever the device shows: what is written down by it is never later
/// than now.
/// </summary>
public interface IClock
{
    /// <summary>Raised in every frame, even when the second is still the same.</summary>
    event Action<int> OnGameTimeChanged;

    /// <summary>Raised when the player leaves the game for another program, and when they are back.</summary>
    event Action OnResumed;

    int gameTime { get; }

    /// <summary>
    /// What the calendar says, in seconds since 1970 UTC. Months, weeks and all that others sell go by it. It differs from the game's time
    /// where a clock is or was wrong, and may go back: each month keeps for itself what it has given and taken.
    /// </summary>
    int date => gameTime;

    /// <summary>When this player began.</summary>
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
/// Tells when a new second begins, for code that listens to the clock in every frame. A new one reports the first call too.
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
