/*
 * Paints a few butterflies and their shadows in a single renderer. No position is stored: each
 * frame, Draw works out everything from the clock and the butterfly's index, so there is nothing
 * to update or reset.
 */
using Viruzurive.BattleView.Grounds;
using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.BattleView.Life;

/// <summary>The butterflies over a field. Each wanders round a place of its own and rests now and then.</summary>
internal sealed class Butterflies(Rectangle area, Vector2[] places, Sprite butterfly, Sprite shadow) : Renderer
{
    /// <summary>The butterflies' place in the drawing order: above all fighters and their effects.</summary>
    public const int Order = 31000;

    private static readonly Tint[] colours = [Tint.White, Tint.Parse("#FFC47F")];

    public override Rectangle bounds => area;

    public static void Add(Transform parent, Rectangle area, Vector2[] places, Sprite butterfly, Sprite shadow)
    {
        Butterflies made = new SceneObject("butterflies", parent).Add(new Butterflies(area, places, butterfly, shadow));
        (made.sortingLayer, made.sortingOrder) = (BattleLayers.Ground, Order);
    }

    protected override void Draw(WorldPainter painter)
    {
        // Wrapped each hour, so that the float still resolves single frames.
        float now = (float)(world.time.now % 3600);
        for (int i = 0; i < places.Length; i++)
        {
            // The index shifts the time, so that no two butterflies fly in step.
            float t = now * .34f + i * 7.3f;
            // Sines of unrelated speeds make a path that hardly seems to repeat. It strays at most
            // 270 units sideways and 140 up or down.
            Vector2 ground =
                places[i]
                + new Vector2(MathF.Sin(t) * 210 + MathF.Sin(t * 2.7f) * 60, MathF.Cos(t * 1.3f) * 110 + MathF.Sin(t * 3.1f) * 30);
            // The height runs from 40 to 100. The beat narrows the picture to between a quarter
            // and its full width, which looks like flapping.
            float height = 70 + 30 * MathF.Sin(t * 4.1f),
                beat = .25f + .75f * MathF.Abs(MathF.Sin(now * 11 + i));
            painter.Draw(shadow, Place(ground, new(.34f), 0), new(Tint.White.Faded(.5f)));
            painter.Draw(
                butterfly,
                Place(ground + new Vector2(0, height), new(.8f * beat, .8f), .42f * MathF.Sin(t * 2.2f)),
                new(colours[i % colours.Length])
            );
        }
    }

    private static Matrix3x2 Place(Vector2 at, Vector2 size, float turn)
    {
        // The translation is set last, so neither scale nor turn affects it.
        Matrix3x2 place = Matrix3x2.CreateScale(size * GroundCellView.PictureScale) * Matrix3x2.CreateRotation(turn);
        place.Translation = at;
        return place;
    }
}
