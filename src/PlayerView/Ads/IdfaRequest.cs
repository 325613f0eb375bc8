/*
 * Asks the player for permission to be tracked and reports the answer to analytics. The loading
 * operation builds and registers the request, then runs it and waits for its callback, unless a
 * stored flag says that this was done before. The request shows an explanation, asks for access
 * and then tracks the result. For answers known only after a return to the game, a flag in the
 * preferences makes the persistent component report at its first frame or at the next resume.
 */
using Viruzurive.Common.Stores;
using Viruzurive.Core.Lifetime;

namespace Viruzurive.PlayerView.Ads;

/// <summary>
/// False means that the status was already known and nothing was asked. True doesn't mean that the
/// player agreed.
/// </summary>
public delegate void IdfaRequestCompletedDelegate(bool requestPerformed);

public delegate void IdfaGeneralDescriptionClosedDelegate();

public delegate void IdfaThroughSettingsUnlockAcceptedDelegate(bool accepted);

/// <summary>The window that explains the device's permission question before it appears.</summary>
public interface IIdfaDescription
{
    void ShowIdfaGeneralDescription(IdfaGeneralDescriptionClosedDelegate? closedCallback);
    void ShowThroughSettingsUnlockDescription(string unlockInstructionsTextId, IdfaThroughSettingsUnlockAcceptedDelegate? acceptedCallback);
}

public sealed class IdfaDescription(IMessageDialog messageDialog, IQuestionDialog questionDialog) : ObjectUnderProfiler, IIdfaDescription
{
    public void ShowIdfaGeneralDescription(IdfaGeneralDescriptionClosedDelegate? closedCallback) =>
        messageDialog.ShowMessageId("default/ID_IDFA_FIRST_MESSAGE", () => closedCallback?.Invoke());

    public void ShowThroughSettingsUnlockDescription(
        string unlockInstructionsTextId,
        IdfaThroughSettingsUnlockAcceptedDelegate? acceptedCallback
    ) => questionDialog.ShowQuestionId(unlockInstructionsTextId, accepted => acceptedCallback?.Invoke(accepted));
}

public interface IIdfaGrantAccessAnalyticsEvent
{
    void Track();

    /// <summary>Reports the answer once the player is back in the game: it isn't known earlier.</summary>
    void TrackAfterResume();
}

/// <summary>Reports the player's answer. It lives as long as the game, since the player may leave the game to give one.</summary>
public sealed class IdfaGrantAccessAnalyticsEvent : ComponentUnderProfiler, IIdfaGrantAccessAnalyticsEvent
{
    private const string RequestsTotal = "IDFA_REQUESTS_TOTAL",
        AfterResume = "IDFA_TRACK_EVENT_AFTER_RESUME";

    public required IAnalyticsTracker analyticsTracker { get; init; }
    public required IIdfaAccessStatusProvider statusProvider { get; init; }
    public required IPreferences preferences { get; init; }

    /// <summary>
    /// Gives the component that already exists, if there is one, and then ignores the arguments; a
    /// second one would react to the same resume.
    /// </summary>
    public static IdfaGrantAccessAnalyticsEvent Create(
        IAnalyticsTracker analyticsTracker,
        IIdfaAccessStatusProvider statusProvider,
        IPreferences preferences
    )
    {
        if (Engine.Frames.World.current.scenes.Find<IdfaGrantAccessAnalyticsEvent>() is { } existing)
            return existing;
        SceneObject persistent = new(nameof(IdfaGrantAccessAnalyticsEvent));
        // Keeps the object through scene loads, so that it can still send a pending report
        // afterwards.
        persistent.world.scenes.SurviveLoads(persistent);
        return persistent.Add(
            new IdfaGrantAccessAnalyticsEvent
            {
                analyticsTracker = analyticsTracker,
                statusProvider = statusProvider,
                preferences = preferences,
            }
        );
    }

    /// <summary>
    /// Takes the status at the moment of the call, so it must run after the player has answered.
    /// Whatever isn't Allowed counts as rejected, Undefined included.
    /// </summary>
    public void Track()
    {
        preferences.SetInt(RequestsTotal, preferences.GetInt(RequestsTotal) + 1);
        analyticsTracker.TrackEvent(
            "IdfaShown",
            new Dictionary<string, object>
            {
                ["result"] = statusProvider.idfaAccessStatus == IdfaAccessStatus.Allowed ? "agree" : "rejected",
            }
        );
    }

    /// <summary>
    /// Only sets the flag, so several calls before the next resume lead to a single report. The
    /// request total grows when that report is sent, not here.
    /// </summary>
    public void TrackAfterResume() => preferences.SetBool(AfterResume, true);

    /// <summary>
    /// Picks up a report left pending when the game was started anew instead of resumed.
    /// </summary>
    protected override void FirstFrame() => TrackPending();

    protected override void ApplicationPaused(bool paused)
    {
        if (!paused)
            TrackPending();
    }

    private void TrackPending()
    {
        if (!preferences.GetBool(AfterResume))
            return;
        // Cleared before Track, so that a failure there doesn't send the same report again at each
        // resume.
        preferences.SetBool(AfterResume, false);
        Track();
    }
}

public interface IIdfaRequest
{
    void Perform(IdfaRequestCompletedDelegate? completedCallback);
}

/// <summary>Asks players for the permission if they haven't been asked yet.</summary>
public sealed class IdfaRequest(
    IIdfaAccessStatusProvider idfaAccessStatusProvider,
    IIdfaDescription idfaDescription,
    IIdfaGrantAccessAnalyticsEvent grantAccessAnalyticsEvent
) : ObjectUnderProfiler, IIdfaRequest
{
    public void Perform(IdfaRequestCompletedDelegate? completedCallback)
    {
        // A known answer ends the request at once: the callback runs within this call, without any
        // window or report.
        if (idfaAccessStatusProvider.idfaAccessStatus != IdfaAccessStatus.Undefined)
        {
            completedCallback?.Invoke(false);
            return;
        }
        idfaDescription.ShowIdfaGeneralDescription(() =>
            idfaAccessStatusProvider.GrantIdfaAccess(_ =>
            {
                // Runs inside the grant's callback because Track reads the status from the
                // provider, and before completedCallback, which lets loading go on.
                grantAccessAnalyticsEvent.Track();
                completedCallback?.Invoke(true);
            })
        );
    }
}

public sealed class IdfaRequestLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    private const string Initialized = "IDFA_INITIALIZED";

    public override IEnumerator Perform()
    {
        IIdfaAccessStatusProvider status = servicesProvider.Require<IIdfaAccessStatusProvider>();
        IPreferences preferences = servicesProvider.Require<IPreferences>();
        IdfaRequest request = new(
            status,
            new IdfaDescription(servicesProvider.Require<IMessageDialog>(), servicesProvider.Require<IQuestionDialog>()),
            IdfaGrantAccessAnalyticsEvent.Create(servicesProvider.Require<IAnalyticsTracker>(), status, preferences)
        );
        // Registered before the early exit below, so that others can get the request even when
        // nothing is asked now.
        servicesProvider.Register(request, GameData.Common);
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        if (preferences.GetBool(Initialized))
            yield break;
        // Must be set before Perform, whose callback may come within the call. With a known status
        // it does, and the loop below ends without waiting a frame.
        bool isLoading = true;
        request.Perform(performed =>
        {
            // Stays unset when the status was already known, so the next start checks the status
            // again and asks if it is Undefined by then.
            if (performed)
                preferences.SetBool(Initialized, true);
            isLoading = false;
        });
        // Holds up loading, one frame at a time, until the callback has come.
        while (isLoading)
            yield return null;
    }
}
