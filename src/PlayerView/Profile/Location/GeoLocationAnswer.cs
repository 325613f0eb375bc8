using System.Text.Json;
using System.Text.Json.Nodes;

namespace Viruzurive.PlayerView.Profile.Location;

/// <summary>Reads the answer of the service that looks up the player's country by his address.</summary>
internal static class GeoLocationAnswer
{
    /// <returns>The country, or none when the answer has none.</returns>
    public static string? CountryOf(string? response)
    {
        try
        {
            JsonNode? answer = string.IsNullOrEmpty(response) ? null : JsonNode.Parse(response);
            return answer?["status"]?.GetValue<string>() == "success" ? answer["country"]?.GetValue<string>() : null;
        }
        catch (Exception wrong) when (wrong is JsonException or InvalidOperationException)
        {
            Log.Warning($"GeoLocationAnswer.CountryOf ~ the answer can't be read [{response}]");
            return null;
        }
    }
}
