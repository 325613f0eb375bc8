namespace Viruzurive.Core.Time;

/// <summary>The game's time, in seconds since 1970 UTC. It follows the server, not whatever the device shows.</summary>
public interface IClock
{
    /// <summary>Raised in every frame, even when the second is still the same.</summary>
    event Action<int> OnGameTimeChanged;

    /// <summary>Raised when the player leaves the game for another program, and when they are back.</summary>
    event Action OnResumed;

    int gameTime { get; }

    /// <summary>When this player began.</summary>
    int gameStartTime { get; }

    /// <summary>The game's time in the player's time zone.</summary>
    int localGameTime { get; }
    bool synchronizedWithExternalClock { get; }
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
