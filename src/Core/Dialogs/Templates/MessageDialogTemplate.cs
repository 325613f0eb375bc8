namespace Viruzurive.Core.Dialogs.Templates;

internal sealed class MessageDialogTemplate : ViewTemplate<MessageDialog>
{
    public override string path => "Metagame/UI/Dialogs/MessageDialog";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("MessageDialog", parent, 560);
        window.AddSign("bell");
        Label text = window.content.AddText(TextStyles.Message, align: new(.5f), wraps: true, name: "Message");
        var accept = window.AddButtons().transform.AddButton(ButtonKind.Main, "ui/ID_OK");
        MessageDialog dialog = window.top.Add(
            new MessageDialog
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                liesAboveCurtain = true,
                animatedPart = window.animatedPart,
                messageLocalize = text.Get<LocalizedText>(),
                messageText = text,
            }
        );
        accept.clicked = dialog.Close;
        return window.top;
    }
}
