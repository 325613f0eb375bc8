using Viruzurive.Engine.Frames;

namespace Viruzurive.PlayerView.MainScreen.AutoEvents;

/// <summary>Runs the auto events of a regime one after another, then starts the regime.</summary>
public abstract class RegimeEventsAutoRunner(IGameStarter gameStarter, ITutorial tutorial, ITutorialStorage tutorialStorage)
    : ListeningObject
{
    private readonly Queue<IAutoEvent> eventsQueue = new();
    private readonly QuietMoment quietMoment = new((IWidgetsStatusProvider)UIManager.main);
    private IAutoEvent? currentEvent;

    public abstract GameRegime regime { get; }

    public void AddAutoEvent(IAutoEvent? autoEvent)
    {
        if (autoEvent is not null)
            eventsQueue.Enqueue(autoEvent);
    }

    /// <summary>
    /// Runs the events. The tutorial's scenarios can react to them once the main tutorial is complete; before that, they start with the
    /// regime.
    /// </summary>
    public void Run()
    {
        if (tutorialStorage.mainTutorialCompleted)
            tutorial.Activate();
        Listen(() => gameStarter.OnRegimeExited += Leave, () => gameStarter.OnRegimeExited -= Leave);
        TryRunNextEvent();
    }

    public virtual void StartRegime()
    {
        StopListening();
        if (!tutorialStorage.mainTutorialCompleted)
            tutorial.Activate();
    }

    private void TryRunNextEvent()
    {
        if (gameStarter.isLeaving)
            return;
        if (eventsQueue.TryDequeue(out currentEvent))
            currentEvent.Run(Finish);
        else
            StartRegime();
    }

    private void Finish()
    {
        if (currentEvent is not { hasOpened: true })
        {
            TryRunNextEvent();
            return;
        }
        AwaitNext();
    }

    /// <summary>
    /// The next event doesn't run at once: the player may have closed the window by going to battle, and would find the next one there. Or
    /// something else has been asked for in the same frame, which the next event would push aside.
    /// </summary>
    private void AwaitNext() =>
        World.current.answers.Post(() =>
        {
            if (currentEvent is null)
                return;
            if (quietMoment.isNow)
                TryRunNextEvent();
            else
                Listen(() => quietMoment.Await(AwaitNext), quietMoment.Forget);
        });

    private void Leave(GameRegime gameRegime)
    {
        if (gameRegime != regime)
            return;
        StopListening();
        eventsQueue.Clear();
        currentEvent?.CancelEvent();
        currentEvent = null;
    }
}
