/*
 * Keeps the state of the campaign in one storage section, as short text keys over the typed
 * getters and setters of the base class. Values that belong to a chapter go through ChapterKey,
 * BelongKey or IncomeKey, which build the chapter into the key, so changing currentChapter
 * switches to another set of entries without copying anything. Heroes, the attack team and the
 * mercenaries use plain keys and carry over between chapters. Code that closes a chapter has to
 * write its last values before it sets currentChapter, or they land in the next one. Both events
 * are raised after the new value is stored.
 */
using System.Globalization;
using Viruzurive.Player.Storage;

namespace Viruzurive.Player.Warmode;

public delegate void MercenaryHiredForWarmodeTeamDelegate();

/// <summary>The state of the campaign. Numbers read as -1 where nothing was stored, unless they count something.</summary>
public interface IWarmodeStorage : IHolesStorage, IWarmodeChaptersStorage
{
    /// <summary>
    /// Raised each time mercenaryPaymentPerformed is set to true, even if it was true before. It
    /// carries no id, so a handler reads the details from the storage.
    /// </summary>
    event MercenaryHiredForWarmodeTeamDelegate OnMercenaryHired;

    bool GetProvinceBelongToUser(int provinceId);
    /// <summary>
    /// Looks into any chapter without making it the current one. Ownership can be written for the
    /// current chapter only.
    /// </summary>
    bool GetProvinceBelongToUser(int provinceId, int chapterId);
    void SetProvinceBelongToUser(int provinceId, bool belong);
    /// <summary>
    /// A start that was never stored doesn't read as -1 here, unlike the other times: the plain
    /// default of GetInt comes back.
    /// </summary>
    int GetIncomeAccumulationStart(int provinceId, string currencyId);
    void SetIncomeAccumulationStart(int provinceId, string currencyId, int gameTime);
    /// <summary>
    /// Gaps in the team come as empty strings, so that the index of a hero stays his place.
    /// usualTeam is the same list without the gaps.
    /// </summary>
    IReadOnlyList<string> GetAttackTeamHeroes();
    /// <summary>
    /// A team that was never stored starts with three free places, so heroIndex runs from 0 to 2;
    /// an index outside the stored places throws. The hero isn't taken from a place he already
    /// holds, so remove him first when he moves.
    /// </summary>
    void SetAttackTeamHero(string heroId, int heroIndex);
    void RemoveAttackTeamHero(string heroId);
    void SetPendingSpawnedArmy(int provinceId, string armyId);
    IArmyAtMap? GetPendingSpawnedArmy();
    /// <summary>
    /// Clears only the army. The time set by SetPendingSpawnedArmyTime has its own key and stays
    /// until it is written again.
    /// </summary>
    void RemovePendingSpawnedArmy();
    void SetPendingSpawnedArmyTime(int gameTime);
    int GetPendingSpawnedArmyTime();
    void SetActiveArmy(int provinceId, string armyId);
    IArmyAtMap? GetActiveArmy();
    void RemoveActiveArmy();
    void SetProvinceUnderAttack(int provinceId);
    int GetProvinceUnderAttack();
    /// <summary>
    /// Can't be taken back through this interface. A province that the enemy regains stops
    /// belonging to the player but still counts as once conquered.
    /// </summary>
    void SetProvinceWasConquestByUser(int provinceId);
    bool GetProvinceWasConquestByUser(int provinceId);
    bool GetProvinceWasConquestByUser(int provinceId, int chapterId);
    void SetShouldMoveActiveArmy(bool move);
    bool ShouldMoveActiveArmy();
    void SetActiveArmyDestination(int provinceId);
    int GetActiveArmyDestination();
    int lastCompletedChapterArmyCheck { get; set; }
    void SetHeroHealth(string heroId, int health);
    int GetHeroHealth(string heroId);
    void SetHeroHealStartTime(string heroId, int time);
    int GetHeroHealStartTime(string heroId);
    void SetHeroHealUpdateTime(string heroId, int time);
    int GetHeroHealUpdateTime(string heroId);
    void SetHeroesGeneralHealAmount(int amount);
    int GetHeroesGeneralHealAmount();
    int GetLastStartedBattleProvinceId();
    void SetLastStartedBattleProvinceId(int provinceId);
    int GetLastLostBattleProvinceId();
    void SetLastLostBattleProvinceId(int provinceId);
    int GetWinStreak();
    void SetWinStreak(int winStreak);

