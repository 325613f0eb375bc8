/*
 * Keeps a level for each bonus id and announces a change with the old level beside the new one.
 */
namespace Viruzurive.Player.Duels;

public delegate void DefendersBonusLevelChangedDelegate(string bonusId, int oldLevel, int newLevel);

public interface IDefendersBonusLevelsStorage
{
    event DefendersBonusLevelChangedDelegate OnDefendersBonusLevelChanged;

    void SetBonusLevel(string bonusId, int level);
    int GetBonusLevel(string bonusId);
}
