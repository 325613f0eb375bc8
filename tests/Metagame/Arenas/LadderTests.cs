/*
 * Drives the arena's ladder runs through a whole GameStage, in Survival and in OneVsOne, and
 * checks what the storage, the windows and the purse say afterwards. Most tests go the same way:
 * Enter starts the game in a folder, FindOpen picks an event, Begin sets a wave and starts its
 * battle, WinWave ends it and Take collects the reward. A second Enter on the same folder stands
 * for a restart. The battle is reached through the static SceneManager, so RunToTurn has to come
 * before anything that touches its units. Where time matters, a MovedTime clock is handed to Enter
 * and moved on by Close.
 */
using Viruzurive.Battle.Rules.Choices;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.Common.Chance;
using Viruzurive.Common.Content;
using Viruzurive.Common.Stores;
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Stages;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Metagame.Arenas.Hall;
using Viruzurive.Metagame.Arenas.Ladders;
using Viruzurive.Metagame.Arenas.Window;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Metagame.BattleSetup.Preparation;
using Viruzurive.Metagame.BattleSetup.RegimeEnd;
using Viruzurive.Player.Arenas;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Lessons;
using Viruzurive.Player.Money;
using Viruzurive.Player.Numbers;
using Viruzurive.PlayerView.MainScreen;
using Viruzurive.Tests.Game.Start;
using Viruzurive.Tests.Metagame.Arenas.Draft;

namespace Viruzurive.Tests.Metagame.Arenas;

/// <summary>Runs on the screen, by the clicks that a player makes.</summary>
[Collection(nameof(MeasuresMemory))]
public sealed class LadderTests
{
    /// <summary>
    /// Enter stores this as the buildings of a folder that has none yet.
    /// </summary>
    private const string Built = """{"Colliseum_GL":"1","Tower_GL":"1"}""";

    /// <summary>
    /// The player wins a wave and goes on, wins another and stops, comes back, and gives up. Wherever the game is killed on the way, the
    /// run pays once.
    /// </summary>
    [Theory]
    [InlineData(ArenaMode.Survival)]
    [InlineData(ArenaMode.OneVsOne)]
    public void Wherever_a_run_is_killed_it_goes_on_and_pays_once(ArenaMode mode)
    {
        using FreshFolder folder = new();
        // Declared outside the first game's block because the kept folders are opened one by one
        // after that game is gone; they are disposed of at the end of the test.
        KeptMoments<Moment> moments;
        int before;
        using (GameStage game = Enter(folder.path))
        {
            foreach (string hero in (string[])["ALDOUS", "WREN", "IRIAM"])
                game.Services.Require<IHeroesUnlocker>().Unlock(hero, 20);
            before = Silver(game);
            IArenaModeEvent opening = FindOpen(game, mode);
            // Look is the probe that describes the run at a given time. It answers null until the
            // run has a last game time, and each kept moment comes with a folder that Enter can
            // open later.
            moments = new(game, folder.path, () => Look(game, mode, opening.id));
            game.Services.Require<ArenaController>().ShowView("");
            game.Run(.6f);
            opening.Start(null);
            game.Run(.6f);
            LadderModel ladder = game.Services.Require<LadderModel>(mode.ToString());
            // The heroes are copied to an array first, so adding them to the team can't disturb
            // the list while it is walked through.
            foreach (IHero hero in ladder.GetUserHeroes().Take(ladder.teamSize).ToArray())
                ladder.TryAddHeroToAttackTeam(hero.id);
            ladder.StartBattle();
            RunToTurn(game);
            Unit[] first = [.. SceneManager.Match!.team1.units];
            // Only Survival can spare a hero. In OneVsOne the team is a single unit, so first[0]
            // and first[^1] are the same, and his death would lose the wave.
            if (mode == ArenaMode.Survival)
                Kill(first[0]);
            Unit wounded = first[^1];
            // The wound and the place are noted before the wave is won, to be compared with the
            // same hero in the next battle.
            wounded.hp -= 40;
            (int hp, IntVector2 pos) = (wounded.hp, wounded.pos);
            WinWave(game);
            game.Click(mode == ArenaMode.Survival ? "arena/ID_NEXT_WAVE" : "arena/ID_NEXT_FIGHT");
            RunToTurn(game);
            Unit again = SceneManager.Match!.team1.units.Single(unit => unit.name == wounded.name);
            // Survival carries the fallen and the wounds over: two heroes are left, and the
            // wounded one has regained less than 20 of the 40 he lost. If he was left with 60, he
            // must now have less than 80. In OneVsOne he comes back healed, so the comparison must
            // be false. In both modes he stands where he stood.
            Assert.Equal(
                mode == ArenaMode.Survival ? (2, true, pos) : (1, false, pos),
                (SceneManager.Match.team1.units.Count, again.hp < hp + 20, again.pos)
            );

            WinWave(game);
            game.RunUntil(() => game.Stage.FindFreeButton("arena/ID_REST") is not null, .7f); // he is asked at once
            game.Run(.6f);
            game.Stage.Press(Key.Enter); // whoever hurries on rests, and doesn't stumble into the next fight
            game.RunUntil(() => UIManager.main is IWidgetsStatusProvider { topWidget: ArenaModeView }, 60); // the event comes by itself
            game.Click("arena/ID_CONTINUE");
            game.Click("ui/ID_ATTACK");
            RunToTurn(game);
            // The third battle is given up, not won, so the best result stays at two waves.
            BattleInjection.current!.InterruptBattle();
            Take(game);
        }
        using KeptMoments<Moment> _ = moments;
        // At the end no run is under way, which is wave -1, and two waves count as the best.
        Assert.Equal((-1, 2), (moments.all[^1].State.Wave, moments.all[^1].State.Best));
        // What the unbroken run has paid is the measure for every restart below.
        int reward = moments.all[^1].State.Silver - before;
        Assert.True(reward > 0 && moments.all.Count >= 8, $"{reward} for {moments.all.Count} steps");
        foreach ((Moment left, string place) in moments.all)
        {
            using GameStage game = Enter(place);
            Moment found = Look(game, mode, left.Id)!;
            // The wave is compared only while the found run goes on; for a finished one the left
            // wave is set against itself. The moment is part of both tuples so that a failure
            // shows which one it was.
            Assert.Equal((left, left.Wave), (left, found.IsOver ? left.Wave : found.Wave));
            // A stored battle is resumed by Enter, so SceneManager.Match is there to be compared
            // with the stored run.
            if (BattleInProgress.Exists(game.Preferences))
            {
                Assert.Equal(left.Wave, Storage(game, mode).GetCurrentWave(left.Id));
                // Heroes who have fallen in an earlier wave don't come back.
                Assert.Equal(
                    LadderRun.Of(Storage(game, mode), left.Id).standing.Order(),
                    SceneManager.Match!.team1.aliveUnits.Select(static unit => unit.name).Order()
                );
            }
            // The silver is checked only for runs that are over. If the wave is still 0 or more,
            // the prize waits and is taken now; if it is -1, it was taken before the kill. Both
            // ways must lead to the same sum, neither twice the reward nor none.
            if (!found.IsOver)
                continue;
            if (found.Wave >= 0)
                Take(game);
            Assert.Equal((left, before + reward), (left, Silver(game)));
        }
    }

