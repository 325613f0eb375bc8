/*
 * Checks the wallet and what surrounds it: notices of changed amounts, payment by name, limits of
 * stores, faster income and the handling of a lack of money. Each test case gets a new windowless
 * game, whose wallet starts with 200 silver, or res1, and 60 gold, or res2. Where a test needs
 * small limits or has to watch a shop, it builds the collector or transaction by hand around the
 * game's wallet and dialogs.
 */
using Viruzurive.Core.Device;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Storehouse;
using Viruzurive.PlayerView.Money.Payments;

namespace Viruzurive.Tests.Player.Money;

public sealed class WalletTests : IDisposable
{
    private readonly FreshFolder folder = new();
    private readonly WindowlessGame game;

    public WalletTests()
    {
        game = new(folder.path, 1_800_051_200);
    }

    private ICurrencyRepository wallet => game.Get<ICurrencyRepository>();

    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void Changes_are_told_at_once_or_together()
    {
        List<string> heard = [];
        wallet.OnCurrencyAmountChanged += (id, old, now, sound) => heard.Add($"{id} {old} {now} {sound}");
        wallet.AddIncome(UniversalIncome.Of("silver", 5), notify: false, playSound: true);
        wallet.AddIncome(UniversalIncome.Of("res1", 7), notify: false, playSound: true);
        // The name silver and the id res1 lead to the same amount: 200 + 5 + 7.
        Assert.Equal(212, wallet.GetCurrencyAmount("res1"));
        // The bill asks for more than the 60 there are. The amount stops at 0, but the full 100
        // count as spent.
        wallet.PayBill(UniversalBill.Parse("gold:100", ""));
        // The two silent incomes come out as one notice, from the amount before the first to the
        // amount after the second, and without sound although both asked for it. The second call
        // has nothing left to tell.
        wallet.NotifyCurrenciesAmountChanged();
        wallet.NotifyCurrenciesAmountChanged();
        // Gold comes first, because the payment was told at once while the silver waited.
        Assert.Equal(["res2 60 0 False", "res1 200 212 False"], heard);
        Assert.Equal(100, game.Get<IPurse>().GetSpentAmountTotal("res2"));
    }

    /// <summary>
    /// The amount can be asked for by name or id. A bill made out to an id or to an unknown
    /// currency can't be paid, and trying to pay it leaves the gold alone without an exception.
    /// </summary>
    [Theory]
    [InlineData("gold", 60, 60)]
    [InlineData("res2", 60, 0)]
    [InlineData("acorns", 0, 0)]
    public void A_currency_is_known_by_its_name_and_by_its_id_but_prices_go_by_names(string currency, int held, int paid)
    {
        Assert.Equal((held, paid > 0), (wallet.GetCurrencyAmount(currency), wallet.CanPayBill(UniversalBill.Of(currency, 60))));
        wallet.PayBill(UniversalBill.Of(currency, 60));
        Assert.Equal(60 - paid, wallet.GetCurrencyAmount("gold"));
    }

    /// <summary>The stores of a small town: 100 of wood, and no limit for gold.</summary>
    [Theory]
    [InlineData("wood", 90, 30, 10, 20, true)]
    [InlineData("wood", 70, 30, 30, 0, false)]
    [InlineData("wood", 100, 30, 0, 30, true)]
    [InlineData("res4", 120, 30, 0, 30, true)]
    [InlineData("wood", 120, 0, 0, 0, true)]
    [InlineData("gold", 5000, 30, 30, 0, false)]
    public void A_full_store_takes_what_fits_and_says_so_once(
        string currency,
        int held,
        int income,
        int accepted,
        int rejected,
        bool isTold
    )
    {
        ResourcesStorageCapacityProvider stores = new(
            game.Get<IEconomicsStorage>(),
            new EconomicsConfigLoader.EconomicsConfig(new([new("res4", 100)], [], [], []))
        );
        IResourcesCollector[] collectors =
        [
            new ResourcesCollector(wallet, null, game.Get<IInterpreter>(), stores, null, game.dialogs),
            new QuietResourcesCollector(wallet, stores),
        ];
        // An id such as res4 has no id of its own to look up, so it's used as it stands.
        string id = wallet.GetCurrencyId(currency) is { Length: > 0 } named ? named : currency;
        foreach (IResourcesCollector collector in collectors)
        {
            // Brings the amount to the starting value again, since the collector before may have
            // changed it. The difference may be negative: from 100 back to 90 it is -10.
            wallet.AddIncome(UniversalIncome.Of(id, held - wallet.GetCurrencyAmount(id)), notify: true, playSound: false);
            // The dialogs are shared by both collectors, and setting up the amount must not count
            // either.
            game.dialogs.messages.Clear();
            List<IResourcesCollectionResult> results = [];
            bool fits = collector.CanFullyCollect(UniversalIncome.Of(currency, income));
            // The same list receives both callbacks, which is why two equal results are expected.
            // The rejected part is reported and not lost silently, even by the quiet collector,
            // which only leaves out the message.
            collector.CollectResources(
                UniversalIncome.Of(currency, income),
                ignoreLimits: false,
                new DoNotShowResourceCollectionEffectConfig(),
                results.Add,
                results.Add
            );
            Assert.Equal(!isTold, fits);
            Assert.Equal(held + accepted, wallet.GetCurrencyAmount(id));
            Assert.All(results, result =>
                Assert.Equal(
                    (accepted, rejected),
                    (result.acceptedResources.GetCurrencyAmount(id), result.rejectedResources.GetCurrencyAmount(id))
                )
            );
            // Needed beside the check of the contents, which would have nothing to object to in an
            // empty list.
            Assert.Equal(2, results.Count);
            Assert.Equal(isTold && collector is ResourcesCollector ? 1 : 0, game.dialogs.messages.Count);
        }
    }

