/*
 * Carries the stage whose guild reward was achieved to the handlers.
 */
namespace Viruzurive.Game.Metagame.Events.BattlePass;

public delegate void BattlePassGuildRewardAchievedDelegate(int stage);
