/*
 * Paints a bearded head in a horned helmet, from the front in Face and from behind in Nape. Both
 * build the picture from back to front, so the order of calls decides what covers what. They share
 * the Horn helper, which draws one horn about its own origin and lets Pen.Placed set it on the
 * left or the right. The horn colour and the face settings are fixed for the class, while hair,
 * steel and gold come from Dyes.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Faces;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>A fighter's head: ox horns and a plaited beard: the last thing that many border towns remember.</summary>
public sealed class HornedHelmHead : Head
{
    private static readonly Tone horn = "#EADBB8";
    private static readonly HumanFace face = new()
    {
        Jaw = Jaw.Broad,
        Mouth = Mouth.Hidden,
        Iris = SKColor.Parse("#4A8FA0"),
        Frowns = true,
        BrowWidth = 9,
        Low = .2f,
        Shaded = -68,
    };

    public override void Face(Pen pen, Dyes dyes, Mood mood)
    {
        Tone hair = dyes.Hair;
        // This horn goes in before the helmet, which then hides its root. The other one is drawn
        // at the very end of the method and lies over the steel.
        Horn(pen, -44, -104, mirrored: false);
        pen.Surface("24,-90 56,-80 64,-40 58,0 46,18! 34,-8 30,-50", hair, 8);
        face.Draw(pen, dyes, mood);
        pen.Surface(
            "-50,-40 -34,-30 -18,-34 -4,-32 14,-34 40,-46! 50,-14 42,22 24,46! 16,34 6,66! -6,40 -18,62! -28,34 -42,44! -50,12 -54,-14",
            hair,
            11,
            3,
            inside: () =>
            {
                pen.Strokes(3, hair.Fold, "-38,-16 -40,10 -36,34", "-20,-14 -20,20 -16,48", "4,-16 6,18 6,52", "26,-24 28,2 24,34");
            }
        );
        pen.Surface("-26,-34 -10,-36 6,-28 26,-16 42,-18! 32,2 10,4 -8,-8 -22,-16 -32,-8 -48,0 -60,-4! -50,-18 -38,-28", hair, 5, 2, 2.8f);
        // The face settings hide the mouth under the beard, so an open mouth is added by hand. It
        // has to come after beard and moustache, or they would paint over it.
        if (mood.OpensMouth())
            pen.Dot(-16, -6, 8, Palette.Ink, 6);
        // Gold clasps near the two tips of the beard at 6,66 and -18,62. The corners are offsets
        // from the centre: for 6,50 they are -1,45, then 13,44, then 12,55 and 0,56.
        foreach ((int x, int y) in ((int, int)[])[(6, 50), (-17, 46)])
            pen.Surface($"{x - 7},{y - 5}! {x + 7},{y - 6}! {x + 6},{y + 5}! {x - 6},{y + 6}!", dyes.Gold, 2, line: 2.2f);
        pen.Surface(
            "-56,-72! -58,-106 -36,-134 2,-144 40,-134 62,-104 62,-66! 50,-32! 36,-50! 28,-74 2,-80! -10,-46! -22,-78 -42,-74",
            dyes.Steel,
            13,
            5,
            inside: () =>
            {
                pen.Line("-60,-78 -20,-90 22,-86 66,-72", 10, dyes.Gold.Colour);
                // Repeats the points of the gold band 6 units higher. The band is 10 wide, so the
                // ink falls along its upper edge; move both together.
                pen.Brush("-60,-84 -20,-96 22,-92 66,-78", 2.2f, Palette.Ink);
                pen.Line("-2,-146 -10,-120 -12,-92", 9, dyes.Gold.Colour);
            }
        );
        Horn(pen, 52, -102, mirrored: true);
    }

    public override void Nape(Pen pen, Dyes dyes)
    {
        pen.Surface("-44,-80 -56,-40 -52,4! -36,-6 -26,18! -8,0 6,20! 20,0 36,16! 42,-6 58,2! 62,-40 48,-80", dyes.Hair, 12, inside: () =>
            pen.Strokes(3, dyes.Hair.Fold, "4,-50 0,-20 4,8", "26,-50 32,-24 28,4", "44,-50 52,-26 48,-6")
        );
        SideFace.Draw(pen, dyes, isBearded: true);
        pen.Surface("-58,-64! -60,-104 -36,-134 2,-144 40,-134 62,-104 62,-54! 22,-46 -20,-50", dyes.Steel, 15, 5, inside: () =>
        {
            pen.Line("-62,-70 0,-54 66,-62", 10, dyes.Gold.Colour);
            pen.Brush("-62,-77 0,-61 66,-69", 2.2f, Palette.Ink);
            pen.Line("2,-148 4,-110 2,-62", 9, dyes.Gold.Colour);
        });
        SideFace.Strap(pen, dyes);
        // From behind, both horns come after the helmet and the strap, so neither root is covered
        // by steel.
        Horn(pen, -52, -102, mirrored: false);
        Horn(pen, 54, -102, mirrored: true);
    }

    /// <summary>
    /// The horn grows from 0,0 towards negative x, and mirroring turns it to the other side. Placed
    /// at -44,-104 its tip at -36,-78 lands near -80,-182; mirrored at 52,-102 it lands near
    /// 88,-180.
    /// </summary>
    private static void Horn(Pen pen, float x, float y, bool mirrored) =>
        pen.Placed(
            x,
            y,
            () =>
            {
                // Five thicknesses go with the five points of the path, falling from 30 at the
                // root to 2 at the tip. Keep the two lists equally long when changing the curve.
                pen.Surface(Shapes.Tube("6,4 -24,6 -46,-14 -50,-48 -36,-78", 30, 27, 21, 13, 2), horn, 8, 4, inside: () =>
                {
                    foreach (Shape ring in (Shape[])["-14,-14 -10,6 -14,24", "-28,-12 -26,6 -34,20", "-38,-26 -44,-8 -56,-2"])
                        pen.Brush(ring, 2.6f, horn.Fold, .4f, .4f);
                });
                // The brass collar sits around the origin and comes last to cover the blunt start
                // of the tube.
                pen.Surface("-6,-14! 10,-16! 12,16! -6,18!", Palette.Brass, 4, 2);
            },
            mirrored: mirrored
        );
}
