/*
 * Lists the pictures for spells of wind, weather and music, each as a name, a ground colour and a
 * painter. The painters draw little themselves: they put ready pictures, found by name or passed
 * as a painter, at a place, size and turn. Later ones cover earlier ones.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Icons;

namespace Viruzurive.Art.Spells;

internal static class AirSpells
{
    /// <summary>
    /// These must stay above All, which reads them while it is being built. Below it they would
    /// still be empty colours.
    /// </summary>
    private static readonly SKColor ground = SKColor.Parse("#3F6E96"),
        storm = SKColor.Parse("#3E4478");

    // csharpier-ignore
    public static readonly SpellPicture[] All =
    [
        new("gust", ground, pen => pen.Put("gust", 2, 4, .8f)),
        new("wind blade", ground, pen =>
        {
            pen.Put("wind blade", -6, -12, .66f, -14);
            pen.Put("wind blade", 12, 12, .9f, -14);
        }),
        new("whirlwind", ground, pen => pen.Put("whirlwind", 0, 42, .58f)),
        new("lightning", storm, pen => pen.Put("lightning", -4, 40, .36f)),
        new("storm", storm, pen =>
        {
            // The bolts come first so that the clouds hide their upper ends, and the largest
            // cloud, in the middle, is last and lies over its neighbours.
            foreach ((float x, float y, float size) in ((float, float, float)[])[(-24, 30, .22f), (4, 44, .29f), (28, 26, .2f)])
                pen.Put("lightning", x, y, size);
            foreach ((float x, float y, float size) in ((float, float, float)[])[(-24, -28, 1), (22, -30, 1.05f), (0, -24, 1.25f)])
                pen.Put("curse cloud", x, y, size * .8f);
        }),
        new("swift feet", ground, pen =>
        {
            pen.Put("breeze", -14, -14, .7f);
            pen.Put("breeze", -20, 18, .7f);
            pen.Put(ElementIcons.Moves, 6, 2, 1.6f);
        }),
        new("falling star", storm, pen => FallingStar(pen, 10, 10, 1.9f)),
        new("starfall", storm, pen =>
        {
            FallingStar(pen, -16, -4, 1);
            FallingStar(pen, 26, -8, 1.1f);
            FallingStar(pen, 4, 24, 1.3f);
        }),
        new("song", SKColor.Parse("#7A5A9A"), pen =>
        {
            pen.Put("note", -16, 8, 1.7f, -8);
            pen.Put("note", 16, -8, 2, 8);
            pen.Put("sparkle", 22, 26, .9f);
            pen.Put("sparkle", -24, -24, .8f);
        }),
    ];

    /// <summary>
    /// Keeps the slant of 45 and the base size in one place for all the stars: a size of 1.9
    /// becomes about .8 of the comet.
    /// </summary>
    private static void FallingStar(Pen pen, float x, float y, float size) => pen.Put("comet", x, y, size * .42f, 45);
}