    [Fact]
    public void Whoever_still_looks_at_an_event_that_closes_reads_why_he_cant_go_on()
    {
        using FreshFolder folder = new();
        MovedTime time = new(MovedTime.today);
        using GameStage game = Enter(folder.path, time);
        game.Services.Require<IHeroesUnlocker>().Unlock("IRIAM", 40);
        IArenaModeEvent opening = FindOpen(game, ArenaMode.Survival);
        IArenaModeStorage storage = Storage(game, ArenaMode.Survival);
        // The run is written straight into the storage, without a battle: one wave won and then
        // saved. The return to the city then opens the arena with its button to go on.
        storage.SetLastGameTime(opening.id, game.Services.Require<IClock>().gameTime);
        storage.SetCurrentWave(opening.id, 1);
        storage.SetJustSaved(opening.id, true);
        game.Services.Require<IArenaController>().ReturnToCityBuilder(null);
        game.RunUntil(() => game.Stage.FindFreeButton("arena/ID_CONTINUE") is not null);

        // The window stays open while the time runs out, so it must take the button away and show
        // the reason by itself.
        Close(game, time, opening);
        Assert.Null(game.Stage.FindFreeButton("arena/ID_CONTINUE"));
        Assert.Contains(game.Stage.world.scenes.Find<ArenaModeView>()!.sceneObject.FindAll<LocalizedText>(), static text =>
            text is { isActive: true, key: "arena/ID_EVENT_CLOSED" }
        );
    }

