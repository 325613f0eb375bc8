using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Viruzurive.Player.Duels.Teams;

/// <summary>Whom the server lets guard a gate.</summary>
public interface IPvpModePossibleDefendersProvider
{
    bool Contains(string heroId);
}

public sealed class PvpModePossibleDefendersProvider : ObjectUnderProfiler, IPvpModePossibleDefendersProvider
{
    private readonly HashSet<string> heroes = new(StringComparer.Ordinal);

    /// <param name="serverResponse">
    /// A list such as [{"hid":"WREN"}], which ends at the first hero without a name. If it can't be read, every hero may guard the gate.
    /// </param>
    public PvpModePossibleDefendersProvider(string serverResponse)
    {
        try
        {
            foreach (JToken hero in JArray.Parse(serverResponse).Where(static hero => hero.Type != JTokenType.Null))
            {
                if ((string?)hero["hid"] is not { } id)
                    break;
                heroes.Add(id);
            }
        }
        catch (Exception wrong) when (wrong is JsonException or ArgumentException or InvalidOperationException)
        {
            if (serverResponse.Length > 0)
                Log.Info($"PvpModePossibleDefendersProvider ~ the answer can't be read to its end [{wrong.Message}]");
        }
    }

    public bool Contains(string heroId) => heroes.Count == 0 || heroes.Contains(heroId);
}
