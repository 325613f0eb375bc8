using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Fields.Ground;

/// <summary>The lakes of a map. Their shores bend as water and feet have worn them, wherever the cells have their corners.</summary>
/// <param name="meetings">The places where four cells of water meet, in cells.</param>
internal sealed class StillWater(IReadOnlyList<Vector2> meetings)
{
    private const float Cell = 100,
        Roundness = 44,
        Step = 5;

    public bool Exists => meetings.Count > 0;

    /// <summary>All lakes, flat: a cell is 100 x 100, and y runs down.</summary>
    /// <param name="width">
    /// The width, in cells, of the streams whose shores the lakes' shores join. A negative width gives an area within the water.
    /// </param>
    public SKPath Region(float width)
    {
        using SKPathBuilder region = new();
        region.FillType = SKPathFillType.EvenOdd;
        foreach (Vector2[] shore in Shores(width))
            region.AddPoly([.. shore.Select(at => new SKPoint(at.X * Cell, -at.Y * Cell))], true);
        return region.Detach();
    }

    /// <summary>The shore lines of all lakes and of the islands in them, in cells.</summary>
    public IEnumerable<Vector2[]> Shores(float width)
    {
        if (!Exists)
            yield break;
        float beyond = width * Cell / 2;
        SKPath rounded = Round(Join(beyond), beyond + Roundness);
        using SKPathMeasure shore = new(rounded, true);
        do
        {
            if (shore.Length < Step * 3)
                continue;
            Vector2[] line = new Vector2[(int)(shore.Length / Step)];
            for (int i = 0; i < line.Length; i++)
                line[i] = Wear(shore.GetPosition(shore.Length * i / line.Length));
            yield return line;
        } while (shore.NextContour());
    }

    private SKPath Join(float beyond)
    {
        SKPath all = new();
        foreach (Vector2 meeting in meetings)
        {
            float side = Cell + beyond * 2;
            using SKPath square = Shapes.Box(meeting.X * Cell - side / 2, -meeting.Y * Cell - side / 2, side, side).Closed();
            all = all.Op(square, SKPathOp.Union);
        }
        return all;
    }

    /// <summary>Rounds the corners of a shore: it becomes the area that a disc covers which rolls along inside of it.</summary>
    private static SKPath Round(SKPath path, float radius)
    {
        using SKPaint paint = new()
        {
            Style = SKPaintStyle.Stroke,
            StrokeWidth = radius * 2,
            StrokeJoin = SKStrokeJoin.Round,
        };
        using SKPath edge = Broad(path);
        using SKPath core = path.Op(edge, SKPathOp.Difference);
        using SKPath about = Broad(core);
        return core.Op(about, SKPathOp.Union);

        SKPath Broad(SKPath line) => paint.GetFillPath(line) ?? new();
    }

    /// <summary>
    /// Moves a point of the shore a little. The shift depends only on the place, so that bank, shore and water stay side by side.
    /// </summary>
    private static Vector2 Wear(SKPoint at)
    {
        const float Amount = 5.5f;
        Vector2 worn = new(at.X + Amount * MathF.Sin(at.Y * .052f + 1), at.Y + Amount * MathF.Sin(at.X * .047f + 2));
        return worn * new Vector2(1, -1) / Cell;
    }
}
