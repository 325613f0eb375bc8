/*
 * Shows the message dialog with the text for a missing internet connection, looked up by its id.
 */
using Viruzurive.Engine.Stages;

namespace Viruzurive.Gallery.Pages.Windows;

public sealed class MessageDialogPage : WindowPage
{
    public override string name => "dialog-message";

    protected override void Open(Stage stage, Transform canvas) =>
        Make<IMessageDialog>(stage, "Metagame/UI/Dialogs/MessageDialog", canvas).ShowMessageId("default/ID_NO_INTERNET_CONNECTION", null);
}
