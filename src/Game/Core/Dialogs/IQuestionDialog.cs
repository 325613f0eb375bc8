namespace Viruzurive.Game.Core.Dialogs;

/// <summary>The common yes-or-no question. Closed without an answer it says no.</summary>
public interface IQuestionDialog
{
    void ShowQuestionId(string questionId, Action<bool>? resultCallback);
    void ShowQuestion(string question, Action<bool>? resultCallback);
}
