/*
 * Shows the choice between kinds of saves just as its prefab and Show leave it, with no data set.
 */
using Viruzurive.Engine.Stages;
using Viruzurive.PlayerView.Profile.Cloud;

namespace Viruzurive.Gallery.Pages.Windows;

public sealed class SaveTypePage : WindowPage
{
    public override string name => "save-type";

    protected override void Open(Stage stage, Transform canvas) =>
        Make<ISaveTypeSelectorView>(stage, "Metagame/UI/Widgets/SaveTypeSelectorView", canvas).Show();
}
