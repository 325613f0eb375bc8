using System.Numerics;
using SkiaSharp;

namespace Viruzurive.Art.Drawing;

/// <summary>
/// The one pen of the game: surfaces in two tones with a light rim, brush lines, ink round a whole thing. Y grows downwards, as on paper.
/// It remembers the outline of all surfaces, so that ink can be laid under them.
/// </summary>
public sealed class Pen : IDisposable
{
    /// <summary>The late sun stands to the upper left, 30 degrees off the vertical.</summary>
    public static readonly Vector2 Sun = new(-.5f, -.8660254f);

    private const float Combed = 6; // narrower shadows keep a clean edge
    private const float FinelyCombed = .8f; // pixels a unit, below which one row of hairs looks like three
    private static readonly Vector2 awayFromSun = new(.9f, 1.2f);

    private readonly SKPaint paint = new()
    {
        IsAntialias = true,
        StrokeCap = SKStrokeCap.Round,
        StrokeJoin = SKStrokeJoin.Round,
    };
    private readonly List<SKPath> outline = [];
    private readonly SKMatrix paper;
    private Vector2 light;

    /// <param name="light">
    /// The direction towards the light. It differs from <see cref="Sun"/> when a piece is drawn that will be turned later.
    /// </param>
    public Pen(SKCanvas canvas, Vector2? light = null)
    {
        Canvas = canvas;
        this.light = light ?? Sun;
        canvas.TotalMatrix.TryInvert(out paper);
        PixelsPerUnit = canvas.TotalMatrix.ScaleX;
    }

    /// <summary>The canvas itself, for drawing that the pen has no method for.</summary>
    public SKCanvas Canvas { get; }
    public float PixelsPerUnit { get; }
    public IReadOnlyList<SKPath> Outline => outline;

    /// <summary>Which sides lie towards the light, for shadows that are drawn by hand, as on a face.</summary>
    public bool LitFromLeft => light.X <= 0;
    public bool LitFromAbove => light.Y <= 0;

    /// <param name="shade">How far the shadow reaches in from the side that lies away from the light.</param>
    /// <param name="rim">Width of the light edge.</param>
    /// <param name="line">Width of the inner line; limbs have none, so that their joints vanish.</param>
    /// <param name="alone">Whether the surface belongs to the silhouette, which gets the ink.</param>
    /// <param name="inside">Draws on the surface; what reaches over its edge is cut off.</param>
    public void Surface(
        Shape shape,
        Tone tone,
        float shade = 9,
        float rim = 0,
        float line = 2.8f,
        bool alone = true,
        Action? inside = null
    ) => Surface(shape, tone, light, shade, rim, line, alone, inside);

    /// <summary>A part of a limb is lit only across its length: the shadow then runs on over elbows and knees.</summary>
    public void Limb(Shape shape, Tone tone, float shade = 7, float rim = 0) =>
        Surface(shape, tone, light with { Y = 0 }, shade, rim, 0, true, null);

    public void Fill(Shape shape, SKColor colour, float opacity = 1)
    {
        using SKPath path = shape.Closed();
        Fill(path, colour.Faded(opacity * colour.Alpha / 255));
    }

    public void Line(Shape shape, float width, SKColor colour, bool closed = false)
    {
        using SKPath path = closed ? shape.Closed() : shape.Open();
        Stroke(path, width, colour);
    }

    /// <summary>A brush line: widest at the peak, start and end are shares of that width.</summary>
    public void Brush(Shape shape, float width, SKColor colour, float start = .12f, float end = .12f, float peak = .45f)
    {
        List<Vector2> walk = shape.Walk();
        Span<SKPoint> edge = new SKPoint[walk.Count * 2];
        for (int i = 0; i < walk.Count; i++)
        {
            Vector2 way = walk[Math.Min(i + 1, walk.Count - 1)] - walk[Math.Max(i - 1, 0)],
                along = way == Vector2.Zero ? Vector2.UnitX : Vector2.Normalize(way);
            float t = i / (walk.Count - 1f);
            (float least, float rise) = t < peak ? (start, t / peak) : (end, (1 - t) / (1 - peak));
            Vector2 side = new Vector2(-along.Y, along.X) * (width / 2 * (least + (1 - least) * MathF.Sin(rise * MathF.PI / 2)));
            edge[i] = new(walk[i].X + side.X, walk[i].Y + side.Y);
            edge[^(i + 1)] = new(walk[i].X - side.X, walk[i].Y - side.Y);
        }
        using SKPathBuilder path = new();
        path.AddPoly(edge, true);
        using SKPath stroke = path.Detach();
        Fill(stroke, colour);
    }

    /// <summary>Folds, strands, grain: several brush lines of one width.</summary>
    public void Strokes(float width, SKColor colour, params ReadOnlySpan<Shape> strokes)
    {
        foreach (Shape stroke in strokes)
            Brush(stroke, width, colour);
    }

    public void Dot(float x, float y, float radius, SKColor colour, float? high = null)
    {
        paint.Style = SKPaintStyle.Fill;
        paint.Color = colour;
        Canvas.DrawOval(x, y, radius, high ?? radius, paint);
    }

    /// <summary>Colours the part of a shape that a copy of it, moved by x and y, leaves free: 2, 3 gives light at the upper left.</summary>
    public void Crescent(Shape shape, float x, float y, SKColor colour)
    {
        using SKPath path = shape.Closed();
        Canvas.Save();
        Canvas.ClipPath(path, antialias: true);
        FillBeyond(path, new(x, y), colour);
        Canvas.Restore();
    }

