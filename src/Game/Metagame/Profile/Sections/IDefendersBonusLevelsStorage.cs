/*
 * Keeps a level for each defenders' bonus by id, and offers an event with the old and new level.
 */
namespace Viruzurive.Game.Metagame.Profile.Sections;

public interface IDefendersBonusLevelsStorage
{
    event DefendersBonusLevelChangedDelegate OnDefendersBonusLevelChanged;

    void SetBonusLevel(string bonusId, int level);
    int GetBonusLevel(string bonusId);
}
