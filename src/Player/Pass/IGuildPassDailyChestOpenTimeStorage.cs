/*
 * Holds the game time, in seconds, from which GuildPassDailyChestOpenTime finds the next day.
 */
namespace Viruzurive.Player.Pass;

public interface IGuildPassDailyChestOpenTimeStorage
{
    int guildPassDailyChestLastOpenedTime { get; set; }
}
