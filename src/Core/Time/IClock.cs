namespace Viruzurive.Core.Time;

/// <summary>The game's time, in seconds since 1970 UTC. It follows the server, not whatever the device shows.</summary>
public interface IClock
{
    /// <summary>Comes with every frame, also when the second is still the same.</summary>
    event Action<int> OnGameTimeChanged;

    /// <summary>The player has left the game for something else, or is back.</summary>
    event Action OnResumed;

    int gameTime { get; }

    /// <summary>When this player began.</summary>
    int gameStartTime { get; }

    /// <summary>As on the player's wall.</summary>
    int localGameTime { get; }
    bool synchronizedWithExternalClock { get; }
}

/// <summary>For whoever counts in seconds while the clock tells every frame. A new one moves at once.</summary>
public struct SecondHand
{
    private int second;

    /// <returns>True once a second.</returns>
    public bool MovesTo(int gameTime)
    {
        if (gameTime == second)
            return false;
        second = gameTime;
        return true;
    }
}
