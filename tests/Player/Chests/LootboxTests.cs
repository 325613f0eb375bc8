/*
 * Checks what chests give, with the weights from the game's own content file, and that waiting
 * chests outlast the game. Counter stands in for the factory of things: it notes each thing that a
 * chest draws, and its items note when they are handed to the player. The random generator has a
 * fixed seed, so that each run draws the same.
 */
using Viruzurive.Common.Chance;
using Viruzurive.Common.Content;
using Viruzurive.Core.Device;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Player.Chests;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Pictures;

namespace Viruzurive.Tests.Player.Chests;

public sealed class LootboxTests
{
    /// <summary>
    /// With so many openings, a share strays by about 0.0016 at most as its standard deviation, so
    /// the allowed .01 leaves ample room.
    /// </summary>
    private const int Openings = 100_000;

    public static TheoryData<string> chests => [.. Boxes().simpleLootboxes.Select(box => box.id)];

    [Theory]
    [MemberData(nameof(chests))]
    public void Things_come_as_often_as_their_weights_say(string id)
    {
        SimpleLootboxSettings settings = Boxes().simpleLootboxes.Single(box => box.id == id);
        Counter counter = new();
        // One slot makes each opening a single draw. With more slots, the share of rare things
        // would rise above their weight, because a chest doesn't repeat a thing.
        SimpleLootbox chest = new(settings with { itemsSlotsTotal = 1 }, counter, new IntRandom(new RandomGenerator(5)));
        for (int i = 0; i < Openings; i++)
            chest.Open();
        float whole = settings.itemsSettings.Sum(item => item.selectionProbability);
        // A thing that never came has no entry, so reading it throws. The tolerance alone would
        // let a very rare one pass.
        foreach (LootboxItemSettings item in settings.itemsSettings)
            Assert.Equal(item.selectionProbability / whole, counter.drawn[item.id] / (float)Openings, .01f);
        Assert.InRange(counter.drawn.Values.Min(), 1, Openings);
    }

    [Fact]
    public void One_chest_never_holds_the_same_thing_twice()
    {
        SimpleLootboxSettings settings = Boxes().simpleLootboxes.Last();
        Counter counter = new();
        // With as many slots as there are things, each must come exactly once.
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
        // The chest with one slot too many must fail before it hands out anything, so the count is
        // still that of the first chest.
        Assert.Equal(settings.itemsSettings.Length, counter.given);
    }

    [Fact]
    public void However_many_chests_wait_none_is_lost()
    {
        const int Chests = 1200;
        using FreshFolder folder = new();
        // The first game is closed before the second opens the same folder, so the second knows
        // only what was stored there.
        using (WindowlessGame game = new(folder.path, gameTime: 1_700_000_000))
            for (int i = 0; i < Chests; i++)
                game.Get<ILootboxesRepository>().AddPendingLootbox("IRON_CHEST");
        using WindowlessGame again = new(folder.path, gameTime: 1_700_000_000);
        Assert.Equal(Chests, again.Get<ILootboxesRepository>().pendingLootboxesTotal);
    }

    [Fact]
    public void A_chest_names_the_fewest_and_the_most_copies_of_each_rarity()
    {
        // Ranges of the same rarity are merged: 3 to 5 and 1 to 2 become "1 - 5". Equal ends give
        // a single number, and a rarity without any range has no text.
        RarityTexts texts = new();
        texts.Widen(InventoryRarity.Rare, 3, 5);
        texts.Widen(InventoryRarity.Rare, 1, 2);
        texts.Widen(InventoryRarity.Epic, 2, 2);
        texts.Write(new OnlyNumbers());
        Assert.Equal((null, "1 - 5", "2"), (texts[InventoryRarity.Ordinary], texts[InventoryRarity.Rare], texts[InventoryRarity.Epic]));
    }

    private static LootboxesParametersConfig Boxes() =>
        StrictJson.ReadFile<LootboxesParametersConfig>(ContentFolder.Find().PathOf("Metagame/Lootboxes.json"));

    /// <summary>
    /// Turns every key into a bare placeholder, so that the texts hold the numbers and no words.
    /// </summary>
    private sealed class OnlyNumbers : IInterpreter
    {
        public string Translate(string key) => "{0}";
    }

    /// <summary>
    /// Drawn rises when a chest asks for a thing, given only when the thing reaches the player. The
    /// two differ if a chest fails in between.
    /// </summary>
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