    [Theory]
    [InlineData(ArenaMode.Survival, false)]
    [InlineData(ArenaMode.OneVsOne, false)]
    [InlineData(ArenaMode.OneVsOne, true)]
    public void Who_closes_the_game_over_a_fallen_team_comes_home_to_his_prize(ArenaMode mode, bool isUpdated)
    {
        using FreshFolder folder = new();
        string id;
        using (GameStage game = Enter(folder.path))
        {
            IArenaModeEvent opening = FindOpen(game, mode);
            id = opening.id;
            Begin(game, mode, opening, wave: 1);
            // The team is copied before its units die, so a change to the list can't break the
            // loop. The game then runs for only a tenth of a second and is closed before anybody
            // clicks on the outcome.
            foreach (Unit hero in SceneManager.Match!.team1.units.ToArray())
                Kill(hero);
            game.Run(.1f);
            if (isUpdated)
                Outdate(game);
        }
        using GameStage later = Enter(folder.path);
        // The lost battle must not be resumed, not even when its save belongs to another version.
        // The prize is for the one wave that Begin counted as won.
        Assert.Equal(GameRegime.CityBuilder, later.Runner.currentRegime);
        Take(later);
        Assert.Equal((-1, 1), (Storage(later, mode).GetCurrentWave(id), Storage(later, mode).GetBestWave(id)));
    }

    [Theory]
    [InlineData(ArenaMode.Survival)]
    [InlineData(ArenaMode.OneVsOne)]
    public void After_the_last_prize_the_strongest_come_again_until_the_run_ends(ArenaMode mode)
    {
        using FreshFolder folder = new();
        using GameStage game = Enter(folder.path);
        IArenaModeEvent opening = FindOpen(game, mode);
        // Waves are counted from 0. With ten waves in the config, the battle begins at wave 9, the
        // last that has a prize, and the one after it is wave 10, beyond the config.
        int waves = CountWaves(game, mode, opening);
        Begin(game, mode, opening, wave: waves - 1);
        string[] team = [.. SceneManager.Match!.team1.units.Select(static unit => unit.name)],
            strongest = [.. SceneManager.Match.team2.units.Select(static unit => unit.name)];
        WinWave(game);
        game.Click(mode == ArenaMode.Survival ? "arena/ID_NEXT_WAVE" : "arena/ID_NEXT_FIGHT");
        RunToTurn(game);
        // Beyond the last configured wave the same enemies must stand there again, by name and in
        // the same order.
        Assert.Equal(strongest, SceneManager.Match.team2.units.Select(static unit => unit.name));
        BattleInjection.current!.InterruptBattle();
        Take(game);
        Assert.Equal((-1, waves), (Storage(game, mode).GetCurrentWave(opening.id), Storage(game, mode).GetBestWave(opening.id)));

        // The team outlives the run: a model that is given the event again proposes the heroes who
        // fought last.
        LadderModel next = game.Services.Require<LadderModel>(mode.ToString());
        next.SetEvent(FindOpen(game, mode));
        Assert.Equal(team, next.GetAttackTeam());
    }

    /// <summary>The strongest come again, but each prize is paid once.</summary>
    [Theory]
    [InlineData(ArenaMode.Survival)]
    [InlineData(ArenaMode.OneVsOne)]
    public void Nobody_is_promised_the_last_prize_twice(ArenaMode mode)
    {
        using FreshFolder folder = new();
        using GameStage game = Enter(folder.path);
        IArenaModeEvent opening = FindOpen(game, mode);
        int waves = CountWaves(game, mode, opening);
        // With all but one wave won the last prize is still shown. With all of them won there is
        // only the text that says so. Going back to 0 brings the prizes back, so the window must
        // follow the stored wave and not what it showed before.
        Assert.Equal((true, false), Promise(waves - 1));
        Assert.Equal((false, true), Promise(waves));
        Assert.Equal((true, false), Promise(0));

        (bool hasPrize, bool saysAllAreWon) Promise(int won)
        {
            // The wave is set before the window opens, because the window is what gets examined.
            // It is closed again and given time to go, so that the next call looks at a fresh one.
            Storage(game, mode).SetCurrentWave(opening.id, won);
            opening.Start(null);
            game.Run(.6f);
            WaveLadderView window = game.Stage.world.scenes.Find<WaveLadderView>()!;
            (bool, bool) promise = (
                window.sceneObject.FindAll<RewardView>().Any(),
                window.sceneObject.FindAll<LocalizedText>().Any(static text => text.key == "arena/ID_ALL_PRIZES_WON")
            );
            window.Close();
            game.Run(.6f);
            return promise;
        }
    }

    [Fact]
    public void Nobody_goes_on_into_a_wave_after_closing_time()
    {
        using FreshFolder folder = new();
        MovedTime clock = new(MovedTime.today);
        using GameStage game = Enter(folder.path, clock);
        IArenaModeEvent opening = FindOpen(game, ArenaMode.Survival);
        Begin(game, ArenaMode.Survival, opening, wave: 0);
        WinWave(game);
        game.RunUntil(() => game.Stage.FindFreeButton("arena/ID_NEXT_WAVE") is not null);
        // The event closes between the victory and the click. The button is still there, but it
        // must lead to a message instead of a battle.
        Close(game, clock, opening);
        game.Click("arena/ID_NEXT_WAVE");
        Assert.Equal(Localization.Loc("arena/ID_SURVIVAL_ACCESS_CLOSED"), (game.Top(1) as MessageDialog)?.messageText.text);
        // Enter closes the message. The wave that was won in time still counts and still pays.
        game.Stage.Press(Key.Enter);
        Take(game);
        Assert.Equal(1, Storage(game, ArenaMode.Survival).GetBestWave(opening.id));
    }

