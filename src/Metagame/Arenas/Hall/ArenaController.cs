/*
 * Opens the arena's hall, pays out ended runs before it, and leads the player back to a won wave
 * or an unsettled bet. EndNext works through the prize windows; then ShowHall loads the view,
 * fills it from the model and opens it. Clicks on cards go on to the mode or gladiator controller,
 * whose launch callback closes the hall. The model's events refresh one card or all of them, and
 * the marker over the arena is recounted along the way. ViewClosed ends the visit and settles the
 * callback that ReturnToCityBuilder has kept.
 */
using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Core.Windows.Elements;
using Viruzurive.Metagame.Arenas.Gladiators;
using Viruzurive.Metagame.Arenas.Window;
using Viruzurive.Metagame.BattleSetup.RegimeEnd;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Player.Arenas;
using Viruzurive.Player.City;

namespace Viruzurive.Metagame.Arenas.Hall;

/// <summary>The windows that the arena opens by itself when the player comes into the town.</summary>
public interface IArenaController
{
    /// <summary>Leads the player back to the event in which he has just won a wave.</summary>
    void ReturnToCityBuilder(Action? returned);

    /// <summary>Leads the player back to a bet that isn't settled yet.</summary>
    void ReturnToGladiatorMode(Action? returned);

    /// <summary>Pays for all runs that are over, one after another.</summary>
    void TryEndArenaMode(Action? finished);
}

/// <summary>Opens the arena's hall with its events. First the player gets the prizes for runs that have ended.</summary>
public sealed class ArenaController : ListeningObject, ICityBuilderActionController, IArenaController
{
    private readonly KeptView<IArenaView> window;
    private readonly IArenaModel model;
    private readonly IArenaModeController modeController;
    private readonly IGladiatorController gladiators;
    private readonly IReadOnlyList<IBattleRegimeEndController> endControllers;
    private readonly EventMarker? arenaMarker;
    private readonly IAudioPlayer audioPlayer;
    private readonly IMessageDialog messageDialog;
    private readonly IInterpreter interpreter;
    /// <summary>
    /// Tells ViewClosed why the hall closes: false once Launched has run, otherwise true. ShowHall
    /// resets it for each opening.
    /// </summary>
    private bool viewCancelled = true;
    /// <summary>
    /// Callbacks that wait: the first until no prize is left to give, the second until the hall
    /// closes. Each field is cleared before its callback is called, so the callback can start the
    /// same flow again without its new value being wiped.
    /// </summary>
    private Action? endArenaModeFinished,
        onReturnedToCityBuilder;

    /// <param name="arenaMarker">The sign over the arena; null where there is no town.</param>
    public ArenaController(
        IArenaViewLoader viewLoader,
        IArenaModel model,
        IArenaModeController modeController,
        IGladiatorController gladiators,
        IReadOnlyList<IBattleRegimeEndController> endControllers,
        EventMarker? arenaMarker,
        IAudioPlayer audioPlayer,
        IMessageDialog messageDialog,
        IInterpreter interpreter
    )
    {
        window = new(viewLoader.LoadView);
        this.model = model;
        this.modeController = modeController;
        this.gladiators = gladiators;
        this.endControllers = endControllers;
        (this.arenaMarker, this.audioPlayer, this.messageDialog, this.interpreter) = (arenaMarker, audioPlayer, messageDialog, interpreter);
        Listen(() => model.OnNotificationStatusUpdated += UpdateMarker, () => model.OnNotificationStatusUpdated -= UpdateMarker);
        Listen(() => modeController.OnArenaModeStarted += Refill, () => modeController.OnArenaModeStarted -= Refill);
        UpdateMarker();
    }

    public CityBuilderAction action => CityBuilderAction.Arena;

    public void ShowView(string sourceName) => TryEndArenaMode(() => ShowHall());

    public void TryEndArenaMode(Action? finished)
    {
        endArenaModeFinished = finished;
        EndNext();
    }

    public void ReturnToCityBuilder(Action? returned)
    {
        // Without a just won wave the caller is answered at once, and the hall stays shut.
        if (model.GetJustSavedEvent() is not { } saved)
        {
            returned?.Invoke();
            return;
        }
        onReturnedToCityBuilder = returned;
        // GetJustSavedEvent finds events by this flag, so leaving it set would lead the player
        // back to the same wave again.
        saved.justSaved = false;
        ShowHall(() => modeController.Activate(saved, Launched));
    }

