/*
 * Paints ruined walls and a broken column, and apart from them the shadows that the walls lay on
 * the ground. A wall is built by Masonry from a list of heights; a window, grass at its foot, ivy
 * and a pebble are then painted over it, in an order that matters. All share the same thickness
 * and lengths, so that the additions and shadows fit the stones. Walls along the rows run towards
 * negative places, which the positions along them have to allow for.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Fields.Things;

/// <summary>Remains of walls, along the columns and along the rows: three cells long, or one.</summary>
internal static class Ruins
{
    /// <summary>
    /// In cells. Long and Short stay a little under three cells and one, which leaves .05 and .02
    /// free at each end. Foot tells the two apart by whether the length is below 1.
    /// </summary>
    private const float Thickness = .4f,
        Long = 2.9f,
        Short = .96f;

    private static readonly SKColor hollow = SKColor.Parse("#2B2136"),
        hollowLit = SKColor.Parse("#453652");

    public static void LongWallAlongColumns(Pen pen, LandPalette land)
    {
        // Twelve heights share 2.9 cells, about .24 each. The window's rim spans -.708 to -.292
        // and so falls on the part five blocks high; if the heights change, check that it still
        // has stone around it.
        new Masonry(land, 4).Wall(true, Long, Thickness, 4, 4, 5, 5, 5, 5, 3, 3, 1, 1, 2, 2).Draw(pen);
        Window(pen, land, along => new(-.5f + along, -Thickness / 2));
        Foot(pen, land, true, Long, 5);
        // Ivy grows only in a land that has moss. Its root at 84 is just under the top of the wall
        // there, four blocks or 92 high.
        if (land.Moss is not null)
            Ivy(pen, land, Grid.Paper(-1.06f, -Thickness / 2, 84));
        Stones.Pebble(pen, land, 128, 84, .9f);
    }

    public static void LongWallAlongRows(Pen pen, LandPalette land)
    {
        new Masonry(land, 8).Wall(false, Long, Thickness, 2, 3, 3, 5, 5, 5, 5, 4, 4, 2, 1, 1).Draw(pen);
        // The sign of along is turned because this wall runs towards negative places. The window
        // sits on the right side, at half the thickness, and again on the part five blocks high.
        Window(pen, land, along => new(Thickness / 2, .1f - along));
        Foot(pen, land, false, Long, 6);
        if (land.Moss is not null)
            Ivy(pen, land, Grid.Paper(Thickness / 2, -.42f, 80));
        Stones.Pebble(pen, land, -84, 92, .8f);
    }

    public static void ShortWallAlongColumns(Pen pen, LandPalette land) => ShortWall(pen, land, true, 11);

    public static void ShortWallAlongRows(Pen pen, LandPalette land) => ShortWall(pen, land, false, 12);

    /// <summary>A column that has lost its upper half.</summary>
    public static void BrokenColumn(Pen pen, LandPalette land)
    {
        Tone stone = new(
            land.StoneLit.Mix(land.Stone, .35f),
            land.StoneDark,
            land.StoneLit.Mix(SKColors.White, .4f),
            land.StoneDark.Mix(Palette.Ink, .4f)
        );
        // The plinth comes first, so that the shaft stands on it and covers its middle.
        new Masonry(land, 2).Block(-.26f, .26f, -.26f, .26f, 0, 13).Draw(pen);
        pen.Inked(ink =>
            ink.Surface("-25,-14 -24,-92! -14,-100! -6,-92! 4,-106! 14,-96! 23,-100! 25,-14 0,-4", stone, 14, 4, 1.8f, inside: () =>
            {
                // The grooves end higher the farther they are from the middle, at -11 for x -5 and
                // at -13 for x -15, which follows the rounded foot of the shaft.
                foreach (float x in (float[])[-15, -5, 6, 16])
                    ink.Brush(Shapes.Through(new(x, -10 + MathF.Abs(x) * -.2f), new(x, -50), new(x, -94)), 2.4f, stone.Fold, .8f, .2f);
                // The bright break is painted after the grooves, to cover their upper ends at -94.
                ink.Fill(
                    "-30,-94! -14,-102! -6,-94! 4,-108! 14,-98! 30,-102! 30,-94! 12,-90! 4,-99! -8,-86! -30,-86!",
                    land.StoneLit.Mix(SKColors.White, .35f)
                );
            })
        );
        Stones.Pebble(pen, land, 34, 20, .8f);
        Plants.Seat(pen, land, 3, .9f, (-40, 12), (-6, 31), (30, 28));
    }

    public static void LongFloorAlongColumns(Pen pen, LandPalette land) => Floor(pen, true, Long, 96);

    public static void LongFloorAlongRows(Pen pen, LandPalette land) => Floor(pen, false, Long, 96);

    public static void ShortFloorAlongColumns(Pen pen, LandPalette land) => Floor(pen, true, Short, 56);

    public static void ShortFloorAlongRows(Pen pen, LandPalette land) => Floor(pen, false, Short, 56);

    /// <summary>
    /// The seed serves both the stones and the grass, so a new one changes both.
    /// </summary>
    private static void ShortWall(Pen pen, LandPalette land, bool alongColumns, int seed)
    {
        new Masonry(land, seed).Wall(alongColumns, Short, Thickness, 3, 3, 2, 2).Draw(pen);
        Foot(pen, land, alongColumns, Short, seed);
    }

    // The late sun stands to the upper left: a wall along the rows hardly shades, one along the columns lays a broad band to its right.
    private static void Floor(Pen pen, bool alongColumns, float length, float height)
    {
        (float half, float side, float reach) = (length / 2, Thickness / 2, height / 180);
        // The reach grows with the height: 96 gives .53 cells and 56 gives .31. For a long wall
        // along the columns, the second corner is thus at about 1.82,.52, against the wall's own
        // 1.45,.2. The small .06 and .08 let the shade show a little beyond the foot of the wall.
        pen.Shade(
            alongColumns
                ? Shapes.Angular(
                    Grid.Paper(-half, side),
                    Grid.Paper(half + reach * .7f, side + reach * .6f),
                    Grid.Paper(half + reach * .8f, -side + reach * .3f),
                    Grid.Paper(half, -side - .08f),
                    Grid.Paper(-half, -side - .08f)
                )
                : Shapes.Angular(
                    Grid.Paper(side, half),
                    Grid.Paper(side + reach * .8f, half + reach * .4f),
                    Grid.Paper(side + reach * .8f, -half + reach * .3f),
                    Grid.Paper(side + .06f, -half - .06f),
                    Grid.Paper(-side, -half - .06f)
                )
        );
    }

    private static void Foot(Pen pen, LandPalette land, bool alongColumns, float length, int seed)
    {
        foreach (float share in (float[])[.02f, .13f, .3f, .42f, .6f, .74f, .9f, .99f])
        {
            // A short wall has room for fewer tufts and keeps only the shares .02, .42, .9 and
            // .99. The .42 here must be the very number in the list, as the pattern compares for
            // equality.
            if (length < 1 && share is > .1f and < .9f and not .42f)
                continue;
            float along = (share - .5f) * length;
            // The grass stands .03 in front of the side that faces the viewer: the near one for a
            // wall along the columns, the right one for a wall along the rows.
            Vector2 foot = alongColumns ? Grid.Paper(along, -Thickness / 2 - .03f) : Grid.Paper(Thickness / 2 + .03f, along);
            Plants.Seat(pen, land, seed + (int)(share * 50), .95f, (foot.X, foot.Y));
        }
    }

    /// <param name="place">Gives the place on the ground of a point so far along the wall.</param>
    private static void Window(Pen pen, LandPalette land, Func<float, Vector2> place)
    {
        (float Along, float Height, bool Corner)[] arch =
        [
            (-.13f, 0, true),
            (.13f, 0, true),
            (.13f, 30, false),
            (.09f, 44, false),
            (0, 52, true),
            (-.09f, 44, false),
            (-.13f, 30, false),
        ];
        // Widens the arch by size and sets it on foot. The rim is 1.6 times as wide and 1.2 times
        // as tall, from 20 to 82.4, around a hole from 26 to 78. Each point goes through place, so
        // the arch slants with its wall.
        Shape Arch(float size, float foot) =>
            new([
                .. arch.Select(point =>
                {
                    Vector2 at = place(point.Along * size);
                    return new Knot(Grid.Paper(at.X, at.Y, foot + point.Height * (size > 1 ? 1.2f : 1)), point.Corner);
                }),
            ]);
        (Shape rim, Shape hole) = (Arch(1.6f, 20), Arch(1, 26));
        pen.Fill(rim, land.StoneLit);
        pen.Line(rim, 1.8f, Palette.Ink, closed: true);
        pen.Fill(hole, hollow);
        // The lighter fill is moved to the upper left and kept within the hole, so the dark colour
        // remains as a strip at the right and bottom and gives depth.
        pen.Within(hole, () => pen.Fill(hole.Moved(-5.5f, -2.5f), hollowLit));
        pen.Line(hole, 2, Palette.Ink, closed: true);
    }

    private static void Ivy(Pen pen, LandPalette land, Vector2 root)
    {
        Random chance = new(9);
        foreach (Shape stem in (Shape[])["2,-6 8,18 2,40 12,64", "7,14 22,20 28,34", "4,4 -14,12 -20,26"])
            pen.Brush(stem.Moved(root.X, root.Y), 3, SKColor.Parse("#3F5F45"));
        for (int i = 0; i < 30; i++)
        {
            // One share sets how far down the leaf hangs, up to 58, and moves it right by up to 6,
            // so the leaves trail in a slant. It is rolled once and used for both x and y.
            float share = chance.NextSingle(),
                x = root.X + chance.Between(-17, 17) + share * 6,
                y = root.Y + share * 58 + chance.Between(-5, 5);
            Shape leaf = ((Shape)"0,-7! 5,-2 3,5 0,7! -3,5 -5,-2").Turned(chance.Between(-60, 60)).Moved(x, y);
            // The outline goes first and the fill covers its inner half, which leaves a thin rim.
            // The fill steps through three tones, 0, .2 and .4 towards the light colour.
            pen.Line(leaf, 3, Palette.Ink, closed: true);
            pen.Fill(leaf, land.Leaf.Mix(SKColor.Parse("#FFEFB8"), i % 3 * .2f));
        }
    }
}
