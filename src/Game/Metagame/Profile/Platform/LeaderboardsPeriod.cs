/*
 * Lists the time spans a leaderboard can cover; the default value is Day.
 */
namespace Viruzurive.Game.Metagame.Profile.Platform;

public enum LeaderboardsPeriod
{
    Day = 0,
    Week = 1,
    AllTime = 2,
}
