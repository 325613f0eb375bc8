/*
 * Describes an army on the map by its id and the province it heads for.
 */
namespace Viruzurive.Game.Metagame.Profile.Sections;

public interface IArmyAtMap
{
    int destinationProvinceId { get; }
    string armyId { get; }
}
