namespace Viruzurive.PlayerView.MainScreen.AutoEvents;

/// <summary>Runs the auto events of a regime one after another, then starts the regime.</summary>
/// <param name="tutorial">None while nobody teaches anything.</param>
public abstract class RegimeEventsAutoRunner(IGameStarter gameStarter, ITutorial? tutorial, ITutorialStorage tutorialStorage) : ListeningObject
{
    private readonly Queue<IAutoEvent> eventsQueue = new();
    private IAutoEvent? currentEvent;

    public abstract GameRegime regime { get; }

    public void AddAutoEvent(IAutoEvent? autoEvent)
    {
        if (autoEvent is not null) eventsQueue.Enqueue(autoEvent);
    }

    /// <summary>Once the main tutorial is done, its scenarios may react to the events; before, they wait until the regime starts.</summary>
    public void Run()
    {
        if (tutorialStorage.mainTutorialCompleted) tutorial?.Activate();
        Listen(() => gameStarter.OnRegimeExited += Leave, () => gameStarter.OnRegimeExited -= Leave);
        TryRunNextEvent();
    }

    public virtual void StartRegime()
    {
        StopListening();
        if (!tutorialStorage.mainTutorialCompleted) tutorial?.Activate();
    }

    private void TryRunNextEvent()
    {
        if (!eventsQueue.TryDequeue(out IAutoEvent? next))
        {
            StartRegime();
            return;
        }
        currentEvent = next;
        next.Run(TryRunNextEvent);
    }

    private void Leave(GameRegime gameRegime)
    {
        if (gameRegime != regime) return;
        StopListening();
        eventsQueue.Clear();
        currentEvent?.CancelEvent();
        currentEvent = null;
    }
}
