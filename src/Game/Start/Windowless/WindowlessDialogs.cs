/*
 * Lets the game run without windows by implementing its dialog and widget interfaces in one
 * object. Messages and questions are recorded and their callbacks run before the call returns, so
 * code that waits for an answer goes on at once. Widgets are reported as closed, and the events
 * keep no subscribers.
 */
using Viruzurive.Common.Texts;
using Viruzurive.Core.Device;

namespace Viruzurive.Game.Start.Windowless;

/// <summary>Stands in for all dialogs: answers every question with yes, and remembers the texts that were shown.</summary>
public sealed class WindowlessDialogs
    : IMessageDialog,
        IQuestionDialog,
        IWaitDialog,
        IProgressIndicator,
        IWidgetsStatusProvider,
        IGameStarter,
        IInfoWidget
{
    /// <summary>
    /// The empty accessors satisfy the interface and drop the handler, so code must not wait for
    /// this event or the ones below.
    /// </summary>
    event Action<ILoadingHeroInfo> IProgressIndicator.OnBecameVisible
    {
        add { }
        remove { }
    }
    event Action<IWidget> IWidgetsStatusProvider.OnWidgetBecameTop
    {
        add { }
        remove { }
    }
    event Action<IWidget> IWidgetsStatusProvider.OnWidgetFullyOpened
    {
        add { }
        remove { }
    }
    event Action<IWidget> IWidgetsStatusProvider.OnWidgetStartClosing
    {
        add { }
        remove { }
    }
    event Action<IWidget> IWidgetsStatusProvider.OnWidgetFullyClosed
    {
        add { }
        remove { }
    }
    event Action<GameRegime> IGameStarter.OnRegimeExited
    {
        add { }
        remove { }
    }
    event Action IGameStarter.OnGameReloaded
    {
        add { }
        remove { }
    }
    event Action IGameStarter.OnGameExit
    {
        add { }
        remove { }
    }

    /// <summary>
    /// Holds ids as well as ready texts, just as they were passed, in the order shown. Nothing here
    /// empties it.
    /// </summary>
    public List<string> messages { get; } = [];

    /// <summary>What happens while the player thinks about his next answer or chooses the next hero.</summary>
    public Action? meanwhile { get; set; }
    public float progress { get; set; }

    public void ShowMessageId(string messageId, Action? closedCallback) => ShowMessage(messageId, closedCallback);

    public void ShowMessage(string message, Action? closedCallback)
    {
        messages.Add(message);
        // Runs after the text is recorded, so the callback already finds it in the list.
        closedCallback?.Invoke();
    }

    public void ShowQuestionId(string questionId, Action<bool>? resultCallback) => ShowQuestion(questionId, resultCallback);

    public void ShowWarningId(string questionId, Action<bool>? resultCallback) => ShowQuestion(questionId, resultCallback);

    /// <summary>
    /// The order is record, think, answer: whatever meanwhile does has happened before the caller
    /// hears the yes.
    /// </summary>
    public void ShowQuestion(string question, Action<bool>? resultCallback)
    {
        messages.Add(question);
        Think();
        resultCallback?.Invoke(true);
    }

    /// <summary>
    /// Also called by WindowlessChoices before it reports a chosen hero.
    /// </summary>
    internal void Think()
    {
        Action? happens = meanwhile;
        // Cleared before the call, so the action runs once even if it asks a question itself, and
        // it may set a new action for the next answer.
        meanwhile = null;
        happens?.Invoke();
    }

    /// <summary>
    /// Only the body is kept; the header is dropped.
    /// </summary>
    void IInfoWidget.ShowWithTextId(string localizedHeaderId, string localizedTextId) => messages.Add(localizedTextId);

    void IInfoWidget.ShowWithText(string header, string text) => messages.Add(text);

    void IProgressIndicator.Show() { }

    void IProgressIndicator.Hide() { }

    /// <summary>
    /// Stays false even after Open.
    /// </summary>
    bool IWaitDialog.isOpened => false;

    void IWaitDialog.Open() { }

    void IWaitDialog.OpenWith(string descriptionId) { }

    void IWaitDialog.Close() { }

    IWidget? IWidgetsStatusProvider.topWidget => null;

    bool IWidgetsStatusProvider.IsWidgetOpened(string widgetType) => false;

    bool IGameStarter.isLeaving => false;

    void IGameStarter.ReloadGame(GameRegime startRegime) { }

    void IGameStarter.LeaveGame() { }
}

internal sealed class WindowlessTexts(TextSheets sheets) : IInterpreter
{
    /// <summary>
    /// A key without a text is returned unchanged, so a missing translation shows up as its key.
    /// </summary>
    public string Translate(string key) => sheets.Find(key) ?? key;
}