    public void ReturnToGladiatorMode(Action? returned)
    {
        // The hall isn't opened on this path, so there is no launch callback to close it.
        if (gladiators.HasReward())
            gladiators.Activate(returned, OnLaunched: null);
        else
            returned?.Invoke();
    }

    private void EndNext()
    {
        UpdateMarker();
        // Takes the first controller in list order that has a prize and hands it EndNext, so the
        // list is searched from the start after each payout. A controller must stop reporting
        // isRewardReady before it calls back, or it is chosen again. With two ready runs this
        // method runs three times: two payouts, then finished.
        if (endControllers.FirstOrDefault(static end => end.isRewardReady) is { } due)
        {
            due.Activate(EndNext);
            return;
        }
        Action? finished = endArenaModeFinished;
        endArenaModeFinished = null;
        finished?.Invoke();
    }

    /// <param name="then">Called when the hall is open, to open a window above it.</param>
    private void ShowHall(Action? then = null)
    {
        viewCancelled = true;
        audioPlayer.PlaySound("open_arena_citybuilder");
        window.Use(Open, Connect);

        void Open(IArenaView shown)
        {
            // Filling comes before opening, so the cards are ready when the hall appears; it also
            // makes the model follow the listed events. The further window comes last, to lie
            // above the hall.
            shown.FillWith(model.GetActualEventsInfo());
            shown.SetGladiatorTime(gladiators.GetActionTimeLeft());
            shown.Open();
            then?.Invoke();
        }
    }

    private void Connect(IArenaView loaded)
    {
        loaded.OnEventPanelClicked += EventChosen;
        loaded.OnGladiatorPanelClicked += () => gladiators.Activate(OnActivated: null, Launched);
        loaded.OnViewClosed += ViewClosed;
        Listen(
            () => gladiators.OnGladiatorTimerChanged += ShowGladiatorTime,
            () => gladiators.OnGladiatorTimerChanged -= ShowGladiatorTime
        );
        Listen(() => model.OnEventStatusChanged += StatusChanged, () => model.OnEventStatusChanged -= StatusChanged);
        Listen(() => model.OnEventAccessClosed += Refill, () => model.OnEventAccessClosed -= Refill);
        Listen(() => model.OnEventTimerChanged += loaded.SetArenaModeTime, () => model.OnEventTimerChanged -= loaded.SetArenaModeTime);
    }

    private void EventChosen(IArenaModeEvent opening)
    {
        // The level is checked first: an event that is both locked and closed gets the message
        // about the level.
        if (!opening.isUnlocked)
            messageDialog.ShowMessage(
                string.Format(
                    CultureInfo.InvariantCulture,
                    interpreter.Translate("arena/ID_LOCKED_EVENT_INCREASE_CITY_LEVEL_POPUP"),
                    opening.unlockLevel
                ),
                closedCallback: null
            );
        else if (!opening.isAccessOpened)
            messageDialog.ShowMessageId("arena/ID_NOT_OPENED_EVENT_INFO", closedCallback: null);
        else
            modeController.Activate(opening, Launched);
    }

    private void StatusChanged(IArenaModeEvent opening)
    {
        // Replaces the card where it stands. Even if the event would now sort further left, it
        // moves only when the whole list is filled again.
        window.view?.SetInfo(model.GetEventInfo(opening));
        UpdateMarker();
    }

    private void ShowGladiatorTime() => window.view?.SetGladiatorTime(gladiators.GetActionTimeLeft());

    private void Refill()
    {
        // Fetching the list also moves the model's subscriptions to the events now in it. Without
        // a view only the marker is renewed.
        window.view?.FillWith(model.GetActualEventsInfo());
        UpdateMarker();
    }

    /// <summary>Closes the hall, since the player is on his way into battle.</summary>
    private void Launched()
    {
        // Must be set before closing, because ViewClosed reads it to decide whether to call back.
        viewCancelled = false;
        window.view?.CloseInstantly();
    }

    private void ViewClosed()
    {
        // Ends the subscriptions that the last filling began; the next filling makes new ones.
        model.ReleaseEvents();
        UpdateMarker();
        // On the way into battle the callback is dropped uncalled, since the player hasn't come
        // back to the town.
        Action? returned = viewCancelled ? onReturnedToCityBuilder : null;
        onReturnedToCityBuilder = null;
        returned?.Invoke();
    }

    private void UpdateMarker() => arenaMarker?.SetEventsTotal(model.numberOfNotifies);
}
