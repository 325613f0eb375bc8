using Viruzurive.Battle.Rules.Config;
using Viruzurive.Core.Pictures;
using Viruzurive.Metagame.BattleSetup.Preparation;
using Viruzurive.Player.Arenas;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Rewards;
using Viruzurive.Player.Warmode;

namespace Viruzurive.Metagame.Arenas.Ladders;

public interface ILadderModel : IPrepareForBattleModel
{
    /// <summary>Whether the team can no longer be changed, because a wave has been won.</summary>
    bool isAttackTeamAlreadyPicked { get; }

    /// <summary>How many waves are won.</summary>
    int currentWaveIndex { get; }
    int teamSize { get; }
    bool isOpen { get; }

    /// <summary>Whether the heroes fight with their equipment.</summary>
    bool allowInventoryUse { get; }

    void SetEvent(IArenaModeEvent opening);

    /// <summary>The prize for the next wave; none when all prizes are won, though the strongest come again.</summary>
    IRewardInfo? GetRewardsInfo();
}

/// <summary>
/// Knows the next wave: its enemies, its prize, and the player's heroes who fight it. The team of each event is kept apart.
/// </summary>
public sealed class LadderModel(
    IHeroesRepository heroesRepository,
    IBattleLoader battleLoader,
    LadderInjection battleInjection,
    LadderHeroesHealthProvider healthProvider,
    ITutorialStorage tutorialStorage,
    ILadderConfig config,
    ILadderStorage storage,
    IWarmodeStorage campaign,
    IRewardBuilder rewardBuilder,
    IRewardInfoBuilder rewardInfoBuilder,
    int teamSize
)
    : PrepareForBattleModel<LadderInjection>(heroesRepository, battleLoader, battleInjection, healthProvider, tutorialStorage, teamSize),
        ILadderModel
{
    private IArenaModeEvent opening = null!;
    private LadderRun? run;

    public bool isAttackTeamAlreadyPicked => run is { isTeamFixed: true };
    public int currentWaveIndex => run!.wave;
    public int teamSize { get; } = teamSize;
    public bool isOpen => opening.isAccessOpened;
    public bool allowInventoryUse => opening.mode != ArenaMode.Survival || !SurvivalInjection.IsWithoutInventory(opening.id);

    protected override bool canAddDeadHeroesToTeam => true;

    private ILadderEventConfig EventConfig => config.GetEventBy(opening.id)!;

    public void SetEvent(IArenaModeEvent opening)
    {
        // Clears the team on the screen before another event is shown. The team that is saved for the old event's run stays.
        run = null;
        foreach (string heroId in GetAttackTeam().ToArray())
            RemoveHeroFromAttackTeam(heroId);
        this.opening = opening;
        healthProvider.isEquipped = allowInventoryUse;
        run = healthProvider.run = LadderRun.Of(storage, opening.id);
        foreach (string heroId in run.team.ToArray())
            if (!TryAddHeroToAttackTeam(heroId))
                run.Remove(heroId);
        OfferTeam(storage.lastTeam, campaign.usualTeam);
    }

    public override IEnumerable<IHero> GetDefenders() =>
        EventConfig.GetDefendersFor(currentWaveIndex).Select(heroesRepository.GetHeroBy).OfType<IHero>();

    public override IEnumerable<IHero> GetUserHeroes() =>
        isAttackTeamAlreadyPicked ? run!.team.Select(heroesRepository.GetHeroBy).OfType<IHero>() : base.GetUserHeroes();

    public IRewardInfo? GetRewardsInfo() =>
        currentWaveIndex >= EventConfig.totalWaves
            ? null
            : rewardInfoBuilder.BuildFor(
                rewardBuilder.BuildFrom([EventConfig.GetRewardForWave(currentWaveIndex + 1)]),
                RewardInfoPurpose.TowerLadder
            );

    protected override void SaveAttackTeamHero(string heroId, int heroIndex) => run?.Add(heroId);

    protected override void DeleteAttackTeamHero(string heroId) => run?.Remove(heroId);

    protected override bool IsAvailableForBattle(string heroId) => true;

    protected override string GetBattleMap() => EventConfig.map;

    protected override void SetupInjection(LadderInjection injection)
    {
        storage.lastTeam = GetAttackTeam();
        injection.SetEvent(opening);
    }

    /// <summary>Leaves out the heroes who have fallen: they stay in the team, but don't fight.</summary>
    protected override string[] ApplySelectedSkins(string[] heroIds) => [.. heroIds.Intersect(run!.standing)];
}

/// <summary>Tells the heroes' health in a run. Wounds from earlier waves stay until it ends, and nobody heals them.</summary>
public sealed class LadderHeroesHealthProvider(IHeroesRepository heroesRepository, HeroPropertiesHelper propertiesHelper)
    : MaxHeroesHealthProvider(heroesRepository, propertiesHelper)
{
    public LadderRun? run { private get; set; }

    /// <summary>Whether the heroes fight with their equipment. Otherwise whoever is stronger by it would look wounded.</summary>
    public bool isEquipped { private get; set; } = true;

    protected override bool allowInventoryUse => isEquipped;

    public override int GetHeroHealth(string heroId) => run?.GetHealth(heroId) is >= 0 and int wounded ? wounded : GetHeroMaxHealth(heroId);
}
