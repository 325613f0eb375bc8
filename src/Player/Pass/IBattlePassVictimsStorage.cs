/*
 * Holds the total that BattlePassVictimsCounter raises, compares with its goal and clears.
 */
namespace Viruzurive.Player.Pass;

public interface IBattlePassVictimsStorage
{
    int battlePassVictimsTotal { get; set; }
}
