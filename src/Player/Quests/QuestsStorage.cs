/*
 * Keeps the state of the quests in the profile as entries with short keys, which CreateKey builds
 * from the kind, the slot number and two marks for the meaning. QuestsManager keeps each place's
 * id, times, seen flag and unpaid reward here, and the selectors keep their own notes through
 * SetQuestData. Ids, times and notes go through SetChanged, which writes only what differs from
 * the value read back; flags, the multiplier and pending rewards are handed straight to the base
 * class.
 */
using System.Globalization;
using Viruzurive.Player.Storage;

namespace Viruzurive.Player.Quests;

/// <summary>The quest in each slot of each kind ("D", "T" or "L").</summary>
public interface IQuestsStorage : ITasksStorage
{
    /// <summary>
    /// Empty while the place has no quest, and also once a quest has been paid, even if it is still
    /// shown.
    /// </summary>
    string GetActiveQuest(string questType, int slotNo);
    void SetActiveQuest(string questType, int slotNo, string id);
    int GetQuestStartTime(string questType, int slotNo);
    void SetQuestStartTime(string questType, int slotNo, int time);
    /// <summary>
    /// A value below 1 means that the quest has no deadline.
    /// </summary>
    int GetQuestEndTime(string questType, int slotNo);
    void SetQuestEndTime(string questType, int slotNo, int time);
    void SetQuestRejectTime(string questType, int time);
    int GetQuestRejectTime(string questType);
    void SetQuestData(string dataType, string dataId, string data);
    string GetQuestData(string dataType, string dataId);
    bool IsQuestInfoWatched(string questType, int slotNo);
    void SetQuestInfoWatched(string questType, int slotNo, bool watched);
    int rewardMultiplier { get; set; }
    /// <summary>
    /// The serialized rest of a partly paid reward, with the multiplier already in it; empty when
    /// nothing is left over.
    /// </summary>
    string GetQuestPendingReward(string questType, int slotNo);
    void SetQuestPendingReward(string questType, int slotNo, string reward);
    bool tavernInfoWatched { get; set; }
}

public sealed class QuestsStorage(IReadOnlyDictionary<string, string> data, IDeviceDisk disk)
    : TasksStorage(data, disk, STORAGE_ID),
        IQuestsStorage
{
    public const string STORAGE_ID = "quests";

    // Only daily quests can be exchanged. The others say "never", which is no moment.
    protected override IReadOnlyList<string> moments => ["N*S", "ND*R", "A*E"];

    public int rewardMultiplier
    {
        get => GetInt("QRM", 1);
        set => SetInt("QRM", value);
    }
    public bool tavernInfoWatched
    {
        // A profile without this entry counts as watched.
        get => GetFlag("TUIW", true);
        set => SetFlag("TUIW", value);
    }

    public string GetActiveQuest(string questType, int slotNo) => GetKey(CreateKey(questType, slotNo, "A", "I"), "");

    public void SetActiveQuest(string questType, int slotNo, string id) => SetChanged(CreateKey(questType, slotNo, "A", "I"), id, "");

    public int GetQuestStartTime(string questType, int slotNo) => GetInt(CreateKey(questType, slotNo, "N", "S"));

    public void SetQuestStartTime(string questType, int slotNo, int time) => SetChanged(CreateKey(questType, slotNo, "N", "S"), time);

    public int GetQuestEndTime(string questType, int slotNo) => GetInt(CreateKey(questType, slotNo, "A", "E"));

    public void SetQuestEndTime(string questType, int slotNo, int time) => SetChanged(CreateKey(questType, slotNo, "A", "E"), time);

    /// <summary>
    /// The slot is fixed at 0, since the kind has one reject time for all its places: ND0R for the
    /// daily quests.
    /// </summary>
    public void SetQuestRejectTime(string questType, int time) => SetChanged(CreateKey(questType, 0, "N", "R"), time);

    public int GetQuestRejectTime(string questType) => GetInt(CreateKey(questType, 0, "N", "R"));

    public void SetQuestData(string dataType, string dataId, string data) => SetChanged(CreateKey(dataType, 0, "D", dataId), data, "");

    public string GetQuestData(string dataType, string dataId) => GetKey(CreateKey(dataType, 0, "D", dataId), "");

    public bool IsQuestInfoWatched(string questType, int slotNo) => GetFlag(CreateKey(questType, slotNo, "A", "W"));

    public void SetQuestInfoWatched(string questType, int slotNo, bool watched) => SetFlag(CreateKey(questType, slotNo, "A", "W"), watched);

    public string GetQuestPendingReward(string questType, int slotNo) => GetKey(CreateKey(questType, slotNo, "Q", "R"), "");

    public void SetQuestPendingReward(string questType, int slotNo, string reward) =>
        SetKey(CreateKey(questType, slotNo, "Q", "R"), reward);

    /// <summary>
    /// The third daily place, slot 2, keeps its quest under AD2I and its deadline under AD2E. Saved
    /// profiles hold these keys and the patterns in moments follow their form, so a change here
    /// must suit both.
    /// </summary>
    private static string CreateKey(string questType, int slotNo, string prefix, string suffix) => $"{prefix}{questType}{slotNo}{suffix}";

    // Values that equal the default aren't written into a new profile.
    private void SetChanged(string key, string value, string absent)
    {
        // A return to the default is still written: a deadline that goes from 5000 to 0 is saved
        // as 0.
        if (GetKey(key, absent) != value)
            SetKey(key, value);
    }

    /// <summary>
    /// Numbers are compared as text, in a form that doesn't depend on the device's language; a
    /// missing entry counts as 0.
    /// </summary>
    private void SetChanged(string key, int value) => SetChanged(key, value.ToString(CultureInfo.InvariantCulture), "0");
}
