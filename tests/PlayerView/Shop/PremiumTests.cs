/*
 * Checks when a subscriber's daily share is paid and what makes a player a subscriber, in a
 * windowless game whose clock is moved by hand. xUnit builds a new instance for each case, so each
 * one starts with a fresh folder and a clock at Midnight. The first test writes zone, expiry and
 * last income into the storages and asks the game's own subscription; the second builds a
 * PremiumSubscription itself, so that it can change the store's answer between two payments.
 */
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Storage;
using Viruzurive.PlayerView.Shop.Premium;

namespace Viruzurive.Tests.PlayerView.Shop;

public sealed class PremiumTests : IDisposable
{
    /// <summary>
    /// Midnight is a multiple of 86400, hence 00:00 UTC, and Turn is 04:00 UTC. A zone shifts the
    /// boundary the other way: at -5 hours it falls at 09:00 UTC, which is Turn + 5 * Hour.
    /// </summary>
    private const int Midnight = 1_800_057_600,
        Hour = 3600,
        Day = 24 * Hour,
        Turn = Midnight + 4 * Hour;

    private readonly FreshFolder folder = new();
    private readonly WindowlessGame game;

    public PremiumTests() => game = new(folder.path, Midnight);

    private IShopStorage shop => game.Get<IShopStorage>();

    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
    }

    /// <summary>
    /// A subscriber's day begins at four in the morning, in his own time zone. If he takes his share shortly before that, he gets the next
    /// one soon after.
    /// </summary>
    [Theory]
    [InlineData(0, Turn - 1, Turn, false)]
    [InlineData(0, Turn - 1, Turn + 1, true)]
    [InlineData(0, Turn, Turn + Day, false)]
    [InlineData(0, Turn, Turn + Day + 1, true)]
    [InlineData(-5 * Hour, Turn, Turn + 5 * Hour + 1, true)]
    [InlineData(9 * Hour, Turn, Turn + 15 * Hour, false)]
    [InlineData(9 * Hour, Turn, Turn + 15 * Hour + 1, true)]
    [InlineData(0, Turn + 900 * Day, Turn + 2 * Hour, false)]
    public void A_share_comes_every_morning(int zone, int taken, int now, bool isDue)
    {
        game.Get<ISystemInfoStorage>().timezoneOffset = zone;
        // The expiry is set to now itself, so a subscription must still pay in the very second in
        // which it runs out.
        game.clock.Pass(now - game.clock.gameTime);
        (shop.subscriptionExpiredDate, shop.lastPremiumSubscriptionIncomeTakeTime) = (now, taken);
        IPremiumSubscription subscription = game.Get<IPremiumSubscription>();
        ICurrencyRepository purse = game.Get<ICurrencyRepository>();
        (int silver, int gold) = (purse.GetCurrencyAmount("res1"), purse.GetCurrencyAmount("res2"));
        // The callback has to come both times, paid or not, but the second check must not pay
        // again: a due share adds 1000 and 5, not 2000 and 10.
        for (int check = 0; check < 2; check++)
        {
            bool isTold = false;
            subscription.CheckIncomeTime(() => isTold = true);
            Assert.True(isTold);
        }
        Assert.Equal(
            isDue ? (silver + 1000, gold + 5) : (silver, gold),
            (purse.GetCurrencyAmount("res1"), purse.GetCurrencyAmount("res2"))
        );
    }

    /// <summary>Only the store decides whether the player is a subscriber.</summary>
    [Fact]
    public void A_payment_without_a_subscription_changes_nothing()
    {
        // The lambda reads this variable whenever it is called, so a later assignment changes the
        // answer for the subscription that already exists.
        SubscriptionState? known = null;
        PremiumSubscription subscription = new(
            game.services,
            game.Get<IConfigsRepository>().GetConfig<IPremiumSubscriptionConfig>("")!,
            () => known
        );
        Assert.Equal((false, -1), (subscription.activated, subscription.GetUnlockTime()));
        subscription.OnProductBought(MarketProducts.BATTLE_PASS);
        Assert.False(subscription.activated);
        known = new(trialCompleted: true, game.clock.gameTime + 30 * Day);
        // The product is the same as before; what differs is the store's answer. The purchase
        // total of 1 shows that the first payment was not counted.
        subscription.OnProductBought(MarketProducts.BATTLE_PASS);
        Assert.Equal(
            (true, false, 0, 1),
            (
                subscription.activated,
                subscription.trialSubscriptionPeriodAvailable,
                subscription.GetUnlockTime(),
                shop.GetPurchasedInappTotal("Premium")
            )
        );
        subscription.ResetPremiumChestTime();
        Assert.Equal(4 * Hour, subscription.GetUnlockTime());
    }
}
