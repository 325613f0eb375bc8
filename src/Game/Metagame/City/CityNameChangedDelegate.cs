/*
 * Reports whether a change of the city's name succeeded.
 */
namespace Viruzurive.Game.Metagame.City;

public delegate void CityNameChangedDelegate(bool success);
