/*
 * Maps a game regime's table id to a leaderboard name, or to null.
 */
namespace Viruzurive.PlayerView.Profile.Platform;

public interface ILeaderboardsIdentifiersConfig
{
    string? GetLeaderboardNameFor(string gameRegimeTableId);
}