    /// <summary>All that is drawn is cut off at the shape's edge.</summary>
    public void Within(Shape shape, Action draw)
    {
        using SKPath path = shape.Closed();
        Canvas.Save();
        Canvas.ClipPath(path, antialias: true);
        draw();
        Canvas.Restore();
    }

    /// <summary>Draws about another 0,0. The light stays where it is, however the paper is turned.</summary>
    public void Placed(float x, float y, Action draw, float size = 1, float degrees = 0, bool mirrored = false)
    {
        Vector2 outer = light;
        (float sin, float cos) = MathF.SinCos(-degrees * MathF.PI / 180);
        light = new((light.X * cos - light.Y * sin) * (mirrored ? -1 : 1), light.X * sin + light.Y * cos);
        Canvas.Save();
        Canvas.Translate(x, y);
        Canvas.RotateDegrees(degrees);
        Canvas.Scale(mirrored ? -size : size, size);
        draw();
        Canvas.Restore();
        light = outer;
    }

    /// <summary>One ink line round a whole thing: its silhouette first, a little away from the light, then what is drawn.</summary>
    /// <param name="colour">The line's colour. Scenery, which can't be touched, has another one than ink.</param>
    public void Inked(Action<Pen> draw, float ink = 2.7f, SKColor? colour = null)
    {
        using SKNoDrawCanvas nothing = new(1, 1);
        using Pen sketch = new(nothing, light);
        draw(sketch);
        Silhouette(ink, awayFromSun * (ink / 2.7f), sketch.outline, colour ?? Palette.Ink);
        using Pen pen = new(Canvas, light);
        draw(pen);
    }

    /// <summary>Ink under shapes that are about to be drawn, heavier away from the light.</summary>
    public void Silhouette(float width, params IEnumerable<Shape> shapes)
    {
        SKPath[] paths = [.. shapes.Select(shape => shape.Closed())];
        Silhouette(width, new(width * .12f, width * .25f), paths, Palette.Ink);
        foreach (SKPath path in paths)
            path.Dispose();
    }

    public void Dispose()
    {
        foreach (SKPath path in outline)
            path.Dispose();
        paint.Dispose();
    }

    private void Surface(Shape shape, Tone tone, Vector2 light, float shade, float rim, float line, bool alone, Action? inside)
    {
        using SKPath path = shape.Closed();
        if (alone)
            Remember(path);
        Fill(path, tone.Colour);
        Canvas.Save();
        Canvas.ClipPath(path, antialias: true);
        if (rim > 0)
            FillBeyond(path, light * -rim, tone.Light);
        if (shade > Combed)
            CombBeyond(path, light * shade, tone.Shadow);
        if (shade > 0)
            FillBeyond(path, light * shade, tone.Shadow);
        inside?.Invoke();
        SKColor ink = Palette.Ink.Mix(tone.Colour, .1f);
        if (line > 0)
            FillBeyond(path, light * line * .62f, ink); // the line swells on the shadow's side
        Canvas.Restore();
        if (line > 0)
            Stroke(path, line * .72f, ink);
    }

    private void Remember(SKPath path)
    {
        SKPath placed = new(path);
        placed.Transform(paper.PreConcat(Canvas.TotalMatrix));
        outline.Add(placed);
    }

    private void Silhouette(float width, Vector2 shift, IEnumerable<SKPath> paths, SKColor colour)
    {
        Canvas.Save();
        Canvas.Translate(shift.X, shift.Y);
        foreach (SKPath path in paths)
        {
            Stroke(path, width * 2, colour);
            Fill(path, colour);
        }
        Canvas.Restore();
    }

    // Fills the part of the path that lies outside of its moved copy: moved towards the light this is the shadow, away from it the rim.
    private void FillBeyond(SKPath path, Vector2 move, SKColor colour)
    {
        using SKPath rest = Beyond(path, move);
        Fill(rest, colour);
    }

    // Brush hairs along the light make the shadow's edge look painted.
    private void CombBeyond(SKPath path, Vector2 move, SKColor colour)
    {
        SKRect bounds = path.Bounds;
        float reach = new Vector2(Math.Max(-bounds.Left, bounds.Right), Math.Max(-bounds.Top, bounds.Bottom)).Length();
        foreach ((SKPath hairs, float depth) in Comb.For(reach).Rows.AsSpan(0, PixelsPerUnit < FinelyCombed ? 1 : 3))
        {
            using SKPath rest = Beyond(path, move * depth);
            Canvas.Save();
            Canvas.ClipPath(rest, antialias: true);
            Canvas.RotateRadians(MathF.Atan2(move.Y, move.X));
            Fill(hairs, colour);
            Canvas.Restore();
        }
    }

    private static SKPath Beyond(SKPath path, Vector2 move)
    {
        SKPath rest = new(path);
        rest.Transform(SKMatrix.CreateTranslation(move.X, move.Y));
        rest.FillType = SKPathFillType.InverseWinding;
        return rest;
    }

    private void Fill(SKPath path, SKColor colour)
    {
        paint.Style = SKPaintStyle.Fill;
        paint.Color = colour;
        Canvas.DrawPath(path, paint);
    }

    private void Stroke(SKPath path, float width, SKColor colour)
    {
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = width;
        paint.Color = colour;
        Canvas.DrawPath(path, paint);
    }
}
