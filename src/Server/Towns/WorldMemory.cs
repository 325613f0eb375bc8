using System.Text.Json;
using Viruzurive.Player.Duels;
using Viruzurive.Player.Duels.Results;
using Viruzurive.Player.Online;

namespace Viruzurive.Server.Towns;

/// <summary>The state of the other towns. Times are seconds since 1970 UTC.</summary>
/// <param name="level">The strength of an average town, as a level of its heroes.</param>
/// <param name="day">The day up to which the level has been counted.</param>
/// <param name="slot">The last third of a day whose visit has been settled.</param>
/// <param name="seen">The time at which the attacks on the player's gate were last settled.</param>
/// <param name="visited">The calendar's time at the last visit; 0 before the first one.</param>
public sealed record WorldState(int seed, double level, int day, int slot, int seen, int visited = 0);

/// <summary>A duel at another town's gate that hasn't ended yet.</summary>
/// <param name="town">The number of the attacked town.</param>
/// <param name="bonus">The level of the gate's bonus.</param>
/// <param name="vp">The glory that a victory brings; <c>lp</c> is that of a defeat.</param>
/// <param name="beat">The player's last sign of life in the duel; 0 until he has begun its battle.</param>
public sealed record OpenDuel(string id, int town, int strength, int bonus, int place, int vp, int lp, int begun, int beat);

/// <summary>A finished duel, at another town's gate or at the player's own.</summary>
/// <param name="isWon">Whether the player has won, or his gate has held.</param>
public sealed record PastDuel(int town, int strength, int bonus, int place, bool isWon, int points, int time);

/// <summary>The towns that the player has met lately.</summary>
public sealed record Acquaintances(int[] towns, int searches, int lostInARow)
{
    public static readonly Acquaintances Nobody = new([], 0, 0);
}

/// <param name="series">The number of duels in a row with the same result; <c>isSeriesWon</c> tells which.</param>
public sealed record DuelCounters(int searches, int attacks, int attacksWon, int visits, int visitsHeld, int series, bool isSeriesWon)
{
    public static readonly DuelCounters Zero = new(0, 0, 0, 0, 0, 0, false);

    public DuelCounters CountAttack(bool isWon) =>
        Continue(isWon) with
        {
            attacks = attacks + 1,
            attacksWon = attacksWon + (isWon ? 1 : 0),
        };

    public DuelCounters CountVisit(bool isHeld) =>
        Continue(isHeld) with
        {
            visits = visits + 1,
            visitsHeld = visitsHeld + (isHeld ? 1 : 0),
        };

    private DuelCounters Continue(bool isWon) =>
        this with
        {
            series = series > 0 && isWon == isSeriesWon ? series + 1 : 1,
            isSeriesWon = isWon,
        };
}

/// <summary>The server's data, which lies in a section of the player's profile. All changes within a frame are saved together.</summary>
public sealed class WorldMemory(IPvpWorldStorage storage)
{
    private const int Remembered = 10;

    /// <summary>The state of the other towns; none until the player has searched for an opponent.</summary>
    public WorldState? world
    {
        get => Read<WorldState>("W");
        set => Write("W", value);
    }
    public OpenDuel? open
    {
        get => Read<OpenDuel>("O");
        set => Write("O", value);
    }
    public Acquaintances met
    {
        get => Read<Acquaintances>("M") ?? Acquaintances.Nobody;
        set => Write("M", value);
    }
    public DuelCounters counters
    {
        get => Read<DuelCounters>("C") ?? DuelCounters.Zero;
        set => Write("C", value);
    }

    /// <summary>The rules of glory, as the player's game has last sent them.</summary>
    public string reward
    {
        get => storage.Read("T");
        set => storage.Write("T", value);
    }

    /// <summary>The results that the player hasn't confirmed, the earliest first.</summary>
    public IReadOnlyList<PvpBattleResultResponseParser.ResultRecord> results
    {
        get => Read<PvpBattleResultResponseParser.ResultRecord[]>("R") ?? [];
        set => Write("R", value.OrderBy(static result => result.last_update_ms).ToArray());
    }

    /// <summary>The player's past attacks, the latest first.</summary>
    public IReadOnlyList<PastDuel> attacks => Read<PastDuel[]>("A") ?? [];
    public IReadOnlyList<PastDuel> visits => Read<PastDuel[]>("D") ?? [];

    public void RememberAttack(PastDuel attack) => Write("A", Add(attacks, attack));

    public void RememberVisit(PastDuel visit) => Write("D", Add(visits, visit));

    private static PastDuel[] Add(IReadOnlyList<PastDuel> past, PastDuel latest) => [.. past.Prepend(latest).Take(Remembered)];

    private T? Read<T>(string key)
        where T : class
    {
        string text = storage.Read(key);
        if (text.Length == 0)
            return null;
        if (!ServerAnswer.TryRead(text, out T? read, out string fault))
            Log.Warning($"WorldMemory ~ [{key}] can't be read and is forgotten [{fault}]");
        return read;
    }

    private void Write<T>(string key, T? value) => storage.Write(key, value is null ? "" : JsonSerializer.Serialize(value));
}
