/*
 * Signals the daily chest's activation without data, so handlers learn only that it happened.
 */
namespace Viruzurive.Game.Metagame.Events.BattlePass;

public delegate void GuildPassDailyChestActivatedDelegate();
