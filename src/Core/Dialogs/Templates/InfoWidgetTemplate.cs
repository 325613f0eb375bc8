namespace Viruzurive.Core.Dialogs.Templates;

internal sealed class InfoWidgetTemplate : ViewTemplate<InfoWidget>
{
    public override string path => "Metagame/UI/Widgets/InfoWidget";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("InfoWidget", parent, 640);
        Label header = window.AddTitle(),
            text = window.content.AddText(TextStyles.Body with { Size = 17 }, wraps: true, name: "Text");
        InfoWidget dialog = window.top.Add(
            new InfoWidget
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                headerLocalize = header.Get<LocalizedText>(),
                headerMesh = header,
                textLocalize = text.Get<LocalizedText>(),
                textMesh = text,
            }
        );
        window.AddClose(dialog.Close);
        return window.top;
    }
}
