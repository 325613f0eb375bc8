/*
 * Holds a settable count of completed steps and announces its changes.
 */
namespace Viruzurive.Player.Statistics;

public interface ITowerStatistics
{
    event Action OnTowerStatisticsChanged;

    int stepsCompleted { get; set; }
}
