/*
 * Adds to the general attack model what a battle for a province needs: a stored team, the reward
 * to expect and the settings handed to the battle. SetStorage has to be called after construction
 * and before the team or the reward is used, since both read the storage. It restores the team,
 * and later changes reach the storage through SaveAttackTeamHero and DeleteAttackTeamHero. A hero
 * who is away on an adventure is locked and leaves the team. SetupInjection passes the province,
 * boosters and experience mode to the battle.
 */
using Viruzurive.Core.Pictures;
using Viruzurive.Metagame.BattleSetup.Preparation;
using Viruzurive.Metagame.Warmode.Battles;
using Viruzurive.Metagame.Warmode.DoubleExperience;
using Viruzurive.Metagame.Warmode.Mercenaries;
using Viruzurive.Player.Adventures;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Rewards;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.Metagame.Warmode.Attack;

/// <summary>The team is kept from one attack to the next, each hero in his place. Whoever fell leaves it.</summary>
public sealed class WarmodeAttackModel : AttackModel<WarmodeInjection>
{
    private readonly IProvincesProvider provincesProvider;
    private readonly IX2ExpAnnouncementController x2ExpAnnouncementController;
    private readonly IAdventureParticipant? adventureParticipant;
    private readonly ITutorialStorage tutorialStorage;
    /// <summary>
    /// Null until SetStorage; the reward and the saving of the team would fail before that.
    /// </summary>
    private IWarmodeStorage storage = null!;

    /// <param name="adventureParticipant">None where adventures aren't loaded.</param>
    public WarmodeAttackModel(
        IProvincesProvider provincesProvider,
        IHeroesRepository heroesRepository,
        IBattleLoader battleLoader,
        WarmodeInjection battleInjection,
        IHeroesHealthProvider heroesHealthProvider,
        ITutorialStorage tutorialStorage,
        IMercenariesProvider mercenariesProvider,
        IMercenaryHirePayment mercenaryHirePayment,
        IX2ExpAnnouncementController x2ExpAnnouncementController,
        IAdventureParticipant? adventureParticipant
    )
        : base(
            heroesRepository,
            battleLoader,
            battleInjection,
            heroesHealthProvider,
            tutorialStorage,
            mercenariesProvider,
            mercenaryHirePayment
        )
    {
        (this.provincesProvider, this.tutorialStorage) = (provincesProvider, tutorialStorage);
        (this.x2ExpAnnouncementController, this.adventureParticipant) = (x2ExpAnnouncementController, adventureParticipant);
        // Listen takes the subscription together with its removal, so the two lambdas must name
        // the same event and handler.
        if (adventureParticipant is not null)
            Listen(
                () => adventureParticipant.OnSelected += AdventureParticipantSelected,
                () => adventureParticipant.OnSelected -= AdventureParticipantSelected
            );
    }

    /// <summary>Builds the province's reward.</summary>
    public required IRewardBuilder rewardBuilder { private get; init; }
    public required IRewardInfoBuilder rewardInfoBuilder { private get; init; }
    public required RoomForReward roomForReward { private get; init; }
    public required IHeroesMaxLevelsProvider maxLevels { private get; init; }

    /// <summary>
    /// All three tests must hold. A hero at level 10 of 10 with an empty monument id isn't at the
    /// limit, and neither is a bot or an unknown id.
    /// </summary>
    public override bool IsAtLimit(string heroId) =>
        GetHeroBy(heroId) is { isBot: false } hero
        && hero.currentLevel >= maxLevels.GetHeroMaxLevel(heroId)
        && maxLevels.GetRaisingMonumentId(heroId).Length > 0;

    public override IRewardInfo? rewardInfo =>
        reward is { } brought ? rewardInfoBuilder.BuildFor(brought, RewardInfoPurpose.Warmode) : null;

    public override string lackOfRoom => reward is { } brought ? roomForReward.TellLackFor(brought) : "";

    /// <summary>
    /// Null if the player has conquered the province before, if an enemy army stands there, or if
    /// the province is unknown or has no reward text. This agrees with ProvinceBattleResult.Win,
    /// which pays rewardConfig only for a first conquest. Each read builds a new reward, so
    /// rewardInfo and lackOfRoom work on separate objects.
    /// </summary>
    private IReward? reward =>
        !storage.GetProvinceWasConquestByUser(provinceId)
        && provincesProvider.GetProvinceBy(provinceId) is { hasEnemyArmy: false, rewardConfig.Length: > 0 } province
            ? rewardBuilder.BuildFrom([province.rewardConfig])
            : null;

    /// <summary>
    /// Storing the reference comes first, because InitializeAttackTeam reads it immediately.
    /// </summary>
    public void SetStorage(IWarmodeStorage storage)
    {
        this.storage = storage;
        InitializeAttackTeam();
    }

    /// <summary>
    /// Without an adventure participant the comparison is null == true, which is false, so nobody
    /// is locked.
    /// </summary>
    public override bool GetHeroLocked(string heroId) => adventureParticipant?.Is(heroId) == true;

    /// <summary>
    /// The old entry goes before the new index is written: moving a hero from place 0 to place 2 is
    /// a removal followed by a write.
    /// </summary>
    protected override void SaveAttackTeamHero(string heroId, int heroIndex)
    {
        DeleteAttackTeamHero(heroId);
        storage.SetAttackTeamHero(heroId, heroIndex);
    }

    protected override void DeleteAttackTeamHero(string heroId) => storage.RemoveAttackTeamHero(heroId);

    /// <summary>
    /// No hero is turned down here; the fallen and the locked are sorted out when the team is
    /// restored.
    /// </summary>
    protected override bool IsAvailableForBattle(string heroId) => true;

    /// <summary>
    /// The province has to be known to the provider, as its result is passed on without a null
    /// check. Double experience is asked for at this moment, so the battle gets the state at its
    /// setup and not at loading.
    /// </summary>
    protected override void SetupInjection(WarmodeInjection injection)
    {
        injection.SetAttackedProvince(provincesProvider.GetProvinceBy(victimProvince.id)!);
        injection.SetBoostersPack(boostersPack);
        injection.SetX2ExpMode(x2ExpAnnouncementController.IsAvailable());
    }

    private void InitializeAttackTeam()
    {
        // ToArray takes a copy first, because the loop removes heroes from the same storage that
        // it reads.
        foreach (string heroId in storage.GetAttackTeamHeroes().Where(id => id.Length > 0).ToArray())
        {
            // Health 0 counts as fallen only once the main tutorial is completed; during the
            // tutorial such a hero is still tried. The tests below stop at the first that is true,
            // so TryAddHeroToAttackTeam, which changes the team, isn't called for a fallen or
            // locked hero.
            bool hasFallen = GetHeroesHealthProvider().GetHeroHealth(heroId) == 0 && tutorialStorage.mainTutorialCompleted;
            // A hero who can't join any more would block his place for ever.
            if (hasFallen || GetHeroLocked(heroId) || !TryAddHeroToAttackTeam(heroId))
                storage.RemoveAttackTeamHero(heroId);
        }
    }

    /// <summary>
    /// Covers a choice made while the model exists; one made earlier is caught by GetHeroLocked
    /// when the team is restored.
    /// </summary>
    private void AdventureParticipantSelected(IHero hero) => RemoveHeroFromAttackTeam(hero.id);
}
