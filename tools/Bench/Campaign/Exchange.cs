using Viruzurive.Metagame.City.Build;
using Viruzurive.Player.City;
using Viruzurive.Player.Money;
using Viruzurive.Player.Storehouse;
using Viruzurive.Player.Warmode;

namespace Viruzurive.Bench.Campaign;

/// <summary>Swaps what he can spare for what his next house wants: whole batches, and only what the store holds.</summary>
internal static class Exchange
{
    private sealed record Rates(Rate[] exchangeRates);
    private sealed record Rate(string spendResourceId, int spendResourceAmount, string receiveResourceId, int receiveResourceAmount);

    private const double Important = 4;

    private static readonly Rate[] rates = Stalls.Read<Rates>("exchange", "ResourcesExchangeRates")?.exchangeRates ?? [];

    public static void Swap(Player player)
    {
        if (rates.Length == 0 || !Gifts.IsOpen(player, CityBuilderAction.Shop) || player.game.Get<IWarmodeStorage>().currentChapter == 0) return;
        IBuildActionModel model = player.game.Get<IBuildActionModel>();
        ICityBuilding[] wanted = [.. Building.Open(player.game, model).Where(house => Building.Rank(player.game, house) < Important && model.GetRefusal(house) is null && !model.HasEnoughResourcesFor(house))
            .OrderBy(house => Building.Rank(player.game, house))];
        if (wanted.Any(house => TrySwapFor(player, house))) Building.Go(player);
    }

    private static bool TrySwapFor(Player player, ICityBuilding house)
    {
        ICurrencyRepository purse = player.game.Get<ICurrencyRepository>();
        string name = house.nextGradeLevelUnlockPrice.currenciesNames.First(), id = purse.GetCurrencyId(name);
        int missing = house.nextGradeLevelUnlockPrice.GetCurrencyAmount(name) - purse.GetCurrencyAmount(id);
        bool comesTomorrow = player.diary.Evenings.Count > 0 && missing <= player.diary.Evenings[^1].Income.GetValueOrDefault(id) / 2;
        if (comesTomorrow) return false;
        // What he wants even more, he goes on saving for. Of the rest he gives what he has most of, measured by what it fetches.
        Dictionary<string, int> saved = Building.SavedFor(player.game, Building.Rank(player.game, house));
        (Rate? rate, int batches, double times) = rates.Where(rate => rate.receiveResourceId == id)
            .Select(rate => (Rate: rate, Batches: (missing + rate.receiveResourceAmount - 1) / rate.receiveResourceAmount))
            .Select(swap => (swap.Rate, swap.Batches, Times: (purse.GetCurrencyAmount(swap.Rate.spendResourceId) - saved.GetValueOrDefault(swap.Rate.spendResourceId)) / (double)(swap.Batches * swap.Rate.spendResourceAmount)))
            .MaxBy(swap => swap.Times);
        if (rate is null || times < 1) return false;
        UniversalIncome income = new();
        income.AddCurrency(id, batches * rate.receiveResourceAmount);
        if (!player.game.Get<IResourcesCollector>().CanFullyCollect(income)) return false;
        UniversalBill bill = new();
        bill.AddCurrency(purse.GetCurrencyName(rate.spendResourceId), batches * rate.spendResourceAmount);
        purse.AddIncome(income, true, true);
        purse.PayBill(bill);
        player.diary.Note($"{batches * rate.spendResourceAmount} {bill.currenciesNames.First()} -> {batches * rate.receiveResourceAmount} {name}");
        player.Spend(.3);
        return true;
    }
}
