/*
 * Recalculates from the market's tables what its packs, offers and discounts claim, and reports
 * the claims that don't hold. Run guards Reckon, which reads the tables into a MarketTables and
 * takes it through the checks. That object does the pricing in gold, while the weights here serve
 * only the search for profitable trades. CheckNumbers has to come before CheckSeal, since it
 * validates the store numbers that CheckSeal parses. One failed lookup ends the whole run, so the
 * checks after it report nothing.
 */
using System.Globalization;
using Viruzurive.Art.Shop;
using Viruzurive.Common.Content;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.Shop.Coins;
using Viruzurive.PlayerView.Shop.Discounts;
using Viruzurive.PlayerView.Shop.Exchange;
using Viruzurive.PlayerView.Shop.Offers;
using Viruzurive.PlayerView.Shop.Packs;
using Viruzurive.PlayerView.Shop.Vip;

namespace Viruzurive.PlayerView.Shop.Checks;

/// <summary>Checks that the market's texts are true, and that no chain of buying and selling makes a profit.</summary>
public sealed class MarketCheck : IContentCheck
{
    private const string GiftByLink = "ID_SPRING_PACK";

    /// <summary>
    /// A value for each currency and thing. If every trade loses value by these numbers, no chain of trades can make a profit, whatever the
    /// numbers are.
    /// </summary>
    private static readonly Dictionary<string, double> weights = new()
    {
        [CurrencyIds.Silver] = 1,
        [CurrencyIds.Gold] = 110,
        [CurrencyIds.Wood] = 10,
        [CurrencyIds.Ore] = 10,
        [CurrencyIds.Sulfur] = 30,
        [CurrencyIds.Mercury] = 30,
        [CurrencyIds.Orichalcum] = 40,
        [CurrencyIds.Primo] = 40,
    };

    public void Run(ContentReport report)
    {
        // KeyNotFoundException comes from dictionary lookups, InvalidOperationException from
        // First, Min or Max without a match, ArgumentException from a repeated id in ToDictionary,
        // and ContentException from a malformed price or store number.
        try
        {
            Reckon(report);
        }
        catch (Exception broken) when (broken is KeyNotFoundException or InvalidOperationException or ArgumentException or ContentException)
        {
            // The content names something that doesn't exist, so nothing can be calculated. Another check reports which id is wrong.
            report.Fault("Metagame/Shop", "", $"what things are worth can't be reckoned up: {broken.Message}");
        }
    }

    private static void Reckon(ContentReport report)
    {
        if (MarketTables.Read(report) is not { } market)
            return;
        CheckNumbers(report, market);
        foreach (PackParameters pack in market.packs)
        {
            CheckSeal(pack, market, reason => report.Fault(MarketTables.Packs, pack.id, reason));
            if (!ParcelPictures.Names.Contains(pack.type.ToString()))
                report.Fault(MarketTables.Packs, pack.id, $"has no picture: none is drawn for {pack.type}.");
        }
        // Pairs neighbours: A, B, C gives (A, B) and (B, C). Worth may stay equal or fall along
        // the row, but not rise.
        foreach ((PackParameters before, PackParameters next) in market.packs.Zip(market.packs.Skip(1)))
            if (WorthOf(next, market) > WorthOf(before, market))
                report.Fault(MarketTables.Packs, next.id, $"is worth more than {before.id}, and stands behind it in the row.");
        if (market.packs.All(static pack => pack.id != GiftByLink))
            report.Fault(MarketTables.Packs, "packs", $"lack {GiftByLink}, which is given to whoever comes by its link.");
        foreach ((string offer, OfferProductParameters product) in market.offered)
            if (product.paymentType == PaymentType.InGameCurrency)
                CheckOffer(product, market, reason => report.Fault(MarketTables.Offers, offer, reason));
        // A discount needs an ordinary price in gold above its own: against 100 gold, 99 passes
        // and 100 is reported. A chest without an ordinary price is reported too.
        foreach (ChestDiscountSettings discount in market.discounts)
            if (
                !market.ordinaryPrices.TryGetValue(discount.chestId, out Money usual)
                || usual.Currency != CurrencyIds.Gold
                || usual.Amount <= discount.discountPrice
            )
                report.Fault(MarketTables.Discounts, discount.chestId, $"costs {discount.discountPrice} gold, which is less than nowhere.");
        CheckTrades(report, market);
    }

    /// <summary>The store only knows numbers: whoever sells something under one delivers all that is bought under it.</summary>
    private static void CheckNumbers(ContentReport report, MarketTables market)
    {
        // Maps a store number to its first owner. These two are claimed beforehand, so a table
        // entry with either number is reported as a clash.
        Dictionary<int, string> owners = new()
        {
            [MarketProducts.ARENA_ENTRANCE] = "the climb of the tower",
            [MarketProducts.BATTLE_PASS] = "the guild's membership",
        };
        // A number for which FindDiscount is above zero is reported and not entered. Otherwise
        // TryAdd keeps the first owner: if two entries share a number, the second is reported and
        // names the first.
        foreach ((string file, string id, int number) in market.ListNumbers())
            if (MarketProducts.FindDiscount(MarketProducts.productsList[number]) > 0)
                report.Fault(file, id, $"has the number {number} in the store, which is something else at a lower price.");
            else if (!owners.TryAdd(number, id))
                report.Fault(
                    file,
                    id,
                    $"has the number {number} in the store, and so has {owners[number]}: who buys one may get the other."
                );
    }

