using Viruzurive.Player.Storage;
using Viruzurive.Player.Warmode;

namespace Viruzurive.Player.Tower;

public sealed class TowerStorage(IReadOnlyDictionary<string, string> data, IDeviceDisk disk)
    : TeamStorage(data, disk, STORAGE_ID, "TAT"),
        ITowerStorage
{
    public const string STORAGE_ID = "tower";

    protected override IReadOnlyList<string> moments => ["FEUT", "TIME_RL", "LBAT"];

    public event TowerNewMaxLevelAchievedDelegate? OnMaxAchievedLevelChanged;

    /// <summary>Whether the player has never entered a tower. The stored value is the opposite: "1" after he has.</summary>
    public bool firstTower
    {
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
            if (value < maxAchievedTowerLevel)
                return;
            SetInt("RL", value, alwaysOverride: true);
            OnMaxAchievedLevelChanged?.Invoke();
        }
    }

    public IReadOnlyList<string> lastTeam
    {
        get => GetList("LT");
        set => SetList("LT", value);
    }

    public IReadOnlyList<string> GetKilledHeroes() => GetList("TKH");

    public void AddKilledHero(string heroId) => SetList("TKH", GetKilledHeroes().Append(heroId));

    public void RemoveKilledHero(string heroId) => SetList("TKH", GetKilledHeroes().Where(killed => killed != heroId));

    public void ClearKilledHeroes() => SetKey("TKH", "");

    public void ClearAttackTeamHeroes() => SetKey("TAT", "");
}
