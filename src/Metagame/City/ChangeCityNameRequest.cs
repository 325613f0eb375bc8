/*
 * Sends the new city name as JSON, in the form {"name":"..."}, and reports back whether it
 * succeeded.
 */
using System.Text.Json;
using Viruzurive.Player.Online;

namespace Viruzurive.Metagame.City;

/// <summary>Asks the game server to change the city's name.</summary>
public sealed class ChangeCityNameRequest(IGameServerRequest gameServerRequest) : ObjectUnderProfiler, IChangeCityNameRequest
{
    private const int TimeoutSeconds = 60;

    /// <summary>
    /// Only the success flag reaches the callback; the other value of the answer is dropped.
    /// Without a callback the outcome goes unreported.
    /// </summary>
    public void Perform(string newCityName, CityNameChangedDelegate? responseCallback) =>
        gameServerRequest.Send(
            "update_city_name",
            JsonSerializer.Serialize(new { name = newCityName }),
            TimeoutSeconds,
            checkMultipleLogin: true,
            (success, _) => responseCallback?.Invoke(success)
        );
}
