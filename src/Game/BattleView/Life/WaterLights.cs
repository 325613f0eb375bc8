/*
 * Draws streaks of light that drift down a stream and, where the stream leaves the field, drop
 * over its edge. Add is the way in: it builds the renderer, whose constructor spreads the given
 * line into course points, works out a sideways vector for each, and draws the lots for the
 * lights. After that nothing stored changes. Draw finds each light's place from the clock alone,
 * and At turns a distance along the course into a point, so course and sides must keep the same
 * length.
 */
using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Objects;
using Viruzurive.Engine.Pictures;
using Viruzurive.Game.BattleView.Grounds;

namespace Viruzurive.Game.BattleView.Life;

/// <summary>The bed of a stream is painted and still. Lights that bend with its course and drift downstream make the water run.</summary>
internal sealed class WaterLights : Renderer
{
    /// <summary>
    /// Slices per streak. More of them follow a bend more closely, at one batch draw each.
    /// </summary>
    private const int Joints = 4;
    private const float Spacing = 24;
    private const float UnitsPerLight = 45;
    private const float Slowest = 55, Fastest = 130;
    private const float Bank = 44;
    private const float HalfWidth = 7;
    private const float FallHeight = 190, FallSeconds = .8f;
    private const int FallLights = 9;

    private readonly Light[] lights;
    /// <summary>
    /// Points of the stream's middle, Spacing apart along the line except for the last, which is
    /// the line's own end.
    /// </summary>
    private readonly Vector2[] course;
    private readonly Vector2[] sides;
    private readonly Sprite streak;
    private readonly bool falls;

    /// <param name="line">The stream's middle, from where it comes to where it goes.</param>
    /// <param name="falls">It leaves the field over its edge.</param>
    private WaterLights(ReadOnlySpan<Vector2> line, bool falls, Sprite streak, Random chance)
    {
        (this.streak, this.falls) = (streak, falls);
        course = Spread(line);
        sides = new Vector2[course.Length];
        for (int i = 0; i < course.Length; i++)
        {
            // The direction at a point runs from its neighbour before to its neighbour after,
            // which softens corners. At the two ends the point itself stands in for the missing
            // neighbour.
            Vector2 along = Vector2.Normalize(course[Math.Min(i + 1, course.Length - 1)] - course[Math.Max(i - 1, 0)]);
            // A quarter turn of the direction: (1, 0) gives (0, 1).
            sides[i] = new(-along.Y, along.X);
        }
        Length = (course.Length - 1) * Spacing;
        // One light for each full 45 units: a course of 31 points has Length 720 and gets 16
        // lights.
        lights = new Light[(int)(Length / UnitsPerLight)];
        for (int i = 0; i < lights.Length; i++)
        {
            // Eight lanes from -1 to 1, taken in turn. Light 3 gets -.5 / 3.5 = -.14, so it runs
            // about 6 units off the middle at a speed of about 119.
            float aside = (i % 8 - 3.5f) / 3.5f;
            // It runs fastest in its middle.
            lights[i] = new(chance.NextSingle() * Length, aside * Bank, float.Lerp(Fastest, Slowest, MathF.Abs(aside)), 60 + chance.NextSingle() * 110, chance.NextSingle());
        }
    }

    private float Length { get; }

    public override Rectangle bounds
    {
        get
        {
            (Vector2 lower, Vector2 upper) = (course[0], course[0]);
            foreach (Vector2 at in course) (lower, upper) = (Vector2.Min(lower, at), Vector2.Max(upper, at));
            return Rectangle.Between(lower, upper).Grown(FallHeight);
        }
    }

    /// <param name="line">In the world.</param>
    public static void Add(Transform parent, ReadOnlySpan<Vector2> line, bool falls, Sprite streak, Random chance)
    {
        // Spread reads the first and last points, so the short lines must be turned away before
        // the constructor runs.
        if (line.Length < 3) return;
        WaterLights made = new SceneObject("water lights", parent).Add(new WaterLights(line, falls, streak, chance));
        (made.sortingLayer, made.sortingOrder) = (BattleLayers.Ground, GroundCellView.WaterOrder);
    }

