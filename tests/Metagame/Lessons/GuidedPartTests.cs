/*
 * Lets a LessonMayor follow the tutorial from the welcome to its end, and disturbs him on the way
 * by closing a window, restarting the game or clicking wildly. The folder, the game and the mayor
 * belong together: Begin makes all three, and a test that restarts the game replaces them in the
 * fields, where Dispose finds the current ones. Act does one thing and lets some time pass, and
 * ActUntil repeats it until a condition holds or too many acts were needed.
 */
using Viruzurive.Core.Device;
using Viruzurive.Engine.Input;
using Viruzurive.Gallery.Pages.Lessons;
using Viruzurive.Metagame.City.Healing;
using Viruzurive.Metagame.Lessons.Messages;
using Viruzurive.Player.Ads;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Lessons;
using Viruzurive.PlayerView.Hints;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Metagame.Lessons;

/// <summary>A new mayor does what he is told, click by click.</summary>
public sealed class GuidedPartTests : IDisposable
{
    /// <summary>
    /// Game time that passes after each act, so that the next message can appear.
    /// </summary>
    private const float SecondsToRead = .7f;
    /// <summary>
    /// So many acts without reaching the goal mean that the mayor is stuck.
    /// </summary>
    private const int MostActs = 400;

    private FreshFolder folder;
    private GameStage game;
    private LessonMayor mayor;

    public GuidedPartTests() => (folder, game, mayor) = Begin();

    /// <summary>
    /// Asked anew each time, because the services change with the game when a test restarts it.
    /// </summary>
    private ITutorialStorage lessons => game.Services.Require<ITutorialStorage>();

