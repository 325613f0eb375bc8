using Viruzurive.Common.Chance;
using Viruzurive.Common.Texts;
using Viruzurive.Player.Online;
using Viruzurive.Player.Storage;
using Viruzurive.Server.Towns;

namespace Viruzurive.Server.Calls;

/// <summary>A table of records, such as the tower's.</summary>
/// <param name="most">The highest record that is possible.</param>
/// <param name="GetPlayersBest">Gives the player's best record; below 1 as long as he has none.</param>
public sealed record RecordTable(string id, int most, Func<int> GetPlayersBest);

/// <summary>Answers with a table of records: the ten best towns, and the player's line, whatever his place.</summary>
public sealed class RecordCalls(OtherTowns towns, Letters letters, IUserInfoStorage userInfoStorage, IReadOnlyList<RecordTable> tables)
    : ObjectUnderProfiler,
        IServerCalls
{
    private const int LinesTotal = 10,
        Precision = 100;
    private const double BestShare = .9,
        Steepness = 1.3,
        Spread = .15;

    public IEnumerable<(string name, ServerCall call)> calls => [("get_top_players_list", TellRecords)];

    private IEnumerator TellRecords(string args, ServerReply reply)
    {
        if (!ServerAnswer.TryRead(args, out TableRecord? wanted) || tables.FirstOrDefault(table => table.id == wanted.t) is not { } table)
            yield break;
        List<(int town, int record)> all = [.. Enumerable.Range(0, towns.all.Count).Select(town => (town, RecordOf(town, table)))];
        if (table.GetPlayersBest() is > 0 and int best)
            all.Insert(0, (-1, best)); // of equals the player is the first
        LineRecord[] lines = [.. all.OrderByDescending(static one => one.record).Select((one, i) => Write(i + 1, one.town, one.record))];
        reply.Give(ServerText.Write(lines.Take(LinesTotal).Concat(lines.Skip(LinesTotal).Where(static line => line.f))));
    }

    /// <summary>A town's record, which never changes: the earlier a town stands in the list of towns, the higher its record.</summary>
    private int RecordOf(int town, RecordTable table)
    {
        double luck = (double)new RandomGenerator(StableHash.Of(table.id) ^ town).Get(-Precision, Precision) / Precision;
        double share = BestShare * Math.Pow(1 - (double)town / towns.all.Count, Steepness) * (1 + Spread * luck);
        return Math.Clamp((int)Math.Round(table.most * share), 1, table.most);
    }

    private LineRecord Write(int place, int town, int record) =>
        town < 0 ? new(place, userInfoStorage.cityName, 0, record, true) : new(place, letters.ShortNameOf(town), town + 1, record, false);

    private sealed record TableRecord(string t);

    /// <param name="p">The place in the table.</param>
    /// <param name="c">The town, as its mayor has called it, and its number (n).</param>
    /// <param name="s">The record itself.</param>
    /// <param name="f">Whether this is the player's line.</param>
    private sealed record LineRecord(int p, string c, int n, int s, bool f);
}
