/*
 * Paints a fire as one glow with five flames over it, all worked out anew from the clock in each
 * frame. The first Draw computes how each part flickers, and the second turns size, angle and
 * place into a matrix and paints the sprite.
 */
using Viruzurive.BattleView.Grounds;
using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.BattleView.Life;

/// <summary>A fire on a cell, each flame in a rhythm of its own.</summary>
internal sealed class Flames(Sprite flame, Sprite light) : Renderer
{
    private const float UnitsPerPaper = 1.77f;

    // The place, size and turn of each flame. The farthest flames come first.
    private static readonly (Vector2 At, float Size, float Turn)[] flames =
    [
        (new(-26, 8), .62f, 6),
        (new(27, 8), .66f, -6),
        (new(0, -12), 1, 0),
        (new(-40, -12), .42f, 8),
        (new(38, -14), .44f, -8),
    ];

    public override Rectangle bounds
    {
        get
        {
            Vector3 at = transform.position;
            return new Rectangle(new(at.X, at.Y), default).Grown(200);
        }
    }

    protected override void Draw(WorldPainter painter)
    {
        Vector3 place = transform.position;
        Vector2 at = new(place.X, place.Y);
        // Adding the position puts fires at different x out of step with each other.
        float now = (float)(world.time.now % 3600) + place.X;
        Draw(painter, light, at, new(1 + .05f * MathF.Sin(now * 9)), 0, .75f + .2f * MathF.Sin(now * 6.1f) * MathF.Sin(now * 3.7f));
        for (int i = 0; i < flames.Length; i++)
        {
            (Vector2 aside, float size, float turn) = flames[i];
            // The weights add up to 1, so the flicker stays between -1 and 1. Both speeds depend
            // on the index, which gives each flame its own rhythm.
            float flicker = MathF.Sin(now * (7 + i) + i * 2) * .6f + MathF.Sin(now * (12.3f - i) + i) * .4f;
            // A flame gets narrower as it gets taller: a flicker of 1 gives .9 by 1.09. Odd flames
            // have a negative width, which mirrors the picture.
            Vector2 shape = new Vector2(i % 2 == 0 ? 1 - .1f * flicker : .1f * flicker - 1, 1 + .09f * flicker) * size;
            Draw(painter, flame, at + aside * UnitsPerPaper, shape, turn + 5 * MathF.Sin(now * 5 + i * 1.9f), 1);
        }
    }

    private static void Draw(WorldPainter painter, Sprite sprite, Vector2 at, Vector2 size, float degrees, float alpha)
    {
        Matrix3x2 place = Matrix3x2.CreateScale(size * GroundCellView.PictureScale) * Matrix3x2.CreateRotation(degrees * MathF.PI / 180);
        place.Translation = at;
        painter.Draw(sprite, place, new(Tint.White.Faded(alpha)));
    }
}
