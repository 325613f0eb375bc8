namespace Viruzurive.Metagame.Events.Window;

public delegate void GameEventDetailsClosedDelegate();

/// <summary>The window of one game event.</summary>
public interface IGameEventDetails
{
    /// <param name="closedCallback">
    /// Called when the window has closed. It isn't called for an event that doesn't run, since the player only gets a message then.
    /// </param>
    void Show(IGameEvent evt, GameEventDetailsClosedDelegate? closedCallback);
}

public sealed class GameEventDetails(
    ViewLoader<GameEventDetailsView> viewLoader,
    IGameEventRewardsList rewardsList,
    IMessageDialog messageDialog
) : ObjectUnderProfiler, IGameEventDetails
{
    private readonly KeptView<GameEventDetailsView> window = new(viewLoader.LoadView);
    private GameEventDetailsClosedDelegate? viewClosedCallback;

    public void Show(IGameEvent evt, GameEventDetailsClosedDelegate? closedCallback)
    {
        if (evt.currentState != GameEventState.Active)
        {
            messageDialog.ShowMessageId("game_events/ID_GAME_EVENT_NOT_STARTED", closedCallback: null);
            return;
        }
        viewClosedCallback = closedCallback;
        window.Use(
            shown => ShowView(shown, evt),
            loaded =>
            {
                loaded.OnShowRewards += rewardsList.Show;
                loaded.OnViewClosed += ViewClosed;
            },
            missing: ViewClosed
        );
    }

    private static void ShowView(GameEventDetailsView shown, IGameEvent evt)
    {
        evt.infoWatched = true;
        shown.FillWith(evt);
        shown.Open();
    }

    private void ViewClosed()
    {
        GameEventDetailsClosedDelegate? closed = viewClosedCallback;
        viewClosedCallback = null;
        closed?.Invoke();
    }
}
