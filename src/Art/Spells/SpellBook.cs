/*
 * Gathers the scenes of all spell lists and wraps each in a round, metal-rimmed picture for
 * buttons and book pages. Make turns every scene into one BoxDrawing per size, and its callback
 * leads to Draw, which paints the rim, clips to the inner circle, scales the scene into it and
 * shades the edge.
 */
using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Windows;

namespace Viruzurive.Art.Spells;

/// <summary>All spells' pictures by their names, in the sizes in which they are shown.</summary>
public static class SpellBook
{
    public const float PageSize = 132;

    /// <summary>
    /// Half the width of the space scenes are composed in. Draw divides by it, so a new value
    /// rescales every scene.
    /// </summary>
    private const float Reach = 50;

    /// <summary>The pictures on buttons: "fireball" in battle, "fireball/small" in lists.</summary>
    public static IReadOnlyList<Artwork> Buttons { get; } = [.. Make("", 64), .. Make("/small", 38)];

    /// <summary>The pictures on the pages of the book, such as "fireball_b".</summary>
    public static IReadOnlyList<Artwork> Pages { get; } = [.. Make("_b", PageSize)];

    public static IEnumerable<string> Names => Pictures.Select(picture => picture.Name);

    /// <summary>
    /// A property, not a field, so Buttons and Pages can use it while static fields are still being
    /// set.
    /// </summary>
    private static SpellPicture[] Pictures =>
        [
            .. FireSpells.All,
            .. AirSpells.All,
            .. EarthSpells.All,
            .. WaterSpells.All,
            .. HelpingSpells.All,
            .. HarmingSpells.All,
            .. BlowSpells.All,
        ];

    private static IEnumerable<Artwork> Make(string suffix, float size) =>
        Pictures.Select(picture => new BoxDrawing(picture.Name + suffix, size, size, 4, (pen, box) => Draw(pen, box, picture)));

    private static void Draw(Pen pen, SKRect box, SpellPicture picture)
    {
        // At 64 the radius is 32 and 7% is only 2.24, so the rim is held at 2.4. At 132 it is
        // 4.62.
        float radius = box.Width / 2,
            rim = MathF.Max(2.4f, radius * .07f);
        pen.Cast(Shapes.Oval(box.MidX, box.MidY, radius), 1.6f, 1, 2, .4f);
        pen.Dot(box.MidX, box.MidY, radius, Palette.Ink);
        pen.Metal(Shapes.Oval(box.MidX, box.MidY, radius - 2), rim * .5f);
        pen.Dot(box.MidX, box.MidY, radius - 2 - rim, Palette.Ink);
        // Leaves 1.4 of ink between metal and scene. At size 64 inner is 26.2, which scales the
        // scene by .524.
        float inner = radius - 3.4f - rim;
        pen.Within(Shapes.Oval(box.MidX, box.MidY, inner), () => pen.Placed(
                box.MidX,
                box.MidY,
                () =>
                {
                    DrawGround(pen, picture.Ground);
                    picture.Draw(pen);
                },
                inner / Reach
            ));
        pen.Crescent(Shapes.Oval(box.MidX, box.MidY, inner), radius * .05f, radius * .1f, Palette.Ink.Faded(.3f));
    }

    private static void DrawGround(Pen pen, SKColor colour)
    {
        // Two more than Reach, so no gap shows at the clipped edge.
        pen.Dot(0, 0, 52, colour);
        // Ten rays, 36 degrees apart, reach to 70 and are cut off by the clip.
        for (int i = 0; i < 10; i++)
            pen.Fill(((Shape)"0,0! 70,-9! 70,9!").Turned(i * 36 + 12), colour.Lit(.3f), .45f);
        pen.Glow(-6, -10, 46, 46, colour.Lit(.7f), .8f);
        pen.Glow(20, 48, 60, 40, colour.Shaded(2), .7f);
    }
}
