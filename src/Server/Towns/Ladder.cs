using Viruzurive.Player.Duels.Ranks;

namespace Viruzurive.Server.Towns;

/// <summary>The place and the glory of a player in the championship.</summary>
public readonly record struct Standing(int rank, int points);

/// <summary>Calculates a player's new place from the glory that he wins or loses, by the rules of the championship.</summary>
public sealed class Ladder(IPvpRanksConfig ranks)
{
    public Standing lowest => new(ranks.minRank, 0);

    public Standing After(Standing now, int glory)
    {
        int rank = now.rank,
            points = Math.Max(0, now.points + glory);
        if (glory < 0)
            while (ranks.IsBelow(rank, points))
                rank++;
        else
            while (ranks.IsAbove(rank, points))
                rank--;
        return new(rank, points);
    }

    public Standing NextSeason(Standing now) => ranks.GetRankSeasonDecreasePoints(now.rank) is > 0 and int lost ? After(now, -lost) : now;
}
