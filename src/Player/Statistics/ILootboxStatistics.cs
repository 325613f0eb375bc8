/*
 * Counts the chests opened, with an event for changes.
 */
namespace Viruzurive.Player.Statistics;

public interface ILootboxStatistics
{
    event Action OnLootboxStatisticsChanged;

    int chestsOpened { get; set; }
}
