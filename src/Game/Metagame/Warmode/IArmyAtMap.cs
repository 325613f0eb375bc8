/*
 * Ties an army on the map to its destination province by id.
 */
namespace Viruzurive.Game.Metagame.Warmode;

public interface IArmyAtMap
{
    int destinationProvinceId { get; }
    string armyId { get; }
}
