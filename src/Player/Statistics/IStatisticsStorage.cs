namespace Viruzurive.Player.Statistics;

/// <summary>Counters over the player's whole life. Whoever counts chooses the keys.</summary>
public interface IStatisticsStorage
{
    void SetStatisticsValue(string key, string value);
    string GetStatisticsValue(string key, string defaultValue);
}
