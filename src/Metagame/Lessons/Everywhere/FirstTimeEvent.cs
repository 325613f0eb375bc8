namespace Viruzurive.Metagame.Lessons.Everywhere;

/// <param name="parameters">What has happened, by its name.</param>
[TutorialEvent("Common", "First Time")]
public sealed class FirstTimeEvent : SingleEvent
{
    public FirstTimeEvent(IGameServicesProvider services, string parameters)
    {
        if (services.Get<FirstTimes>() is { } times)
            Listen(() => times.Await(parameters, Raise), () => times.Forget(parameters, Raise));
    }
}
