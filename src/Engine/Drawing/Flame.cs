namespace Viruzurive.Engine.Drawing;

/// <summary>How a picture burns: fire creeps up over it, wherever it is opaque.</summary>
/// <param name="Burning">The fire itself, made to be repeated. It is black where there is none.</param>
/// <param name="Speed">How often a second the fire climbs its own height.</param>
/// <param name="Intensity">How bright it is; 0 shows the picture alone.</param>
/// <param name="Seconds">The time that passes for it.</param>
public readonly record struct Flame(Texture Burning, float Speed, float Intensity, float Seconds);
