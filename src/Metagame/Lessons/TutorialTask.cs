namespace Viruzurive.Metagame.Lessons;

/// <summary>
/// Something that a step waits for. Its class bears a <see cref="TutorialTaskAttribute"/> and has a constructor with the services and, if
/// it reads one, a text of parameters.
/// </summary>
public interface ITutorialStepTask
{
    event Action OnCompleted;

    bool completed { get; }

    /// <summary>Called when the step begins. A task that is already done may complete within the call.</summary>
    void HandleUserActions();
    void Revert();

    /// <summary>Called when the step ends, whether this task was done or not.</summary>
    void IgnoreUserActions();
}

/// <summary>Scenarios name the task by its category, "/" and its name.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class TutorialTaskAttribute(string category, string name) : Attribute
{
    public string category { get; } = category;
    public string name { get; } = name;
}

/// <summary>What all tasks have in common.</summary>
public abstract class TutorialTask : ObjectUnderProfiler, ITutorialStepTask
{
    public event Action? OnCompleted;

    public bool completed { get; protected set; }

    public abstract void HandleUserActions();

    public virtual void Revert() => completed = false;

    public virtual void IgnoreUserActions() { }

    protected void Complete()
    {
        completed = true;
        OnCompleted?.Invoke();
    }
}

/// <summary>A task that is done at once. If its condition holds, the lesson continues at another step.</summary>
public abstract class CheckTask(IGameServicesProvider services, string nextTutorialStep) : TutorialTask
{
    private readonly ITutorialSkipHandler tutorialSkipHandler = services.Require<ITutorialSkipHandler>();

    protected abstract bool holds { get; }

    public sealed override void HandleUserActions()
    {
        if (holds)
            tutorialSkipHandler.SkipToStep(nextTutorialStep);
        Complete();
    }
}

/// <summary>Waits for something that a service tells, and hears nothing more once its step has ended.</summary>
public abstract class WaitingTask : TutorialTask
{
    private Action? stop;

    /// <summary>
    /// Listens to an event until the step ends: <c>WaitFor(() => exit.OnExit += Complete, () => exit.OnExit -= Complete)</c>.
    /// </summary>
    protected void WaitFor(Action add, Action remove)
    {
        add();
        stop += remove;
    }

    /// <summary>Repeats earlier steps if the player closes the window without doing what he was asked for.</summary>
    /// <param name="window">The name of the window's class.</param>
    /// <param name="steps">The steps that have to be done again, with ";" between them. The last one comes next. Empty for none.</param>
    protected void LeadBackFrom(string window, string steps, IGameServicesProvider services)
    {
        if (steps.Length == 0)
            return;
        IWidgetsStatusProvider widgets = services.Require<IWidgetsStatusProvider>();
        WaitFor(() => widgets.OnWidgetFullyClosed += Closed, () => widgets.OnWidgetFullyClosed -= Closed);

        void Closed(IWidget widget)
        {
            if (widget.GetType().Name != window)
                return;
            ITutorialSkipHandler running = services.Require<ITutorialSkipHandler>();
            foreach (string step in steps.Split(';'))
                running.RevertTo(step);
            Complete();
            Revert();
        }
    }

    public override void IgnoreUserActions()
    {
        stop?.Invoke();
        stop = null;
    }
}
