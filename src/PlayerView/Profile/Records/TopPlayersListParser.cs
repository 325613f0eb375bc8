using System.Text.Json.Nodes;
using Viruzurive.Core.Device;

namespace Viruzurive.PlayerView.Profile.Records;

/// <summary>Reads the table that a game server sends.</summary>
public sealed class TopPlayersListParser(IInterpreter interpreter) : ObjectUnderProfiler, ITopPlayersListParser
{
    public IReadOnlyList<IPlayerRecordInfo> Decode(string? encodedRecords)
    {
        Log.Info(encodedRecords ?? "");
        if (string.IsNullOrEmpty(encodedRecords)) return [];
        JsonNode[] lines = [.. JsonNode.Parse(encodedRecords)!.AsArray().Select(line => line!)];
        return [.. lines.Select(line => new PlayerRecordInfo(
            line["p"]!.GetValue<int>(),
            NameOf(line, lines.Count(other => CityOf(other) == CityOf(line)) > 1),
            line["s"]!.GetValue<int>(),
            line["f"]!.GetValue<bool>()))];
    }

    private static string? CityOf(JsonNode line) => line["c"]?.GetValue<string>();

    private string NameOf(JsonNode line, bool othersHaveIt)
    {
        string name = CityOf(line) is { Length: > 0 } given ? given : interpreter.Translate("default/ID_DEFAULT_CITY_NAME");
        return othersHaveIt ? $"{name}#{line["n"]!.GetValue<int>()}" : name;
    }

    public sealed record PlayerRecordInfo(int playerPlace, string playerName, int record, bool isUserPlayer) : IPlayerRecordInfo;
}
