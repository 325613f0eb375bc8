/*
 * Shows the wait dialog, which gets the key of its text and not the words.
 */
using Viruzurive.Engine.Stages;

namespace Viruzurive.Gallery.Pages.Windows;

public sealed class WaitDialogPage : WindowPage
{
    public override string name => "dialog-wait";

    protected override void Open(Stage stage, Transform canvas) =>
        Make<IWaitDialog>(stage, "Metagame/UI/Dialogs/WaitDialog", canvas).OpenWith("samples/ID_WAIT");
}
