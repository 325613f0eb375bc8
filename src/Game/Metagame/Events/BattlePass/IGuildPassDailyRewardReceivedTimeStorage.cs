/*
 * Keeps the time of the last daily reward, apart from the chest's.
 */
namespace Viruzurive.Game.Metagame.Events.BattlePass;

public interface IGuildPassDailyRewardReceivedTimeStorage
{
    int guildPassDailyRewardLastTime { get; set; }
}
