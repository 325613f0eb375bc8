/*
 * Looks up the player's country and passes it to the game server, while Perform waits frame by
 * frame. The field running links the two sides: Handle clears it when the work is done, and
 * Perform clears it when the time is up.
 */
using Viruzurive.Core.Device;
using Viruzurive.Engine.Frames;
using Viruzurive.Player.Online;

namespace Viruzurive.PlayerView.Profile.Location;

/// <summary>Tells the game server the player's country. Whatever goes wrong, the game goes on.</summary>
public sealed class LocationLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    private const string LOCATION_REQUEST = "/json/?fields=status,country";
    private const float TimeoutSeconds = 5;

    private bool running;

    public override IEnumerator Perform()
    {
        running = true;
        string host = servicesProvider.Require<InstallationSettings>().geoLocationHost;
        // An empty host turns the lookup off, and only the progress is added.
        if (host.Length > 0)
        {
            servicesProvider
                .Require<IWebRequest>()
                .Send($"http://{host}{LOCATION_REQUEST}", (success, response) => Handle(success ? response : null));
            FrameTime time = World.current.time;
            // One limit of five seconds covers both the lookup and the server's update.
            double end = time.realNow + TimeoutSeconds;
            while (running && time.realNow < end)
                yield return null;
        }
        running = false;
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
    }

    private void Handle(string? response)
    {
        // An answer that comes after the time limit is dropped here.
        if (!running)
            return;
        // The update's result is ignored: success and failure both end the wait.
        if (GeoLocationAnswer.CountryOf(response) is { } country)
            servicesProvider.Require<IGameServerAccountUpdater>().UpdateAccountLocation(country, (_, _) => running = false);
        else
            running = false;
    }
}
