/*
 * Joins arrays into a new one, in the order given.
 */
namespace Viruzurive.Core.Assets;

public static class ArrayExtensions
{
    public static T[] Concat<T>(this T[] first, params T[][] others) => [.. first, .. others.SelectMany(other => other)];
}
