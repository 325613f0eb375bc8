using Viruzurive.Core.Device.Alerts;
using Viruzurive.Engine.Stages;

namespace Viruzurive.Gallery.Pages;

/// <summary>The message that is shown when no other part of the game is loaded yet.</summary>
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
