using Viruzurive.Battle.Rules.Maps;

namespace Viruzurive.Metagame.BattleSetup;

/// <summary>What the battle that runs, or is being set up, was begun with.</summary>
public static class RunningLevel
{
    [ThreadStatic]
    public static LevelConfig? config;
}
