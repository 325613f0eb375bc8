using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.Metagame.Warmode.Battles;

/// <summary>
/// Sets up an attack without any preparation: on a province at the player's borders, with his strongest heroes who can fight.
/// </summary>
public sealed class ProvinceAttack(IGameServicesProvider services) : ObjectUnderProfiler
{
    private const int TeamSize = 3;

    private readonly IProvincesProvider provinces = services.Require<IProvincesProvider>();
    private readonly IProvinceRelations relations = services.Require<IProvinceRelations>();
    private readonly IHeroesRepository heroes = services.Require<IHeroesRepository>();
    private readonly IHeroesHealthProvider health = services.Require<IHeroesHealthProvider>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER);
    private readonly IWarmodeStorage storage = services.Require<IWarmodeStorage>();

    /// <summary>
    /// The provinces that can be attacked: the player's own where an enemy army stands, and defended ones at his borders. Those that he has
    /// lost come first.
    /// </summary>
    public IEnumerable<IProvince> targets =>
        provinces
            .availableProvincesIds.Select(id => provinces.GetProvinceBy(id)!)
            .Where(province =>
                (province.hasEnemyArmy || !province.belongToUser)
                && province.GetEnemyDefenders().Any()
                && (province.belongToUser || relations.IsAtUserBorder(provinces, province.id))
            )
            .OrderByDescending(province => province.hasEnemyArmy || storage.GetProvinceWasConquestByUser(province.id));

    /// <summary>The ids of the player's strongest heroes who can fight.</summary>
    public IReadOnlyList<string> team =>
        [
            .. heroes
                .unlockedUserHeroes.Where(hero => health.GetHeroHealth(hero.id) > 0)
                .OrderByDescending(hero => hero.currentLevel)
                .ThenByDescending(hero => health.GetHeroHealth(hero.id))
                .Take(TeamSize)
                .Select(hero => hero.id),
        ];

    /// <param name="injection">The services of the battle; null for those that a player's own battle gets.</param>
    public BattleConfig SetUp(IProvince province, WarmodeInjection? injection = null)
    {
        string[] chosen = [.. team],
            enemies = [.. province.GetEnemyDefenders()];
        if (chosen.Length == 0 || enemies.Length == 0)
            throw new InvalidOperationException(
                $"Nobody {(chosen.Length == 0 ? "can fight for" : "holds")} [{province.name}]: there is no battle."
            );
        foreach (string before in storage.GetAttackTeamHeroes().Where(id => id.Length > 0).ToArray())
            storage.RemoveAttackTeamHero(before);
        for (int i = 0; i < chosen.Length; i++)
            storage.SetAttackTeamHero(chosen[i], i);
        injection ??= new(services.Require<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY));
        if (services.Get<IBattleRegimeExit>() is { } exit)
            injection.SetBattleExit(exit);
        injection.SetAttackedProvince(province);
        injection.SetTeams(chosen, enemies);
        return new()
        {
            mapName = province.map,
            playerHeroesIds = chosen,
            enemyHeroesIds = enemies,
            battleInjection = injection,
        };
    }
}
