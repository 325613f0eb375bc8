/*
 * Starts the saved tower battle again. The player's team comes from the save, while the map and
 * the defenders come from the tower's config for the stored level; a TowerInjection carries them
 * into the battle regime. If the save no longer fits, OnFailed is raised and no battle starts.
 */
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Tower;

namespace Viruzurive.Metagame.Tower;

/// <summary>Continues the tower's battle during which the game was closed.</summary>
public sealed class BattleTowerInProgressLoadingOperation(IGameServicesProvider servicesProvider, TowerBattleSave save) : ILoadingOperation
{
    public event Action? OnFailed;

    public IEnumerator Perform()
    {
        IHeroesRepository heroes = servicesProvider.Require<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY);
        ITowerConfig tower = servicesProvider.Require<IConfigsRepository>().GetConfig<ITowerConfig>("")!;
        // Has to be below levelsTotal: with a total of 10, level 9 still starts a battle and level
        // 10 fails.
        int level = servicesProvider.Require<ITowerStorage>().towerLevel;
        // If the battle can't be restored, the run ends in the town with the rewards won so far.
        if (level >= tower.levelsTotal || save.userTeam.Length == 0 || save.userTeam.Any(id => heroes.GetHeroBy(id) is null))
        {
            OnFailed?.Invoke();
            yield break;
        }
        // Made into an array once, so that the injection and the battle config get the same
        // defenders.
        string[] enemies = [.. tower.GetDefendersFor(level)];
        TowerInjection injection = new(heroes);
        injection.SetBattleExit(servicesProvider.Require<IBattleRegimeExit>());
        injection.SetTowerConfig(tower);
        injection.SetTeams(save.userTeam, enemies);
        servicesProvider
            .Require<IBattleRegimeStarter>()
            .StartBattleRegime(
                new BattleConfig
                {
                    mapName = tower.GetMapFor(level),
                    playerHeroesIds = save.userTeam,
                    enemyHeroesIds = enemies,
                    battleInjection = injection,
                }
            );
        yield return null;
    }
}
