/*
 * Settable count of opened chests; listeners of the change event read the count themselves.
 */
namespace Viruzurive.Game.Metagame.Quests.Statistics;

public interface ILootboxStatistics
{
    event Action OnLootboxStatisticsChanged;

    int chestsOpened { get; set; }
}
