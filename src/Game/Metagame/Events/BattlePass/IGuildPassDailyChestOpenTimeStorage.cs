/*
 * Keeps the time the daily chest was last opened, as an int.
 */
namespace Viruzurive.Game.Metagame.Events.BattlePass;

public interface IGuildPassDailyChestOpenTimeStorage
{
    int guildPassDailyChestLastOpenedTime { get; set; }
}