    /// <summary>Trailers for rewards aren't offered during the tutorial.</summary>
    private IAdsStorage trailers => game.Services.Require<IAdsStorage>();

    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1024, 768)]
    public void The_first_steps_lead_from_the_welcome_to_the_healed_heroes(int width, int height)
    {
        game.Stage.Resize(width, height);
        // Waiting for the block first gives the last check its meaning: trailers were really held
        // back before they are free again.
        ActUntil(() => trailers.allAdsBlocked);
        ActUntil(() => lessons.mainTutorialCompleted);
        Assert.False(trailers.allAdsBlocked);
    }

    [Fact]
    public void Whoever_only_looks_in_at_the_healers_has_nobody_wounded_afterwards_either()
    {
        IHeroesHealthProvider health = game.Services.Require<IHeroesHealthProvider>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER);
        // The healers' window is the moment at which the lesson has wounded WREN.
        ActUntil(() => game.Stage.world.scenes.Find<HealingActionView>() is { state: State.Opened });
        Assert.False(IsWell("WREN"));
        // Leaving without healing has to restore her health, while the lesson stays open and can
        // still be finished.
        game.Stage.Press(Key.Escape);
        game.Run(1);
        Assert.True(IsWell("WREN"));
        Assert.False(lessons.mainTutorialCompleted);
        ActUntil(() => lessons.mainTutorialCompleted);

        bool IsWell(string hero) => health.GetHeroHealth(hero) == health.GetHeroMaxHealth(hero);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Only_developers_can_skip_a_lesson(bool isDevelopment)
    {
        // The constructor has already begun a game that isn't for developers. It is closed, and
        // another starts in the same folder.
        game.Dispose();
        (folder, game, mayor) = Begin(folder, isDevelopment);
        TutorialHighlight sheet = game.Stage.world.scenes.Find<TutorialHighlight>()!;
        // The button is judged only when the sheet has faded in completely.
        ActUntil(() => sheet.sheet.alpha == 1);
        Assert.False(lessons.ScenarioCompleted("CITYBUILDER_INTRO_INFO"));
        Assert.Equal(isDevelopment, sheet.cheatsButton.sceneObject.activeInHierarchy);
        if (!isDevelopment)
            return;
        game.Stage.Click(sheet.cheatsButton.rectangle.worldMiddle);
        game.Run(.1f);
        Assert.True(lessons.ScenarioCompleted("CITYBUILDER_INTRO_INFO"));
    }

    [Fact]
    public void Who_is_taught_while_the_game_ends_again_and_again_arrives_all_the_same()
    {
        // The first game ends after one act, the next after two, then three, so the breaks fall at
        // ever different steps. After three games the mayor has acted six times. Each new game
        // goes on in the same folder and has only what was saved.
        for (int acts = 1; !lessons.mainTutorialCompleted; acts++)
        {
            for (int i = 0; i < acts && !lessons.mainTutorialCompleted; i++)
                Act();
            game.Dispose();
            (folder, game, mayor) = Begin(folder);
        }
    }

    /// <summary>This long test only runs when it is asked for: ./test -explicit only -method "*first_steps_that_can_be_finished*"</summary>
    /// <param name="begins">The text of the step at which the wild clicks begin.</param>
    [Theory(Explicit = true)]
    [InlineData("ID_STEPS_2")]
    [InlineData("ID_STEPS_4")]
    [InlineData("ID_STEPS_BENCH")]
    [InlineData("ID_STEPS_10")]
    public void Ten_thousand_wild_clicks_leave_first_steps_that_can_be_finished(string begins)
    {
        // The fixed seed repeats the same clicks in every run.
        Random random = new(7);
        // Each round costs between 50 and 1499 clicks of the ten thousand, so there are 7 to 200
        // rounds, each with a new folder.
        for (int left = 10_000; left > 0; )
        {
            // The popup shows translated text, so the key is translated before the two are
            // compared.
            string words = game.Services.Require<IInterpreter>().Translate("tutorial/" + begins);
            ActUntil(() =>
                game.Stage.world.scenes.FindAll<TutorialTipPopup>().Any(tip => tip.state == State.Opened && tip.message.text == words)
            );
            WildPlayer wild = new(game, random);
            int most = random.Next(50, 1500);
            for (int clicks = 0; clicks < most && !lessons.mainTutorialCompleted; clicks++)
                wild.Click();
            left -= most; // a lucky player may have learnt all before
            ActUntil(() => lessons.mainTutorialCompleted);
            // The lessons are learnt now, so the next round needs a new folder as well as a new
            // game.
            Dispose();
            (folder, game, mayor) = Begin();
        }
    }

    private void Act()
    {
        mayor.Act();
        game.Run(SecondsToRead);
    }

    private void ActUntil(Func<bool> isTrue)
    {
        // The condition is asked before each act, so nothing is done if it holds already. After
        // 400 acts in vain the exception names the regime and the widgets that aren't closed,
        // which shows where he got stuck.
        for (int acts = 0; !isTrue(); acts++)
        {
            if (acts == MostActs)
                throw new TimeoutException(
                    $"The mayor stands in {game.Runner.currentRegime} before {string.Join(", ", game.Stage.world.scenes.FindAll<Widget>().Where(widget => widget.state != State.Closed))}."
                );
            Act();
        }
    }

    private static (FreshFolder, GameStage, LessonMayor) Begin(FreshFolder? goesOn = null, bool isDevelopment = false)
    {
        // With a given folder the saved game goes on; without one a new player begins.
        FreshFolder folder = goesOn ?? new();
        GameStage game = Start(folder, isDevelopment);
        return (folder, game, new(game.Stage));
    }

    private static GameStage Start(FreshFolder folder, bool isDevelopment)
    {
        // The lesson Battle_Tutor counts as completed before the game starts.
        GameStage started = new(folder.path, toCity: true, isDevelopment: isDevelopment, before: static preferences =>
            preferences.SetInMap("collection_" + TutorialStorage.STORAGE_ID, "SC_Battle_Tutor", "1")
        );
        // If a battle was interrupted, the game starts there instead of in the town.
        started.RunUntil(() => started.Runner is { isLoading: false, currentRegime: GameRegime.CityBuilder or GameRegime.Battle }, 40);
        return started;
    }
}
