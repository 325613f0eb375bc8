/*
 * Paints a head in an oversized helmet with the visor raised, from the front in Face and from
 * behind in Nape. Both share the Visor helper, but the layers differ: in front the visor lies over
 * the helmet, from behind the helmet lies over the visor. A gold rivet comes last in either view
 * to mark the hinge. Steel, hair, skin and gold come from Dyes, and the face settings are fixed.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Faces;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>A fighter's head: somebody else's helmet, two sizes too large, with the visor up to see at least a little.</summary>
public sealed class LooseHelmHead : Head
{
    private static readonly HumanFace face = new()
    {
        Jaw = Jaw.Soft,
        Mouth = Mouth.Gape,
        Freckled = true,
        Iris = SKColor.Parse("#4F86B5"),
        Low = .05f,
        Shaded = -66,
    };

    public override void Face(Pen pen, Dyes dyes, Mood mood)
    {
        Tone steel = dyes.Steel;
        // The inner wall of the helmet, in the darker steel, shows behind the cheek because the
        // face is painted over it.
        pen.Surface("24,-90 62,-80 72,-40 62,4 40,18! 28,-8 30,-50", steel.Fold, 8);
        face.Draw(pen, dyes, mood);
        // Two tufts of hair fall over the brow. They come before the helmet so that its edge at y
        // -74 to -76 covers their roots.
        pen.Brush("-40,-76 -30,-66 -22,-76", 7, dyes.Hair.Colour, .4f, .2f);
        pen.Brush("-24,-78 -10,-64 0,-78", 8, dyes.Hair.Colour, .4f, .2f);
        // The outline goes over the skull, down the cheek guard to 54,22 and back along the
        // opening, which leaves the face free.
        pen.Surface(
            "-60,-70! -68,-112 -46,-148 2,-164 50,-150 78,-112 80,-60 72,-8 54,22! 38,14! 42,-26 40,-62! 4,-74 -34,-76",
            steel,
            15,
            6,
            inside: () =>
            {
                pen.Brush("-6,-164 -24,-120 -26,-80", 3.4f, steel.Fold, .5f, .5f);
                pen.Brush("64,-100 68,-56 56,-8", 3, steel.Fold);
                pen.Line("38,12! 56,20!", 7, dyes.Gold.Colour);
            }
        );
        Visor(pen, dyes);
        pen.Surface(Shapes.Oval(48, -94, 10, 10), dyes.Gold, 4, 3);
    }

    public override void Nape(Pen pen, Dyes dyes)
    {
        Tone steel = dyes.Steel;
        // The cheek is built here from skin, shadow and a tuft of hair instead of through
        // SideFace. The helmet drawn later covers its right part.
        pen.Surface("-50,-80! -70,-74 -76,-52 -78,-40 -70,-22 -54,-8!", dyes.Skin, 0, inside: () =>
            pen.Fill("-40,-90! -66,-76 -64,-40 -56,0! -40,0!", dyes.Skin.Shadow)
        );
        pen.Brush("-80,-56 -74,-59 -68,-57", 3.4f, Palette.Ink, .7f, .2f, .3f);
        pen.Surface("-64,-96! -80,-92 -82,-76! -72,-82 -66,-70!", dyes.Hair, 3, line: 2.4f);
        // Not mirrored, since the visor juts out to the left in this view as well. The helmet
        // follows and hides the part right of about x -74.
        Visor(pen, dyes);
        pen.Surface(
            "-50,18! -62,-16 -66,-66 -74,-112 -48,-150 0,-164 48,-150 72,-112 74,-56 66,-8! 76,18! 20,32 -20,30",
            steel,
            18,
            6,
            inside: () =>
            {
                pen.Brush("0,-164 10,-110 6,-62", 3.4f, steel.Fold, .5f, .5f);
                // Three overlapping neck plates, 24 units apart. Under each dark seam runs a light
                // one 5 units lower: for y -52 the seam passes -56, -38 and -58, the light -51,
                // -33 and -53.
                foreach (int y in (int[])[-52, -28, -4])
                {
                    pen.Brush($"-70,{y - 4} 0,{y + 14} 76,{y - 6}", 3.2f, Palette.Ink, .6f, .6f);
                    pen.Brush($"-70,{y + 1} 0,{y + 19} 76,{y - 1}", 2.6f, steel.Light, .6f, .6f);
                    pen.Dot(-40, y + 14, 2.8f, steel.Fold);
                    pen.Dot(50, y + 10, 2.8f, steel.Fold);
                }
                pen.Fill("16,-128! 44,-122! 40,-96! 14,-100!", steel.Shadow); // a patch, as on trousers
                // Uses the same four corners as the fill, closed into a ring; the four dots then
                // sit just inside those corners.
                pen.Line("16,-128! 44,-122! 40,-96! 14,-100!", 2.4f, Palette.Ink, closed: true);
                foreach ((int x, int y) in ((int, int)[])[(21, -122), (39, -118), (19, -105), (35, -101)])
                    pen.Dot(x, y, 2.2f, Palette.Ink);
            }
        );
        pen.Surface(Shapes.Oval(-52, -94, 10, 10), dyes.Gold, 4, 3);
    }

    /// <summary>
    /// The wide end near x 48 is the hinge, where Face sets its rivet at 48,-94. From there the
    /// plate rises to its tip at -122,-174.
    /// </summary>
    private static void Visor(Pen pen, Dyes dyes) =>
        pen.Surface(
            "48,-106! 20,-132 -30,-152 -88,-172 -122,-174! -110,-142 -76,-108 -36,-88 10,-84 46,-84!",
            dyes.Steel,
            11,
            5,
            inside: () =>
            {
                pen.Line("-92,-152 -64,-132 -34,-116", 6.5f, Palette.Ink);
                foreach ((int x, int y) in ((int, int)[])[(-72, -118), (-54, -108), (-34, -99)])
                    pen.Dot(x, y, 3.4f, Palette.Ink);
            }
        );
}
