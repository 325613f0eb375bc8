using Viruzurive.Engine.Stages;
using Viruzurive.Gallery.Pages.Campaign;
using Viruzurive.Gallery.Pages.City;
using Viruzurive.Game.Platform;
using Viruzurive.Metagame.Lessons.Everywhere;
using Viruzurive.Metagame.Lessons.Messages;
using Viruzurive.Player.Warmode;
using Viruzurive.PlayerView.Messages.Comics;

namespace Viruzurive.Gallery.Pages.Lessons;

/// <summary>A story as the map tells it on entering its chapter.</summary>
public abstract class StoryPage(string storyId) : GamePage
{
    public override string name => "comic-" + storyId.ToLowerInvariant().Replace('_', '-');
    public override float seconds => 6;

    protected override void Play(Stage stage)
    {
        IComicsStory story = services.Require<IComicsRepository>().GetById(storyId)!;
        services.Require<IComicsControllerProvider>().LoadControllerFor(story, teller => teller.Show(closable: true));
        RunUntil(stage, () => stage.world.scenes.Find<ComicsView>() is { state: State.Opened });
    }
}

internal sealed class OnePursePage() : StoryPage("ONE_PURSE");

internal sealed class EverybodyHomePage() : StoryPage("EVERYBODY_HOME");

internal sealed class RollCallPage() : StoryPage("ROLL_CALL");

internal sealed class PresentPage() : StoryPage("PRESENT");

internal sealed class EndingPage() : StoryPage("ENDING");

/// <summary>Whoever comes into a new land hears first why.</summary>
public sealed class ChapterBeginsPage : WarmodePage
{
    public override string name => "chapter-begins";
    public override float seconds => 1;

    protected override void GoFurther(IWarmodeStorage storage) => storage.currentChapter = 1;
}

/// <summary>Back in town after the last victory.</summary>
public sealed class WarOverPage() : TownPage(215)
{
    public override string name => "war-over";

    protected override void Prepare(GamePlatform platform)
    {
        base.Prepare(platform);
        MapTipPage.SkipFirstSteps(platform);
    }

    protected override void Play(Stage stage)
    {
        base.Play(stage);
        stage.Run(3);
        MapTipPage.ReadAll<TextWithImageTutorialPopup>(stage);
        services.Require<FirstTimes>().Tell("war over");
        stage.Run(1);
    }
}
