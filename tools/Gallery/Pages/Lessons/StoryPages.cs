/*
 * Shows stories in the gallery. StoryPage looks a story up by the page's id, has the provider load
 * a controller for it, and runs the stage until the story's view is open. ChapterBeginsPage only
 * sets the stored chapter and leaves the rest to WarmodePage.
 */
using Viruzurive.Engine.Stages;
using Viruzurive.Gallery.Pages.Campaign;
using Viruzurive.Player.Warmode;
using Viruzurive.PlayerView.Messages.Comics;

namespace Viruzurive.Gallery.Pages.Lessons;

/// <summary>Any story, as the map tells it on entering its chapter: <c>./gallery comic-story --id ROLL_CALL</c>.</summary>
public sealed class StoryPage : GamePage
{
    public override string name => "comic-story";
    public override float seconds => 6;
    public override bool takesId => true;

    protected override void Play(Stage stage)
    {
        IComicsRepository stories = services.Require<IComicsRepository>();
        // Without an id this is ONE_PURSE. When the repository returns null, the exception lists
        // the ids it does have.
        IComicsStory story = stories.GetById(id ?? "ONE_PURSE")
            ?? throw new ArgumentException(
                $"There is no story \"{id}\", only {string.Join(", ", Enumerable.Range(0, stories.totalStories).Select(i => stories.GetByIndex(i).id))}."
            );
        services.Require<IComicsControllerProvider>().LoadControllerFor(story, teller => teller.Show(closable: true));
        // The story is shown from a callback, so the page waits for an opened view instead of
        // counting on one after the call.
        RunUntil(stage, () => stage.world.scenes.Find<ComicsView>() is { state: State.Opened });
    }
}

/// <summary>The story at the beginning of a chapter.</summary>
public sealed class ChapterBeginsPage : WarmodePage
{
    public override string name => "chapter-begins";
    public override float seconds => 1;

    protected override void GoFurther(IWarmodeStorage storage) => storage.currentChapter = 1;
}
