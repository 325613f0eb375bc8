using Viruzurive.Battle.Rules.Maps;

namespace Viruzurive.Metagame.BattleSetup;

/// <summary>The settings of the battle that runs, or is being set up.</summary>
public static class RunningLevel
{
    [ThreadStatic]
    public static LevelConfig? config;
}
