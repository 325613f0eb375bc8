using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Banners;
using Viruzurive.BattleScene.Sequences;
using Viruzurive.Common.Stores;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Player.Arenas;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Online;
using Viruzurive.Player.Statistics;
using Viruzurive.PlayerView.Equipment.Skins;

namespace Viruzurive.Metagame.Arenas;

/// <summary>
/// A run in the arena. Whoever has won a wave is asked whether he stops for today; if not, the next enemies come onto the same field. It ends with the first
/// defeat, or when the event closes. What it was worth the player gets in the hall.
/// </summary>
public abstract class ArenaInjection(IHeroesRepository heroesRepository) : MetagameInjection(heroesRepository)
{
    private IHeroSkinController? heroSkinController;
    private IConnectionStateHandler? connection;
    private bool isDecided;

    /// <summary>The opening in which the run goes on.</summary>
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

    /// <summary>"Survival": then there is a "SurvivalStarted", and so on.</summary>
    protected abstract string analyticsName { get; }

    /// <summary>As coats know it: "survival".</summary>
    protected abstract string waveType { get; }
    protected abstract string stopQuestionId { get; }
    protected virtual string accessClosedId => "arena/ID_SURVIVAL_ACCESS_CLOSED";

    /// <summary>Nobody comes after the wave that is being fought.</summary>
    protected virtual bool isLastWave => false;

    /// <summary>A battle that was broken off goes on only in the opening in which its run began.</summary>
    public static bool CanGoOn(IArenaEventAccessProvider? provider, IArenaModeStorage storage) =>
        provider?.closestEvent is { isAccessOpened: true } opening
        && storage.GetHasSaves(provider.id)
        && storage.GetLastGameTime(provider.id) >= opening.startTime;

    /// <summary>The wave that has been won is the player's, whatever comes.</summary>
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
            WinWave(context);
            return;
        }
        EndRun(isWon: true);
        messageDialog.ShowMessageId(accessClosedId, SceneManager.LeaveBattle);
    }

    /// <summary>On the screen all of it is kept by then.</summary>
    public override void ProcessLostBattleResult(Action resultAppliedCallback)
    {
        if (!storage.GetJustFinished(modeEvent.id))
        {
            NotifyBattleFinished();
            EndRun(isWon: false);
        }
        resultAppliedCallback();
    }

    /// <summary>Whoever has won the wave by then is asked whether he stops.</summary>
    public override void InterruptBattle()
    {
        if (!isDecided)
            base.InterruptBattle();
    }

    public override IEnumerator ShowStartNotification(NotificationHelper notification)
    {
        yield return notification.newWave.Show(SceneManager.Running.match, currentWave + 1);
    }

    /// <summary>The player has lost, has given up, or there is nobody left to beat, or no time.</summary>
    protected void EndRun(bool isWon)
    {
        isDecided = true;
        Track(isWon ? "Win" : "Lose");
        if (isWon)
            storage.SetCurrentWave(modeEvent.id, currentWave + 1);
        storage.SetJustFinished(modeEvent.id, true);
        ResetSaves();
    }

    /// <summary>Keeps what was won, and leads on to <see cref="OfferToStop"/>.</summary>
    protected abstract void WinWave(Context context);

    /// <summary>From now on the battle goes on after an end of the game.</summary>
    protected abstract void SaveBattle();

    /// <summary>Brings the next enemies.</summary>
    protected abstract IEnumerator LoadNextWave();

    /// <summary>Coats wait for waves.</summary>
    protected void CountWave()
    {
        currentWave++;
        heroSkinController?.OnEvent(new UnlockWaveEvent(waveType, currentWave));
    }

    /// <summary>By now all that was won is saved.</summary>
    protected void OfferToStop()
    {
        if (connection is { gameConnectToServer: false })
            Stop();
        else
            questionDialog.ShowDecisionId(
                stopQuestionId,
                stops =>
                {
                    if (stops)
                        Stop();
                    else
                        GoOn();
                },
                marksNo: true
            );
    }

    protected void GoOn()
    {
        isDecided = false;
        SaveBattle();
        SceneManager.Running.StartRoutine(LoadNextWave());
    }

    protected virtual void Stop() => SceneManager.LeaveBattle();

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

/// <summary>Here nobody learns anything.</summary>
/// <param name="healthChanged">Hears of everybody who falls, and of whoever gets up again.</param>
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