    /// <returns>The ids of the heroes who defend the province. Without any, the result is none, never an empty list.</returns>
    IReadOnlyList<string>? GetProvinceEnemyDefenders(int provinceId);
    /// <summary>
    /// None and an empty sequence are stored alike, and both read back as none.
    /// </summary>
    void SetProvinceEnemyDefenders(int provinceId, IEnumerable<string>? heroesIds);
    int lastLostBattleRewardTime { get; set; }
    string GetScenarioSpeechArmyConfigStatus(string armyId);
    void SetScenarioSpeechArmyConfigStatus(string armyId, string status);
    int lastBattleActivityTime { get; set; }
    IReadOnlyList<string> GetLastBattleTeamHeroes();
    void SetLastBattleTeamHeroes(IEnumerable<string>? heroesIds);
    int tipsWatchedTotal { get; set; }
    string mercenariesSelectionSet { get; set; }
    string selectedMercenaryId { get; set; }
    bool mercenaryPaymentPerformed { get; set; }
    bool mercenariesUsed { get; set; }

    /// <summary>The heroes whom the player sends into battle. Other modes offer him the same team at first.</summary>
    IReadOnlyList<string> usualTeam => [.. GetAttackTeamHeroes().Where(static id => id.Length > 0)];
    bool exitChapterRequestShown { get; set; }

    /// <summary>Whether the reward of the current chapter was paid. It is saved, so that it is paid only once.</summary>
    bool chapterRewardTaken { get; set; }

    /// <summary>Whether the guide of the current chapter has said goodbye.</summary>
    bool farewellHeard { get; set; }

    /// <summary>The province that was won in the last battle and hasn't yet changed its flag on the map; -1 for none. It isn't saved.</summary>
    int freshConquest { get; set; }
}

/// <summary>
/// An army as it was when read. Each read builds a new object, so a move is recorded by storing the
/// army again, not through this object.
/// </summary>
public interface IArmyAtMap
{
    int destinationProvinceId { get; }
    string armyId { get; }
}

