using Viruzurive.Battle.Rules.Maps;
using Viruzurive.BattleScene;

namespace Viruzurive.Metagame.BattleSetup;

/// <summary>The settings of a battle to be fought.</summary>
public interface IBattleConfig
{
    string mapName { get; }
    IEnumerable<string> playerHeroesIds { get; }
    IEnumerable<string> enemyHeroesIds { get; }
    BattleInjection battleInjection { get; }

    /// <summary>The battle's settings in the form that the rules read.</summary>
    LevelConfig ToLevel() =>
        new()
        {
            levelName = mapName,
            player = [.. playerHeroesIds],
            enemy = [.. enemyHeroesIds],
        };
}

public class BattleConfig : IBattleConfig
{
    public string mapName { get; set; } = "";
    public IEnumerable<string> playerHeroesIds { get; set; } = [];
    public IEnumerable<string> enemyHeroesIds { get; set; } = [];
    public BattleInjection battleInjection { get; set; } = null!;
}
