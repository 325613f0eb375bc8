/*
 * Shows the confirmation dialog with sample texts. The word to confirm with is localized here and
 * set before Show, while header and message are passed as keys.
 */
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Stages;

namespace Viruzurive.Gallery.Pages.Windows;

public sealed class ConfirmationDialogPage : WindowPage
{
    public override string name => "dialog-confirmation";

    protected override void Open(Stage stage, Transform canvas)
    {
        ConfirmationDialog dialog = Make<ConfirmationDialog>(stage, "Metagame/UI/Dialogs/ConfirmationDialog", canvas);
        dialog.SetConfirmWord(Localization.Loc("samples/ID_CONFIRM_WORD"));
        dialog.Show("samples/ID_CONFIRM_HEADER", "samples/ID_CONFIRM_MESSAGE", null);
    }
}
