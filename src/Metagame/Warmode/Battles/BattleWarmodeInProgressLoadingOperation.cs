using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Rules.Saves;
using Viruzurive.Common.Content;
using Viruzurive.Common.Stores;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Metagame.BattleSetup.Boosters;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.Metagame.Warmode.Battles;

/// <summary>Sets up the battle for a province again in which the game was closed. Fails where it can't be the same one.</summary>
public sealed class BattleWarmodeInProgressLoadingOperation(IGameServicesProvider servicesProvider, WarmodeBattleSave save)
    : ILoadingOperation
{
    public event Action? OnFailed;

    public IEnumerator Perform()
    {
        if (SetUp() is not { } config)
        {
            OnFailed?.Invoke();
            yield break;
        }
        servicesProvider.Clear(GameData.Metagame);
        servicesProvider.Clear(GameData.Warmode);
        servicesProvider.Require<IBattleRegimeStarter>().StartBattleRegime(config);
        yield return null;
    }

    /// <summary>Checks the whole save before the battlefield opens, and makes the battle's settings from it.</summary>
    private BattleConfig? SetUp()
    {
        IHeroesRepository heroes = servicesProvider.Require<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY);
        if (servicesProvider.Require<IProvincesProvider>().GetProvinceBy(save.provinceId) is not { } province)
            return Refuse($"there is no province {save.provinceId}");
        string[] team = [.. servicesProvider.Require<IWarmodeStorage>().GetAttackTeamHeroes().Where(id => id.Length > 0)],
            enemies = [.. province.GetEnemyDefenders()];
        if (team.Length == 0 || enemies.Length == 0)
            return Refuse("one side has nobody");
        if (team.Concat(enemies).FirstOrDefault(id => heroes.GetHeroBy(id) is null) is { } unknown)
            return Refuse($"nobody knows {unknown}");
        // The map's name comes from a saved file, so it is only compared with the province's own map and never used as a path.
        if (save.map != province.map || !ContentFolder.Find().Exists(GroundJson.PathOf(province.map)))
            return Refuse($"its map isn't {save.map}");
        // Without the saved match the battle would start again, and its enemies would bring experience a second time.
        if (new IngameSaveManager(servicesProvider.Require<IPreferences>(), static () => 0).Load(0) is null)
            return Refuse("nobody knows how it stands");
        WarmodeInjection injection = new(heroes) { resumed = save };
        injection.SetBattleExit(servicesProvider.Require<IBattleRegimeExit>());
        injection.SetAttackedProvince(province);
        injection.SetBoostersPack(PackBoosters());
        injection.SetTeams(team, enemies);
        return new()
        {
            mapName = save.map,
            playerHeroesIds = team,
            enemyHeroesIds = enemies,
            battleInjection = injection,
        };
    }

    private BoostersPack PackBoosters()
    {
        BoostersPack pack = new();
        if (save.boosters.Length == 0 || servicesProvider.Get<IBoostersRepository>() is not { } boosters)
            return pack;
        int level = servicesProvider.Require<ICityLevelProvider>().currentCityLevel;
        foreach (int index in save.boosters)
            if (index >= 0 && index < boosters.boostersTotal && boosters.GetBoosterByIndex(index) is { } booster)
                pack.AddBooster(booster.boosterType, booster.GetValueForLevel(level), index);
        return pack;
    }

    private BattleConfig? Refuse(string reason)
    {
        Log.Warning($"BattleWarmodeInProgressLoadingOperation ~ the battle can't go on: {reason}");
        return null;
    }
}
