/*
 * Holds the adventure's goal as text, which AdventuresModeRemoteStorage gives as empty until it is
 * set.
 */
namespace Viruzurive.Player.Adventures;

public interface IAdventureTaskGoalStorage
{
    string adventureGoal { get; set; }
}
