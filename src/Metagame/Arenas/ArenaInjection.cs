using System.Globalization;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Banners;
using Viruzurive.BattleScene.Sequences;
using Viruzurive.Common.Stores;
using Viruzurive.Common.Texts;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Player.Arenas;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Online;
using Viruzurive.Player.Rewards;
using Viruzurive.Player.Statistics;
using Viruzurive.PlayerView.Equipment.Skins;

namespace Viruzurive.Metagame.Arenas;

/// <summary>
/// A run in the arena, wave after wave. After each victory the player may stop for today; otherwise the next enemies come onto the same
/// field. The run ends with the first defeat, or when the event closes, and its prizes are given in the arena's hall.
/// </summary>
public abstract class ArenaInjection(IHeroesRepository heroesRepository) : MetagameInjection(heroesRepository)
{
    private IHeroSkinController? heroSkinController;
    private IConnectionStateHandler? connection;
    private bool isDecided;

    /// <summary>The event in which the run is fought, for the time that it is open.</summary>
    public IArenaModeEvent modeEvent { get; protected set; } = null!;

    public override bool canBeRatedAfterBattle => false;
    public override string rateMeParameters => "";
    public override bool isSaveAvailable => true;

    /// <summary>The wave that is being fought, from 0.</summary>
    protected int currentWave { get; set; }
    protected IPreferences preferences { get; private set; } = null!;
    protected IMessageDialog messageDialog { get; private set; } = null!;
    protected IQuestionDialog questionDialog { get; private set; } = null!;

    protected override GameRegime exitRegime => GameRegime.CityBuilder;
    protected override string battleRegimeId => modeEvent.id;

    protected abstract IArenaModeStorage storage { get; }

    private IArenaModeEventConfig? config =>
        ServicesProvider!
            .Require<IConfigsRepository>()
            .GetConfig<IArenaModeConfig>(modeEvent.mode.ToString())
            ?.GetEventConfigBy(modeEvent.id);

    /// <summary>How analytics names the mode: "Survival" gives events such as "SurvivalStarted".</summary>
    protected abstract string analyticsName { get; }

    /// <summary>How the tasks for heroes' coats name the mode, such as "survival".</summary>
    protected abstract string waveType { get; }
    protected abstract string stopQuestionId { get; }

    /// <summary>
    /// The key of the button's text for going on. It speaks of a wave where there are several enemies at once, and otherwise of a fight.
    /// </summary>
    protected virtual string goOnId => "arena/ID_NEXT_FIGHT";
    protected virtual string accessClosedId => "arena/ID_SURVIVAL_ACCESS_CLOSED";

    /// <summary>Whether nobody comes after the wave that is being fought.</summary>
    protected abstract bool isLastWave { get; }

    /// <summary>Whether a battle that was broken off can go on: only in the opening of the event in which its run began.</summary>
    public static bool CanGoOn(IArenaEventAccessProvider? provider, IArenaModeStorage storage) =>
        provider?.closestEvent is { isAccessOpened: true } opening
        && storage.GetHasSaves(provider.id)
        && storage.GetLastGameTime(provider.id) >= opening.startTime;

    /// <summary>Ends a wave. Once it has been won, it counts for the player whatever happens next.</summary>
    public override void ProcessWinBattleResult(Context context)
    {
        if (isDecided)
            return; // a battle can end by itself while the player ends his turn
        isDecided = true;
        HidePauseView(); // opened while the last one fell, it would hold the next wave
        NotifyBattleFinished();
        Team ours = context.match.team1;
        bool isWon = context.winner == ours && ours.aliveUnits.Any();
        if (!isWon || isLastWave)
        {
            context.winner = isWon ? ours : ours.opposite;
            EndRun(isWon);
            new WinSequence(context.winner).Start();
            return;
        }
        if (modeEvent.isAccessOpened)
        {
            Track("Win");
            KeepVictory();
            UIManager.main.Surprise(); // the player may be clicking at the field
            GoOnAfterVictory();
            return;
        }
        EndRun(isWon: true);
        TellClosed();
    }

    /// <summary>
    /// Ends a wave that was fought without a window: the next one is begun from the town. On the screen its result has been saved by then.
    /// </summary>
    public override void ProcessSuccessBattleResult(Action<bool> resultAppliedCallback)
    {
        if (!isDecided)
        {
            NotifyBattleFinished();
            if (isLastWave)
                EndRun(isWon: true);
            else
                KeepVictory();
        }
        resultAppliedCallback(true);
    }

    /// <summary>Ends a run that was lost without a window. On the screen its result has been saved by then.</summary>
    public override void ProcessLostBattleResult(Action resultAppliedCallback)
    {
        if (!isDecided)
        {
            NotifyBattleFinished();
            EndRun(isWon: false);
        }
        resultAppliedCallback();
    }