    [Fact]
    public void Nobody_sets_out_after_closing_time()
    {
        using FreshFolder folder = new();
        MovedTime clock = new(MovedTime.today);
        using GameStage game = Enter(folder.path, clock);
        IArenaModeEvent opening = FindOpen(game, ArenaMode.OneVsOne);
        game.Run(1);
        opening.Start(null);
        game.Services.Require<LadderModel>(nameof(ArenaMode.OneVsOne)).TryAddHeroToAttackTeam("WREN");
        // The event has to be open until the attack button is free; only then does its time run
        // out, so that the click itself meets the closed event.
        game.RunUntil(() => game.Stage.FindFreeButton("ui/ID_ATTACK") is not null);
        Close(game, clock, opening);
        game.Click("ui/ID_ATTACK");
        Assert.Equal(Localization.Loc("arena/ID_EVENT_CLOSED"), (game.Top(1) as MessageDialog)?.messageText.text);
        game.Stage.Press(Key.Enter);
        Take(game);
    }

    [Fact]
    public void Whose_event_has_closed_while_he_was_away_reads_so()
    {
        using FreshFolder folder = new();
        // Kept for the second game, whose clock starts a minute after the event's end.
        int end;
        using (GameStage game = Enter(folder.path))
        {
            IArenaModeEvent opening = FindOpen(game, ArenaMode.Survival);
            end = opening.endTime;
            Begin(game, ArenaMode.Survival, opening, wave: 0);
        }
        using GameStage later = new(
            folder.path,
            toCity: true,
            clock: new MovedTime(DateTimeOffset.FromUnixTimeSeconds(end + 60)),
            before: static preferences =>
                preferences.SetInMap(
                    "collection_" + TutorialStorage.STORAGE_ID,
                    "SC_" + TutorialStorage.LAST_SCENARIO_OF_MAIN_TUTORIAL,
                    "1"
                )
        );
        // The text has a gap for a value, so only the part behind the gap is compared. From "The
        // {0} is over" this would take " is over".
        string ended = Localization.Loc("arena/ID_ARENA_EVENT_ENDED").Split("{0}")[1];
        List<string> read = [];
        // Clicks through whatever greets the player until the end of the run is shown. A message
        // is noted before Enter closes it. One that stays on top for several rounds is noted more
        // than once, which does no harm as only the last text counts. City views and wait dialogs
        // aren't to be closed, so they get no key.
        later.RunUntil(
            () =>
            {
                IWidget? top = later.Services.Get<IWidgetsStatusProvider>()?.topWidget;
                if (top is MessageDialog message)
                    read.Add(message.messageText.text);
                if (top is BattleRegimeEndView)
                    return true;
                if (top is not (null or IMetagameView or IWaitDialog))
                    later.Stage.Press(Key.Enter);
                return false;
            },
            60
        );
        Assert.EndsWith(ended, read[^1], StringComparison.Ordinal);
    }

    /// <summary>His health is the same number before the battle and in it.</summary>
    [Fact]
    public void Whose_equipment_waits_outside_doesnt_look_wounded()
    {
        using FreshFolder folder = new();
        MovedTime clock = new(MovedTime.today);
        using GameStage game = Enter(folder.path, clock);
        // Exactly one event may be of the kind that leaves equipment outside; Single fails
        // otherwise.
        IArenaEventAccessProvider socks = game
            .Services.Require<IArenaModeEventsRepository>()
            .AllEvents.Single(static provider => SurvivalInjection.IsWithoutInventory(provider.id));
        // Waits for the event's start. If it has started already, the difference is negative and
        // Max turns it into no wait at all.
        clock.Pass(TimeSpan.FromSeconds(Math.Max(0, socks.closestEvent!.startTime - game.Services.Require<IClock>().gameTime)));
        game.Run(1);
        IHero wren = game.Services.Require<IHeroesRepository>().GetHeroBy("WREN")!;
        IInventoryRepository things = game.Services.Require<IInventoryRepository>();
        (int slot, IInventory thing) = Enumerable
            .Range(0, 5)
            .SelectMany(slot => things.availableInventories.Select(id => (slot, things.GetInventory(id)!)))
            .First(worn => worn.Item2.type == wren.GetSlotTypeAt(worn.slot) && worn.Item2.bonuses.vitalityBonus > 0);
        wren.SetInventoryAt(slot, thing);
        IHeroesHealthProvider shown = game.Services.Require<LadderModel>(nameof(ArenaMode.Survival)).GetHeroesHealthProvider();

        Begin(game, ArenaMode.Survival, socks.closestEvent, wave: 0);
        Unit unit = SceneManager.Match!.team1.units.Single(static unit => unit.name == "WREN");
        // The provider was fetched before the battle, so the numbers the player is shown there are
        // held against those of the unit on the field.
        Assert.Equal((unit.hp, unit.maxhp), (shown.GetHeroHealth("WREN"), shown.GetHeroMaxHealth("WREN")));
    }

