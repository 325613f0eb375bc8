/*
 * Groups the leaderboard settings of the regimes; two records are equal only when they share the
 * same array instance.
 */
namespace Viruzurive.Game.Metagame.Profile.Platform;

public sealed record LeaderboardsIdentifiersSettings(RegimeLeaderboardsSettings[] leaderboards);
