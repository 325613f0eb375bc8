/*
 * Builds the scenes of the fire spells, which SpellBook turns into buttons and book pages. An
 * entry pairs a name with the shared ground and an action that places effect pieces, icons or
 * plain shapes on the pen. The actions run only when a picture is drawn, and the order of their
 * calls is the order of the layers, back to front.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Icons;

namespace Viruzurive.Art.Spells;

internal static class FireSpells
{
    /// <summary>
    /// Has to be set before All, whose entries copy it during class initialisation.
    /// </summary>
    private static readonly SKColor ground = SKColor.Parse("#8E2F36");

    // csharpier-ignore
    public static readonly SpellPicture[] All =
    [
        new("fireball", ground, pen =>
        {
            // The trail grows towards the ball: the sizes come to about .37, .52 and .62, and the
            // ball then covers the nearest end.
            foreach ((float x, float y, float size) in ((float, float, float)[])[(-36, 30, .6f), (-26, 20, .84f), (-15, 12, 1)])
                pen.Put("flame", x, y + 8, size * .62f, 50);
            pen.Put("fireball", 8, -8, 1.25f);
        }),
        new("flames", ground, pen =>
        {
            pen.Put("flame", -24, 34, .76f, -8);
            pen.Put("flame", 24, 34, .8f, 8);
            pen.Put("flame", 0, 42, 1.08f);
        }),
        new("fire pillar", ground, pen => pen.Put("fire pillar", 0, 44, .52f)),
        new("fire rain", ground, pen =>
        {
            foreach (
                (float x, float y, float size) in ((float, float, float)[])
                    [(-22, -16, .62f), (20, -24, .5f), (4, 8, .78f), (-26, 28, .46f), (30, 20, .5f)]
            )
            {
                // Offset and sizes follow the ball's own size: for (-22, -16, .62) the flame lands
                // at (-17.04, -20) with size .434, under a ball of .496.
                pen.Put("flame", x + 8 * size, y - 4, size * .7f, 32);
                pen.Put("fireball", x, y, size * .8f);
            }
        }),
        new("burning blade", ground, pen =>
        {
            foreach ((float x, float y, float size) in ((float, float, float)[])[(-12, 20, .6f), (4, 4, .7f), (18, -10, .66f)])
                pen.Put("flame", x, y, size, 18);
            pen.Put(inner => ThingIcons.DrawSword(inner, 45, 1), 0, 2, 2);
        }),
        new("lava", ground, pen =>
        {
            // The same crest is filled twice, the second time 5 lower, which leaves a dark band of
            // 5 along the top. The shapes run out to 60, past the reach of 50, so the round clip
            // hides their sides and bottom.
            pen.Fill("-60,18 -36,8 -12,16 14,6 38,14 60,8! 60,60! -60,60!", Palette.Ink);
            pen.Fill("-60,23 -36,13 -12,21 14,11 38,19 60,13! 60,60! -60,60!", Palette.Fire);
            pen.Fill("-60,36 -30,28 0,36 30,26 60,32! 60,60! -60,60!", SKColor.Parse("#FFB02E"));
            foreach ((float x, float y, float size) in ((float, float, float)[])[(-20, -6, 1.1f), (14, -20, 1.4f), (28, -2, .8f)])
                pen.Put("lava drop", x, y, size);
        }),
        new("sun", ground, pen =>
        {
            pen.Put("fire light", 0, 0, .8f);
            pen.Inked(
                ink =>
                {
                    ink.Surface(Shapes.Star(0, 0, 12, 40, 25), "#F0902E", 4, 0, 0);
                    ink.Surface(Shapes.Oval(0, 0, 22), "#FFD25A", 5, 3, 0);
                },
                2.4f
            );
        }),
        new("hot heart", ground, pen =>
        {
            pen.Put("flame", 0, 32, 1.12f);
            pen.Put(ElementIcons.Health, 0, 14, 1);
        }),
    ];
}
