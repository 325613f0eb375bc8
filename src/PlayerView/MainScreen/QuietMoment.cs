namespace Viruzurive.PlayerView.MainScreen;

/// <summary>
/// The moment when the player sees the town or the map and no window above it. An auto event awaits it to go on or to end, since nobody
/// else speaks before. All others take their turn in the <see cref="NewsQueue"/>.
/// </summary>
/// <param name="messages">The message box, for who shows a message in that very moment: another may have been asked for already.</param>
public sealed class QuietMoment(IWidgetsStatusProvider widgets, IMessageDialog? messages = null) : ObjectUnderProfiler
{
    private Action? waiting;

    public bool isNow => widgets.topWidget is IMetagameView && messages is not { isBusy: true };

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

    private void Look(IWidget _)
    {
        if (!isNow || waiting is not { } action)
            return;
        Forget();
        action();
    }
}
