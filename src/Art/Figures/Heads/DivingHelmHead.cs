/*
 * Draws a copper diving helmet with a skull behind its window. Face and Nape both start with
 * Globe, then add what belongs to their side: the window in front, a grille and a hose behind.
 * Globe is not mirrored, so its side fitting and weed stay at positive x in both views. Behind the
 * glass the order runs from skull to tint, water, bubbles and glint, so the skull looks submerged.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Faces;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>A fighter's head: a diver's copper globe. He went down for a book and still has water in it.</summary>
public sealed class DivingHelmHead : Head
{
    private static readonly Tone copper = "#C27A4A",
        weed = "#4E8A5A";

    public override void Face(Pen pen, Dyes dyes, Mood mood)
    {
        Globe(pen, dyes);
        Shape window = Shapes.Oval(-16, -62, 47, 50);
        pen.Surface(window, dyes.Gold, 7, 4, 3.2f);
        Shape glass = Shapes.Oval(-17, -62, 36, 39);
        pen.Surface(glass, "#2E6F7C", 0, line: 3, inside: () =>
        {
            // The whole skull, mood included, is drawn at about two thirds of its size and moved
            // to fit the window.
            pen.Placed(-11, -30, () => SkullFace.Draw(pen, dyes, mood), .66f);
            pen.Fill(glass, SKColor.Parse("#3FA6B0"), .3f);
            pen.Fill("-60,-40! -40,-34 -20,-38 0,-32 24,-38! 24,0! -60,0!", SKColor.Parse("#2E7F9A"), .4f);
            foreach ((int x, int y, float radius) in ((int, int, float)[])[(6, -72, 3.6f), (10, -84, 2.4f), (2, -92, 1.8f)])
                pen.Line(Shapes.Oval(x, y, radius), 1.6f, Palette.Air, closed: true);
            pen.Brush("-44,-68 -40,-88 -24,-96", 6, SKColors.White.Faded(.8f), .3f, .2f);
        });
        for (int i = 0; i < 10; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 10 + .2f);
            // Ten bolts sit 36 degrees apart, midway between frame and glass: (47 + 36) / 2 = 41.5
            // across and (50 + 39) / 2 = 44.5 down. Changing either oval means changing these
            // radii.
            pen.Dot(-16 + cos * 41.5f, -62 + sin * 44.5f, 3, dyes.Gold.Fold);
        }
    }

    public override void Nape(Pen pen, Dyes dyes)
    {
        Globe(pen, dyes);
        pen.Surface(Shapes.Oval(4, -62, 24), dyes.Gold, 6, 3, 2.8f, inside: () =>
        {
            pen.Dot(4, -62, 15, copper.Fold);
            // The five bars stand 6 apart around the grille's centre, at x -8, -2, 4, 10 and 16.
            for (int i = -2; i <= 2; i++)
                pen.Line($"{4 + i * 6},-80! {4 + i * 6},-44!", 2.4f, dyes.Gold.Colour);
        });
        pen.Surface(Shapes.Tube("30,-40 54,-20 56,10 40,34", 13, 13, 13, 12), dyes.Leather, 5, 2);
    }

    private static void Globe(Pen pen, Dyes dyes)
    {
        pen.Surface("-12,-138! -8,-158! 20,-160! 26,-138!", dyes.Gold, 5, 3);
        pen.Surface("-26,-156! 36,-162! 38,-172! -24,-168!", dyes.Gold, 3, 2);
        // The copper follows the top fitting, so it covers the base of it.
        pen.Surface("-66,-64 -58,-106 -28,-136 8,-142 44,-130 68,-98 74,-58 62,-16 40,2 -30,4 -56,-20", copper, 18, 6, inside: () =>
        {
            pen.Brush("30,-134 56,-90 54,-16", 3, copper.Fold);
            foreach ((int x, int y) in ((int, int)[])[(48, -104), (58, -76), (58, -46), (50, -18)])
                pen.Dot(x, y, 3.4f, copper.Fold);
        });
        pen.Surface("-58,-12! 0,4 66,-14! 76,6! 40,22 -4,26 -50,18 -68,8!", dyes.Gold, 7, 4, inside: () =>
        {
            foreach (int x in (int[])[-48, -24, 2, 28, 54])
                pen.Dot(x, 10 + 4 - Math.Abs(x) * .1f, 3.4f, dyes.Gold.Fold);
        });
        pen.Surface("56,-88! 72,-96! 80,-76! 74,-56! 60,-60!", dyes.Gold, 4, 3);
        // The weed is brushed twice along one path, first in ink, which leaves a rim of 1.3 on
        // either side.
        pen.Brush("60,-118 72,-100 66,-84 76,-70", 6, Palette.Ink, .8f, .2f);
        pen.Brush("60,-118 72,-100 66,-84 76,-70", 3.4f, weed.Colour, .8f, .2f);
    }
}
