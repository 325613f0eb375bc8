/*
 * Turns the holes of a fog into a texture as large as the screen and draws it in a still and a
 * burning part. Update has to come first: it gathers the distances to open holes in a grid, lowers
 * a copy of that grid where holes burn, and has Paint turn the copy into pixels. DrawStill and
 * DrawFire then only cut rectangles out of the texture, along the area that Update left in the
 * field fire. Pixel and grid rows count from the top while the world's y grows upwards, so
 * PlaceOf, AreaOf and Draw each turn the height over.
 */
using System.Runtime.InteropServices;
using Viruzurive.Common.Lifetime;
using Viruzurive.Common.Pictures;
using Viruzurive.Engine.Drawing;

namespace Viruzurive.Engine.Pictures;

/// <summary>
/// The fog as the screen shows it. How far each place is from the nearest hole is reckoned on a coarse grid, once; the colours follow from
/// that distance. So a burning edge costs little more than the pixels that it changes.
/// </summary>
internal sealed class FogSheet(Batch batch, FogRenderer fog) : IReleasable
{
    private const int Step = 4; // pixels between two knots of the grid
    private const int Shades = 256;
    private const float Shadow = .26f; // units of land that lie in the shadow of the sheet
    private const float Ragged = .5f; // how far a fire runs ahead and stays behind
    private const int LongStill = 600; // frames

    private readonly Tint[] shades = new Tint[Shades];
    /// <summary>
    /// Edge and Arrival hold one value per knot, so they fit only the grid they were made for;
    /// Begin empties this when it lays a new one.
    /// </summary>
    private readonly Dictionary<FogHole, (float[] Edge, float[] Arrival, float Last)> burning = [];
    private PixelSheet? paper,
        shown;
    private Texture? texture;
    /// <summary>
    /// Open holds distances to holes that are quite open and is kept between updates; now is the
    /// working copy, with the burning holes added, that Paint reads.
    /// </summary>
    private float[] open = [],
        now = [];
    private Rectangle seen;
    private int columns,
        rows,
        opened = -1,
        width,
        height,
        framesStill;
    private float pixelsPerUnit;
    private PixelArea fire,
        changed;
    private Action<int>? paint;
    private bool isOutdated = true;

    /// <summary>
    /// Beyond this distance from an edge no rim colours the paper. It relies on the rims being
    /// listed from the edge outwards.
    /// </summary>
    private float Reach => fog.rims is [.., var last] ? last.Until : 0;

    public void Outdate() => isOutdated = true;

    public void Update(WorldPainter painter, List<FogHole> holes)
    {
        bool isWhole = texture is null || seen != painter.seen || width != (int)batch.screenSize.X || height != (int)batch.screenSize.Y;
        if (!isWhole && !isOutdated)
        {
            // The texture goes on being drawn without the sheets. The test for equality frees them
            // just once in a still stretch; the next change finds shown missing and begins anew.
            if (++framesStill == LongStill)
                FreeSheets();
            return;
        }
        framesStill = 0;
        isWhole |= shown is null;
        if (isWhole)
            Begin(painter);
        // When the last fire goes out, the new area is empty, yet the place where it burnt needs
        // one more painting. That is what the old area is kept for.
        PixelArea before = fire;
        fire = AreaOf(holes);
        int total = 0;
        foreach (FogHole hole in holes)
            if (hole.openness >= 1)
                total++;
        // Begin sets opened to -1, which no count can equal, so a new grid is filled here even if
        // there are no open holes.
        if (total != opened)
        {
            // A hole that has just burnt out has changed the picture only where it burnt.
            isWhole |= total != opened + 1 || before.Width == 0;
            opened = total;
            Array.Fill(open, float.MaxValue);
            // A hole that has burnt already has its distances at hand, which spares reckoning them
            // again in the frame in which it opens fully.
            foreach (FogHole hole in holes)
                if (hole.openness >= 1)
                    Join(open, burning.TryGetValue(hole, out (float[] Edge, float[], float) known) ? known.Edge : EdgeOf(hole));
        }
        // Burn only ever lowers values, so each update must start from the open holes alone, or an
        // earlier state of the fire would remain.
        open.CopyTo(now, 0);
        foreach (FogHole hole in holes)
            if (hole.isBurning)
                Burn(hole);
        changed =
            isWhole ? new(0, 0, width, height)
            : fire.Width > 0 ? fire
            : before;
        // The end is rounded up to take in a row of blocks that is only partly covered: from pixel
        // 8 with height 10, rows 2, 3 and 4 are painted. Each call writes only the lines of its
        // own row, so the calls don't disturb one another.
        Parallel.For(changed.Y / Step, (changed.Y + changed.Height + Step - 1) / Step, paint ??= Paint);
        if (texture is null)
            texture = batch.textures.Create(shown!);
        else
            batch.textures.Fill(texture, changed, shown!, changed);
        isOutdated = false;
    }

