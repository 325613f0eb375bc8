/*
 * One settable flag by which a finished battle can be made known to its readers.
 */
namespace Viruzurive.Game.Metagame.Pvp;

public interface IPvpModeBattleStateStorage
{
    bool pvpBattleJustFinished { get; set; }
}
