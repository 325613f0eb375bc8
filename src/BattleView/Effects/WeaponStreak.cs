/*
 * Draws a fading ribbon behind a weapon around the moment it lands. Follow puts a streak on an
 * object of its own; from then on LateFrame samples the weapon into path and sets count, and Draw
 * turns the first count samples into triangles. The ribbon grows by a sample a frame during the
 * blow, shrinks the same way afterwards, and then destroys its object.
 */
using Viruzurive.BattleView.Grounds;
using Viruzurive.Common.Figures;
using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Figures;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.BattleView.Effects;

/// <summary>The light behind a weapon that cuts the air. It follows the exact points of the weapon, and is gone with the blow.</summary>
public sealed class WeaponStreak : Renderer
{
    private const int Length = 10;
    private const float SecondsBefore = .1f,
        SecondsAfter = .12f;

    /// <summary>The place on the weapon where the streak begins, as a share of its length.</summary>
    private const float Inner = .3f;
    /// <summary>
    /// The bounds are taken from the newest tip alone, so this must be more than the distance to
    /// the farthest point of the ribbon.
    /// </summary>
    private const float Reach = 320;

    private static readonly Tint light = Tint.Parse("#F2FBFF"),
        dark = light.Faded(0);

    /// <summary>
    /// The newest sample is at 0, and only the first count entries are drawn.
    /// </summary>
    private readonly (Vector2 Tip, Vector2 Inner)[] path = new (Vector2, Vector2)[Length];
    /// <summary>
    /// Ten samples have nine gaps, each filled by two triangles, which makes 54 corners.
    /// </summary>
    private readonly MeshCorner[] corners = new MeshCorner[(Length - 1) * 6];
    private int count;

    public required JointedFigure figure { get; init; }
    public required TrackEntry blow { get; init; }

    /// <summary>The time in the movement at which the weapon lands.</summary>
    public required float hitSeconds { get; init; }

    public override Rectangle bounds => Rectangle.Between(path[0].Tip, path[0].Tip).Grown(Reach);

    public static void Follow(JointedFigure figure, TrackEntry blow, float hitSeconds, int order)
    {
        WeaponStreak streak = new SceneObject("streak").Add(
            new WeaponStreak
            {
                figure = figure,
                blow = blow,
                hitSeconds = hitSeconds,
            }
        );
        (streak.sortingLayer, streak.sortingOrder) = (BattleLayers.Ground, order);
    }

    protected override void LateFrame()
    {
        // With a hit at .5 s the weapon cuts from .4 to .62 s.
        bool cuts =
            !blow.isEnded && figure.Exists() && blow.trackTime >= hitSeconds - SecondsBefore && blow.trackTime <= hitSeconds + SecondsAfter;
        // While the blow is held still the ribbon freezes too; without this it would pile up
        // samples at one spot or fade away.
        if (blow.timeScale == 0)
            return;
        count = cuts ? Math.Min(count + 1, Length) : Math.Max(count - 1, 0);
        if (!cuts && count == 0)
        {
            // The count is 0 before the cut as well, so the streak may go only when the blow has
            // ended or passed its hit.
            if (blow.isEnded || blow.trackTime > hitSeconds)
                sceneObject.Destroy();
            return;
        }
        // Without a figure there is nothing to sample, but count has already dropped, so the old
        // ribbon still runs out.
        if (!figure.Exists())
            return;
        // Moves every sample one place back and drops the oldest; Array.Copy handles the overlap
        // correctly.
        Array.Copy(path, 0, path, 1, Length - 1);
        Vector2 tip = figure.fighter.Tip;
        path[0] = (figure.GetPoint(Bone.MainHand, tip), figure.GetPoint(Bone.MainHand, tip * Inner));
    }

    protected override void Draw(WorldPainter painter)
    {
        int used = 0;
        // A ribbon needs two samples, so with a count of 0 or 1 nothing is added or drawn.
        for (int i = 1; i < count; i++)
        {
            Tint near = light.Faded(Strength(i - 1)),
                far = light.Faded(Strength(i));
            // The two triangles share the diagonal from the nearer tip to the farther inner point.
            // Colour lies on the tip edge only and fades out towards the hand.
            Add(path[i - 1].Tip, near, path[i].Tip, far, path[i].Inner, dark);
            Add(path[i - 1].Tip, near, path[i - 1].Inner, dark, path[i].Inner, dark);
        }
        if (used > 0)
            painter.Batch.Draw(corners.AsSpan(0, used), bounds, painter.view, Tint.White);

        void Add(Vector2 a, Tint atA, Vector2 b, Tint atB, Vector2 c, Tint atC)
        {
            corners[used++] = new(a, atA);
            corners[used++] = new(b, atB);
            corners[used++] = new(c, atC);
        }
    }

    /// <summary>
    /// Falls evenly from .9 at the newest sample to 0 at the oldest: with ten samples, number 5
    /// gets .9 * 4 / 9 = .4. The check for fewer than two keeps the divisor from being zero.
    /// </summary>
    private float Strength(int i) => count < 2 ? 0 : .9f * (count - 1 - i) / (count - 1);
}
