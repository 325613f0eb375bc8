namespace Viruzurive.Core.Dialogs;

public sealed class QuestionDialog : Widget, IQuestionDialog
{
    private const string Yes = "ui/ID_YES",
        No = "ui/ID_NO";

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

    public void ShowChoice(string question, string yesId, string noId, Action<bool>? resultCallback) =>
        StartRoutine(Show("", question, resultCallback, isDecision: true, yesId: yesId, noId: noId));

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

    private IEnumerator Show(
        string questionId,
        string? question,
        Action<bool>? callback,
        bool marksNo = false,
        bool isDecision = false,
        string yesId = Yes,
        string noId = No
    )
    {
        yield return Wait.EndOfFrame;
        WhenFree(() =>
        {
            if (isCovered)
            {
                closedCallback = null;
                CloseInstantly();
            }
            questionLocalize.key = questionId;
            if (question is not null)
                questionText.text = question;
            (questionButtons.active, warningButtons.active) = (!marksNo, marksNo);
            foreach ((Button answer, string id) in questionButtons.FindAll<Button>().Zip((string[])[noId, yesId]))
                answer.Label().Get<LocalizedText>().key = id;
            // A double click on the last question's "yes" is no answer to this one.
            foreach (Button answer in sceneObject.FindAll<Button>())
                world.pointers.Reassign(answer.sceneObject);
            this.isDecision = isDecision;
            closedCallback = callback;
            Open();
        });
    }
}
