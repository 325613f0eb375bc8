/*
 * Builds the gallery page of a won chest on a stage that doesn't draw, then follows the pointer
 * through it: over an item to read its tooltip, and with a click beside the items to put the chest
 * away. The services come from the GameRunner that the page has set up. CurrentBattle is static,
 * so it is cleared after the test.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Hud.Results;
using Viruzurive.Common.Content;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Windows.Touch;
using Viruzurive.Engine.Stages;
using Viruzurive.Gallery;
using Viruzurive.Game.Start;
using Viruzurive.Player.Chests;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.PlayerView.Chests.Opening;

namespace Viruzurive.Tests.Metagame.BattleSetup;

public sealed class WonChestTests : IDisposable
{
    /// <summary>The battle still runs. The next game on this thread must not find it.</summary>
    public void Dispose()
    {
        CurrentBattle.SetMatch(null);
        CurrentBattle.SetInjection(null);
    }

    [Fact]
    public void A_won_chest_opens_on_the_field_and_says_what_its_things_do()
    {
        Localization.table = new TextSheets(ContentFolder.Find());
        using Stage stage = new() { draws = false };
        GalleryPages.Find("won-chest")!.Build(stage); // the chest has been clicked
        IGameServicesProvider services = stage.world.scenes.Find<GameRunner>()!.servicesProvider;
        // Checked before any time passes: the chest is off the pending list as soon as it is
        // clicked, not when its opening has been watched.
        Assert.Equal(0, services.Require<ILootboxesRepository>().pendingLootboxesTotal);
        stage.Run(6, framesPerSecond: 20);

        // Only an inventory item will do, since its itemId is looked up in the inventory
        // repository below.
        LootboxItemPanel panel = stage
            .world.scenes.FindAll<LootboxItemPanel>()
            .First(panel => panel.itemType == LootboxItemType.Inventory && panel.sceneObject.activeInHierarchy);
        IInventory thing = services.Require<IInventoryRepository>().GetInventory(panel.itemId)!;
        stage.Move(panel.frame.rectangle.worldMiddle);
        stage.Run(1, framesPerSecond: 20);
        Assert.Equal(thing.TellBonuses(), TooltipWidget.current!.tooltip.text);

        stage.Click(new Vector2(100, 100));
        stage.Run(1, framesPerSecond: 20);
        WonChest chest = stage.world.scenes.FindAll<WonChest>().Single(chest => chest.chest.sceneObject.activeInHierarchy);
        Assert.False(chest.hint.active);
        Assert.NotNull(SceneManager.Context); // the result waits for a click of its own
    }
}
