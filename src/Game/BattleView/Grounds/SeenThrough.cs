/*
 * Fades whatever hides a unit, a little in each frame. The first pass goes over the upright
 * things, the second over living titans, which are units themselves and so are tested by Covers
 * and faded through their animator. Both passes test two points on every unit, at .4 and .8 of its
 * height, and one hidden point is enough.
 */
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Pictures;
using Viruzurive.Game.BattleView.Units;

namespace Viruzurive.Game.BattleView.Grounds;

/// <summary>Who stands behind a tree, a rock or a titan is seen through it.</summary>
public sealed class SeenThrough : ComponentUnderProfiler
{
    private const float Thin = .42f, ThinTitan = .72f;
    /// <summary>
    /// Change of alpha per second: a thing gets from 1 to .42 in about .19 seconds.
    /// </summary>
    private const float FadesPerSecond = 3;
    /// <summary>Of a picture's half width and height: its corners are empty.</summary>
    private const float FullShare = .86f;

    public required GroundView ground { get; init; }
    /// <summary>What stands upright on the field.</summary>
    public required IReadOnlyList<SpriteRenderer> things { get; init; }

    protected override void Frame()
    {
        for (int i = 0; i < things.Count; i++)
        {
            SpriteRenderer thing = things[i];
            bool hides = false;
            foreach (UnitView view in ground.units.Values)
                hides |= IsBehind(view, thing.sortingOrder) && (IsInside(thing.bounds, PointOf(view, .4f)) || IsInside(thing.bounds, PointOf(view, .8f)));
            float alpha = Next(thing.alpha, hides ? Thin : 1);
            // Writes only a changed value, so things at rest are left alone.
            if (alpha != thing.alpha) thing.alpha = alpha;
        }
        foreach (UnitView titan in ground.units.Values)
        {
            // Below that it comes or goes.
            if (!titan.unit.hero.titan || titan.unit.dead || titan.animator.shown.alpha < ThinTitan) continue;
            bool hides = false;
            foreach (UnitView view in ground.units.Values)
                hides |= view != titan && IsBehind(view, titan.sortingOrder) && (titan.Covers(PointOf(view, .4f)) || titan.Covers(PointOf(view, .8f)));
            float alpha = Next(titan.animator.shown.alpha, hides ? ThinTitan : 1);
            if (alpha != titan.animator.shown.alpha) titan.animator.SetAlpha(alpha);
        }
    }

    private float Next(float alpha, float wanted)
    {
        float step = world.time.delta * FadesPerSecond;
        // Moves at most one step and never past the goal: from 1 towards .42 with a step of .06
        // gives .94, while .45 lands on .42 exactly. So this fade doesn't push a titan below
        // ThinTitan, where the loop would skip it and it could not come back.
        return Math.Clamp(wanted, alpha - step, alpha + step);
    }

    /// <summary>
    /// A lower sorting order is drawn earlier and so lies behind. A unit whose death has been shown
    /// no longer makes anything fade.
    /// </summary>
    private static bool IsBehind(UnitView view, int order) => view.sortingOrder < order && !view.deathIsShown;

    /// <param name="share">From his feet to the end of his head.</param>
    private static Vector2 PointOf(UnitView view, float share)
    {
        Vector3 point = Vector3.Lerp(view.transform.position, view.topPosition, share);
        return new(point.X, point.Y);
    }

    /// <summary>
    /// Tests an ellipse and not the rectangle. For a picture of 100 by 200 its half axes are 43 and
    /// 86: a point 40 to the right of the middle is inside, but 40 right and 40 up gives 1.08 and
    /// is outside.
    /// </summary>
    private static bool IsInside(Rectangle picture, Vector2 point)
    {
        Vector2 away = (point - picture.Middle) / (picture.Size / 2 * FullShare);
        return away.LengthSquared() < 1;
    }
}
