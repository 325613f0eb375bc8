/*
 * Names the map and the heroes of both sides, and carries the injection by which the battle is
 * started.
 */
using Viruzurive.Game.BattleScene;

namespace Viruzurive.Game.Metagame.BattleSetup;

/// <summary>A battle to be fought.</summary>
public interface IBattleConfig
{
    string mapName { get; }
    IEnumerable<string> playerHeroesIds { get; }
    IEnumerable<string> enemyHeroesIds { get; }
    BattleInjection battleInjection { get; }
}
