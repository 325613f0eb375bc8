using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Saves;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Audio;
using Viruzurive.BattleScene.Banners;
using Viruzurive.BattleScene.Sequences;
using Viruzurive.Common.Texts;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Player.Arenas;
using Viruzurive.Player.Heroes;

namespace Viruzurive.Metagame.Arenas.Draft;

/// <summary>Leads a run with a drafted team: the draft, the waves, and what is taken along between them.</summary>
/// <param name="draftedHeroes">All heroes of the event, on both sides, with the values that they have in this draft.</param>
public sealed class ColliseumInjection(IArenaModeEvent colliseumEvent, IHeroesRepository draftedHeroes) : ArenaInjection(draftedHeroes)
{
    private DraftRun run = null!;
    private IColliseumStorage colliseumStorage = null!;
    private IChooseHeroController? chooseHeroController;
    private IChoosePassiveController? choosePassiveController;
    private ColliseumMatchLoader matchLoader = null!;

    public IHeroesRepository draftedHeroes => heroesRepository;
    public override bool showRewardsForBattle => true;
    public override bool isSaveAvailable => isKept;

    /// <summary>Whether the run is saved, so that the player may stop and go on another day.</summary>
    public bool isKept { get; init; } = true;

    protected override IArenaModeStorage storage => colliseumStorage;
    protected override string analyticsName => "Colliseum";
    protected override string waveType => "draft";
    protected override string stopQuestionId => "arena/ID_SAVE_DRAFT_PROGRESS";
    protected override string accessClosedId => "arena/ID_DRAFT_ACCESS_CLOSED";
    protected override bool isLastWave => run.isLastWave;
    protected override bool areHeroesFromMetagame => false;

    public override BattleType GetBattleType() => BattleType.Colliseum;

    public override bool IsSpellBookAvailable() => false;

    /// <summary>Only the second team is led by the computer: some of the drafted heroes are computer players elsewhere.</summary>
    public override bool IsHeroBot(bool isBot, Team team) => team == team.match.team2;

    public override IBattleParticipant? GetParticipantBy(string heroId) => draftedHeroes.GetHeroBy(heroId);

    /// <summary>Goes on wherever the run stands: in the draft, between two waves, or in the midst of one.</summary>
    public override void StartGame()
    {
        currentWave = run.currentMatchIndex;
        MatchSave? save = null;
        if (BattleInProgress.Exists(preferences))
            save = GameService.IngameSaveManager.Load(0);
        else
        {
            Track("Started");
            SaveBattle();
        }
        matchLoader.ClearScreen();
        UIManager.main.Surprise(); // the player may be clicking at the loading picture
        foreach (string heroId in run.userHeroesIds)
            matchLoader.LoadNewPlayerUnit(heroId, save);
        if (run.isTeamComplete)
            EquipAndStart(save);
        else
            chooseHeroController!.Activate(() => EquipAndStart(save: null), AddPlayerHero);
    }

    public override IEnumerator ShowStartNotification(NotificationHelper notification)
    {
        yield return base.ShowStartNotification(notification);
        yield return SceneManager.Running.status.WaitWhileLocked(); // the rule is said once, and not behind the pause
        yield return notification.modifier.Show(
            run.currentModifier!.nameId,
            run.currentModifier.description,
            "arena/ID_DRAFT_MODIFIER_HEADER"
        );
    }

    public override IEnumerator ProcessLostBattleResultByRoundsLimit()
    {
        Context context = SceneManager.Running.context;
        context.winner = context.match.team2;
        NotifyBattleFinished();
        EndRun(isWon: false);
        yield return new InfoPopupSequence(Localization.Loc("arena/ID_DRAFT_ROUND_MODIFICATOR_LOSS_MESSAGE")).Start();
        yield return new WinSequence(context.winner).Start();
    }

    /// <summary>Puts together both teams of the wave that comes.</summary>
    public void SetUpTeams()
    {
        SetTeams(run.userHeroesIds, run.GetEnemiesTeam());
        participants.SetUsers(GetHeroes(playerHeroesIds));
        participants.SetEnemies(GetHeroes(enemyHeroesIds));
    }

    protected override void GoOnAfterVictory()
    {
        matchLoader.RenewPlayerUnits();
        choosePassiveController!.Activate(AddPlayerPassiveAndAskForExit);
    }

    protected override void SaveBattle() => run.Begin();

    protected override IEnumerator LoadNextWave()
    {
        IEnumerator loading = LoadWave(save: null);
        Track("Started");
        return loading;
    }

    protected override void DoInitialization(IGameServicesProvider services)
    {
        modeEvent = colliseumEvent;
        colliseumStorage = services.Require<IColliseumStorage>(nameof(ArenaMode.Colliseum));
        run = services.Require<DraftRun>();
        chooseHeroController = services.Get<IChooseHeroController>();
        choosePassiveController = services.Get<IChoosePassiveController>();
        matchLoader = new(run, new LoaderEnemiesFromConfig(services.Get<IBattleSoundsLoader>()));
        base.DoInitialization(services);
    }

    protected override void KeepVictory()
    {
        run.WinWave();
        CountWave();
        ForgetUnits();
    }

    private void AddPlayerHero(string heroId)
    {
        run.AddPlayerHero(heroId);
        matchLoader.LoadNewPlayerUnit(heroId, save: null);
    }

    private void AddPlayerPassiveAndAskForExit(string passiveId)
    {
        run.AddPassive(passiveId);
        if (isKept)
            OfferToStop();
        else
            GoOn();
    }

    private void EquipAndStart(MatchSave? save)
    {
        if (run.isPassiveDue)
            choosePassiveController!.Activate(AddPlayerPassiveAndAskForExit);
        else
            SceneManager.Running.StartRoutine(LoadWave(save));
    }

    private IEnumerator LoadWave(MatchSave? save)
    {
        SetUpTeams();
        RunningLevel.config = RunningLevel.config! with { player = playerHeroesIds, enemy = enemyHeroesIds };
        return matchLoader.LoadEnemiesAndStartMatch(save);
    }
}
