/*
 * Loads a story and tells it, with the music put back afterwards. LoadControllerFor initializes
 * the shared controller, then loads the view's prefab, gives the controller an instance of it and
 * calls back once that view is initialized. StoryTelling.Tell builds on this: it shows the
 * controller in the callback and restarts the playlist when the story ends. There is one
 * controller and one kept callback, so only one load can be pending.
 */
namespace Viruzurive.PlayerView.Messages.Comics;

public interface IComicsControllerProvider
{
    /// <param name="OnLoaded">Gets a controller that is ready to be shown.</param>
    void LoadControllerFor(IComicsStory comicsStory, Action<IComicsController> OnLoaded);
}

public static class StoryTelling
{
    /// <summary>Tells a story during the game, and then restores the music.</summary>
    /// <param name="begins">Called when the story becomes visible.</param>
    public static void Tell(
        this IComicsControllerProvider storyTellers,
        IComicsStory story,
        IAudioPlayer audioPlayer,
        Action? begins,
        Action? ended
    )
    {
        string music = audioPlayer.currentPlayList ?? "metagame";
        storyTellers.LoadControllerFor(story, teller =>
        {
            begins?.Invoke();
            // Subscribed before Show, since a story without pages finishes inside that call.
            teller.OnComicsFinished += End;
            teller.Show(closable: true);
        });

        void End(IComicsController teller)
        {
            teller.OnComicsFinished -= End;
            audioPlayer.loop = true;
            audioPlayer.StartPlayList(music);
            ended?.Invoke();
        }
    }
}

/// <summary>Prepares each story anew: its first pictures, then a view of its own.</summary>
public sealed class ComicsControllerProvider(
    IComicsController controller,
    IAssetsProvider assetsProvider,
    string comicsViewPath,
    Transform comicsViewParent
) : ObjectUnderProfiler, IComicsControllerProvider, IReleasable
{
    private Action<IComicsController>? OnLoaded;

    public void LoadControllerFor(IComicsStory comicsStory, Action<IComicsController> OnLoaded)
    {
        this.OnLoaded = OnLoaded;
        controller.OnInitialized += LoadView;
        controller.Initialize(comicsStory);
    }

    public void Release() => controller.Reset();

    private void LoadView()
    {
        // Without this, the next story would run LoadView twice.
        controller.OnInitialized -= LoadView;
        new PrefabLoader<ComicsView>(comicsViewPath, assetsProvider).Load(template =>
        {
            ComicsView view = template!.Instantiate(comicsViewParent);
            controller.SetView(view);
            view.OnInitialized += _ =>
            {
                Action<IComicsController>? loaded = OnLoaded;
                // Cleared before the call, so that a load begun by the callback keeps its own.
                OnLoaded = null;
                loaded?.Invoke(controller);
            };
        });
    }
}
