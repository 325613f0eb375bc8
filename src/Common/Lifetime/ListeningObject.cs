namespace Viruzurive.Common.Lifetime;

/// <summary>The base of services, models and controllers that follow others: what they listen to ends with them.</summary>
public abstract class ListeningObject : ObjectUnderProfiler, IReleasable
{
    private readonly List<Action> listening = [];

    public void Release()
    {
        StopListening();
        Released();
    }

    /// <summary>
    /// Subscribes until the release: <c>Listen(() => clock.OnGameTimeChanged += Grow, () => clock.OnGameTimeChanged -= Grow)</c>.
    /// </summary>
    protected void Listen(Action add, Action remove)
    {
        add();
        listening.Add(remove);
    }

    /// <summary>Ends all subscriptions before the release.</summary>
    protected void StopListening()
    {
        foreach (Action remove in listening)
            remove();
        listening.Clear();
    }

    /// <summary>Called at the release, for anything else that has to be freed.</summary>
    protected virtual void Released() { }
}
