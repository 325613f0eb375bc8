namespace Viruzurive.Core.Dialogs.Templates;

internal sealed class QuestionDialogTemplate : ViewTemplate<QuestionDialog>
{
    public override string path => "Metagame/UI/Dialogs/QuestionDialog";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("QuestionDialog", parent, 560);
        window.AddSign("question");
        Label text = window.content.AddText(TextStyles.Message, align: new(.5f), wraps: true, name: "Question");
        QuestionDialog? dialog = null;
        SceneObject questionButtons = AddAnswers(ButtonKind.Second, ButtonKind.Main),
            warningButtons = AddAnswers(ButtonKind.Main, ButtonKind.Second);
        dialog = window.top.Add(
            new QuestionDialog
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                liesAboveCurtain = true,
                animatedPart = window.animatedPart,
                questionLocalize = text.Get<LocalizedText>(),
                questionText = text,
                questionButtons = questionButtons,
                warningButtons = warningButtons,
            }
        );
        return window.top;

        SceneObject AddAnswers(ButtonKind no, ButtonKind yes)
        {
            Row buttons = window.AddButtons();
            buttons.transform.AddButton(no, "ui/ID_NO", () => dialog!.OnDialogButtonClicked(false), "No");
            buttons.transform.AddButton(yes, "ui/ID_YES", () => dialog!.OnDialogButtonClicked(true), "Yes");
            return buttons.sceneObject;
        }
    }
}
