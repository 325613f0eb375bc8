using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Statistics;

namespace Viruzurive.Metagame.Duels.Battles;

/// <summary>The heroes of a duel. The better an opponent's hero is, the more experience he is worth.</summary>
public sealed class PvpBattleParticipants(
    IBattleStatistics? statistics,
    IEnumerable<IHero> userHeroes,
    IEnumerable<IHero> enemyHeroes,
    IHeroesMaxLevelsProvider maxLevelsProvider,
    bool doubleExperienceModeStatus
) : MetagameBattleParticipants(statistics, userHeroes, enemyHeroes, maxLevelsProvider)
{
    private const int LevelWorth = 3;

    protected override bool heroesCanGetExperience => true;
    protected override bool doubleExperienceMode => doubleExperienceModeStatus;

    protected override int GetPriceForKill(IHero hero) => hero.priceForKill * hero.currentLevel * LevelWorth;
}
