using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Fields;

/// <summary>What a pen must know to draw on the slanted ground of a battlefield.</summary>
internal static class FieldPen
{
    private const float CornerRadius = 13;

    private static readonly SKColor shadow = SKColor.Parse("#1E2F3C");

    /// <summary>Lays what is drawn flat on the ground. 100 units are a cell, x runs along the columns, y against the rows.</summary>
    public static void Flat(this Pen pen, Action draw)
    {
        Vector2 column = Grid.Paper(.01f, 0),
            row = Grid.Paper(0, -.01f);
        pen.Canvas.Save();
        pen.Canvas.Concat(new SKMatrix(column.X, row.X, 0, column.Y, row.Y, 0, 0, 0, 1));
        draw();
        pen.Canvas.Restore();
    }

    public static void At(this Pen pen, Vector2 place, Action draw, float size = 1, float degrees = 0) =>
        pen.Placed(place.X, place.Y, draw, size, degrees);

    /// <summary>The light square of a cell, in <see cref="Flat"/> units. Its neighbours leave a gap, which is the grid.</summary>
    public static void Pane(
        this Pen pen,
        float x,
        float y,
        SKColor fill,
        float opacity,
        SKColor edge,
        float edgeOpacity,
        float line = 1.6f,
        float gap = 3.5f,
        float width = 100,
        float height = 100
    )
    {
        Shape cell = Shapes.Box(x + gap, y + gap, width - 2 * gap, height - 2 * gap, CornerRadius);
        pen.Fill(cell, fill, opacity);
        if (edgeOpacity > 0)
            pen.Line(cell, line, edge.Faded(edgeOpacity));
    }

    /// <summary>The shadow of something upright. The late sun draws it out to the right by three quarters of the height.</summary>
    public static void CastShadow(this Pen pen, float width, float depth, float height, float opacity = .36f)
    {
        (float x, float y) = (height * .74f, height * .15f);
        pen.Soft(
            Shapes.Through(
                new(-width, 0),
                new(-width * .5f, -depth * .9f),
                new(width * .4f, -depth * .95f),
                new(x * .8f, y * .6f - depth * .62f),
                new(x + width * .42f, y),
                new(x * .8f, y + depth * .55f),
                new(width * .3f, depth),
                new(-width * .55f, depth * .8f)
            ),
            shadow,
            opacity,
            2.6f
        );
    }

    /// <summary>The shadow of what covers a part of the ground.</summary>
    public static void Shade(this Pen pen, Shape shape, float opacity = .42f, float blur = 4) => pen.Soft(shape, shadow, opacity, blur);
}
