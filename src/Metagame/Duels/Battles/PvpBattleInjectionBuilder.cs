/*
 * Fills a PvpBattleInjection with the data of one duel. The instance comes in through the
 * constructor, and the With overloads write straight into it and return the builder for chaining.
 * Build adds what doesn't depend on the opponent, the week's rule and the x2 setting, and hands
 * out that same instance. Calling Build again therefore gives no second battle.
 */
using Viruzurive.Player.Duels.Bonuses;
using Viruzurive.Player.Duels.Heroes;
using Viruzurive.Player.Duels.Rules;
using Viruzurive.Player.Warmode;

namespace Viruzurive.Metagame.Duels.Battles;

/// <summary>Sets the battle up for one opponent.</summary>
public interface IPvpBattleInjectionBuilder
{
    IPvpBattleInjectionBuilder With(string opponentCityName);
    IPvpBattleInjectionBuilder With(IPvpDefendersBonusData? bonus);
    IPvpBattleInjectionBuilder With(int victoryGloryPoints, int loseGloryPoints);
    IPvpBattleInjectionBuilder With(IEnumerable<string> attackTeam, IEnumerable<string> defendTeam);
    PvpBattleInjection Build();
}

public sealed class PvpBattleInjectionBuilder(
    PvpBattleInjection injection,
    IPvpDefendersRpgModsProvider rpgModsProvider,
    IWeeklyModifier weeklyModifier,
    IX2ExpAnnouncementTimeProvider x2ExpTimeProvider
) : ObjectUnderProfiler, IPvpBattleInjectionBuilder
{
    public IPvpBattleInjectionBuilder With(string opponentCityName)
    {
        injection.SetRemoteOpponentCityName(opponentCityName);
        return this;
    }

    public IPvpBattleInjectionBuilder With(IPvpDefendersBonusData? bonus)
    {
        // Without a bonus the injection keeps its null modifier, and RegisterBattleUnit then gives
        // the defenders no bonus.
        if (bonus is not null)
            injection.SetEnemyTeamMods(rpgModsProvider.GetModsFor(bonus));
        return this;
    }

    public IPvpBattleInjectionBuilder With(int victoryGloryPoints, int loseGloryPoints)
    {
        injection.SetRewards(victoryGloryPoints, loseGloryPoints);
        return this;
    }

    public IPvpBattleInjectionBuilder With(IEnumerable<string> attackTeam, IEnumerable<string> defendTeam)
    {
        injection.SetTeams(attackTeam, defendTeam);
        return this;
    }

    public PvpBattleInjection Build()
    {
        injection.SetWeeklyModifier(weeklyModifier);
        // Availability is asked once, at building, and the answer decides whether the battle's end
        // changes the heroes' health.
        injection.SetX2ExpMode(x2ExpTimeProvider.isAvailable);
        return injection;
    }
}
