using Viruzurive.Player.Storage;

namespace Viruzurive.Player.Adventures;

public interface IAdventureTaskStorage
{
    bool adventureTaskCompleted { get; set; }

    /// <summary>The id of the hero who is on the adventure; empty while nobody is.</summary>
    string participantHeroId { get; set; }
}

public interface IAdventureTaskGoalStorage
{
    string adventureGoal { get; set; }
}

public interface IAdventureSchedulerStorage
{
    /// <summary>When the current phase ends, in seconds of the game clock; -1 while no phase is counted, 0 before the first.</summary>
    int adventureStateEndTime { get; set; }
}

public sealed class AdventuresModeRemoteStorage(IReadOnlyDictionary<string, string> data, IDeviceDisk disk)
    : UserDataStorage(data, disk, STORAGE_ID),
        IAdventureTaskStorage,
        IAdventureSchedulerStorage,
        IAdventureTaskGoalStorage
{
    public const string STORAGE_ID = "adventures";

    protected override IReadOnlyList<string> moments => ["SET"];

    public bool adventureTaskCompleted
    {
        get => GetFlag("TC");
        set => SetFlag("TC", value);
    }
    public string participantHeroId
    {
        get => GetKey("PHI", "");
        set => SetKey("PHI", value);
    }
    public int adventureStateEndTime
    {
        get => GetInt("SET");
        set => SetInt("SET", value);
    }
    public string adventureGoal
    {
        get => GetKey("G", "");
        set => SetKey("G", value);
    }
}
