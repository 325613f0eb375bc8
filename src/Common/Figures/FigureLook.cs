using System.Numerics;

namespace Viruzurive.Common.Figures;

/// <summary>One side of a fighter: all that it takes to show it moving.</summary>
/// <param name="PixelsPerUnit">Pixels of the sheet for one unit of the measures.</param>
/// <param name="Size">The fighter's size in relation to others. It multiplies all measures.</param>
/// <param name="Tip">The end of what the main hand holds, seen from that hand.</param>
public sealed record FigureLook(
    string Name,
    FigureSide Side,
    Measures Measures,
    IReadOnlyList<Piece?> Pieces,
    float PixelsPerUnit,
    float Size,
    Vector2 Tip
)
{
    /// <summary>The face that the fighter shows when it is hit and in defeat; null for the figure from behind.</summary>
    public Piece? HurtFace { get; init; }
    public Gait Gait { get; init; }

    /// <summary>The height of the fighter's marks, as a share of its size.</summary>
    public float MarkHeight { get; init; } = 1;

    /// <summary>All movements by their full names, such as "idle_front".</summary>
    public required IReadOnlyDictionary<string, FigureClip> Clips { get; init; }

    public FigureClip GetClip(string clip) =>
        Clips.TryGetValue(clip, out FigureClip? found)
            ? found
            : throw new KeyNotFoundException($"The fighter '{Name}' has no movement '{clip}'. It has: {string.Join(", ", Clips.Keys)}");
}
