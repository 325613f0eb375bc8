/*
 * Spreads lights over a stream once, in the constructor, and from then on derives their places
 * from the clock alone. Draw moves each light along the WaterLine, which bends it to the course,
 * and DrawFall adds streaks that drop from the stream's end if it falls over the edge. No light
 * keeps a position between frames, so a skipped frame does no harm.
 */
using Viruzurive.BattleView.Grounds;
using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.BattleView.Life;

/// <summary>The bed of a stream is painted and still. Lights that bend with its course and drift downstream make the water run.</summary>
internal sealed class WaterLights : Renderer
{
    private const float UnitsPerLight = 45;
    private const float Slowest = 55,
        Fastest = 130;
    private const float Bank = 44;
    private const float HalfWidth = 7;
    private const float FallHeight = 190,
        FallSeconds = .8f;
    private const int FallLights = 9;

    private readonly Light[] lights;
    private readonly WaterLine course;
    private readonly Sprite streak;
    private readonly bool falls;

    private WaterLights(WaterLine course, bool falls, Sprite streak, Random chance)
    {
        (this.course, this.falls, this.streak) = (course, falls, streak);
        lights = new Light[(int)(course.Length / UnitsPerLight)];
        for (int i = 0; i < lights.Length; i++)
        {
            // Deals the lights out over eight lanes from -1 to 1. Light 0 lies 44 units aside and
            // drifts at 55; light 3 gets -1/7, so it lies about 6.3 units aside and drifts at
            // about 119.
            float aside = (i % 8 - 3.5f) / 3.5f;
            // A stream runs fastest in its middle, so the lights there drift fastest.
            lights[i] = new(
                chance.NextSingle() * course.Length,
                aside * Bank,
                float.Lerp(Fastest, Slowest, MathF.Abs(aside)),
                60 + chance.NextSingle() * 110,
                chance.NextSingle()
            );
        }
    }

    /// <summary>
    /// The course's own bounds hold just the middle line, while lights lie up to 44 + 7 units aside
    /// and those of the fall go below it.
    /// </summary>
    public override Rectangle bounds => course.bounds.Grown(FallHeight);

    /// <param name="line">The stream's middle in the world, from where it comes to where it goes.</param>
    /// <param name="falls">Whether the stream falls over the field's edge.</param>
    public static void Add(Transform parent, ReadOnlySpan<Vector2> line, bool falls, Sprite streak, Random chance)
    {
        if (line.Length < 3)
            return;
        // The line must stay open: At then holds distances beyond its ends at the ends, and Draw
        // relies on that to let lights emerge and vanish.
        WaterLights made = new SceneObject("water lights", parent).Add(new WaterLights(new(line, isClosed: false), falls, streak, chance));
        (made.sortingLayer, made.sortingOrder) = (BattleLayers.Ground, GroundCellView.WaterOrder);
    }

    protected override void Draw(WorldPainter painter)
    {
        float now = (float)(world.time.now % 3600);
        foreach (ref readonly Light light in lights.AsSpan())
        {
            // The round is longer than the stream by the light itself, so a light jumps back only
            // when its tail has reached the end and it has no length left. On a stream of 480, a
            // light of 100 with its head at 50 has its tail at -50, which At moves to 0: only the
            // front half shows.
            float round = course.Length + light.Length,
                head = (light.Start + now * light.Speed) % round;
            course.Draw(
                painter,
                streak,
                head - light.Length,
                light.Length,
                light.Aside,
                HalfWidth,
                .6f + .35f * MathF.Sin(now * 1.7f + light.Phase * 40)
            );
        }
        if (falls)
            DrawFall(painter, now);
    }

    private void DrawFall(WorldPainter painter, float now)
    {
        (Vector2 lip, Vector2 side) = course.At(course.Length, 0);
        for (int i = 0; i < FallLights; i++)
        {
            // The .37 staggers the streaks, so that they don't drop in one row.
            float fallen = (now / FallSeconds + i * .37f) % 1;
            // Spreads nine streaks evenly from 39 units on one side to 39 on the other. Squaring
            // makes them gather speed: halfway through its time a streak has dropped 47.5 of the
            // 190 units.
            Vector2 at = lip + side * ((i + .5f) / FallLights * 2 - 1) * Bank - new Vector2(0, 12 + fallen * fallen * FallHeight);
            Matrix3x2 place =
                Matrix3x2.CreateScale(GroundCellView.PictureScale * (.4f + fallen * .4f)) * Matrix3x2.CreateRotation(MathF.PI / 2);
            place.Translation = at;
            // The glow reaches zero at the bottom, which hides the jump back to the lip.
            painter.Draw(streak, place, new(Tint.White.Faded(.9f * (1 - fallen))));
        }
    }

    /// <summary>
    /// Start and Length are distances along the course, Speed is units per second, and Phase, from
    /// 0 to 1, keeps the lights from glimmering together.
    /// </summary>
    private readonly record struct Light(float Start, float Aside, float Speed, float Length, float Phase);
}
