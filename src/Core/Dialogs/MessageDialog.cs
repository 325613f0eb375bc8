/*
 * Shows one message at a time. The public methods start the Show routine, which waits for the end
 * of the frame, then fills the window and opens it through WhenFree. When the window becomes
 * inactive, the stored callback is taken out and called.
 */
namespace Viruzurive.Core.Dialogs;

public sealed class MessageDialog : Widget, IMessageDialog
{
    private Action? closedCallback;
    private int asked; // messages that open at the end of the frame
    private bool isNews,
        isCallingBack;

    public required LocalizedText messageLocalize { get; init; }
    public required Label messageText { get; init; }

    public bool isBusy => asked > 0 || isAwaited || UIManager.main.Holds(this);

    /// <summary>
    /// The flag is read now, not when the routine goes on: by the end of the frame the callback is
    /// over and the flag false again.
    /// </summary>
    public void ShowMessageId(string messageId, Action? closedCallback) =>
        StartRoutine(Show(messageId, null, closedCallback, isCallingBack));

    public void ShowMessage(string message, Action? closedCallback) => StartRoutine(Show("", message, closedCallback, isCallingBack));

    public void ShowNews(string message, Action? closedCallback) => StartRoutine(Show("", message, closedCallback, isNews: true));

    protected override void OnBecameActive()
    {
        if (isNews)
            UIManager.main.SurpriseReader(); // again: only now it can be read
    }

    protected override void OnBecameInactive()
    {
        Action? callback = closedCallback;
        // Cleared before the call, so that the same callback can't run twice.
        closedCallback = null;
        isCallingBack = true;
        try
        {
            callback?.Invoke();
        }
        finally
        {
            // Also reached when the callback throws; otherwise later messages would all count as
            // news.
            isCallingBack = false;
        }
    }

    private IEnumerator Show(string messageId, string? message, Action? callback, bool isNews)
    {
        asked++;
        yield return Wait.EndOfFrame;
        WhenFree(() =>
        {
            if (isCovered)
            {
                // Dropped before closing, or OnBecameInactive would call it for a message that was
                // replaced.
                closedCallback = null;
                CloseInstantly();
            }
            messageLocalize.key = messageId;
            if (message is not null)
                messageText.text = message;
            closedCallback = callback;
            this.isNews = isNews;
            Open();
            if (isNews)
                UIManager.main.SurpriseReader();
        });
        asked--; // only now: what gives way to the message tells others that it has gone
    }
}
