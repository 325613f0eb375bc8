/*
 * Opens the map of lands and reports back when it is done. Show stores the caller's callback, and
 * Leave passes it on when the view closes and also when no view could be loaded, so a missing view
 * doesn't hold up the caller. The auto event uses this for a player who has neither watched the
 * map nor completed the first battle scenario, and otherwise finishes at once.
 */
using Viruzurive.Player.Warmode;
using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.Metagame.Warmode.Chapters;

public delegate void ChapterSelectedDelegate();

public interface IWarmodeWorld
{
    void Show(int activeChapterIndex, ChapterSelectedDelegate? selectedCallback);
}

/// <summary>The map of all lands, on which the player sets out for the next one.</summary>
public sealed class WarmodeWorld(IWarmodeWorldViewLoader viewLoader) : ObjectUnderProfiler, IWarmodeWorld
{
    private readonly KeptView<IWarmodeWorldView> window = new(viewLoader.LoadView);
    private ChapterSelectedDelegate? selected;

    public void Show(int activeChapterIndex, ChapterSelectedDelegate? selectedCallback)
    {
        selected = selectedCallback;
        window.Use(shown => shown.ShowFor(activeChapterIndex), loaded => loaded.OnViewClosed += Leave, missing: Leave);
    }

    private void Leave()
    {
        // The field is emptied before the call, so a callback that calls Show again keeps its new
        // callback, and a second Leave finds null and does nothing.
        ChapterSelectedDelegate? callback = selected;
        selected = null;
        callback?.Invoke();
    }
}

/// <summary>Shows a new player in which land he begins.</summary>
public sealed class ShowWarmodeWorldEvent(
    IWidgetsStatusProvider widgetsStatusProvider,
    IWarmodeWorld world,
    IWarmodeChaptersStorage storage,
    ITutorialStorage tutorialStorage,
    IAnalyticsTracker analyticsTracker
) : MetagameAutoEvent(widgetsStatusProvider)
{
    private const string FirstBattleScenario = "START_FIRST_BATTLE";

    protected override void RunEvent()
    {
        if (storage.warmodeWorldWatched || tutorialStorage.ScenarioCompleted(FirstBattleScenario))
        {
            FinishEvent();
            return;
        }
        world.Show(storage.currentChapter, () =>
        {
            analyticsTracker.TrackEvent("WarmodeWorldMapPassed");
            // Stored before the event is reported as shown, so that the next run takes the early
            // exit above.
            storage.warmodeWorldWatched = true;
            OnEventShown();
        });
    }
}
