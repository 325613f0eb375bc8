namespace Viruzurive.PlayerView.MainScreen.AutoEvents;

/// <summary>An event that wants the player's attention before a regime, such as the town or the map, starts.</summary>
public interface IAutoEvent
{
    /// <summary>Whether a window has opened during the event. It opens none when nothing waits.</summary>
    bool hasOpened { get; }

    void Run(Action? OnCompleted);
    void CancelEvent();
}

/// <summary>An auto event that shows something. It has ended when the player sees the main screen again.</summary>
public abstract class MetagameAutoEvent(IWidgetsStatusProvider widgetsStatusProvider) : ListeningObject, IAutoEvent
{
    private Action? OnCompleted;
    private bool cancelled;

    public bool hasOpened { get; private set; }

    protected QuietMoment quietMoment { get; } = new(widgetsStatusProvider);

    public virtual void Run(Action? OnCompleted)
    {
        this.OnCompleted = OnCompleted;
        Listen(
            () => widgetsStatusProvider.OnWidgetBecameTop += NoticeWindow,
            () => widgetsStatusProvider.OnWidgetBecameTop -= NoticeWindow
        );
        RunEvent();
    }

    public virtual void CancelEvent()
    {
        cancelled = true;
        StopListening();
        ReleaseEvent();
        OnCompleted = null;
    }

    /// <summary>Shows the event. Subscriptions that it makes with <c>Listen</c> end when the event is over.</summary>
    protected abstract void RunEvent();

    /// <summary>Cleans up anything else that <see cref="RunEvent"/> has started.</summary>
    protected virtual void ReleaseEvent() { }

    /// <summary>Called when the player has finished with what the event showed.</summary>
    protected void OnEventShown()
    {
        if (cancelled)
            return;
        StopListening();
        ReleaseEvent();
        hasOpened |= !quietMoment.isNow; // by itself or not
        Listen(() => quietMoment.Await(FinishEvent), quietMoment.Forget);
    }

    protected void FinishEvent()
    {
        StopListening();
        Action? completed = OnCompleted;
        OnCompleted = null;
        completed?.Invoke();
    }

    private void NoticeWindow(IWidget widget)
    {
        if (hasOpened || widget is IMetagameView or IWaitDialog)
            return;
        hasOpened = true;
        UIManager.main.Surprise();
    }
}
