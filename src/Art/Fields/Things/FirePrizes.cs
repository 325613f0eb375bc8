/*
 * Paints the props and prizes of a burning battlefield, one method to a picture, from fixed
 * coordinates around 0,0 with y growing downwards. Nothing is kept between calls: a method gets a
 * pen and the land's palette and lays down shapes from back to front, so the order of statements
 * decides what hides what. Raised things are drawn in Inked groups and the panes that mark a cell
 * in Flat. Ward and Basket finish with Hearths.Strengthens, which adds the sign and its arrow,
 * while Cloth serves the deck chair alone.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Chapters.Landmarks;
using Viruzurive.Art.City;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Fields.Effects;
using Viruzurive.Art.Icons;

namespace Viruzurive.Art.Fields.Things;

/// <summary>Things that a single battlefield of the burning land has, and the prizes there that both sides want.</summary>
internal static class FirePrizes
{
    /// <summary>
    /// Shared by the vine posts, the tub, the chair legs, the board under the ham and the bench, so
    /// a change of these colours shows in five pictures.
    /// </summary>
    private static readonly Tone wood = new("#A8745A", "#6E4650", "#D8A680", "#432C3C");
    private static readonly Tone vine = new("#93A05A", "#5C6650", "#CDD488", "#46503E");
    private static readonly SKColor gold = SKColor.Parse("#FFD25A"),
        glow = SKColor.Parse("#FF9A4A");

    /// <summary>A row of vines that thrive on ash. Their grapes glow.</summary>
    public static void Vines(Pen pen, LandPalette land)
    {
        pen.Inked(ink =>
        {
            // The posts come before the foliage, which therefore hides their middles. Each is 8
            // wide around its x and runs from y -58 down to 16.
            foreach (float x in (float[])[-34, 34])
                ink.Surface(Shapes.Box(x - 4, -58, 8, 74, 2), wood, 2, 1, 1.5f);
            ink.Surface(
                "-60,4 -62,-20 -46,-40 -24,-38 -8,-50 14,-44 32,-50 54,-36 62,-12 54,8 30,14 4,8 -22,18 -44,14",
                vine,
                10,
                4,
                2,
                inside: () => ink.Strokes(3, vine.Fold, "-48,-8 -30,-18 -14,-10", "-4,-24 14,-30 28,-20", "18,0 36,-8 50,0")
            );
        });
        // The fixed seed gives the same leaves at each drawing. A leaf takes its x, its y and then
        // its turn from this sequence, so one more draw in between would shift the leaves after
        // it.
        Random chance = new(7);
        for (int i = 0; i < 26; i++)
        {
            (float x, float y) = (chance.Between(-54, 54), chance.Between(-42, 6));
            // The leaf is turned while it still lies around 0,0 and moved afterwards; the other
            // way round, the turn would swing it away from x, y.
            Shape leaf = ((Shape)"0,-10! 4,-5 10,-4! 7,2 8,8! 0,6 -8,8! -7,2 -10,-4! -4,-5").Turned(chance.Between(-40, 40)).Moved(x, y);
            // The outline goes under the fill, so only its outer half stays visible as a thin rim.
            pen.Line(leaf, 2.6f, vine.Fold, closed: true);
            // The three shades take turns by index, which spreads them evenly over the bush: of 26
            // leaves 9 are light, 9 plain and 8 dark.
            pen.Fill(
                leaf,
                i % 3 == 0 ? vine.Light
                    : i % 3 == 1 ? vine.Colour
                    : vine.Shadow
            );
        }
        // Bunches follow the leaves so that no leaf covers a grape. The light sits 6 below the
        // bunch's own point because the grapes hang from 0 to 14 below it.
        foreach ((float x, float y) in ((float, float)[])[(-36, -12), (-2, -20), (32, -14), (14, 2)])
        {
            pen.Glow(x, y + 6, 22, 22, glow, .6f);
            foreach ((float dx, float dy) in ((float, float)[])[(-5, 0), (5, 0), (0, 2), (-3, 8), (4, 8), (0, 14)])
            {
                // A grape is finished before the next begins. Its ink is 1.4 wider than its
                // colour, so a later grape cuts a dark edge into the neighbour that it overlaps.
                pen.Dot(x + dx, y + dy, 5.4f, Palette.Ink);
                pen.Dot(x + dx, y + dy, 4, glow);
                pen.Dot(x + dx - 1, y + dy - 1.4f, 1.6f, gold);
            }
        }
        Plants.Seat(pen, land, 5, .9f, (-40, 22), (36, 20));
    }

    /// <summary>A tub of the good year. Whatever grows in this ground is in it.</summary>
    public static void Vintage(Pen pen, LandPalette land)
    {
        pen.Glow(0, 0, 96, 60, SKColor.Parse("#D8F0A0"), .45f, .3f);
        pen.Inked(ink =>
        {
            ink.Surface("-60,-8! -54,18 -28,34 4,38 36,31 55,16 60,-8!", wood, 8, 4, 2, inside: () =>
            {
                ink.Strokes(2.4f, wood.Fold, "-40,4 -38,20 -34,30", "-14,12 -13,26 -12,36", "14,13 14,26 13,36", "40,4 38,18 34,28");
                ink.Brush("-58,6 -30,24 4,28 38,22 58,6", 5, SKColor.Parse("#8A93A8"), .02f, .02f);
            });
            // The oval's middle is at y -8 and it reaches 60 to each side, just where the staves
            // end, so it closes the top of the tub. Change both together.
            ink.Surface(Shapes.Oval(0, -8, 60, 30), wood.Light, 3, 2, 1.8f);
        });
        pen.Fill(Shapes.Oval(0, -6, 51, 24), SKColor.Parse("#5A2244"));
        // Smaller than the dark oval and shifted, so that the dark one shows unevenly: 9 at the
        // top and 8 at the right, but only 1 at the bottom. That makes the wine lie below the rim.
        pen.Fill(Shapes.Oval(-3, -2, 46, 19), SKColor.Parse("#8C3458"));
        pen.Brush("-34,-6 -14,-15 12,-15", 3.4f, SKColor.Parse("#E08A9A"), .3f, .4f);
        pen.Placed(0, -14, () => ElementIcons.Earth(pen), .96f);
    }

    /// <summary>The deck chair of somebody who takes the waters and means to stay. Spells fly over it.</summary>
    public static void DeckChair(Pen pen, LandPalette land)
    {
        pen.Inked(ink =>
        {
            // Wraps the ink pen of this group, so the figure joins the same drawing and, being
            // called last, sits on the cloth.
            BuildingPen hand = new(ink, Palette.Ink, 3);
            foreach (Shape leg in (Shape[])["-34,20! 34,-34!", "-2,30! 56,-14!", "30,-30! 44,16!"])
            {
                // Ink 10 wide under wood 6 wide leaves a rim of 2 on both sides. Since each leg is
                // completed in turn, a later one passes in front where they cross.
                ink.Line(leg, 10, Palette.Ink);
                ink.Line(leg, 6, wood.Colour);
            }
            // The back leans away, the seat comes towards whoever looks.
            Cloth(ink, new(10, -88), new(58, -70), new(30, -8), new(-20, -24), 5);
            // The seat begins with the two corners where the back ends, (-20,-24) and (30,-8).
            // Move them in both calls, or a gap opens at the fold.
            Cloth(ink, new(-20, -24), new(30, -8), new(0, 22), new(-46, 6), 5);
            hand.Skeleton(10, -6, 1.2f, SKColor.Parse("#E8C46A"), sits: true);
        });
        Plants.Seat(pen, land, 4, .9f, (-30, 26), (40, 20));
    }

    /// <summary>A clean sheet between the mud baths. Healing from here does more.</summary>
    public static void Ward(Pen pen, LandPalette land)
    {
        pen.Flat(() =>
        {
            pen.Pane(-50, -50, gold, .34f, gold, 1, 3.4f);
            // Two larger on each side than the sheet above it, which leaves a thin ink border.
            pen.Fill(Shapes.Box(-39, -39, 78, 78, 8), Palette.Ink);
            pen.Fill(Shapes.Box(-37, -37, 74, 74, 6), SKColor.Parse("#DCEAE6"));
            // The blanket ends at y 37, level with the sheet's lower edge (-37 + 74), and the
            // frame drawn next stops at 15, before the blanket begins.
            pen.Fill(Shapes.Box(-37, 20, 74, 17, 4), SKColor.Parse("#7CB4B0"));
            pen.Line(Shapes.Box(-31, -31, 62, 46, 4), 2, SKColor.Parse("#A8C8C4"), closed: true);
        });
        pen.Placed(0, -2, () => Hearths.Strengthens(pen, PeopleIcons.DrawHealer));
    }

    /// <summary>The second prize is a ham. Nobody remembers the first.</summary>
    public static void Ham(Pen pen, LandPalette land)
    {
        pen.Glow(0, 0, 100, 62, SKColor.Parse("#FFE2B0"), .6f, .3f);
        pen.Inked(ink =>
        {
            ink.Surface(Shapes.Oval(0, 8, 64, 40), wood, 4, 2, 1.8f);
            // The same oval as the board, 8 higher, so that the wood shows only as a rim below the
            // plate.
            ink.Surface(Shapes.Oval(0, 0, 64, 40), "#D8D4E0", 4, 2, 1.8f);
        });
        pen.Line(Shapes.Oval(0, 0, 52, 31), 2.4f, SKColor.Parse("#9A92AE"), closed: true);
        Shape ham = "-40,-6 -36,-34 -10,-50 18,-42 34,-22 36,0 14,14 -18,12";
        pen.Inked(ink =>
        {
            // The bone precedes the meat, which covers its near end at (26,-8). The two knobs
            // follow the shaft to hide its far end.
            ink.Surface(Shapes.Tube("26,-8! 52,-20!", 10, 9, 8), Palette.Cream, 2, 1, 1.6f);
            ink.Surface(Shapes.Oval(56, -24, 8), Palette.Cream, 2, 1, 1.6f);
            ink.Surface(Shapes.Oval(58, -14, 7), Palette.Cream, 2, 1, 1.6f);
            ink.Surface(ham, "#CF6A58", 9, 4, 2, inside: () =>
            {
                ink.Strokes(
                    3,
                    SKColor.Parse("#8C3A40"),
                    "-28,-30 -6,-12 10,10",
                    "-10,-44 12,-24 28,0",
                    "-34,-2 -8,-20 14,-42",
                    "-14,10 10,-10 30,-26"
                );
                ink.Brush("-32,-22 -18,-38 2,-42", 5, SKColor.Parse("#F8C0A0"), .3f, .4f);
            });
        });
        foreach ((float x, float y, float size) in ((float, float, float)[])[(-50, -30, .8f), (10, -66, 1.1f), (48, -48, .7f)])
            pen.Placed(x, y, () => HealingEffects.Cross(pen), size);
    }

    /// <summary>A bench with two who have sat here since the last prize-giving.</summary>
    public static void Audience(Pen pen, LandPalette land)
    {
        pen.Inked(ink =>
        {
            BuildingPen hand = new(ink, Palette.Ink, 5);
            ink.Surface("-62,-4! -48,-16! 60,-16! 52,0! 52,20! -62,20!", wood, 6, 3, 2);
            hand.Skeleton(-28, 4, 1.16f, SKColor.Parse("#B3423A"), sits: true);
            hand.Skeleton(24, 4, 1.06f, SKColor.Parse("#5E7FB0"), sits: true);
            // The front board follows the sitters and covers the lower part of both, so they sit
            // in the bench and not on the picture of it.
            ink.Surface("-64,-2! 56,-2! 54,16! -62,16!", wood, 5, 3, 2, inside: () => ink.Strokes(2.4f, wood.Fold, "-54,7 0,9 48,6"));
        });
        Plants.Seat(pen, land, 6, .9f, (-44, 26), (40, 24));
    }

    /// <summary>A balloonist's spare basket. From its rim one sees far enough to aim well.</summary>
    public static void Basket(Pen pen, LandPalette land)
    {
        pen.Flat(() => pen.Pane(-50, -50, gold, .34f, gold, 1, 3.4f));
        Tone wicker = new("#C08E54", "#85563A", "#EBC488", "#5A3A30");
        Shape rim = Shapes.Angular(Grid.Paper(-.37f, -.37f), Grid.Paper(.37f, -.37f), Grid.Paper(.37f, .37f), Grid.Paper(-.37f, .37f));
        pen.Inked(
            ink =>
            {
                // The rim's own outline, 9 lower and darker, goes first; what the rim leaves
                // uncovered becomes the basket's side.
                ink.Surface(rim.Moved(0, 9), wicker.Towards(wicker.Shadow, .6f), 0, line: 1.6f);
                ink.Surface(rim, wicker, 4, 2, 1.8f);
            },
            2.4f
        );
        pen.Fill(rim.Scaled(.8f), wicker.Shadow);
        // Each pass lays one strand in each direction, at -.24, -.12, 0, .12 and .24. They reach
        // .3, just past the dark floor, whose edge is at .37 * .8 = .296.
        for (int i = -2; i <= 2; i++)
        {
            pen.Line(Shapes.Angular(Grid.Paper(i * .12f, -.3f), Grid.Paper(i * .12f, .3f)), 3, wicker.Colour);
            pen.Line(Shapes.Angular(Grid.Paper(-.3f, i * .12f), Grid.Paper(.3f, i * .12f)), 1.6f, wicker.Fold);
        }
        pen.Placed(0, -2, () => Hearths.Strengthens(pen, StatIcons.DrawRange));
    }

    /// <summary>
    /// Paints a four-cornered cloth with coloured stripes from its upper to its lower edge. The
    /// corners must come in order around the cloth, or the outline crosses itself.
    /// </summary>
    private static void Cloth(Pen ink, Vector2 left, Vector2 right, Vector2 lowerRight, Vector2 lowerLeft, int stripes)
    {
        ink.Surface(Shapes.Angular(left, right, lowerRight, lowerLeft), Palette.Cream, 0, line: 2);
        // Only even bands are coloured and the cream shows between them. With 5 stripes they cover
        // 0 to .2, .4 to .6 and .8 to 1, so an odd count gives colour at both sides.
        for (int i = 0; i < stripes; i += 2)
        {
            (float from, float to) = ((float)i / stripes, (i + 1f) / stripes);
            // Both edges are divided by the same fractions, so stripes narrow or slant with the
            // cloth. The lower pair is taken backwards to keep the outline going round.
            ink.Fill(
                Shapes.Angular(
                    Vector2.Lerp(left, right, from),
                    Vector2.Lerp(left, right, to),
                    Vector2.Lerp(lowerLeft, lowerRight, to),
                    Vector2.Lerp(lowerLeft, lowerRight, from)
                ),
                SKColor.Parse("#3E8C94")
            );
        }
    }
}
