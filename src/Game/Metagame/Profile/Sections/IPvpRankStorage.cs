namespace Viruzurive.Game.Metagame.Profile.Sections;

/// <summary>A smaller number is a better rank.</summary>
public interface IPvpRankStorage
{
    event PvpMaxAchievedRankChangedDelegate OnPvpMaxAchievedRankChanged;

    int currentRank { get; set; }
    int maxSeasonAchievedRank { get; set; }
    int maxAchievedRank { get; }
}
