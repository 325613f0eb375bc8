/*
 * Checks when people speak in a battle, for how long, and what their talk holds up. Written talks
 * go through ScenarioSpeechManager, which is first given a provider with the texts and then a JSON
 * order that says when each is due, and they appear in ScenarioSpeechView. Chance remarks go
 * through RandomSpeechManager, whose templates are loaded by a routine that the tests wait for.
 * The battles are built unbegun, so the tests mostly report round starts, deaths and wins
 * themselves.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Speech;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Talks;
using Viruzurive.Metagame.BattleSetup;

namespace Viruzurive.Tests.BattleScene.Speech;

public sealed class SpeechTests
{
    /// <summary>
    /// Talks come in the order of events and not of this list: "lost" stands second but is heard
    /// last, because WREN's death is reported last. "toll" is spoken although it is marked as
    /// shown.
    /// </summary>
    private const string Order =
        """{"speech": [{"id": "toll", "shown": true}, {"id": "lost", "death": "WREN"}, {"id": "nobody", "death": ""}]}""";

    private static readonly ScenarioSpeechDialog[] talks =
    [
        new()
        {
            id = "toll",
            dialog =
            [
                new() { heroId = "wren", locId = "FORD_TOLL_1" },
                new()
                {
                    heroId = "nobody",
                    locId = "FORD_TOLL_2",
                    alignRight = true,
                },
            ],
        },
        new() { id = "nobody", dialog = [new() { heroId = "wren", locId = "FORD_NOBODY_1" }] },
        new() { id = "lost", dialog = [new() { heroId = "wren", locId = "FORD_POACHER_FALLS_1" }] },
    ];

    [Fact]
    public void Written_talks_hold_the_battle_and_come_one_after_the_other()
    {
        using BattleStage battle = Begin();
        SceneManager scene = battle.Scene;
        ScenarioSpeechView view = scene.uiManager.ScenarioSpeechView;
        ScenarioSpeechManager speech = GameService.ScenarioSpeechManager;
        speech.InitWith(new ScenarioSpeechProvider(talks));
        speech.InitWith(Order);
        List<string> said = [];

        // Four events are reported without any time between them, so the later talks have to
        // queue. No talk names the village guard, whose death comes third, so three talks with
        // four lines come out.
        speech.OnRoundStart();
        speech.OnRoundStart();
        speech.OnHeroDeath(scene.match.team2.units[0]);
        speech.OnHeroDeath(scene.match.team1.units[0]);
        Assert.True(scene.status.IsBattleLogicLocked);
        battle.RunUntil(() =>
        {
            if (said.LastOrDefault() != view.textField.text)
                said.Add(view.textField.text);
            return !view.isBusy;
        });

        Assert.Equal(
            ((string[])["TOLL_1", "TOLL_2", "NOBODY_1", "POACHER_FALLS_1"]).Select(id => Localization.Loc("speech/FORD_" + id)),
            said
        );
        Assert.False(scene.status.IsBattleLogicLocked);
        speech.OnRoundStart();
        Assert.False(view.isBusy);

        // Broken JSON must not throw. It leaves one logged error, which is taken out here.
        speech.InitWith("{speech");
        Assert.Single(LoggedErrors.Take());
    }

    [Fact]
    public void A_tap_ends_a_line_at_once_unless_the_line_is_still_opening()
    {
        using BattleStage battle = Begin();
        ScenarioSpeechView view = battle.Scene.uiManager.ScenarioSpeechView;
        view.Show(talks[0], null);
        // A tenth of a second in, the line is still opening, so the click must change nothing: a
        // second later the first line is there in full.
        battle.Run(.1f);
        battle.Stage.Click(new(640, 300));
        battle.Run(1);
        Assert.Equal((Localization.Loc("speech/FORD_TOLL_1"), 1), (view.textField.text, view.canvasGroup.alpha));
        battle.RunUntil(() => view.textField.text == Localization.Loc("speech/FORD_TOLL_2")); // the first has gone by itself
        // By now the second line is open, and the click ends it. Left alone it would stay far
        // beyond the half second allowed.
        battle.Run(.4f);
        battle.Stage.Click(new(640, 300));
        battle.RunUntil(() => !view.isBusy, mostSeconds: .5f);
    }

    /// <summary>However long they are. Opening and closing come on top of it.</summary>
    [Fact]
    public void A_line_stays_for_five_seconds_and_a_remark_for_three()
    {
        using BattleStage battle = Begin();
        SceneManager scene = battle.Scene;
        ScenarioSpeechView talk = scene.uiManager.ScenarioSpeechView;
        talk.Show(new() { id = "long", dialog = [new() { heroId = "wren", locId = "FORD_TOLL_5" }] }, null);
        // Five seconds for the line itself, and .5 to .9 for opening and closing.
        Assert.InRange(Measure(() => !talk.isBusy), 5.5, 5.9);

        bool isGone = false;
        RandomSpeechTemplateItem remark = new() { locId = "WARLORD_DAMAGE", tag = "" };
        scene.uiGameHud.randomSpeechView.Show(new(scene.match.team1.units[0], new() { id = "" }, remark, 0), null, () => isGone = true);
        Assert.InRange(Measure(() => isGone), 3.4, 3.8);

        double Measure(Func<bool> isOver)
        {
            // Time is read from the stage's own clock, so the speed of the machine doesn't matter.
            // Show has been called just before, with no Run in between.
            double begin = scene.world.time.now;
            battle.RunUntil(isOver);
            return scene.world.time.now - begin;
        }
    }

    [Fact]
    public void A_battle_that_goes_on_repeats_nothing_that_began_its_earlier_rounds()
    {
        using BattleStage battle = Begin();
        ScenarioSpeechManager speech = GameService.ScenarioSpeechManager;
        speech.InitWith(new ScenarioSpeechProvider(talks));
        // "lost" waits for a death and takes no round, though it stands first. So "toll" belongs
        // to round 1 and "nobody" to round 2, and passing over one round leaves "nobody" as the
        // next.
        speech.InitWith("""{"speech": [{"id": "lost", "death": "WREN"}, {"id": "toll"}, {"id": "nobody"}]}""");
        speech.PassOverRounds(1);
        speech.OnRoundStart();
        Assert.Equal(Localization.Loc("speech/FORD_NOBODY_1"), battle.Scene.uiManager.ScenarioSpeechView.textField.text);
    }

    /// <summary>The game is closed during the greeting, and then again after it.</summary>
    [Fact]
    public void Nobody_greets_the_player_twice_in_one_battle()
    {
        using FreshFolder folder = new();
        List<bool> greeted = [];
        // Three lives of one battle in the same folder. The first ends in the middle of the
        // greeting, so the second hears it again and to its end, and the third is spared it.
        foreach (bool hearsItOut in (bool[])[false, true, false])
        {
            bool hasBegun = false;
            using BattleStage battle = new(
                new()
                {
                    levelName = "meadow_ford",
                    player = ["WREN"],
                    enemy = ["POACHER"],
                },
                new SavedBattle { begun = () => hasBegun = true },
                starts: false,
                folder: folder
            );
            battle.Preferences.SetBool("IsBattleInProgress", true);
            // The talks must be known before StartGame, for the greeting is spoken while the game
            // starts.
            GameService.ScenarioSpeechManager.InitWith(new ScenarioSpeechProvider(talks));
            GameService.ScenarioSpeechManager.InitWith("""{"speech": [{"id": "toll"}, {"id": "nobody"}]}""");
            BattleInjection.current!.StartGame();
            ScenarioSpeechView view = battle.Scene.uiManager.ScenarioSpeechView;
            battle.RunUntil(() => hasBegun);
            greeted.Add(view.isBusy);
            if (hearsItOut)
                battle.RunUntil(() => !view.isBusy);
        }
        Assert.Equal([true, true, false], greeted);
    }

    private sealed class SavedBattle : DefaultBattleInjection
    {
        public required Action begun { get; init; }
        public override bool isSaveAvailable => true;

        public override void GameStartSequenceFinished() => begun();
    }

    [Fact]
    public void The_fallen_are_silent_but_for_their_last_words()
    {
        using BattleStage battle = Begin();
        SceneManager scene = battle.Scene;
        ScenarioSpeechView view = scene.uiManager.ScenarioSpeechView;
        ScenarioSpeechManager speech = GameService.ScenarioSpeechManager;
        speech.InitWith(
            new ScenarioSpeechProvider([
                new()
                {
                    id = "poacher",
                    dialog = [new() { heroId = "wren", locId = "FORD_NOBODY_2" }, new() { heroId = "poacher", locId = "FORD_NOBODY_1" }],
                },
                new() { id = "wren", dialog = [new() { heroId = "wren", locId = "FORD_TOLL_5" }] },
                new() { id = "last words", dialog = [new() { heroId = "poacher", locId = "FORD_POACHER_FALLS_1" }] },
            ])
        );
        speech.InitWith("""{"speech": [{"id": "poacher"}, {"id": "wren"}, {"id": "last words", "death": "poacher"}]}""");
        Unit poacher = scene.match.team2.units.Single(unit => unit.hero.character == "poacher");
        poacher.hp = 0;

        // Last words are let through although the speaker has no health left, because the talk is
        // bound to his own death.
        Assert.Equal("FORD_POACHER_FALLS_1", Hear(() => speech.OnHeroDeath(poacher)));
        // The talk "poacher" is due first, but is dropped as a whole, even WREN's opening line,
        // since one of its speakers has fallen. The round goes to "wren" instead.
        Assert.Equal("FORD_TOLL_5", Hear(speech.OnRoundStart));

        // Reads the line right after the event and then lets the talk finish, so that the next
        // call finds the view free. Single throws unless exactly one of the three texts matches.
        string Hear(Action happens)
        {
            happens();
            string heard = view.textField.text;
            battle.RunUntil(() => !view.isBusy);
            return ((string[])["FORD_NOBODY_2", "FORD_TOLL_5", "FORD_POACHER_FALLS_1"]).Single(id =>
                Localization.Loc("speech/" + id) == heard
            );
        }
    }

    [Fact]
    public void The_result_comes_when_the_last_words_have_been_said()
    {
        using BattleStage battle = Begin();
        SceneManager scene = battle.Scene;
        ScenarioSpeechView view = scene.uiManager.ScenarioSpeechView;
        ScenarioSpeechManager speech = GameService.ScenarioSpeechManager;
        speech.InitWith(
            new ScenarioSpeechProvider([new() { id = "end", dialog = [new() { heroId = "bone-reaper", locId = "FORD_REAPER_FALLS_1" }] }])
        );
        speech.InitWith("""{"speech": [{"id": "end", "death": "bone-reaper"}]}""");

        // Only the event is reported; the unit keeps its health. The winner is then set by hand,
        // and ending the turn makes the scene deal with it.
        speech.OnHeroDeath(scene.match.team2.units.Single(unit => unit.hero.character == "bone-reaper"));
        scene.context.winner = scene.match.team1;
        scene.uiGameHud.TurnEndInstant();
        battle.Run(1);
        Assert.Equal((true, 0), (view.isBusy, scene.uiManager.Notification.victory.canvasGroup.alpha));
        battle.RunUntil(() => scene.uiManager.Notification.victory.canvasGroup.alpha > 0);
        Assert.False(view.isBusy);
    }

    [Fact]
    public void A_remark_may_be_answered_by_others_and_there_are_no_more_talks_than_the_battle_has()
    {
        using BattleStage battle = Begin();
        SceneManager scene = battle.Scene;
        RandomSpeechManager speech = GameService.RandomSpeechManager;
        Unit unit = scene.match.team1.units[0];
        const int Length = 3,
            Talks = 8;
        scene.StartRoutine(speech.LoadConfigs(Length, Talks));
        battle.RunUntil(() => speech.templates.Count > 0);

        int talks = 0,
            answers = 0;
        for (; talks < Talks; talks++)
        {
            // A trigger may pass without a remark, so it is repeated until one is active.
            while (speech.active is null)
                speech.StartSequence(unit, RandomSpeechManager.TRIGGER_KILLED);
            List<RandomSpeechManager.SequenceItem> lines = [];
            battle.RunUntil(() =>
            {
                if (speech.active is { } line && line != lines.LastOrDefault())
                    lines.Add(line);
                return speech.active is null;
            });
            Assert.InRange(lines.Count, 1, Length);
            Assert.Distinct(lines.Select(line => line.item.locId));
            Assert.All(lines.Zip(lines.Skip(1)), pair => Assert.NotEqual(pair.First.owner, pair.Second.owner));
            // Lines after the first are answers: a talk of three lines adds 2, a lone remark adds
            // nothing. So only the sum over the eight talks has to be above zero.
            answers += lines.Count - 1;
        }
        Assert.True(answers > 0);
        // All eight talks are used up. A hundred triggers are sent because one alone might stay
        // silent anyway.
        for (int i = 0; i < 100; i++)
            speech.StartSequence(unit, RandomSpeechManager.TRIGGER_KILLED);
        Assert.Null(speech.active);
    }

    [Fact]
    public void Who_heals_another_may_remark_on_it_at_once_and_with_each_tick_but_never_on_health_that_was_full()
    {
        using BattleStage battle = Begin("MOREL", "WREN");
        using HeardLog log = new();
        SceneManager scene = battle.Scene;
        (Unit healer, Unit patient) = (scene.match.team1.units[0], scene.match.team1.units[1]);
        // Remarks without answers keep each case short, and 99 of them leave plenty for the four
        // cases.
        scene.StartRoutine(GameService.RandomSpeechManager.LoadConfigs(randomSpeechChainLength: 1, randomSpeechChainsCount: 99));
        battle.RunUntil(() => GameService.RandomSpeechManager.templates.Count > 0);
        patient.RegisterBuff(
            new()
            {
                caster = healer,
                target = patient,
                spell = healer.spells.First(spell => spell.id == "MOREL_RING"),
                operationIndex = 1,
                value = 5,
                targetRound = 9,
            }
        );

        Assert.Equal((false, true), (Hears(wound: 0, Soup), Hears(wound: 9, Soup)));
        Assert.Equal((false, true), (Hears(wound: 0, Tick), Hears(wound: 9, Tick)));

        IEnumerator Soup()
        {
            // The soup is cast twice, so its earlier use is forgotten and its cost is made good
            // before each cast.
            healer.ResetUsedSpells();
            (healer.earth, healer.water) = (9, 9);
            return scene.steps.Cast(healer, healer.spells.First(spell => spell.id == "MOREL_SOUP"), patient.cell);
        }

        IEnumerator Tick() => scene.playback.Play(StepRecorder.Record(scene.match, () => patient.OnNewRound(new())));

        // Sets the wound first, so 0 means full health. Only log lines written since then count,
        // and waiting for the remark to vanish keeps one case from disturbing the next. What is
        // looked for is the trigger in the log, not the remark itself.
        bool Hears(int wound, Func<IEnumerator> heal)
        {
            patient.hp = patient.maxhp - wound;
            int before = log.lines.Count();
            Routine healing = scene.StartRoutine(heal());
            battle.RunUntil(() => healing.ended && GameService.RandomSpeechManager.active is null);
            return log.lines.Skip(before).Any(line => line.Contains("trigger [heal]", StringComparison.Ordinal));
        }
    }

    [Fact]
    public void A_click_on_a_remark_puts_it_away_and_reaches_the_field()
    {
        using BattleStage battle = Begin();
        RandomSpeechManager speech = GameService.RandomSpeechManager;
        battle.Scene.StartRoutine(speech.LoadConfigs(randomSpeechChainLength: 1, randomSpeechChainsCount: 1));
        battle.RunUntil(() => speech.templates.Count > 0);
        while (speech.active is null)
            speech.StartSequence(battle.Scene.match.team1.units[0], RandomSpeechManager.TRIGGER_KILLED);
        battle.Run(1);
        Vector2 place = battle.Stage.world.scenes.FindAll<RandomSpeechItemView>().Single().bubble.worldMiddle;
        // The bubble mustn't count as interface, or the click would stop there and not reach the
        // field.
        Assert.False(battle.Stage.world.pointers.IsOverInterface(place));
        battle.Stage.Click(place);
        battle.RunUntil(() => speech.active is null, mostSeconds: 1);
    }

    /// <summary>
    /// Without names it sends three heroes. Tests rely on the order: by default WREN is the first
    /// unit of team1 and the village guard the first of team2.
    /// </summary>
    private static BattleStage Begin(params string[] player) =>
        new(
            new()
            {
                levelName = "meadow_ford",
                player = player.Length > 0 ? [.. player] : ["WREN", "ALDOUS", "IRIAM"],
                enemy = ["VILLAGE_GUARD", "POACHER", "BONE_REAPER"],
            },
            starts: false
        );
}
