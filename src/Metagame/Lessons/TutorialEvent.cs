namespace Viruzurive.Metagame.Lessons;

/// <summary>
/// The moment at which a scenario begins. Its class bears a <see cref="TutorialEventAttribute"/> and has a constructor with the services
/// and, if it reads one, a text of parameters. From then on it watches.
/// </summary>
public interface ITutorialEvent : IReleasable
{
    event Action OnRaised;
}

/// <summary>Scenarios name the event by its category, "/" and its name.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class TutorialEventAttribute(string category, string name) : Attribute
{
    public string category { get; } = category;
    public string name { get; } = name;
}

/// <summary>A moment that comes once.</summary>
public abstract class SingleEvent : ListeningObject, ITutorialEvent
{
    public event Action? OnRaised;

    protected void Raise()
    {
        StopListening();
        OnRaised?.Invoke();
    }
}
