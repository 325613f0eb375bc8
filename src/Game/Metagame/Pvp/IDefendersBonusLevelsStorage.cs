/*
 * Keeps a level for each bonus id and reports a change with both the old and the new level.
 */
namespace Viruzurive.Game.Metagame.Pvp;

public delegate void DefendersBonusLevelChangedDelegate(string bonusId, int oldLevel, int newLevel);

public interface IDefendersBonusLevelsStorage
{
    event DefendersBonusLevelChangedDelegate OnDefendersBonusLevelChanged;

    void SetBonusLevel(string bonusId, int level);
    int GetBonusLevel(string bonusId);
}
