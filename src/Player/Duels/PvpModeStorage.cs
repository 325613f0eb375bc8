/*
 * Keeps the player's duel progress as entries under short text keys, and hands it out through
 * narrow interfaces that one class implements, so what is written through one can be read through
 * another. Getters look the entry up on each read and mostly name the value that stands for a
 * missing one; setters write it through the base class. Where others must react, the setter stores
 * first and raises its event afterwards, so a listener that reads back sees the new value.
 */
using Viruzurive.Player.Duels.Seasons;
using Viruzurive.Player.Storage;

namespace Viruzurive.Player.Duels;

public interface IWeeklyModifierStorage
{
    bool weeklyModifierChanged { get; set; }

    /// <summary>The weekly rule that was saved last; none before the first.</summary>
    string? lastWeeklyModifier { get; set; }
}

public interface IUnconfirmedPvpBattleProvider
{
    /// <summary>
    /// The id of a result that is applied here but not yet acknowledged to the server; empty when
    /// nothing is owed. PvpBattleResultRequest sends it before it fetches the next result.
    /// </summary>
    string unconfirmedBattleId { get; set; }
}

public interface IPvpSeasonActivityProvider
{
    int lastActiveSeasonNo { get; }
}

public interface IPvpModeStorage
{
    bool modeUnlocked { get; set; }
    bool startTutorialCompleted { get; set; }
    bool readyForDefence { get; set; }
    string attackTeam { get; set; }
    string defendTeam { get; set; }
}

public interface IPvpModeBattleStateStorage
{
    bool pvpBattleJustFinished { get; set; }
}

public interface IPvpActivityStorage
{
    void SetLastActiveSeasonNo(int seasonNo);
}

public interface IDefendersActiveBonusStorage
{
    string defendersActiveBonusId { get; set; }
}

public sealed class PvpModeStorage(IReadOnlyDictionary<string, string> data, IDeviceDisk disk)
    : UserDataStorage(data, disk, STORAGE_ID),
        IPvpModeStorage,
        IDefendersActiveBonusStorage,
        IDefendersBonusLevelsStorage,
        IUnconfirmedPvpBattleProvider,
        IPvpRankStorage,
        IActivePvpSeasonStorage,
        IPvpSeasonActivityProvider,
        IPvpActivityStorage,
        IPvpModeBattleStateStorage,
        IUnwatchedPvpBattlesStorage,
        IWeeklyModifierStorage,
        IPvpSeasonStartRewardStorage,
        IPvpSeasonPagesStorage
{
    public const string STORAGE_ID = "pvp";

    public event UnwatchedBattlesAmountChangedDelegate? OnUnwatchedBattlesAmountChanged;
    public event DefendersBonusLevelChangedDelegate? OnDefendersBonusLevelChanged;
    public event PvpMaxAchievedRankChangedDelegate? OnPvpMaxAchievedRankChanged;
    public event NewPvpSeasonStartedDelegate? OnNewSeasonStarted;

    public bool modeUnlocked
    {
        get => GetFlag("MU");
        set => SetFlag("MU", value);
    }
    public bool startTutorialCompleted
    {
        get => GetFlag("STC");
        set => SetFlag("STC", value);
    }
    public bool readyForDefence
    {
        get => GetFlag("RFD");
        set => SetFlag("RFD", value);
    }
    public string attackTeam
    {
        get => GetKey("AT", "");
        set => SetKey("AT", value);
    }
    public string defendTeam
    {
        get => GetKey("DT", "");
        set => SetKey("DT", value);
    }
    public string defendersActiveBonusId
    {
        get => GetKey("DABI", "");
        set => SetKey("DABI", value);
    }
    public string unconfirmedBattleId
    {
        get => GetKey("UBI", "");
        set => SetKey("UBI", value);
    }
    public int currentRank
    {
        // -1 means that no rank is stored yet; PvpRankInfo takes anything below 1 as the lowest
        // rank.
        get => GetInt("CUR", -1);
        set => SetInt("CUR", value);
    }
    public int lastActiveSeasonNo => GetInt("LASN");
    public string seasonStartRewardRanks
    {
        get => GetKey("SSR", "");
        set => SetKey("SSR", value);
    }
    public string seasonPages
    {
        get => GetKey("SP", "");
        set => SetKey("SP", value);
    }
    /// <summary>
    /// Held in memory only, so it is false again whenever this object is built anew.
    /// </summary>
    public bool pvpBattleJustFinished { get; set; }
    public bool weeklyModifierChanged
    {
        get => GetFlag("WMC");
        set => SetFlag("WMC", value);
    }
    public string? lastWeeklyModifier
    {
        get => HasKey("LWM") ? GetKey("LWM", "") : null;
        set => SetKey("LWM", value ?? "");
    }

    public int maxSeasonAchievedRank
    {
        // Rank 1 is the best, so smaller is better, and the largest int lets any real rank count
        // as an improvement.
        get => GetInt("MAR", int.MaxValue);
        set
        {
            SetInt("MAR", value);
            // A season's best also lifts the overall best when it beats it: with 9 stored there,
            // writing 7 makes both 7 and raises the event, while writing 12 leaves the 9.
            if (value < maxAchievedRank)
                maxAchievedRank = value;
        }
    }

    public int maxAchievedRank
    {
        get => GetInt("RGR", int.MaxValue);
        set
        {
            SetInt("RGR", value);
            OnPvpMaxAchievedRankChanged?.Invoke();
        }
    }

    public int activeSeasonNo
    {
        get => GetInt("ASN", 1);
        set
        {
            // A missing entry reads as 1, so writing 1 to a new storage neither stores anything
            // nor announces a season.
            if (value == activeSeasonNo)
                return;
            SetInt("ASN", value);
            OnNewSeasonStarted?.Invoke(value);
        }
    }

    public int unwatchedBattlesTotal
    {
        get => GetInt("UBT");
        set
        {
            if (value == unwatchedBattlesTotal)
                return;
            SetInt("UBT", value);
            OnUnwatchedBattlesAmountChanged?.Invoke(value);
        }
    }

    /// <summary>Seasons are months.</summary>
    public override void Move(DateMove move)
    {
        // Only entries that exist are shifted; a missing one must go on reading as its default.
        // With a move of 2 months season 5 becomes 7. Writing by SetInt goes past the
        // activeSeasonNo setter, so no new season is announced.
        foreach (string season in (string[])["ASN", "LASN"])
            if (HasKey(season))
                SetInt(season, GetInt(season) + move.months);
        seasonPages = move.OfPages(seasonPages);
    }

    public void SetLastActiveSeasonNo(int seasonNo) => SetInt("LASN", seasonNo);

    public void SetBonusLevel(string bonusId, int level)
    {
        // An unset bonus has level 0, so setting 0 on it ends here without an event.
        int oldLevel = GetBonusLevel(bonusId);
        if (oldLevel == level)
            return;
        SetInt(bonusId + "_DBLVL", level);
        OnDefendersBonusLevelChanged?.Invoke(bonusId, oldLevel, level);
    }

    public int GetBonusLevel(string bonusId) => Math.Max(0, GetInt(bonusId + "_DBLVL"));
}
