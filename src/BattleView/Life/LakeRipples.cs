/*
 * Animates the lakes of a field in one renderer. The constructor spreads waves along each shore
 * and picks random places on open water, and nothing changes after that. Draw then derives the age
 * of each wave, glitter and ring from the clock. Waves and glitter are invisible at both ends of
 * their lives, which hides the jump to the next round.
 */
using Viruzurive.BattleView.Grounds;
using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.BattleView.Life;

/// <summary>
/// Still water breathes: small waves roll against the shores, lights glitter on the open water, and now and then something stirs below.
/// </summary>
internal sealed class LakeRipples : Renderer
{
    private const float UnitsPerWave = 130,
        WaveSeconds = 5.5f;
    private const float Shore = 9,
        Offshore = 62;
    private const float GlitterSeconds = 3.4f;
    private const float RingSeconds = 3.2f,
        RingPause = 2.6f;
    private const int Rings = 3;

    private readonly Sprite streak,
        ring;
    private readonly Wave[] waves;

    /// <summary>The places of glitter and rings on the open water, in no order.</summary>
    private readonly Vector2[] places;

    private LakeRipples(IReadOnlyList<Vector2[]> shores, Sprite streak, Sprite ring, Random chance)
    {
        (this.streak, this.ring) = (streak, ring);
        List<Wave> waves = [];
        // Each shore is probed 9 units to one side of its start. If water lies there, the waves
        // use that side, otherwise the other.
        foreach (Vector2[] line in shores)
        {
            WaterLine shore = new(line, isClosed: true);
            bounds =
                waves.Count == 0
                    ? shore.bounds
                    : Rectangle.Between(Vector2.Min(bounds.Lower, shore.bounds.Lower), Vector2.Max(bounds.Upper, shore.bounds.Upper));
            // Islands have their water on the other side.
            float offshore = IsWater(shores, shore.At(0, Shore).Place, 0) ? 1 : -1;
            // Each stretch of 130 units gets one wave that starts at random within it, is 80 to
            // 190 units long and has its own phase.
            for (float at = 0; at < shore.Length; at += UnitsPerWave)
                waves.Add(
                    new(shore, at + chance.NextSingle() * UnitsPerWave, offshore, 80 + chance.NextSingle() * 110, chance.NextSingle())
                );
        }
        this.waves = [.. waves];
        // Needs the finished bounds, which have grown to hold all shores.
        places = FindPlaces(shores, bounds, chance);
    }

    public override Rectangle bounds { get; }

    /// <param name="shores">The shores of all lakes and their islands, in the world.</param>
    public static void Add(Transform parent, IReadOnlyList<Vector2[]> shores, Sprite streak, Sprite ring, Random chance)
    {
        // A map without lakes gets no object at all.
        if (shores.Count == 0)
            return;
        LakeRipples made = new SceneObject("lake ripples", parent).Add(new LakeRipples(shores, streak, ring, chance));
        (made.sortingLayer, made.sortingOrder) = (BattleLayers.Ground, GroundCellView.WaterOrder);
    }

    protected override void Draw(WorldPainter painter)
    {
        float now = (float)(world.time.now % 3600);
        foreach (ref readonly Wave wave in waves.AsSpan())
        {
            // The wave rolls in from 62 units to 9. Halfway, at age .5, it is 35.5 units out, at
            // its full length and strongest.
            float age = (now / WaveSeconds + wave.Phase) % 1,
                rise = MathF.Sin(age * MathF.PI);
            float length = wave.Length * (.6f + .4f * rise),
                aside = float.Lerp(Offshore, Shore, age) * wave.Offshore;
            // Half the length is taken off, so that the wave grows evenly to both sides of its
            // start.
            wave.Line.Draw(painter, streak, wave.Start - length / 2, length, aside, 3 + 3 * rise, .75f * rise);
        }
        // Each glitter has four places to itself, and the factor shifts its rounds against the
        // others.
        for (int i = 0; i < places.Length; i += 4)
            DrawGlitter(painter, now / GlitterSeconds + i * .618f, i);
        if (places.Length > 0)
            DrawRings(painter, now / (RingSeconds + RingPause));
    }

