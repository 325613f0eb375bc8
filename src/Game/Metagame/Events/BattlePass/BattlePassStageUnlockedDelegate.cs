/*
 * Carries the number of the stage that was unlocked to handlers.
 */
namespace Viruzurive.Game.Metagame.Events.BattlePass;

public delegate void BattlePassStageUnlockedDelegate(int stage);
