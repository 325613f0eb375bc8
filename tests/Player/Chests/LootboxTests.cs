using Viruzurive.Common.Chance;
using Viruzurive.Common.Content;
using Viruzurive.Core.Device;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Player.Chests;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Pictures;

namespace Viruzurive.Tests.Player.Chests;

public sealed class LootboxTests
{
    private const int Openings = 100_000;

    public static TheoryData<string> chests => [.. Boxes().simpleLootboxes.Select(box => box.id)];

    [Theory]
    [MemberData(nameof(chests))]
    public void Things_come_as_often_as_their_weights_say(string id)
    {
        SimpleLootboxSettings settings = Boxes().simpleLootboxes.Single(box => box.id == id);
        Counter counter = new();
        SimpleLootbox chest = new(settings with { itemsSlotsTotal = 1 }, counter, new IntRandom(new RandomGenerator(5)));
        for (int i = 0; i < Openings; i++)
            chest.Open();
        float whole = settings.itemsSettings.Sum(item => item.selectionProbability);
        foreach (LootboxItemSettings item in settings.itemsSettings)
            Assert.Equal(item.selectionProbability / whole, counter.drawn[item.id] / (float)Openings, .01f);
        Assert.InRange(counter.drawn.Values.Min(), 1, Openings);
    }

    [Fact]
    public void One_chest_never_holds_the_same_thing_twice()
    {
        SimpleLootboxSettings settings = Boxes().simpleLootboxes.Last();
        Counter counter = new();
        SimpleLootbox chest = new(
            settings with
            {
                itemsSlotsTotal = settings.itemsSettings.Length,
            },
            counter,
            new IntRandom(new RandomGenerator(5))
        );
        chest.Open();
        Assert.All(counter.drawn.Values, times => Assert.Equal(1, times));
        chest = new(settings with { itemsSlotsTotal = settings.itemsSettings.Length + 1 }, counter, new IntRandom(new RandomGenerator(5)));
        Assert.Throws<ArgumentException>(chest.Open);
        Assert.Equal(settings.itemsSettings.Length, counter.given);
    }

    /// <summary>Nothing in a chest is only sold while something else in it is of use.</summary>
    [Fact]
    public void What_would_only_be_sold_comes_when_nothing_else_is_left()
    {
        const string Wanted = "KINGS_SIGNET";
        using FreshFolder folder = new();
        using WindowlessGame game = new(folder.path, gameTime: 1_700_000_000);
        IInventoryRepository things = game.Get<IInventoryRepository>();
        ILootbox chest = game.Get<ILootboxesRepository>().GetLootbox("WOOD_CHEST");
        foreach (string id in chest.contentInfo.possibleInventoriesIds.Where(id => id != Wanted))
            things.IncreaseInventoryQuantity(id, things.GetInventory(id)!.maxAllowedAmount);
        for (int copies = things.GetInventory(Wanted)!.maxAllowedAmount; copies > 0; copies--)
            Assert.Equal(Wanted, chest.Open().items.Single().id);
        HashSet<string> sold = [.. Enumerable.Range(0, 30).Select(_ => chest.Open().items.Single().id)];
        Assert.True(sold.Count > 1);
    }

    /// <summary>On the first evening a chest full of things from level 14 on is an empty chest.</summary>
    [Fact]
    public void What_is_in_a_chest_can_be_worn_before_long()
    {
        using FreshFolder folder = new();
        using WindowlessGame game = new(folder.path, gameTime: 1_700_000_000);
        IHeroesRepository heroes = game.Get<IHeroesRepository>();
        int[] latest = [0, 0];
        for (int i = 0; i < 10; i++)
            foreach ((int place, ILootboxItemInfo item) in game.Get<ILootboxesRepository>().OpenLootbox("IRON_CHEST").items.Index())
                latest[place] = Math.Max(
                    latest[place],
                    game.Get<IInventoryRepository>().GetInventory(item.id)!.FindWearingLevel(heroes) ?? 0
                );
        Assert.True(latest is [<= 3, <= 8], string.Join(' ', latest));
    }

    [Fact]
    public void However_many_chests_wait_none_is_lost()
    {
        const int Chests = 1200;
        using FreshFolder folder = new();
        using (WindowlessGame game = new(folder.path, gameTime: 1_700_000_000))
            for (int i = 0; i < Chests; i++)
                game.Get<ILootboxesRepository>().AddPendingLootbox("IRON_CHEST");
        using WindowlessGame again = new(folder.path, gameTime: 1_700_000_000);
        Assert.Equal(Chests, again.Get<ILootboxesRepository>().pendingLootboxesTotal);
    }

    private static LootboxesParametersConfig Boxes() =>
        StrictJson.ReadFile<LootboxesParametersConfig>(ContentFolder.Find().PathOf("Metagame/Lootboxes.json"));

    private sealed class Counter : ILootboxItemFactory
    {
        public readonly Dictionary<string, int> drawn = [];
        public int given;

        public ILootboxItem CreateItem(ILootboxItemConfig lootboxItemConfig)
        {
            drawn[lootboxItemConfig.id] = drawn.GetValueOrDefault(lootboxItemConfig.id) + 1;
            return new Item(lootboxItemConfig, this);
        }
    }

    private sealed class Item(ILootboxItemConfig config, Counter counter) : LootboxItem(config.id, config.type, 1)
    {
        public override ILootboxItemRenderer lootboxItemPortrait { get; } = new SpriteLootboxItemRenderer(null, null);

        public override void AddToUser() => counter.given++;
    }
}
