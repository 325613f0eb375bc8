/*
 * Keeps for each hole, by its id, whether it is burnt.
 */
namespace Viruzurive.Game.Metagame.Warmode;

public interface IHolesStorage
{
    void SetBurnt(int holeId, bool burnt);
    bool IsBurnt(int holeId);
}