public sealed class WarmodeStorage(IReadOnlyDictionary<string, string> data, IDeviceDisk disk)
    : TeamStorage(data, disk, STORAGE_ID, "WMAT"),
        IWarmodeStorage
{
    /// <summary>
    /// Names this section to the base class. Like the short keys below, it belongs to the saved
    /// data, so renaming it would cut the game off from what players have stored.
    /// </summary>
    public const string STORAGE_ID = "conquest_map";

    /// <summary>
    /// The keys that hold game times. The stars cover the chapter, province, currency or hero that
    /// the key helpers and setters append: AS* stands for both AS7gold and AS_2_7gold. A new key
    /// with a time belongs in this list, and a new key without one shouldn't begin like these.
    /// </summary>
    protected override IReadOnlyList<string> moments => ["AS*", "PAT*", "HST_*", "HUT_*", "LLBRT", "LBAT", "LCCAC"];

    public event Action? OnCurrentChapterChanged;
    public event MercenaryHiredForWarmodeTeamDelegate? OnMercenaryHired;

    public bool warmodeWorldWatched
    {
        get => GetFlag("WWW");
        set => SetFlag("WWW", value);
    }
    public int lastCompletedChapterArmyCheck
    {
        get => GetInt("LCCAC", -1);
        set => SetInt("LCCAC", value);
    }
    public int lastLostBattleRewardTime
    {
        get => GetInt("LLBRT", -1);
        set => SetInt("LLBRT", value);
    }
    public int lastBattleActivityTime
    {
        get => GetInt("LBAT", -1);
        set => SetInt("LBAT", value);
    }
    public int tipsWatchedTotal
    {
        get => GetInt("TWT");
        set => SetInt("TWT", value);
    }
    public string mercenariesSelectionSet
    {
        get => GetKey("MSS", "");
        set => SetKey("MSS", value);
    }
    public string selectedMercenaryId
    {
        get => GetKey("SMI", "");
        set => SetKey("SMI", value);
    }
    public bool mercenariesUsed
    {
        get => GetFlag("MJU");
        set => SetFlag("MJU", value);
    }
    public bool exitChapterRequestShown
    {
        get => GetFlag("ECRS");
        set => SetFlag("ECRS", value);
    }
    /// <summary>
    /// The key is built at each access from the chapter that is current at that moment. Set the
    /// flag before moving to the next chapter, or it marks the wrong one.
    /// </summary>
    public bool chapterRewardTaken
    {
        get => GetFlag(ChapterKey("CRT"));
        set => SetFlag(ChapterKey("CRT"), value);
    }
    public bool farewellHeard
    {
        get => GetFlag(ChapterKey("CFH"));
        set => SetFlag(ChapterKey("CFH"), value);
    }

    /// <summary>
    /// Has no key and doesn't depend on the chapter, so a change of chapter leaves it as it is.
    /// Whoever has shown the conquest must write -1 back.
    /// </summary>
    public int freshConquest { get; set; } = -1;

    public int currentChapter
    {
        get => GetInt("CWC");
        set
        {
            // Stored before the event, because handlers that read chapter values get their keys
            // from currentChapter and would otherwise see the old chapter. The event comes even if
            // the number is the same as before.
            SetInt("CWC", value);
            OnCurrentChapterChanged?.Invoke();
        }
    }

    public bool mercenaryPaymentPerformed
    {
        // Reads as true when nothing was stored, so a player who never began to hire has no open
        // payment. Only an explicit false marks one.
        get => GetFlag("MPP", true);
        set
        {
            SetFlag("MPP", value);
            if (value)
                OnMercenaryHired?.Invoke();
        }
    }

    public void SetBurnt(int holeId, bool burnt) => SetFlag(ChapterKey("BH", $"_{holeId}"), burnt);

    public bool IsBurnt(int holeId) => GetFlag(ChapterKey("BH", $"_{holeId}"));

    public bool GetProvinceBelongToUser(int provinceId) => GetProvinceBelongToUser(provinceId, currentChapter);

    public bool GetProvinceBelongToUser(int provinceId, int chapterId) => GetNumericFlag(BelongKey(provinceId, chapterId));

    public void SetProvinceBelongToUser(int provinceId, bool belong) => SetFlag(BelongKey(provinceId, currentChapter), belong);

    /// <summary>
    /// Goes without the -1 fallback that the other times use, so a caller can't recognise a missing
    /// start by -1.
    /// </summary>
    public int GetIncomeAccumulationStart(int provinceId, string currencyId) => GetInt(IncomeKey(provinceId, currencyId));

    public void SetIncomeAccumulationStart(int provinceId, string currencyId, int gameTime) =>
        SetInt(IncomeKey(provinceId, currencyId), gameTime);

    /// <summary>
    /// Province and army share one entry, so they can't get out of step: province 12 and army orc
    /// become "12:orc". The army id must not contain a colon, because ReadArmy takes only the part
    /// up to the next one.
    /// </summary>
    public void SetPendingSpawnedArmy(int provinceId, string armyId) => SetKey(ChapterKey("PEA"), $"{provinceId}:{armyId}");

    public IArmyAtMap? GetPendingSpawnedArmy() => ReadArmy("PEA");

    public void RemovePendingSpawnedArmy() => SetKey(ChapterKey("PEA"), "");

    public void SetPendingSpawnedArmyTime(int gameTime) => SetInt(ChapterKey("PAT"), gameTime);

    public int GetPendingSpawnedArmyTime() => GetInt(ChapterKey("PAT"), -1);

    public void SetActiveArmy(int provinceId, string armyId) => SetKey(ChapterKey("AEA"), $"{provinceId}:{armyId}");

    public IArmyAtMap? GetActiveArmy() => ReadArmy("AEA");

    /// <summary>
    /// Overwrites the entry with a text that has no second part, which ReadArmy reports as no army.
    /// The destination and the flag for moving have keys of their own and remain.
    /// </summary>
    public void RemoveActiveArmy() => SetKey(ChapterKey("AEA"), "");

    /// <summary>
    /// One flag for all chapters, while the army and its destination are kept for each chapter.
    /// </summary>
    public void SetShouldMoveActiveArmy(bool move) => SetFlag("SMA", move);

    public bool ShouldMoveActiveArmy() => GetFlag("SMA");

    /// <summary>
    /// Separate from the province inside the army entry: GetActiveArmy gives the one stored with
    /// the army, this is the one set on its own.
    /// </summary>
    public void SetActiveArmyDestination(int provinceId) => SetInt(ChapterKey("AAD"), provinceId);

    public int GetActiveArmyDestination() => GetInt(ChapterKey("AAD"), -1);

    public void SetProvinceUnderAttack(int provinceId) => SetInt(ChapterKey("PUA"), provinceId);

    public int GetProvinceUnderAttack() => GetInt(ChapterKey("PUA"), -1);

    public void SetProvinceWasConquestByUser(int provinceId) => SetFlag(ChapterKey("PCU", $"_{provinceId}"), true);

    public bool GetProvinceWasConquestByUser(int provinceId) => GetProvinceWasConquestByUser(provinceId, currentChapter);

    public bool GetProvinceWasConquestByUser(int provinceId, int chapterId) => GetFlag(ChapterKey("PCU", $"_{provinceId}", chapterId));

    /// <summary>
    /// Turns an empty list into none, so callers need a single check for a province without stored
    /// defenders.
    /// </summary>
    public IReadOnlyList<string>? GetProvinceEnemyDefenders(int provinceId) =>
        GetList(ChapterKey("PED", $"_{provinceId}")) is { Length: > 0 } heroes ? heroes : null;

    public void SetProvinceEnemyDefenders(int provinceId, IEnumerable<string>? heroesIds) =>
        SetList(ChapterKey("PED", $"_{provinceId}"), heroesIds ?? []);

    /// <summary>
    /// Health and healing times are kept by hero alone, without the chapter, so a wounded hero is
    /// still wounded after the chapter changes.
    /// </summary>
    public void SetHeroHealth(string heroId, int health) => SetInt("HH_" + heroId, health);

    public int GetHeroHealth(string heroId) => GetInt("HH_" + heroId, -1);

    public void SetHeroHealStartTime(string heroId, int time) => SetInt("HST_" + heroId, time);

    public int GetHeroHealStartTime(string heroId) => GetInt("HST_" + heroId, -1);

    public void SetHeroHealUpdateTime(string heroId, int time) => SetInt("HUT_" + heroId, time);

    public int GetHeroHealUpdateTime(string heroId) => GetInt("HUT_" + heroId, -1);

    public void SetHeroesGeneralHealAmount(int amount) => SetInt("HHA", amount);

    public int GetHeroesGeneralHealAmount() => GetInt("HHA", -1);

    public int GetLastStartedBattleProvinceId() => GetInt(ChapterKey("LSBPI"), -1);

    public void SetLastStartedBattleProvinceId(int provinceId) => SetInt(ChapterKey("LSBPI"), provinceId);

    public int GetLastLostBattleProvinceId() => GetInt(ChapterKey("LLBPI"), -1);

    public void SetLastLostBattleProvinceId(int provinceId) => SetInt(ChapterKey("LLBPI"), provinceId);

    public int GetWinStreak() => GetInt("WS");

    public void SetWinStreak(int winStreak) => SetInt("WS", winStreak);

    public IReadOnlyList<string> GetLastBattleTeamHeroes() => GetList("LBTH");

    public void SetLastBattleTeamHeroes(IEnumerable<string>? heroesIds) => SetList("LBTH", heroesIds ?? []);

    /// <summary>
    /// The status is text, not a number. An army without a stored status reads as "0".
    /// </summary>
    public string GetScenarioSpeechArmyConfigStatus(string armyId) => GetKey("SSA_" + armyId, "0");

    public void SetScenarioSpeechArmyConfigStatus(string armyId, string status) => SetKey("SSA_" + armyId, status);

    // The first chapter's keys are as old as the game and carry no number.
    private static string BelongKey(int provinceId, int chapter) => chapter == 0 ? $"U{provinceId}" : $"U_{chapter}_{provinceId}";

    /// <summary>
    /// Follows the same rule as BelongKey: province 7 and currency gold give AS7gold in chapter 0
    /// and AS_2_7gold in chapter 2.
    /// </summary>
    private string IncomeKey(int provinceId, string currencyId) =>
        currentChapter is var chapter and not 0 ? $"AS_{chapter}_{provinceId}{currencyId}" : $"AS{provinceId}{currencyId}";

    private string ChapterKey(string name, string place = "") => ChapterKey(name, place, currentChapter);

    /// <summary>
    /// Puts the chapter between name and place. PCU with place _7 becomes PCU_7 in chapter 0 and
    /// PCU_2_7 in chapter 2; PUA without a place becomes PUA and PUA_2. The place brings its own
    /// underscore, which keeps the two numbers apart.
    /// </summary>
    private static string ChapterKey(string name, string place, int chapter) => chapter == 0 ? name + place : $"{name}_{chapter}{place}";

    /// <summary>
    /// Reads what SetActiveArmy or SetPendingSpawnedArmy wrote for the current chapter. "12:orc"
    /// gives province 12 and army orc. A missing or cleared entry, or one whose first part isn't a
    /// number, gives none instead of an exception.
    /// </summary>
    private ArmyAtMap? ReadArmy(string name)
    {
        string[] parts = GetList(ChapterKey(name), ':');
        return parts.Length > 1 && int.TryParse(parts[0], CultureInfo.InvariantCulture, out int provinceId)
            ? new(provinceId, parts[1])
            : null;
    }

    private sealed record ArmyAtMap(int destinationProvinceId, string armyId) : IArmyAtMap;
}