    /// <summary>
    /// Compares the pack's worth with the most gold that its price in dollars buys directly. A pack
    /// worth 3400 against 1000 gold is 3.4 times as good, so its seal has to say 3.
    /// </summary>
    private static void CheckSeal(PackParameters pack, MarketTables market, Action<string> fault)
    {
        if (pack.products.Length != 3)
        {
            fault($"has {pack.products.Length} things in it, not three.");
            return;
        }
        double worth = WorthOf(pack, market),
            dollars = MarketTables.DollarsOf(pack.storeProductIndex);
        // Takes the largest coin pack that costs no more than this pack. If none is that cheap,
        // Max throws and Run reports it.
        double gold = market
            .coins.Where(coins =>
                coins.paymentType == PaymentType.RealMoney
                && MarketTables.DollarsOf(int.Parse(coins.paymentInfo, CultureInfo.InvariantCulture)) <= dollars
            )
            .Max(static coins => coins.amount);
        // The seal is the number behind profit plus two, so 1 reads as 3. The ratio is cut to a
        // whole number, and the tiny addend keeps 2.9999999999 from counting as 2.
        int seal = (int)pack.profit + 2;
        if (seal != (int)(worth / gold + 1e-9))
            fault($"is {worth / gold:0.00} times as good as gold for the same price, and its seal says {seal}.");
    }

    private static double WorthOf(PackParameters pack, MarketTables market) =>
        pack.products.Sum(product => market.InGold(product.type, product.productId, product.amount));

    private static void CheckOffer(OfferProductParameters product, MarketTables market, Action<string> fault)
    {
        Money price = market.PriceOf(product.paymentInfo);
        if (product.discount > 0)
        {
            // The usual price of one piece: the chest's ordinary price, or the best rate among
            // coin packs no larger than the offer. A bigger pack with a better rate doesn't count.
            double usual =
                product.productType == PackProductType.Lootbox
                    ? market.ordinaryPrices[product.productId].Amount
                    : market
                        .coins.Where(coins => coins.currencyId == product.productId && coins.amount <= product.productRealAmount)
                        .Min(coins => market.PriceOf(coins.paymentInfo).Amount / coins.amount);
            // The fraction is cut off, so the comparison leaves room for up to one. A price of 90
            // with a discount of 1.5 strikes out 135, which passes for a usual price from 135 to
            // 136.
            int struckOut = (int)(price.Amount * product.discount);
            usual *= product.productRealAmount;
            if (struckOut > usual + 1e-6 || struckOut < usual - 1)
                fault($"strikes out {struckOut}, and it costs {usual:0.#} elsewhere.");
        }
        // Only whole exchanges count: at 100 for 3, a price of 250 pays for two, so the claim has
        // to be 6. A missing rate makes First throw.
        if (
            product.productFakeAmount > 0
            && market.rates.First(rate => rate.spendResourceId == price.Currency && rate.receiveResourceId == product.productId)
                is var scales
            && (int)price.Amount / scales.spendResourceAmount * scales.receiveResourceAmount is var elsewhere
            && elsewhere != product.productFakeAmount
        )
            fault($"says that one gets {product.productFakeAmount} elsewhere, and it is {elsewhere}.");
    }

    /// <summary>
    /// Passes each purchase made with game currency to Trade, with the money its goods can be
    /// turned back into. Purchases for real money are skipped, as weights has no value for dollars.
    /// </summary>
    private static void CheckTrades(ContentReport report, MarketTables market)
    {
        foreach (ResourcesExchangeRateSettings rate in market.rates)
            Trade(
                MarketTables.Rates,
                $"{rate.spendResourceId} for {rate.receiveResourceId}",
                new(rate.spendResourceId, rate.spendResourceAmount),
                [new(rate.receiveResourceId, rate.receiveResourceAmount)]
            );
        foreach (CoinsPackParameters coins in market.coins)
            if (coins.paymentType == PaymentType.InGameCurrency)
                Trade(MarketTables.Coins, coins.id, market.PriceOf(coins.paymentInfo), [new(coins.currencyId, coins.amount)]);
        foreach ((string offer, OfferProductParameters product) in market.offered)
            if (product.paymentType == PaymentType.InGameCurrency)
                Trade(
                    MarketTables.Offers,
                    offer,
                    market.PriceOf(product.paymentInfo),
                    market.Resale(product.productType, product.productId, product.productRealAmount)
                );
        foreach (VipProductSettings product in market.album)
            Trade(
                MarketTables.Album,
                product.id,
                market.PriceOf(product),
                market.Resale(product.productType, product.productId, product.productAmount)
            );
        foreach (Player.Chests.PremiumChestParameters chest in market.chests)
            Trade(MarketTables.Chests, chest.id, market.ordinaryPrices[chest.id], market.Resale(PackProductType.Lootbox, chest.id, 1));
        // A discount may name a product of the album or a chest. For a product, its productId is
        // the box that gets opened; otherwise the id itself names the box.
        foreach (ChestDiscountSettings discount in market.discounts)
            Trade(
                MarketTables.Discounts,
                discount.chestId,
                new(CurrencyIds.Gold, discount.discountPrice),
                market.Resale(
                    PackProductType.Lootbox,
                    Array.Find(market.album, product => product.id == discount.chestId)?.productId ?? discount.chestId,
                    1
                )
            );

        void Trade(string file, string id, Money paid, IEnumerable<Money> got)
        {
            report.Count("trades", 1);
            double takes = WeightOf(paid),
                gives = got.Sum(WeightOf);
            // The proof needs a strict loss in each trade, so an even one is reported as well. One
            // gold weighs 110: 10 ore for it weigh 100 and pass, 11 ore weigh 110 and don't.
            if (gives >= takes)
                report.Fault(file, id, $"gives back {gives / takes:0.00} of what it takes: whoever does it often enough grows rich.");
        }
    }

    /// <summary>
    /// A currency without a weight throws here and ends the run, so a new one has to be entered in
    /// weights before a trade uses it.
    /// </summary>
    private static double WeightOf(Money money) => money.Amount * weights[money.Currency];
}
