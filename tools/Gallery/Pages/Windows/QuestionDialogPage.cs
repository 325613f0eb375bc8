/*
 * Shows the question dialog, handing it the key of the text where the progress dialog gets
 * looked-up words.
 */
using Viruzurive.Engine.Stages;

namespace Viruzurive.Gallery.Pages.Windows;

public sealed class QuestionDialogPage : WindowPage
{
    public override string name => "dialog-question";

    protected override void Open(Stage stage, Transform canvas) =>
        Make<IQuestionDialog>(stage, "Metagame/UI/Dialogs/QuestionDialog", canvas).ShowQuestionId("samples/ID_SHIP_QUESTION", null);
}