    /// <summary>Draws all of the fog but the parts that burn.</summary>
    public void DrawStill(in Look look)
    {
        (int right, int bottom) = (fire.X + fire.Width, fire.Y + fire.Height);
        if (fire.Width == 0)
            Draw(new(0, 0, width, height), look);
        else
        {
            // Four strips surround the fire: above, left, right and below. Where the fire touches
            // the screen's border a strip is empty, and Draw passes over it.
            Draw(new(0, 0, width, fire.Y), look);
            Draw(new(0, fire.Y, fire.X, fire.Height), look);
            Draw(new(right, fire.Y, width - right, fire.Height), look);
            Draw(new(0, bottom, width, height - bottom), look);
        }
    }

    public void DrawFire(in Look look) => Draw(fire, look);

    private void Draw(PixelArea area, in Look look)
    {
        if (area.Width > 0 && area.Height > 0)
            batch.Draw(texture!, area, new Rectangle(area.X, height - area.Y - area.Height, area.Width, area.Height), look);
    }

    public void Release()
    {
        texture?.Release();
        texture = null;
        FreeSheets();
    }

    // Frees the sheets for the fire: they are as large as the screen, and most of the time nothing burns.
    private void FreeSheets()
    {
        paper?.Dispose();
        shown?.Dispose();
        (paper, shown) = (null, null);
    }

    private void Begin(WorldPainter painter)
    {
        // Dropping the texture here makes Update create a new one of the right size instead of
        // filling the old.
        Release();
        (seen, pixelsPerUnit, opened) = (painter.seen, painter.pixelsPerUnit, -1);
        burning.Clear();
        Layer plain = new(batch);
        plain.Begin(Tint.White);
        if (fog.sheet is not null)
            painter.Draw(fog.sheet, fog.transform.localToWorld, Tint.White);
        paper = plain.EndAndRead();
        plain.Release();
        fog.sheet?.Leave();
        (width, height) = (paper.Width, paper.Height);
        shown = new(width, height);
        (columns, rows) = (paper.Width / Step + 2, paper.Height / Step + 2);
        (open, now) = (new float[columns * rows], new float[columns * rows]);
        for (int i = 0; i < Shades; i++)
            shades[i] = ShadeAt(i * Reach / (Shades - 1));
    }

    private Tint ShadeAt(float distance)
    {
        // Starting with the first rim's own colour keeps it constant from the edge to that rim's
        // end. After that colours blend: with rims until 1 and 3, a distance of 2 gives the even
        // mix of both.
        FogRim before = new(0, fog.rims is [var first, ..] ? first.Colour : Tint.None);
        foreach (FogRim rim in fog.rims)
        {
            if (distance <= rim.Until)
                return new(
                    Vector4.Lerp(before.Colour.ToVector4(), rim.Colour.ToVector4(), (distance - before.Until) / (rim.Until - before.Until))
                );
            before = rim;
        }
        return Tint.None;
    }

    private Vector2 PlaceOf(int column, int row) =>
        new(seen.Left + column * Step / pixelsPerUnit, seen.Lower.Y + (shown!.Height - row * Step) / pixelsPerUnit);

