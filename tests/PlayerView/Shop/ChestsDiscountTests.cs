/*
 * Plays the chest stall without a window to check its discount: a purchase that leaves too little
 * gold for a second chest makes that chest cheaper for three days, at most once in seven. The
 * constructor gives each test its own folder and game, already in town, and time passes only by
 * the game's clock. Buy fills the purse so that an exact rest remains, and that rest decides
 * whether a discount starts.
 */
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Player.Chests;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.Shop.Discounts;

namespace Viruzurive.Tests.PlayerView.Shop;

public sealed class ChestsDiscountTests : IDisposable
{
    private const int Start = 1_700_000_000,
        Day = 86400;
    private const string Gold = "res2";

    private readonly FreshFolder folder = new();
    private readonly WindowlessGame game;

    public ChestsDiscountTests()
    {
        game = new(folder.path, Start);
        game.Get<IHeroesStorage>().SetHeroLevel("WREN", 200);
        game.EnterTown();
    }

    private IChestsShopModel market => game.Get<IChestsShopModel>();
    private IChestsDiscount discount => game.Get<IChestsDiscount>();

    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
    }

    /// <summary>A gold chest costs 90, and 68 for three days after one was bought.</summary>
    [Fact]
    public void Who_has_to_save_for_a_second_chest_gets_it_for_less()
    {
        // The rest is measured against the reduced price: 68 left still pays for a chest at 68, so
        // nothing starts, while 67 left is one short and starts it.
        Buy("GOLD_CHEST", goldLeft: 68);
        Assert.False(discount.activated); // he could buy it at once
        Buy("GOLD_CHEST", goldLeft: 67);
        Assert.True(discount.activated);
        Assert.Equal((68, 90), (InfoOf("GOLD_CHEST").price, InfoOf("GOLD_CHEST").oldPrice));

        game.clock.Pass(3 * Day - 1);
        game.EnterTown(); // as after a battle
        Assert.Equal(68, InfoOf("GOLD_CHEST").price);
        // No gold is left here either, but the discount on the gold chest has one second to run,
        // so the iron chest stays at its full 15.
        Buy("IRON_CHEST", goldLeft: 0); // one at a time
        Assert.Equal(15, InfoOf("IRON_CHEST").price);
        game.clock.Pass(1);
        Assert.Equal((90, 0), (InfoOf("GOLD_CHEST").price, InfoOf("GOLD_CHEST").oldPrice));

        // The week counts from the start of the discount: three days of it and four more, less a
        // second, are still too early, and the next second is not.
        game.clock.Pass(4 * Day - 1);
        Buy("IRON_CHEST", goldLeft: 0);
        Assert.False(discount.activated); // once a week
        game.clock.Pass(1);
        Buy("IRON_CHEST", goldLeft: 0);
        Assert.Equal(11, InfoOf("IRON_CHEST").price);
        // InfoOf gives 11 now, so the purse holds 11 and is empty afterwards. Using the discount
        // ends it, and the empty purse starts no other.
        Buy("IRON_CHEST", goldLeft: 0);
        Assert.False(discount.activated); // that was it
    }

    [Fact]
    public void Whoever_takes_the_cheaper_chest_is_asked_once()
    {
        Buy("GOLD_CHEST", goldLeft: 0);
        game.Get<ICurrencyRepository>().AddIncome(UniversalIncome.Of("gold", 70), notify: true, playSound: false);
        // The purchase may have left messages of its own, and only those of the offer are to be
        // counted.
        game.dialogs.messages.Clear();
        discount.ShowActiveDiscount();
        // 70 less the reduced price of 68 leaves 2.
        Assert.Equal(2, game.Get<ICurrencyRepository>().GetCurrencyAmount("gold"));
        Assert.Single(game.dialogs.messages);
    }

    [Fact]
    public void Who_lacks_the_gold_for_it_is_led_to_the_stall()
    {
        Buy("GOLD_CHEST", goldLeft: 0);
        game.dialogs.messages.Clear();
        discount.ShowActiveDiscount();
        Assert.Contains("default/ID_RES2_DESCRIPTION", game.dialogs.messages[1]); // where gold comes from
        Assert.Contains("default/ID_RESOURCES_LACK_WARNING", game.dialogs.messages[1]);
    }

    [Fact]
    public void A_question_that_outlived_the_discount_sells_nothing()
    {
        Buy("GOLD_CHEST", goldLeft: 0);
        // There is plenty of gold, so only the time that has run out can stop the sale.
        SetGold(200);
        // This runs while the question is open and takes the clock to the end of the three days
        // before the answer counts.
        game.dialogs.meanwhile = () => game.clock.Pass(3 * Day);
        discount.ShowActiveDiscount();
        Assert.Equal((200, "default/ID_OFFER_OVER"), (game.Get<ICurrencyRepository>().GetCurrencyAmount(Gold), game.dialogs.messages[^1]));
    }

    [Fact]
    public void A_chest_that_the_game_no_longer_has_keeps_no_other_away()
    {
        game.Get<IChestsDiscountStorage>().SetActiveChestsDiscount("CHEST_OF_YORE", Start);
        game.EnterTown();
        Assert.False(discount.activated);
        game.clock.Pass(7 * Day);
        Buy("GOLD_CHEST", goldLeft: 0);
        Assert.True(discount.activated);
    }

    private IPremiumChestInfo InfoOf(string chestId) =>
        Enumerable.Range(0, market.premiumChestsTotal).Select(market.GetPremiumChestInfo).First(chest => chest.id == chestId);

    /// <summary>
    /// Pays whatever the chest costs at the moment, discount included. The check at the end proves
    /// that the chest was sold and at that price, so no test needs to look again.
    /// </summary>
    private void Buy(string chestId, int goldLeft)
    {
        SetGold(InfoOf(chestId).price + goldLeft);
        market.OpenChest(chestId);
        Assert.Equal(goldLeft, game.Get<ICurrencyRepository>().GetCurrencyAmount(Gold));
    }

    /// <summary>
    /// Adds the difference to what is there, which is negative when the purse holds more: from 67
    /// to 15 it adds -52.
    /// </summary>
    private void SetGold(int amount) =>
        game.Get<ICurrencyRepository>()
            .AddIncome(
                UniversalIncome.Of(Gold, amount - game.Get<ICurrencyRepository>().GetCurrencyAmount(Gold)),
                notify: true,
                playSound: false
            );
}
