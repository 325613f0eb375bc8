/*
 * Keeps one running total of victims for the battle pass.
 */
namespace Viruzurive.Game.Metagame.Events.BattlePass;

public interface IBattlePassVictimsStorage
{
    int battlePassVictimsTotal { get; set; }
}
