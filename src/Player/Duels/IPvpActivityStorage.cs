/*
 * Takes the number of the last active season; this contract offers no way to read it back.
 */
namespace Viruzurive.Player.Duels;

public interface IPvpActivityStorage
{
    void SetLastActiveSeasonNo(int seasonNo);
}
