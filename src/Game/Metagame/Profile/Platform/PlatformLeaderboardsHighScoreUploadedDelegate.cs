/*
 * Reports whether a high score reached the platform's leaderboard.
 */
namespace Viruzurive.Game.Metagame.Profile.Platform;

public delegate void PlatformLeaderboardsHighScoreUploadedDelegate(bool success);
