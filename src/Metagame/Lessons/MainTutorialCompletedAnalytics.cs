/*
 * Listens for completed scenarios while the main tutorial is unfinished, and sends one analytics
 * event when storage first reports it as completed. If it was already completed at construction,
 * nothing is subscribed or sent.
 */
namespace Viruzurive.Metagame.Lessons;

/// <summary>Tells once that the guided part of the game is over.</summary>
public sealed class MainTutorialCompletedAnalytics : ObjectUnderProfiler, IReleasable
{
    private readonly IAnalyticsTracker analyticsTracker;
    private readonly ITutorialStorage tutorialStorage;

    public MainTutorialCompletedAnalytics(IAnalyticsTracker analyticsTracker, ITutorialStorage tutorialStorage)
    {
        (this.analyticsTracker, this.tutorialStorage) = (analyticsTracker, tutorialStorage);
        if (!tutorialStorage.mainTutorialCompleted)
            tutorialStorage.OnCompletedScenarioAdded += TryTrackMainTutorialCompletedAnalytics;
    }

    public void TryTrackMainTutorialCompletedAnalytics(string scenarioId)
    {
        if (!tutorialStorage.mainTutorialCompleted)
            return;
        // Unsubscribes before tracking, so that scenarios completed later don't send the event
        // again.
        Release();
        analyticsTracker.TrackEvent("MainTutorialCompleted");
    }

    public void Release() => tutorialStorage.OnCompletedScenarioAdded -= TryTrackMainTutorialCompletedAnalytics;
}
