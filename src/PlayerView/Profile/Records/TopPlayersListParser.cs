/*
 * Turns the JSON array from a game server into player records. Decode reads the lines, and NameOf
 * gives each a name that can be shown, with a number added if several lines share it.
 */
using System.Text.Json;
using Viruzurive.Core.Device;
using Viruzurive.Player.Online;

namespace Viruzurive.PlayerView.Profile.Records;

public interface ITopPlayersListParser
{
    IReadOnlyList<IPlayerRecordInfo> Decode(string? encodedRecords);
}

/// <summary>Reads the table that a game server sends.</summary>
public sealed class TopPlayersListParser(IInterpreter interpreter) : ObjectUnderProfiler, ITopPlayersListParser
{
    /// <exception cref="JsonException"/>
    public IReadOnlyList<IPlayerRecordInfo> Decode(string? encodedRecords)
    {
        Log.Info(encodedRecords ?? "");
        if (string.IsNullOrEmpty(encodedRecords))
            return [];
        LineRecord[] lines = ServerAnswer.Read<LineRecord[]>(encodedRecords);
        return
        [
            .. lines.Select(line => new PlayerRecordInfo(
                line.p,
                NameOf(line, lines.Count(other => other.c == line.c) > 1),
                line.s,
                line.f
            )),
        ];
    }

    /// <summary>
    /// Names are compared as they were sent: two lines with c of "Rome" and n of 3 and 7 become
    /// Rome#3 and Rome#7, while a lone Rome stays as it is.
    /// </summary>
    private string NameOf(LineRecord line, bool othersHaveIt)
    {
        string name = line.c is { Length: > 0 } given ? given : interpreter.Translate("default/ID_DEFAULT_CITY_NAME");
        return othersHaveIt ? $"{name}#{line.n}" : name;
    }

    public sealed record PlayerRecordInfo(int playerPlace, string playerName, int record, bool isUserPlayer) : IPlayerRecordInfo;

    /// <summary>
    /// p becomes the place, s the record and f the mark of the player's own line; c and n have
    /// defaults for lines without them.
    /// </summary>
    private sealed record LineRecord(int p, int s, bool f, string? c = null, int n = 0);
}
