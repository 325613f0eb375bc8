using Viruzurive.Engine.Drawing;

namespace Viruzurive.Engine.Text;

/// <summary>How a text looks. Measures are units of the place where it is shown.</summary>
/// <param name="Size">The height of the letters, about from the top of an Ä to the foot of a g.</param>
public sealed record TextStyle(Face Face, float Size, Tint Colour)
{
    /// <summary>A line around the letters, for light text on pictures.</summary>
    public Tint Halo { get; init; }
    public float HaloWidth { get; init; } = 1.6f;

    /// <summary>How far a second halo hangs down, which makes the line heavier below.</summary>
    public float Drop { get; init; }

    /// <summary>The distance from one line to the next, as a share of the size.</summary>
    public float LineHeight { get; init; } = 1.3f;
}
