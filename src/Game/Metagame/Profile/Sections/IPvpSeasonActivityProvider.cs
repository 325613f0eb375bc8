/*
 * Gives read-only access to the last active season's number.
 */
namespace Viruzurive.Game.Metagame.Profile.Sections;

public interface IPvpSeasonActivityProvider
{
    int lastActiveSeasonNo { get; }
}
