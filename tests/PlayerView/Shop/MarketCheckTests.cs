/*
 * Spoils the market's content in one place at a time and checks that MarketCheck names the fault.
 * Each case gives a file, a piece of its text, what to put there instead and a part of the
 * expected message. The change is made in a folder of the test's own.
 */
using Viruzurive.Common.Content;
using Viruzurive.PlayerView.Shop.Checks;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.PlayerView.Shop;

public sealed class MarketCheckTests
{
    /// <summary>
    /// The numbers in the messages follow from the change. A discount of 2 strikes out 11 x 2 = 22,
    /// where 11 x 1.364 gives the 15 that the chest costs elsewhere. Two res4 for 15 res1 instead
    /// of one double what comes back, from about .67 to 1.33, and anything over 1 would be a gain
    /// without end.
    /// </summary>
    [Theory]
    [InlineData(
        "Packs",
        "\"profit\": \"X5\"",
        "\"profit\": \"X6\"",
        "ID_FIRE_PACK: is 5.09 times as good as gold for the same price, and its seal says 6."
    )]
    [InlineData(
        "Offers",
        "\"gold:11\", \"discount\": 1.364",
        "\"gold:11\", \"discount\": 2",
        "IRON_CHESTS: strikes out 22, and it costs 15 elsewhere."
    )]
    [InlineData(
        "Offers",
        "\"productFakeAmount\": 145",
        "\"productFakeAmount\": 100",
        "PLANKS: says that one gets 100 elsewhere, and it is 145."
    )]
    [InlineData(
        "ChestsDiscounts",
        "\"discountPrice\": 68",
        "\"discountPrice\": 90",
        "GOLD_CHEST: costs 90 gold, which is less than nowhere."
    )]
    [InlineData(
        "ResourcesExchangeRates",
        "\"spendResourceAmount\": 15, \"receiveResourceId\": \"res4\", \"receiveResourceAmount\": 1}",
        "\"spendResourceAmount\": 15, \"receiveResourceId\": \"res4\", \"receiveResourceAmount\": 2}",
        "res1 for res4: gives back 1.33 of what it takes"
    )]
    [InlineData(
        "Packs",
        "\"storeProductIndex\": 16",
        "\"storeProductIndex\": 19",
        "ID_EARTH_PACK: has the number 19 in the store, and so has ID_FIRE_PACK"
    )]
    [InlineData(
        "Packs",
        "\"storeProductIndex\": 16",
        "\"storeProductIndex\": 12",
        "ID_EARTH_PACK: has the number 12 in the store, and so has the guild's membership"
    )]
    [InlineData(
        "Packs",
        "\"storeProductIndex\": 16",
        "\"storeProductIndex\": 38",
        "ID_EARTH_PACK: has the number 38 in the store, which is something else at a lower price"
    )]
    [InlineData(
        "CoinsPacks",
        "\"paymentInfo\": \"4\"",
        "\"paymentInfo\": \"5\"",
        "GOLD_CART: has the number 5 in the store, and so has GOLD_BARROW"
    )]
    [InlineData(
        "Offers",
        "\"paymentInfo\": \"8\"",
        "\"paymentInfo\": \"7\"",
        "SILVER_CHESTS: has the number 7 in the store, and so has IRON_CHESTS"
    )]
    [InlineData("Offers", "\"paymentInfo\": \"8\"", "\"paymentInfo\": \"99\"", "the price of SILVER_CHESTS is \"99\"")]
    [InlineData("Packs", "\"productId\": \"BEE_VEIL\"", "\"productId\": \"BEE\"", "can't be reckoned up")]
    public void What_is_not_true_in_the_market_is_named(string file, string sound, string nonsense, string fault)
    {
        using FreshFolder folder = new();
        file = $"Metagame/Shop/{file}.json";
        string text = File.ReadAllText(ContentFolder.Find().PathOf(file));
        // Replacing text that isn't there would change nothing and leave the content sound. When
        // the content is edited, this fails first and shows that the case has to follow it.
        Assert.Contains(sound, text);
        ContentReport report = new(new ChangedContent(folder.path, file, text.Replace(sound, nonsense)).Folder);
        new MarketCheck().Run(report);
        // One change may cause several faults, so it is enough that one of them contains the text.
        // The others are listed if none does.
        Assert.True(report.Faults.Any(told => told.ToString().Contains(fault)), string.Join('\n', report.Faults));
    }
}
