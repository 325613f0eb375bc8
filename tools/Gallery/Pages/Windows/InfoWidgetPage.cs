/*
 * Shows the info widget with a header and a text, both given as text ids and not as finished
 * strings.
 */
using Viruzurive.Engine.Stages;

namespace Viruzurive.Gallery.Pages.Windows;

public sealed class InfoWidgetPage : WindowPage
{
    public override string name => "dialog-info";

    protected override void Open(Stage stage, Transform canvas) =>
        Make<IInfoWidget>(stage, "Metagame/UI/Widgets/InfoWidget", canvas)
            .ShowWithTextId("samples/ID_GUIDE_HEADER", "samples/ID_GUIDE_TEXT");
}
