/*
 * Checks the talks of the campaign, partly against the content files and partly on a stage. The
 * texts are shown one by one in two languages and looked over for faults, and the provinces and
 * armies are compared with the speakers of their talks without any stage. The last two tests set
 * the winner by hand, end the turn and follow what comes between the last blow, the victory sign
 * and the rewards.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Speech;
using Viruzurive.Common.Content;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Talks;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.Tests.BattleScene.Speech;

/// <summary>What people say to each other on the road through the five lands.</summary>
public sealed class StoryTests
{
    /// <summary>
    /// Maps are read as map_1 to map_5, so a further land is checked only when this number grows.
    /// </summary>
    private const int Chapters = 5;

    [Theory]
    [InlineData("en")]
    [InlineData("ru")]
    public void Every_line_of_every_talk_has_a_face_and_a_name_and_fits_its_place(string language)
    {
        using BattleStage battle = new(
            new()
            {
                levelName = "meadow_ford",
                player = ["WREN", "ALDOUS", "IRIAM"],
                enemy = ["VILLAGE_GUARD", "POACHER", "BONE_REAPER"],
            },
            starts: false
        );
        ((TextSheets)Localization.table!).language = language;
        ScenarioSpeechView view = battle.Scene.uiManager.ScenarioSpeechView;
        // Faults are gathered instead of failing at the first, so one run names them all.
        List<string> faults = [];
        foreach (
            ScenarioSpeechDialog talk in StrictJson
                .ReadFile<ScenarioSpeechConfig>(ContentFolder.Find().PathOf("Configs/ScenarioSpeech.json"))
                .dialogs
        )
        {
            // Its count doubles as the position in the talk: the third new text is compared with
            // dialog[2]. Two equal texts in one talk would count once and be reported by the check
            // after the loop.
            HashSet<string> heard = [];
            view.Show(talk, null);
            while (view.isBusy)
            {
                battle.Stage.machine.Step(.4f, draws: false);
                // Steps of .4 seconds meet a line several times, but heard.Add lets it be examined
                // only once, and a view that doesn't take clicks yet is passed over.
                if (view.isBusy && view.canvasGroup.interactable && heard.Add(view.textField.text))
                    faults.AddRange(Look(talk.dialog[heard.Count - 1]));
            }
            if (heard.Count != talk.dialog.Count)
                faults.Add($"{talk.id}: {heard.Count} of {talk.dialog.Count} lines were heard");
        }
        Assert.Empty(faults);

        IEnumerable<string> Look(ScenarioSpeechPhrase line)
        {
            if (view.textField.text != Localization.Loc("speech/" + line.locId))
                yield return $"{line.locId}: {view.textField.text}";
            // A line told by nobody must have neither picture nor name, and any other line must
            // have both.
            bool isTold = line.heroId == Speakers.Nobody;
            if (
                isTold != view.avatar.sprite is null
                || isTold == view.nameField.text.Length > 0
                || view.nameField.text.Contains("ID_", StringComparison.Ordinal)
            )
                yield return $"{line.locId}: who is {line.heroId}?";
            foreach ((string _, string text) in Overflows.In(view.sceneObject))
                yield return $"{line.locId} is too long: {text}";
        }
    }

    [Fact]
    public void Whoever_speaks_for_a_province_or_an_army_fights_for_it()
    {
        ContentFolder content = ContentFolder.Find();
        Dictionary<string, ScenarioSpeechDialog> talks = StrictJson
            .ReadFile<ScenarioSpeechConfig>(content.PathOf("Configs/ScenarioSpeech.json"))
            .dialogs.ToDictionary(talk => talk.id);
        IReadOnlyList<HeroPropertiesSrc> heroes = BattleContent.Load(content).heroes;
        for (int chapter = 1; chapter <= Chapters; chapter++)
            foreach (
                ProvinceSettings province in StrictJson
                    .ReadFile<ProvincesParametersConfig>(content.PathOf($"Metagame/Warmode/Maps/map_{chapter}/provinces_config.json"))
                    .provinces
            )
            {
                // The two go together: a native province has no talk, and every other one must
                // have some.
                Assert.True(province.nativeUserProvince == (province.scenarioSpeech.Length == 0), $"{province.tag}: who speaks there?");
                if (!province.nativeUserProvince)
                    Check(province.tag, province.defenders, province.scenarioSpeech);
            }
        foreach (
            ArmySettings army in StrictJson
                .ReadFile<EnemyArmiesParametersConfig>(content.PathOf("Metagame/Warmode/EnemyArmiesConfig.json"))
                .armies
        )
            Check(army.id, [army.heroId1, army.heroId2, army.heroId3], army.scenarioSpeech);

        void Check(string name, string[] fighters, string battleTalks)
        {
            // Fighters are given as hero ids but speakers as characters, so the ids are translated
            // first. An unknown id throws.
            HashSet<string> present = [.. fighters.Select(id => heroes.First(hero => hero.id == id).character)];
            ScenarioSpeechProvider.SpeechConfig speech = (ScenarioSpeechProvider.SpeechConfig)new BattleTalksAttribute().Read(battleTalks);
            // Only speakers who are the character of some hero are kept, since others, such as a
            // narrator, needn't be on the field. A talk id that isn't in the content throws when
            // the list is first walked.
            IEnumerable<string> speakers = speech
                .speech.SelectMany(item => talks[item.id].dialog)
                .Select(line => line.heroId)
                .Where(who => who.Length > 0 && heroes.Any(hero => hero.character == who));
            // Fighters may stay silent, but a speaker who doesn't fight is a fault.
            Assert.True(present.IsSupersetOf(speakers), $"{name}: {string.Join(", ", speakers.Except(present))} isn't there");
        }
    }

    [Fact]
    public void Between_victory_and_its_rewards_they_talk_it_over()
    {
        using BattleStage battle = new(
            new()
            {
                levelName = "meadow_ford",
                player = ["WREN", "ALDOUS"],
                enemy = ["VILLAGE_GUARD"],
            },
            new ResultTests.Learned(),
            starts: false
        );
        SceneManager scene = battle.Scene;
        ScenarioSpeechView view = scene.uiManager.ScenarioSpeechView;
        ScenarioSpeechManager speech = GameService.ScenarioSpeechManager;
        speech.InitWith(
            new ScenarioSpeechProvider([
                new()
                {
                    id = "read",
                    dialog =
                    [
                        new() { heroId = Speakers.Hero, locId = "NINE_RICKS_READ_1" },
                        new() { heroId = "village-guard", locId = "NINE_RICKS_READ_2" },
                    ],
                },
            ])
        );
        speech.InitWith("""{"speech": [{"id": "read", "victory": true}]}""");
        // The talk is bound to victory, so a new round mustn't start it.
        speech.OnRoundStart();
        Assert.False(view.isBusy);
        scene.match.team1.units[0].hp = scene.match.team2.units[0].hp = 0; // both get up again, but the team has another speaker now

        scene.context.winner = scene.match.team1;
        scene.uiGameHud.TurnEndInstant();
        CanvasGroup banner = scene.uiManager.Notification.victory.canvasGroup;
        battle.RunUntil(() => banner.interactable);
        Assert.False(view.isBusy);
        // Taps go on for up to ten seconds and stop as soon as the talk begins, since a further
        // tap could end the first line before its name is read.
        for (int i = 0; i < 50 && !view.isBusy; i++)
        {
            battle.Drag(new Vector2(300, 300));
            battle.Run(.2f);
        }
        battle.RunUntil(() => view.nameField.text.Length > 0);
        // Speakers.Hero is no fixed person: WREN had no health left when the battle was won, so
        // the line must go to ALDOUS.
        Assert.Equal(Speakers.NameOf("aldous"), view.nameField.text);
        battle.RunUntil(() => view.nameField.text == Speakers.NameOf("village-guard"));
        // While the guard speaks, the rewards must not take clicks yet.
        Assert.False(scene.uiManager.Notification.victoryPopup.Get<CanvasGroup>().interactable);
        battle.RunUntil(() => scene.uiManager.Notification.victoryPopup.Get<CanvasGroup>().interactable);
        Assert.False(view.isBusy);
    }

    /// <summary>A lesson asks the player to revive his first fallen unit, and some players never do.</summary>
    [Fact]
    public void A_greeting_that_waits_for_a_lesson_keeps_nobody_from_his_victory()
    {
        using BattleStage battle = new(
            new()
            {
                levelName = "meadow_ford",
                player = ["WREN"],
                enemy = ["VILLAGE_GUARD"],
            },
            new EndlessLesson(),
            starts: false
        );
        SceneManager scene = battle.Scene;
        GameService.ScenarioSpeechManager.InitWith(
            new ScenarioSpeechProvider([
                new() { id = "greeting", dialog = [new() { heroId = "village-guard", locId = "NINE_RICKS_READ_2" }] },
            ])
        );
        GameService.ScenarioSpeechManager.InitWith("""{"speech": [{"id": "greeting"}]}""");
        GameService.ScenarioSpeechManager.OnRoundStart();
        battle.Run(3);
        // The greeting is waiting: the view counts as busy, but nothing is open to click.
        Assert.Equal(
            (true, false),
            (scene.uiManager.ScenarioSpeechView.isBusy, scene.uiManager.ScenarioSpeechView.canvasGroup.interactable)
        );

        // The lesson never ends, so the victory sign can only come if the waiting greeting doesn't
        // hold it back.
        scene.context.winner = scene.match.team1;
        scene.uiGameHud.TurnEndInstant();
        battle.RunUntil(() => scene.uiManager.Notification.victory.canvasGroup.interactable);
    }

    /// <summary>
    /// Injection and lesson in one: it registers itself as the tutorial of the battle and claims to
    /// be running for good. Whatever waits for the end of the lesson therefore waits without end.
    /// </summary>
    private sealed class EndlessLesson : DefaultBattleInjection, ITutorial
    {
        /// <summary>
        /// Subscribers are dropped, as no lesson is ever started or completed here.
        /// </summary>
        event Action<ITutorialScenario> ITutorial.OnStarted
        {
            add { }
            remove { }
        }
        event Action<ITutorialScenario> ITutorial.OnCompleted
        {
            add { }
            remove { }
        }

        public bool isRunning => true;
        public IEnumerable<string> scenariosIds => [];

        void ITutorial.Activate() { }

        void ITutorial.FinishScenario(string scenarioId) { }

        void IReleasable.Release() { }

        protected override void DoInitialization(IGameServicesProvider services)
        {
            // The base sets up its part first, and the lesson joins the services afterwards.
            base.DoInitialization(services);
            services.Register<ITutorial>(this, GameData.Battle);
        }
    }
}
