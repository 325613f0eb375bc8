/*
 * Gives read access to the number of the season in which the player was last active.
 */
namespace Viruzurive.Player.Duels;

public interface IPvpSeasonActivityProvider
{
    int lastActiveSeasonNo { get; }
}
