/*
 * Runs the packs window: it chooses the packs to show, passes purchases to the provider and keeps
 * the running sales. Activate shows the window or, with nothing left to buy, a message. While the
 * window exists, events of the provider remove used-up packs from it, and the game clock counts
 * the sales down. A sale that ends is dropped and its card is filled again at the usual price.
 * Features outside learn of changes through the two events.
 */
using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.Shop.Packs;

/// <summary>The window with the packs, for features that open it or announce something new in it.</summary>
public interface IPacksShopController
{
    event Action OnUnwatchedPacksAmountChanged;

    /// <summary>The window has closed, or could not be shown.</summary>
    event Action OnDeactivated;

    bool hasUnwatchedPacks { get; }

    /// <param name="discountMultiplier">The number of the store's cheaper variant.</param>
    /// <param name="saleEndTime">The end of the sale in game time. Only the first value that is given counts.</param>
    void AddSale(string packId, int discountMultiplier, int saleEndTime);
    void ClearSales();
    bool IsPackAvailable(string packId);

    /// <param name="packsIds">The ids of the packs to show; none for all packs.</param>
    void Activate(string[] packsIds);
}

public sealed class PacksShopController : ListeningObject, IPacksShopController
{
    private readonly IPacksProvider packsProvider;
    private readonly IPackInfoFactory packInfoFactory;
    private readonly KeptView<IPacksShopView> window;
    private readonly IMessageDialog messageDialog;
    private readonly IClock clock;
    /// <summary>
    /// Maps a pack's id to its discount and to the sale's end in game time. A pack without an entry
    /// yields the default, discount 0.
    /// </summary>
    private readonly Dictionary<string, (int Discount, int End)> sales = new(StringComparer.Ordinal);
    private SecondHand second;
    /// <summary>
    /// The ids still on display, which PackApplied needs to decide when to close the window.
    /// </summary>
    private readonly List<string> shownIds = [];
    private bool isForGivenPacks;

    public event Action? OnUnwatchedPacksAmountChanged;
    public event Action? OnDeactivated;

    public PacksShopController(
        IPacksProvider packsProvider,
        IPackInfoFactory packInfoFactory,
        ViewLoader<IPacksShopView> viewLoader,
        IMessageDialog messageDialog,
        IClock clock
    )
    {
        this.packsProvider = packsProvider;
        this.packInfoFactory = packInfoFactory;
        window = new(viewLoader.LoadView);
        this.messageDialog = messageDialog;
        this.clock = clock;
        Listen(() => packsProvider.OnPackUnlocked += PackUnlocked, () => packsProvider.OnPackUnlocked -= PackUnlocked);
        Listen(() => packsProvider.OnPackApplied += PackApplied, () => packsProvider.OnPackApplied -= PackApplied);
        Listen(() => clock.OnGameTimeChanged += SaleTimeChanged, () => clock.OnGameTimeChanged -= SaleTimeChanged);
    }

    public bool hasUnwatchedPacks => packsProvider.newPacks.Any();

    /// <summary>
    /// Adding a sale again changes the discount but not the end: (1, 500) followed by (2, 900)
    /// leaves discount 2 until 500. After ClearSales or the sale's end, a new end counts again.
    /// </summary>
    public void AddSale(string packId, int discountMultiplier, int saleEndTime) =>
        sales[packId] = (discountMultiplier, sales.TryGetValue(packId, out var running) ? running.End : saleEndTime);

    public void ClearSales() => sales.Clear();

    public bool IsPackAvailable(string packId) => packsProvider.unlockedPacks.Any(pack => pack.id == packId);

    public void Activate(string[] packsIds)
    {
        // Packs that are unlocked but used up don't count here, so the player gets the message and
        // not an empty window.
        if (!packsProvider.hasUnlockedPacks)
        {
            messageDialog.ShowMessageId("shop/ID_ALL_PACKS_HAVE_BEEN_USED", null);
            TellAmount();
        }
        else
            window.Use(
                shown => Show(shown, packsIds),
                loaded =>
                {
                    // The discount is looked up at the click, so a sale that ended while the
                    // window was open no longer applies.
                    loaded.OnBuyPack += packId => packsProvider.BuyPack(packId, sales.GetValueOrDefault(packId).Discount);
                    loaded.OnViewClosed += () => OnDeactivated?.Invoke();
                },
                missing: () => OnDeactivated?.Invoke()
            );
    }

    private void Show(IPacksShopView shown, string[] packsIds)
    {
        isForGivenPacks = packsIds.Length > 0;
        // Given ids go through GetPack, which also returns packs that are still locked; ids it
        // can't resolve give null and are dropped by OfType. Without ids only the unlocked packs
        // are shown.
        IPack[] packs = isForGivenPacks ? [.. packsIds.Select(packsProvider.GetPack).OfType<IPack>()] : [.. packsProvider.unlockedPacks];
        shownIds.Clear();
        shownIds.AddRange(packs.Select(static pack => pack.id));
        second = default; // the times are written at once
        shown.FillWith([.. packs.Select(pack => packInfoFactory.GetInfoFor(pack, sales.GetValueOrDefault(pack.id).Discount))]);
        shown.Open();
        foreach (IPack pack in packs)
            packsProvider.SetPackInfoWatched(pack.id);
        // Told once, after all shown packs are marked, so listeners that ask hasUnwatchedPacks get
        // the new answer.
        TellAmount();
    }

    private void TellAmount() => OnUnwatchedPacksAmountChanged?.Invoke();

    private void PackUnlocked(IPack pack) => TellAmount();

    private void PackApplied(string packId, bool locked)
    {
        // The flag is true when the pack has no purchases left. A pack that can be bought again
        // stays in the window.
        if (locked && window.view is not null)
        {
            window.view.RemovePack(packId);
            // A window opened for given packs closes as soon as one of them is used up. The full
            // window stays until the last is gone: of three packs, two remain on display.
            if (shownIds.Remove(packId) && (isForGivenPacks || shownIds.Count == 0))
                window.view.Close();
        }
        TellAmount();
    }

    private void SaleTimeChanged(int gameTime)
    {
        // Without sales the second isn't advanced at all.
        if (sales.Count == 0 || !second.MovesTo(gameTime))
            return;
        // A copy is walked, because ended sales are removed from the dictionary inside the loop.
        foreach ((string packId, (_, int end)) in sales.ToArray())
        {
            // The view gets the time left, not the end: an end of 500 at time 498 gives 2. At 500
            // it gets 0, and the sale ends in the same pass.
            window.view?.SetSaleEndTime(packId, end - gameTime);
            if (end > gameTime)
                continue;
            sales.Remove(packId);
            // Discount 0 brings back the usual price. A pack that the provider doesn't return is
            // left as it is.
            if (packsProvider.GetPack(packId) is { } pack)
                window.view?.Update(packInfoFactory.GetInfoFor(pack, 0));
        }
    }
}
