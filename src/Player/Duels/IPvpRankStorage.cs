namespace Viruzurive.Player.Duels;

public delegate void PvpMaxAchievedRankChangedDelegate();

/// <summary>A smaller number is a better rank.</summary>
public interface IPvpRankStorage
{
    event PvpMaxAchievedRankChangedDelegate OnPvpMaxAchievedRankChanged;

    int currentRank { get; set; }
    int maxSeasonAchievedRank { get; set; }
    int maxAchievedRank { get; }
}
