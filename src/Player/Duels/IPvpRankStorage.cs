namespace Viruzurive.Player.Duels;

public delegate void PvpMaxAchievedRankChangedDelegate();

/// <summary>Keeps the player's ranks in duels. A smaller number is a better rank.</summary>
public interface IPvpRankStorage
{
    event PvpMaxAchievedRankChangedDelegate OnPvpMaxAchievedRankChanged;

    int currentRank { get; set; }
    int maxSeasonAchievedRank { get; set; }
    int maxAchievedRank { get; }
}
