using Viruzurive.Player.Money;

namespace Viruzurive.Player.Chests;

/// <summary>The chests of the market: what stands there, what is to be had now, and how it is taken.</summary>
public interface IChestsShopModel
{
    event Action OnEventsAmountChanged;

    /// <summary>Raised with a chest's id and the seconds until it can be opened.</summary>
    event Action<string, int> OnChestUnlockTimeChanged;
    event Action OnFreeChestOpened;
    event Action OnAdsChestOpened;

    /// <summary>Raised when the market begins to show a chest.</summary>
    event Action<string> OnChestUnlocked;

    /// <summary>Raised when the player has joined the guild and gets its chest.</summary>
    event Action<IPremiumChestInfo> OnMembersChestGranted;
    event Action OnReleased;
    event Action<IPremiumChest> OnChestBought;

    /// <summary>The player has seen everything that was in a chest that he bought.</summary>
    event Action<IPremiumChest> OnPremiumChestContentApplied;
    event Action<IPremiumChestInfo> OnChestDiscountActivated;
    event Action<IPremiumChestInfo> OnChestDiscountDeactivated;

    /// <summary>Raised with a chest's id in the frame in which the player has paid its reduced price.</summary>
    event Action<string> OnChestDiscountUsed;

    /// <summary>Raised with a chest's id and the seconds until its discount ends.</summary>
    event Action<string, int> OnChestDiscountTimeChanged;

    /// <summary>Shows the chests that the player has won and not opened yet.</summary>
    void ShowLootboxesList();

    /// <summary>The number of chests that can be opened without paying.</summary>
    int eventsTotal { get; }
    int premiumChestsTotal { get; }
    int pendingChestsTotal { get; }
    int timeToFreeChestUnlock { get; }
    int timeToAdsChestUnlock { get; }
    IPremiumChestInfo GetPremiumChestInfo(int chestIndex);

    /// <summary>Does what the button on the chest's card says at the moment.</summary>
    void OpenChest(string chestId);
    void ShowChestInfo(string chestId);
    bool ContainsChest(string chestId);

    /// <summary>Buys the chest even when nothing in it is useful to the player.</summary>
    void BuyPremiumChest(string chestId);

    /// <returns>The chest's price without any discount; null for a chest that isn't sold.</returns>
    IBill? GetPremiumChestPrice(string chestId);
    void ActivateDiscount(string chestId, IBill discountPrice);
    void SetDiscountTime(string chestId, int seconds);
    void DeactivateDiscount(string chestId);
}
