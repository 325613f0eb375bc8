/*
 * Starts a game in the city with the first battle marked as done, and lets a LessonMayor follow
 * the lessons. One test goes through to the end at two screen sizes, the other leaves by the skip
 * button. Both read from the tutorial's storage whether the main part is completed.
 */
using Viruzurive.Core.Lessons;
using Viruzurive.Engine.Stages;
using Viruzurive.Gallery.Pages.Lessons;
using Viruzurive.Game.Metagame.City;
using Viruzurive.Game.Metagame.Tutorial;
using Viruzurive.Game.Metagame.Tutorial.Messages;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Game.Metagame.Tutorial;

/// <summary>A new mayor does what he is told, click by click.</summary>
public sealed class GuidedPartTests : IDisposable
{
    private readonly FreshFolder folder = new();
    private GameStage game;

    public GuidedPartTests()
    {
        game = Start();
    }

    private ITutorialStorage lessons => game.Services.Require<ITutorialStorage>();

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
        LessonMayor mayor = new(game.Stage);
        // The condition does the playing: at each check the mayor acts once and the game gets .7
        // seconds to answer.
        game.RunUntil(() =>
        {
            mayor.Act();
            game.Run(.7f);
            return lessons.mainTutorialCompleted;
        }, 200);
    }

    [Fact]
    public void Who_skips_them_has_done_with_them()
    {
        LessonMayor mayor = new(game.Stage);
        // The button needn't be there at the start, so the mayor plays on until it comes up.
        while (!game.Stage.FindButtons("tutorial/ID_SKIP").Any())
        {
            mayor.Act();
            game.Run(.7f);
        }
        game.Click("tutorial/ID_SKIP");
        game.Click("ui/ID_YES");
        game.Run(2);
        Assert.True(lessons.mainTutorialCompleted);
        Assert.DoesNotContain(game.Stage.world.scenes.FindAll<TutorialMessage>(), message => message.state == State.Opened);
    }

    private GameStage Start()
    {
        // The mark must be in the preferences before the game reads them, so it goes in through
        // the hook and not after the start.
        GameStage started = new(folder.path, toCity: true, before: static preferences => preferences.SetInMap("collection_" + TutorialStorage.STORAGE_ID, "SC_FIRST_BATTLE", "1"));
        // Being in the city isn't enough, its status provider must be activated, too. As long as
        // there is none, the pattern fails on null and the wait goes on.
        started.RunUntil(() => started.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false } && started.Services.Get<ICityBuilderStatusProvider>() is { activated: true }, 40);
        return started;
    }
}
