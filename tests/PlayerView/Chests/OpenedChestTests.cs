/*
 * Opens a chest in a staged game and follows what lies on top of the town until a message about
 * spare copies appears. The helmets given beforehand are more than can be used, so there is
 * something to tell. RunUntil looks at the top widget again and again and presses Enter on the
 * opening view, while the list of widgets seen shows what came before the message.
 */
using Viruzurive.Engine.Input;
using Viruzurive.Player.Chests;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.PlayerView.Chests.Opening;
using Viruzurive.Tests.Game.Start;
using Viruzurive.Tests.Metagame;
using Viruzurive.Tests.Metagame.City;

namespace Viruzurive.Tests.PlayerView.Chests;

public sealed class OpenedChestTests
{
    [Fact]
    public void What_spare_copies_brought_is_told_after_the_chest_that_held_them()
    {
        using FreshFolder folder = new();
        using GameStage game = HousesTests.Open(folder.path);
        IWidgetsStatusProvider widgets = game.Services.Require<IWidgetsStatusProvider>();
        List<Type?> seen = []; // on top of the town
        game.Services.Require<IInventoryRepository>().IncreaseInventoryQuantity("NEST_HELMET", 50);
        game.Services.Require<ILootboxOpenAnimation>()
            .ShowAnimation(game.Services.Require<ILootboxesRepository>().OpenLootbox("IRON_CHEST"));
        game.RunUntil(
            () =>
            {
                Type? top = widgets.topWidget?.GetType();
                // A widget is noted when it changes, not at each look; a bare town at the start
                // adds nothing, as LastOrDefault of an empty list is null too.
                if (top != seen.LastOrDefault())
                    seen.Add(top);
                if (top == typeof(LootboxOpenAnimationView))
                    game.Stage.Press(Key.Enter);
                return top == typeof(MessageDialog);
            },
            10
        );
        Assert.Contains(typeof(LootboxOpenAnimationView), seen);
        game.Run(.3f);
        game.Stage.Press(Key.Enter); // he is still on his way through the chest
        // The extra Enter must not have dismissed the message.
        Assert.IsType<MessageDialog>(game.Top(.5f));
    }
}
