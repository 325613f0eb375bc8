using Viruzurive.Player.Storage;

namespace Viruzurive.Player.Adventures;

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
