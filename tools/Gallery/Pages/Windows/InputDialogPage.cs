/*
 * Shows the input dialog with a text id for its title and a city name passed as plain text.
 */
using Viruzurive.Engine.Stages;

namespace Viruzurive.Gallery.Pages.Windows;

public sealed class InputDialogPage : WindowPage
{
    public override string name => "dialog-input";

    protected override void Open(Stage stage, Transform canvas) =>
        Make<IInputDialog>(stage, "Metagame/UI/Dialogs/InputDialog", canvas).Show("samples/ID_CITY_NAME", "Larkenfold", null);
}
