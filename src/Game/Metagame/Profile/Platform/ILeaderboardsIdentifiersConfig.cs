/*
 * Maps a game regime's table id to a leaderboard name, or to null.
 */
namespace Viruzurive.Game.Metagame.Profile.Platform;

public interface ILeaderboardsIdentifiersConfig
{
    string? GetLeaderboardNameFor(string gameRegimeTableId);
}
