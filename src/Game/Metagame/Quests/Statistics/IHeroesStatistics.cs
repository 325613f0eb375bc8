/*
 * Settable total of hero upgrades, with a change event that carries no value.
 */
namespace Viruzurive.Game.Metagame.Quests.Statistics;

public interface IHeroesStatistics
{
    event Action OnHeroesStatisticsChanges;

    int heroesUpgradesTotal { get; set; }
}
