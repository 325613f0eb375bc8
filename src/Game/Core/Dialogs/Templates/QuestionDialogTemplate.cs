/*
 * Builds the yes-or-no dialog in code: a window with a sign, a wrapped text and two buttons. The
 * one text object serves both as label and through its LocalizedText, so a question can come
 * literally or by key.
 */
using Viruzurive.Engine.Canvas;
using Viruzurive.Engine.Canvas.Layouts;
using Viruzurive.Engine.Controls;
using Viruzurive.Engine.Objects;
using Viruzurive.Engine.Text;
using Viruzurive.Game.Core.Assets;
using Viruzurive.Game.Core.Windows.Kit;

namespace Viruzurive.Game.Core.Dialogs.Templates;

internal sealed class QuestionDialogTemplate : ViewTemplate<QuestionDialog>
{
    public override string path => "Metagame/UI/Dialogs/QuestionDialog";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("QuestionDialog", parent, 560);
        window.AddSign("question");
        Label text = window.content.AddText(TextStyles.Message, align: new(.5f), wraps: true, name: "Question");
        Row buttons = window.AddButtons();
        Button no = buttons.transform.AddButton(ButtonKind.Second, "ui/ID_NO", name: "No"), yes = buttons.transform.AddButton(ButtonKind.Main, "ui/ID_YES", name: "Yes");
        // It starts hidden. Closing it by the background counts as no, because no button has
        // stored an answer.
        QuestionDialog dialog = window.top.Add(new QuestionDialog
        {
            bornVisible = false, fadeBackground = true, closeOnBackground = true, liesAboveCurtain = true, animatedPart = window.animatedPart,
            questionLocalize = text.Get<LocalizedText>(), questionText = text,
        });
        // Wired last, as the handlers capture the finished dialog.
        no.clicked = () => dialog.OnDialogButtonClicked(false);
        yes.clicked = () => dialog.OnDialogButtonClicked(true);
        return window.top;
    }
}
