/*
 * Checks the market's scales, on which one material is exchanged for another: when a lack of
 * currency points to them, and what an exchange does to the purse. The first test prepares a saved
 * game and opens it again, so the answer rests on stored progress. The second sets an exact amount
 * in the purse, tries one exchange and compares both currencies and the messages shown.
 */
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Player.City;
using Viruzurive.Player.Money;
using Viruzurive.Player.Warmode;
using Viruzurive.PlayerView.Money.Payments;
using Viruzurive.PlayerView.Shop.Exchange;

namespace Viruzurive.Tests.PlayerView.Shop;

public sealed class ScalesTests
{
    private const string Silver = "res1",
        Gold = "res2",
        Wood = "res4",
        Ore = "res5";

    /// <summary>Whoever is short of a material hears of the scales, once they stand at his market.</summary>
    [Theory]
    [InlineData(Wood, 1, true, true)]
    [InlineData(Silver, 1, true, true)]
    [InlineData(Gold, 1, true, false)]
    [InlineData(Wood, 0, true, false)]
    [InlineData(Wood, 1, false, false)]
    public void A_lack_names_the_scales_once_they_help(string currency, int chapter, bool hasMarket, bool isNamed)
    {
        using FreshFolder folder = new();
        // The first game must be disposed before the second opens the same folder. Chapter and
        // market grade reach the second one through that folder alone; grade 0 stands for a city
        // without a market.
        using (WindowlessGame before = new(folder.path, 1_700_000_000))
        {
            before.Get<IWarmodeStorage>().currentChapter = chapter;
            before.Get<ICityBuildingsStateStorage>().SetGradeFor("Market", hasMarket ? 1 : 0);
            before.EndFrame();
        }
        using WindowlessGame game = new(folder.path, 1_700_000_000);
        Assert.Equal(isNamed, CurrencyLack.IsSwapped(currency, game.services));
    }

    /// <summary>An exchange changes both currencies, or neither of them and shows the reason.</summary>
    [Theory]
    [InlineData(Silver, 30, Wood, 2, null)]
    [InlineData(Silver, 29, Wood, 2, "default/ID_RESOURCE_EXCHANGE_NO_ENOUGH_RESOURCES")]
    [InlineData(Silver, 30, Wood, 0, "default/ID_RESOURCE_EXCHANGE_NOT_AVAILABLE")]
    [InlineData(Silver, 30, Wood, -2, "default/ID_RESOURCE_EXCHANGE_NOT_AVAILABLE")]
    [InlineData(Gold, 100, Wood, 1, "default/ID_RESOURCE_EXCHANGE_NOT_AVAILABLE")]
    [InlineData(Silver, 100_000, Wood, 5000, "default/ID_RESOURCES_EXCHANGE_LIMITS_ACHIEVED")]
    [InlineData(Wood, 1000, Ore, 1, null)]
    public void Whole_batches_are_swapped_or_nothing_is(string spent, int held, string received, int batches, string? refusal)
    {
        using FreshFolder folder = new();
        using WindowlessGame game = new(folder.path, 1_700_000_000);
        ICurrencyRepository purse = game.Get<ICurrencyRepository>();
        IResourcesShopModel scales = game.Get<IResourcesShopModel>();
        // Paying away all that is there and then adding held leaves exactly held, whatever a new
        // player starts with. The limit case depends on it: 30 silver buys two batches and 29
        // doesn't, so two batches cost exactly 30.
        purse.PayBill(UniversalBill.Of(purse.GetCurrencyName(spent), purse.GetCurrencyAmount(spent)));
        purse.AddIncome(UniversalIncome.Of(spent, held), notify: true, playSound: false);
        int had = purse.GetCurrencyAmount(received);
        // Messages from preparing the purse would otherwise be counted as reasons for a refusal.
        game.dialogs.messages.Clear();

        Assert.Equal(refusal is null, scales.TryExchange(spent, received, batches));
        (int given, int got) = refusal is null ? scales.GetExchangeAmounts(spent, received, batches) : (0, 0);
        // After a refusal both amounts are 0, so the same comparison proves that neither currency
        // has moved.
        Assert.Equal((held - given, had + got), (purse.GetCurrencyAmount(spent), purse.GetCurrencyAmount(received)));
        Assert.Equal(refusal is null ? [] : [refusal], game.dialogs.messages);
        // Without this check an exchange of nothing for nothing would pass as a success.
        Assert.Equal(refusal is null, given > 0 && got > 0);
    }
}
