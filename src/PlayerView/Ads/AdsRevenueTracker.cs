using Viruzurive.Core.Device;
using Viruzurive.PlayerView.Analytics;

namespace Viruzurive.PlayerView.Ads;

/// <summary>An advertisement that was seen, and paid.</summary>
/// <param name="revenue">In US dollars.</param>
public sealed record AdImpression(string adFormat, string adUnitId, string placement, string networkName, double revenue);

/// <summary>An advertising network that reports every paid advertisement, whatever its form.</summary>
public interface IPaidAdsNetwork
{
    /// <summary>The first argument is the id of the ad unit that was asked to show something.</summary>
    event Action<string, AdImpression>? OnAdRevenuePaidEvent;
}

/// <summary>
/// Reports what advertisements earn: to the attribution service at once, to the analytics service when the player returns to the game.
/// </summary>
public sealed class AdsRevenueTracker : ListeningObject
{
    private const string MediationPlatform = "mediation",
        Currency = "USD";

    private readonly IUserGeoLocation userGeoLocation;
    private readonly IReportService attribution;
    private readonly IReportService analytics;
    private Report? pendingParameters;

    public AdsRevenueTracker(
        IUserGeoLocation userGeoLocation,
        IApplicationPausedEventHandler pausedEventHandler,
        IPaidAdsNetwork network,
        IReportService attribution,
        IReportService analytics
    )
    {
        (this.userGeoLocation, this.attribution, this.analytics) = (userGeoLocation, attribution, analytics);
        Listen(() => network.OnAdRevenuePaidEvent += OnAdRevenuePaidEvent, () => network.OnAdRevenuePaidEvent -= OnAdRevenuePaidEvent);
        Listen(
            () => pausedEventHandler.OnApplicationPaused += ProcessApplicationPaused,
            () => pausedEventHandler.OnApplicationPaused -= ProcessApplicationPaused
        );
    }

    private void OnAdRevenuePaidEvent(string adUnitId, AdImpression impression)
    {
        (string, object)[] country = string.IsNullOrEmpty(userGeoLocation.countryCode) ? [] : [("country", userGeoLocation.countryCode)];
        attribution.Send(
            new(
                "ad_revenue",
                [
                    ("network", impression.networkName),
                    ("mediation", MediationPlatform),
                    ("currency", Currency),
                    ("revenue", impression.revenue),
                    .. country,
                    ("ad_type", impression.adFormat),
                    ("ad_unit", impression.adUnitId),
                    ("placement", impression.placement),
                ]
            )
        );
        pendingParameters = new(
            "ad_impression",
            ("ad_platform", MediationPlatform),
            ("ad_source", impression.networkName),
            ("ad_unit_name", adUnitId),
            ("ad_format", impression.adFormat),
            ("value", impression.revenue),
            ("currency", Currency)
        );
    }

    private void ProcessApplicationPaused(bool paused)
    {
        if (paused || pendingParameters is not { } report)
            return;
        pendingParameters = null;
        analytics.Send(report);
    }
}
