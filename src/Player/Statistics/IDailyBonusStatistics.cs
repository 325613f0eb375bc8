/*
 * Counts the daily bonuses taken, with an event for changes.
 */
namespace Viruzurive.Player.Statistics;

public interface IDailyBonusStatistics
{
    event Action OnDailyBonusStatisticsChanged;

    int bonusesTaken { get; set; }
}
