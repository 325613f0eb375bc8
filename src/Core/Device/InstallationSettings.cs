using System.Text;
using System.Text.Json.Nodes;
using Viruzurive.Common.Content;

namespace Viruzurive.Core.Device;

/// <summary>Addresses and places that differ from one installation to another. What is empty is not used.</summary>
public sealed record InstallationSettings
{
    private const string FileName = "settings.json";

    /// <summary>Where a copy of the profile is kept; a folder that is synchronised brings it to the player's other machines.</summary>
    public string savesFolder { get; init; } = "";

    /// <summary>The service that is asked for the player's country.</summary>
    public string geoLocationHost { get; init; } = "";

    /// <summary>The server that sends the players' mails to us.</summary>
    public string mailHost { get; init; } = "";
    public string mailLogin { get; init; } = "";
    public string mailPassword { get; init; } = "";

    /// <summary>The address to which players' mails are sent. Without it no player is asked to write.</summary>
    public string supportMailbox { get; init; } = "";

    /// <summary>The game's page in a store, for players who want to rate it.</summary>
    public string storePage { get; init; } = "";

    /// <summary>The page that receives reports of what players do. Without it they go to the log alone.</summary>
    public string reportsPage { get; init; } = "";

    /// <summary>The server that takes payments in a browser. Without it players get presents instead.</summary>
    public string paymentsPage { get; init; } = "";
    public int paymentsGameId { get; init; }

    /// <summary>The salt by which the payment server recognises the game's requests.</summary>
    public string paymentsSalt { get; init; } = "";
    public bool paymentsSandbox { get; init; }

    /// <summary>
    /// The pages that name the address of the game server, separated by blanks, and the server's usual address. They are needed for a
    /// profile that is kept on a server.
    /// </summary>
    public string serverInfoPages { get; init; } = "";
    public string serverAddress { get; init; } = "";
    public string privacyPolicyPage { get; init; } = "";

    /// <summary>
    /// How the test trailers behave. "none": there is never a trailer to watch. "broken": there is one, and it breaks off.
    /// </summary>
    public string trailers { get; init; } = "";

    /// <summary>The game's own settings, with those in the user's folder before them.</summary>
    public static InstallationSettings Read(ContentFolder content, string userFolder)
    {
        JsonObject settings = ReadObject(content.PathOf(FileName));
        foreach ((string name, JsonNode? value) in ReadObject(Path.Combine(userFolder, FileName)))
            settings[name] = value?.DeepClone();
        return StrictJson.Read<InstallationSettings>(Encoding.UTF8.GetBytes(settings.ToJsonString()), FileName);
    }

    private static JsonObject ReadObject(string file) => File.Exists(file) ? StrictJson.ReadFile<JsonObject>(file) : [];
}
