using Viruzurive.Engine.Canvas;
using Viruzurive.Engine.Text;

namespace Viruzurive.Core.Dialogs;

public sealed class QuestionDialog : Widget, IQuestionDialog
{
    private Action<bool>? closedCallback;
    private bool lastDialogResult;

    public required LocalizedText questionLocalize { get; init; }
    public required Label questionText { get; init; }
    /// <summary>The same answers twice: with the yes marked, and with the no.</summary>
    public required SceneObject questionButtons { get; init; }
    public required SceneObject warningButtons { get; init; }

    public void ShowQuestionId(string questionId, Action<bool>? resultCallback) => StartRoutine(Show(questionId, null, isWarning: false, resultCallback));
    public void ShowQuestion(string question, Action<bool>? resultCallback) => StartRoutine(Show("", question, isWarning: false, resultCallback));
    public void ShowWarningId(string questionId, Action<bool>? resultCallback) => StartRoutine(Show(questionId, null, isWarning: true, resultCallback));

    /// <summary>While it closes it has its answer.</summary>
    public void OnDialogButtonClicked(bool accept)
    {
        if (isLeaving) return;
        lastDialogResult = accept;
        Close();
    }

    protected override void OnBecameInactive()
    {
        (Action<bool>? callback, bool result) = (closedCallback, lastDialogResult);
        (closedCallback, lastDialogResult) = (null, false);
        callback?.Invoke(result);
    }

    private IEnumerator Show(string questionId, string? question, bool isWarning, Action<bool>? callback)
    {
        yield return Wait.EndOfFrame;
        WhenFree(() =>
        {
            questionLocalize.key = questionId;
            if (question is not null) questionText.text = question;
            (questionButtons.active, warningButtons.active) = (!isWarning, isWarning);
            closedCallback = callback;
            Open();
        });
    }
}
