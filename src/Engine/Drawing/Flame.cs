namespace Viruzurive.Engine.Drawing;

/// <summary>How pictures burn: fire creeps up over them, wherever they are opaque.</summary>
/// <param name="Burning">The texture of the fire, which is repeated. It is black where there is no fire.</param>
/// <param name="Speed">How often a second the fire climbs its own height.</param>
/// <param name="Intensity">How bright the fire is; 0 shows the picture alone.</param>
/// <param name="Seconds">The fire's own time, which moves it.</param>
public readonly record struct Flame(Texture Burning, float Speed, float Intensity, float Seconds)
{
    /// <summary>Where on the screen the burning thing is, so that its fire goes along with it.</summary>
    public Vector2 Origin { get; init; }

    /// <summary>How many pixels of the screen one pixel of the fire takes.</summary>
    public float Scale { get; init; } = 1;
}
