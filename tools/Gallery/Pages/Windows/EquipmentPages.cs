/*
 * Shows windows about equipment for a player with plenty of it. Prepare stores a town of level 40
 * in the preferences; Play, which is sealed, gives money, hands out the pieces and then calls
 * Open. There each derived page sets up its hero or piece and brings up its window, and Play lets
 * it run for a moment afterwards.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Engine.Stages;
using Viruzurive.Gallery.Pages.City;
using Viruzurive.Game.Platform;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.PlayerView.Equipment.List;

namespace Viruzurive.Gallery.Pages.Windows;

/// <summary>A window about equipment, for a player who has found every piece, some of them more than once.</summary>
public abstract class EquipmentPage(string pageName) : PursePage(pageName)
{
    protected static IInventoryRepository things => services.Require<IInventoryRepository>();

    protected override void Prepare(GamePlatform platform) =>
        platform.preferences.SetText("collection_buildings", TownPage.SaveFor(cityLevel: 40));

    protected sealed override void Play(Stage stage)
    {
        Give(90_000, 500);
        int copies = 0;
        // The counter spreads the cases over the pieces: the amount added runs from 0 to 6 and
        // starts again, each third piece gets level 2 and each fourth stays unwatched. The twelfth
        // gets 11 % 7 = 4 copies, level 2 and is unwatched.
        foreach (string id in things.availableInventories)
        {
            things.IncreaseInventoryQuantity(id, copies++ % 7);
            if (copies % 3 == 0)
                services.Require<IInventoryStorage>().SetInventoryLevel(id, 2);
            things.SetInventoryInfoWatched(id, copies % 4 != 0);
        }
        stage.Run(.5f);
        Open(stage);
        stage.Run(.6f);
    }

    protected abstract void Open(Stage stage);

    /// <summary>
    /// Changes only the level, not the experience, and returns the same hero, so that the call can
    /// stand inside another one.
    /// </summary>
    protected static IHero Raise(string heroId, int level)
    {
        IHero hero = services.Require<IHeroesRepository>().GetHeroBy(heroId)!;
        hero.currentLevel = level;
        return hero;
    }
}

public sealed class ThingsPage() : EquipmentPage("things")
{
    protected override void Open(Stage stage)
    {
        services.Require<IInventoryConnector>().AttachInventory("MINT_HAMMER", Raise("WREN", 20), 0);
        services.Require<IInventoriesList>().ShowAvailableInventories();
    }
}

/// <summary>The list of equipment that a hero could wear instead of her own. Better values are green, worse ones red.</summary>
public sealed class ThingsForHeroPage() : EquipmentPage("things-for-hero")
{
    protected override void Open(Stage stage)
    {
        IHero wren = Raise("WREN", 20);
        services.Require<IInventoryConnector>().AttachInventory("ROYAL_RAKE", wren, 0);
        services.Require<IInventorySelector>().ShowAvailableInventories(InventorySlotId.Weapon, wren);
        stage.Run(.5f);
        // Inactive panels are left out, because a click at their place wouldn't choose them. The
        // second of the rest is taken, so at least two weapons must be on the list.
        InventoryPanel second = services
            .Require<InventoriesView>()
            .sceneObject.FindAll<InventoryPanel>()
            .Where(static panel => panel.sceneObject.active)
            .ElementAt(1);
        stage.Click(second.sceneObject.rectangle.worldMiddle);
    }
}

public sealed class ThingPage() : EquipmentPage("thing")
{
    protected override void Open(Stage stage)
    {
        Raise("WREN", 20);
        // What Play gave depends on the piece's place in its loop and may be 0, so six more make
        // sure that there are copies.
        things.IncreaseInventoryQuantity("MINT_HAMMER", 6);
        services
            .Require<IInventoryInfoProvider>()
            .ShowInfoFor(
                things.GetInventory("MINT_HAMMER")!,
                allowUpgrade: true,
                forUserCharacter: true,
                AttachInventoryPolicy.MultipleHero
            );
    }
}

public sealed class ImprovedThingPage() : EquipmentPage("thing-improved")
{
    protected override void Open(Stage stage)
    {
        // The copies have to be there before the upgrade. No window is asked for here: what
        // appears comes from the upgrade itself.
        things.IncreaseInventoryQuantity("FISHING_CROWN", 6);
        things.UpgradeInventory("FISHING_CROWN");
    }
}
