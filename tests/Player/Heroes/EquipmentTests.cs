/*
 * Checks how equipment is collected, upgraded, sold and worn, mostly through the repositories of a
 * windowless game and once through a repository built by hand. xUnit creates a new instance of the
 * class for each test case, so copies, levels and event handlers from one test can't reach
 * another. The tests change state through a repository or directly in a storage, and then read it
 * back from the live item and hero objects.
 */
using Viruzurive.Core.Device;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Definitions;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;

namespace Viruzurive.Tests.Player.Heroes;

public sealed class EquipmentTests : IDisposable
{
    private readonly FreshFolder folder = new();
    private readonly WindowlessGame game;

    public EquipmentTests()
    {
        game = new(folder.path, 1_700_000_000);
    }

    private IInventoryRepository things => game.Get<IInventoryRepository>();

    /// <summary>
    /// The game works in the folder, so it has to end before the folder does.
    /// </summary>
    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void Copies_that_no_level_can_use_are_sold()
    {
        IInventory helmet = things.GetInventory("NEST_HELMET")!; // its levels take 2 and 4 copies
        List<string> heard = [];
        things.OnInventorySold += (_, income) => heard.Add($"sold for {income.GetCurrencyAmount("res1")}");
        things.OnInventoryReceived += () => heard.Add("new");
        things.OnInventoryUpgraded += (_, info) => heard.Add($"level {info.level}");
        Assert.Equal((false, 6), (helmet.received, helmet.maxAllowedAmount));
        // Only 2 + 4 = 6 copies are still of use, so 2 of the 8 are sold at 30 each, which makes
        // the 60 heard below.
        things.IncreaseInventoryQuantity(helmet.id, 8);
        Assert.Equal((6, true), (helmet.quantity, things.CanUpgradeInventory(helmet.id)));
        things.UpgradeInventory(helmet.id);
        Assert.Equal((4, 2, 4), (helmet.quantity, helmet.currentLevel, helmet.maxAllowedAmount));
        // This takes the last 4 copies. With no level left, the next amount reads -1 and there is
        // no more room, so the single copy added afterwards is sold at once for 30.
        things.UpgradeInventory(helmet.id);
        Assert.Equal((0, -1, false), (helmet.quantity, helmet.nextLevelAmount, things.CanUpgradeInventory(helmet.id)));
        things.IncreaseInventoryQuantity(helmet.id, 1);
        Assert.Equal(["new", "sold for 60", "level 2", "level 3", "sold for 30"], heard);
    }

    [Fact]
    public void There_is_room_for_all_copies_that_levels_still_take()
    {
        IInventoryStorage storage = game.Get<IInventoryStorage>();
        Inventory boot = new Inventory.Builder()
            .WithId("BOOT")
            .WithStorage(storage)
            .WithLevels([.. ((int[])[0, 2, 5, 10]).Select(static copies => new Level(copies))])
            .Build();
        InventoryRepository shelf = new(storage, new Viruzurive.PlayerView.Analytics.DefaultAnalyticsTracker());
        shelf.AddInventory(boot);
        shelf.SetRaritySalePrice(boot.rarity, UniversalIncome.Of("res1", 10));
        int sold = 0;
        shelf.OnInventorySold += (_, income) => sold += income.GetCurrencyAmount("res1");
        Assert.Equal(17, boot.maxAllowedAmount);
        // The levels after the first take 2 + 5 + 10 = 17 copies. 14 + 4 = 18 is one too many, and
        // that one brings 10.
        shelf.IncreaseInventoryQuantity("BOOT", 14);
        shelf.IncreaseInventoryQuantity("BOOT", 4);
        Assert.Equal((17, 10), (boot.quantity, sold));
        // At level 3 only the last level's 10 copies are still to come, and the item sees the new
        // level through the shared storage.
        storage.SetInventoryLevel("BOOT", 3);
        Assert.Equal(10, boot.maxAllowedAmount);
    }

    [Fact]
    public void What_a_hero_wears_counts_and_what_no_longer_exists_doesnt()
    {
        IHero wren = game.Get<IHeroesRepository>().GetHeroBy("WREN")!;
        wren.currentLevel = 20;
        IInventory worn = things
            .availableInventories.Select(id => things.GetInventory(id)!)
            .First(thing => thing.type == wren.GetSlotTypeAt(0) && thing.bonuses.mightBonus > 0);
        int before = wren.GetMight(true);
        wren.SetInventoryAt(0, worn);
        Assert.Equal((before + worn.bonuses.mightBonus, before, "WREN"), (wren.GetMight(true), wren.GetMight(false), worn.userId));
        // The slot now names an item that the repository doesn't know. It reads as empty and gives
        // no might, yet the stored id has to survive the reading.
        game.Get<IHeroesStorage>().SetInventory("WREN", 0, "LOST_IN_AN_UPDATE");
        Assert.Equal((null, before), (wren.GetInventoryAt(0), wren.GetMight(true)));
        Assert.Equal("LOST_IN_AN_UPDATE", game.Get<IHeroesStorage>().GetInventory("WREN", 0));
    }

    [Fact]
    public void A_thing_says_from_which_level_it_can_be_worn_and_then_by_whom()
    {
        IInterpreter interpreter = game.Get<IInterpreter>();
        string people = interpreter.Translate(game.Get<IHeroKindredsRepository>().GetKindredBy("FEAT")!.nameId);
        // The pattern wants the level, 4, before the translated name of the kindred.
        Assert.Matches($"4.+{people}", things.GetInventory("BEE_VEIL")!.GetLimitsString());
    }

    private sealed record Level(int unlockInventoriesAmount) : IInventoryLevel
    {
        public IBill? unlockPrice => null;
        public IInventoryBonuses bonuses { get; } = new InventoriesConfigLoader.InventoryLevelConfig(new());
    }
}
