/*
 * Decides by a draw whether a film is offered. GrowingAdsChance holds the rule, and its subclasses
 * only say where the current chance is stored and which configured values give its base and its
 * growth. The current chance lives in the ads storage rather than in the object, so a new object
 * goes on from where the last one stopped. Achievement films skip the draw.
 */
using Viruzurive.Core.Device;
using Viruzurive.Player.Ads;

namespace Viruzurive.PlayerView.Ads;

/// <summary>Whether a film is offered at all.</summary>
public interface IAdsChance
{
    /// <summary>Every read draws anew, so read it once for each offer.</summary>
    bool adsAvailable { get; }
}

/// <summary>A chance that grows with every draw that fails, and starts again from its base after one that succeeds.</summary>
public abstract class GrowingAdsChance : ObjectUnderProfiler, IAdsChance
{
    private readonly IRandom<int> random;

    protected GrowingAdsChance(IAdsChancesDataProvider chancesDataProvider, IRandom<int> random, IAdsStorage storage)
    {
        (this.chancesDataProvider, this.random, this.storage) = (chancesDataProvider, random, storage);
        // A stored 0 counts as not started and is replaced by the base. The assignment above must
        // come first, because the overridden properties used here read storage and
        // chancesDataProvider.
        if (chance == 0)
            ResetChance();
    }

    public bool adsAvailable
    {
        get
        {
            // Leaves before the draw, so the chance doesn't grow while films are blocked.
            if (isBlocked)
                return false;
            // With a base of 20 and a growth of 10, failed draws are made at 20, 30, 40 and so on,
            // and a success returns to 20. The sum isn't capped; above 100 each draw succeeds.
            if (random.Range(0, 100) < chance)
            {
                ResetChance();
                return true;
            }
            chance += improvement;
            return false;
        }
    }

    protected IAdsChancesDataProvider chancesDataProvider { get; }
    protected IAdsStorage storage { get; }

    protected abstract int chance { get; set; }
    protected abstract int baseChance { get; }
    protected abstract int improvement { get; }

    /// <summary>No films are offered while the tutorial blocks advertisements.</summary>
    protected virtual bool isBlocked => storage.allAdsBlocked;

    public void ResetChance() => chance = baseChance;
}

public sealed class DoubleRewardAdsChance(IAdsChancesDataProvider chancesDataProvider, IRandom<int> random, IAdsStorage storage)
    : GrowingAdsChance(chancesDataProvider, random, storage)
{
    protected override int chance
    {
        get => storage.doubleRewardAdChance;
        set => storage.doubleRewardAdChance = value;
    }
    protected override int baseChance => chancesDataProvider.doubleRewardAdsChance;
    protected override int improvement => chancesDataProvider.doubleRewardAdsChanceImprovement;
}

public sealed class DoubleExperienceAdsChance(IAdsChancesDataProvider chancesDataProvider, IRandom<int> random, IAdsStorage storage)
    : GrowingAdsChance(chancesDataProvider, random, storage)
{
    protected override int chance
    {
        get => storage.doubleExperienceAdChance;
        set => storage.doubleExperienceAdChance = value;
    }
    protected override int baseChance => chancesDataProvider.doubleExperienceAdsChance;
    protected override int improvement => chancesDataProvider.doubleExperienceAdsChanceImprovement;
}

public sealed class TelescopeAdsChance(IAdsChancesDataProvider chancesDataProvider, IRandom<int> random, IAdsStorage storage)
    : GrowingAdsChance(chancesDataProvider, random, storage)
{
    protected override int chance
    {
        get => storage.telescopeAdChance;
        set => storage.telescopeAdChance = value;
    }
    protected override int baseChance => chancesDataProvider.telescopeAdsChance;
    protected override int improvement => chancesDataProvider.telescopeAdsChanceImprovement;
    /// <summary>
    /// Telescope films are drawn even while allAdsBlocked is set.
    /// </summary>
    protected override bool isBlocked => false;
}

/// <summary>
/// Draws nothing and stores nothing, so only the limits and the pause in the controller hold these
/// films back.
/// </summary>
public sealed class AchievementAdsChance : ObjectUnderProfiler, IAdsChance
{
    public bool adsAvailable => true;
}
