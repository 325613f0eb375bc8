using Viruzurive.Metagame.City.Build;
using Viruzurive.Player.City;
using Viruzurive.Player.Money;
using Viruzurive.PlayerView.Shop.Exchange;

namespace Viruzurive.Bench.Campaign;

/// <summary>Swaps what he can spare for what his next house wants: whole batches, and only what the store holds.</summary>
internal static class Exchange
{
    private const double Important = 4;

    public static void Swap(Player player)
    {
        if (!Gifts.IsOpen(player, CityBuilderAction.Shop) || !player.game.Get<IResourcesShopModel>().shopUnlocked) return;
        IBuildActionModel model = player.game.Get<IBuildActionModel>();
        ICityBuilding[] wanted = [.. Building.Open(player.game, model).Where(house => Building.Rank(player.game, house) < Important && model.GetRefusal(house) is null && !model.HasEnoughResourcesFor(house))
            .OrderBy(house => Building.Rank(player.game, house))];
        if (wanted.Any(house => TrySwapFor(player, house))) Building.Go(player);
    }

    private static bool TrySwapFor(Player player, ICityBuilding house)
    {
        IResourcesShopModel scales = player.game.Get<IResourcesShopModel>();
        ICurrencyRepository purse = player.game.Get<ICurrencyRepository>();
        string name = house.nextGradeLevelUnlockPrice.currenciesNames.First(), id = purse.GetCurrencyId(name);
        int missing = house.nextGradeLevelUnlockPrice.GetCurrencyAmount(name) - purse.GetCurrencyAmount(id);
        bool comesTomorrow = player.diary.Evenings.Count > 0 && missing <= player.diary.Evenings[^1].Income.GetValueOrDefault(id) / 2;
        if (comesTomorrow) return false;
        // What he wants even more, he goes on saving for. Of the rest he gives what he has most of, measured by what it fetches.
        Dictionary<string, int> saved = Building.SavedFor(player.game, Building.Rank(player.game, house));
        var swaps =
            from thing in Enumerable.Range(0, scales.resourcesTotal).Select(scales.GetAvailableResourceInfoAt)
            from rate in scales.GetExchangeRatesFor(thing.resourceId)
            where rate.resourceId == id
            let batches = (missing + rate.amountReceive - 1) / rate.amountReceive
            select (Given: thing.resourceId, Batches: batches, Times: (thing.resourceAmount - saved.GetValueOrDefault(thing.resourceId)) / (double)(batches * rate.amountSpend));
        (string? given, int count, double times) = swaps.MaxBy(static swap => swap.Times);
        if (given is null || times < 1 || !scales.TryExchange(given, id, count)) return false;
        (int spent, int received) = scales.GetExchangeAmounts(given, id, count);
        player.diary.Note($"{spent} {purse.GetCurrencyName(given)} -> {received} {name}");
        player.Spend(.3);
        return true;
    }
}
