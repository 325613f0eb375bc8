/*
 * Loads the tables that the market check needs and derives prices from them. Read stops at the
 * first table that can't be read; otherwise the constructor builds the lookups, in an order that
 * matters because later ones are calculated from earlier ones. InGold then tells what a product
 * costs elsewhere, Resale what money it can be turned into, and ListNumbers which store numbers
 * are in use. Missing ids aren't handled here: the lookup throws, and the caller has to catch it.
 */
using System.Globalization;
using Viruzurive.Common.Content;
using Viruzurive.Player.Chests;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.Shop.Coins;
using Viruzurive.PlayerView.Shop.Discounts;
using Viruzurive.PlayerView.Shop.Exchange;
using Viruzurive.PlayerView.Shop.Offers;
using Viruzurive.PlayerView.Shop.Packs;
using Viruzurive.PlayerView.Shop.Vip;

namespace Viruzurive.PlayerView.Shop.Checks;

/// <summary>An amount of a currency, which is given by its id.</summary>
internal readonly record struct Money(string Currency, double Amount);

/// <summary>All that the market sells, and what it costs there at its ordinary price.</summary>
internal sealed class MarketTables
{
    public const string Packs = "Metagame/Shop/Packs.json",
        Offers = "Metagame/Shop/Offers.json",
        Coins = "Metagame/Shop/CoinsPacks.json",
        Rates = "Metagame/Shop/ResourcesExchangeRates.json",
        Album = "Metagame/Shop/Vip.json",
        Discounts = "Metagame/Shop/ChestsDiscounts.json",
        Chests = "Metagame/Shop/PremiumChests.json";

    /// <summary>
    /// Leads from a currency's name, as price texts and the album write it, to the id that Money
    /// holds.
    /// </summary>
    private readonly Dictionary<string, string> currencyIds;
    private readonly Dictionary<string, LootboxSettings> boxes;
    private readonly Dictionary<string, InventoryRarity> rarityOf;
    private readonly Dictionary<string, Money> resaleOf;
    private readonly Dictionary<InventoryRarity, double> goldForThings;

    private MarketTables(
        PacksParametersConfig packs,
        OffersParametersConfig offers,
        CoinsPacksParametersConfig coins,
        ResourcesExchangeParametersConfig rates,
        VipShopParametersConfig album,
        ChestsDiscountsParametersConfig discounts,
        PremiumChestsParametersConfig chests,
        CurrenciesParametersConfig currencies,
        LootboxesParametersConfig lootboxes,
        InventoriesParametersConfig things,
        InventoriesRaritiesParametersConfig rarities
    )
    {
        this.packs = packs.packs;
        offered =
        [
            .. offers.offers.SelectMany(static offer =>
                ((string, OfferProductParameters)[])[(offer.id, offer.product1), (offer.id, offer.product2)]
            ),
        ];
        this.coins = coins.packs;
        this.rates = rates.exchangeRates;
        this.album = album.products;
        (this.discounts, this.chests) = (discounts.discounts, [.. chests.chests.Where(static chest => chest.paymentInfo.Length > 0)]);
        currencyIds = currencies.records.ToDictionary(static record => record.name, static record => record.id);
        // Both kinds share one dictionary, because a mystic box names its inner boxes by id. An id
        // used twice, even across the two lists, throws ArgumentException.
        boxes = ((LootboxSettings[])[.. lootboxes.simpleLootboxes, .. lootboxes.mysticLootboxes]).ToDictionary(static box => box.id);
        rarityOf = things.inventories.ToDictionary(static thing => thing.id, static thing => thing.rarity);
        Dictionary<string, Money> prices = rarities.rarities.ToDictionary(
            static rarity => rarity.id,
            static rarity => new Money(rarity.saleCurrencyId, rarity.salePrice)
        );
        // A thing sells at the price of its rarity. The rarity table is searched in capitals, so a
        // rarity named Rare is looked up as RARE.
        resaleOf = rarityOf.ToDictionary(static thing => thing.Key, thing => prices[thing.Value.ToString().ToUpperInvariant()]);
        drawnThings = [.. offers.items.Select(static item => item.itemId)];
        // Needs coins and currencyIds, which PriceOf uses. Packs of 1000 for 10 and 5500 for 50
        // give 100 and 110 for one, so the result is 110. This takes coin packs paid in game
        // currency to be silver sold for gold.
        silverForGold = this
            .coins.Where(static pack => pack.paymentType == PaymentType.InGameCurrency)
            .Max(pack => pack.amount / PriceOf(pack.paymentInfo).Amount);
        ordinaryPrices = this.chests.ToDictionary(static chest => chest.id, chest => PriceOf(chest.paymentInfo));
        // Runs after the chests are entered, so where a product and a chest have the same id, the
        // album's price holds.
        foreach (VipProductSettings product in this.album)
            ordinaryPrices[product.id] = PriceOf(product);
        // Keeps the highest price per piece for each rarity in the album: 300 gold for 10 and 40
        // for 1 give 40. InGold needs rates and silverForGold, so this comes last. A rarity that
        // the album lacks gets no entry, and asking for its worth throws.
        goldForThings = this
            .album.Where(static product => product.productType == PackProductType.Inventory)
            .GroupBy(product => rarityOf[product.productId])
            .ToDictionary(static same => same.Key, same => same.Max(product => InGold(PriceOf(product)) / product.productAmount));
    }

