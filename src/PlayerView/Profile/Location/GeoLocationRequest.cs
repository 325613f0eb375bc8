/*
 * Asks a web service for the country and hands it to the callback once. A failed request and an
 * answer without a country are treated alike: a coroutine waits five seconds, then Run starts
 * again with the same callback.
 */
using Viruzurive.Core.Device;

namespace Viruzurive.PlayerView.Profile.Location;

/// <summary>Asks for the player's country until there is an answer.</summary>
public sealed class GeoLocationRequest(ICoroutineStarter coroutineStarter, IWebRequest webRequest, InstallationSettings settings)
    : ObjectUnderProfiler
{
    private const string LOCATION_REQUEST = "/json/?fields=status,message,country";
    private const int DELAY_TO_REPEAT_REQUEST = 5;

    /// <summary>
    /// The number of tries has no limit, so the callback may come very late.
    /// </summary>
    public void Run(Action<string> countryCallback) =>
        webRequest.Send($"http://{settings.geoLocationHost}{LOCATION_REQUEST}", (success, response) =>
        {
            if (success && GeoLocationAnswer.CountryOf(response) is { } country)
                countryCallback(country);
            else
                coroutineStarter.StartCoroutine(Delay(), () => Run(countryCallback));
        });

    private static IEnumerator Delay()
    {
        yield return Wait.Seconds(DELAY_TO_REPEAT_REQUEST);
    }
}
