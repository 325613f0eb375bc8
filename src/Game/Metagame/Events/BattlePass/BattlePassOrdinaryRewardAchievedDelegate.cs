/*
 * Carries the stage whose ordinary reward was achieved to the handlers.
 */
namespace Viruzurive.Game.Metagame.Events.BattlePass;

public delegate void BattlePassOrdinaryRewardAchievedDelegate(int stage);
