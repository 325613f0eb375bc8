/*
 * Holds the player's saved state of the pass under short text keys and tells listeners when it
 * changes. The small interfaces let each consumer ask for its own part, while
 * BattlePassRemoteStorage implements them all over one set of data. Setters for membership, stages
 * and taken rewards save first and raise their event afterwards, so a listener that reads the
 * storage gets the new state. The keys are the saved format: renaming one loses what players have
 * under it.
 */
using Viruzurive.Player.Storage;

namespace Viruzurive.Player.Pass;

public interface IGuildPassDailyRewardReceivedTimeStorage
{
    int guildPassDailyRewardLastTime { get; set; }
}

public interface IGuildPassDailyChestOpenTimeStorage
{
    int guildPassDailyChestLastOpenedTime { get; set; }
}

public interface IBattlePassVictimsStorage
{
    int battlePassVictimsTotal { get; set; }
}

public interface IBattlePassStorage
{
    bool guildPassActivated { get; set; }
    int guildPassActivationSeason { get; set; }

    /// <summary>The season that all progress belongs to. 0 until there was one.</summary>
    int battlePassSeasonNo { get; set; }

    /// <summary>What seasons that have ended still owe the player.</summary>
    string pendingRewards { get; set; }

    /// <summary>The player's progress in other seasons.</summary>
    string seasonPages { get; set; }
}

public interface IBattlePassStagesStateStorage
{
    void SetReadyStage(int stage);

    /// <returns>The highest stage that is open: 1 from the start.</returns>
    int GetReadyStage();
}

/// <summary>Saves which rewards have been taken. Setting stage 0 clears all marks.</summary>
public interface IBattlePassRewardsStateStorage
{
    void SetOrdinaryRewardAchieved(int stage);
    void SetGuildRewardAchieved(int stage);
}

public interface IBattlePassIdStorage
{
    /// <summary>The table of rewards in use; -1 for none.</summary>
    int currentBattlePassId { get; set; }
}

public sealed class BattlePassRemoteStorage(IReadOnlyDictionary<string, string> data, IDeviceDisk disk)
    : UserDataStorage(data, disk, STORAGE_ID),
        IBattlePassStorage,
        IGuildPassDailyRewardReceivedTimeStorage,
        IGuildPassDailyChestOpenTimeStorage,
        IGuildPassActivationState,
        IBattlePassVictimsStorage,
        IBattlePassRewardsStateProvider,
        IBattlePassStagesStateStorage,
        IBattlePassRewardsStateStorage,
        IBattlePassIdStorage
{
    public const string STORAGE_ID = "battle_pass";

    /// <summary>
    /// The keys of the two daily times. SN and GAS hold season numbers instead, and Move shifts
    /// those itself.
    /// </summary>
    protected override IReadOnlyList<string> moments => ["GRT", "GCT"];

    public event GuildPassActivatedDelegate? OnGuildPassActivated;
    public event GuildPassDeactivatedDelegate? OnGuildPassDeactivated;
    public event BattlePassOrdinaryRewardAchievedDelegate? OnOrdinaryRewardAchieved;
    public event BattlePassGuildRewardAchievedDelegate? OnGuildRewardAchieved;
    public event BattlePassStageUnlockedDelegate? OnBattlePassStageUnlocked;

    public bool guildPassActivated
    {
        get => GetFlag("GPA");
        set
        {
            // Setting the same value again does nothing, so the two events below tell of real
            // changes only.
            if (value == guildPassActivated)
                return;
            SetFlag("GPA", value);
            if (value)
                OnGuildPassActivated?.Invoke();
            else
                OnGuildPassDeactivated?.Invoke();
        }
    }

    public int guildPassActivationSeason
    {
        get => GetInt("GAS");
        set => SetInt("GAS", value);
    }
    public int battlePassSeasonNo
    {
        get => GetInt("SN");
        set => SetInt("SN", value);
    }
    /// <summary>
    /// Text that BattlePassPendingRewardsStorage writes and parses; here it is only kept.
    /// </summary>
    public string pendingRewards
    {
        get => GetKey("PR", "");
        set => SetKey("PR", value);
    }
    /// <summary>
    /// A JSON list of BattlePassPage, written by BattlePassPages.Turn. It holds season numbers too,
    /// so Move has to shift it along with SN and GAS.
    /// </summary>
    public string seasonPages
    {
        get => GetKey("SP", "");
        set => SetKey("SP", value);
    }
    public int guildPassDailyRewardLastTime
    {
        get => GetInt("GRT");
        set => SetInt("GRT", value);
    }
    public int guildPassDailyChestLastOpenedTime
    {
        get => GetInt("GCT");
        set => SetInt("GCT", value);
    }
    public int battlePassVictimsTotal
    {
        get => GetInt("VT");
        set => SetInt("VT", value);
    }
    /// <summary>
    /// Starts at -1, so that a table with the id 0 can be told from none.
    /// </summary>
    public int currentBattlePassId
    {
        get => GetInt("CPR", -1);
        set => SetInt("CPR", value);
    }

    /// <summary>Seasons are months.</summary>
    public override void Move(DateMove move)
    {
        base.Move(move);
        // With a move of 2 months, season 10 becomes 12. A key that was never saved is skipped, or
        // a player without a season would seem to have been in season 2.
        foreach (string season in (string[])["SN", "GAS"])
            if (HasKey(season))
                SetInt(season, GetInt(season) + move.months);
        seasonPages = move.OfPages(seasonPages);
    }

    /// <summary>
    /// Only the highest open stage is saved, so every stage below it counts as open too.
    /// </summary>
    public bool StageReady(int stage) => GetReadyStage() >= stage;

    /// <summary>
    /// The colons on both sides keep numbers apart: ":11:" doesn't contain ":1:", so taking stage
    /// 11 doesn't mark stage 1.
    /// </summary>
    public bool OrdinaryRewardAchieved(int stage) => GetKey("ORA", "").Contains($":{stage}:", StringComparison.Ordinal);

    public bool GuildRewardAchieved(int stage) => GetKey("GRA", "").Contains($":{stage}:", StringComparison.Ordinal);

    public int GetReadyStage() => GetInt("COS", 1);

    /// <summary>
    /// Doesn't compare with the old value: it can also lower the stage, as BattlePassPages does
    /// when the season turns, and raises the event each time.
    /// </summary>
    public void SetReadyStage(int stage)
    {
        SetInt("COS", stage);
        OnBattlePassStageUnlocked?.Invoke(stage);
    }

    /// <summary>
    /// The event also comes for stage 0, when the marks are cleared, so listeners can't take its
    /// number for a reward that was taken.
    /// </summary>
    public void SetOrdinaryRewardAchieved(int stage)
    {
        Mark("ORA", stage);
        OnOrdinaryRewardAchieved?.Invoke(stage);
    }

    public void SetGuildRewardAchieved(int stage)
    {
        Mark("GRA", stage);
        OnGuildRewardAchieved?.Invoke(stage);
    }

    /// <summary>
    /// Taking stages 1 and 3 gives ":1::3:". Marking a stage twice only makes the text longer, as
    /// the readers ask whether it contains the mark. Stage 0 drops the whole text and so can't be a
    /// stage itself.
    /// </summary>
    private void Mark(string key, int stage) => SetKey(key, stage == 0 ? "" : $"{GetKey(key, "")}:{stage}:");
}
