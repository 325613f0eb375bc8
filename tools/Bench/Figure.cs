/*
 * Holds one measured result, which Program prints as a line.
 */
namespace Viruzurive.Bench;

internal readonly record struct Figure(string Name, double Value, string Unit);
