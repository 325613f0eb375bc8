/*
 * Checks that purchase confirmations wait for one another in a running game. Several are requested
 * at once, another message pushes in, and the test then closes box after box with Enter, noting
 * each text.
 */
using Viruzurive.Engine.Input;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Player.Shop;
using Viruzurive.Tests.Game.Start;
using Viruzurive.Tests.Metagame.City;

namespace Viruzurive.Tests.PlayerView.Shop.Payments;

public sealed class PurchaseConfirmationTests
{
    /// <summary>The message box holds one text at a time.</summary>
    [Fact]
    public void Each_of_several_purchases_is_confirmed()
    {
        using FreshFolder folder = new();
        using GameStage game = HousesTests.Open(folder.path);
        IPurchaseConfirmation confirmation = game.Services.Require<IPurchaseConfirmation>();
        IWidgetsStatusProvider widgets = game.Services.Require<IWidgetsStatusProvider>();
        game.RunUntil(() => widgets.topWidget is CityBuilderView);
        confirmation.Show("Soup", "");
        confirmation.Show("Bread", "Still warm.");
        game.Services.Require<IMessageDialog>().ShowMessage("No pepper", null); // the answer to a click takes the first one's place
        List<string> read = [];
        // A frame runs before each look, so that a closed box can give way to the next.
        for (game.Run(1); widgets.topWidget is MessageDialog box; game.Run(1))
        {
            // The longest label is taken for the message, as the box has other labels too.
            read.Add(box.sceneObject.FindAll<Label>().Select(static label => label.text).MaxBy(static text => text.Length)!);
            // Requested while a box is open, this one must queue behind Soup and Bread.
            if (read.Count == 1)
                confirmation.Show("Salt", "");
            game.Stage.Press(Key.Enter);
        }
        string[] expected = ["No pepper", "Soup", "Bread", "Salt"];
        Assert.Equal(expected, read.Select(text => expected.Single(text.Contains)));
    }
}
