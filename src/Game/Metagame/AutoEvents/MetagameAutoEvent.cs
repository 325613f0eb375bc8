using Viruzurive.Core.Screens;

namespace Viruzurive.Game.Metagame.AutoEvents;

/// <summary>An auto event that shows something. It has ended when the player sees the main screen again.</summary>
public abstract class MetagameAutoEvent(IWidgetsStatusProvider widgetsStatusProvider) : ObjectUnderProfiler, IAutoEvent
{
    private Action? OnCompleted;
    private bool cancelled;

    public virtual void Run(Action? OnCompleted)
    {
        this.OnCompleted = OnCompleted;
        RunEvent();
    }

    public virtual void CancelEvent()
    {
        cancelled = true;
        ReleaseEvent();
        widgetsStatusProvider.OnWidgetBecameTop -= OnWidgetBecameTop;
        OnCompleted = null;
    }

    protected abstract void RunEvent();

    /// <summary>Drops what <see cref="RunEvent"/> listens to.</summary>
    protected virtual void ReleaseEvent()
    {
    }

    /// <summary>What the event showed is done.</summary>
    protected void OnEventShown()
    {
        if (cancelled) return;
        ReleaseEvent();
        if (widgetsStatusProvider.topWidget is IMetagameView) FinishEvent();
        else widgetsStatusProvider.OnWidgetBecameTop += OnWidgetBecameTop;
    }

    protected void FinishEvent()
    {
        Action? completed = OnCompleted;
        OnCompleted = null;
        completed?.Invoke();
    }

    private void OnWidgetBecameTop(IWidget widget)
    {
        if (widget is not IMetagameView) return;
        widgetsStatusProvider.OnWidgetBecameTop -= OnWidgetBecameTop;
        FinishEvent();
    }
}
