namespace Viruzurive.Engine.Particles;

/// <summary>What an emitter throws out. Lengths are units of the emitter, angles degrees from the right, counter-clockwise.</summary>
public sealed record ParticleRecipe(params string[] Pictures)
{
    /// <summary>Particles that come with the start, and then with each round of a loop.</summary>
    public int Burst { get; init; }
    public float PerSecond { get; init; }

    /// <summary>How long particles are thrown out; a loop begins again then.</summary>
    public float Seconds { get; init; } = 1;
    public bool Loops { get; init; }
    public float Delay { get; init; }

    public Span Life { get; init; } = 1;
    public Span Speed { get; init; }
    public Span Direction { get; init; } = (0, 360);
    public Vector2 Gravity { get; init; }

    /// <summary>The share of its speed that a particle loses in a second.</summary>
    public float Drag { get; init; }

    /// <summary>Half axes of the ellipse in which particles begin.</summary>
    public Vector2 Area { get; init; }

    /// <summary>The size of a particle, as a share of its picture's own.</summary>
    public Span Size { get; init; } = 1;

    /// <summary>How a particle grows or shrinks: shares of its size at the start, in the middle and at the end of its life.</summary>
    public Vector3 Growth { get; init; } = Vector3.One;
    public Span Turn { get; init; }
    public Span Spin { get; init; }

    /// <summary>The colours of a particle, at even distances over its life: red, green, blue, opacity.</summary>
    public IReadOnlyList<Vector4> Colours { get; init; } = [Vector4.One, Vector4.One, new(1, 1, 1, 0)];

    public Billboard Billboard { get; init; }

    /// <summary>Whether a particle adds its light to what lies behind it.</summary>
    public bool Glows { get; init; }

    /// <summary>How long the trail behind a particle is: the way that it flies in so many seconds.</summary>
    public float Trail { get; init; }
}