    /// <summary>Whoever left the team would come back to it without his wounds. The heroes' cards, which open from here, sell levels.</summary>
    [Fact]
    public void A_team_that_has_won_a_wave_stays_together_also_after_one_of_them_has_risen()
    {
        using FreshFolder folder = new();
        using GameStage game = Enter(folder.path);
        IArenaModeEvent opening = FindOpen(game, ArenaMode.Survival);
        // The wounds can only be written through the Survival storage, hence the cast.
        ISurvivalStorage run = (ISurvivalStorage)Storage(game, ArenaMode.Survival);
        run.SetCurrentWave(opening.id, 1);
        run.AddAttackTeamHero(opening.id, "WREN");
        // A health of 1 is easy to tell from that of a hero who has joined anew.
        run.SaveHeroHealth(opening.id, "WREN", 1);
        opening.Start(null);
        game.Run(.6f);
        // The level rises while the window is already open, as it would after a visit to the
        // hero's card.
        game.Services.Require<IHeroesRepository>().GetHeroBy("WREN")!.currentLevel++;

        Vector2 place = game.Stage.world.scenes.FindAll<UserTeamView>().Single().attackTeam[0].sceneObject.rectangle.worldMiddle;
        // Two clicks on the same place would take her out of the team and put her back. The run
        // must keep her with her single point of health.
        game.Stage.Click(place);
        game.Stage.Click(place);
        game.Run(.6f);
        Assert.Equal((1, "WREN"), (run.GetHeroHealth(opening.id, "WREN"), Assert.Single(run.GetAttackTeamHeroes(opening.id))));
    }

