namespace Viruzurive.Player.Duels;

public delegate void PvpOpponentsRangeChangeConditionSatisfiedDelegate(IPvpOpponentsRangeChangeCondition condition);

public delegate void PvpOpponentsRangeChangeConditionReleasedDelegate(IPvpOpponentsRangeChangeCondition condition);

/// <summary>Something that the player does, after which the server should find him stronger or weaker opponents.</summary>
public interface IPvpOpponentsRangeChangeCondition
{
    event PvpOpponentsRangeChangeConditionSatisfiedDelegate OnSatisfied;
    event PvpOpponentsRangeChangeConditionReleasedDelegate OnReleased;

    /// <summary>The server's method, and its arguments as JSON.</summary>
    string changeAlgorithm { get; }
    string changeAlgorithmArgs { get; }
}