    [Fact]
    public void Several_provinces_fill_a_store_with_one_message()
    {
        ResourcesStorageCapacityProvider stores = new(
            game.Get<IEconomicsStorage>(),
            new EconomicsConfigLoader.EconomicsConfig(new([new("res4", 45)], [], [], []))
        );
        ResourcesCollector collector = new(wallet, null, game.Get<IInterpreter>(), stores, null, game.dialogs);
        int applied = 0,
            ended = 0;
        ResourceCollectionAnimationParams province = new(UniversalIncome.Of("wood", 10), new DoNotShowResourceCollectionEffectConfig(), _ =>
            applied++
        );
        // The last callback is passed once but runs once for each province, as the province's own
        // callback does. Only the message is shared by all three.
        collector.CollectResources([province, province, province], ignoreLimits: false, _ => ended++);
        Assert.Equal((55, 3, 3), (wallet.GetCurrencyAmount("res4"), applied, ended));
        Assert.Single(game.dialogs.messages);

        // The next time he reads it again.
        collector.CollectResources([province, province with { income = UniversalIncome.Of("gold", 1) }], ignoreLimits: false, null);
        Assert.Equal(2, game.dialogs.messages.Count);
    }

    [Fact]
    public void Houses_make_room_and_haste()
    {
        IResourcesStorageCapacityProvider stores = game.Get<IResourcesStorageCapacityProvider>();
        IResourcesAccelerator haste = game.Get<IResourcesAccelerator>();
        // The largest int stands for a store without limit.
        Assert.Equal(
            (300, int.MaxValue, 20),
            (stores.GetGlobalResourceLimit("res4"), stores.GetGlobalResourceLimit("res2"), stores.GetProvinceResourceLimit("res4", 20))
        );
        stores.SetLevel(["res4"], 2);
        Assert.Equal((800, 38), (stores.GetGlobalResourceLimit("res4"), stores.GetProvinceResourceLimit("res4", 20)));
        haste.SetLevel(["res4"], 2);
        // A factor belongs to a level that has an unlock time, and jumping straight to level 2
        // sets none that counts.
        Assert.Empty(haste.GetFactorsForIncome("res4")); // the first level was never built
        haste.SetLevel(["res5"], 1);
        // The first level is unlocked at the moment it is set, which is the time the game was
        // started with.
        Assert.Equal(
            (.15f, 1_800_051_200),
            haste.GetFactorsForIncome("res5").Select(level => (level.factor, level.unlockGameTime)).Single()
        );
    }

    [Fact]
    public void Only_what_is_paid_or_called_off_is_told_to_the_seller()
    {
        Shop shop = new();
        InGamePaymentMethodsProvider methods = new();
        methods.AddMethod(
            InGamePaymentMethodType.Paid,
            new PaidInGamePaymentMethod(wallet, new MetagameCurrenciesLackHandler(shop, game.dialogs, game.dialogs))
        );
        InGamePaymentTransaction transaction = new(new InGamePaymentMethodSelector(new NoWindow(), methods));
        List<IPaymentTransactionResult> results = [];
        // The first payment leaves 10 of the 60 gold, so the second can't be paid and the shop is
        // asked for res2. The third lacks a currency this shop doesn't sell. Neither of the two
        // calls back, so the list holds only the first result.
        transaction.PerformPayment(new SimpleInGamePayment(UniversalBill.Parse("gold:50", "")), results.Add);
        transaction.PerformPayment(new SimpleInGamePayment(UniversalBill.Parse("gold:50", "")), results.Add);
        transaction.PerformPayment(new SimpleInGamePayment(UniversalBill.Parse("ore:9999", "")), results.Add);
        Assert.Equal(50, Assert.Single(results).spentCurrencies!.GetCurrencyAmount("gold"));
        Assert.Equal(10, wallet.GetCurrencyAmount("res2"));
        Assert.Equal(["res2"], shop.asked);
        Assert.EndsWith("default/ID_RESOURCES_LACK_WARNING", game.dialogs.messages[0]);
        Assert.Contains("default/ID_RES5_DESCRIPTION", game.dialogs.messages[1]); // it isn't sold, so the message tells where it comes from
    }

    private sealed class NoWindow : IInGamePaymentViewLoader
    {
        /// <summary>
        /// Answers at once and without a window, so the payments are over before the test looks at
        /// them.
        /// </summary>
        public void LoadView(Action<IInGamePaymentView?> loadedCallback) => loadedCallback(null);
    }

    private sealed class Shop : ICoinsController
    {
        /// <summary>
        /// The interface demands the event, but nothing here raises it, so handlers are accepted
        /// and dropped.
        /// </summary>
        event Action ICoinsController.OnDeactivated
        {
            add { }
            remove { }
        }

        public readonly List<string> asked = [];

        /// <summary>
        /// Decides which lack leads to the shop and which only to a message.
        /// </summary>
        public bool Sells(string currencyId) => currencyId is "res1" or "res2";

        public void AddSale(string packId, int discountMultiplier, int saleEndTime) { }

        public void ClearSales() { }

        public void Activate(string currencyId) => asked.Add(currencyId);
    }
}
