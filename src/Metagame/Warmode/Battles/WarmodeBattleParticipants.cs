/*
 * Supplies the Warmode answers to the general battle participants: heroes can earn experience, the
 * double mode is fixed at construction, and a kill's price comes from the hero himself.
 */
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Statistics;

namespace Viruzurive.Metagame.Warmode.Battles;

/// <param name="mercenaryHeroId">May be empty.</param>
public sealed class WarmodeBattleParticipants(
    IBattleStatistics? statistics,
    IEnumerable<IHero> userHeroes,
    IEnumerable<IHero> enemyHeroes,
    IHeroesMaxLevelsProvider maxLevelsProvider,
    bool doubleExperienceModeStatus,
    string mercenaryHeroId
) : MetagameBattleParticipants(statistics, userHeroes, enemyHeroes, maxLevelsProvider)
{
    protected override bool heroesCanGetExperience => true;
    protected override bool doubleExperienceMode => doubleExperienceModeStatus;

    protected override int GetPriceForKill(IHero hero) => hero.priceForKill;

    /// <summary>
    /// Ids are compared exactly, so at most one id counts as the mercenary.
    /// </summary>
    protected override bool IsHeroMercenary(string heroId) => heroId == mercenaryHeroId;
}
