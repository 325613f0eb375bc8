/*
 * Lists leaderboard names by regime; of entries with the same regimeId, the first counts.
 */
namespace Viruzurive.PlayerView.Profile.Platform;

public sealed record LeaderboardsIdentifiersSettings(RegimeLeaderboardsSettings[] leaderboards);
