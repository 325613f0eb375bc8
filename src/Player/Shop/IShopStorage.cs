namespace Viruzurive.Player.Shop;

public interface IShopStorage
{
    int freeChestTakenTime { get; set; }
    int premiumChestTakenTime { get; set; }
    int adsChestTakenTime { get; set; }

    bool IsPackUnlocked(string packId);

    /// <summary>Every call gives the pack the next place in the order of unlocking.</summary>
    void SetPackUnlocked(string packId);

    /// <summary>The pack's place in the order of unlocking. Only to be called for unlocked packs: one without a place gets one.</summary>
    int GetPackUnlockedOrder(string packId);
    bool IsPackWatched(string packId);
    void SetPackWatched(string packId);
    int GetPacksPurchasesTotal(string packId);
    void IncreasePacksPurchases(string packId);
    void SetPackPaymentRunning(string packId, bool running);
    bool IsPackPaymentRunning(string packId);

    bool subscriptionInfoWatched { get; set; }
    int lastPremiumSubscriptionIncomeTakeTime { get; set; }
    bool subscriptionTrialPeriodAvailable { get; set; }
    int subscriptionExpiredDate { get; set; }
    string activeCoinsPacksDiscount { get; set; }
    int coinsPacksDiscountStartTime { get; set; }
    bool vipShopUnlocked { get; set; }
    int vipPointsTotal { get; set; }
    bool vipShopWatched { get; set; }
    bool resourcesShopWatched { get; set; }
    int maxUsedVipSection { get; set; }
    int GetPurchasedInappTotal(string packId);
    void SetPurchasedInappTotal(string packId, int total);

    /// <summary>The number of purchases of all packs, in both of their counters.</summary>
    int totalInAppPurchases { get; }

    bool x2ExpAvailable { get; set; }
    int x2ExpStatTime { get; set; }
    bool x2ExpUnlocked { get; set; }
    bool x2ExpIntroShown { get; set; }

    bool offerPaymentRunning { get; set; }
    int pendingOfferProduct { get; set; }
    bool offerInfoWatched { get; set; }
    int suggestedOffersTotal { get; set; }
    void SetActiveOfferProductId(int productIndex, string productId);
    string GetActiveOfferProductId(int productIndex);
    void SetActiveOfferProductType(int productIndex, PackProductType productType);
    PackProductType GetActiveOfferProductType(int productIndex);
    int skippedOffersTotal { get; set; }
    int finishedOfferIndex { get; set; }
}