    protected override void Draw(WorldPainter painter)
    {
        // Wrapped before the cast, so that the float keeps its fine fractions however long the
        // clock has run.
        float now = (float)(world.time.now % 3600);
        foreach (ref readonly Light light in lights.AsSpan())
        {
            // A round is longer than the course by the light itself, so that it can slide in and
            // out whole. With Length 720 and a light of 100, a head at 40 shows 40 units at the
            // source, and a head at 800 leaves 20 at the end.
            float round = Length + light.Length, head = (light.Start + now * light.Speed) % round;
            // Swings between .25 and .95, so a light dims but never goes out. Phase keeps the
            // lights from pulsing together.
            float glow = .6f + .35f * MathF.Sin(now * 1.7f + light.Phase * 40);
            Draw(painter, head - light.Length, light, glow);
        }
        if (falls) DrawFall(painter, now);
    }

    // Slices of one streak, each bent to its place on the course.
    private void Draw(WorldPainter painter, float tail, in Light light, float glow)
    {
        Look look = new(Tint.White.Faded(glow));
        (Vector2 at, Vector2 side) = At(tail, light.Aside);
        int width = streak.area.Width / Joints;
        // The far edge of each slice becomes the near edge of the next, so the streak bends
        // without gaps.
        for (int i = 0; i < Joints; i++)
        {
            (Vector2 next, Vector2 nextSide) = At(tail + light.Length * (i + 1) / Joints, light.Aside);
            Corners place = new(at - side * HalfWidth, at + side * HalfWidth, next + nextSide * HalfWidth, next - nextSide * HalfWidth);
            painter.Batch.Draw(streak.texture, streak.area with { X = streak.area.X + i * width, Width = width }, place.Changed(painter.view), look);
            (at, side) = (next, nextSide);
        }
    }

    private void DrawFall(WorldPainter painter, float now)
    {
        (Vector2 lip, Vector2 side) = At(Length, 0);
        for (int i = 0; i < FallLights; i++)
        {
            // Runs from 0 to 1 in FallSeconds. The .37 sets the lights at different heights.
            float fallen = (now / FallSeconds + i * .37f) % 1;
            // Spread over the width of the stream, from about -39 to 39 units. The square makes
            // the drop gather speed: halfway through its time a light has come a quarter of
            // FallHeight.
            Vector2 at = lip + side * ((i + .5f) / FallLights * 2 - 1) * Bank - new Vector2(0, 12 + fallen * fallen * FallHeight);
            Matrix3x2 place = Matrix3x2.CreateScale(GroundCellView.PictureScale * (.4f + fallen * .4f)) * Matrix3x2.CreateRotation(MathF.PI / 2);
            place.Translation = at;
            painter.Draw(streak, place, new(Tint.White.Faded(.9f * (1 - fallen))));
        }
    }

    private (Vector2 Place, Vector2 Side) At(float distance, float aside)
    {
        // Distances off either end are held at that end. The 1.001 keeps i + 1 inside the arrays:
        // with 31 points step stops at 29.999, so i is 29 at most.
        float step = Math.Clamp(distance / Spacing, 0, course.Length - 1.001f);
        int i = (int)step;
        Vector2 side = Vector2.Lerp(sides[i], sides[i + 1], step - i);
        return (Vector2.Lerp(course[i], course[i + 1], step - i) + side * aside, side);
    }

    private static Vector2[] Spread(ReadOnlySpan<Vector2> line)
    {
        List<Vector2> even = [line[0]];
        float owed = Spacing;
        for (int i = 1; i < line.Length; i++)
        {
            float length = Vector2.Distance(line[i - 1], line[i]);
            // Owed is what is still to go to the next point. Two segments of 30 give points at 24
            // and 48: the first leaves 18 owed for the second.
            for (; owed <= length; owed += Spacing) even.Add(Vector2.Lerp(line[i - 1], line[i], owed / length));
            // Still above zero here, because the loop ended with owed greater than length. A
            // segment of no length therefore adds nothing and is never divided by.
            owed -= length;
        }
        even.Add(line[^1]);
        return [.. even];
    }

    /// <summary>
    /// Start and Length are in units along the course, Aside in units off its middle, from -Bank to
    /// Bank.
    /// </summary>
    private readonly record struct Light(float Start, float Aside, float Speed, float Length, float Phase);
}
