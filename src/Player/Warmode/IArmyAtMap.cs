/*
 * Pairs an army's id with the province it is bound for.
 */
namespace Viruzurive.Player.Warmode;

public interface IArmyAtMap
{
    int destinationProvinceId { get; }
    string armyId { get; }
}
