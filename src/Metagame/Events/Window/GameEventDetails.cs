namespace Viruzurive.Metagame.Events.Window;

public delegate void GameEventDetailsClosedDelegate();

/// <summary>The window of one game event.</summary>
public interface IGameEventDetails
{
    /// <param name="closedCallback">
    /// Called when the window has closed. It isn't called for an event that doesn't run, since the player only gets a message then.
    /// </param>
    /// <param name="isNews">Whether the player sees this event for the first time.</param>
    void Show(IGameEvent evt, GameEventDetailsClosedDelegate? closedCallback, bool isNews = false);
}

public sealed class GameEventDetails(
    ViewLoader<GameEventDetailsView> viewLoader,
    IGameEventRewardsList rewardsList,
    IMessageDialog messageDialog
) : ObjectUnderProfiler, IGameEventDetails
{
    private readonly KeptView<GameEventDetailsView> window = new(viewLoader.LoadView);
    private GameEventDetailsClosedDelegate? viewClosedCallback;

    public void Show(IGameEvent evt, GameEventDetailsClosedDelegate? closedCallback, bool isNews = false)
    {
        if (evt.currentState != GameEventState.Active)
        {
            messageDialog.ShowMessageId("game_events/ID_GAME_EVENT_NOT_STARTED", closedCallback: null);
            return;
        }
        viewClosedCallback = closedCallback;
        window.Use(
            shown => ShowView(shown, evt, isNews),
            loaded =>
            {
                loaded.OnShowRewards += rewardsList.Show;
                loaded.OnViewClosed += ViewClosed;
            },
            missing: ViewClosed
        );
    }

    private static void ShowView(GameEventDetailsView shown, IGameEvent evt, bool isNews)
    {
        evt.infoWatched = true;
        shown.FillWith(evt, isNews);
        shown.Open();
    }

    private void ViewClosed()
    {
        GameEventDetailsClosedDelegate? closed = viewClosedCallback;
        viewClosedCallback = null;
        closed?.Invoke();
    }
}
