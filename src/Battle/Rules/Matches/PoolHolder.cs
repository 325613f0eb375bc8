using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Tokens;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Pools;

namespace Viruzurive.Battle.Rules.Matches;

/// <summary>The reusable objects of one battle and its copies.</summary>
public sealed class PoolHolder
{
    private const int CellsKept = 1000;
    private const int TokensKept = 1000;
    private const int StatsKept = 500;

    private static readonly Func<PoolItem> makeCell = static () => new GroundCell();
    private static readonly Func<PoolItem> makeToken = static () => new Token();
    private static readonly Func<PoolItem> makeStat = static () => new Stat();

    // Whole copies of the match that wait to be used again: filling one is many times faster than taking a thousand items apart.
    private readonly Stack<Match> idleCopies = [];
    private readonly Lock gate = new();

    public ObjectPool groundCell { get; } = new(CellsKept, makeCell);
    public ObjectPool token { get; } = new(TokensKept, makeToken);
    public ObjectPool stat { get; } = new(StatsKept, makeStat);

    internal Match? TakeCopy()
    {
        lock (gate)
            return idleCopies.TryPop(out Match? copy) ? copy : null;
    }

    internal void ReturnCopy(Match copy)
    {
        lock (gate)
            idleCopies.Push(copy);
    }

    public void Release()
    {
        lock (gate)
            idleCopies.Clear();
        groundCell.FlashPool();
        token.FlashPool();
        stat.FlashPool();
    }
}
