/*
 * Raises a tutorial event when FirstTimes reports the named happening. Without that service
 * nothing is listened to, and the event doesn't come.
 */
namespace Viruzurive.Metagame.Lessons.Everywhere;

[TutorialEvent("Common", "First Time")]
public sealed class FirstTimeEvent : SingleEvent
{
    /// <param name="parameters">What has happened, by its name.</param>
    public FirstTimeEvent(IGameServicesProvider services, string parameters)
    {
        if (services.Get<FirstTimes>() is { } times)
            Listen(() => times.Await(parameters, Raise), () => times.Forget(parameters, Raise));
    }
}