    public PackParameters[] packs { get; }

    /// <summary>What the offers hold, each with the offer's id.</summary>
    public (string Offer, OfferProductParameters Product)[] offered { get; }
    /// <summary>
    /// For real money, paymentInfo is a store number; for game currency, it is a text that PriceOf
    /// reads.
    /// </summary>
    public CoinsPackParameters[] coins { get; }
    public ResourcesExchangeRateSettings[] rates { get; }
    public VipProductSettings[] album { get; }
    public ChestDiscountSettings[] discounts { get; }

    /// <summary>The chests that cost something.</summary>
    public PremiumChestParameters[] chests { get; }
    /// <summary>
    /// These stand in for a product with an empty id: Resale then reckons with the one that sells
    /// for the highest amount.
    /// </summary>
    public string[] drawnThings { get; }

    /// <summary>The ordinary prices, by the id of a chest or of a product of the album.</summary>
    public Dictionary<string, Money> ordinaryPrices { get; }

    /// <summary>The most silver that one gold can buy.</summary>
    public double silverForGold { get; }

    /// <returns>None if one of the tables can't be read, which has already been reported.</returns>
    public static MarketTables? Read(ContentReport report) =>
        report.Read<PacksParametersConfig>(Packs) is { } packs
        && report.Read<OffersParametersConfig>(Offers) is { } offers
        && report.Read<CoinsPacksParametersConfig>(Coins) is { } coins
        && report.Read<ResourcesExchangeParametersConfig>(Rates) is { } rates
        && report.Read<VipShopParametersConfig>(Album) is { } album
        && report.Read<ChestsDiscountsParametersConfig>(Discounts) is { } discounts
        && report.Read<PremiumChestsParametersConfig>(Chests) is { } chests
        && report.Read<CurrenciesParametersConfig>("Metagame/Currencies.json") is { } currencies
        && report.Read<LootboxesParametersConfig>("Metagame/Lootboxes.json") is { } lootboxes
        && report.Read<InventoriesParametersConfig>("Metagame/Heroes/Inventories.json") is { } things
        && report.Read<InventoriesRaritiesParametersConfig>("Metagame/Heroes/InventoriesRarities.json") is { } rarities
            ? new(packs, offers, coins, rates, album, discounts, chests, currencies, lootboxes, things, rarities)
            : null;

    /// <summary>
    /// The argument is an index in productsList. The price text is cut at the first space, so '4.99
    /// USD' gives 4.99.
    /// </summary>
    public static double DollarsOf(int storeProduct) =>
        double.Parse(MarketProducts.GetTestPrice(MarketProducts.productsList[storeProduct]).Split(' ')[0], CultureInfo.InvariantCulture);

    /// <returns>All that is sold for money, with its number in the store.</returns>
    /// <exception cref="ContentException">The store has no such number.</exception>
    public IEnumerable<(string File, string Id, int Number)> ListNumbers()
    {
        IEnumerable<(string File, string Id, string Number)> sold =
        [
            .. packs.Select(static pack => (Packs, pack.id, pack.storeProductIndex.ToString(CultureInfo.InvariantCulture))),
            .. coins
                .Where(static pack => pack.paymentType == PaymentType.RealMoney)
                .Select(static pack => (Coins, pack.id, pack.paymentInfo)),
            .. offered
                .Where(static goods => goods.Product.paymentType == PaymentType.RealMoney)
                .Select(static goods => (Offers, goods.Offer, goods.Product.paymentInfo)),
        ];
        foreach ((string file, string id, string number) in sold)
        {
            // Has to run before the number is parsed and returned, because callers use it as an
            // index in productsList. In an iterator this happens while the caller loops, so
            // earlier entries have already been handed out.
            PaymentInfo.Check(PaymentType.RealMoney, number, id);
            yield return (file, id, int.Parse(number, CultureInfo.InvariantCulture));
        }
    }

