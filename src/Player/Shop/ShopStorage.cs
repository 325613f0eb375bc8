/*
 * Keeps the player's progress in the shop as key-value pairs of the profile: chest times,
 * subscription, VIP shop, packs, discounts and offers. Most properties just read and write one
 * short fixed key through UserDataStorage, while values of a pack or an offer's product use a
 * prefix followed by its id or index. The keys are the format of the saved data, so a renamed key
 * no longer finds its old value. Marks of running payments are the exception: they live in memory
 * and never reach the profile. The chests' discount shares this storage behind an interface of its
 * own.
 */
using System.Globalization;
using Viruzurive.Player.Storage;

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

public interface IChestsDiscountStorage
{
    void SetActiveChestsDiscount(string chestId, int startTime);

    /// <returns>An empty id when there is no discount.</returns>
    (string chestId, int startTime) GetActiveChestsDiscount();
}

public sealed class ShopStorage(IReadOnlyDictionary<string, string> data, IDeviceDisk disk)
    : UserDataStorage(data, disk, STORAGE_ID),
        IShopStorage,
        IChestsDiscountStorage
{
    public const string STORAGE_ID = "shop";

    /// <summary>
    /// The keys under which this class keeps times, handed to the base class. CDS is no bare number
    /// like the others but holds a chest's id and a time together. A new property that stores a
    /// time belongs in this list too.
    /// </summary>
    protected override IReadOnlyList<string> moments => ["FCTT", "PCTT", "ACTT", "LPSITT", "SED", "ACPDST", "X2T", "CDS"];

    // Payments under way end with the game.
    private readonly Dictionary<string, bool> packPaymentRunning = [];

    public int freeChestTakenTime
    {
        get => GetInt("FCTT");
        set => SetInt("FCTT", value);
    }
    public int premiumChestTakenTime
    {
        get => GetInt("PCTT");
        set => SetInt("PCTT", value);
    }
    public int adsChestTakenTime
    {
        get => GetInt("ACTT");
        set => SetInt("ACTT", value);
    }
    public bool subscriptionInfoWatched
    {
        get => GetFlag("SIW");
        set => SetFlag("SIW", value);
    }
    public int lastPremiumSubscriptionIncomeTakeTime
    {
        get => GetInt("LPSITT");
        set => SetInt("LPSITT", value);
    }
    public bool subscriptionTrialPeriodAvailable
    {
        get => GetFlag("STPA");
        set => SetFlag("STPA", value);
    }
    public int subscriptionExpiredDate
    {
        get => GetInt("SED");
        set => SetInt("SED", value);
    }
    /// <summary>
    /// The discount's start is stored separately in coinsPacksDiscountStartTime, and neither setter
    /// touches the other, so a new discount needs both to be set.
    /// </summary>
    public string activeCoinsPacksDiscount
    {
        get => GetKey("ACPD", "");
        set => SetKey("ACPD", value);
    }
    public int coinsPacksDiscountStartTime
    {
        get => GetInt("ACPDST");
        set => SetInt("ACPDST", value);
    }
    public bool vipShopUnlocked
    {
        get => GetFlag("VSU");
        set => SetFlag("VSU", value);
    }
    public int vipPointsTotal
    {
        get => GetInt("VPT");
        set => SetInt("VPT", value);
    }
    public bool vipShopWatched
    {
        get => GetFlag("VSW");
        set => SetFlag("VSW", value);
    }
    public bool resourcesShopWatched
    {
        get => GetFlag("RSW");
        set => SetFlag("RSW", value);
    }
    public int maxUsedVipSection
    {
        // Gives -1 when nothing is stored, which keeps that case apart from a stored section 0.
        get => GetInt("MUVS", -1);
        set => SetInt("MUVS", value);
    }
    public bool x2ExpAvailable
    {
        get => GetFlag("X2");
        set => SetFlag("X2", value);
    }
    public int x2ExpStatTime
    {
        get => GetInt("X2T");
        set => SetInt("X2T", value);
    }
    public bool x2ExpUnlocked
    {
        get => GetFlag("X2U");
        set => SetFlag("X2U", value);
    }
    public bool x2ExpIntroShown
    {
        get => GetFlag("X2I");
        set => SetFlag("X2I", value);
    }
    /// <summary>
    /// Not saved, unlike the properties around it: after a restart it is false again, just as the
    /// marks in packPaymentRunning are gone.
    /// </summary>
    public bool offerPaymentRunning { get; set; }
    public int pendingOfferProduct
    {
        // Product indexes may be 0, so a missing value reads as -1.
        get => GetInt("POP", -1);
        set => SetInt("POP", value);
    }
    public bool offerInfoWatched
    {
        get => GetFlag("OIW");
        set => SetFlag("OIW", value);
    }
    public int suggestedOffersTotal
    {
        get => GetInt("SOT");
        set => SetInt("SOT", value);
    }
    public int skippedOffersTotal
    {
        // This key differs from "SOT" of suggestedOffersTotal only in the order of its letters.
        // Confusing the two would mix the counters.
        get => GetInt("OST");
        set => SetInt("OST", value);
    }
    public int finishedOfferIndex
    {
        get => GetInt("FOI", -1);
        set => SetInt("FOI", value);
    }

    /// <summary>
    /// Goes through the stored keys instead of a list of packs, so packs that the configuration no
    /// longer has still count. With PPT_a = 2, PPA_a = 1 and PPA_b = 3 the result is 6.
    /// </summary>
    public int totalInAppPurchases => GetAllKeys().Where(IsPurchaseCounter).Sum(key => GetInt(key));

    /// <summary>
    /// The last place given out in the order of unlocking. It only grows, so a later unlocking
    /// always sorts behind the earlier ones.
    /// </summary>
    private int maxPackUnlockOrder
    {
        get => GetInt("MPUO");
        set => SetInt("MPUO", value);
    }

    public bool IsPackUnlocked(string packId) => GetFlag("PPU_" + packId);

    public void SetPackUnlocked(string packId)
    {
        SetFlag("PPU_" + packId, true);
        // The increment reads the last place, saves it plus one and yields that same number for
        // the pack: after 4, both keys hold 5. Repeating the call for a pack moves it to the end
        // and leaves a gap at its old place, so places give an order but no count.
        SetInt("PUO_" + packId, ++maxPackUnlockOrder);
    }

    public int GetPackUnlockedOrder(string packId)
    {
        // Places start at 1, so 0 means that none is stored. In that case this getter writes to
        // the profile: it sets the unlocked flag too, which is why asking about a locked pack
        // would unlock it.
        if (GetInt("PUO_" + packId) <= 0)
            SetPackUnlocked(packId);
        return GetInt("PUO_" + packId);
    }

    public bool IsPackWatched(string packId) => GetFlag("PPW_" + packId);

    public void SetPackWatched(string packId) => SetFlag("PPW_" + packId, true);

    public int GetPacksPurchasesTotal(string packId) => GetInt("PPA_" + packId);

    public void IncreasePacksPurchases(string packId)
    {
        // Counting a purchase also ends its payment, so the caller needn't clear the mark. A
        // payment that ends without a purchase has to be cleared through SetPackPaymentRunning.
        SetPackPaymentRunning(packId, false);
        SetInt("PPA_" + packId, GetPacksPurchasesTotal(packId) + 1);
    }

    public void SetPackPaymentRunning(string packId, bool running) => packPaymentRunning[packId] = running;

    /// <summary>
    /// A pack that was never marked gives false, not an exception.
    /// </summary>
    public bool IsPackPaymentRunning(string packId) => packPaymentRunning.GetValueOrDefault(packId);

    public int GetPurchasedInappTotal(string packId) => GetInt("PPT_" + packId);

    /// <summary>
    /// Replaces the whole count, so the caller has to add to the old value itself, unlike with
    /// IncreasePacksPurchases.
    /// </summary>
    public void SetPurchasedInappTotal(string packId, int total) => SetInt("PPT_" + packId, total);

    /// <summary>
    /// The id and the type of an offer's product lie under separate keys, for index 0 under AOPI0
    /// and AOPT0. Both have to be written when the product changes, or the new id is read with the
    /// old type.
    /// </summary>
    public void SetActiveOfferProductId(int productIndex, string productId) => SetKey($"AOPI{productIndex}", productId);

    public string GetActiveOfferProductId(int productIndex) => GetKey($"AOPI{productIndex}", "");

    public void SetActiveOfferProductType(int productIndex, PackProductType productType) => SetInt($"AOPT{productIndex}", (int)productType);

    /// <summary>
    /// The stored number is cast without a check. A missing one reads as 0, which is TinyCoinsPack,
    /// so the type alone doesn't tell whether there is a product at this index; an empty id does.
    /// </summary>
    public PackProductType GetActiveOfferProductType(int productIndex) => (PackProductType)GetInt($"AOPT{productIndex}");

    /// <summary>
    /// There is one key for all chests, so a new discount replaces the last one. The id must not
    /// contain a semicolon, because reading splits the text there.
    /// </summary>
    public void SetActiveChestsDiscount(string chestId, int startTime) => SetKey("CDS", $"{chestId};{startTime}");

    /// <summary>
    /// The text "chest_a;1200" gives ("chest_a", 1200). Text without a second part, or with a
    /// second part that is no whole number, counts as no discount.
    /// </summary>
    public (string chestId, int startTime) GetActiveChestsDiscount() =>
        GetList("CDS", ';') is [string chestId, string startTime, ..] && int.TryParse(startTime, CultureInfo.InvariantCulture, out int time)
            ? (chestId, time)
            : ("", 0);

    /// <summary>
    /// These prefixes have to stay the same as in the methods that write the two counters. The
    /// flags PPU_ and PPW_ begin with PP as well, so a shorter prefix would add them to the
    /// purchases.
    /// </summary>
    private static bool IsPurchaseCounter(string key) =>
        key.StartsWith("PPT_", StringComparison.Ordinal) || key.StartsWith("PPA_", StringComparison.Ordinal);
}
