/*
 * Shows the progress dialog with the same progress given twice, as "62 %" and as .62, so change
 * both together.
 */
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Stages;

namespace Viruzurive.Gallery.Pages.Windows;

public sealed class ProgressDialogPage : WindowPage
{
    public override string name => "dialog-progress";

    protected override void Open(Stage stage, Transform canvas) =>
        Make<IProgressDialog>(stage, "Metagame/UI/Dialogs/ProgressDialog", canvas).Show(Localization.Loc("samples/ID_WAIT"), "62 %", .62f);
}
