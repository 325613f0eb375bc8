using Viruzurive.Engine.Canvas;
using Viruzurive.Engine.Text;

namespace Viruzurive.Core.Dialogs;

public sealed class MessageDialog : Widget, IMessageDialog
{
    private Action? closedCallback;
    private int asked; // messages that open at the end of the frame

    public required LocalizedText messageLocalize { get; init; }
    public required Label messageText { get; init; }

    public bool isBusy => asked > 0 || isAwaited || state != State.Closed;

    public void ShowMessageId(string messageId, Action? closedCallback) => StartRoutine(Show(messageId, null, closedCallback));

    public void ShowMessage(string message, Action? closedCallback) => StartRoutine(Show("", message, closedCallback));

    protected override void OnBecameInactive()
    {
        Action? callback = closedCallback;
        closedCallback = null;
        callback?.Invoke();
    }

    private IEnumerator Show(string messageId, string? message, Action? callback)
    {
        asked++;
        yield return Wait.EndOfFrame;
        asked--;
        WhenFree(() =>
        {
            if (isCovered)
            {
                closedCallback = null;
                CloseInstantly();
            }
            messageLocalize.key = messageId;
            if (message is not null)
                messageText.text = message;
            closedCallback = callback;
            Open();
        });
    }
}
