/*
 * Creates and registers the services for changing chapters while Warmode loads. The order follows
 * their dependencies: the world serves the chapters window, the window's controller and the
 * rewards serve the transition, and the story built on these serves the completion condition, the
 * comics and the switcher.
 */
using Viruzurive.Engine.Frames;
using Viruzurive.Metagame.Warmode.Screen;
using Viruzurive.Player.Messages;
using Viruzurive.Player.Storage;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;
using Viruzurive.PlayerView.Messages.Comics;
using Viruzurive.PlayerView.Rewards;

namespace Viruzurive.Metagame.Warmode.Chapters;

/// <summary>Builds the way from one chapter to the next.</summary>
public sealed class ChaptersViewLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    private const float SecondsToArrive = 1.5f;

    private readonly WarmodeComponentsLocator componentsLocator = new();

    public override IEnumerator Perform()
    {
        WarmodeWorld world = new(new WarmodeWorldViewLoader(componentsLocator.worldViewPrefabLocation, servicesProvider));
        Register(world);
        IWarmodeStorage storage = Get<IWarmodeStorage>();
        ChaptersController controller = new(
            new ChaptersModel(storage, Get<IGameStarter>(), world),
            new ChaptersViewLoader(componentsLocator.chaptersViewPrefabLocation, servicesProvider)
        );
        Register(controller);
        ChaptersRewardsRepository rewards = new(Get<IChaptersProvider>(), Get<IRewardsModel>(), storage);
        ChaptersTransition transition = new(storage, Get<IDeviceDisk>(), controller, Get<IMessageDialog>(), Get<IWaitDialog>());
        Register(rewards);
        Register(transition);
        // Takes the chapter as a plain number, so this story keeps to the chapter that was loaded,
        // even after the transition has written the next one to the storage.
        WarmodeStory story = new(storage.currentChapter, Get<IChaptersProvider>().chaptersTotal, rewards, transition);
        Register(new ChapterCompletedCondition(story, Get<IProvincesProvider>()));
        ChapterStories stories = new(
            Get<IConfigsRepository>().GetConfig<IComicsConfig>("")!,
            Get<IComicsStorage>(),
            storage,
            story,
            Get<IProvincesProvider>()
        );
        Register(stories);
        // The search does more than look: it also marks the stories of chapters already passed as
        // told. The preparation runs as a routine of its own, so loading doesn't wait out its
        // delay.
        if (stories.FindDue() is { } due)
            World.current.routines.Start(null, PreparePicturesOnceArrived(due));
        Register(new ChapterSwitcher(story, Get<IQuestionDialog>(), Get<IAudioPlayer>()));
        Get<IProgressIndicator>().progress += progressFactor;
        yield return Wait.EndOfFrame;
    }

    // Waits before it prepares the story's pictures, so that they don't compete for memory with the map's first picture.
    private static IEnumerator PreparePicturesOnceArrived(ComicsStoryParameters story)
    {
        yield return Wait.Seconds(SecondsToArrive);
        ComicsComponentsLocator.PreparePictures(World.current, story);
    }

    private T Get<T>()
        where T : class => servicesProvider.Require<T>();

    /// <summary>
    /// Everything is registered under GameData.Warmode, the same scope that the chapters window's
    /// loader uses.
    /// </summary>
    private void Register<T>(T service)
        where T : class => servicesProvider.Register(service, GameData.Warmode);
}
