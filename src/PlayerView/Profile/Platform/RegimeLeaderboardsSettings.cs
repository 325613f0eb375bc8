namespace Viruzurive.PlayerView.Profile.Platform;

/// <summary>The names that the leaderboards of a game mode have on each platform.</summary>
/// <param name="regimeId">"tower", or the id of an arena event.</param>
public sealed record RegimeLeaderboardsSettings(
    string regimeId,
    string editorModeLeaderboardName,
    string androidLeaderboardName,
    string iosLeaderboardName
);
