/*
 * Takes in the last active season number; the getter sits apart, in IPvpSeasonActivityProvider.
 */
namespace Viruzurive.Game.Metagame.Pvp;

public interface IPvpActivityStorage
{
    void SetLastActiveSeasonNo(int seasonNo);
}
