/*
 * Builds the game's equipment from its own config and atlas, so that a page can show real things
 * without a profile. Create fills the repository, and FromChest turns one of its things into the
 * content of an opened chest.
 */
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Stages;
using Viruzurive.Player.Chests;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Pictures;

namespace Viruzurive.Gallery.Pages.Windows;

/// <summary>The game's equipment for pages without a profile.</summary>
internal static class SampleThings
{
    public static InventoryRepository Create(Stage stage)
    {
        // There is no storage and no tracker behind it, so use the repository only to look things
        // up.
        InventoryRepository things = new(storage: null!, analyticsTracker: null!);
        foreach (
            InventoryParameters thing in stage.world.resources.Load<InventoriesParametersConfig>("Metagame/Heroes/Inventories")!.inventories
        )
            things.AddInventory(
                new Inventory.Builder()
                    .WithId(thing.id)
                    .WithRarity(thing.rarity)
                    .WithType(thing.type)
                    .WithNameId(thing.nameId)
                    .WithStoryId(thing.storyId)
                    .WithResource(
                        new SpriteInventoryResource(Picture(thing.renderResourceName), Picture(thing.rarity.ToString().ToUpperInvariant()))
                    )
                    .Build()
            );
        return things;

        // The invariant upper case keeps a rarity's file name the same under each system language.
        Sprite? Picture(string name) => stage.world.resources.Load<Sprite>("Atlas/Inventories/" + name);
    }

    /// <summary>
    /// The id must be in the repository, because the result of the lookup is used without a check.
    /// </summary>
    public static ILootboxItemInfo FromChest(this IInventoriesContainer things, string id, int amount) =>
        new OpenedLootbox.LootboxItemInfo(
            LootboxItemType.Inventory,
            id,
            amount,
            things.GetInventory(id)!.renderResource.ToLootboxItemRenderer()
        );
}
