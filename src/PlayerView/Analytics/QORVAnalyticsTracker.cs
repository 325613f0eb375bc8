/*
 * Spreads each analytics call over six trackers, one for each outside service. This class decides
 * which trackers hear of a call, while the trackers decide what they keep, drop or rename. Create
 * is the only way in: it waits for the services to be initialized and only then builds the
 * trackers.
 */
namespace Viruzurive.PlayerView.Analytics;

/// <summary>Passes everything on to the outside services that take it.</summary>
public sealed class QORVAnalyticsTracker : ObjectUnderProfiler, IAnalyticsTracker
{
    private readonly EngineAnalyticsTracker engine;
    private readonly OfferWallAnalyticsTracker offerWall;
    private readonly SocialAnalyticsTracker social;
    private readonly AcquisitionAnalyticsTracker acquisition;
    private readonly StatisticsAnalyticsTracker statistics;
    private readonly AttributionAnalyticsTracker attribution;

    /// <summary>
    /// Private, because building the trackers already uses the services: the one for acquisition
    /// connects in its constructor. Running this before Initialize has called back would break the
    /// rule of IReportServices.
    /// </summary>
    private QORVAnalyticsTracker(IReportServices services)
    {
        (engine, offerWall, social) = (new(services.engine), new(services.offerWall), new(services.social));
        (acquisition, statistics, attribution) = (new(services.acquisition), new(services.statistics), new(services.attribution));
    }

    public string? deferredDeepLink => null;

    /// <summary>Creates the tracker, and hands it to the callback as soon as the services are ready.</summary>
    public static void Create(IReportServices services, Action<IAnalyticsTracker> createdCallback) =>
        services.Initialize(() => createdCallback(new QORVAnalyticsTracker(services)));

    /// <summary>
    /// Also asks for the attribution info again, so an answer that was missing at the start can
    /// still arrive.
    /// </summary>
    public void Resume() => acquisition.Connect();

    public void SetDeferredDeepLinkApplied(string link) { }

    public void SetUserId(string userId)
    {
        offerWall.SetUserId(userId);
        statistics.SetUserId(userId);
    }

    public void SetUserLevel(int level)
    {
        offerWall.SetUserLevel(level);
        statistics.SetUserLevel(level);
    }

    public void SetCustomAttribute(string name, string value) { }

    public void SetCustomAttribute(string name, int value) { }

    /// <summary>
    /// All four get each event with its arguments. Acquisition and attribution pass on just a few
    /// ids, and statistics drops values of unsupported types.
    /// </summary>
    public void TrackEvent(string id, IReadOnlyDictionary<string, object>? arguments = null)
    {
        engine.TrackEvent(id, arguments);
        acquisition.TrackEvent(id, arguments);
        statistics.TrackEvent(id, arguments);
        attribution.TrackEvent(id, arguments);
    }

    /// <summary>
    /// Each service gets only the details its report has room for: the engine learns no price, and
    /// only acquisition gets the receipt and the signature.
    /// </summary>
    public void TrackRevenueEvent(string productId, float price, string currency, string transactionId, string receipt, string signature)
    {
        engine.TrackRevenueEvent(productId, currency);
        offerWall.TrackRevenueEvent(productId, price, currency);
        acquisition.TrackRevenueEvent(productId, price, currency, transactionId, receipt, signature);
        statistics.TrackRevenueEvent(productId, price, currency, transactionId);
        attribution.TrackRevenueEvent(productId, price, currency, transactionId);
    }

    public void TrackSocialAddToCartEvent() { }

    public void TrackSocialPurchaseEvent(string name, float value) => social.TrackPurchaseEvent(name, value);

    public void TrackDebugInfo(IReadOnlyDictionary<string, object> parameters) { }

    /// <summary>
    /// Empty while no info has arrived and for a key that the info lacks.
    /// </summary>
    public string GetAttributionValue(string key) => acquisition.GetAttributionValue(key) ?? "";

    public void TrackBattleTutorialEvent(int step) => statistics.TrackBattleTutorialEvent(step);
}
