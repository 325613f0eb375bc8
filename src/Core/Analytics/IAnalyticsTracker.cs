namespace Viruzurive.Core.Analytics;

/// <summary>Reports what the player does to the service that gathers such reports.</summary>
public interface IAnalyticsTracker
{
    /// <summary>Called when the player comes back to the game.</summary>
    void Resume();

    /// <summary>A link that was followed before the game was installed.</summary>
    string? deferredDeepLink { get; }
    void SetDeferredDeepLinkApplied(string link);
    void SetUserId(string userId);
    void SetUserLevel(int level);
    void SetCustomAttribute(string name, string value);
    void SetCustomAttribute(string name, int value);
    void TrackEvent(string id, IReadOnlyDictionary<string, object>? arguments = null);
    void TrackRevenueEvent(string productId, float price, string currency, string transactionId, string receipt, string signature);
    void TrackSocialAddToCartEvent();
    void TrackSocialPurchaseEvent(string name, float value);
    void TrackDebugInfo(IReadOnlyDictionary<string, object> parameters);
    string GetAttributionValue(string key);
    void TrackBattleTutorialEvent(int step);
}
