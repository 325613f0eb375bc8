using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Pause;
using Viruzurive.BattleScene.Sequences;
using Viruzurive.Common.Stores;
using Viruzurive.Metagame.BattleSetup.Results;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Statistics;
using Viruzurive.PlayerView.Heroes;
using Viruzurive.PlayerView.Heroes.Cards;

namespace Viruzurive.Metagame.BattleSetup;

/// <summary>
/// A battle of the player's own heroes. They keep what they learn, what they do is counted, and afterwards the player returns to where he
/// came from. The battle also works without a window: then there is neither a pause nor a hero's card, and the caller asks for the result.
/// </summary>
public abstract partial class MetagameInjection(IHeroesRepository heroesRepository) : BattleInjection
{
    private readonly List<Unit> playerUnitsList = [],
        enemyUnitsList = [];
    private IHeroInfoDisplay? heroInfoDisplay;
    private IPauseController? pauseController;
    private IBattleGameStarter? battleGameStarter;
    private IPreferences preferences = null!;
    private WonChests wonChests = null!;
    private HeroPropertiesHelper heroPropertiesHelper = null!;

    public string playerHeroesStr => string.Join(',', playerHeroesIds);
    public string enemyHeroesStr => string.Join(',', enemyHeroesIds);

    protected IHeroesRepository heroesRepository { get; } = heroesRepository;
    protected IReadOnlyList<string> playerHeroesIds { get; private set; } = [];
    protected IReadOnlyList<string> enemyHeroesIds { get; private set; } = [];
    protected IReadOnlyList<Unit> playerUnits => playerUnitsList;
    protected IReadOnlyList<Unit> enemyUnits => enemyUnitsList;
    protected IBattleRegimeExit? battleExit { get; private set; }
    protected IClock clock => ServicesProvider!.Require<IClock>();
    protected IBattleParticipants participants { get; private set; } = null!;

    /// <summary>Whether the battle is decided. The last one may still be falling on the screen.</summary>
    protected static bool hasWinner => SceneManager.Match is { winProcessed: true } || SceneManager.Context is { winner: not null };

    protected abstract GameRegime exitRegime { get; }

    /// <summary>Whether the fighters are as they are at home, so that their cards tell what they still have to learn.</summary>
    protected virtual bool areHeroesFromMetagame => true;

    /// <summary>The name of this kind of battle, for whoever counts what happens in battles.</summary>
    protected abstract string battleRegimeId { get; }

    public void SetTeams(IEnumerable<string>? playerHeroes, IEnumerable<string>? enemyHeroes) =>
        (playerHeroesIds, enemyHeroesIds) = ([.. playerHeroes ?? []], [.. enemyHeroes ?? []]);

    public void SetBattleExit(IBattleRegimeExit exit) => battleExit = exit;

    public override void StartGame() => battleGameStarter?.StartGame();

    /// <summary>The unit's team decides the side, not its id: a mercenary may meet the same hero among the enemies.</summary>
    public override void RegisterBattleUnit(Unit unit) => (unit.team.isPlayers ? playerUnitsList : enemyUnitsList).Add(unit);

    public override IBattleParticipant? GetParticipantBy(string heroId) => participants.GetHeroBy(heroId);

    public override int GetExperience(string heroId) => participants.GetEarnedExperience(heroId);

    public override bool IsHeroMaxLevel(string heroId) => participants.IsHeroReachMaxLevel(heroId);

    public override string GetRaisingMonumentId(string heroId) =>
        ServicesProvider?.Get<IHeroesMaxLevelsProvider>()?.GetRaisingMonumentId(heroId) ?? "";

    public override bool CanOpenChest(string rewardId) => wonChests.Has(rewardId);

    public override void OpenChest(string rewardId, Action closed) => wonChests.Open(rewardId, closed);

    public override void ShowHeroInfo(Unit hero, Alignment alignment)
    {
        if (heroInfoDisplay is null || GetParticipantBy(hero.name) is not IHero own)
            return;
        BattleHero shown = new(own, hero, areHeroesFromMetagame, heroPropertiesHelper, allowInventoryUse);
        heroInfoDisplay.ShowShortInfo(
            new(
                shown,
                shown,
                allowInventoryUse,
                IsHeroMercenary(hero.name),
                allowSkinsChange: false,
                alignment,
                singleMode: false,
                rerollAvailable: false,
                levelUpAvailable: false
            )
        );
    }

    public override void HideHeroInfo() => heroInfoDisplay?.HideShortInfo();

    public override void ShowPauseView() => pauseController?.Show();

    public override void HidePauseView() => pauseController?.Hide();

    public override void ProcessWinBattleResult(Context context)
    {
        if (context.winner is { } winner)
            new WinSequence(winner).Start();
    }

    /// <summary>A battle that is already decided can't be given up: the player's answer may arrive while it ends.</summary>
    public override void InterruptBattle()
    {
        if (hasWinner)
            return;
        ProcessLeaveGameResult();
        base.InterruptBattle();
    }

    /// <param name="statistics">Counts what happens in the battle; null where nothing is counted.</param>
    protected abstract IBattleParticipants CreateBattleParticipants(
        IBattleStatistics? statistics,
        IEnumerable<IHero> userHeroes,
        IEnumerable<IHero> enemyHeroes,
        IHeroesMaxLevelsProvider maxLevelsProvider
    );

    protected virtual bool IsHeroMercenary(string heroId) => false;

    /// <summary>Ends the battle after the player has given up.</summary>
    protected abstract void ProcessLeaveGameResult();

    /// <summary>Forgets the units of both sides, for a battle that continues with other units.</summary>
    protected void ForgetUnits()
    {
        playerUnitsList.Clear();
        enemyUnitsList.Clear();
    }

    /// <summary>Takes the services that the battle needs. Derived classes take their own first.</summary>
    protected override void DoInitialization(IGameServicesProvider services)
    {
        ForgetUnits();
        preferences = services.Require<IPreferences>();
        heroInfoDisplay = services.Get<IHeroInfoDisplay>();
        statistics = services.Get<IUserStatistics>();
        pauseController = services.Get<IPauseController>();
        analyticsTracker = services.Require<IAnalyticsTracker>();
        heroPropertiesHelper = services.Require<HeroPropertiesHelper>();
        battleGameStarter = services.Get<IBattleGameStarter>();
        battleEventsReporter = services.Get<IBattleEventsToMetagameReporter>();
        if (SceneManager.Get is not null && GameService.IngameSaveManager.Load(0) is { } save)
            x2ExpModeEnabled = save.doubleExperienceMode;
        wonChests = new(services);
        participants = CreateBattleParticipants(
            statistics,
            GetHeroes(playerHeroesIds),
            GetHeroes(enemyHeroesIds),
            services.Require<IHeroesMaxLevelsProvider>()
        );
    }

    protected override void DoLeaveBattle() => battleExit?.EnterRegime(exitRegime);

    /// <summary>Deletes the battle's save, so that the next start of the game knows nothing of it.</summary>
    protected void ResetSaves() => BattleInProgress.Clear(preferences);

    protected IEnumerable<IHero> GetHeroes(IEnumerable<string> heroesIds) => heroesIds.Select(heroesRepository.GetHeroBy).OfType<IHero>();
}
