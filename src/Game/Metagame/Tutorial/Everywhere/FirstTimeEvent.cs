namespace Viruzurive.Game.Metagame.Tutorial.Everywhere;

/// <summary>Things that a player meets for the first time, told in one line by the feature that knows: <c>services.Get&lt;FirstTimes&gt;()?.Tell("full store")</c>.</summary>
public sealed class FirstTimes : ObjectUnderProfiler
{
    public event Action<string>? OnHappened;

    public void Tell(string name) => OnHappened?.Invoke(name);
}

/// <param name="parameters">What has happened, by its name.</param>
[TutorialEvent("Common", "First Time")]
public sealed class FirstTimeEvent : SingleEvent
{
    public FirstTimeEvent(IGameServicesProvider services, string parameters)
    {
        if (services.Get<FirstTimes>() is { } times) Listen(() => times.OnHappened += RaiseFor, () => times.OnHappened -= RaiseFor);

        void RaiseFor(string name)
        {
            if (name == parameters) Raise();
        }
    }
}
