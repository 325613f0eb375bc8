/*
 * Plays talks in a running game and compares the words on the screen with the localized texts. One
 * test asks the controller directly what is open, another goes through the settings and the lists
 * by clicks, and the third starts the game twice on one folder to see that the talk after the
 * ending comes once. They share Hear, which keeps a talk going to its end and returns the lines in
 * their order.
 */
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Input;
using Viruzurive.Player.City;
using Viruzurive.Player.Messages;
using Viruzurive.Player.Warmode;
using Viruzurive.PlayerView.MainScreen;
using Viruzurive.PlayerView.Messages.Comics;
using Viruzurive.PlayerView.Messages.Talks;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.PlayerView.Messages;

/// <summary>What was said about the battles of the campaign can be heard again.</summary>
public sealed class TalksTests
{
    private const int NineRicks = 1,
        JudgementOak = 6;

    [Fact]
    public void Only_what_the_player_has_heard_is_told_again_as_the_battle_began()
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path, toCity: true);
        game.RunUntil(() => game.Services.Get<ICityBuilderStatusProvider>() is { activated: true });
        IWarmodeStorage storage = game.Services.Require<IWarmodeStorage>();
        IScenarioViewController? talks = null;
        // The controller arrives through a callback, perhaps some frames later, so the test waits
        // until it is there.
        new ScenarioViewControllerCreator(game.Services).Create(created => talks = created);
        game.RunUntil(() => talks is not null);

        Assert.Empty(talks!.GetChapters());
        // Thirteen provinces of chapter 0 have something to tell even before any of it is open;
        // for 7 the count is 0 and not an error.
        Assert.Equal((13, 0), (talks.CountProvincesWithDialogs(0), talks.CountProvincesWithDialogs(7)));
        Assert.All(talks.GetTalks(0), talk => Assert.False(talk.isOpen));
        Assert.False(talks.Show(0, JudgementOak));
        Assert.False(talks.ShowArmy("TURNIP_LEVY"));

        storage.SetProvinceWasConquestByUser(JudgementOak);
        storage.SetScenarioSpeechArmyConfigStatus("TURNIP_LEVY", "1");
        // One talk for the conquered province and one for the army, both listed under chapter 0.
        Assert.Equal(2, talks.GetTalks(0).Count(talk => talk.isOpen));
        Assert.Equal((0, "osbert"), talks.GetChapters().Select(chapter => (chapter.id, chapter.mentor)).Single());
        Assert.True(talks.Show(0, JudgementOak));
        Assert.Equal([Word("JUDGEMENT_OAK_1")], Hear(game));
        Assert.True(talks.Show(0, JudgementOak));
        game.RunUntil(() => game.Stage.world.scenes.Find<ScenarioViewView>() is { state: State.Opened });
        // Lets the talk run for a while before Escape breaks it off. The next one starts a single
        // step later, when remains of the old one would still show.
        game.Run(2);
        game.Stage.Press(Key.Escape);
        game.Stage.Step();
        Assert.True(talks.ShowArmy("TURNIP_LEVY"));
        game.Stage.Step(); // nothing is seen of the talk that was broken off
        // Lines left over from the broken talk would be counted as well and make more than three.
        Assert.Equal(3, Hear(game).Count);
    }

    [Fact]
    public void The_list_of_stories_leads_to_them_and_back()
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path, toCity: true);
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        game.Services.Require<IWarmodeStorage>().SetProvinceWasConquestByUser(NineRicks);
        game.Services.Require<ISettingsController>().Show();

        game.Click("settings/ID_COMICS_BUTTON");
        game.Click("chapters/ID_CHAPTER_1_NAME");
        game.Click("settings/SCENARIO_BACK");
        CustomScrollRect list = game.Stage.world.scenes.Find<SelectComicsView>()!.list;
        // Scrolled away from the start on purpose: the list must begin at 1 again when the chapter
        // is opened anew, whatever position it had.
        list.verticalNormalizedPosition = .5f;
        game.Click("chapters/ID_CHAPTER_1_NAME");
        Assert.Equal(1, list.verticalNormalizedPosition, .01f);
        game.Click("provinces/ID_NINE_RICKS_NAME");
        Assert.Equal([Word("NINE_RICKS_1")], Hear(game));
    }

    [Fact]
    public void After_the_ending_two_things_wait_in_town_once()
    {
        using FreshFolder folder = new();
        // Both visits use the same folder, and the first game is disposed before the second
        // starts, so the second finds what the first has saved.
        for (int visit = 0; visit < 2; visit++)
        {
            using GameStage game = new(folder.path, toCity: true, before: preferences =>
                preferences.SetInMap("collection_" + ComicsStorage.STORAGE_ID, "COM_ENDING", "1")
            );
            game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
            if (visit == 0)
                Assert.Equal(
                    Enumerable.Range(1, 6).Select(i => Word($"AFTERWARDS_{i}")),
                    Hear(game, () => game.Stage.Press(Key.Escape)) // a new talk isn't broken off
                );
            game.Run(3);
            // On the first visit this shows that no other talk follows, on the second that the
            // same one doesn't come back. It also holds if there is no view at all.
            Assert.NotEqual(State.Opened, game.Stage.world.scenes.Find<ScenarioViewView>()?.state);
        }
    }

    private static string Word(string id) => Localization.Loc("speech/" + id);

    /// <summary>Goes on until the talk has ended, by a click somewhere beside the words if not otherwise.</summary>
    private static List<string> Hear(GameStage game, Action? goOn = null)
    {
        goOn ??= () => game.Stage.Click(new Vector2(200, 400));
        List<string> heard = [];
        ScenarioViewView? view = null;
        // The view is looked up until it exists and then kept, so that the loop below can still
        // see it close.
        game.RunUntil(() => (view ??= game.Stage.world.scenes.Find<ScenarioViewView>()) is { state: State.Opened });
        game.RunUntil(
            () =>
            {
                string text = view!.scenarioSpeechView.textField.text;
                // The same text stands for many frames but is taken once, as it is compared with
                // the last one heard. Two equal lines in a row would therefore count as one. Text
                // in a view that isn't busy is left out.
                if (heard.LastOrDefault() != text && view.scenarioSpeechView.isBusy)
                    heard.Add(text);
                if (view.state == State.Opened)
                    goOn();
                return view.state == State.Closed;
            },
            40
        );
        return heard;
    }
}
