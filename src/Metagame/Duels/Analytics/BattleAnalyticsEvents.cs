/*
 * Turns applied duel results and paid healing into analytics events. The HelpedWin classes share
 * one filter in their base class, which lets through results of the wanted side, attack or
 * defence, that brought glory, and then calls the subclass's Tell to name what helped. The healing
 * event listens to two healers and brings their different results down to one amount. The finished
 * arguments go out through the inherited Raise.
 */
using Viruzurive.Metagame.BattleSetup.Preparation;
using Viruzurive.Metagame.Duels.Health;
using Viruzurive.Player.Duels;
using Viruzurive.Player.Duels.Heroes;
using Viruzurive.Player.Duels.Results;
using Viruzurive.Player.Duels.Seasons;
using Viruzurive.Player.Money;

namespace Viruzurive.Metagame.Duels.Analytics;

/// <summary>Reports something that has helped in a duel that brought glory.</summary>
public abstract class HelpedWinAnalyticsEvent : PvpAnalyticsEvent
{
    /// <param name="isAttack">Whether the player was the attacker.</param>
    /// <param name="rank">The player's rank when the game was loaded.</param>
    protected HelpedWinAnalyticsEvent(IPvpBattleResultHandler results, bool isAttack, int rank)
    {
        // Both lambdas name the same local function over the same captured parameters, so the
        // removal matches the handler that was added.
        Listen(() => results.OnSingleBattleResultApplied += Applied, () => results.OnSingleBattleResultApplied -= Applied);

        void Applied(IPvpBattleResult result)
        {
            // A defence that brought 12 points passes for the events built with isAttack: false; a
            // result with 0 or −5 points passes for none.
            if (result.isAttack == isAttack && result.gloryPointsAmount > 0)
                Tell(rank);
        }
    }

    protected abstract void Tell(int rank);

    protected void TellEach(string eventId, string team, int rank)
    {
        // Heroes are separated by ';' and the skin id is what stands before the first '&': "a&1;b"
        // raises one event for a and one for b.
        foreach (string hero in team.Split(';'))
            Raise(eventId, ("skinId", hero.Split('&')[0]), ("rank", rank));
    }
}

public sealed class AttackSkinHelpedWinAnalyticsEvent(IPvpBattleResultHandler results, IPvpModeStorage storage, int rank)
    : HelpedWinAnalyticsEvent(results, isAttack: true, rank)
{
    /// <summary>
    /// The team is read when the result arrives, while the rank is the one handed to the
    /// constructor.
    /// </summary>
    protected override void Tell(int rank) => TellEach("SkinHelpWinPvp", storage.attackTeam, rank);
}

public sealed class DefendersSkinHelpedWinAnalyticsEvent(IPvpBattleResultHandler results, IPvpModeStorage storage, int rank)
    : HelpedWinAnalyticsEvent(results, isAttack: false, rank)
{
    protected override void Tell(int rank) => TellEach("DefHelpWinPvp", storage.defendTeam, rank);
}

public sealed class DefendersBonusHelpedWinAnalyticsEvent(IPvpBattleResultHandler results, IDefendersActiveBonusStorage storage, int rank)
    : HelpedWinAnalyticsEvent(results, isAttack: false, rank)
{
    protected override void Tell(int rank) => Raise("BuffHelpWinPvp", ("bonusId", storage.defendersActiveBonusId), ("rank", rank));
}

/// <summary>Reports that a hero was healed for money.</summary>
public sealed class HealHeroBeforeBattleAnalyticsEvent : PvpAnalyticsEvent
{
    public HealHeroBeforeBattleAnalyticsEvent(IPvpHeroHealer heroHealer, IPvpTeamHealer teamHealer)
    {
        Listen(() => heroHealer.OnPvpHeroHealed += HeroHealed, () => heroHealer.OnPvpHeroHealed -= HeroHealed);
        Listen(() => teamHealer.OnPvpTeamHeroesHealed += TeamHealed, () => teamHealer.OnPvpTeamHeroesHealed -= TeamHealed);
    }

    private void HeroHealed(IPvpHeroHealedResult result) => Tell(result.paymentDetails.spentCurrencies);

    private void TeamHealed(IDamagedHeroesHealingResult result) => Tell(result.spentResources);

    private void Tell(IBill? spent)
    {
        // Only a positive amount matches the pattern, so a heal whose first amount is 0 raises
        // nothing.
        if (spent.FirstAmount() is > 0 and int amount)
            Raise("PvpHeal", ("goldSpent", amount));
    }
}