    /// <summary>
    /// Interrupts the battle, unless the wave has been decided by then: after a victory the player is asked anyway whether he wants to
    /// stop.
    /// </summary>
    public override void InterruptBattle()
    {
        if (!isDecided)
            base.InterruptBattle();
    }

    public override IEnumerator ShowStartNotification(NotificationHelper notification)
    {
        yield return notification.newWave.Show(SceneManager.Running.match, currentWave + 1);
    }

    /// <summary>Ends the run: the player has lost or given up, there are no more enemies, or the event has closed.</summary>
    protected void EndRun(bool isWon)
    {
        isDecided = true;
        Track(isWon ? "Win" : "Lose");
        if (isWon)
            storage.SetCurrentWave(modeEvent.id, ++currentWave);
        storage.SetJustFinished(modeEvent.id, true);
        ResetSaves();
    }

    /// <summary>Saves a victory after which the run goes on.</summary>
    protected abstract void KeepVictory();

    /// <summary>Goes on once a victory has been saved: at last it calls <see cref="OfferToStop"/>.</summary>
    protected abstract void GoOnAfterVictory();

    /// <summary>Saves the battle, so that the player can go on with it after closing the game.</summary>
    protected abstract void SaveBattle();

    /// <summary>Loads the next enemies onto the field.</summary>
    protected abstract IEnumerator LoadNextWave();

    /// <summary>Counts a won wave that another one follows, also for the tasks that unlock heroes' coats.</summary>
    protected void CountWave()
    {
        currentWave++;
        heroSkinController?.OnEvent(new UnlockWaveEvent(waveType, currentWave));
    }

    /// <summary>Asks the player whether he wants to stop for today. All that he has won is saved by now.</summary>
    protected void OfferToStop()
    {
        if (connection is { gameConnectToServer: false })
            Stop();
        else if (!modeEvent.isAccessOpened)
            TellClosed();
        else
            questionDialog.ShowChoice(
                string.Format(CultureInfo.InvariantCulture, Localization.Loc(stopQuestionId), DescribePrizes()),
                "arena/ID_REST",
                goOnId,
                stops =>
                {
                    if (stops)
                        Stop();
                    else
                        GoOn();
                }
            );
    }

    /// <summary>All that the run would pay if it ended now, with pictures.</summary>
    private string DescribePrizes()
    {
        IReward prizes = ServicesProvider!
            .Require<IRewardBuilder>()
            .BuildFrom([.. Enumerable.Range(0, Math.Min(currentWave, config!.totalWaves) + 1).Select(config.GetRewardForWave)]);
        return ServicesProvider!.Require<IRewardInfoBuilder>().BuildFor(prizes, RewardInfoPurpose.Default).GetRewardsTextList();
    }

    protected void GoOn()
    {
        if (!modeEvent.isAccessOpened)
        {
            TellClosed(); // while the player thought about it
            return;
        }
        isDecided = false;
        SaveBattle();
        SceneManager.Running.StartRoutine(LoadNextWave());
    }

    protected virtual void Stop() => SceneManager.LeaveBattle();

    private void TellClosed() => messageDialog.ShowMessageId(accessClosedId, SceneManager.LeaveBattle);

    protected override void ProcessLeaveGameResult() => EndRun(isWon: false);

    protected void Track(string what) => SendArenaAnalytics(analyticsName + what, modeEvent.id, currentWave);

    protected override IBattleParticipants CreateBattleParticipants(
        IBattleStatistics? statistics,
        IEnumerable<IHero> userHeroes,
        IEnumerable<IHero> enemyHeroes,
        IHeroesMaxLevelsProvider maxLevelsProvider
    ) => new ArenaBattleParticipants(statistics, userHeroes, enemyHeroes, maxLevelsProvider, healthChanged: null);

    protected override void DoInitialization(IGameServicesProvider services)
    {
        preferences = services.Require<IPreferences>();
        messageDialog = services.Require<IMessageDialog>();
        questionDialog = services.Require<IQuestionDialog>();
        heroSkinController = services.Get<IHeroSkinController>();
        connection = services.Get<IConnectionStateHandler>();
        base.DoInitialization(services);
    }
}

/// <summary>The heroes of an arena battle. They get no experience.</summary>
/// <param name="healthChanged">Called with a hero's health when he falls, and when he gets up again.</param>
public sealed class ArenaBattleParticipants(
    IBattleStatistics? statistics,
    IEnumerable<IHero> userHeroes,
    IEnumerable<IHero> enemyHeroes,
    IHeroesMaxLevelsProvider maxLevelsProvider,
    Action<string, int>? healthChanged
) : MetagameBattleParticipants(statistics, userHeroes, enemyHeroes, maxLevelsProvider)
{
    protected override bool heroesCanGetExperience => false;

    protected override void UserHeroKilled(string victimId) => healthChanged?.Invoke(victimId, 0);

    protected override void UserHeroRevived(string revivedHeroId, int revivedHeroHp, int revivedHeroIndex) =>
        healthChanged?.Invoke(revivedHeroId, revivedHeroHp);
}
