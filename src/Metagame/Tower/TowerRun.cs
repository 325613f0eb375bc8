using System.Globalization;
using Viruzurive.Player.Tower;

namespace Viruzurive.Metagame.Tower;

/// <summary>A climb's beginning and its end, as the profile keeps them.</summary>
public static class TowerRun
{
    /// <param name="reward">What the player has won before the first fight.</param>
    public static void Start(ITowerStorage storage, ITowerConfig config, string reward)
    {
        storage.isTowerStarted = true;
        storage.towerStartLevel = FindFirstFloor(storage, config);
        storage.currentSessionStartLevel = storage.towerLevel = storage.towerStartLevel;
        storage.ClearKilledHeroes();
        storage.achievedReward = reward;
    }

    /// <returns>The index of the floor where the next climb begins. An update may have removed floors since it was saved.</returns>
    public static int FindFirstFloor(ITowerStorage storage, ITowerConfig config) =>
        Math.Min(storage.towerStartLevel, Math.Min(config.maxStartPoint, config.levelsTotal - 1));

    /// <param name="words">The translated sentence that says where later climbs begin.</param>
    public static string TellNewStart(ITowerStorage storage, string words) =>
        string.Format(CultureInfo.InvariantCulture, words, storage.towerLevel, storage.towerStartLevel + 1);

    /// <summary>The reward waits until the player takes it.</summary>
    public static void End(ITowerStorage storage)
    {
        storage.isTowerFinished = true;
        storage.returnToLadderScreen = false;
        storage.isTowerStarted = false;
        storage.currentLevelReward = "";
        storage.lastBattleActivityTime = -1;
        storage.ClearKilledHeroes();
        storage.ClearAttackTeamHeroes();
    }

    /// <summary>
    /// Forgets a fight that can't go on through no fault of the player's: the climb continues at its floor, and whoever fell there stands
    /// again, in his place. A fight in which all had fallen stays lost.
    /// </summary>
    /// <param name="team">Those who began it.</param>
    public static void TakeBackFight(ITowerStorage storage, IReadOnlyList<string> team)
    {
        if (team.All(storage.GetKilledHeroes().Contains))
            return;
        storage.ClearAttackTeamHeroes();
        for (int place = 0; place < team.Count; place++)
        {
            storage.RemoveKilledHero(team[place]);
            storage.SetAttackTeamHero(team[place], place);
        }
        storage.lastBattleActivityTime = -1;
    }

    /// <summary>Ends a climb that can't continue, because its last battle has no result or its floor no longer exists.</summary>
    public static void EndIfBroken(ITowerStorage storage, ITowerConfig config)
    {
        if (storage.lastBattleActivityTime != -1 || storage.isTowerStarted && storage.towerLevel >= config.levelsTotal)
            End(storage);
    }
}
