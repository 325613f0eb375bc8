/*
 * Takes the last active season's number; reading it is the part of IPvpSeasonActivityProvider.
 */
namespace Viruzurive.Game.Metagame.Profile.Sections;

public interface IPvpActivityStorage
{
    void SetLastActiveSeasonNo(int seasonNo);
}
