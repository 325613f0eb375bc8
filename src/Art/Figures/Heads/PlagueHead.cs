/*
 * Draws a beaked mask under a wide hat, from the front in Face and from behind in Nape. Face
 * layers the hood, the mask, the two lenses, the strap and the hat; Nape starts with the beak, so
 * that the hood covers its root. The mood shows only in the lenses, which crack when it is Hurt.
 * Hat is shared, and Nape mirrors it.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>A fighter's head: a wide black hat, two round glasses, and a beak full of herbs.</summary>
public sealed class PlagueHead : Head
{
    public override void Face(Pen pen, Dyes dyes, Mood mood)
    {
        bool hurt = mood == Mood.Hurt;
        Tone mask = dyes.Linen;
        pen.Surface("-36,-96 -44,-60 -34,-14 -10,6 24,4 50,-22 58,-66 44,-104", dyes.Lining, 12);
        pen.Surface(
            "-20,-92 -42,-84 -52,-62 -86,-40 -122,-4 -130,22! -92,6 -52,-2 -16,-14 18,-26 32,-52 28,-80 8,-94",
            mask,
            12,
            4,
            inside: () =>
            {
                pen.Brush("-126,16 -90,-14 -44,-24 -6,-34", 3, Palette.Ink, .1f, .5f, .6f);
                pen.Brush("14,-88 24,-58 10,-30", 2.6f, mask.Fold);
                foreach ((int x, int y) in ((int, int)[])[(-64, -34), (-76, -26), (-88, -16)])
                    pen.Dot(x, y, 2.6f, mask.Fold);
                pen.Brush("-54,-58 -46,-36 -54,-10", 2.4f, mask.Fold);
            }
        );
        // The beak points left, so the lens on that side is the far one and is drawn smaller.
        Lens(pen, dyes, -44, -62, 11, 14, hurt);
        Lens(pen, dyes, -6, -60, 16, 17, hurt);
        // The same path is drawn twice, ink at 7 and leather at 4, which leaves an ink edge of 1.5
        // on either side.
        pen.Brush("22,-64 40,-70 56,-72", 7, Palette.Ink, .8f, .8f);
        pen.Brush("22,-64 40,-70 56,-72", 4, dyes.Leather.Colour, .8f, .8f);
        Hat(pen, dyes);
    }

    public override void Nape(Pen pen, Dyes dyes)
    {
        pen.Surface("-30,-72 -58,-60 -92,-34 -122,0 -128,20! -92,6 -56,-4 -30,-14", dyes.Linen, 10, 4, inside: () =>
            pen.Brush("-124,14 -90,-10 -44,-22", 3, Palette.Ink, .1f, .5f, .6f)
        );
        pen.Surface("-40,-96 -50,-60 -44,-14 -20,8 24,8 48,-14 56,-62 44,-104", dyes.Lining, 14, inside: () =>
            pen.Brush("0,-90 4,-40 0,4", 2.8f, dyes.Lining.Fold)
        );
        pen.Surface("-52,-66! 0,-48 56,-66! 56,-56! 0,-38 -52,-56!", dyes.Leather, 3, line: 2.4f);
        pen.Placed(0, 0, () => Hat(pen, dyes), mirrored: true);
    }

    private static void Lens(Pen pen, Dyes dyes, float x, float y, float w, float h, bool hurt)
    {
        // The ovals shrink from rim to ink to glass, so each leaves a ring of the one before: a
        // width of 16 gives 16, 11.52 and 9.6.
        pen.Surface(Shapes.Oval(x, y, w, h), dyes.Gold, 3, 2, 3);
        pen.Fill(Shapes.Oval(x, y, w * .72f, h * .74f), Palette.Ink);
        pen.Fill(Shapes.Oval(x, y, w * .6f, h * .62f), dyes.Glow.Shadow);
        if (hurt) // cracked
        {
            // The cracks scale with the lens and meet at its centre. For the lens at -6,-60 with
            // size 16 by 17, the long one runs from -14,-66.8 to -9.2,-51.5.
            pen.Line($"{x - w * .5f},{y - h * .4f}! {x},{y}! {x - w * .2f},{y + h * .5f}!", 2, SKColors.White);
            pen.Line($"{x},{y}! {x + w * .5f},{y - h * .2f}!", 2, SKColors.White);
            // A cracked lens gets no highlight.
            return;
        }
        pen.Fill(
            $"{x - w * .5f},{y + h * .1f} {x - w * .1f},{y - h * .52f} {x + w * .2f},{y - h * .48f} {x - w * .3f},{y + h * .34f}",
            dyes.Glow.Light
        );
    }

    private static void Hat(Pen pen, Dyes dyes)
    {
        Tone felt = dyes.Cloth;
        pen.Surface("-98,-78 -84,-94 -40,-102 20,-106 76,-100 104,-82 78,-74 20,-78 -40,-74 -78,-70", felt, 8, 3);
        // The crown follows the brim to hide its middle, and the band is drawn inside the crown.
        pen.Surface("-44,-90! -46,-128 -38,-156! -10,-164 24,-164 50,-154! 58,-124 58,-92! 20,-84 -14,-84", felt, 15, 4, inside: () =>
        {
            pen.Line("-50,-102 6,-94 64,-104", 13, dyes.Leather.Colour);
            pen.Brush("-46,-111 6,-103 62,-113", 2.2f, Palette.Ink);
        });
        pen.Surface("-30,-112! -14,-110! -14,-92! -30,-94!", dyes.Gold, 2, 2, 2.6f);
        // The leather patch on the gold makes the buckle look open, with the band showing through.
        pen.Fill("-25,-107! -19,-106! -19,-97! -25,-98!", dyes.Leather.Colour);
    }
}
