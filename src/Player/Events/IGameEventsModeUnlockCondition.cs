namespace Viruzurive.Player.Events;

public delegate void GameEventsModeUnlockConditionSatisfiedDelegate();

/// <summary>Whether the town is large enough for game events.</summary>
public interface IGameEventsModeUnlockCondition
{
    /// <summary>Raised once, when the town becomes large enough for game events; never if it was from the start.</summary>
    event GameEventsModeUnlockConditionSatisfiedDelegate OnSatisfied;

    bool satisfied { get; }
}
