namespace Viruzurive.PlayerView.MainScreen;

/// <summary>
/// The moment when the player sees the town or the map and no window above it. Whoever has something to tell then awaits it; whoever lets
/// others speak first asks each second whether it is now.
/// </summary>
public sealed class QuietMoment(IWidgetsStatusProvider widgets) : ObjectUnderProfiler
{
    private Action? waiting;

    public bool isNow => widgets.topWidget is IMetagameView;
    public bool isAwaited => waiting is not null;

    /// <param name="action">Called once, now or then. It takes the place of one that still waits.</param>
    public void Await(Action action)
    {
        Forget();
        if (isNow)
        {
            action();
            return;
        }
        waiting = action;
        widgets.OnWidgetBecameTop += Look;
    }

    public void Forget()
    {
        waiting = null;
        widgets.OnWidgetBecameTop -= Look;
    }

    private void Look(IWidget top)
    {
        if (top is not IMetagameView || waiting is not { } action)
            return;
        Forget();
        action();
    }
}
