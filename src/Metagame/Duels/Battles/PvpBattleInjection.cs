/*
 * Runs one duel from its setup to its result. The Set methods take in the opponent, the stakes and
 * the rules before the battle, and DoInitialization fetches the services that the later methods
 * rely on. During the battle the code applies modifiers, limits the rounds and stores progress. A
 * win or a loss then settles the heroes' health, asks the life cycle to finish the duel and
 * reports back through a callback. Giving up and losing the server both lead through
 * InterruptBattle to a defeat.
 */
using System.Globalization;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Banners;
using Viruzurive.BattleScene.Sequences;
using Viruzurive.Core.Device;
using Viruzurive.Core.Pictures;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Player.Duels;
using Viruzurive.Player.Duels.Battles;
using Viruzurive.Player.Duels.Bonuses;
using Viruzurive.Player.Duels.Health;
using Viruzurive.Player.Duels.Rules;
using Viruzurive.Player.Events;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Money;
using Viruzurive.Player.Numbers;
using Viruzurive.Player.Pass;
using Viruzurive.Player.Rewards;
using Viruzurive.Player.Statistics;
using Viruzurive.Player.Storage;

namespace Viruzurive.Metagame.Duels.Battles;

/// <summary>
/// A duel before another player's gate. The server books the glory, and the player gets it when he next asks for results: here it is only
/// shown. An instance serves one battle.
/// </summary>
/// <param name="maxBattleRounds">The most rounds: an attacker who hasn't won by then has lost.</param>
public sealed class PvpBattleInjection(
    IHeroesRepository heroesRepository,
    IPvpHeroesHealthStorage healthStorage,
    IPvpBattleLifeCycle pvpBattleLifeCycle,
    int maxBattleRounds
) : MetagameInjection(heroesRepository)
{
    private const float SecondsOfIntroduction = 2;

    private IUserInfoStorage userInfoStorage = null!;
    private IRewardBuilder rewardBuilder = null!;
    private IRewardInfoBuilder rewardInfoBuilder = null!;
    private IInterpreter interpreter = null!;
    private IHeroHealConfig gameConfig = null!;
    private IQuestionDialog questionDialog = null!;
    private IMessageDialog messageDialog = null!;
    private IPvpModeStorage modeStorage = null!;
    private IPvpBattleLocalStorage localStorage = null!;
    private IBattlePassVictimsCounter? battlePassVictimsCounter;
    private IGameEventsObjectsRepository? gameEventsObjectsRepository;
    private IPvpDefendersRpgMod? defendersRpgMod;
    /// <summary>
    /// Null until FillReward has run, so GetBattleRewardInfo has nothing to give before the end of
    /// the battle.
    /// </summary>
    private IRewardInfo? battleReward;
    private string opponentCityName = "";
    private int gloryPointsForVictory,
        gloryPointsForLose;
    /// <summary>
    /// battleInterrupted changes how a loss is settled: no finish notification is sent and the
    /// heroes' health is stored as 0. isServerLost keeps the message about the lost connection from
    /// appearing twice.
    /// </summary>
    private bool battleInterrupted,
        surrenderUnlocked,
        isServerLost;

    /// <summary>The week's rule that holds in this battle.</summary>
    public IWeeklyModifier? weeklyModifier { get; private set; }

    public override bool canBeRatedAfterBattle => false;
    public override string rateMeParameters => "";
    /// <summary>
    /// Two conditions must hold: the opening sequence has finished, and the lesson about duels is
    /// completed. The player's first duel therefore can't be surrendered.
    /// </summary>
    public override bool canSurrender => surrenderUnlocked && modeStorage.startTutorialCompleted;
    public override bool turnTimeoutLimitMode => true;
    public override bool showRewardsForBattle => true;
    public override bool isSaveAvailable => true;

    protected override GameRegime exitRegime => GameRegime.Warmode;
    protected override string battleRegimeId => "PvP";
    protected override string userCityName =>
        userInfoStorage.cityName is { Length: > 0 } name ? name : interpreter.Translate("default/ID_DEFAULT_CITY_NAME");
    protected override string enemyCityName => opponentCityName;

    /// <summary>The text about the glory that is at stake; empty when the server has sent none.</summary>
    protected override string stake =>
        (gloryPointsForVictory, gloryPointsForLose) == (0, 0)
            ? ""
            : string.Format(
                CultureInfo.InvariantCulture,
                interpreter.Translate("pvp/ID_DUEL_STAKE"),
                gloryPointsForVictory.ToString("+0;−0;0", CultureInfo.InvariantCulture),
                gloryPointsForLose.ToString("+0;−0;0", CultureInfo.InvariantCulture)
            );

    public void SetX2ExpMode(bool enabled) => x2ExpModeEnabled = enabled;

    public void SetEnemyTeamMods(IPvpDefendersRpgMod? mod) => defendersRpgMod = mod;

    public void SetWeeklyModifier(IWeeklyModifier mod) => weeklyModifier = mod;

    public void SetRemoteOpponentCityName(string name) => opponentCityName = name;

    /// <summary>
    /// The stake text shows these with their sign, so 12 and −8 appear as "+12" and "−8". It is
    /// left out only when both are 0.
    /// </summary>
    public void SetRewards(int victoryGloryPoints, int loseGloryPoints) =>
        (gloryPointsForVictory, gloryPointsForLose) = (victoryGloryPoints, loseGloryPoints);

    public override BattleType GetBattleType() => BattleType.PvpAttack;

    public override IRewardInfo? GetBattleRewardInfo() => battleReward;

    /// <summary>
    /// The stored duel health counts for the player's own heroes, and only once the lesson is
    /// completed. Everybody else, and everybody in the first duel, gets the base value.
    /// </summary>
    public override int GetParticipantHealth(string heroId) =>
        modeStorage.startTutorialCompleted && playerHeroesIds.Contains(heroId)
            ? healthStorage.GetHeroHealth(heroId)
            : base.GetParticipantHealth(heroId);

    public override void RegisterBattleUnit(Unit unit)
    {
        base.RegisterBattleUnit(unit);
        // The gate bonus strengthens the defenders alone, so it is applied unit by unit and skips
        // the player's team.
        if (!unit.team.isPlayers)
            defendersRpgMod?.ApplyTo(unit);
        // The week's rule acts on the whole match, so it waits until both sides are complete. With
        // three heroes on each side, the first five units leave it unapplied and the sixth sets it
        // off.
        if (playerUnits.Count == playerHeroesIds.Count && enemyUnits.Count == enemyHeroesIds.Count)
            weeklyModifier?.battleModifier?.Apply(unit.team.match);
    }

    public override void StartGame()
    {
        base.StartGame();
        // A week's rule may have set a limit of its own.
        if (SceneManager.Match is { roundOfLoss: < 1 } match)
            match.SetRoundsToLose(maxBattleRounds);
        // The round limit above has to be set before this exit, as it must hold without a HUD too.
        if (SceneManager.UiGameHud is not { } hud)
            return;
        if (weeklyModifier?.battleModifier is { } rule)
            hud.SetModifierInfo(new WeeklyModifierInfo(rule.icon, rule.description));
        if (defendersRpgMod is not null)
            hud.SetPassiveInfo(defendersRpgMod.battleInfo);
    }

    public override IEnumerator ShowStartNotification(NotificationHelper notification)
    {
        notification.versus.OverridePendingDuration(SecondsOfIntroduction);
        // The weekly rule gets its own notice after the base introduction has run to its end.
        yield return base.ShowStartNotification(notification);
        if (weeklyModifier?.battleModifier is { } rule)
            yield return notification.modifier.Show(rule.nameId, rule.description, "pvp/ID_WEAKLY_MODIFIER_HEADER");
    }

    public override void GameStartSequenceFinished()
    {
        base.GameStartSequenceFinished();
        surrenderUnlocked = true;
    }

    public override void HeroKilled(Unit? killer, Unit victim)
    {
        base.HeroKilled(killer, victim);
        // Counts enemies slain by the player's units, but not by a SpellBookUnit. A null killer
        // fails the pattern, so such a death isn't counted either.
        if (!victim.team.isPlayers && killer is { team.isPlayers: true } and not SpellBookUnit)
            battlePassVictimsCounter?.Increase();
        MetagameBattleParticipants heroes = (MetagameBattleParticipants)participants;
        // Stored at every kill, so that CreateBattleParticipants can restore the fallen and the
        // experience when the duel is resumed. Without a stored battle id there is no duel to
        // resume, and nothing is written.
        if (localStorage.battleId.Length > 0)
            localStorage.progress = new(BattleRegime.PvP) { fallen = [.. heroes.fallen], experience = new(heroes.earnings) };
    }

    public override void ProcessSuccessBattleResult(Action<bool> resultsAppliedCallback)
    {
        // Health is saved here and not in FinishVictory, which may run again after a failed try:
        // the healing bonus is thus granted once. With x2ExpModeEnabled a victory leaves the
        // health records untouched.
        if (!x2ExpModeEnabled)
            SaveHeroesHealth(gameConfig.heroHealVictoryBonus);
        FinishVictory(resultsAppliedCallback);
    }

    public override void ProcessLostBattleResult(Action resultsAppliedCallback)
    {
        if (!battleInterrupted)
            NotifyBattleFinished();
        FillReward(gloryPointsForLose, null);
        // With x2ExpModeEnabled an ordinary loss costs no health, but an interrupted duel still
        // does.
        if (!x2ExpModeEnabled || battleInterrupted)
            SaveHeroesHealth(healBonus: 0);
        pvpBattleLifeCycle.FinishWithFailedResult(success =>
        {
            // If finishing fails, the saved duel stays on the device. The callback runs in both
            // cases, so the player isn't held up.
            if (success)
                Forget();
            resultsAppliedCallback();
        });
    }

    /// <summary>
    /// The attacker has run out of rounds and lost. The result is saved at once, so closing the game now doesn't undo it.
    /// </summary>
    public override IEnumerator ProcessLostBattleResultByRoundsLimit()
    {
        SceneManager scene = SceneManager.Running;
        // The winner must be set before DoSave, or the save would hold an undecided match that
        // could be played on.
        Team guards = scene.context.winner = scene.match.team2;
        GameService.DoSave();
        scene.status.RoundsLimitAchieved();
        while (ServicesProvider?.Get<ITutorial>() is { isRunning: true })
            yield return null; // the first time somebody explains it
        yield return new InfoPopupSequence(
            string.Format(
                CultureInfo.InvariantCulture,
                interpreter.Translate("pvp/ID_WEEK_ROUNDS_LIMIT_DESCRIPTION"),
                scene.match.roundOfLoss
            )
        ).Start();
        yield return new WinSequence(guards).Start();
    }

    /// <summary>Ends a duel that the player has given up, or whose server is gone: the opponent has won.</summary>
    public override void InterruptBattle()
    {
        // A duel that already has a winner keeps its result, and without a match there is nothing
        // to end.
        if (hasWinner || SceneManager.Match is not { } match)
            return;
        // Set before the win sequence starts, because settling the loss reads the flag.
        battleInterrupted = true;
        new WinSequence(match.team2).Start();
    }

    protected override void DoInitialization(IGameServicesProvider services)
    {
        // CreateBattleParticipants reads the progress from this storage, so it is fetched before
        // the base initialization gets a chance to create the participants.
        localStorage = services.Require<IPvpBattleLocalStorage>();
        base.DoInitialization(services);
        // Subscribed before the battle is kept alive, so that an interruption reported right away
        // isn't missed.
        pvpBattleLifeCycle.OnInterrupted += LoseServer;
        pvpBattleLifeCycle.KeepBattleAlive();
        services.Require<IPvpModeBattleStateStorage>().pvpBattleJustFinished = true;
        userInfoStorage = services.Require<IUserInfoStorage>();
        rewardBuilder = services.Require<IRewardBuilder>();
        rewardInfoBuilder = services.Require<IRewardInfoBuilder>();
        interpreter = services.Require<IInterpreter>();
        gameConfig = services.Require<IConfigsRepository>().GetConfig<IGameConfig>("")!;
        questionDialog = services.Require<IQuestionDialog>();
        messageDialog = services.Require<IMessageDialog>();
        modeStorage = services.Require<IPvpModeStorage>();
        // These two are fetched with Get and may be missing; the code that uses them checks for
        // null.
        battlePassVictimsCounter = services.Get<IBattlePassVictimsCounter>();
        gameEventsObjectsRepository = services.Get<IGameEventsObjectsRepository>();
    }

    protected override IBattleParticipants CreateBattleParticipants(
        IBattleStatistics? statistics,
        IEnumerable<IHero> userHeroes,
        IEnumerable<IHero> enemyHeroes,
        IHeroesMaxLevelsProvider maxLevelsProvider
    )
    {
        // The participants take the mode in their constructor, so SetX2ExpMode must have been
        // called by now.
        PvpBattleParticipants created = new(statistics, userHeroes, enemyHeroes, maxLevelsProvider, x2ExpModeEnabled);
        LearningBattleSave progress = localStorage.progress; // it may have begun before the game's start
        created.Restore(progress.fallen, progress.experience);
        return created;
    }

    protected override void ProcessLeaveGameResult() { }

    /// <summary>
    /// Asks for the victory to be booked and calls itself again when the player wants another try.
    /// It ends in one callback: true once the booking succeeds, false when the player declines or
    /// the connection has been silent too long.
    /// </summary>
    private void FinishVictory(Action<bool> resultsAppliedCallback)
    {
        NotifyBattleFinished();
        pvpBattleLifeCycle.FinishWithSuccessResult(success =>
        {
            if (success)
            {
                Forget();
                // The event objects are generated only after success, so repeated tries don't
                // generate them repeatedly. The reward has to be filled before the callback, which
                // may lead to its display.
                FillReward(gloryPointsForVictory, gameEventsObjectsRepository?.GenerateActiveObjects(battleRegimeId));
                resultsAppliedCallback(true);
                return;
            }
            questionDialog.ShowDecisionId("pvp/ID_CANNOT_FINALIZE_BATTLE_AT_SERVER", tryAgain =>
            {
                // Another try is allowed only while the last successful update is younger than
                // SilenceLimit. If the limit were 60, an update 40 ago would permit it, while one
                // exactly 60 ago would bring the message and then the defeat.
                if (!tryAgain)
                    Lose();
                else if (clock.gameTime - pvpBattleLifeCycle.lastSuccessBattleUpdateTime < PvpBattleAliveKeeper.SilenceLimit)
                    FinishVictory(resultsAppliedCallback);
                else
                    messageDialog.ShowMessageId("pvp/ID_BATTLE_CONNECTION_LOST", Lose);
            });
        });

        void Lose()
        {
            FillReward(gloryPointsForLose, null);
            resultsAppliedCallback(false);
        }
    }

    /// <summary>
    /// Deletes the saved battle, since the server knows the result. The first duel also completes the lesson about duels.
    /// </summary>
    private void Forget()
    {
        localStorage.Clear();
        // From here on surrendering is possible and the stored duel health is used.
        if (!modeStorage.startTutorialCompleted)
            (modeStorage.startTutorialCompleted, modeStorage.modeUnlocked) = (true, true);
    }

    private void FillReward(int gloryPoints, IGameEventObjectsPresent? gameEventObjectsPresent)
    {
        UniversalIncome glory = UniversalIncome.Of(CurrencyIds.Glory, gloryPoints);
        battleReward = rewardInfoBuilder.BuildFor(
            rewardBuilder.BuildFrom(glory, null, null, null, gameEventObjectsPresent),
            RewardInfoPurpose.Warmode
        );
    }

    /// <param name="healBonus">
    /// The share of full health that each hero gets back at once. A hero whom this heals completely keeps his former health record.
    /// </param>
    private void SaveHeroesHealth(float healBonus)
    {
        foreach (Unit unit in playerUnits)
        {
            // With 200 full health and a bonus of 0.25, a hero at 50 is stored with 100, and a
            // fallen one with 50. A hero at 160 would reach 210, so nothing is written. An
            // interrupted duel stores 0 for each hero, whatever he had left.
            float health = battleInterrupted ? 0 : Math.Max(0, unit.hp) + unit.maxhp * healBonus;
            if (health < unit.maxhp)
                healthStorage.SetHeroHealth(unit.name, (int)health);
        }
    }

    private void LoseServer()
    {
        // Repeated signals show a single message. Without a scene the flag stays unset, so a later
        // signal can still act.
        if (isServerLost || SceneManager.Get is not { } scene)
            return;
        isServerLost = true;
        // The battle stands still until the player has closed the message, which also unlocks it
        // again.
        scene.status.LockBattleLogic();
        messageDialog.ShowMessageId("pvp/ID_BATTLE_CONNECTION_LOST", () =>
        {
            scene.status.UnlockBattleLogic(); // a duel that was decided by then goes on to its result
            InterruptBattle();
        });
    }

    public sealed record WeeklyModifierInfo(IColliseumModifierResource icon, string description) : IColliseumModifierInfo;
}