    /// <summary>How far each knot of the grid is from the hole's edge; less than 0 inside the hole.</summary>
    private float[] EdgeOf(FogHole hole)
    {
        float[] edge = new float[columns * rows];
        (Vector2 At, float Radius)[] bites =
        [
            .. hole.bites.Select(bite => (hole.transform.ToWorld(bite.At), bite.Radius * hole.transform.lossyScale.X)),
        ];
        float[] x = [.. bites.Select(bite => bite.At.X)],
            y = [.. bites.Select(bite => bite.At.Y)],
            radius = [.. bites.Select(bite => bite.Radius)];
        Parallel.For(0, rows, row =>
        {
            for (int column = 0; column < columns; column++)
            {
                Vector2 at = PlaceOf(column, row);
                edge[row * columns + column] = Nearest(x, y, radius, at);
            }
        });
        return edge;
    }

    /// <summary>
    /// Takes the smallest distance to a circle's rim, a vector of bites at a time and the rest
    /// singly. A bite of radius 2 whose centre is 5 away gives 3; without bites the result stays
    /// float.MaxValue, far from any hole.
    /// </summary>
    private static float Nearest(float[] x, float[] y, float[] radius, Vector2 at)
    {
        Vector<float> nearest = new(float.MaxValue),
            atX = new(at.X),
            atY = new(at.Y);
        int i = 0;
        for (; i <= x.Length - Vector<float>.Count; i += Vector<float>.Count)
        {
            Vector<float> across = new Vector<float>(x, i) - atX,
                up = new Vector<float>(y, i) - atY;
            nearest = Vector.Min(nearest, Vector.SquareRoot(across * across + up * up) - new Vector<float>(radius, i));
        }
        float found = float.MaxValue;
        for (int lane = 0; lane < Vector<float>.Count; lane++)
            found = MathF.Min(found, nearest[lane]);
        for (; i < x.Length; i++)
            found = MathF.Min(found, Vector2.Distance(new(x[i], y[i]), at) - radius[i]);
        return found;
    }

    private void Burn(FogHole hole)
    {
        // This local fire is the hole's own record and hides the field of the same name.
        if (!burning.TryGetValue(hole, out (float[] Edge, float[] Arrival, float Last) fire))
            burning[hole] = fire = Ignite(hole);
        float reached = hole.openness * fire.Last;
        Span<Vector<float>> all = MemoryMarshal.Cast<float, Vector<float>>(now.AsSpan());
        ReadOnlySpan<Vector<float>> edge = MemoryMarshal.Cast<float, Vector<float>>(fire.Edge),
            arrival = MemoryMarshal.Cast<float, Vector<float>>(fire.Arrival);
        Vector<float> burnt = new(reached);
        // The larger value keeps the fire within the hole, the smaller one joins it to the other
        // holes. With edge -1, arrival 6 and last 10, an openness of .5 gives max(-1, 6 - 5) = 1,
        // still covered; .7 gives -1, free.
        for (int i = 0; i < all.Length; i++)
            all[i] = Vector.Min(all[i], Vector.Max(edge[i], arrival[i] - burnt));
        for (int i = all.Length * Vector<float>.Count; i < now.Length; i++)
            now[i] = MathF.Min(now[i], MathF.Max(fire.Edge[i], fire.Arrival[i] - reached));
    }

    // Fire runs on unevenly: the waves of three directions are as good as chance.
    private (float[], float[], float) Ignite(FogHole hole)
    {
        float[] edge = EdgeOf(hole),
            arrival = new float[edge.Length];
        Vector2 from = hole.transform.ToWorld(hole.from);
        float last = 0;
        for (int i = 0; i < arrival.Length; i++)
        {
            Vector2 at = PlaceOf(i % columns, i / columns);
            float ahead = MathF.Sin(at.X * 1.1f + at.Y * .5f) + MathF.Sin(at.Y * 1.3f - at.X * .6f) + .3f * MathF.Sin((at.X + at.Y) * 3.1f);
            // The waves add up to between -2.3 and 2.3, so adding 2.3 keeps the delay from 0 to
            // 2.3 units and no place is reached before its plain distance.
            arrival[i] = Vector2.Distance(at, from) + Ragged * (ahead + 2.3f);
            // Only knots inside the hole set the last arrival, so at openness 1 the fire has
            // reached every one of them.
            if (edge[i] < 0)
                last = MathF.Max(last, arrival[i]);
        }
        return (edge, arrival, last);
    }

    private static void Join(float[] all, float[] one)
    {
        for (int i = 0; i < all.Length; i++)
            all[i] = MathF.Min(all[i], one[i]);
    }

