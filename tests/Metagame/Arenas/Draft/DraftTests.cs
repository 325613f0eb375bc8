/*
 * Plays draft runs on a whole game stage with real clicks, and checks that they survive a restart,
 * an update and impatient clicking, that many waves leave nothing behind, and that the rules give
 * the same battle with and without a screen. Enter leads from the town into the run, ChooseTeam
 * and ChoosePassive take from the offers, AwaitTurn waits for the player's turn, WinWave fells the
 * enemies through the game's own rules, and AwaitHome leads back. The battle is reached through
 * static members such as SceneManager.Match, so a helper works on the battle that is running.
 */
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using Viruzurive.Battle.Rules.Choices;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Controls;
using Viruzurive.BattleView.Units;
using Viruzurive.Common.Chance;
using Viruzurive.Common.Content;
using Viruzurive.Common.Stores;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Windows.Touch;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Stages;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Metagame.Arenas.Draft;
using Viruzurive.Metagame.Arenas.Window;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Metagame.Skirmish;
using Viruzurive.Player.Arenas;
using Viruzurive.Player.City;
using Viruzurive.PlayerView.Heroes.Cards;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Metagame.Arenas.Draft;

/// <summary>A run on the screen, from the first hero to the way home.</summary>
[Collection(nameof(MeasuresMemory))]
public sealed class DraftTests
{
    private const string Event = "FROM_A_HAT";

    private static readonly DateTimeOffset thursday = new(2026, 5, 7, 12, 0, 0, TimeSpan.Zero); // it is open then

    [Fact]
    public void A_run_is_chosen_fought_broken_off_and_taken_up_again_in_one_scene()
    {
        using FreshFolder folder = new();
        // These two carry the team and the battle's state over from the first game to the second.
        string[] team;
        ulong left;
        using (GameStage game = new(folder.path, toCity: true, clock: new MovedTime(thursday)))
        {
            Enter(game);
            ChooseTeam(game);
            team = [.. Run(game).userHeroesIds];
            AwaitTurn(game);
            // The units' index must follow the order in which the heroes were chosen.
            Assert.Equal(team, SceneManager.Match!.team1.units.OrderBy(unit => unit.index).Select(unit => unit.name));
            AskAboutHero(game);

            Kill(SceneManager.Match.team1.units.First(unit => unit != SceneManager.Context!.activeUnit)); // he gets up for the next wave
            // The pause window is opened just as the last enemy falls, and mustn't get in the way
            // of the offer that follows.
            WinWave(game, BattleInjection.current!.ShowPauseView);
            AskAboutPassive(game);
            ChoosePassive(game);
            // The wave is already won, so this mustn't end the run: the button for the next fight
            // is expected right after it.
            BattleInjection.current!.InterruptBattle(); // he has given up, but a moment too late
            game.Click("arena/ID_NEXT_FIGHT");
            AwaitTurn(game);
            // Three fighters stand on the player's side again, including the one who was felled.
            // The match index counts from 0, so 1 is the second wave, and one passive has been
            // taken so far.
            Assert.Equal(
                (3, 3, 1, 1),
                (
                    SceneManager.Match.team1.units.Count,
                    SceneManager.Match.team2.units.Count,
                    Run(game).currentMatchIndex,
                    Run(game).passivesIds.Count
                )
            );
            // A hero who fell before the game was closed must still be dead when it goes on.
            Kill(SceneManager.Match.team1.units.First(unit => unit != SceneManager.Context!.activeUnit));
            // Gives the death time to play out, so that the hash is taken of a battle at rest.
            game.Run(2);
            left = StateHash.Of(SceneManager.Context!);
        }
        // The same folder and the same moment. Nothing is clicked here before AwaitTurn: the game
        // has to find its way back into the battle by itself.
        using (GameStage game = new(folder.path, toCity: true, clock: new MovedTime(thursday)))
        {
            AwaitTurn(game);
            Assert.Equal(left, StateHash.Of(SceneManager.Context!));
            WinWave(game);
            ChoosePassive(game);
            game.Click("arena/ID_REST");
            AwaitHome(game);
            // Resting leaves the run open: wave 2 is kept and the run isn't marked as finished.
            Assert.Equal((2, false), (Storage(game).GetCurrentWave(Event), Storage(game).GetJustFinished(Event)));

            // It is another day, and the arena's hall has opened by itself.
            game.RunUntil(() => UIManager.main is IWidgetsStatusProvider { topWidget: ArenaModeView });
            // Starts the same event once more. That must take up the old run, with its team, its
            // match index and both passives, and not begin another.
            Enter(game);
            AwaitTurn(game);
            Assert.Equal(
                (string.Join(' ', team), 2, 2),
                (string.Join(' ', Run(game).userHeroesIds), Run(game).currentMatchIndex, Run(game).passivesIds.Count)
            );
            // Counts how often the end of the battle is reported. Once is right, although the run
            // was broken off and resumed before.
            int counted = 0;
            game.Services.Require<IBattleEventsProvider>().OnBattleCompleted += (_, _) => counted++;
            // Makes the match end in a defeat soon. The condition below isn't a mere question:
            // whenever the player is in control, it ends his turn, so that the rounds go by.
            SceneManager.Match!.SetRoundsToLose(1);
            game.RunUntil(
                () =>
                {
                    if (SceneManager.Context!.control is ControlPlayer)
                        SceneManager.Running.uiGameHud.TurnEndInstant();
                    return SceneManager.Match!.winProcessed;
                },
                300
            );
            AwaitHome(game);
            Assert.Equal((2, true, 1), (Storage(game).GetCurrentWave(Event), Storage(game).GetJustFinished(Event), counted));

            int before = LadderTests.Silver(game);
            LadderTests.Take(game);
            // Taking the reward writes wave 2 down as the best result and sets the current wave to
            // -1, which stands for no run.
            Assert.Equal((2, -1), (Storage(game).GetBestWave(Event), Storage(game).GetCurrentWave(Event)));
            Assert.True(LadderTests.Silver(game) > before);
        }
    }

