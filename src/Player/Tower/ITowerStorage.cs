namespace Viruzurive.Player.Tower;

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
