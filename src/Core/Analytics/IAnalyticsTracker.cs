namespace Viruzurive.Core.Analytics;

/// <summary>Tells what the player does to whoever wants to learn from it.</summary>
public interface IAnalyticsTracker
{
    /// <summary>The player is back.</summary>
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
