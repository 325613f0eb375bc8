/*
 * Remembers by hole id whether a hole is burnt; the flag can be set back.
 */
namespace Viruzurive.Game.Metagame.Profile.Sections;

public interface IHolesStorage
{
    void SetBurnt(int holeId, bool burnt);
    bool IsBurnt(int holeId);
}
