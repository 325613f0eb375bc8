using System.Numerics;

namespace Viruzurive.Art.Drawing;

/// <summary>A point of a shape, at which its line bends or has a corner.</summary>
public readonly record struct Knot(Vector2 At, bool Corner = false);
