/*
 * Paints the departure as a view out through an arch, from the farthest hill to the stone around
 * the viewer. Country lays the sky, four ridges with their guards and the meadow, and Road runs
 * over that. The three fighters are placed from far to near, seen from behind. Gate comes after
 * them and frames the scene, because its outline leaves the passage open, and Daylight closes the
 * page.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Fields;
using Viruzurive.Art.Figures;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Comics.OldInvoices;

/// <summary>A page of a story: three fighters set out from the gate. On every hill somebody stands with a spear.</summary>
internal static class GatePage
{
    private static readonly Tone stone = new("#6E5A70", "#3E2C4C", "#B79A96", "#33223F");

    public static void Draw(Pen pen, FighterBook cast)
    {
        Country(pen);
        Road(pen);
        // These two stand higher on the page than Wren and are smaller, so they are drawn before
        // her and she may overlap them.
        foreach (
            (string name, float x, float y, float size) in ((string, float, float, float)[])
                [("aldous", 540, 548, .84f), ("iriam", 842, 552, .82f)]
        )
        {
            pen.GroundShadow(x, y, .9f);
            pen.Actor(cast, name, x, y, size, FigureSide.Back);
        }
        pen.GroundShadow(690, 584, 1);
        pen.Actor(cast, "wren", 690, 584, .95f, FigureSide.Back);
        // The fighters show their backs, so the bag goes on after Wren and lies over her. It hangs
        // 70 above the spot where she stands and has to move with her.
        pen.Placed(708, 514, () => pen.Bag(.95f), .6f, -5);
        Gate(pen);
        pen.Daylight(1.1f, .9f);
    }

    private static void Country(Pen pen)
    {
        Landscape land = Landscapes.Get("plain");
        pen.Gradient(
            Shapes.Box(0, 0, StoryPages.Width, StoryPages.Height),
            new(0, 0),
            new(0, 360),
            SKColor.Parse("#8FB6BE"),
            SKColor.Parse("#F6DDA6"),
            SKColor.Parse("#FBE9BC")
        );
        pen.Glow(420, 120, 420, 330, SKColor.Parse("#FFF6D0"), .95f, .08f);
        Random chance = new(9);
        // A ridge, the ground under it and its guards are finished before the next, nearer ridge,
        // which can then cover their feet. Sizes grow with nearness from .34 to .84.
        foreach (
            (int ridge, float y, float size) in ((int, float, float)[])[(0, 150, .34f), (1, 196, .46f), (2, 252, .62f), (3, 316, .84f)]
        )
        {
            pen.Placed(-230 - ridge * 30, y - Ridges.Crest, () => Ridges.Draw(pen, land, ridge));
            // Fills the page below the ridge drawing in the colour of its foot, so that no farther
            // hill shows beneath it.
            pen.Fill(Shapes.Box(0, y + 150, StoryPages.Width, 400), Ridges.Foot(land.Palette, ridge));
            for (int i = 0; i < 6; i++)
            {
                // Guards stand 215 apart and stray by up to 60 either way, so two neighbours on a
                // ridge keep at least 95 between them. The shift of 40 for each ridge keeps the
                // rows from lining up.
                float x = 150 + i * 215 + chance.Between(-60, 60) + ridge * 40;
                pen.Placed(x, y + 6 + chance.Between(-6, 12), () => Guard(pen), size);
            }
        }
        pen.Gradient(
            "-20,420 260,372 620,392 980,360 1420,396! 1420,640! -20,640!",
            new(0, 370),
            new(0, 620),
            SKColor.Parse("#A9B56C"),
            SKColor.Parse("#6E8A58")
        );
    }

    /// <summary>A guard on a hill, small and dutiful.</summary>
    private static void Guard(Pen pen)
    {
        // One dark colour makes the guard a silhouette that still reads when tiny: from the ground
        // to the spear's tip he measures 76, which is about 26 on the farthest ridge and 64 on the
        // nearest.
        SKColor dark = SKColor.Parse("#3A3450");
        pen.Line("14,2 14,-62", 2.6f, dark);
        pen.Fill("10,-62! 14,-76! 18,-62!", dark);
        pen.Fill("-9,2! -11,-26 -6,-36 6,-36 11,-26 9,2!", dark);
        pen.Dot(0, -42, 7, dark);
        pen.Fill("-12,-43! -6,-52 6,-52 12,-43!", dark);
    }

    private static void Road(Pen pen)
    {
        // The outline runs up one side and down the other, 700 wide at the bottom and closing to a
        // narrow end near 860,392.
        pen.Gradient(
            "380,640! 560,520 690,452 800,416 860,392 840,386 800,402 700,430 760,470 920,540 1080,640!",
            new(0, 390),
            new(0, 620),
            SKColor.Parse("#F0D8A0"),
            SKColor.Parse("#C9A474")
        );
        Random chance = new(3);
        for (int i = 0; i < 30; i++)
            pen.Brush(
                Shapes.Through(new(chance.Between(200, 1200), 640), new(chance.Between(300, 1100), 600)),
                3,
                SKColor.Parse("#8A7A4A").Faded(.3f)
            );
    }

    /// <summary>The gate from inside: the viewer still stands in its shade.</summary>
    private static void Gate(Pen pen)
    {
        // The path runs round the page and dips in from below, so the passage between 220 and 1180
        // is not part of the shape. ParseSvgPathData returns null for text it cannot read, and the
        // exclamation mark merely quiets the compiler, so the text has to stay valid.
        Shape arch = new(
            SKPath.ParseSvgPathData(
                "M-40,-40 L1440,-40 L1440,660 L1180,660 L1180,300 C1180,90 960,34 700,34 C440,34 220,90 220,300 L220,660 L-40,660 Z"
            )!
        );
        // Drawn before the stone, which covers its outer part. Being 10 wide and moved 4 down, the
        // line shows 9 under the crown of the arch and 5 at the upright sides.
        pen.Line(arch.Moved(0, 4), 10, Palette.Ink, closed: true);
        pen.Surface(arch, stone, 6, 6, 0, inside: () =>
        {
            Random chance = new(11);
            // Odd rows move 36 to the right. The third stone on the left starts at 146 or 182 and
            // is 82 wide, so it runs past the edge of the passage at 220 and has to be drawn
            // inside the shape.
            for (int row = 0; row < 12; row++)
                foreach (float side in (float[])[0, 1])
                    for (int i = 0; i < 3; i++)
                        pen.Line(
                            Shapes.Box((side == 0 ? -30 : 1190) + i * 88 + (row % 2) * 36, row * 54 + 20, 82, 48, 8),
                            3,
                            stone.Fold.Faded(.8f),
                            closed: true
                        );
            // Thirteen joints fan out over half a circle: i 0 lies level on the left, 6 points
            // straight up and 12 lies level on the right. The inner radii 486 and 272 are 6 more
            // than those of the passage, so the joints begin within the stone. The division has to
            // stay in floats, as whole numbers would give 0 until i reaches 12.
            for (int i = 0; i <= 12; i++)
            {
                (float sin, float cos) = MathF.SinCos(MathF.PI * (i / 12f));
                pen.Line(Shapes.Angular(new(700 - cos * 486, 300 - sin * 272), new(700 - cos * 580, 300 - sin * 360)), 4, stone.Fold);
            }
        });
        // Both lamps hang 24 outside the passage, in front of the stone, so they come after the
        // arch. The glow follows the lamp and lies over it.
        foreach (float x in (float[])[196, 1204])
        {
            pen.Line(Shapes.Angular(new(x, 60), new(x, 0)), 4, Palette.Ink);
            pen.Placed(x, 92, () => pen.Inked(ink => ink.Surface("-14,-26! 14,-26! 18,18! 0,28 -18,18!", "#F6B84E", 5, 3, 0), 4));
            pen.Glow(x, 96, 130, 130, SKColor.Parse("#FFCF7A"), .5f);
        }
    }
}
