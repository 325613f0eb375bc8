/*
 * Keeps the lands in one array and finds them by name.
 */
using Viruzurive.Art.Fields.Lands;

namespace Viruzurive.Art.Fields;

internal static class Landscapes
{
    public static readonly Landscape[] All = [GreenPlain.Land, DesertRuin.Land, FrozenPass.Land, BurningGround.Land];

    /// <summary>
    /// Case counts; an unknown or null name throws.
    /// </summary>
    public static Landscape Get(string name) =>
        All.FirstOrDefault(land => land.Name == name)
        ?? throw new KeyNotFoundException($"There is no landscape '{name}'; there are {string.Join(", ", All.Select(land => land.Name))}.");
}
