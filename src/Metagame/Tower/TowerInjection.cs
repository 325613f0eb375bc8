/*
 * Carries a tower battle from its start to its result and writes the outcome into ITowerStorage,
 * where the ladder and the end of the climb read it. DoInitialization fetches the services, and
 * SetTowerConfig must have supplied the floors before a win is processed. StartGame writes a
 * battle save and stamps the activity time. A win raises the floor and banks its reward, while a
 * loss or leaving ends the climb. During the fight TowerBattleParticipants records fallen and
 * revived heroes in the same storage.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.BattleScene;
using Viruzurive.Common.Stores;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Statistics;
using Viruzurive.Player.Tower;
using Viruzurive.PlayerView.Equipment.Skins;

namespace Viruzurive.Metagame.Tower;

/// <summary>The fight for a floor. A won one leads up, any other ends the climb.</summary>
public sealed class TowerInjection(IHeroesRepository heroesRepository) : MetagameInjection(heroesRepository)
{
    private ITowerConfig towerConfig = null!;
    private ITowerStorage towerStorage = null!;
    private ITowerStatistics towerStatistics = null!;
    private IHeroSkinController? heroSkinController;
    private IPreferences preferences = null!;

    public override bool canBeRatedAfterBattle => true;
    public override string rateMeParameters => $"tower{towerStorage.towerLevel}";
    public override bool showRewardsForBattle => false;
    public override bool isSaveAvailable => true;

    protected override GameRegime exitRegime => GameRegime.CityBuilder;
    protected override string battleRegimeId => "Tower";

    public void SetTowerConfig(ITowerConfig config) => towerConfig = config;

    public override BattleType GetBattleType() => BattleType.Tower;

    /// <summary>Heroes fight in the coats that they wear.</summary>
    public override IBattleParticipant? GetParticipantBy(string heroId) =>
        heroesRepository.GetActiveSkin(heroId) ?? heroesRepository.GetHeroBy(heroId);

    /// <summary>Saves the battle as begun, so that it is continued if the game is closed.</summary>
    public override void StartGame()
    {
        base.StartGame();
        Track("TowerStart");
        // The save is written before ProcessTeamChanged, which stamps the time only if a save
        // exists. Empty places are dropped, so a team of "a", "", "b" is saved as "a", "b".
        BattleInProgress.Write(preferences, new TowerBattleSave([.. playerHeroesIds.Where(static id => id.Length > 0)]));
        ProcessTeamChanged();
    }

    /// <summary>
    /// Moves the climb up a floor. The floor's drawn reward replaces achievedReward, and the blank
    /// left in currentLevelReward makes the ladder draw a new one. The tuple's right side is read
    /// before anything is assigned, so the blank can't wipe the reward that is being moved.
    /// </summary>
    public override void ProcessSuccessBattleResult(Action<bool> resultAppliedCallback)
    {
        UpdateBattleStatistics();
        NotifyBattleFinished();
        // The config counts starts from 1, storage from 0: a value of 5 gives start 4, while 0
        // gives -1 and changes nothing. The comparison below lets the start move up but not back
        // when a lower floor is won later.
        int won = towerStorage.towerLevel,
            start = towerConfig.GetNewStartPointAfter(won) - 1;
        if (start >= 0 && towerStorage.towerStartLevel < start)
            (towerStorage.towerStartLevel, towerStorage.startLevelChanged) = (start, true);
        (towerStorage.lastBattleActivityTime, towerStorage.achievedReward, towerStorage.currentLevelReward) = (
            -1,
            towerStorage.currentLevelReward,
            ""
        );
        heroSkinController?.OnEvent(new UnlockWaveEvent("tower", won + 1));
        towerStorage.towerLevel = won + 1;
        Track("TowerWin");
        towerStatistics.stepsCompleted++;
        // With 10 floors, winning floor 9 makes the level 10, for which the config has no entry,
        // so the climb has to end here.
        if (won + 1 == towerConfig.levelsTotal)
            TowerRun.End(towerStorage);
        ResetSaves();
        resultAppliedCallback(true);
    }

    public override void ProcessLostBattleResult(Action resultAppliedCallback)
    {
        NotifyBattleFinished();
        ProcessLeaveGameResult();
        resultAppliedCallback();
    }

    // A player who leaves while the battle is still loading hasn't fought yet, so his run continues.
    protected override void ProcessTeamChanged()
    {
        if (BattleInProgress.Exists(preferences))
            towerStorage.lastBattleActivityTime = clock.gameTime;
    }

    /// <summary>
    /// Leaving costs the climb just as a defeat does; ProcessLostBattleResult comes through here as
    /// well.
    /// </summary>
    protected override void ProcessLeaveGameResult()
    {
        Track("TowerLose");
        TowerRun.End(towerStorage);
        ResetSaves();
    }

    protected override IBattleParticipants CreateBattleParticipants(
        IBattleStatistics? statistics,
        IEnumerable<IHero> userHeroes,
        IEnumerable<IHero> enemyHeroes,
        IHeroesMaxLevelsProvider maxLevelsProvider
    ) => new TowerBattleParticipants(statistics, userHeroes, enemyHeroes, maxLevelsProvider, towerStorage);

    /// <summary>
    /// The fields are filled before the base initialization runs, so an override called from there
    /// finds them set.
    /// </summary>
    protected override void DoInitialization(IGameServicesProvider services)
    {
        preferences = services.Require<IPreferences>();
        towerStorage = services.Require<ITowerStorage>();
        towerStorage.returnToLadderScreen = true;
        towerStatistics = services.Require<ITowerStatistics>();
        heroSkinController = services.Get<IHeroSkinController>();
        base.DoInitialization(services);
    }

    private void Track(string id) =>
        analyticsTracker.TrackEvent(id, new Dictionary<string, object> { ["step"] = towerStorage.towerLevel + 1 });
}

/// <summary>The heroes of a tower battle. Whoever falls is out for the rest of the climb, and nobody gets experience.</summary>
public sealed class TowerBattleParticipants(
    IBattleStatistics? statistics,
    IEnumerable<IHero> userHeroes,
    IEnumerable<IHero> enemyHeroes,
    IHeroesMaxLevelsProvider maxLevelsProvider,
    ITowerStorage towerStorage
) : MetagameBattleParticipants(statistics, userHeroes, enemyHeroes, maxLevelsProvider)
{
    protected override bool heroesCanGetExperience => false;

    /// <summary>
    /// The victim also loses his place in the stored team, from which the ladder refills the team
    /// for the next floor.
    /// </summary>
    protected override void UserHeroKilled(string victimId)
    {
        towerStorage.AddKilledHero(victimId);
        towerStorage.RemoveAttackTeamHero(victimId);
    }

    /// <summary>
    /// Undoes UserHeroKilled and puts the hero back at the given place. His health isn't stored,
    /// since between tower battles it is either full or zero.
    /// </summary>
    protected override void UserHeroRevived(string revivedHeroId, int revivedHeroHp, int revivedHeroIndex)
    {
        towerStorage.RemoveKilledHero(revivedHeroId);
        towerStorage.SetAttackTeamHero(revivedHeroId, revivedHeroIndex);
    }
}

public sealed class TowerBattleSave(string[]? userTeam) : BattleSave(BattleRegime.Tower)
{
    /// <summary>The player's team; empty when the save lacks it.</summary>
    public string[] userTeam { get; } = userTeam ?? [];
}
