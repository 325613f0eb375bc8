using Viruzurive.Engine.Canvas;
using Viruzurive.Engine.Text;

namespace Viruzurive.Core.Dialogs;

public sealed class QuestionDialog : Widget, IQuestionDialog
{
    private Action<bool>? closedCallback;
    private bool lastDialogResult,
        isDecision;

    public required LocalizedText questionLocalize { get; init; }
    public required Label questionText { get; init; }

    /// <summary>Two sets of buttons with the same answers: one marks the yes, the other the no.</summary>
    public required SceneObject questionButtons { get; init; }
    public required SceneObject warningButtons { get; init; }

    public override bool closeOnBackgroundClick => base.closeOnBackgroundClick && !isDecision;
    public override bool ignoreByBackButtonClose => base.ignoreByBackButtonClose || isDecision;

    public void ShowQuestionId(string questionId, Action<bool>? resultCallback) => StartRoutine(Show(questionId, null, resultCallback));

    public void ShowQuestion(string question, Action<bool>? resultCallback) => StartRoutine(Show("", question, resultCallback));

    public void ShowWarningId(string questionId, Action<bool>? resultCallback) =>
        StartRoutine(Show(questionId, null, resultCallback, marksNo: true));

    public void ShowDecisionId(string questionId, Action<bool>? resultCallback, bool marksNo = false) =>
        StartRoutine(Show(questionId, null, resultCallback, marksNo, isDecision: true));

    /// <summary>Clicks are ignored while the dialog closes, because it has its answer.</summary>
    public void OnDialogButtonClicked(bool accept)
    {
        if (isLeaving)
            return;
        lastDialogResult = accept;
        Close();
    }

    protected override void OnBecameInactive()
    {
        (Action<bool>? callback, bool result) = (closedCallback, lastDialogResult);
        (closedCallback, lastDialogResult) = (null, false);
        callback?.Invoke(result);
    }

    private IEnumerator Show(string questionId, string? question, Action<bool>? callback, bool marksNo = false, bool isDecision = false)
    {
        yield return Wait.EndOfFrame;
        WhenFree(() =>
        {
            questionLocalize.key = questionId;
            if (question is not null)
                questionText.text = question;
            (questionButtons.active, warningButtons.active) = (!marksNo, marksNo);
            this.isDecision = isDecision;
            closedCallback = callback;
            Open();
        });
    }
}
