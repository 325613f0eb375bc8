/*
 * Draws a pointed hood that hides the whole head, so no face is drawn under it. In front, Opening
 * paints two patches of skin on the cloth and the eyes go on top of them; from behind, one opening
 * shows from the side, next to a mended seam. A sunflower finishes both views, and mood reaches
 * nothing but the eyes.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>A fighter's head: the black hood of the trade, and a sunflower from the garden behind the scaffold.</summary>
public sealed class HangmanHoodHead : Head
{
    private static readonly SKColor iris = SKColor.Parse("#6FA0B8");

    public override void Face(Pen pen, Dyes dyes, Mood mood)
    {
        Tone cloth = dyes.Cloth;
        pen.Surface(
            "-46,-90 -52,-62 -58,-40 -56,-10 -72,22! -40,36 -4,30 34,36 74,18! 56,-14 60,-60 52,-104 34,-138 20,-172! -6,-150 -34,-122",
            cloth,
            15,
            6,
            inside: () =>
            {
                pen.Strokes(3, cloth.Fold, "16,-160 6,-128 -8,-100", "44,-100 48,-50 36,16", "-48,-18 -30,-8 -10,-12", "24,-20 18,4 24,26");
                Opening(pen, dyes, -33, -55, 13, 13);
                Opening(pen, dyes, 4, -54, 18, 15);
            }
        );
        // The eyes must come after the hood and sit in its openings, which are centred at x -33
        // and 4 as well. Move them together.
        pen.Eyes(-33, 4, -54, 11.5f, 9.5f, iris, mood, 3, .1f);
        Sunflower(pen, 46, -92);
    }

    public override void Nape(Pen pen, Dyes dyes)
    {
        Tone cloth = dyes.Cloth;
        pen.Surface(
            "-50,-100 -62,-74 -60,-58 -68,-42 -62,-14 -78,18! -36,36 0,32 38,36 74,20! 56,-14 60,-60 54,-104 48,-128 66,-160! 30,-158 -8,-146",
            cloth,
            17,
            6,
            inside: () =>
            {
                pen.Strokes(
                    3,
                    cloth.Fold,
                    "52,-154 20,-130 14,-84",
                    "40,-100 44,-50 40,20",
                    "-6,-120 -14,-60 -10,20",
                    "16,-60 18,-20 12,26"
                );
                // The same hole seen from the side: a dark shape, then a smaller one of skin that
                // leaves a dark rim.
                pen.Fill("-72,-66! -52,-66 -44,-56 -52,-46 -72,-46!", Palette.Ink);
                pen.Fill("-72,-62! -58,-62 -50,-56 -56,-50 -72,-50!", dyes.Skin.Shadow);
                // Nine stitches, from y -110 to 18, each crossing the seam at x -25 that is drawn
                // after them.
                for (int y = -110; y < 20; y += 16)
                    pen.Line($"-30,{y}! -20,{y + 5}!", 3, cloth.Light); // mended, by a steady hand
                pen.Line("-25,-120 -25,24", 2.2f, cloth.Fold);
            }
        );
        // The flower changes sides, since the head is now seen from behind.
        Sunflower(pen, -28, -100);
    }

    private static void Opening(Pen pen, Dyes dyes, float x, float y, float w, float h)
    {
        pen.Fill(Shapes.Oval(x, y, w + 3, h + 3), Palette.Ink);
        pen.Fill(Shapes.Oval(x, y, w, h), dyes.Skin.Colour);
        // The shadow of the brow is built around 0,0 and then moved to the opening. For w 18 and h
        // 15 its lower edge runs from -18,-3 through 0,-7.5 to 18,-3.
        pen.Fill(((Shape)$"{-w},{-h * .2f} 0,{-h * .5f} {w},{-h * .2f} {w * .7f},{-h} {-w * .7f},{-h}").Moved(x, y), dyes.Skin.Shadow);
    }

    private static void Sunflower(Pen pen, float x, float y)
    {
        pen.Surface(Shapes.Star(x, y, 13, 27, 17), "#F4BE3A", 5, 3);
        pen.Surface(Shapes.Oval(x, y, 11, 11), "#6B4028", 4, line: 2.2f);
    }
}
