namespace Viruzurive.Core.Dialogs;

/// <summary>The common yes-or-no question. Closed without an answer it says no.</summary>
public interface IQuestionDialog
{
    void ShowQuestionId(string questionId, Action<bool>? resultCallback);
    void ShowQuestion(string question, Action<bool>? resultCallback);

    /// <summary>For a yes that loses something: no is the marked answer then.</summary>
    void ShowWarningId(string questionId, Action<bool>? resultCallback);

    /// <summary>For a no that loses or begins something: only its button says it, no click beside the window.</summary>
    /// <param name="marksNo">It is what most want.</param>
    void ShowDecisionId(string questionId, Action<bool>? resultCallback, bool marksNo = false) =>
        ShowQuestionId(questionId, resultCallback);
}
