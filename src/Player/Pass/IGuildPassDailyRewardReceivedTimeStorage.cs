/*
 * Holds the game time of the last daily reward, which decides whether another is due.
 */
namespace Viruzurive.Player.Pass;

public interface IGuildPassDailyRewardReceivedTimeStorage
{
    int guildPassDailyRewardLastTime { get; set; }
}