    /// <summary>
    /// A draft from the menu of single battles begins anew each time, with its own purse. It doesn't touch the player's profile.
    /// </summary>
    [Fact]
    public void A_draft_from_the_battles_own_menu_keeps_nothing()
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path, toMenu: true);
        game.RunUntil(() => game.Runner is { isLoading: false, currentRegime: GameRegime.CityBuilder });
        int silver = LadderTests.Silver(game);
        // The second round has to find everything as the first did, with the full purse of 10000
        // and a new team to choose.
        for (int time = 0; time < 2; time++)
        {
            game.Click("ui/main_menu_draft");
            game.RunUntil(() => game.Stage.FindButtons("arena/ID_CHOOSE").Any(), 60);
            Assert.Contains(game.Stage.world.scenes.FindAll<Label>(), label => label.text == "10000");
            Assert.Equal("1_1_plains_final_nocell", SceneManager.Match!.ground.mapName);
            // This is paid from the draft's own purse. The player's silver is compared at the end
            // of the round.
            game.Click("arena/ID_REROLL");
            ChooseTeam(game);
            AwaitTurn(game);
            WinWave(game);
            ChoosePassive(game);
            AwaitTurn(game); // nobody asks him whether he would rather go on another day
            Assert.Equal(3, SceneManager.Match!.team2.units.Count);
            // Unlike a run in the arena, this one leaves no battle behind that the next start
            // could resume.
            Assert.False(BattleInProgress.Exists(game.Preferences));
            BattleInjection.current!.InterruptBattle();
            // The next round clicks in the menu, so the battle's scene must be gone and the
            // loading over.
            game.RunUntil(() => SceneManager.Get is null && !GameFlow.Instance!.isLoading);
            Assert.Equal((silver, -1), (LadderTests.Silver(game), Storage(game).GetCurrentWave(Event)));
        }
    }

    [Fact]
    public void Whom_and_what_a_newer_game_no_longer_has_the_player_chooses_anew()
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path, toCity: true, clock: new MovedTime(thursday));
        game.RunUntil(() => game.Runner is { isLoading: false, currentRegime: GameRegime.CityBuilder });
        // One hero and one passive here are unknown to the game. The rest of the test shows how
        // differently they are treated: all three heroes are chosen again, but just one passive,
        // so the known one is kept.
        Storage(game).SetAttackTeam(Event, "WREN,SOMEBODY,IRIAM");
        Storage(game).SetChosenPassives(Event, "SANDWICH,CAKE");
        Storage(game).SetLastGameTime(Event, game.Services.Require<IClock>().gameTime);
        Storage(game).SetCurrentWave(Event, 2);
        Enter(game);
        ChooseTeam(game);
        ChoosePassive(game);
        game.Click("arena/ID_NEXT_FIGHT");
        AwaitTurn(game);
        // Wave 2 goes with two passives: the kept one and the one chosen here.
        Assert.Equal((3, 2, 2), (SceneManager.Match!.team1.units.Count, Run(game).currentMatchIndex, Run(game).passivesIds.Count));
    }

    /// <summary>He may have paid to see it.</summary>
    [Theory]
    [InlineData("", "GRUSHA FATHOM MOSSBACK", true)]
    [InlineData("", "GRUSHA SOMEBODY MOSSBACK", false)] // the newer game no longer has him
    [InlineData("FATHOM,ANKHAR,SIGRUN", "EARLY_START TWO_WAISTCOATS SANDWICH", true)]
    [InlineData("FATHOM,ANKHAR,SIGRUN", "EARLY_START CAKE SANDWICH", false)]
    public void Who_was_choosing_before_an_update_goes_on_with_the_same_offer(string team, string offer, bool isKept)
    {
        using FreshFolder folder = new();
        // The two halves of the cases: without a team the saved offer is one of heroes, with a
        // team it is one of passives.
        bool isTeamChosen = team.Length > 0;
        // Writes the save with a windowless game, which is closed before the stage opens the same
        // folder.
        using (WindowlessGame game = new(folder.path, thursday.ToUnixTimeSeconds()))
        {
            game.Get<ICityBuildingsStateStorage>().SetGradeFor("Colliseum", 1);
            IColliseumStorage run = game.Get<IColliseumStorage>(nameof(ArenaMode.Colliseum));
            run.SetAttackTeam(Event, team);
            // A passive is offered after a won wave, so a complete team stands at wave 1 and an
            // incomplete one at wave 0.
            run.SetCurrentWave(Event, isTeamChosen ? 1 : 0);
            run.SetLastGameTime(Event, game.Get<IClock>().gameTime);
            BattleInProgress.Write(
                game.Get<IPreferences>(),
                new ColliseumBattleSave(Event)
                {
                    version = "0.1",
                    heroesToChoose = isTeamChosen ? null : offer.Split(' '),
                    heroesResetNumber = isTeamChosen ? 0 : 2,
                    passivesToChoose = isTeamChosen ? offer.Split(' ') : null,
                    passivesResetNumber = isTeamChosen ? 2 : 0,
                }
            );
            game.KnowThePlayer();
        }
        using GameStage updated = new(folder.path, toCity: true, clock: new MovedTime(thursday));
        updated.RunUntil(() => updated.Stage.FindButtons("arena/ID_CHOOSE").Any(), 60);
        ColiseumSaver saver = updated.Services.Require<ColiseumSaver>();
        IReadOnlyList<string> shown = (isTeamChosen ? saver.SavedPassivesToChoose : saver.SavedHeroesToChoose)!;
        // One unknown name is enough to replace the whole offer, but three are shown in either
        // case.
        Assert.Equal((3, isKept), (shown.Count, shown.SequenceEqual(offer.Split(' '))));
        // One of the two numbers was saved as 2 and the other as 0, so the sum serves both cases.
        // It must stay 2 even when the offer is replaced: the player doesn't get back to the first
        // price.
        Assert.Equal(2, saver.SavedHeroesResetNumber + saver.SavedPassivesResetNumber);
    }

    /// <summary>What the field, the HUD, the windows and the sounds hold doesn't grow from wave to wave.</summary>
    [Theory]
    [InlineData(5)]
    [InlineData(20, Explicit = true)] // ./test -explicit only -class "*DraftTests"
    public void Many_waves_leave_no_more_behind_than_two(int waves)
    {
        using FreshFolder folder = new(),
            changed = new();
        string file = "Metagame/ColliseumConfig.json";
        JsonNode config = JsonNode.Parse(File.ReadAllText(ContentFolder.Find().PathOf(file)))!;
        JsonArray written = config["events"]![0]!["wavesSettings"]!.AsArray();
        // Lengthens the event to at least waves + 2 entries, which is 7 for 5 waves, so that the
        // run doesn't end before the last count. The clone is needed because a JsonNode can have
        // just one parent.
        while (written.Count <= waves + 1)
            written.Add(written[^1]!.DeepClone());
        using GameStage game = new(
            folder.path,
            toCity: true,
            content: new ChangedContent(changed.path, file, config.ToJsonString()).Folder,
            clock: new MovedTime(thursday)
        );
        Enter(game);
        ChooseTeam(game);
        // Filled in at the second wave, so waves must be at least 2. With fewer, the last
        // comparison would be made against null.
        string? second = null;
        long memory = 0;
        for (int wave = 1; wave <= waves; wave++)
        {
            AwaitTurn(game);
            AssertVoices(game);
            // Measured at the second wave, when the first change of wave is over and what it loads
            // once is already there. Both measurements are made on the player's turn, so that like
            // is compared with like.
            if (wave == 2)
                (second, memory) = (Count(game), MeasuresMemory.Held());
            // The last wave is measured but not played, as the counts belong to its beginning.
            if (wave == waves)
                break;
            WinWave(game);
            ChoosePassive(game);
            game.Click("arena/ID_NEXT_FIGHT");
        }
        Assert.Equal(second, Count(game));
        MeasuresMemory.AssertGrownByLessThan(1_000_000, before: memory);
    }

    /// <summary>Bots play a run on the screen. The same choices without a screen must lead to the same battles.</summary>
    [Fact]
    public void Wave_by_wave_a_run_is_the_same_on_the_screen_and_without()
    {
        const int Seed = 7,
            Waves = 3;
        using FreshFolder folder = new(),
            unseen = new();
        List<ShownWave> shown = [];
        string[] team,
            passives;
        using (GameStage game = new(folder.path, toCity: true, clock: new MovedTime(thursday)))
        {
            // The seed is static, so it is set just for entering the run, where the stage's draft
            // is made, and taken back at once. The windowless draft below is given the same
            // number.
            RandomGenerator.customSeed = Seed;
            Enter(game);
            RandomGenerator.customSeed = null;
            ChooseTeam(game);
            for (bool goesOn = true; goesOn; )
            {
                // After a click on the next fight the old battle may still be seen for a moment. A
                // full enemy team and an active unit show that the new wave has begun.
                game.RunUntil(() =>
                    SceneManager.Match!.team2.units.Count == DraftRun.TeamSize && SceneManager.Context!.activeUnit is not null
                );
                // Hands the player's fighters over to the computer, with the scheme and variant
                // that their heroes use against players. Both sides then play by themselves.
                foreach (Unit unit in SceneManager.Match!.team1.units)
                    (unit.isBot, unit.aiNode) = (
                        true,
                        GameService.AiSchemesManager.CreateScheme(
                            GameService.HeroManager.GetById(unit.name)!.pvpAiScheme,
                            GameService.HeroManager.GetById(unit.name)!.pvpAiVar
                        )
                    );
                // Made before the wave is played, since it takes the enemies and modifiers from
                // the saver, and the next wave overwrites them there.
                ShownWave wave = new(game.Services.Require<ColiseumSaver>());
                shown.Add(wave);
                SceneManager.Running.steps.OnChoiceTaken += wave.Write;
                ChoosePassiveView view = game.Stage.world.scenes.Find<ChoosePassiveView>()!;
                // A wave ends in one of two ways: the passives are offered after a victory, or the
                // whole match is over after a defeat. The line after next tells them apart by
                // winProcessed.
                game.RunUntil(() => view.state == State.Opened || SceneManager.Match.winProcessed, 3000);
                // Taken off again, or the next wave's choices would be added to this list too.
                SceneManager.Running.steps.OnChoiceTaken -= wave.Write;
                (wave.isWon, wave.chanceAfter) = (!SceneManager.Match.winProcessed, SceneManager.Match.randomGenerator.State);
                // After the third victory a passive is still chosen, but then the player rests.
                // The replay below needs one passive for each won wave.
                goesOn = wave.isWon && shown.Count < Waves;
                if (!wave.isWon)
                    break;
                Choose(game, view);
                game.Click(goesOn ? "arena/ID_NEXT_FIGHT" : "arena/ID_REST");
            }
            (team, passives) = (Storage(game).GetAttackTeam(Event).Split(','), Storage(game).GetChosenPassives(Event).Split(','));
        }

        using WindowlessGame windowless = DraftRunTests.Open(unseen, seed: 1);
        using WindowlessDraft draft = new(windowless, Event, Seed);
        foreach (string hero in team)
            draft.run.AddPlayerHero(hero);
        foreach ((int number, ShownWave wave) in shown.Index())
        {
            // Must come before the wave is started. It puts the enemies and modifiers from the
            // screen into the saver, in place of what this game would draw by itself.
            wave.Draw(windowless.Get<ColiseumSaver>());
            new BattleSteps(draft.wave).Start();
            ChoicePlayer player = new(draft.wave);
            foreach ((int place, (Choice choice, ulong before)) in wave.choices.Index())
            {
                // Compares the states before each choice, not just the results. The first
                // difference is reported with its wave and place, close to the step that caused
                // it.
                Assert.True(
                    before == StateHash.Of(draft.wave),
                    $"Wave {number}, choice {place} [{choice}] finds another battle than on the screen."
                );
                player.Take(choice, out _);
            }
            Assert.Equal(wave.isWon, draft.wave.winner == draft.wave.match.team1);
            // Carries on from the point that chance had reached on the screen, so that whatever is
            // drawn at the end of the wave and after it agrees again.
            draft.wave.match.randomGenerator.State = wave.chanceAfter!;
            draft.EndWave(wave.isWon);
            if (!wave.isWon)
                break;
            // The passives are stored in the order in which they were chosen, so the wave's number
            // is also the place of the passive that followed it.
            draft.run.AddPassive(passives[number]);
            draft.run.Begin();
        }
    }

    /// <summary>
    /// Counts the objects in the game. Tokens, clouds, marks and their texts are left out, since their number is random, and so are the
    /// sounds that each fighter brings.
    /// </summary>
    internal static string Count(GameStage game) =>
        $"{game.Stage.world.scenes.FindAll<UnitView>().Count()} fighters; {Regex.Replace(Census.Take(game), @"objects \d+|sounds \d+|(?<=listeners \d+ \d+ \d+ )\d+", "")}";

    /// <summary>Checks that the voices of all fighters are loaded, also of those who have fallen, and no others.</summary>
    internal static void AssertVoices(GameStage game) =>
        Assert.Equal(
            SceneManager
                .Match!.team1.createdUnits.Concat(SceneManager.Match.team2.createdUnits)
                .Select(static id => GameService.HeroManager.GetById(id)!.voiceoversCreatorName)
                .Distinct()
                .Order(),
            game.Stage.world.scenes.FindAll<SoundGroupCreator>()
                .Select(static sounds => sounds.set)
                .Where(static set => set.StartsWith("voice_", StringComparison.Ordinal))
                .Order()
        );

    private static void Enter(GameStage game)
    {
        game.RunUntil(() => game.Runner is { isLoading: false, currentRegime: GameRegime.CityBuilder });
        game.Services.Require<ICityBuildingsStateStorage>().SetGradeFor("Colliseum", 1);
        IArenaEventAccessProvider provider = game
            .Services.Require<IArenaModeEventsRepository>()
            .GetEventForMode(ArenaMode.Colliseum, Event)!;
        provider.UnlockAccess();
        provider.closestEvent!.Start(null);
        // The regime changes when loading is over, for a new run as well as for a resumed one. The
        // clicks below need the battle's scene, where the offer's view is found.
        game.RunUntil(() => game.Runner is { isLoading: false, currentRegime: GameRegime.Battle }, 60);
        // He still clicks at the loading picture, and must not pay for others than the first heroes.
        int silver = LadderTests.Silver(game);
        Button others = game.Stage.world.scenes.Find<ChooseHeroView>()!.resetButton;
        for (int click = 0; click < 10; click++)
            game.Stage.Click(others.rectangle.worldMiddle + new Vector2(click % 2 * 20, 0));
        Assert.Equal(silver, LadderTests.Silver(game));
    }

    private static void ChooseTeam(GameStage game)
    {
        for (int pick = 0; pick < DraftRun.TeamSize; pick++)
        {
            game.RunUntil(() => game.Stage.FindButtons("arena/ID_CHOOSE").Any());
            game.Run(.5f);
            ChooseHeroView view = game.Stage.world.scenes.Find<ChooseHeroView>()!;
            // Counts the portraits that are already shown: 0, 1, then 2. If the surplus clicks in
            // Choose had taken a second hero, the count would be ahead here.
            Assert.Equal(pick, view.team.Count(drawn => drawn.sceneObject.activeInHierarchy));
            Choose(game, view);
        }
    }

    /// <summary>A drafted hero's card doesn't speak of what the player's own still has to learn.</summary>
    private static void AskAboutHero(GameStage game)
    {
        game.Run(2);
        // Looks for a living fighter of the player's who isn't at his turn, by his picture in the
        // order of turns.
        Vector2 next = SceneManager
            .Running.uiGameHud.FindInitiativeAvatar(
                SceneManager.Match!.team1.aliveUnits.First(unit => unit != SceneManager.Context!.activeUnit)
            )!
            .sceneObject.rectangle.worldMiddle;
        game.Stage.Click(next);
        game.Stage.Click(next);
        game.RunUntil(() => game.Stage.world.scenes.Find<HeroShortInfoView>() is { state: State.Opened });
        game.Stage.world.scenes.Find<HeroShortInfoView>()!.OnMoreButtonClicked();
        game.RunUntil(() => game.Stage.world.scenes.Find<HeroFullInfoView>() is { state: State.Opened });
        game.Stage.Hold(game.Stage.world.scenes.Find<HeroLevelPanel>()!.sceneObject.rectangle.worldMiddle, 1);
        // The expected text is the general one about a level. A card for one of the player's own
        // heroes could say more here.
        Assert.Equal(Localization.Loc("default/ID_USER_LEVEL_TOOLTIP"), TooltipWidget.current!.tooltip.text);
        game.Stage.Press(Key.Escape);
        game.Run(.6f);
    }

    /// <summary>The sign on a card tells more about it, and doesn't choose it.</summary>
    private static void AskAboutPassive(GameStage game)
    {
        ChoosePassiveView view = game.Stage.world.scenes.Find<ChoosePassiveView>()!;
        game.RunUntil(() => view.state == State.Opened);
        game.Run(.5f);
        ColliseumPassiveToChooseItem asked = (ColliseumPassiveToChooseItem)view.offer[0];
        game.Stage.Click(asked.about.rectangle.worldMiddle);
        game.Run(.6f);
        InfoWidget told = Assert.IsType<InfoWidget>(game.Services.Require<IWidgetsStatusProvider>().topWidget);
        // The info window must repeat the card's name and description. The button that can't be
        // pressed yet shows that the click on the sign hasn't selected the card.
        Assert.Equal(
            (asked.nameLabel.Get<Label>().text, asked.description.text, false),
            (told.headerMesh.text, told.textMesh.text, view.okButton.interactable)
        );
        game.Stage.Press(Key.Escape);
        game.Run(.6f);
    }

    private static void ChoosePassive(GameStage game)
    {
        ChoosePassiveView view = game.Stage.world.scenes.Find<ChoosePassiveView>()!;
        game.RunUntil(() => view.state == State.Opened);
        Choose(game, view);
    }

    private static void Choose(GameStage game, DraftOfferView view)
    {
        game.Stage.Press(Key.Escape); // leads nowhere
        game.RunUntil(() => !game.Stage.world.pointers.ignoresPresses);
        // On a slow computer he clicks on at what he still sees, and must not choose from the next offer.
        Vector2 card = view.offer[1].card.rectangle.worldMiddle,
            choose = view.okButton.rectangle.worldMiddle;
        game.Stage.ClickMeanwhile(.5f, card, choose, card, choose);
        game.Run(.5f);
    }

    /// <summary>
    /// A battle or an active unit may not exist yet while a scene loads or a wave begins, so the
    /// pattern checks for null at each step. An enabled HUD is asked for as well, because the turn
    /// can begin before the player may act.
    /// </summary>
    private static void AwaitTurn(GameStage game) =>
        game.RunUntil(
            () =>
                SceneManager.Context is { control: not null, activeUnit: { } unit } context
                && unit.team == context.match.team1
                && SceneManager.Running.uiGameHud.InputEnabled,
            120
        );

    /// <param name="meanwhile">What happens while the wave's last enemy falls.</param>
    private static void WinWave(GameStage game, Action? meanwhile = null)
    {
        // Goes through a copy, since a death may change the list of units.
        foreach (Unit enemy in SceneManager.Match!.team2.units.ToArray())
            Kill(enemy);
        meanwhile?.Invoke();
        // He clicks on impatiently, where the window that comes by itself has its price.
        ChoosePassiveView view = game.Stage.world.scenes.Find<ChoosePassiveView>()!;
        int silver = LadderTests.Silver(game);
        // Skipped when something else is to happen meanwhile. Otherwise it clicks at the reset
        // button's place, alternately in the middle and 20 units beside it, until the window is
        // open or 200 clicks are made. None of them may cost silver.
        for (int click = 0; meanwhile is null && click < 200 && view.state != State.Opened; click++)
            game.Stage.Click(view.resetButton.rectangle.worldMiddle + new Vector2(click % 2 * 20, 0));
        Assert.Equal(silver, LadderTests.Silver(game));
        game.Run(2);
        // If the player's turn is still open, it is ended here, so that the battle can move on to
        // what follows the wave.
        if (SceneManager.Context!.control is not null)
            SceneManager.Running.uiGameHud.TurnEndInstant();
        game.Run(.5f);
    }

    /// <summary>
    /// Presses Enter for as long as there is a match, which closes whatever asks for a confirmation
    /// on the way out. The condition therefore acts each time it is asked.
    /// </summary>
    private static void AwaitHome(GameStage game) =>
        game.RunUntil(
            () =>
            {
                if (SceneManager.Match is not null)
                    game.Stage.Press(Key.Enter);
                return game.Runner is { isLoading: false, currentRegime: GameRegime.CityBuilder };
            },
            60
        );

    /// <summary>
    /// Setting hp to 0 isn't enough for a death. The rules have to register it, and the recorded
    /// steps are played back so that the picture follows. The first unit of the other team is named
    /// as the one who did it, so that team mustn't be empty.
    /// </summary>
    private static void Kill(Unit unit)
    {
        SceneContext context = SceneManager.Context!;
        Team other = unit.team.opposite;
        unit.hp = 0;
        SceneManager.Running.playback.Start(
            StepRecorder.Record(context.match, () => GameService.GameControl.RegisterDeath(context, unit, other.units[0]))
        );
        // Saves at once, so that a game closed soon afterwards comes back with this death in it.
        GameService.DoSave();
    }

    private static DraftRun Run(GameStage game) => game.Services.Require<DraftRun>();

    private static IColliseumStorage Storage(GameStage game) => game.Services.Require<IColliseumStorage>(nameof(ArenaMode.Colliseum));

    /// <summary>A wave that was played on the screen: what was drawn for it by chance, and the choices that were made in it.</summary>
    private sealed class ShownWave(ColiseumSaver drawn)
    {
        /// <summary>
        /// Before is the hash of the battle when the choice is reported. The replay compares it
        /// before it makes the same choice, so the report must come before the choice takes effect.
        /// </summary>
        public readonly List<(Choice Choice, ulong Before)> choices = [];
        public bool isWon;
        public RandomState? chanceAfter;
        /// <summary>
        /// These are read once, when the object is made, and not again in Draw. By then the saver
        /// that they came from may hold a later wave.
        /// </summary>
        private readonly IReadOnlyList<string> enemies = drawn.SavedEnemiesTeam!;
        private readonly int modifier = drawn.SavedModifierIndex,
            increase = drawn.SavedEnemiesIncreaseIndex;

        public void Write(Choice choice) => choices.Add((choice, StateHash.Of(SceneManager.Context!)));

        public void Draw(ColiseumSaver saver)
        {
            saver.SaveEnemiesTeam(enemies);
            saver.SaveModifier(modifier);
            saver.SaveEnemiesIncrease(increase);
        }
    }
}
