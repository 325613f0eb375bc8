/*
 * Counts the upgrades of heroes, with an event for changes.
 */
namespace Viruzurive.Player.Statistics;

public interface IHeroesStatistics
{
    event Action OnHeroesStatisticsChanges;

    int heroesUpgradesTotal { get; set; }
}
