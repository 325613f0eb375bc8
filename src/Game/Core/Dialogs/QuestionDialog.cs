/*
 * Asks a yes-or-no question and reports the answer when the dialog becomes inactive. Both Show
 * methods start a routine that waits for the end of the frame and leaves the opening to WhenFree,
 * so text and callback are set only then. A button stores its answer and closes the dialog.
 */
using System.Collections;
using Viruzurive.Engine.Canvas;
using Viruzurive.Engine.Routines;
using Viruzurive.Engine.Text;
using Viruzurive.Game.Core.Windows;

namespace Viruzurive.Game.Core.Dialogs;

public sealed class QuestionDialog : Widget, IQuestionDialog
{
    private Action<bool>? closedCallback;
    private bool lastDialogResult;

    public required LocalizedText questionLocalize { get; init; }
    public required Label questionText { get; init; }

    public void ShowQuestionId(string questionId, Action<bool>? resultCallback) => StartRoutine(Show(questionId, null, resultCallback));
    public void ShowQuestion(string question, Action<bool>? resultCallback) => StartRoutine(Show("", question, resultCallback));

    public void OnDialogButtonClicked(bool accept)
    {
        lastDialogResult = accept;
        Close();
    }

    /// <summary>
    /// The fields are copied and reset before the callback runs, so a callback may ask the next
    /// question without its state being wiped afterwards.
    /// </summary>
    protected override void OnBecameInactive()
    {
        (Action<bool>? callback, bool result) = (closedCallback, lastDialogResult);
        (closedCallback, lastDialogResult) = (null, false);
        callback?.Invoke(result);
    }

    private IEnumerator Show(string questionId, string? question, Action<bool>? callback)
    {
        yield return Wait.EndOfFrame;
        WhenFree(() =>
        {
            // The key goes first, so that a literal question has the last word.
            questionLocalize.key = questionId;
            if (question is not null) questionText.text = question;
            closedCallback = callback;
            Open();
        });
    }
}
