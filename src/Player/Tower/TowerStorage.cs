/*
 * Keeps the state of the player's tower climb, from entrances and levels to rewards and fallen
 * heroes, as values under short keys in his storage. TowerStorage holds no copies in fields of its
 * own: its properties read and write through the helpers that it inherits, so a change counts for
 * the next reader at once. The attack team is the part that TeamStorage handles, under the key
 * given to its constructor. Setters store what they get, except that the best level can't go down.
 */
using Viruzurive.Player.Storage;
using Viruzurive.Player.Warmode;

namespace Viruzurive.Player.Tower;

/// <summary>
/// Carries no level; a handler reads maxAchievedTowerLevel for it.
/// </summary>
public delegate void TowerNewMaxLevelAchievedDelegate();

public interface ITowerStorage
{
    /// <summary>Raised when a result equals or beats the best one so far.</summary>
    event TowerNewMaxLevelAchievedDelegate OnMaxAchievedLevelChanged;

    bool firstTower { get; set; }
    bool freeEntranceUnlocked { get; set; }
    int freeEntranceUsedTime { get; set; }
    bool freeEntranceNotificationShown { get; set; }
    bool isTowerStarted { get; set; }
    bool isTowerFinished { get; set; }
    bool returnToLadderScreen { get; set; }
    int towerStartLevel { get; set; }
    int currentSessionStartLevel { get; set; }
    bool startLevelChanged { get; set; }
    int towerLevel { get; set; }

    /// <summary>The highest level that the player has ever reached.</summary>
    int maxAchievedTowerLevel { get; set; }
    int maxAchievedTowerLevelTime { get; set; }
    string achievedReward { get; set; }
    string currentLevelReward { get; set; }
    IReadOnlyList<string> GetKilledHeroes();
    void AddKilledHero(string heroId);
    void RemoveKilledHero(string heroId);
    void ClearKilledHeroes();

    /// <returns>
    /// The ids of the heroes by their places, with empty texts for free places. The list is empty until the first hero is set.
    /// </returns>
    IReadOnlyList<string> GetAttackTeamHeroes();
    void SetAttackTeamHero(string heroId, int heroIndex);
    void RemoveAttackTeamHero(string heroId);
    void ClearAttackTeamHeroes();

    /// <summary>The team with which the last climb began. The next one is offered the same.</summary>
    IReadOnlyList<string> lastTeam { get; set; }
    int lastBattleActivityTime { get; set; }

    /// <summary>Climbs that were paid for while another was under way.</summary>
    int paidEntrances { get; set; }
}

public sealed class TowerStorage(IReadOnlyDictionary<string, string> data, IDeviceDisk disk)
    : TeamStorage(data, disk, STORAGE_ID, "TAT"),
        ITowerStorage
{
    public const string STORAGE_ID = "tower";

    /// <summary>
    /// The keys behind freeEntranceUsedTime, maxAchievedTowerLevelTime and lastBattleActivityTime.
    /// A key that is renamed there must be renamed here too.
    /// </summary>
    protected override IReadOnlyList<string> moments => ["FEUT", "TIME_RL", "LBAT"];

    public event TowerNewMaxLevelAchievedDelegate? OnMaxAchievedLevelChanged;

    /// <summary>Whether the player has never entered a tower. The stored value is the opposite: "1" after he has.</summary>
    public bool firstTower
    {
        // A missing key reads as "0", so a new player gets true without anything being written
        // first.
        get => GetKey("FT", "0") == "0";
        set => SetFlag("FT", !value);
    }
    public bool freeEntranceUnlocked
    {
        get => GetFlag("FTE");
        set => SetFlag("FTE", value);
    }
    public int freeEntranceUsedTime
    {
        get => GetInt("FEUT");
        set => SetInt("FEUT", value);
    }
    public bool freeEntranceNotificationShown
    {
        get => GetFlag("FENS");
        set => SetFlag("FENS", value);
    }
    /// <summary>
    /// Started and finished are two separate flags. Setting one leaves the other as it was, so the
    /// caller has to keep them in step.
    /// </summary>
    public bool isTowerStarted
    {
        get => GetFlag("TS");
        set => SetFlag("TS", value);
    }
    public bool isTowerFinished
    {
        get => GetFlag("TF");
        set => SetFlag("TF", value);
    }
    public bool returnToLadderScreen
    {
        get => GetFlag("OL");
        set => SetFlag("OL", value);
    }
    public int towerStartLevel
    {
        get => GetInt("TSL");
        set => SetInt("TSL", value);
    }
    public int currentSessionStartLevel
    {
        // -1 means that nothing was stored, which keeps it apart from a stored level 0.
        get => GetInt("CSS", -1);
        set => SetInt("CSS", value);
    }
    public bool startLevelChanged
    {
        get => GetFlag("SLC");
        set => SetFlag("SLC", value);
    }
    public int towerLevel
    {
        get => GetInt("TCL");
        set => SetInt("TCL", value);
    }
    public int maxAchievedTowerLevelTime
    {
        get => GetInt("TIME_RL", -1);
        set => SetInt("TIME_RL", value);
    }
    public string achievedReward
    {
        get => GetKey("TAR", "");
        set => SetKey("TAR", value);
    }
    public string currentLevelReward
    {
        get => GetKey("CLR", "");
        set => SetKey("CLR", value);
    }
    public int lastBattleActivityTime
    {
        get => GetInt("LBAT", -1);
        set => SetInt("LBAT", value);
    }
    public int paidEntrances
    {
        get => GetInt("PES");
        set => SetInt("PES", value);
    }

    public int maxAchievedTowerLevel
    {
        get => GetInt("RL", -1);
        set
        {
            // An equal level passes on purpose of the event's contract: with 12 stored, 11 is
            // ignored, while 12 and 13 are written and announced. With nothing stored the getter
            // gives -1, so even a first result of 0 counts.
            if (value < maxAchievedTowerLevel)
                return;
            SetInt("RL", value, alwaysOverride: true);
            // Comes after the write, so that handlers who read the level get the new one.
            OnMaxAchievedLevelChanged?.Invoke();
        }
    }

    public IReadOnlyList<string> lastTeam
    {
        // Has a key of its own, so ClearAttackTeamHeroes leaves it alone.
        get => GetList("LT");
        set => SetList("LT", value);
    }

    public IReadOnlyList<string> GetKilledHeroes() => GetList("TKH");

    /// <summary>
    /// Reads the whole list and writes it back with the id at the end. It doesn't look whether the
    /// id is there already.
    /// </summary>
    public void AddKilledHero(string heroId) => SetList("TKH", GetKilledHeroes().Append(heroId));

    /// <summary>
    /// Drops every entry with this id; the others keep their order.
    /// </summary>
    public void RemoveKilledHero(string heroId) => SetList("TKH", GetKilledHeroes().Where(killed => killed != heroId));

    public void ClearKilledHeroes() => SetKey("TKH", "");

    /// <summary>
    /// Must be the key that the constructor hands to TeamStorage, or the team would outlive the
    /// clearing.
    /// </summary>
    public void ClearAttackTeamHeroes() => SetKey("TAT", "");
}
