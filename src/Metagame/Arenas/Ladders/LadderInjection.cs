/*
 * Carries a ladder run through its battles: a shared base ties the battle scene to a LadderRun,
 * and two subclasses set what differs between the Survival and OneVsOne modes. SetEvent has to
 * come first, because DoInitialization finds the event's config and its run by the event's id.
 * StartGame takes the wave from that run, KeepVictory writes a won wave back to it, and
 * LoadNextWave then swaps heroes and enemies on the same scene. The heroes' health is read from
 * the run and reported to it, so wounds pass from wave to wave.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Saves;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Audio;
using Viruzurive.BattleScene.Sequences;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Player.Arenas;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Statistics;

namespace Viruzurive.Metagame.Arenas.Ladders;

/// <summary>A run of waves against the player's own heroes. There is no last one: the strongest enemies come again and again.</summary>
public abstract class LadderInjection(IHeroesRepository heroesRepository, ArenaMode mode) : ArenaInjection(heroesRepository)
{
    private IArenaModeStorage modeStorage = null!;
    private ILadderEventConfig config = null!;
    private IEnemiesLoader enemiesLoader = null!;

    public override bool showRewardsForBattle => false;

    protected override IArenaModeStorage storage => modeStorage;
    /// <summary>
    /// Waves go on past the event's totalWaves; from there on LadderModel.GetRewardsInfo has no
    /// prize to show.
    /// </summary>
    protected override bool isLastWave => false;
    protected override string analyticsName { get; } = mode.ToString();
    protected override string waveType { get; } = mode.ToString().ToLowerInvariant();
    protected LadderRun run { get; private set; } = null!;

    /// <summary>Whether the heroes stay where they stand after a victory.</summary>
    protected abstract bool keepsPlaces { get; }

    public void SetEvent(IArenaModeEvent opening) => modeEvent = opening;

    /// <summary>Finds a hero in the coat that he wears: it counts in battle, too.</summary>
    public override IBattleParticipant? GetParticipantBy(string heroId) =>
        heroesRepository.GetActiveSkin(heroId) ?? heroesRepository.GetHeroBy(heroId);

    public override int GetParticipantHealth(string heroId) =>
        playerHeroesIds.Contains(heroId) ? run.GetHealth(heroId) : base.GetParticipantHealth(heroId);

    public override void StartGame()
    {
        // With two waves won this is 2, the index of the third wave, and the same index by which
        // LadderModel looks up the defenders for its screen.
        currentWave = run.wave;
        // A saved battle that goes on has all its units in place already.
        if (preferences.GetText(IngameSaveManager.GetSlotKey(0)).Length == 0 || !BattleInProgress.Exists(preferences))
        {
            // Skipped only when slot 0 holds a text and a battle in progress is recorded as well.
            // If either is missing, the battle counts as new: the match takes over the state of
            // the run, and SaveBattle records the battle.
            run.Restore(CurrentBattle.match!);
            SceneManager.Get?.views.ShowChanges();
            Track("Started");
            SaveBattle();
        }
        base.StartGame();
    }

    protected override void KeepVictory()
    {
        // Needs the match as it stood at the victory, so it has to run before LoadNextWave clears
        // the field. The win is in the run before the saves of the finished battle are dropped.
        run.WinWave(CurrentBattle.match!, activeTeam?.GetTurnUnit());
        CountWave();
        ResetSaves();
    }

    protected override void GoOnAfterVictory() => OfferToStop();

    protected override IEnumerator LoadNextWave()
    {
        SceneManager scene = SceneManager.Running;
        ForgetUnits();
        // Fallen heroes are taken off the field here and not revived, as withFallen stays false.
        // The old units are still needed below, so they are released only at the end.
        IReadOnlyList<(Unit Old, Unit New)> renewed = WaveField.Clear(scene, keepsPlaces);
        SetTeams(renewed.Select(static pair => pair.New.name), config.GetDefendersFor(currentWave));
        // Only the two teams change; the copy keeps all other settings of the running level.
        RunningLevel.config = RunningLevel.config! with { player = playerHeroesIds, enemy = enemyHeroesIds };
        participants.SetUsers(GetHeroes(playerHeroesIds));
        participants.SetEnemies(GetHeroes(enemyHeroesIds));
        Track("Started");
        enemiesLoader.Init();
        enemiesLoader.LoadEnemies(save: null);
        yield return enemiesLoader.InitGameCoroutine(save: null);
        foreach ((Unit old, Unit unit) in renewed)
        {
            // The new unit takes over the old one's move once the enemies are initialized, and
            // before the old unit is released. Without keepsPlaces the heroes are back at the
            // map's starting places, and the old move is not carried over.
            if (keepsPlaces)
                unit.move = old.move;
            old.Release();
        }
        new GameStartSequence().CleanStart().Start();
    }

    /// <summary>
    /// Binds to the run that is set at this moment, so DoInitialization must have assigned it
    /// before.
    /// </summary>
    protected override IBattleParticipants CreateBattleParticipants(
        IBattleStatistics? statistics,
        IEnumerable<IHero> userHeroes,
        IEnumerable<IHero> enemyHeroes,
        IHeroesMaxLevelsProvider maxLevelsProvider
    ) => new ArenaBattleParticipants(statistics, userHeroes, enemyHeroes, maxLevelsProvider, run.SetHealth);

    protected override void DoInitialization(IGameServicesProvider services)
    {
        // The mode's name is the key for both storage and config, the same name under which
        // LadderViewLoadingOperation looks them up.
        modeStorage = services.Require<IArenaModeStorage>(mode.ToString());
        config = services.Require<IConfigsRepository>().GetConfig<ILadderConfig>(mode.ToString())!.GetEventBy(modeEvent.id)!;
        run = LadderRun.Of(modeStorage, modeEvent.id);
        enemiesLoader = new LoaderEnemiesFromConfig(services.Get<IBattleSoundsLoader>());
        base.DoInitialization(services);
    }
}

public sealed class SurvivalInjection(IHeroesRepository heroesRepository) : LadderInjection(heroesRepository, ArenaMode.Survival)
{
    /// <summary>
    /// Only the end of the id counts, and case matters: "cup_no_inventory" is fought without
    /// equipment, "cup_No_Inventory" is not. LadderModel asks the same method, so the health on its
    /// screen fits the battle.
    /// </summary>
    private const string WithoutInventory = "_no_inventory";

    public override bool allowInventoryUse => !IsWithoutInventory(modeEvent.id);

    protected override bool keepsPlaces => true;
    protected override string stopQuestionId => "arena/ID_SAVE_SURVIVAL_PROGRESS";
    protected override string goOnId => "arena/ID_NEXT_WAVE";

    /// <summary>Whether the heroes fight without equipment in this event.</summary>
    public static bool IsWithoutInventory(string eventId) => eventId.EndsWith(WithoutInventory, StringComparison.Ordinal);

    public override BattleType GetBattleType() => BattleType.Survival;

    /// <summary>
    /// Of a team a, b, c in which b has fallen, a and c are saved, in the team's order.
    /// </summary>
    protected override void SaveBattle() =>
        BattleInProgress.Write(preferences, new SurvivalBattleSave(modeEvent.id, [.. playerHeroesIds.Intersect(run.standing)]));
}

/// <summary>The save of a battle in a survival run, with the heroes who fight. Those who fell in earlier waves are left out.</summary>
public sealed class SurvivalBattleSave(string eventId, string[]? userTeam) : ArenaModeBattleSave(BattleRegime.Survival, eventId)
{
    public string[] userTeam { get; } = userTeam ?? [];
}

public sealed class OneVsOneInjection(IHeroesRepository heroesRepository) : LadderInjection(heroesRepository, ArenaMode.OneVsOne)
{
    protected override bool keepsPlaces => false;
    protected override string stopQuestionId => "arena/ID_SAVE_1VS1_PROGRESS";

    public override BattleType GetBattleType() => BattleType.OneVsOne;

    public override bool IsSpellBookAvailable() => false;

    protected override void SaveBattle() =>
        BattleInProgress.Write(preferences, new ArenaModeBattleSave(BattleRegime.OnevsOne, modeEvent.id));
}
