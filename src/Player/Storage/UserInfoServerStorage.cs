/*
 * Reads the city name once, at construction, from the JSON saved under "UCNE", and from then on
 * keeps it in memory only: setting it writes nothing to the profile. The user id is empty here.
 */
using System.Text.Json.Nodes;

namespace Viruzurive.Player.Storage;

/// <summary>For an online client, whose server knows who the player is.</summary>
public sealed class UserInfoServerStorage : UserInfoStorage
{
    private string pureCityName;

    public UserInfoServerStorage(IReadOnlyDictionary<string, string> data, IDeviceDisk disk)
        : base(data, disk)
    {
        string stored = GetKey("UCNE", "");
        // Empty text isn't valid JSON and would make Parse throw, so it is handled first; JSON
        // without "n" gives an empty name.
        pureCityName = stored.Length == 0 ? "" : JsonNode.Parse(stored)?["n"]?.GetValue<string>() ?? "";
    }

    public override string userGameId => "";
    public override string cityName
    {
        get => pureCityName;
        set => pureCityName = value;
    }
}
