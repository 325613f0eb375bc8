/*
 * Links the window of an arena event with its model. Activate hands the event to the model and
 * fills and opens the window; clicks go from the view to the model, and the model's events come
 * back to the view. Closing the window clears the event in the model.
 */
using Viruzurive.Player.Arenas;

namespace Viruzurive.Metagame.Arenas.Window;

public interface IArenaModeController
{
    /// <summary>Raised when a run was begun, or goes on.</summary>
    event Action OnArenaModeStarted;

    /// <param name="launched">Called when the player is on his way into battle.</param>
    void Activate(IArenaModeEvent opening, Action? launched);
}

public sealed class ArenaModeController(IArenaModeViewLoader viewLoader, IArenaModeModel model) : ObjectUnderProfiler, IArenaModeController
{
    private readonly KeptView<IArenaModeView> window = new(viewLoader.LoadView);

    public event Action? OnArenaModeStarted;

    public void Activate(IArenaModeEvent opening, Action? launched)
    {
        window.Use(Show, Connect);

        void Show(IArenaModeView shown)
        {
            // Comes first, because the model throws when asked for the status or info while it has
            // no event.
            model.SetEvent(opening, launched);
            shown.SetInfo(model.GetEventInfo());
            shown.SetPlayButtonState(model.eventStatus);
            shown.Open();
        }
    }

    /// <summary>
    /// Adds handlers and removes none, so it may run only once for each loaded view; otherwise one
    /// click would start the event twice.
    /// </summary>
    private void Connect(IArenaModeView loaded)
    {
        loaded.OnStartButtonClicked += model.TryStartEvent;
        loaded.OnInfoButtonClicked += model.ShowDetailedInfo;
        loaded.OnRewardClicked += model.ShowRewardInfo;
        loaded.OnViewClosed += () => model.SetEvent(null, null);
        model.OnAccessChanged += () => loaded.SetPlayButtonState(model.eventStatus);
        model.OnEventStarted += () =>
        {
            loaded.Close();
            OnArenaModeStarted?.Invoke();
        };
    }
}
