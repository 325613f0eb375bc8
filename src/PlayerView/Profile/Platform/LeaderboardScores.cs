namespace Viruzurive.PlayerView.Profile.Platform;

/// <summary>One row of a leaderboard.</summary>
/// <param name="isUser">Whether the row is the player's own.</param>
public sealed record LeaderboardScores(int rank, string playerName, long points, bool isUser);
