/*
 * The reading side of the last active season number, which IPvpActivityStorage takes in.
 */
namespace Viruzurive.Game.Metagame.Pvp;

public interface IPvpSeasonActivityProvider
{
    int lastActiveSeasonNo { get; }
}
