/*
 * Plays whole battles on a game stage and checks what each leaves behind once the player is home
 * again. The constructor opens the warmode map, then a test starts a battle, ends it by giving up,
 * losing, winning or a missing map, and waits for the map or the town. The running battle is
 * reached through the statics SceneManager and BattleInjection.current, so one must have been
 * started before they are used. Told, the nested injection, writes down the calls that a battle
 * makes to it.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Banners;
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Input;
using Viruzurive.Metagame.Arenas.Gladiators;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Metagame.Warmode.Battles;
using Viruzurive.Metagame.Warmode.Tips;
using Viruzurive.Player.Arenas.Gladiators;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Warmode;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Metagame.Warmode;

/// <summary>From the list of provinces into a battle, and back to it.</summary>
[Collection(nameof(MeasuresMemory))]
public sealed class BattleLapTests : IDisposable
{
    private readonly FreshFolder folder = new();
    private readonly GameStage game;

    /// <summary>
    /// xunit builds a new instance for each test and each data row, so every one starts from its
    /// own folder and its own game.
    /// </summary>
    public BattleLapTests()
    {
        game = new(folder.path, toCity: true);
        game.EnterWarmode();
    }

    /// <summary>
    /// The game goes first, because it was given the path of the folder.
    /// </summary>
    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void Whoever_gives_up_is_back_on_the_map_at_once_with_a_team_to_be_healed()
    {
        game.AttackFirstProvince();
        IWarmodeStorage storage = game.Services.Require<IWarmodeStorage>();
        // Taken before giving up, so that it names those who went in. Blank ids are dropped, since
        // they have no hero whose health could be asked for.
        string[] team = [.. storage.GetAttackTeamHeroes().Where(static id => id.Length > 0)];
        BattleInjection.current!.InterruptBattle();
        // No frame is run in between: the interruption itself has to clear the match. Only the way
        // back to the map is given time.
        Assert.Null(SceneManager.Match);
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.Warmode, isLoading: false });
        Assert.All(team, id => Assert.Equal(0, storage.GetHeroHealth(id)));
    }

    [Fact]
    public void Whoever_gives_up_while_the_last_enemy_falls_has_won_all_the_same()
    {
        SceneContext context = game.AttackFirstProvince();
        int province = game.Services.Require<IWarmodeStorage>().GetLastStartedBattleProvinceId();
        // The loop walks a copy, so a death that changes the team's list cannot break the
        // enumeration.
        foreach (Unit enemy in context.match.team2.units.ToArray())
        {
            // Health is set by hand, so the death has to be registered as well. Its steps are
            // recorded and handed to the playback, with the first unit of team1 as the killer.
            enemy.hp = 0;
            SceneManager.Running.playback.Start(
                StepRecorder.Record(context.match, () =>
                    GameService.GameControl.RegisterDeath(context, enemy, context.match.team1.units[0])
                )
            );
        }
        // Nothing has run the stage since the last death was handed to the playback, so giving up
        // comes before the deaths are played out.
        BattleInjection.current!.InterruptBattle();
        game.ReturnToMap();
        Assert.True(game.Services.Require<IWarmodeStorage>().GetProvinceWasConquestByUser(province));
    }

    [Fact]
    public void After_a_defeat_somebody_knows_better()
    {
        game.LoseBattle();
        game.Click("ui/ID_LEVEL_TIP");
        game.Run(1);
        game.Stage.Press(Key.Escape); // closes the tip alone
        game.Run(2);
        // The view is closed and the tip counts as watched once, in a profile that began empty.
        Assert.Equal(
            (State.Closed, 1),
            (game.Stage.world.scenes.Find<WarmodeTipView>()!.state, game.Services.Require<IWarmodeStorage>().tipsWatchedTotal)
        );
        // Escape must not have reached the battle beneath the tip.
        Assert.NotNull(SceneManager.Match);
        game.ReturnToMap();
    }

    [Theory]
    [InlineData(5)]
    [InlineData(20, Explicit = true)] // ./test -explicit only -class "*BattleLapTests"
    public void Many_battles_leave_no_more_behind_than_two(int laps)
    {
        // The baseline is taken after the second lap, so whatever the first laps create once and
        // keep is not counted as a leak. With 5 laps, the census after lap 5 must equal the one
        // after lap 2. Fewer than 2 laps would leave no baseline.
        string? second = null;
        long memory = 0;
        for (int lap = 1; lap <= laps; lap++)
        {
            game.LoseBattle();
            game.ReturnToMap();
            if (lap == 2)
                (second, memory) = (Census.Take(game), MeasuresMemory.Held());
        }
        Assert.Equal(second, Census.Take(game));
        // Memory may grow a little, unlike the census. Tests of one xunit collection do not run
        // side by side, so others in it do not disturb the figure.
        MeasuresMemory.AssertGrownByLessThan(2_000_000, before: memory);
    }

    [Theory]
    [InlineData(false, GameRegime.Warmode)]
    [InlineData(true, GameRegime.CityBuilder)]
    public void A_battle_whose_map_is_missing_leads_back_to_where_it_was_begun(bool isGladiators, GameRegime home)
    {
        if (isGladiators)
        {
            IGladiatorBattleConfig fight = GladiatorFight.SetUp(
                game.Services.Require<IConfigsRepository>().GetConfig<IGladiatorConfig>("")!.pairs[0]
            );
            ((BattleConfig)fight).mapName = "nowhere";
            game.Runner.StartGladiatorRegime(fight);
        }
        else
        {
            ProvinceAttack attack = new(game.Services);
            BattleConfig config = attack.SetUp(attack.targets.First());
            // The name is spoiled only after the setup, so everything else in the battle is as
            // usual.
            config.mapName = "nowhere";
            game.Runner.StartBattleRegime(config);
        }
        // The failure is told in a window, and the way home is awaited only after it has been
        // confirmed.
        game.Click("ui/ID_OK");
        game.RunUntil(() => game.Runner.currentRegime == home && !game.Runner.isLoading);
        Assert.NotEmpty(LoggedErrors.Take());
        game.Run(1);
        // The failed start must neither ask the game to close nor leave the progress view on
        // screen.
        Assert.Equal((false, false), (game.Stage.machine.isCloseAsked, game.Services.Require<IProgressView>().isShown));
        // The gladiators' case ends in the town, and a province can be attacked only from the map.
        if (isGladiators)
            game.EnterWarmode();
        game.AttackFirstProvince(); // the next one can be fought
        BattleInjection.current!.InterruptBattle();
        game.ReturnToMap();
    }

    /// <summary>Battles rely on this order of calls. When the player is sent home, the battle must no longer be the current one.</summary>
    [Fact]
    public void A_provinces_battle_hears_of_everything_in_its_order()
    {
        ProvinceAttack attack = new(game.Services);
        Told told = new(game.Services.Require<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY));
        // Told is handed over as the battle's injection, so the game calls it where it would call
        // the ordinary one.
        BattleConfig config = attack.SetUp(attack.targets.First(), told);
        game.Runner.StartBattleRegime(config);
        game.RunUntil(() => told.calls.Contains("start finished"), 60);
        SceneContext context = SceneManager.Context!;
        // The winner is set by hand, and ending the turn lets the battle find it. No unit has to
        // fall.
        context.winner = context.match.team1;
        SceneManager.Running.uiGameHud.TurnEndInstant();
        // Enter is pressed at each check while a match exists, which carries the player through
        // the closing windows. It stops with the match, so no key reaches the map.
        game.RunUntil(
            () =>
            {
                if (SceneManager.Match is not null)
                    game.Stage.Press(Key.Enter);
                return SceneManager.Match is null;
            },
            60
        );
        // The whole list is compared, so an extra, missing or repeated call fails too. Units come
        // in the order of the config, the player's before the enemy's: two heroes against three
        // enemies would give five unit lines between "initialized" and "start".
        Assert.Equal(
            [
                "initialized",
                .. config.playerHeroesIds.Concat(config.enemyHeroesIds).Select(id => "unit " + id),
                "start",
                "activated",
                "introduction",
                "level started",
                "round 1",
                "start finished",
                "won",
                "pause hidden",
                "victory?",
                "result",
                "reward",
                "left without a battle",
            ],
            told.calls
        );
    }

    /// <summary>
    /// Each override notes its call before passing it to the base, so the battle still runs as
    /// usual, and a call made from within another is listed after it.
    /// </summary>
    private sealed class Told(IHeroesRepository heroes) : WarmodeInjection(heroes)
    {
        public readonly List<string> calls = [];

        public override void StartGame() => Tell("start", base.StartGame);

        public override void Activate() => Tell("activated", base.Activate);

        public override void OnLevelStarted() => Tell("level started", base.OnLevelStarted);

        public override void GameStartSequenceFinished() => Tell("start finished", base.GameStartSequenceFinished);

        public override void OnStartNewRound(int roundNumber) => Tell($"round {roundNumber}", () => base.OnStartNewRound(roundNumber));

        public override void RegisterBattleUnit(Unit unit) => Tell("unit " + unit.name, () => base.RegisterBattleUnit(unit));

        public override void HidePauseView() => Tell("pause hidden", base.HidePauseView);

        public override void ProcessWinBattleResult(Context context) => Tell("won", () => base.ProcessWinBattleResult(context));

        public override void ProcessSuccessBattleResult(Action<bool> resultAppliedCallback) =>
            Tell("result", () => base.ProcessSuccessBattleResult(resultAppliedCallback));

        protected override void DoInitialization(IGameServicesProvider services) =>
            Tell("initialized", () => base.DoInitialization(services));

        /// <summary>
        /// Whether a battle is still current is read on entry, before the base does its work.
        /// "left" in the list would mean that the player was sent home too early.
        /// </summary>
        protected override void DoLeaveBattle() => Tell(current is null ? "left without a battle" : "left", base.DoLeaveBattle);

        /// <summary>
        /// Not an iterator itself, so the note is made when the method is called and not when the
        /// sequence is first advanced.
        /// </summary>
        public override IEnumerator ShowStartNotification(NotificationHelper notification)
        {
            calls.Add("introduction");
            return base.ShowStartNotification(notification);
        }

        public override bool IsVictory(Team winner)
        {
            calls.Add("victory?");
            return base.IsVictory(winner);
        }

        public override IRewardInfo? GetBattleRewardInfo()
        {
            calls.Add("reward");
            return base.GetBattleRewardInfo();
        }

        private void Tell(string what, Action then)
        {
            calls.Add(what);
            then();
        }
    }
}