    /// <summary>Bots play a run on the screen. The same choices without a screen must lead to the same battles.</summary>
    [Theory]
    [InlineData(ArenaMode.Survival)]
    [InlineData(ArenaMode.OneVsOne)]
    public void Wave_by_wave_a_run_is_the_same_on_the_screen_and_without(ArenaMode mode)
    {
        const int Seed = 7,
            Waves = 3;
        string[] heroes = ["GRUSHA", "ALDOUS", "IRIAM"];
        using FreshFolder folder = new(),
            unseen = new();
        // One list for each wave, holding every choice of either side together with a hash of the
        // battle that the choice met.
        List<List<(Choice Choice, ulong Before)>> shown = [];
        string id;
        int now;
        using (GameStage game = Enter(folder.path))
        {
            foreach (string hero in heroes)
                game.Services.Require<IHeroesUnlocker>().Unlock(hero, 25);
            IArenaModeEvent opening = FindOpen(game, mode);
            (id, now) = (opening.id, game.Services.Require<IClock>().gameTime);
            opening.Start(null);
            LadderModel ladder = game.Services.Require<LadderModel>(mode.ToString());
            foreach (string hero in heroes.Take(ladder.teamSize))
                ladder.TryAddHeroToAttackTeam(hero);
            for (bool goesOn = true; goesOn; )
            {
                // The seed follows from the number of waves already shown: 7, 8 and 9. The
                // windowless part adds its own wave number to the same base, so both sides roll
                // alike. It is set before the click that creates the battle and taken away once a
                // unit is active.
                RandomGenerator.customSeed = Seed + shown.Count;
                game.Click("ui/ID_ATTACK");
                game.RunUntil(() => SceneManager.Context?.activeUnit is not null, 60);
                RandomGenerator.customSeed = null;
                BotBattles.LeadByBots(SceneManager.Match!.team1);
                foreach (Unit unit in SceneManager.Match.team1.units)
                    unit.isBot = true;
                List<(Choice, ulong)> choices = [];
                shown.Add(choices);
                void Write(Choice choice) => choices.Add((choice, StateHash.Of(SceneManager.Context!)));
                // Subscribed anew for each battle, and each subscription writes into the list of
                // its own wave.
                SceneManager.Running.steps.OnChoiceTaken += Write;
                game.RunUntil(() => SceneManager.Context!.winner is not null, 3000);
                // A defeat ends the run, and so does the third wave. The break leaves the last
                // battle where it is, without resting.
                goesOn = SceneManager.Context!.winner == SceneManager.Match.team1 && shown.Count < Waves;
                if (!goesOn)
                    break;
                game.Click("arena/ID_REST");
                game.Click("arena/ID_CONTINUE");
            }
        }

        // A single wave would say nothing about what is carried from one to the next.
        Assert.True(shown.Count > 1);
        using WindowlessGame windowless = new(unseen.path, now);
        windowless.Get<IArenaModeEventsRepository>().GetEventForMode(mode, id)!.UnlockAccess();
        foreach (string hero in heroes)
            windowless.Get<IHeroesUnlocker>().Unlock(hero, 25);
        _ = windowless.battles;
        int wave = 0;
        // Stands in for the fight of every wave. The order is that of a real start: the injection
        // is initialized and set, the match is created from the level and the seed, the teams are
        // prepared, and only then do the steps begin. It reads the wave number that the loop below
        // raises after each fight.
        windowless.choices.fights = config =>
        {
            config.battleInjection.Initialize(windowless.services);
            CurrentBattle.SetInjection(config.battleInjection);
            Context context = new();
            Match match = GameService.GameControl.CreateMatch(
                context,
                config.ToLevel(),
                GroundJson.Load(ContentFolder.Find(), config.mapName),
                save: null,
                new(Seed + wave)
            );
            GameService.GameControl.PrepareTeamsAndMapForStart(context, save: null, windowless.Get<IPreferences>());
            config.battleInjection.StartGame();
            new BattleSteps(context).Start();
            ChoicePlayer player = new(context);
            // The hash is compared before the choice is taken, so the test stops at the first
            // choice that finds a different battle and names it, instead of failing somewhere
            // later.
            foreach ((int place, (Choice choice, ulong before)) in shown[wave].Index())
            {
                Assert.True(
                    before == StateHash.Of(context),
                    $"Wave {wave}, choice {place} [{choice}] finds another battle than on the screen."
                );
                player.Take(choice, out _);
            }
            // The result is processed only after a victory, as the next wave depends on it.
            if (context.winner == match.team1)
                config.battleInjection.ProcessSuccessBattleResult(static _ => { });
            // The match is static state, so it is released and cleared before the next wave
            // creates its own.
            match.Release();
            CurrentBattle.SetMatch(null);
            return new(true, 0);
        };
        for (WindowlessLadder ladder = new(windowless, mode, id); wave < shown.Count; wave++)
            ladder.Fight(heroes);
    }

    /// <summary>
    /// The healths are those of ALDOUS, WREN and IRIAM after the update. In the first case IRIAM's
    /// fall belongs to the wave that is thrown away and is undone, which shows as -1, while WREN
    /// wasn't among its fighters and stays at 0. In the second case the only fighter had fallen, so
    /// the wave was lost and his 0 stands.
    /// </summary>
    [Theory]
    [InlineData("ALDOUS IRIAM", "30 0 -1")] // another one had fallen before
    [InlineData("IRIAM", "30 0 0")] // it was lost already
    public void Whoever_fell_in_a_wave_that_an_update_throws_away_fights_it_anew(string fighters, string healths)
    {
        const string Event = "UNTIL_SOUP";
        using FreshFolder folder = new();
        using (WindowlessGame game = new(folder.path, MovedTime.today.ToUnixTimeSeconds()))
        {
            game.Get<ICityBuildingsStateStorage>().SetGradeFor("Colliseum", 1); // else the next start forgets the run
            ISurvivalStorage run = (ISurvivalStorage)game.Get<IArenaModeStorage>(nameof(ArenaMode.Survival));
            run.SetCurrentWave(Event, 2);
            foreach ((string hero, int health) in ((string, int)[])[("ALDOUS", 30), ("WREN", 0), ("IRIAM", 0)])
            {
                run.AddAttackTeamHero(Event, hero);
                run.SaveHeroHealth(Event, hero, health);
            }
            // The save names an older version than the one that will read it, which is what makes
            // the next start throw the wave away.
            BattleInProgress.Write(game.Get<IPreferences>(), new SurvivalBattleSave(Event, fighters.Split(' ')) { version = "0.1" });
            game.KnowThePlayer();
        }
        using GameStage updated = Enter(folder.path);
        LadderRun left = LadderRun.Of(Storage(updated, ArenaMode.Survival), Event);
        Assert.Equal(healths, string.Join(' ', left.team.Select(left.GetHealth)));
    }

