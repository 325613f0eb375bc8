/*
 * Writes each analytics call that carries something to report as a line in the log, so the game
 * can run without any outside service. Calls that would need an answer get null or an empty text,
 * and Resume and SetDeferredDeepLinkApplied do nothing. Join turns event arguments into text for
 * TrackEvent and TrackDebugInfo.
 */
using System.Globalization;

namespace Viruzurive.PlayerView.Analytics;

/// <summary>Sends nothing to any service: events are only written to the log.</summary>
public sealed class DefaultAnalyticsTracker : ObjectUnderProfiler, IAnalyticsTracker
{
    public string? deferredDeepLink => null;

    public void Resume() { }

    public void SetDeferredDeepLinkApplied(string link) { }

    public void SetUserId(string userId) => Log.Info($"User id has been set [{userId}]");

    public void SetUserLevel(int level) => Log.Info($"User level has been set [{level}]");

    public void SetCustomAttribute(string name, string value) => Log.Info($"Set custom STRING attribute {name} with value {value}");

    public void SetCustomAttribute(string name, int value) => Log.Info($"Set custom INT attribute {name} with value {value}");

    /// <summary>
    /// Null arguments give the short line. An empty dictionary still takes the long one, with
    /// nothing after the colon.
    /// </summary>
    public void TrackEvent(string id, IReadOnlyDictionary<string, object>? arguments = null) =>
        Log.Info(
            arguments is null
                ? $"Analytics event {id} has been sent."
                : $"Analytics event {id} has been sent with arguments: {Join(arguments, ", ")}."
        );

    /// <summary>
    /// The receipt and the signature are left out of the log line. The invariant culture keeps a
    /// price at 0.99 where the device would write 0,99.
    /// </summary>
    public void TrackRevenueEvent(string productId, float price, string currency, string transactionId, string receipt, string signature) =>
        Log.Info(
            string.Create(
                CultureInfo.InvariantCulture,
                $"Analytics revenue event {productId} has been sent. Revenue value: {price} {currency}, transaction ID: {transactionId}"
            )
        );

    public void TrackSocialAddToCartEvent() => Log.Info("Social add to cart event has been sent.");

    public void TrackSocialPurchaseEvent(string name, float value) =>
        Log.Info(string.Create(CultureInfo.InvariantCulture, $"Social purchase event {name} has been sent with value {value}."));

    public void TrackDebugInfo(IReadOnlyDictionary<string, object> parameters) =>
        Log.Info($"Track debug event with params: {Join(parameters, " ")}");

    /// <summary>
    /// Empty rather than null, so callers can use the answer without a check.
    /// </summary>
    public string GetAttributionValue(string key) => "";

    public void TrackBattleTutorialEvent(int step) => Log.Info($"Track battle tutorial step: {step}");

    /// <summary>
    /// A level of 3 and gold of 10 with the separator ", " become "level = 3, gold = 10", in the
    /// order in which the dictionary lists them.
    /// </summary>
    private static string Join(IReadOnlyDictionary<string, object> values, string separator) =>
        string.Join(separator, values.Select(value => string.Create(CultureInfo.InvariantCulture, $"{value.Key} = {value.Value}")));
}
