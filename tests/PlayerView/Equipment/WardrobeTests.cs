/*
 * Tests the player's things without drawing a window: the sorted list, who may wear what, better
 * levels and the sale of spare copies. The tests work on the repositories of one windowless game,
 * so what is given through IncreaseInventoryQuantity is what the models built over them show. When
 * the connector has to ask for a hero, it turns to FirstOfList, which answers in the player's
 * place and has to be handed over in the constructor before that.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Core.Device;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Metagame.Lessons.Everywhere;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;
using Viruzurive.PlayerView.Equipment.About;
using Viruzurive.PlayerView.Equipment.LevelUp;
using Viruzurive.PlayerView.Equipment.List;

namespace Viruzurive.Tests.PlayerView.Equipment;

public sealed class WardrobeTests : IDisposable
{
    private readonly FreshFolder folder = new();
    private readonly WindowlessGame game;
    private readonly FirstOfList heroes = new();

    public WardrobeTests()
    {
        game = new(folder.path, 1_700_000_000);
        game.Get<IInventoryConnector>().SetHeroesList(heroes);
        heroes.Repository = game.Get<IHeroesRepository>();
    }

    private IInventoryRepository things => game.Get<IInventoryRepository>();
    private IInventoryConnector connector => game.Get<IInventoryConnector>();
    private IHero wren => game.Get<IHeroesRepository>().GetHeroBy("WREN")!;

    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void The_list_is_sorted_sifted_and_compared_with_what_is_worn()
    {
        Give("ROYAL_RAKE", "TOLL_BAR", "MINT_HAMMER", "KINGS_SIGNET", "CANDLE_HAT");
        for (int i = 0; i < 2; i++)
            things.IncreaseInventoryQuantity("TOLL_BAR", 1);
        things.UpgradeInventory("TOLL_BAR");
        InventoriesModel list = MakeList();
        list.ShowAvailableInventories();
        Assert.Equal(["TOLL_BAR", "MINT_HAMMER", "KINGS_SIGNET", "CANDLE_HAT", "ROYAL_RAKE"], Shown(list));
        // Slots add up and rarity narrows: weapons and rings stay, and of these only what is
        // mythical. Applying the same filter again takes it off, which leaves four things, all but
        // the hat.
        list.ApplyFilter(InventorySlotId.Weapon);
        list.ApplyFilter(InventorySlotId.Ring);
        list.ApplyFilter(InventoryRarity.Mythical);
        Assert.Equal(["MINT_HAMMER"], Shown(list));
        list.ApplyFilter(InventoryRarity.Mythical);
        // The events are counted past the filters: the hidden hat is among them, which makes 5.
        Assert.Equal((4, 5), (list.inventoriesTotal, list.eventsTotal));
        list.MoveForeground();
        things.SetInventoryInfoWatched("CANDLE_HAT", true);
        Assert.Equal(4, list.eventsTotal); // the others have been seen, but not read about

        wren.currentLevel = 20;
        connector.AttachInventory("ROYAL_RAKE", wren, 0);
        // For a named hero the list keeps to the slot and leaves out what she already wears, here
        // the rake; the filters of other slots are locked.
        list.ShowAvailableInventories(InventorySlotId.Weapon, wren);
        Assert.Equal(["TOLL_BAR", "MINT_HAMMER"], Shown(list));
        Assert.Equal(FilterStatus.Locked, list.GetFiltersInfo().GetFilterStatus(InventorySlotId.Ring));
        string bar = list.GetInventoryInfoAt(0).summary;
        // The bar gives no might and the rake in her hand gives 1, so the difference is shown in
        // red, with a true minus sign and not a hyphen.
        Assert.Contains("<sprite name=\"might\">0 <color=#B3261E>\u22121</color>", bar);
        Assert.Matches("<sprite name=\"attack\">\\d+% <color=#2E7D32>\\+", bar);
    }

    [Fact]
    public void A_thing_goes_to_the_first_who_can_wear_it()
    {
        Give("MINT_HAMMER", "ROYAL_RAKE");
        Assert.False(connector.HasHeroesToAttach("MINT_HAMMER")); // from level 15
        wren.currentLevel = 20;
        Assert.True(connector.HasHeroesToAttach("MINT_HAMMER"));
        // Switched off, the connector finds nobody, although Wren could wear the hammer; switched
        // on, it finds her again. The word may be written with a capital or without.
        new AllowInventoryAttachToMultipleHeroesTask(game.services, "False").HandleUserActions();
        Assert.False(connector.HasHeroesToAttach("MINT_HAMMER"));
        new AllowInventoryAttachToMultipleHeroesTask(game.services, "true").HandleUserActions();
        int attached = 0;
        // No hero is named here, so FirstOfList picks the first that the connector's filter lets
        // through, and the callback reports it once.
        connector.AttachInventory("MINT_HAMMER", () => attached++);
        Assert.Equal(("MINT_HAMMER", "WREN", 1), (wren.GetInventoryAt(0)?.id, things.GetInventory("MINT_HAMMER")!.userId, attached));
        Assert.False(connector.HasHeroesToAttach("MINT_HAMMER"));
        Assert.False(connector.HasHeroesToAttach("ROYAL_RAKE")); // her only hand for it is full, and nobody else is far enough
        // With hero and slot named there is no choice to make, and what was in the hand is taken
        // off: the hammer belongs to nobody afterwards.
        connector.AttachInventory("ROYAL_RAKE", wren, 0);
        Assert.Equal("", things.GetInventory("MINT_HAMMER")!.userId);
        heroes.Release();
        Assert.False(connector.HasHeroesToAttach("MINT_HAMMER"));
    }

    [Fact]
    public void A_better_level_costs_copies_and_its_price()
    {
        InventoryInfoModel about = new InventoryInfoModel.Builder()
            .With(things)
            .With(game.Get<ICurrencyRepository>())
            .With(game.Get<IInterpreter>())
            .With(connector)
            .With(game.Get<IHeroesRepository>())
            .Build();
        // Ask speaks only to the model; this object is the one that was given the payment
        // transaction, so it has to exist before the first attempt and is released after the last.
        InventoryLevelUp levelUp = new(about, game.Get<IInGamePaymentTransaction>(), things, game.Get<IAnalyticsTracker>());
        IInventory hat = things.GetInventory("NEST_HELMET")!;
        ICurrencyRepository wallet = game.Get<ICurrencyRepository>();
        string currency = hat.nextLevelPrice!.currenciesNames.First();
        int price = hat.nextLevelPrice.GetCurrencyAmount(currency),
            before = wallet.GetCurrencyAmount(wallet.GetCurrencyId(currency));
        Ask();
        Assert.Equal(1, hat.currentLevel); // copies are missing
        things.IncreaseInventoryQuantity(hat.id, 3);
        Ask();
        Assert.Equal((2, 1, before - price), (hat.currentLevel, hat.quantity, wallet.GetCurrencyAmount(wallet.GetCurrencyId(currency))));
        things.IncreaseInventoryQuantity(hat.id, 3);
        // Spends exactly what is left, so the next attempt finds an empty wallet: level 2 stays,
        // and so do the 1 + 3 = 4 copies.
        wallet.PayBill(UniversalBill.Of(currency, before - price));
        Ask();
        Assert.Equal((2, 4), (hat.currentLevel, hat.quantity));
        levelUp.Release();

        // ShowInfoFor comes first, since UpgradeInventory takes no argument and works on the thing
        // that is shown.
        void Ask()
        {
            about.ShowInfoFor(hat, true, true, AttachInventoryPolicy.None);
            about.UpgradeInventory();
        }
    }

    [Fact]
    public void Sales_are_paid_at_once_and_told_together()
    {
        IInventoriesSaleHandler sale = game.Get<IInventoriesSaleHandler>();
        ICurrencyRepository wallet = game.Get<ICurrencyRepository>();
        int silver = wallet.GetCurrencyAmount("res1"),
            told = game.dialogs.messages.Count,
            closed = 0;
        sale.ShowInventoriesExtraSale(() => closed++);
        things.IncreaseInventoryQuantity("NEST_HELMET", 7); // six can be used
        things.IncreaseInventoryQuantity("NEST_HELMET", 2);
        // Of 7 + 2 = 9 copies six can be used, which leaves 3 to sell; 90 silver makes 30 for
        // each. The money is there before anything is told.
        Assert.Equal((silver + 90, told), (wallet.GetCurrencyAmount("res1"), game.dialogs.messages.Count));
        sale.ShowInventoriesExtraSale(() => closed++);
        sale.ShowInventoriesExtraSale(() => closed++);
        // The first of the two calls tells of both sales in one message, the second has nothing
        // left to tell. The callback runs either way, which makes three with the call before the
        // sales.
        Assert.Equal((told + 1, 3), (game.dialogs.messages.Count, closed));
        Assert.Contains("90 <sprite", game.dialogs.messages[^1]);
        Assert.EndsWith($": {game.Get<IInterpreter>().Translate(things.GetInventory("NEST_HELMET")!.nameId)}.", game.dialogs.messages[^1]);

        // Nothing is told of a chest that hasn't opened yet.
        things.IncreaseInventoryQuantity("NEST_HELMET", 1);
        // While the flag is set the callback still runs, but the message is held back; the first
        // call after it is cleared tells of the sale.
        sale.waitsForChest = true;
        sale.ShowInventoriesExtraSale(() => closed++);
        Assert.Equal((told + 1, 4), (game.dialogs.messages.Count, closed));
        sale.waitsForChest = false;
        sale.ShowInventoriesExtraSale(() => closed++);
        Assert.Equal((told + 2, 5), (game.dialogs.messages.Count, closed));
    }

    private void Give(params string[] ids)
    {
        foreach (string id in ids)
            things.IncreaseInventoryQuantity(id, 1);
    }

    private InventoriesModel MakeList() =>
        new InventoriesModel.Builder()
            .With(game.Get<IInventoryInfoProvider>())
            .With(things)
            .With(game.Get<IHeroesRepository>())
            .With(game.Get<ICurrencyRepository>())
            .With(game.Get<IInterpreter>())
            .With(game.Get<IMessageDialog>())
            .With(connector)
            .Build();

    private static IEnumerable<string> Shown(InventoriesModel list) =>
        Enumerable.Range(0, list.inventoriesTotal).Select(i => list.GetInventoryInfoAt(i).inventoryId);

    /// <summary>A list of heroes in which the player always takes the first one.</summary>
    private sealed class FirstOfList : IHeroesList
    {
        public event Action? OnReleased;

        public IHeroesRepository? Repository { get; set; }

        /// <summary>
        /// Answers at once, before Activate returns. First throws if the filter lets nobody
        /// through, so a test needs a fitting hero before it attaches a thing without naming one.
        /// </summary>
        public void Activate(
            string headerId,
            IHeroesFilter filter,
            IHeroesHealthProvider? healthProvider,
            Action<string>? selectedCallback
        ) => selectedCallback?.Invoke(filter.Select(Repository!).First());

        public void Release() => OnReleased?.Invoke();
    }
}
