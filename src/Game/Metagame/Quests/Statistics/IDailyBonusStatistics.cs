/*
 * Settable count of bonuses taken; the change event carries no number, so listeners read it here.
 */
namespace Viruzurive.Game.Metagame.Quests.Statistics;

public interface IDailyBonusStatistics
{
    event Action OnDailyBonusStatisticsChanged;

    int bonusesTaken { get; set; }
}
