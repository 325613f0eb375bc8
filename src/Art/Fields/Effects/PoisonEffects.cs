/*
 * Draws bubbles, bones, clouds and violet fire as named pieces, run through their delegates with
 * the caller's pen. Poison and curse share methods where the form is the same: Cloud takes a dark
 * and a light colour, and the waves go to FireEffects.Wave. Other forms are repeated as point
 * lists that also stand in the fire and water effects, so those have to be kept alike by hand.
 * Inked bodies come first, and details without an outline go on top.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Fields.Effects;

/// <summary>The effects of poison and curses: bubbles, skulls, violet fire.</summary>
internal static class PoisonEffects
{
    private static readonly SKColor green = SKColor.Parse("#8CCB3A"),
        greenDark = SKColor.Parse("#4E7A2A"),
        violet = SKColor.Parse("#9A5CD6"),
        violetDark = SKColor.Parse("#5A3492");

    public static readonly EffectPiece[] All =
    [
        new("bubble", Bubble),
        new("skull", Skull),
        new("poison cloud", pen => Cloud(pen, SKColor.Parse("#5E8A2E"), SKColor.Parse("#A8D850"))),
        new("poison flask", Flask),
        new("poison wave", pen => FireEffects.Wave(pen, green, SKColor.Parse("#EEFFC0"))),
        new("curse flame", CurseFlame),
        new("curse cloud", pen => Cloud(pen, violetDark, violet)),
        new("curse eye", Eye),
        new("curse orb", Orb),
        new("curse wave", pen => FireEffects.Wave(pen, violet, SKColor.Parse("#F0DCFF"))),
        new("blood drop", Blood),
        new("chain", Chain),
        new("sleep", Sleep),
    ];

    public static void Bubble(Pen pen)
    {
        pen.Body(Shapes.Oval(0, 0, 10), green, greenDark, 4, 1.8f);
        pen.Dot(-3, -3.4f, 2.6f, SKColor.Parse("#F2FFC8"));
    }

    public static void Skull(Pen pen)
    {
        Tone bone = new(SKColor.Parse("#EEF6D0"), SKColor.Parse("#9AB066"), SKColors.White, Palette.Ink);
        pen.Inked(ink =>
        {
            // The jaw goes first and reaches up to 8, under a skull that comes down to 11, so no
            // gap shows between them. Both are in one Inked call, while the eyes, nose and teeth
            // follow it and stay free of outlines.
            ink.Surface("-7,8! 7,8! 7,18! -7,18!", bone, 3, line: 0);
            ink.Surface("-18,-3 -13,-17 0,-21 13,-17 18,-3 13,9 0,11 -13,9", bone, 5, 2, 0);
        });
        pen.Dot(-7, -2, 5, Palette.Ink, 5.6f);
        pen.Dot(7, -2, 5, Palette.Ink, 5.6f);
        pen.Fill("0,4! 3,9! -3,9!", Palette.Ink);
        // Two lines split the jaw, 14 wide, into teeth of about 4.4, 5.2 and 4.4.
        foreach (float x in (float[])[-2.6f, 2.6f])
            pen.Line(Shapes.Angular(new(x, 11), new(x, 17)), 1.7f, Palette.Ink);
    }

    /// <summary>A cloud thin enough to see who stands in it. Its curl keeps several clouds from running into one.</summary>
    private static void Cloud(Pen pen, SKColor dark, SKColor light)
    {
        Shape puff = "-34,8 -36,-8 -22,-16 -14,-30 6,-32 18,-22 34,-16 37,4 24,18 4,16 -16,22";
        // Each layer hides half of what is behind it: the dark alone leaves half to be seen, the
        // light over it a quarter, a curl on both an eighth. One more layer, or a higher value,
        // soon hides the fighter.
        pen.Fill(puff, dark, .5f);
        // The moved copy and the round curls reach past the outline, so they are held within the
        // puff.
        pen.Within(puff, () =>
        {
            pen.Fill(puff.Moved(-5, -7), light, .5f);
            foreach ((float x, float y, float size) in ((float, float, float)[])[(-4, -20, 13), (-22, -3, 11), (17, -8, 12)])
                pen.Fill(Shapes.Oval(x - 2, y - 2, size), light.Lit(.35f), .5f);
        });
        pen.Brush("-24,10 -8,14 10,6 14,-6 4,-14 -5,-8 0,0", 3.4f, dark, .15f, .3f);
        pen.Brush("-32,-6 -21,-15 -13,-28 4,-31 17,-22", 3, light.Lit(.6f), .2f, .2f);
    }

    private static void Flask(Pen pen)
    {
        pen.Body("-4,-18! 4,-18! 4,-8! 15,2 13,14 0,18 -13,14 -15,2 -4,-8!", SKColor.Parse("#DDF0E8"), SKColor.Parse("#8AB0A8"), 3);
        pen.Fill("-13,3 0,6 13,2 11,13 0,16 -11,13", green);
        // The cork comes last and covers the top of the neck, from -18 to -14.
        pen.Fill("-5,-21! 5,-21! 5,-14! -5,-14!", SKColor.Parse("#9A6440"));
    }

    private static void CurseFlame(Pen pen)
    {
        // The same three outlines as FireEffects.Flame, in violet; change them together if the two
        // should stay alike.
        pen.Body("2,-74! 10,-52 20,-46 22,-58! 31,-34 28,-10 14,4 -8,5 -25,-6 -29,-28 -20,-46! -14,-34 -8,-48", violet, violetDark);
        pen.Fill("3,-50! 10,-34 18,-24 17,-8 4,2 -12,-1 -18,-14 -12,-26! -6,-22", SKColor.Parse("#D49AF6"));
        pen.Fill("2,-28! 8,-16 6,-3 -3,-1 -8,-9", SKColor.Parse("#FFF0FF"));
    }

    public static void Eye(Pen pen)
    {
        pen.Glow(0, 0, 48, 34, violet, .7f);
        pen.Body("-30,0! -12,-16 12,-16 30,0! 12,16 -12,16", SKColor.Parse("#F6ECFF"), SKColor.Parse("#B89AD8"), 4);
        pen.Dot(0, 0, 12, violetDark);
        // The slit is 11 high each way and the iris 12, so a thin violet edge stays above and
        // below.
        pen.Fill("0,-11! 3.4,0 0,11! -3.4,0", Palette.Ink);
        pen.Dot(-4, -5, 2.6f, SKColors.White);
    }

    private static void Orb(Pen pen)
    {
        pen.Glow(0, 0, 50, 50, violet, .8f, .2f);
        // The outline is that of WaterEffects.Ball, point for point.
        pen.Body("-20,2 -14,-14 2,-20 17,-12 21,4 10,18 -6,20 -17,13", violetDark, SKColor.Parse("#34205A"));
        pen.Brush("-12,8 -12,-6 0,-13 11,-7 12,4 4,9 -3,4", 5, SKColor.Parse("#D49AF6"));
    }

    /// <summary>
    /// This has the same outline as the drop in WaterEffects.
    /// </summary>
    public static void Blood(Pen pen) => pen.Body("0,-13! 7,-2 7,6 0,11 -7,6 -7,-2", Palette.Health, SKColor.Parse("#8E2242"), 4, 1.8f);

    private static void Chain(Pen pen)
    {
        for (int i = -2; i <= 2; i++)
        {
            // Even links are seen from the front, odd ones from the edge. The test also holds left
            // of the middle, as -1 % 2 is -1 and not 0. Links are 17 apart and overlap: the first
            // ends at -22, the second begins at -28.
            Shape link = i % 2 == 0 ? Shapes.Oval(i * 17, 0, 12, 7) : Shapes.Oval(i * 17, 0, 11, 2.6f);
            pen.Line(link.Moved(.6f, 1), 9, Palette.Ink);
            pen.Line(link, 4.4f, SKColor.Parse("#A9A4BC"));
            pen.Line(link.Moved(-.5f, -.8f), 1.6f, SKColors.White.Faded(.7f));
        }
    }

    /// <summary>
    /// The letter Z as a single outline: two bars 6 thick, joined by a slanting stroke.
    /// </summary>
    public static void Sleep(Pen pen) =>
        pen.Body(
            "-11,-13! 11,-13! 11,-7! -3,7! 11,7! 11,13! -11,13! -11,7! 3,-7! -11,-7!",
            SKColor.Parse("#BFD4FF"),
            SKColor.Parse("#6F8FD6"),
            3,
            2
        );
}
