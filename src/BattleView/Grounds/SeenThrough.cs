using Viruzurive.BattleView.Tokens;
using Viruzurive.BattleView.Units;
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.BattleView.Grounds;

/// <summary>
/// Keeps fighters and tokens visible behind other things. A tree, a rock or a large fighter becomes transparent before a fighter, and
/// tokens shine through all of them.
/// </summary>
public sealed class SeenThrough : ComponentUnderProfiler
{
    private const float Thin = .42f,
        ThinFighter = .72f;
    private const float FadesPerSecond = 3;

    /// <summary>The share of a picture's half width and height that counts as filled, since its corners are empty.</summary>
    private const float FullShare = .86f;

    /// <summary>A fighter who isn't a titan hides no token that lies farther from his feet.</summary>
    private const float FighterSide = 130,
        FighterHeight = 330;

    private Rectangle[] places = [];

    public required GroundView ground { get; init; }

    /// <summary>The pictures of everything that stands upright on the field.</summary>
    public required IReadOnlyList<SpriteRenderer> things { get; init; }

    protected override void FirstFrame() => places = new Rectangle[things.Count];

    protected override void Frame()
    {
        for (int i = 0; i < things.Count; i++)
        {
            SpriteRenderer thing = things[i];
            places[i] = thing.bounds;
            bool hides = false;
            foreach (UnitView view in ground.units.Values)
                hides |=
                    IsBehind(view, thing.sortingOrder)
                    && (IsInside(places[i], PointOf(view, .4f)) || IsInside(places[i], PointOf(view, .8f)));
            float alpha = Next(thing.alpha, hides ? Thin : 1);
            if (alpha != thing.alpha)
                thing.alpha = alpha;
        }
        foreach (UnitView fighter in ground.units.Values)
        {
            // A fighter who is more transparent than this class makes anybody is just appearing or leaving, and is left alone.
            if (fighter.unit.dead || fighter.animator.shown.alpha < ThinFighter)
                continue;
            bool hides = false;
            foreach (UnitView view in ground.units.Values)
                hides |= view != fighter && IsBehind(view, fighter.sortingOrder) && Hides(fighter, view);
            float alpha = Next(fighter.animator.shown.alpha, hides ? ThinFighter : 1);
            if (alpha != fighter.animator.shown.alpha)
                fighter.animator.SetAlpha(alpha);
        }
        foreach (TokenView token in ground.tokens.Values)
            token.ShineThrough(FindBefore(token), world.time.delta * FadesPerSecond);
    }

    /// <returns>The drawing order of the foremost thing that hides the token; 0 when it is seen.</returns>
    private int FindBefore(TokenView token)
    {
        Vector2 point = token.middle;
        int before = 0;
        for (int i = 0; i < places.Length; i++)
            if (things[i].sortingOrder > Math.Max(before, token.sortingOrder) && IsInside(places[i], point))
                before = things[i].sortingOrder;
        foreach (UnitView fighter in ground.units.Values)
        {
            if (fighter.sortingOrder <= Math.Max(before, token.sortingOrder))
                continue;
            Vector3 feet = fighter.transform.position;
            bool isNear = fighter.unit.hero.titan || MathF.Abs(point.X - feet.X) < FighterSide && point.Y - feet.Y < FighterHeight;
            if (isNear && fighter.Covers(point))
                before = fighter.sortingOrder;
        }
        return before;
    }

    private float Next(float alpha, float wanted)
    {
        float step = world.time.delta * FadesPerSecond;
        return Math.Clamp(wanted, alpha - step, alpha + step);
    }

    /// <summary>
    /// Whether the fighter hides the other one. A titan does when it covers the body or the head; a smaller fighter has to cover both.
    /// </summary>
    private static bool Hides(UnitView fighter, UnitView view)
    {
        bool body = fighter.Covers(PointOf(view, .4f)),
            head = fighter.Covers(PointOf(view, .8f));
        return fighter.unit.hero.titan ? body || head : body && head;
    }

    private static bool IsBehind(UnitView view, int order) => view.sortingOrder < order && !view.deathIsShown;

    /// <param name="share">How high the point lies on the fighter: 0 at his feet, 1 at the top of his head.</param>
    private static Vector2 PointOf(UnitView view, float share)
    {
        Vector3 point = Vector3.Lerp(view.transform.position, view.topPosition, share);
        return new(point.X, point.Y);
    }

    private static bool IsInside(Rectangle picture, Vector2 point)
    {
        Vector2 away = (point - picture.Middle) / (picture.Size / 2 * FullShare);
        return away.LengthSquared() < 1;
    }
}
