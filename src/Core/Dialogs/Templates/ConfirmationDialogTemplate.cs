namespace Viruzurive.Core.Dialogs.Templates;

internal sealed class ConfirmationDialogTemplate : ViewTemplate<ConfirmationDialog>
{
    public override string path => "Metagame/UI/Dialogs/ConfirmationDialog";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("ConfirmationDialog", parent, 600);
        Label header = window.AddTitle();
        Label text = window.content.AddText(TextStyles.Message, align: new(.5f), wraps: true, name: "Message");
        TextField field = window.content.AddTextField();
        Row buttons = window.AddButtons();
        Button cancel = buttons.transform.AddButton(ButtonKind.Second, "ui/ID_CANCEL", name: "Cancel"),
            accept = buttons.transform.AddButton(ButtonKind.Main, "ui/ID_CONFIRM", name: "Accept");
        ConfirmationDialog dialog = window.top.Add(
            new ConfirmationDialog
            {
                bornVisible = false,
                fadeBackground = true,
                animatedPart = window.animatedPart,
                headerLabel = header.Get<LocalizedText>(),
                messageLabel = text.Get<LocalizedText>(),
                inputField = field,
                acceptButton = accept,
            }
        );
        field.changed = _ => dialog.InputValueChanged();
        cancel.clicked = () => dialog.OnDialogButtonClicked(false);
        accept.clicked = () => dialog.OnDialogButtonClicked(true);
        return window.top;
    }
}
