/*
 * Makes the view that asks about continuing a game and shows it at once, with no data filled in.
 */
using Viruzurive.Engine.Stages;
using Viruzurive.PlayerView.Profile.Cloud;

namespace Viruzurive.Gallery.Pages.Windows;

public sealed class ContinueGamePage : WindowPage
{
    public override string name => "continue-game";

    protected override void Open(Stage stage, Transform canvas) =>
        Make<IContinueGameRequestView>(stage, "Metagame/UI/Widgets/ContinueGameRequestView", canvas).Show();
}
