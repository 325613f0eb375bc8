using System.Numerics;

namespace Viruzurive.Common.Pictures;

/// <summary>One picture in a sheet.</summary>
/// <param name="Area">The picture's box in the sheet, without the bleed.</param>
/// <param name="Pivot">The point that is placed, as shares of the box from its lower left corner.</param>
/// <param name="PixelsPerUnit">Pixels of the sheet for one unit of the place where it is shown.</param>
public sealed record Picture(string Name, PixelArea Area, Vector2 Pivot, float PixelsPerUnit)
{
    /// <summary>How far shadows and ornaments stand over the box, on every side, in pixels.</summary>
    public int Bleed { get; init; }
    public Cut Cut { get; init; }

    /// <summary>The picture's whole area in the sheet, including the bleed.</summary>
    public PixelArea Cell => new(Area.X - Bleed, Area.Y - Bleed, Area.Width + 2 * Bleed, Area.Height + 2 * Bleed);
}
