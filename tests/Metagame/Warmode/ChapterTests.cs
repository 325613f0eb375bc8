/*
 * Follows a player through the end of a chapter, window by window, on a game stage started in the
 * town. Each test makes the available provinces the user's and sets the stored flags before it
 * enters warmode, then waits for the expected window on top before it clicks or presses a key. One
 * goes the whole way into the next chapter and checks what came along; the other sees the closing
 * story.
 */
using Viruzurive.BattleScene.Speech;
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Input;
using Viruzurive.Metagame.Warmode.Chapters;
using Viruzurive.Metagame.Warmode.Screen;
using Viruzurive.Player.Money;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;
using Viruzurive.PlayerView.Messages.Comics;
using Viruzurive.PlayerView.Messages.Talks;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Metagame.Warmode;

/// <summary>From the last province of a land into the next one.</summary>
public sealed class ChapterTests
{
    private const string Hired = "FARMHAND_3";

    /// <summary>
    /// The rows are: refuse first and leave by the button later; agree at once while an army is
    /// still pending; and leave with the reward already taken.
    /// </summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(false, true)]
    [InlineData(true, false)] // the game was closed between the reward and the way on
    public void Whoever_holds_the_way_out_goes_on_with_his_reward_and_leaves_armies_and_mercenaries_behind(bool wasPaid, bool goesAtOnce)
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path, toCity: true);
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        game.Run(1); // the army comes later
        IWarmodeStorage storage = game.Services.Require<IWarmodeStorage>();
        IProvincesProvider provinces = game.Services.Require<IProvincesProvider>();
        // Owning all the available provinces is what completes the chapter.
        foreach (int id in provinces.availableProvincesIds)
            provinces.GetProvinceBy(id)!.belongToUser = true;
        // The same id is put into the team and chosen as the mercenary, so both traces of him must
        // be gone in the next chapter.
        storage.SetAttackTeamHero(Hired, 1);
        (storage.selectedMercenaryId, storage.chapterRewardTaken) = (Hired, wasPaid);
        if (goesAtOnce)
        {
            // An army due almost at once, which would turn up during the farewell if nothing held
            // it back.
            storage.SetPendingSpawnedArmy(2, "TURNIP_LEVY");
            storage.SetPendingSpawnedArmyTime(1);
        }
        // Noted before the reward, to be compared after the journey.
        int gold = game.Services.Require<ICurrencyRepository>().GetCurrencyAmount("res2");
        game.EnterWarmode();

        game.RunUntil(() => Top(game) is ScenarioViewView);
        Assert.False(storage.farewellHeard);
        // Waits until the field holds the whole line, not just the beginning of it.
        game.RunUntil(() =>
            game.Stage.world.scenes.Find<ScenarioSpeechView>()!.textField.text == Localization.Loc("speech/CHAPTER_1_END_1")
        );
        if (!goesAtOnce)
        {
            game.Click("ui/ID_NO");
            game.Run(1);
            // A refusal still counts as having heard the farewell and seen the question.
            Assert.True(storage is { exitChapterRequestShown: true, farewellHeard: true });
            game.Click("ui/ID_NEXT_CHAPTER"); // the button stays for whoever thinks better of it
        }
        game.Click("ui/ID_YES");
        // The reward window comes only if the reward has not been taken yet.
        if (!wasPaid)
            game.Click("ui/ID_TAKE");
        game.RunUntil(() =>
        {
            // Checked at every poll, so an army that appears only for a moment is caught as well.
            Assert.Null(storage.GetActiveArmy()); // nobody arrives in the land that he is leaving
            return Top(game) is ChaptersView;
        });
        game.Run(.5f);
        game.Stage.Press(Key.Escape); // neither window can be left but by the way on
        game.Run(.5f);
        Assert.IsType<ChaptersView>(Top(game));
        game.Click("ui/ID_NEXT_CHAPTER");
        game.RunUntil(() => Top(game) is WarmodeWorldView);
        game.Run(1.5f);
        // Single also fails if a second mentor has been left in the scene.
        WarmodeWorldViewMentor mentor = game.Stage.world.scenes.FindAll<WarmodeWorldViewMentor>().Single();
        Assert.Equal("chapters/ID_CHAPTER_2_DESC", mentor.description.key);
        game.Stage.Click(new Vector2(20, 20)); // anywhere
        game.Run(1.5f);
        game.Stage.Press(Key.Escape);
        game.Run(.1f);
        // Chapters are counted from zero, so index 1 is the second. It must not be selected before
        // its land has been clicked.
        Assert.False(((WarmodeWorldView)Top(game)!).chapterButtons[1].selectedIcon.sceneObject.active);
        // Clicks on the second chapter's land, close to its edge.
        game.Stage.Click(game.Stage.world.scenes.FindObject("Chapter2")!.rectangle.worldMiddle + new Vector2(98, 0));
        // The regime is Warmode before and after the journey. Without first seeing the loading
        // begin, the next wait could be met by the map that is being left.
        game.RunUntil(() => game.Runner.isLoading);
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.Warmode, isLoading: false }, 60);

        // Asked for again after the loading, so that the checks do not rest on the object fetched
        // before it.
        storage = game.Services.Require<IWarmodeStorage>();
        Assert.Equal((1, "", false), (storage.currentChapter, storage.selectedMercenaryId, storage.exitChapterRequestShown));
        Assert.DoesNotContain(Hired, storage.GetAttackTeamHeroes());
        // The reward is 40 and is paid once: a player who had it already arrives with the same
        // gold, the others with 40 more.
        Assert.Equal(gold + (wasPaid ? 0 : 40), game.Services.Require<ICurrencyRepository>().GetCurrencyAmount("res2"));
        // Conquered provinces stay behind, and only those that are the user's from the start
        // remain.
        Assert.All(game.Services.Require<IProvincesProvider>().GetUserProvinces(), province => Assert.True(province.nativeUserProvince));
        Assert.False(game.Services.Require<WarmodeModel>().currentChapterCompleted);

        game.RunUntil(() =>
        {
            Assert.IsNotType<WarmodeView>(Top(game)); // whoever left now would hear the story in the town
            return Top(game) is ComicsView { state: State.Opened }; // where he is and why, once
        });
        game.Click("tutorial/ID_SKIP");
        game.RunUntil(() => Top(game) is WarmodeView);
        // Once skipped, the story is no longer due and will not be told again.
        Assert.Null(game.Services.Require<ChapterStories>().FindDue());
        Assert.True(game.Services.Require<IComicsRepository>().IsComicsUnlocked(1));
    }

    [Fact]
    public void After_the_last_victory_comes_the_end_once()
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path, toCity: true);
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        // The stored chapter is set to 4, the fifth when counted from zero, and the world is
        // marked as watched, so that the story is the next thing to come.
        IWarmodeStorage storage = game.Services.Require<IWarmodeStorage>();
        IProvincesProvider provinces = game.Services.Require<IProvincesProvider>();
        (storage.currentChapter, storage.warmodeWorldWatched) = (4, true);
        foreach (int id in provinces.availableProvincesIds)
            provinces.GetProvinceBy(id)!.belongToUser = true;
        game.EnterWarmode();

        game.RunUntil(() => Top(game) is ComicsView { state: State.Opened });
        ComicsView story = (ComicsView)Top(game)!;
        Label caption = story.caption.Get<Label>();
        // The caption starts out empty, so the first page is known only when its words appear.
        game.RunUntil(() => caption.text.Length > 0);
        string words = caption.text;
        game.Run(1.5f);
        game.Stage.Press(Key.Escape); // one page, not the whole story
        // A blank caption between two pages does not count: the text must be there and differ from
        // the first page.
        game.RunUntil(() => caption.text is { Length: > 0 } next && next != words, mostSeconds: 4);
        game.Click("tutorial/ID_SKIP");
        game.RunUntil(() => Top(game) is not ComicsView);
        Assert.Null(game.Services.Require<ChapterStories>().FindDue());
        IComicsRepository stories = game.Services.Require<IComicsRepository>();
        // The end unlocks the stories from index 0 to the last, not just the one shown.
        Assert.All(Enumerable.Range(0, stories.totalStories), story => Assert.True(stories.IsComicsUnlocked(story)));
    }

    /// <summary>
    /// Looked up anew at each call, so it can be used in a wait. Null means that no window is open.
    /// </summary>
    private static IWidget? Top(GameStage game) => ((IWidgetsStatusProvider)game.Services.Require<UIManager>()).topWidget;
}
