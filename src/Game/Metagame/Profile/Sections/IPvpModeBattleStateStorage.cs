/*
 * Holds a flag for a battle just finished; whoever handles it can reset it.
 */
namespace Viruzurive.Game.Metagame.Profile.Sections;

public interface IPvpModeBattleStateStorage
{
    bool pvpBattleJustFinished { get; set; }
}
