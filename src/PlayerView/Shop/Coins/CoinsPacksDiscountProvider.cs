/*
 * Decides which gold bonus is in force and until when. Triggers make a discount raise OnActivated,
 * Consider compares it with the running one, and the winner's id and start are written to
 * shopStorage. The end time, the bonus and hasActiveDiscount are worked out from these two values
 * on each call, so nothing has to be reset when a discount runs out. The loading operation builds
 * the provider from the configuration and registers it for the other services.
 */
using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.Shop.Coins;

/// <summary>
/// Runs one discount at a time. A better one replaces it, and so does an equal one that lasts longer. Its time begins when the store
/// opens again, so that the player can use it.
/// </summary>
public sealed class CoinsPacksDiscountProvider(IShopStorage shopStorage, IClock clock, IMarketPriceProvider marketPriceProvider)
    : ListeningObject,
        ICoinsPacksDiscountProvider
{
    private readonly Dictionary<string, ICoinsPacksDiscount> discounts = new(StringComparer.Ordinal);

    public event Action? OnDiscountActivated;

    public bool hasActiveDiscount => clock.gameTime < activeDiscountEndTime;
    /// <summary>
    /// The lookup can't miss while a discount is active, because an unknown id gives the end time
    /// 0. The neutral factor 1 lets callers multiply without a check.
    /// </summary>
    public int activeDiscountBonus => hasActiveDiscount ? discounts[shopStorage.activeCoinsPacksDiscount].bonus : 1;

    public int activeDiscountEndTime
    {
        get
        {
            // Without a store, gold can't be bought, so there is nothing to multiply.
            if (
                !discounts.TryGetValue(shopStorage.activeCoinsPacksDiscount, out ICoinsPacksDiscount? active)
                || marketPriceProvider.GetMarketPrice(MarketProducts.PILE_OF_GOLD_PRODUCT).Length == 0
            )
                return 0;
            return shopStorage.coinsPacksDiscountStartTime + active.duration;
        }
    }

    /// <summary>
    /// Each id can be added once; a second time throws. The provider takes over the discount and
    /// releases it with itself.
    /// </summary>
    public void AddDiscount(ICoinsPacksDiscount discount)
    {
        discounts.Add(discount.id, discount);
        Listen(() => discount.OnActivated += Consider, () => discount.OnActivated -= Consider);
    }

    protected override void Released()
    {
        foreach (ICoinsPacksDiscount discount in discounts.Values)
            discount.Release();
    }

    private void Consider(string discountId)
    {
        // At 1000 with 30 seconds to wait, the start is 1030, so a discount of 3600 seconds ends
        // at 4630. The bonus counts as active before the start too, as only the end is tested.
        int start = clock.gameTime + marketPriceProvider.secondsToWait;
        if (hasActiveDiscount)
        {
            ICoinsPacksDiscount active = discounts[shopStorage.activeCoinsPacksDiscount],
                next = discounts[discountId];
            // A running bonus of 2 until 5000 stays when another 2 would end at 4630. A bonus of 3
            // takes over even if it ends earlier.
            if (next.bonus < active.bonus || next.bonus == active.bonus && activeDiscountEndTime >= start + next.duration)
                return;
        }
        (shopStorage.activeCoinsPacksDiscount, shopStorage.coinsPacksDiscountStartTime) = (discountId, start);
        // Raised after both values are stored, since listeners read the new end time right away.
        OnDiscountActivated?.Invoke();
    }
}

public sealed class CoinsPacksDiscountsLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        DiscountTriggerBuilder triggers = new(servicesProvider.Require<ISeller>());
        CoinsPacksDiscountProvider provider = new(
            servicesProvider.Require<IShopStorage>(),
            servicesProvider.Require<IClock>(),
            servicesProvider.Require<IMarketPriceProvider>()
        );
        ICoinsPacksDiscountsConfig config = servicesProvider.Require<IConfigsRepository>().GetConfig<ICoinsPacksDiscountsConfig>("")!;
        for (int i = 0; i < config.discountsTotal; i++)
            Add(config.GetDiscountSettingsAt(i));
        // Registered after the discounts are added, so whoever requests the provider finds them in
        // place.
        servicesProvider.Register(provider, GameData.Metagame);
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;

        void Add(ICoinsPacksDiscountSettings discount)
        {
            // Caught for each discount separately, so an unreadable trigger costs just that one.
            // The trigger is built before AddDiscount is called, so nothing half-finished is left
            // in the provider.
            try
            {
                provider.AddDiscount(
                    new CoinsPacksDiscount(
                        discount.discountId,
                        discount.discountBonus,
                        discount.discountDuration,
                        triggers.Build(discount.discountTriggerConfig)
                    )
                );
            }
            catch (ContentException fault)
            {
                Log.Error($"CoinsPacksDiscountsLoadingOperation.Perform ~ {discount.discountId} never begins", fault);
            }
        }
    }
}
