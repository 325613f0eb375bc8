namespace Viruzurive.Engine.Drawing;

/// <summary>A part of a texture as the driver counts: in pixels, the first row at 0.</summary>
/// <param name="IsMixed">A sharp texture gives mixtures of neighbouring pixels here, since it isn't shown pixel for pixel.</param>
internal readonly record struct Patch(Vector2 Lower, Vector2 Upper, bool IsMixed);
