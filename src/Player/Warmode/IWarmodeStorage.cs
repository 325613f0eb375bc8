namespace Viruzurive.Player.Warmode;

public delegate void MercenaryHiredForWarmodeTeamDelegate();

/// <summary>The state of the campaign. Numbers read as -1 where nothing was stored, unless they count something.</summary>
public interface IWarmodeStorage : IHolesStorage, IWarmodeChaptersStorage
{
    event MercenaryHiredForWarmodeTeamDelegate OnMercenaryHired;

    bool GetProvinceBelongToUser(int provinceId);
    bool GetProvinceBelongToUser(int provinceId, int chapterId);
    void SetProvinceBelongToUser(int provinceId, bool belong);
    int GetIncomeAccumulationStart(int provinceId, string currencyId);
    void SetIncomeAccumulationStart(int provinceId, string currencyId, int gameTime);
    IReadOnlyList<string> GetAttackTeamHeroes();
    void SetAttackTeamHero(string heroId, int heroIndex);
    void RemoveAttackTeamHero(string heroId);
    void SetPendingSpawnedArmy(int provinceId, string armyId);
    IArmyAtMap? GetPendingSpawnedArmy();
    void RemovePendingSpawnedArmy();
    void SetPendingSpawnedArmyTime(int gameTime);
    int GetPendingSpawnedArmyTime();
    void SetActiveArmy(int provinceId, string armyId);
    IArmyAtMap? GetActiveArmy();
    void RemoveActiveArmy();
    void SetProvinceUnderAttack(int provinceId);
    int GetProvinceUnderAttack();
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
