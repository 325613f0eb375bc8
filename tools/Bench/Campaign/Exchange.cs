/*
 * Trades resources in the shop on a player's behalf, with at most one trade for a house per call
 * of Swap. Swap lists the houses that lack nothing but resources and lets TrySwapFor try them in
 * order of rank until one trade succeeds, after which Building.Go is called. SellWhatLiesAbout
 * turns surplus stock into silver, but only when no house is waiting. Both paths take past income
 * from the diary and trade through IResourcesShopModel.TryExchange.
 */
using Viruzurive.Metagame.City.Build;
using Viruzurive.Player.City;
using Viruzurive.Player.Money;
using Viruzurive.PlayerView.Shop.Exchange;

namespace Viruzurive.Bench.Campaign;

/// <summary>Exchanges resources that the player can spare for those that his next house needs.</summary>
internal static class Exchange
{
    /// <summary>
    /// Important is an exclusive upper bound on Building.Rank, where a lower rank comes first.
    /// DaysKept is multiplied by the average daily income to get the stock that isn't sold.
    /// </summary>
    private const double Important = 4,
        DaysKept = 3;
    private const int Week = 7,
        LeastKept = 200,
        WorthAWalk = 500;

    public static void Swap(Mayor player)
    {
        if (
            !player.habit.HasPastimes
            || !Gifts.IsOpen(player, CityBuilderAction.Shop)
            || !player.game.Get<IResourcesShopModel>().shopUnlocked
        )
            return;
        IBuildActionModel model = player.game.Get<IBuildActionModel>();
        // The list is fixed before any trade, so exchanges made while going through it can't
        // change which houses are tried.
        ICityBuilding[] wanted =
        [
            .. Building
                .Open(player.game, model)
                .Where(house =>
                    Building.Rank(player.game, house) < Important && model.GetRefusal(house) is null && !model.HasEnoughResourcesFor(house)
                )
                .OrderBy(house => Building.Rank(player.game, house)),
        ];
        // Any stops at the first house for which a trade succeeds, so later houses wait for
        // another call.
        if (wanted.Any(house => TrySwapFor(player, house)))
            Building.Go(player);
        if (wanted.Length == 0)
            SellWhatLiesAbout(player);
    }

    /// <summary>Sells resources for which the player has no use soon. The silver pays for chests.</summary>
    private static void SellWhatLiesAbout(Mayor player)
    {
        ICurrencyRepository purse = player.game.Get<ICurrencyRepository>();
        IResourcesShopModel scales = player.game.Get<IResourcesShopModel>();
        foreach (
            IAvailableResourceInfo held in Enumerable.Range(0, scales.resourcesTotal).Select(scales.GetAvailableResourceInfoAt).ToArray()
        )
        {
            if (scales.GetExchangeRatesFor(held.resourceId).FirstOrDefault(rate => rate.resourceId == CurrencyIds.Silver) is not { } rate)
                continue;
            // With an empty diary DefaultIfEmpty supplies a zero, since Average would throw on an
            // empty sequence.
            double daily = player
                .diary.Evenings.TakeLast(Week)
                .Select(evening => evening.Income.GetValueOrDefault(held.resourceId))
                .DefaultIfEmpty()
                .Average();
            // With 1000 to spare, 100 earned a day and 50 per batch, (1000 - 300 - 200) / 50 gives
            // 10 batches. If stock is below what is kept, the result isn't positive and the loop
            // is skipped.
            int batches =
                (Building.Spare(player.game, purse.GetCurrencyName(held.resourceId)) - (int)(DaysKept * daily) - LeastKept)
                / rate.amountSpend;
            // The exchange fails when the silver doesn't fit into the store, so a smaller amount is tried.
            while (batches * rate.amountReceive >= WorthAWalk && !scales.TryExchange(held.resourceId, CurrencyIds.Silver, batches))
                batches /= 2;
        }
    }

    private static bool TrySwapFor(Mayor player, ICityBuilding house)
    {
        ICurrencyRepository purse = player.game.Get<ICurrencyRepository>();
        // Only the first currency of the price is looked at.
        string name = house.nextGradeLevelUnlockPrice.currenciesNames.First(),
            wanted = purse.GetCurrencyId(name);
        int missing = house.nextGradeLevelUnlockPrice.GetCurrencyAmount(name) - purse.GetCurrencyAmount(wanted);
        // A gap that half of the last evening's income would fill isn't worth a trade: 300 missing
        // after an income of 600 is left to wait.
        bool comesTomorrow = player.diary.Evenings.Count > 0 && missing <= player.diary.Evenings[^1].Income.GetValueOrDefault(wanted) / 2;
        if (comesTomorrow)
            return false;
        // Resources that he saves for more important houses are kept. Of the rest he gives away the most valuable stock.
        Dictionary<string, int> saved = Building.SavedFor(player.game, Building.Rank(player.game, house));
        IResourcesShopModel scales = player.game.Get<IResourcesShopModel>();
        (string? given, int batches, double times) = Enumerable
            .Range(0, scales.resourcesTotal)
            .Select(i => scales.GetAvailableResourceInfoAt(i))
            .SelectMany(held =>
                scales
                    .GetExchangeRatesFor(held.resourceId)
                    .Where(rate => rate.resourceId == wanted)
                    .Select(rate =>
                    {
                        // Rounds up to whole batches: 250 missing at 100 a batch gives (250 + 99)
                        // / 100 = 3.
                        int count = (missing + rate.amountReceive - 1) / rate.amountReceive;
                        // The last item says how many times over the free stock covers the cost.
                        // With 900 held, 300 saved and a cost of 3 * 100 it is 2; below 1 the
                        // trade is refused.
                        return (
                            held.resourceId,
                            count,
                            (held.resourceAmount - saved.GetValueOrDefault(held.resourceId)) / (double)(count * rate.amountSpend)
                        );
                    })
            )
            .MaxBy(swap => swap.Item3);
        if (given is null || times < 1 || !scales.TryExchange(given, wanted, batches))
            return false;
        player.diary.Note($"{purse.GetCurrencyName(given)} -> {name}");
        player.Spend(.3);
        return true;
    }
}
