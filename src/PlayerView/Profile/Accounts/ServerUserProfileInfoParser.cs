/*
 * Turns the server's JSON card into a profile's details. Empty or null text gives null, which
 * ProfileSelector takes as no other profile. The id, level and gold total are required, so a card
 * that lacks one of them throws, as malformed JSON does.
 */
using System.Text.Json.Nodes;
using Viruzurive.Core.Device;

namespace Viruzurive.PlayerView.Profile.Accounts;

public interface IServerUserProfileInfoParser
{
    IUserProfileInfo? Decode(string serverResponseJson);
}

public sealed class ServerUserProfileInfoParser(IInterpreter interpreter) : ObjectUnderProfiler, IServerUserProfileInfoParser
{
    /// <summary>
    /// Translated once, when the parser is made, so a later change of language doesn't reach it.
    /// </summary>
    private readonly string defaultCityName = interpreter.Translate("default/ID_DEFAULT_CITY_NAME");

    public IUserProfileInfo? Decode(string serverResponseJson)
    {
        if (string.IsNullOrEmpty(serverResponseJson))
            return null;
        JsonNode card = JsonNode.Parse(serverResponseJson)!;
        // A missing, null or empty name falls back to the default; a name that isn't a string
        // throws.
        string? cityName = card["city_name"]?.GetValue<string>();
        return new UserProfileInfo(
            card["user_id"]!.GetValue<string>(),
            string.IsNullOrEmpty(cityName) ? defaultCityName : cityName,
            card["city_level"]!.GetValue<int>(),
            card["gold_total"]!.GetValue<int>()
        );
    }

    private sealed record UserProfileInfo(string userId, string cityName, int cityLevel, int goldTotal) : IUserProfileInfo;
}
