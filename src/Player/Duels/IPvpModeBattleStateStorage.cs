/*
 * Holds one flag for a duel that has just ended; whoever reads it can also reset it.
 */
namespace Viruzurive.Player.Duels;

public interface IPvpModeBattleStateStorage
{
    bool pvpBattleJustFinished { get; set; }
}
