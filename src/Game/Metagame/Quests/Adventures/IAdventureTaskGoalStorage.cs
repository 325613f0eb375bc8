/*
 * Read and write access to an adventure's goal as one plain string.
 */
namespace Viruzurive.Game.Metagame.Quests.Adventures;

public interface IAdventureTaskGoalStorage
{
    string adventureGoal { get; set; }
}
