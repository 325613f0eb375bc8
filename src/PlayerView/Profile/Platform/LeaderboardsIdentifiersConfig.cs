/*
 * Answers leaderboard names from the settings it is given.
 */
namespace Viruzurive.PlayerView.Profile.Platform;

public interface ILeaderboardsIdentifiersConfig
{
    string? GetLeaderboardNameFor(string gameRegimeTableId);
}

public sealed class LeaderboardsIdentifiersConfig(LeaderboardsIdentifiersSettings settings)
    : BaseConfig(remoteConfigLoader: null),
        ILeaderboardsIdentifiersConfig
{
    /// <summary>
    /// The first entry with exactly this regimeId wins. Without one the result is null, for which
    /// FolderSocialNetwork reports a failure.
    /// </summary>
    public string? GetLeaderboardNameFor(string gameRegimeTableId) =>
        settings.leaderboards.FirstOrDefault(leaderboard => leaderboard.regimeId == gameRegimeTableId)?.editorModeLeaderboardName;
}