    // Only what lies about a burning hole changes.
    private PixelArea AreaOf(List<FogHole> holes)
    {
        (Vector2 least, Vector2 most) = (new(float.MaxValue), new(float.MinValue));
        bool burns = false;
        foreach (FogHole hole in holes)
            if (hole.isBurning)
                foreach (FogBite bite in hole.bites)
                {
                    burns = true;
                    (Vector2 at, Vector2 reach) = (hole.transform.ToWorld(bite.At), new(bite.Radius * hole.transform.lossyScale.X + Reach));
                    (least, most) = (Vector2.Min(least, at - reach), Vector2.Max(most, at + reach));
                }
        if (!burns)
            return default;
        Vector2 lower = (least - seen.Lower) * pixelsPerUnit,
            upper = (most - seen.Lower) * pixelsPerUnit;
        // Left and top are rounded down to whole blocks, as Paint starts at block borders: 103
        // becomes 100. Clamping leaves a fire beyond the screen with no width or height.
        int left = Math.Clamp((int)lower.X, 0, shown!.Width) / Step * Step,
            right = Math.Clamp((int)upper.X + 1, left, shown.Width);
        int top = Math.Clamp(shown.Height - (int)upper.Y - 1, 0, shown.Height) / Step * Step,
            bottom = Math.Clamp(shown.Height - (int)lower.Y, top, shown.Height);
        return new(left, top, right - left, bottom - top);
    }

    /// <param name="row">The row of the grid.</param>
    private unsafe void Paint(int row)
    {
        PixelArea area = changed;
        float reach = Reach,
            lit = pixelsPerUnit;
        for (int column = area.X / Step; column * Step < area.X + area.Width; column++)
        {
            int knot = row * columns + column,
                left = column * Step,
                count = Math.Min(Step, shown!.Width - left);
            float a = now[knot],
                b = now[knot + 1],
                c = now[knot + columns],
                d = now[knot + columns + 1];
            // Values blended between four corners stay within their range, so a block wholly
            // beyond the rims or wholly past the shadow needs no reckoning per pixel.
            float least = MathF.Min(MathF.Min(a, b), MathF.Min(c, d)),
                most = MathF.Max(MathF.Max(a, b), MathF.Max(c, d));
            for (int line = 0; line < Step && row * Step + line < shown.Height; line++)
            {
                uint* to = (uint*)shown.At(left, row * Step + line),
                    from = (uint*)paper!.At(left, row * Step + line);
                if (least >= reach)
                    new ReadOnlySpan<uint>(from, count).CopyTo(new(to, count));
                else if (most <= -Shadow)
                    new Span<uint>(to, count).Clear();
                else
                {
                    // The half aims at the middle of a pixel: the four lines of a block lie at
                    // .125, .375, .625 and .875 between its knots.
                    float v = (line + .5f) / Step,
                        first = a + (c - a) * v,
                        last = b + (d - b) * v;
                    for (int i = 0; i < count; i++)
                        to[i] = Colour(first + (last - first) * (i + .5f) / Step, from[i], reach, lit);
                }
            }
        }
    }

    private uint Colour(float distance, uint under, float reach, float perUnit)
    {
        if (distance >= reach)
            return under;
        // More than a pixel inside the hole only the shadow is left. Its opacity falls evenly from
        // 96 near the edge to 0 at the shadow's depth, being 48 halfway.
        if (distance * perUnit <= -1)
            return distance <= -Shadow ? 0 : (uint)(96 * (1 + distance / Shadow)) << 24 | 0x301428;
        Tint shade = shades[Math.Clamp((int)(distance / reach * (Shades - 1)), 0, Shades - 1)],
            paper = new(under);
        int share = shade.Opacity,
            rest = 255 - share;
        // The last pixel before the hole fades to smooth the edge: .3 pixels inside gives .7, or
        // 178. The floor of .4 ends at 102, close to where the shadow takes over.
        uint opacity = (uint)(255 * Math.Clamp(distance * perUnit + 1, .4f, 1));
        return opacity << 24
            | (uint)((shade.Blue * share + paper.Blue * rest) / 255) << 16
            | (uint)((shade.Green * share + paper.Green * rest) / 255) << 8
            | (uint)((shade.Red * share + paper.Red * rest) / 255);
    }
}
