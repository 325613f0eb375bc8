using Viruzurive.Metagame.Events.Rewards;

namespace Viruzurive.Metagame.Events.Window;

/// <summary>The list of game events: those that are running, and those that begin soon.</summary>
public interface IGameEventsList
{
    void Show();
}

/// <param name="openTimeTillStart">Seconds before its beginning from which an event is listed.</param>
public sealed class GameEventsList(
    IGameEventsRepository eventsRepository,
    int openTimeTillStart,
    IGameEventDetails gameEventDetails,
    ViewLoader<GameEventsListView> viewLoader,
    IMessageDialog messageDialog,
    IGameEventsPendingRewardsPresenter pendingRewardsPresenter
) : ObjectUnderProfiler, IGameEventsList
{
    private readonly KeptView<GameEventsListView> window = new(viewLoader.LoadView);

    /// <summary>Hands out rewards of past events first, then opens the list.</summary>
    public void Show() =>
        pendingRewardsPresenter.ApplyRewards(() =>
        {
            if (!GetEvents().Any(evt => evt.IsListed(openTimeTillStart)))
                messageDialog.ShowMessageId("game_events/ID_GAME_EVENTS_LIST_EMPTY", closedCallback: null);
            else
                window.Use(Open, loaded => loaded.OnOpenGameEventDetailedInfo += ShowGameEventDetailedInfo);
        });

    /// <summary>Sorts the events: running ones first, then those that end or begin soonest.</summary>
    private IEnumerable<IGameEvent> GetEvents() =>
        from evt in eventsRepository.allEvents
        orderby evt.currentState switch
        {
            GameEventState.Active => 0,
            GameEventState.Finished => 2,
            _ => 1,
        }, evt.timeTillNextState
        select evt;

    private void Open(GameEventsListView shown)
    {
        shown.FillWith([.. GetEvents()], openTimeTillStart);
        shown.Open();
    }

    // The event may end while the player reads, so its rewards are handed out when the window closes.
    private void ShowGameEventDetailedInfo(IGameEvent evt) => gameEventDetails.Show(evt, () => pendingRewardsPresenter.ApplyRewards(null));
}
