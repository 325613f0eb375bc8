/*
 * Prepares the fight for the next floor from the config and the stored state of the climb. The
 * constructor gathers the heroes, refills the attack team from storage and settles the floor's
 * reward, so the storage must be in order before it runs. Later changes to the team are written
 * back to storage, and SetupInjection hands the config to the battle. Fallen heroes are barred
 * through GetKilledHeroes.
 */
using System.Diagnostics.CodeAnalysis;
using Viruzurive.Core.Pictures;
using Viruzurive.Metagame.BattleSetup.Preparation;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Rewards;
using Viruzurive.Player.Tower;
using Viruzurive.Player.Warmode;

namespace Viruzurive.Metagame.Tower;

public interface ITowerLadderModel : IPrepareForBattleModel
{
    /// <summary>The number of the next floor, counted from 1.</summary>
    int currentLevelNo { get; }
    IRewardInfo currentLevelRewards { get; }

    /// <summary>Offers the team of last time for a climb that begins.</summary>
    void OfferTeam();
}

/// <summary>The next floor: who holds it, what it brings, and who of the player's heroes is left.</summary>
public sealed class TowerLadderModel : PrepareForBattleModel<TowerInjection>, ITowerLadderModel
{
    private const int TeamSize = 3;

    private readonly ITowerStorage towerStorage;
    private readonly ITowerConfig towerConfig;
    private readonly IWarmodeStorage campaign;
    private readonly IRewardBuilder rewardBuilder;
    private readonly IRewardInfoBuilder rewardInfoBuilder;
    /// <summary>
    /// Filled by Gather and served by GetUserHeroes. Field initializers run before the base
    /// constructor, so even a call from there gets an empty list and not null.
    /// </summary>
    private IHero[] offeredHeroes = [];

    public TowerLadderModel(
        IHeroesRepository heroesRepository,
        IBattleLoader battleLoader,
        TowerInjection battleInjection,
        IHeroesHealthProvider heroesHealthProvider,
        ITutorialStorage tutorialStorage,
        ITowerStorage towerStorage,
        ITowerConfig towerConfig,
        IWarmodeStorage campaign,
        IRewardBuilder rewardBuilder,
        IRewardInfoBuilder rewardInfoBuilder
    )
        : base(heroesRepository, battleLoader, battleInjection, heroesHealthProvider, tutorialStorage, TeamSize)
    {
        (this.towerStorage, this.towerConfig, this.campaign) = (towerStorage, towerConfig, campaign);
        Listen(() => heroesRepository.OnHeroLevelChanged += Gather, () => heroesRepository.OnHeroLevelChanged -= Gather);
        (this.rewardBuilder, this.rewardInfoBuilder) = (rewardBuilder, rewardInfoBuilder);
        // Both calls read the fields assigned above, so they come last. The event reports later
        // level changes only, hence this first call by hand.
        Gather(null);
        DrawReward();
    }

    public int currentLevelNo => towerStorage.towerLevel + 1;
    public IRewardInfo currentLevelRewards { get; private set; }

    /// <summary>
    /// Picks the reward by floors won in this climb: one begun at floor 4 that now stands at floor
    /// 6 gives 2, the third reward. A negative start counts as 0, and so does a climb not yet
    /// started.
    /// </summary>
    private int FloorsClimbed =>
        towerStorage.isTowerStarted ? towerStorage.towerLevel - Math.Max(0, towerStorage.currentSessionStartLevel) : 0;

    public void OfferTeam()
    {
        if (!towerStorage.GetKilledHeroes().Any())
            OfferTeam(towerStorage.lastTeam, campaign.usualTeam);
    }

    /// <summary>
    /// An id that the repository doesn't know yields null, which OfType drops, so the floor then
    /// has fewer defenders.
    /// </summary>
    public override IEnumerable<IHero> GetDefenders() =>
        towerConfig.GetDefendersFor(towerStorage.towerLevel).Select(heroesRepository.GetHeroBy).OfType<IHero>();

    public override IEnumerable<IHero> GetUserHeroes() => offeredHeroes;

    protected override string GetBattleMap() => towerConfig.GetMapFor(towerStorage.towerLevel);

    protected override bool IsAvailableForBattle(string heroId) => !towerStorage.GetKilledHeroes().Contains(heroId);

    protected override void SetupInjection(TowerInjection injection)
    {
        // Remembers the team only while nobody has fallen; otherwise a team thinned out in
        // mid-climb would be offered at the next one.
        if (!towerStorage.GetKilledHeroes().Any())
            towerStorage.lastTeam = GetAttackTeam();
        injection.SetTowerConfig(towerConfig);
    }

    protected override void DeleteAttackTeamHero(string heroId) => towerStorage.RemoveAttackTeamHero(heroId);

    /// <summary>
    /// The hero's old place is cleared first, so that moving him from place 0 to 2 doesn't leave
    /// him in both.
    /// </summary>
    protected override void SaveAttackTeamHero(string heroId, int heroIndex)
    {
        towerStorage.RemoveAttackTeamHero(heroId);
        towerStorage.SetAttackTeamHero(heroId, heroIndex);
    }

    /// <summary>Draws the floor's chests, only once, so that the player gets exactly what he sees now.</summary>
    [MemberNotNull(nameof(currentLevelRewards))]
    private void DrawReward()
    {
        // A won floor leaves this text empty, which calls for a new draw. Without a started climb
        // the draw is repeated each time, so no reward is carried over from an earlier climb.
        if (towerStorage.currentLevelReward.Length == 0 || !towerStorage.isTowerStarted)
            towerStorage.currentLevelReward = rewardBuilder.Serialize(rewardBuilder.BuildFrom([towerConfig.GetRewardFor(FloorsClimbed)]));
        currentLevelRewards = rewardInfoBuilder.BuildFor(
            rewardBuilder.BuildFrom([towerStorage.currentLevelReward]),
            RewardInfoPurpose.TowerLadder
        );
    }

    /// <summary>Collects the player's heroes, those who can fight first.</summary>
    private void Gather(IHero? changed)
    {
        offeredHeroes = [.. base.GetUserHeroes().OrderBy(hero => IsAvailableForBattle(hero.id) ? 0 : 1)];
        // The ids are copied with ToArray because the loop changes the stored team. A fallen hero
        // is removed at once; a fit one who is already in the team stays, and any other is removed
        // only if adding him fails.
        foreach (string heroId in towerStorage.GetAttackTeamHeroes().Where(static id => id.Length > 0).ToArray())
            if (!IsAvailableForBattle(heroId) || !GetAttackTeam().Contains(heroId) && !TryAddHeroToAttackTeam(heroId))
                towerStorage.RemoveAttackTeamHero(heroId);
    }
}
