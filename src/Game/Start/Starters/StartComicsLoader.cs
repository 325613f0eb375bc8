/*
 * Loads the comics, shows the one at index 0 and then calls OnStartComicsShown so that the caller
 * can go on. A failed load, a missing controller provider or a missing story leads to the same
 * callback. Each of these paths ends in Finish.
 */
using Viruzurive.Game.Start.Configs;
using Viruzurive.PlayerView.Messages.Comics;

namespace Viruzurive.Game.Start.Starters;

/// <summary>Shows the story with which the game begins. Without it the game begins all the same.</summary>
public class StartComicsLoader : DataLoader
{
    /// <summary>
    /// Null when nobody waits for the story, and again once Finish has taken the callback.
    /// </summary>
    private Action? OnStartComicsShown;

    public StartComicsLoader(IGameServicesProvider servicesProvider, float progressFactor, Action? OnStartComicsShown)
        : base(servicesProvider, progressFactor)
    {
        this.OnStartComicsShown = OnStartComicsShown;
        OnDataLoaded += success =>
        {
            if (!success)
                Finish();
        };
    }

    internal static readonly LoadingStep[] Steps =
    [
        new(.5f, (services, share) => new ComicsConfigsLoadingOperation(services, share)),
        new(.5f, (services, share) => new ComicsLoadingOperation(services, GameData.Comics, share)),
    ];

    protected override IEnumerable<ILoadingOperation> GetDataLoadingOperations(
        IGameServicesProvider servicesProvider,
        float progressFactor
    ) => Steps.Create(servicesProvider, progressFactor);

    protected override void DoPostLoadDataActions(IGameServicesProvider provider)
    {
        // With no callback, the story isn't shown even if it was loaded.
        if (OnStartComicsShown is null)
            return;
        if (
            provider.Get<IComicsControllerProvider>() is not { } controllers
            || provider.Get<IComicsRepository>()?.GetByIndex(0) is not { } story
        )
        {
            Finish();
            return;
        }
        controllers.LoadControllerFor(story, Show);
    }

    private void Show(IComicsController controller)
    {
        IAnalyticsTracker tracker = servicesProvider.Require<IAnalyticsTracker>();
        tracker.TrackEvent("CutsceneStart");
        servicesProvider.Require<IProgressIndicator>().Hide();
        servicesProvider.Require<IProgressFading>().Hide();
        // End removes itself when called, so a later showing by the same controller doesn't track
        // "CutsceneEnd" again.
        controller.OnComicsFinished += End;
        controller.Show(closable: true);

        void End(IComicsController shown)
        {
            shown.OnComicsFinished -= End;
            tracker.TrackEvent("CutsceneEnd");
            Finish();
        }
    }

    private void Finish()
    {
        // The field is cleared before the call, so the callback runs at most once, even if it
        // leads back here.
        Action? shown = OnStartComicsShown;
        OnStartComicsShown = null;
        shown?.Invoke();
    }
}
