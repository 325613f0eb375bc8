/*
 * Selects how far back scores count; FolderSocialNetwork takes 1 day, 7 days or everything.
 */
namespace Viruzurive.PlayerView.Profile.Platform;

public enum LeaderboardsPeriod
{
    Day = 0,
    Week = 1,
    AllTime = 2,
}
