/*
 * Describes a pretended account, its rights over remote saves and its leaderboards, nested by
 * period and then by record. By default everything is allowed, the name and id are empty and there
 * are no leaderboards.
 */
namespace Viruzurive.PlayerView.Profile.Platform;

/// <summary>A made-up network of friends, for whoever works on the game without one.</summary>
public sealed record EditorSocialNetworkSettings
{
    public bool canAuthenticate { get; init; } = true;
    public string socialUserName { get; init; } = "";
    public string socialUserId { get; init; } = "";
    public bool canReadRemoteSaves { get; init; } = true;
    public bool canWriteRemoteSaves { get; init; } = true;
    public bool canDeleteRemoteSaves { get; init; } = true;
    public EditorSocialNetworkLeaderboardSettings[] leaderboards { get; init; } = [];
}

/// <summary>
/// Record equality compares the arrays by reference, so equal contents in separate arrays don't
/// make two settings equal.
/// </summary>
public sealed record EditorSocialNetworkLeaderboardSettings(string id, EditorSocialNetworkLeaderboardPeriodSettings[] periods);

public sealed record EditorSocialNetworkLeaderboardPeriodSettings(LeaderboardsPeriod id, EditorSocialNetworkLeaderboardRecord[] records);

public sealed record EditorSocialNetworkLeaderboardRecord(int rank, string playerName, long scores, bool isUser);
