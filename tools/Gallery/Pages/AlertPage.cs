using Viruzurive.Core.Device.Alerts;
using Viruzurive.Engine.Stages;

namespace Viruzurive.Gallery.Pages;

/// <summary>What is seen when nothing else of the game is there yet.</summary>
public sealed class AlertPage : GalleryPage
{
    public override string name => "alert";

    public override void Build(Stage stage) =>
        NativeUI
            .CreateInstance()
            .ShowAlertDialogWithThreeButtons(
                "Storage",
                "The game can't find the storage on which it keeps its pictures and sounds. Put it back in, or go on without them.",
                "Try again",
                null,
                null,
                null
            );
}
