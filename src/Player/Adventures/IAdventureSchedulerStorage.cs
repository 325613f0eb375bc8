namespace Viruzurive.Player.Adventures;

public interface IAdventureSchedulerStorage
{
    /// <summary>When the current phase ends, in seconds of the game clock; -1 while no phase is counted, 0 before the first.</summary>
    int adventureStateEndTime { get; set; }
}