    // Draws light that glitters on the water: two level lines, one shorter than the other, as the wind draws them.
    private void DrawGlitter(WorldPainter painter, float rounds, int first)
    {
        float age = rounds % 1,
            glow = MathF.Sin(age * MathF.PI);
        // Moves on by one place each round. With 10 places, the glitter that starts at 8 uses 8
        // and then 9 three times, because the index is capped.
        Vector2 at = places[Math.Min(first + (int)rounds % 4, places.Length - 1)] + new Vector2((age - .5f) * 26, 0);
        DrawLine(painter, at, .95f + .35f * glow, glow * .8f);
        DrawLine(painter, at + new Vector2(14 - age * 10, -12), .5f + .3f * glow, glow * .65f);
    }

    private void DrawLine(WorldPainter painter, Vector2 at, float size, float glow)
    {
        Matrix3x2 place = Matrix3x2.CreateScale(GroundCellView.PictureScale * new Vector2(size, .8f));
        place.Translation = at;
        painter.Draw(streak, place, new(Tint.White.Faded(glow)));
    }

    // Draws rings that spread over the water one after the other, from the same place.
    private void DrawRings(WorldPainter painter, float rounds)
    {
        // One round lasts 5.8 seconds, the pause included.
        float seconds = rounds % 1 * (RingSeconds + RingPause);
        for (int i = 0; i < Rings; i++)
        {
            // Rings start .45 seconds apart and live 1.85 seconds each. The third ends at 2.75,
            // and the water is still until the next round.
            float age = (seconds - i * .45f) / (RingSeconds - Rings * .45f);
            if (age is <= 0 or >= 1)
                continue;
            // The root makes a ring spread fast at first and then ever slower.
            Matrix3x2 place = Matrix3x2.CreateScale(GroundCellView.PictureScale * (.08f + .8f * MathF.Sqrt(age)));
            // Changes the place each round: 10 places give 0, 7, 4, 1 and so on. The list must not
            // be empty, which Draw checks.
            place.Translation = places[(int)rounds * 7 % places.Length];
            painter.Draw(ring, place, new(Tint.White.Faded(.9f * (1 - age))));
        }
    }

    private static Vector2[] FindPlaces(IReadOnlyList<Vector2[]> shores, Rectangle area, Random chance)
    {
        const float UnitsPerPlace = 8000,
            FromShore = 75;
        List<Vector2> found = [];
        // This counts tries, not results: an area of 800 by 600 gives 60. Places on land or near a
        // shore are dropped, so the result may be empty.
        for (int left = (int)(area.Size.X * area.Size.Y / UnitsPerPlace); left > 0; left--)
        {
            Vector2 place = area.Lower + area.Size * new Vector2(chance.NextSingle(), chance.NextSingle());
            if (IsWater(shores, place, FromShore))
                found.Add(place);
        }
        return [.. found];
    }

    /// <param name="distance">The smallest distance from any shore.</param>
    private static bool IsWater(IReadOnlyList<Vector2[]> shores, Vector2 place, float distance)
    {
        // Counts the shore edges to the right of the place; an odd number means water. A place on
        // an island crosses the island's shore once and the lake's once, which makes it land.
        bool inside = false;
        foreach (Vector2[] line in shores)
            for (int i = 0; i < line.Length; i++)
            {
                (Vector2 a, Vector2 b) = (line[i], line[(i + 1) % line.Length]);
                // Measures to the points of the line, not to the edges between them. A distance of
                // 0 turns the test off.
                if (Vector2.DistanceSquared(a, place) < distance * distance)
                    return false;
                // The first part is true only if the edge's ends lie on different sides of the
                // place's height, so the division never meets a level edge.
                if (a.Y > place.Y != b.Y > place.Y && place.X < (b.X - a.X) * (place.Y - a.Y) / (b.Y - a.Y) + a.X)
                    inside = !inside;
            }
        return inside;
    }

    /// <summary>
    /// Offshore is only a sign, 1 or -1, for the side with the water. Phase is a share of a round,
    /// from 0 to 1.
    /// </summary>
    private readonly record struct Wave(WaterLine Line, float Start, float Offshore, float Length, float Phase);
}
