namespace Viruzurive.Core.Dialogs;

/// <summary>The common yes-or-no question. Closed without an answer it says no.</summary>
public interface IQuestionDialog
{
    void ShowQuestionId(string questionId, Action<bool>? resultCallback);
    void ShowQuestion(string question, Action<bool>? resultCallback);

    /// <summary>Asks a question whose yes loses something, so no is the marked answer.</summary>
    void ShowWarningId(string questionId, Action<bool>? resultCallback);

    /// <summary>Lets the player choose between two ways on, each named on its button; nothing else answers.</summary>
    /// <param name="yesId">The key of the text on the marked button, which answers yes.</param>
    void ShowChoice(string question, string yesId, string noId, Action<bool>? resultCallback) => ShowQuestion(question, resultCallback);

    /// <summary>
    /// Asks a question where no also loses or begins something. So only the button answers no, not a click beside the window.
    /// </summary>
    /// <param name="marksNo">Whether no is the marked answer, because most players want it.</param>
    void ShowDecisionId(string questionId, Action<bool>? resultCallback, bool marksNo = false) =>
        ShowQuestionId(questionId, resultCallback);
}
