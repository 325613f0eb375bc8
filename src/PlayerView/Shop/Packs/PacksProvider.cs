/*
 * Keeps the packs in two lists, those with purchases left and those used up, and moves a pack to
 * the second when its limit is reached. The lasting state, such as unlocked, watched, payment
 * running and the count of purchases, lives in IShopStorage. BuyPack starts a purchase through the
 * seller, which answers through OnProductBought or OnProductPaymentFailed. ApplyPack gives the
 * contents without a payment. Packs are added before ListenToSeller is called, since the seller
 * may deliver at once.
 */
using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.Shop.Packs;

/// <summary>
/// Unlocks packs when their time has come, sells them, and gives the player their contents in the frame in which the store has delivered.
/// </summary>
public sealed class PacksProvider(
    ISeller seller,
    IShopStorage shopStorage,
    IMarketPriceProvider marketPriceProvider,
    IPurchaseConfirmation purchaseConfirmation,
    IInterpreter interpreter,
    IAudioPlayer audioPlayer,
    PackCoats coats
) : ObjectUnderProfiler, IPacksProvider, IReleasable, IPurchaseEventsListener
{
    private readonly List<IPack> packs = [];
    /// <summary>
    /// Used-up packs are kept so that a late payment or a link can still find them.
    /// </summary>
    private readonly List<IPack> purchasedPacks = [];

    public event Action<IPacksProvider>? OnReleased;
    public event Action<IPack>? OnPackUnlocked;
    public event Action<string>? OnPackInfoWatched;
    public event Action<string, bool>? OnPackPurchasingStateChanged;
    public event Action<string, bool>? OnPackApplied;

    public int packsTotal => packs.Count;
    /// <summary>
    /// An unlocked pack counts here only while purchases are left and the store has a price for it.
    /// </summary>
    public bool hasUnlockedPacks => unlockedPacks.Any(pack => LeftOf(pack) > 0);
    public IEnumerable<IPack> unlockedPacks => packs.Where(pack => shopStorage.IsPackUnlocked(pack.id) && HasPrice(pack));
    public IEnumerable<IPack> newPacks => unlockedPacks.Where(pack => !shopStorage.IsPackWatched(pack.id));

    public void AddPack(IPack pack)
    {
        // With a limit of 1 and one purchase nothing is left, so the pack goes straight to the
        // used-up list and is never connected to its trigger.
        if (LeftOf(pack) < 1)
        {
            purchasedPacks.Add(pack);
            return;
        }
        packs.Add(pack);
        if (shopStorage.IsPackUnlocked(pack.id))
            return;
        // The trigger's condition may have been met before this object existed, and then no event
        // would follow. So the present state is asked first, and the event is subscribed to only
        // when it isn't met yet.
        if (pack.triggerEventRaised)
            Unlock(pack);
        else
            pack.OnUnlocked += Unlock;
    }

    /// <summary>Registers with the seller, which delivers payments from before the last restart now.</summary>
    public void ListenToSeller() => seller.Register(this);

    /// <summary>
    /// Searches both lists, so a used-up or still locked pack is found too. The result is null for
    /// an unknown id and also while the store has no price.
    /// </summary>
    public IPack? GetPack(string packId) =>
        packs.Concat(purchasedPacks).FirstOrDefault(pack => pack.id == packId) is { } found && HasPrice(found) ? found : null;

    public void SetPackInfoWatched(string packId)
    {
        shopStorage.SetPackWatched(packId);
        OnPackInfoWatched?.Invoke(packId);
    }

    public void BuyPack(string packId, int discount)
    {
        // Does nothing while a payment for this pack is running, or when the pack is unknown or
        // used up.
        if (shopStorage.IsPackPaymentRunning(packId) || packs.Find(pack => pack.id == packId) is not { } wanted)
            return;
        seller.Ask(wanted.productMarketIndex, discount, interpreter.Translate(wanted.nameId), () =>
        {
            // The payment is marked as running only if the seller accepts the purchase; a refusal
            // leaves the state unchanged.
            if (seller.BuyProduct(wanted.productMarketIndex, discount))
                SetPaymentRunning(wanted, true);
        });
    }

    public int GetPackUnlockedOrder(string packId) => shopStorage.GetPackUnlockedOrder(packId);

    public void ApplyPack(string packId, bool notifyPurchasing)
    {
        if (GetPack(packId) is not { } pack)
            return;
        Apply(pack);
        if (notifyPurchasing)
            seller.NotifyProductPurchased(pack.productMarketIndex);
    }

    public bool IsProductSupported(int productIndex) => FindAll(productIndex).Any(pack => shopStorage.IsPackUnlocked(pack.id));

    public void OnProductBought(int productIndex)
    {
        // Packs with purchases left come first in FindAll, so they win over used-up ones with the
        // same product index.
        if (FindAll(productIndex).FirstOrDefault() is not { } pack)
            return;
        // Looked up before Apply, so that the answer describes the state before the contents were
        // given.
        bool hasCoat = coats.Find(pack.id) is not null;
        Apply(pack);
        audioPlayer.PlaySound("store_purchase");
        // LeftOf is read after Apply and already counts this purchase: with a limit of 3, the
        // first purchase reports 2 left. At zero the text stays empty.
        string coat = hasCoat ? interpreter.Translate("shop/ID_PARCEL_COAT_WAITS") : "",
            left = LeftOf(pack) < 1
                ? ""
                : string.Format(CultureInfo.InvariantCulture, interpreter.Translate("shop/ID_PACKS_PURCHASING_LIMIT"), LeftOf(pack));
        // Trim removes the blank that remains when one of the two texts is empty.
        purchaseConfirmation.Show(interpreter.Translate(pack.nameId), $"{coat} {left}".Trim());
    }

    public void OnProductPaymentFailed(int productIndex)
    {
        if (FindAll(productIndex).FirstOrDefault() is { } pack)
            SetPaymentRunning(pack, false);
    }

    public void Release()
    {
        foreach (IPack pack in (IPack[])[.. packs, .. purchasedPacks])
            pack.Release();
        seller.Unregister(this);
        OnReleased?.Invoke(this);
    }

    // A link may bring the last pack of its kind while the player pays for it. He then gets both.
    private IEnumerable<IPack> FindAll(int productIndex) =>
        packs.Concat(purchasedPacks).Where(pack => pack.productMarketIndex == productIndex);

    private bool HasPrice(IPack pack) => marketPriceProvider.GetMarketPrice(pack.productMarketIndex) is { Length: > 0 };

    private int LeftOf(IPack pack) => pack.purchasingLimit - shopStorage.GetPacksPurchasesTotal(pack.id);

    private void SetPaymentRunning(IPack pack, bool running)
    {
        shopStorage.SetPackPaymentRunning(pack.id, running);
        OnPackPurchasingStateChanged?.Invoke(pack.id, running);
    }

    private void Unlock(IPack pack)
    {
        // A pack can be used up through a link while it still waits for its trigger. A later event
        // must not announce it as new.
        if (purchasedPacks.Contains(pack))
            return;
        shopStorage.SetPackUnlocked(pack.id);
        OnPackUnlocked?.Invoke(pack);
    }

    private void Apply(IPack pack)
    {
        pack.firstProduct.Apply();
        pack.secondProduct.Apply();
        pack.thirdProduct.Apply();
        // The count must rise before LeftOf is asked below, otherwise the last purchase would not
        // be noticed.
        shopStorage.IncreasePacksPurchases(pack.id);
        SetPackInfoWatched(pack.id);
        bool isGone = LeftOf(pack) < 1;
        OnPackApplied?.Invoke(pack.id, isGone);
        // Listeners have been told before the pack changes lists. Remove returns false for a pack
        // that was used up already, which keeps it from being added twice.
        if (isGone && packs.Remove(pack))
            purchasedPacks.Add(pack);
    }
}