    [Theory]
    [InlineData(ArenaMode.Survival)]
    [InlineData(ArenaMode.OneVsOne)]
    public void An_update_in_the_midst_of_a_wave_leads_back_to_the_run(ArenaMode mode)
    {
        using FreshFolder folder = new();
        using (GameStage game = Enter(folder.path))
        {
            Begin(game, mode, FindOpen(game, mode), wave: 1);
            Outdate(game);
        }
        using GameStage updated = Enter(folder.path);
        // No battle is resumed; the arena must come up by itself, without a click.
        updated.RunUntil(static () => UIManager.main is IWidgetsStatusProvider { topWidget: ArenaModeView });
    }

    /// <summary>What the field, the HUD and the sounds hold doesn't grow from wave to wave.</summary>
    [Theory]
    [InlineData(ArenaMode.Survival, 5)]
    [InlineData(ArenaMode.OneVsOne, 5)]
    [InlineData(ArenaMode.Survival, 10, Explicit = true)] // ./test -explicit only -class "*.LadderTests"
    public void Many_waves_leave_no_more_behind_than_the_first(ArenaMode mode, int waves)
    {
        using FreshFolder folder = new();
        using GameStage game = Enter(folder.path);
        string[] heroes = ["ALDOUS", "WREN", "IRIAM"];
        foreach (string hero in heroes)
            game.Services.Require<IHeroesUnlocker>().Unlock(hero, 60);
        FindOpen(game, mode).Start(null);
        LadderModel ladder = game.Services.Require<LadderModel>(mode.ToString());
        foreach (string hero in heroes.Take(ladder.teamSize))
            ladder.TryAddHeroToAttackTeam(hero);
        ladder.StartBattle();
        // Waves with different numbers of enemies rightly hold different amounts, so only equals
        // are compared. If waves 2 and 4 both have three enemies, wave 2 sets the measure and wave
        // 4 must match it. The first wave is left out.
        Dictionary<int, string> first = []; // by the number of enemies
        long memory = 0;
        for (int wave = 1; wave <= waves; wave++)
        {
            RunToTurn(game);
            DraftTests.AssertVoices(game);
            // Measured in the second wave, when the first has loaded what stays for good. The last
            // measurement is also taken at the start of a turn, so both see a battle under way.
            if (wave == 2)
                memory = MeasuresMemory.Held();
            if (wave > 1 && !first.TryAdd(SceneManager.Match!.team2.units.Count, DraftTests.Count(game)))
                Assert.Equal(first[SceneManager.Match.team2.units.Count], DraftTests.Count(game));
            if (wave == waves)
                break;
            // The team is healed before each victory, so that wounds carried over in Survival
            // can't make one wave differ from another.
            foreach (Unit hero in SceneManager.Match!.team1.units)
                hero.hp = hero.maxhp;
            WinWave(game);
            game.Click(mode == ArenaMode.Survival ? "arena/ID_NEXT_WAVE" : "arena/ID_NEXT_FIGHT");
        }
        MeasuresMemory.AssertGrownByLessThan(1_000_000, before: memory);
    }

    /// <summary>
    /// Fails if the mode has no config or the event isn't in it.
    /// </summary>
    private static int CountWaves(GameStage game, ArenaMode mode, IArenaModeEvent opening) =>
        game.Services.Require<IConfigsRepository>().GetConfig<IArenaModeConfig>(mode.ToString())!.GetEventConfigBy(opening.id)!.totalWaves;

    /// <summary>Lets the battle under way belong to an older version.</summary>
    private static void Outdate(GameStage game) =>
        BattleInProgress.Write(game.Preferences, BattleInProgress.Read(game.Preferences).Replace(BattleSave.currentVersion, "0.1"));

    /// <summary>
    /// Starts the game in the given folder and returns once it can be used. That is either in the
    /// city or, if a battle was stored, in that battle with a unit under control, so callers who
    /// expect one of the two must check which it is.
    /// </summary>
    internal static GameStage Enter(string folder, TimeProvider? clock = null)
    {
        GameStage game = new(folder, toCity: true, clock: clock, before: static preferences =>
        {
            // Buildings are written only into a folder without any, so a restart keeps what the
            // player has.
            if (preferences.GetText("collection_buildings").Length == 0)
                preferences.SetText("collection_buildings", Built);
        });
        game.RunUntil(
            () =>
                !game.Runner.isLoading
                && (game.Runner.currentRegime == GameRegime.CityBuilder || SceneManager.Context?.control is not null),
            60
        );
        return game;
    }

