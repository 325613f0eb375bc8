namespace Viruzurive.PlayerView.MainScreen;

/// <summary>
/// Tells the player what he hasn't asked for by a click: one thing after the other, each when he sees the town or the map and no window
/// above it. When he comes there, the auto events speak first.
/// </summary>
public sealed class NewsQueue : ListeningObject
{
    private readonly IWidgetsStatusProvider widgets;
    private readonly IMessageDialog messages;
    private readonly List<Action<Action>> waiting = [];
    private bool hasBegun,
        isQuiet,
        isTelling;

    public NewsQueue(IWidgetsStatusProvider widgets, IMessageDialog messages, IClock clock, IGameStarter gameStarter)
    {
        (this.widgets, this.messages) = (widgets, messages);
        Listen(() => clock.OnGameTimeChanged += Look, () => clock.OnGameTimeChanged -= Look);
        Listen(() => widgets.OnWidgetBecameTop += NoticeWindow, () => widgets.OnWidgetBecameTop -= NoticeWindow);
        Listen(() => gameStarter.OnRegimeExited += Leave, () => gameStarter.OnRegimeExited -= Leave);
    }

    /// <param name="tell">
    /// Shows a message, and calls back when the player has read it; at once when there is nothing to tell any more. It is called again if
    /// another message has taken the place of its own.
    /// </param>
    public void Add(Action<Action> tell)
    {
        if (!waiting.Contains(tell))
            waiting.Add(tell);
    }

    /// <summary>Called when the auto events are over.</summary>
    public void Begin() => hasBegun = true;

    private void Leave(GameRegime left)
    {
        hasBegun = false;
        waiting.Clear();
    }

    private void Look(int gameTime)
    {
        // A dialog opens at the end of the frame in which it is asked for, so only the second quiet frame is sure to be free.
        bool wasQuiet = isQuiet;
        isQuiet = hasBegun && widgets.topWidget is IMetagameView && !messages.isBusy;
        isTelling &= !isQuiet;
        if (!wasQuiet || !isQuiet || waiting.Count == 0 || UIManager.main.isCurtainShut)
            return;
        isQuiet = false;
        TellFirst();
    }

    private void NoticeWindow(IWidget widget)
    {
        if (!isTelling || widget is IMetagameView or IWaitDialog)
            return;
        isTelling = false;
        UIManager.main.Surprise(); // the player may be clicking at houses
    }

    private void TellFirst()
    {
        isTelling = true;
        Action<Action> first = waiting[0];
        first(() => waiting.Remove(first));
    }
}
