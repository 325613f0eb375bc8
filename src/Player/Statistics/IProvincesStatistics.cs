/*
 * Holds a settable count of grabbed provinces and announces its changes.
 */
namespace Viruzurive.Player.Statistics;

public interface IProvincesStatistics
{
    event Action OnProvincesStatisticsChanged;

    int grabProvincesTotal { get; set; }
}
