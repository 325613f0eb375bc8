using Viruzurive.Player.Messages;

namespace Viruzurive.PlayerView.Messages.Comics;

public interface IComicsRepository
{
    int totalStories { get; }
    IComicsStory? GetById(string storyId);

    /// <exception cref="ArgumentOutOfRangeException"/>
    IComicsStory GetByIndex(int index);
    bool IsComicsUnlocked(int index);
}

public sealed class ComicsRepository(IComicsStorage storage, IReadOnlyList<IComicsStory> stories) : ObjectUnderProfiler, IComicsRepository
{
    public int totalStories => stories.Count;

    public IComicsStory? GetById(string storyId) => stories.FirstOrDefault(story => story.id == storyId);

    public IComicsStory GetByIndex(int index) => stories[index];

    /// <summary>Whether the player may watch the story again. The first one is always available.</summary>
    public bool IsComicsUnlocked(int index) => index < 1 || storage.IsComicsUnlocked(stories[index].id);
}

/// <summary>Creates the stories from their configuration. All fades to black share one animation.</summary>
/// <param name="spritesFolderPath">The path of the folder with the stories' pictures. It ends with a slash.</param>
public sealed class ComicsRepositoryCreator(IComicsConfig config, IComicsStorage storage, string spritesFolderPath) : ObjectUnderProfiler
{
    private readonly ComicsParametersConfig common = config.GetCommonConfig();

    public IComicsRepository Create()
    {
        ComicsBaseAnimationsFactory animations = new(common);
        return new ComicsRepository(
            storage,
            [.. Enumerable.Range(0, config.totalStories).Select(i => CreateComicsStory(config.GetStory(i)!, animations))]
        );
    }

    /// <summary>A page appears in the way that the page before it was hidden. The first one always appears out of black.</summary>
    private ComicsStory CreateComicsStory(ComicsStoryParameters story, ComicsBaseAnimationsFactory animations) =>
        new(
            story.id,
            story.nameId,
            story.isQuiet,
            [
                .. story.pages.Select(
                    (page, i) =>
                        new ComicsPage(
                            page.textId,
                            page.sound,
                            page.duration,
                            spritesFolderPath + page.spritePath,
                            animations.GetAppearingAnimation(i == 0 ? ComicsHidingAnimation.Blackout : story.pages[i - 1].hidingAnimation),
                            animations.GetHidingAnimation(page.hidingAnimation),
                            page.transformAnimation?.GetAnimation(page.duration) ?? new NoComicsPageTransformAnimation(),
                            common.secondsToSkip
                        )
                ),
            ]
        );
}