    /// <summary>
    /// Describes the run as it stands, or gives null while the services aren't there or the event
    /// was never played. A run counts as over from its last battle on, even if the prize hasn't
    /// been taken; its wave falls to -1 only with the prize.
    /// </summary>
    private static Moment? Look(GameStage game, ArenaMode mode, string id)
    {
        if (
            game.Services.Get<IArenaModeStorage>(mode.ToString()) is not { } storage
            || game.Services.Get<ICurrencyRepository>() is null
            || storage.GetLastGameTime(id) == 0
        )
            return null;
        return new(
            id,
            storage.GetCurrentWave(id),
            storage.GetBestWave(id),
            storage.GetJustFinished(id) || storage.GetCurrentWave(id) < 0,
            BattleInProgress.Exists(game.Preferences),
            Silver(game)
        );
    }

    /// <summary>
    /// Leads to the first turn of a battle in which the given number of waves counts as won: with
    /// 1, the second wave is fought. The wave is stored after the event has opened and before the
    /// battle starts.
    /// </summary>
    private static void Begin(GameStage game, ArenaMode mode, IArenaModeEvent opening, int wave)
    {
        foreach (string hero in (string[])["ALDOUS", "WREN", "IRIAM"])
            game.Services.Require<IHeroesUnlocker>().Unlock(hero, 20);
        opening.Start(null);
        game.Run(.6f);
        Storage(game, mode).SetCurrentWave(opening.id, wave);
        LadderModel ladder = game.Services.Require<LadderModel>(mode.ToString());
        foreach (IHero hero in ladder.GetUserHeroes().Take(ladder.teamSize).ToArray())
            ladder.TryAddHeroToAttackTeam(hero.id);
        ladder.StartBattle();
        RunToTurn(game);
    }

    private static IArenaModeStorage Storage(GameStage game, ArenaMode mode) => game.Services.Require<IArenaModeStorage>(mode.ToString());

    internal static int Silver(GameStage game) => game.Services.Require<ICurrencyRepository>().GetCurrencyAmount("res1");

    /// <summary>
    /// Events whose access is closed are passed over; First fails if the mode has no open one.
    /// </summary>
    private static IArenaModeEvent FindOpen(GameStage game, ArenaMode mode) =>
        game
            .Services.Require<IArenaModeEventsRepository>()
            .AllEvents.First(provider => provider.mode == mode && provider.closestEvent is { isAccessOpened: true })
            .closestEvent!;

    /// <summary>Lets the event's time run out.</summary>
    private static void Close(GameStage game, MovedTime clock, IArenaModeEvent opening)
    {
        // Moves the clock by just what is left until the end, then lets the game run for a second
        // to notice it.
        clock.Pass(TimeSpan.FromSeconds(opening.endTime - game.Services.Require<IClock>().gameTime));
        game.Run(1);
    }

    /// <summary>
    /// The winner has to be null as well, or the finished battle of the wave before could be taken
    /// for the new one.
    /// </summary>
    private static void RunToTurn(GameStage game) =>
        game.RunUntil(() => SceneManager.Context is { control: not null, winner: null } && !game.Runner.isLoading, 60);

    /// <summary>
    /// Kills a copy of the enemy team, gives the game a moment and ends the turn. It doesn't wait
    /// for the window with the result; the caller does that.
    /// </summary>
    private static void WinWave(GameStage game)
    {
        foreach (Unit enemy in SceneManager.Match!.team2.units.ToArray())
            Kill(enemy);
        game.Run(.1f);
        SceneManager.UiGameHud!.TurnEndInstant();
    }

    /// <summary>
    /// The health has to be 0 before the death is registered, and the first unit of the other team
    /// is named as the killer, so that team can't be empty. The save at the end lets a restart find
    /// the death.
    /// </summary>
    private static void Kill(Unit unit)
    {
        SceneContext context = SceneManager.Context!;
        unit.hp = 0;
        StepRecorder.Record(context.match, () => GameService.GameControl.RegisterDeath(context, unit, unit.team.opposite.units[0]));
        GameService.DoSave();
    }

    /// <summary>Takes the run's reward. The town shows it to whoever comes home; who is there finds it in the arena.</summary>
    internal static void Take(GameStage game)
    {
        // There is no way to the reward from within a battle, so the way home is awaited first. If
        // the end of the run isn't shown there, opening the arena brings it up, and the same two
        // clicks follow.
        game.RunUntil(() => game.Runner is { isLoading: false, currentRegime: GameRegime.CityBuilder }, 60);
        if (game.Top(1) is not BattleRegimeEndView)
            game.Services.Require<ArenaController>().ShowView("");
        game.Click("ui/ID_OK");
        game.Click("ui/ID_TAKE");
        game.Run(.5f);
    }

    /// <summary>
    /// Being a record, it prints its values when a comparison fails, which tells at which moment
    /// the game was killed.
    /// </summary>
    private sealed record Moment(string Id, int Wave, int Best, bool IsOver, bool Fights, int Silver);
}
