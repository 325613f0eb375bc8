using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Icons;

namespace Viruzurive.Art.Fields.Things;

/// <summary>Things that a single battlefield of the frozen land has, and the prizes there that both sides want.</summary>
internal static class FrostPrizes
{
    private static readonly Tone bark = new("#8A6A62", "#5E4654", "#B8968A", "#3E2E40");
    private static readonly Tone cut = new("#E0C296", "#B08E76", "#FFF0CC", "#7E5C50");
    private static readonly SKColor snow = SKColor.Parse("#F4F8FF");

    /// <summary>Firewood for a winter that nobody wants to begin.</summary>
    public static void Woodpile(Pen pen, LandPalette land)
    {
        pen.Inked(ink =>
        {
            foreach ((float x, float y) in ((float, float)[])[(-44, 8), (-14, 16), (-32, -18), (-2, -10), (-20, -44)])
            {
                Shape log = ((Shape)"-2,-15! 54,-37! 62,-12! 2,15!").Moved(x, y);
                ink.Surface(log, bark, 6, 3, 1.8f, inside: () => ink.Crescent(log, 2, 8, snow));
                ink.Surface(Shapes.Oval(x, y, 12, 15), cut, 3, 2, 1.6f);
                ink.Line(Shapes.Oval(x, y, 6, 8), 1.6f, cut.Fold, closed: true);
            }
        });
        pen.Inked(ink => ink.Surface("-28,-54 -6,-70 26,-84 40,-76 38,-66! 10,-58 -8,-50! -20,-50", snow, 4, 2, 1.4f), 2);
        Plants.Seat(pen, land, 4, .9f, (-50, 26), (-6, 36), (44, 18));
    }

    /// <summary>An axe that has never hit anything but wood. Whoever stands on its cell hits neighbours harder.</summary>
    public static void Axe(Pen pen, LandPalette land)
    {
        pen.Flat(() => pen.Pane(-50, -50, SKColor.Parse("#FFD25A"), .34f, SKColor.Parse("#FFD25A"), 1, 3.4f));
        pen.Inked(ink =>
        {
            ink.Surface("-52,-6! -50,14 -26,30 4,33 34,26 50,10 52,-6!", bark, 7, 3, 1.8f, inside: () =>
                ink.Strokes(2.6f, bark.Fold, "-34,8 -33,18 -30,24", "-8,16 -7,24 -6,30", "22,12 23,20 22,26")
            );
            ink.Surface(Shapes.Oval(0, -8, 52, 25), cut, 4, 2, 1.8f, inside: () =>
            {
                ink.Line(Shapes.Oval(0, -8, 38, 17), 2, cut.Shadow, closed: true);
                ink.Line(Shapes.Oval(0, -8, 24, 10), 2, cut.Shadow, closed: true);
            });
        });
        pen.Inked(ink =>
        {
            ink.Surface(Shapes.Tube("-28,-16! 14,-62!", 8, 7, 8), "#C08E5C", 2, 1, 1.6f);
            ink.Surface("-40,-8! -48,-26 -36,-40! -16,-28! -22,-14!", "#C6D2E2", 4, 3, 1.8f);
        });
        pen.Fill(Shapes.Star(-44, -38, 4, 12, 3), SKColors.White);
        pen.Placed(24, -4, () => Hearths.Strengthens(pen, StatIcons.DrawAttack), .74f);
    }

    /// <summary>The end of a bell rope. Whoever pulls it gets all the air that the bell moves.</summary>
    public static void BellRope(Pen pen, LandPalette land)
    {
        Hearths.Shrine(SKColor.Parse("#6FB49C"), _ => { })(pen, land);
        foreach ((Shape coil, float width) in ((Shape, float)[])[(Shapes.Oval(0, -2, 40, 23), 9), (Shapes.Oval(2, -6, 27, 15), 8)])
        {
            pen.Line(coil, width + 4, Palette.Ink, closed: true);
            pen.Line(coil, width, SKColor.Parse("#D8A860"), closed: true);
            pen.Line(coil.Moved(-1, -1.5f), width * .35f, SKColor.Parse("#FFE2A8"), closed: true);
        }
        pen.Placed(0, -12, () => ElementIcons.Air(pen), .92f);
    }
}
