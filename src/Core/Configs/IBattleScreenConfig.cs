namespace Viruzurive.Core.Configs;

/// <summary>Those of the game's general numbers that a battle on screen needs.</summary>
public interface IBattleScreenConfig
{
    float noAnimationsMoveSpeed { get; }

    /// <summary>How many seconds a limited turn lasts, and how many of its last ones are counted down.</summary>
    int turnTime { get; }
    int turnTimeShow { get; }
}
