/*
 * Settable total of grabbed provinces, with a change event that carries no value.
 */
namespace Viruzurive.Game.Metagame.Quests.Statistics;

public interface IProvincesStatistics
{
    event Action OnProvincesStatisticsChanged;

    int grabProvincesTotal { get; set; }
}
