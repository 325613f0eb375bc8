namespace Viruzurive.Core.Configs;

/// <summary>The general settings of the game that a battle on the screen needs.</summary>
public interface IBattleScreenConfig
{
    float noAnimationsMoveSpeed { get; }

    /// <summary>How many seconds a limited turn lasts, and how many of its last ones are counted down.</summary>
    int turnTime { get; }
    int turnTimeShow { get; }
}
