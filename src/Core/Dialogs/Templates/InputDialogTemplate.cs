namespace Viruzurive.Core.Dialogs.Templates;

internal sealed class InputDialogTemplate : ViewTemplate<InputDialog>
{
    private const int LongestName = 24;

    public override string path => "Metagame/UI/Dialogs/InputDialog";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("InputDialog", parent, 560);
        window.AddSign("edit");
        Label text = window.content.AddText(TextStyles.Message, align: new(.5f), wraps: true, name: "Message");
        TextField field = window.content.AddTextField(LongestName);
        Row buttons = window.AddButtons();
        Button cancel = buttons.transform.AddButton(ButtonKind.Second, "ui/ID_CANCEL", name: "Cancel"),
            accept = buttons.transform.AddButton(ButtonKind.Main, "ui/ID_ACCEPT", name: "Accept");
        // Whoever asks waits for an answer, so only the buttons close it.
        InputDialog dialog = window.top.Add(
            new InputDialog
            {
                bornVisible = false,
                fadeBackground = true,
                ignoreBackButton = true,
                animatedPart = window.animatedPart,
                messageLabel = text.Get<LocalizedText>(),
                inputField = field,
            }
        );
        cancel.clicked = dialog.CancelButtonClicked;
        accept.clicked = dialog.AcceptButtonClicked;
        return window.top;
    }
}
