using Viruzurive.Core.Device;
using Viruzurive.Common.Texts;

namespace Viruzurive.Game.Start.Windowless;

/// <summary>Says yes to everything, and remembers what there was to read.</summary>
public sealed class WindowlessDialogs : IMessageDialog, IQuestionDialog, IWaitDialog, IProgressIndicator
{
    event Action<ILoadingHeroInfo> IProgressIndicator.OnBecameVisible { add { } remove { } }

    public List<string> messages { get; } = [];
    public float progress { get; set; }

    public void ShowMessageId(string messageId, Action? closedCallback) => ShowMessage(messageId, closedCallback);

    public void ShowMessage(string message, Action? closedCallback)
    {
        messages.Add(message);
        closedCallback?.Invoke();
    }

    public void ShowQuestionId(string questionId, Action<bool>? resultCallback) => ShowQuestion(questionId, resultCallback);
    public void ShowWarningId(string questionId, Action<bool>? resultCallback) => ShowQuestion(questionId, resultCallback);

    public void ShowQuestion(string question, Action<bool>? resultCallback)
    {
        messages.Add(question);
        resultCallback?.Invoke(true);
    }

    void IProgressIndicator.Show() { }
    void IProgressIndicator.Hide() { }
    bool IWaitDialog.isOpened => false;
    void IWaitDialog.Open() { }
    void IWaitDialog.OpenWith(string descriptionId) { }
    void IWaitDialog.Close() { }
}

internal sealed class WindowlessTexts(TextSheets sheets) : IInterpreter
{
    public string Translate(string key) => sheets.Find(key) ?? key;
}
