/*
 * Reports what the player achieves in the duels between battles: a new highest rank, another gate
 * bonus, a raised bonus level and an unlocked hero skin. The constructors subscribe through
 * Listen, and a local function turns the notification into a Raise. Choosing a bonus takes two
 * notifications, the selector's opening and its closing, so that class has to keep state between
 * them.
 */
using Viruzurive.Metagame.Duels.Bonuses;
using Viruzurive.Player.Duels;
using Viruzurive.Player.Duels.Bonuses;
using Viruzurive.Player.Duels.Ranks;
using Viruzurive.PlayerView.Equipment.Skins.Window;

namespace Viruzurive.Metagame.Duels.Analytics;

/// <summary>Reports that the player has reached a rank for the first time.</summary>
public sealed class PvpRankAchievedAnalyticsEvent : PvpAnalyticsEvent
{
    public PvpRankAchievedAnalyticsEvent(IPvpRankStorage storage)
    {
        Listen(() => storage.OnPvpMaxAchievedRankChanged += Tell, () => storage.OnPvpMaxAchievedRankChanged -= Tell);

        void Tell() => Raise("Rank", ("rank", storage.maxAchievedRank));
    }
}

/// <summary>Reports that the player has chosen another bonus for his gate than the one in use before.</summary>
public sealed class DefendersBonusActivatedAnalyticsEvent : PvpAnalyticsEvent
{
    /// <summary>
    /// The bonus that was active when the selector was last opened; Compare reads it at closing.
    /// </summary>
    private string previousActiveBonus = "";

    public DefendersBonusActivatedAnalyticsEvent(
        IDefendersActiveBonus activeBonus,
        IDefendersActiveBonusSelector selector,
        IPvpRankInfo rank
    )
    {
        Listen(() => selector.OnOpened += Remember, () => selector.OnOpened -= Remember);
        Listen(() => selector.OnClosed += Compare, () => selector.OnClosed -= Compare);

        void Remember() => previousActiveBonus = activeBonus.bonusId;

        void Compare()
        {
            // Only the difference between opening and closing counts: changing from A to B and
            // back to A raises nothing, while ending on C raises one event with C.
            if (activeBonus.bonusId != previousActiveBonus)
                Raise("BuffActivated", ("bonusId", activeBonus.bonusId), ("rank", rank.rankNo));
        }
    }
}

public sealed class DefendersBonusImprovedAnalyticsEvent : PvpAnalyticsEvent
{
    public DefendersBonusImprovedAnalyticsEvent(IDefendersBonusLevelsStorage storage)
    {
        Listen(() => storage.OnDefendersBonusLevelChanged += Tell, () => storage.OnDefendersBonusLevelChanged -= Tell);

        void Tell(string bonusId, int oldLevel, int newLevel)
        {
            // Going from level 2 to 3 passes, while a level that falls or stays does not. The
            // level sent is read back from the storage, not taken from newLevel.
            if (newLevel > oldLevel)
                Raise("BuffUpgraded", ("bonusId", bonusId), ("level", storage.GetBonusLevel(bonusId)));
        }
    }
}

public sealed class HeroSkinUnlockedAnalyticsEvent : PvpAnalyticsEvent
{
    public HeroSkinUnlockedAnalyticsEvent(IHeroSkinViewController skins)
    {
        Listen(() => skins.OnHeroSkinUnlocked += Tell, () => skins.OnHeroSkinUnlocked -= Tell);

        void Tell(string skinId, bool forFree) => Raise("SetUnlocked", ("skinId", skinId), ("unlockWay", forFree ? "FREE" : "PAID"));
    }
}