    /// <summary>
    /// Expects a currency's name, a colon and a whole number, as in 'name:50'. Fewer or more parts
    /// throw ContentException, and an unknown name throws KeyNotFoundException.
    /// </summary>
    public Money PriceOf(string price) =>
        price.Split(':') is [var currency, var amount]
            ? new(currencyIds[currency], int.Parse(amount, CultureInfo.InvariantCulture))
            : throw new ContentException($"'{price}' is no price.");

    public Money PriceOf(VipProductSettings product) => new(currencyIds[product.productPriceCurrency], product.productPrice);

    /// <summary>What the product costs elsewhere in the market, in gold.</summary>
    public double InGold(PackProductType type, string id, double amount) =>
        amount
        * type switch
        {
            PackProductType.Lootbox => InGold(ordinaryPrices[id]),
            PackProductType.Inventory => goldForThings[rarityOf[id]],
            _ => InGold(new(id, 1)),
        };

    /// <summary>
    /// Other currencies go by way of silver: if ore costs 20 silver and one gold buys 100, then 5
    /// ore are worth 5 * 20 / 100 = 1 gold.
    /// </summary>
    public double InGold(Money money) =>
        money.Amount * (money.Currency == CurrencyIds.Gold ? 1 : SilverFor(money.Currency) / silverForGold);

    /// <summary>
    /// What one unit costs by the exchange rates: 50 silver for 4 gives 12.5, and the cast to
    /// double keeps the fraction. Without a rate from silver to this currency, First throws.
    /// </summary>
    public double SilverFor(string currency) =>
        currency == CurrencyIds.Silver ? 1
        : rates.First(rate => rate.spendResourceId == CurrencyIds.Silver && rate.receiveResourceId == currency) is var rate
            ? rate.spendResourceAmount / (double)rate.receiveResourceAmount
        : 0;

    /// <summary>The money that the product can be turned into: chests hold things, and the market buys surplus things.</summary>
    public IEnumerable<Money> Resale(PackProductType type, string id, double amount) =>
        type switch
        {
            PackProductType.Lootbox => Resale(boxes[id]).Select(money => money with { Amount = money.Amount * amount }),
            PackProductType.Inventory =>
            [
                (id.Length > 0 ? resaleOf[id] : drawnThings.Select(thing => resaleOf[thing]).MaxBy(static money => money.Amount))
                    is var each
                    ? each with
                    {
                        Amount = each.Amount * amount,
                    }
                    : default,
            ],
            _ => [new(id, amount)],
        };

    private IEnumerable<Money> Resale(LootboxSettings box)
    {
        // A mystic box counts with its best inner box, the one whose amounts add up to the most,
        // and with the average of its bonus: 10 to 15 gives 12.5.
        if (box is MysticLootboxSettings mystic)
            return mystic
                .itemsSettings.Select(item => Resale(boxes[item.lootboxId]).ToArray())
                .MaxBy(static moneys => moneys.Sum(static money => money.Amount))!
                .Append(new(mystic.bonusCurrencyId, (mystic.currencyMinAmount + mystic.currencyMaxAmount) / 2d));
        SimpleLootboxSettings simple = (SimpleLootboxSettings)box;
        // Probabilities needn't add up to one, as they count in proportion to this sum: 1 and 4
        // mean 20% and 80%.
        double weights = simple.itemsSettings.Sum(static item => item.selectionProbability);
        // Gives the average proceeds of each item. At a price of 10, with 4 slots, a chance of 1
        // in 5 and 1 to 3 copies, that is 10 * 4 / 5 * 2 = 16. The price is a double and stands
        // first, so no division is cut to a whole number.
        return simple.itemsSettings.Select(item =>
            resaleOf[item.id] is var each
                ? each with
                {
                    Amount =
                        each.Amount
                        * simple.itemsSlotsTotal
                        * item.selectionProbability
                        / weights
                        * (item.minCopiesNumber + item.maxCopiesNumber)
                        / 2,
                }
                : default
        );
    }
}
