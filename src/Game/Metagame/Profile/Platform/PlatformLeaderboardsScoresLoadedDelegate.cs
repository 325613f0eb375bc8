/*
 * Delivers loaded scores with a success flag; the list is declared non-null even on failure.
 */
namespace Viruzurive.Game.Metagame.Profile.Platform;

public delegate void PlatformLeaderboardsScoresLoadedDelegate(bool success, IReadOnlyList<LeaderboardScores> scores);
