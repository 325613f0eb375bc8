/*
 * Paints the town as one still picture in a space of 1600 by 900 units, which Bake scales to
 * pixels and wraps in an atlas. Draw works from the back to the front: countryside, grounds and
 * ways, wall, haze, stone steps, the things that stand about, the near hill, and the evening light
 * over it all. DrawThings is the heart of it, gathering houses, trees, folk, bridge and smoke into
 * one list and painting them by their Y. The scattered details come from Random with fixed seeds,
 * so they fall in the same places at each bake.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Drawing;
using Viruzurive.Common.Pictures;
using static SkiaSharp.SKColor;

namespace Viruzurive.Art.City;

/// <summary>The whole town on a late afternoon, as the main menu shows it.</summary>
public static class CityView
{
    /// <summary>
    /// ScaleFor takes the larger of the two ratios to these: a screen of 1920 by 1200 gives 1.2 and
    /// 1.33, so 1.33 wins and the picture is about 2133 wide. On a screen of 2560 by 1080 the width
    /// wins with 1.6, and the surplus lies above and below instead.
    /// </summary>
    public const int Width = 1600, Height = 900;

    /// <summary>Covers a screen of any shape; what is too much at the sides lies beyond it.</summary>
    public static float ScaleFor(int screenWidth, int screenHeight) => MathF.Max(screenWidth / (float)Width, screenHeight / (float)Height);

    private static readonly (string Building, float X, float Y, float Size)[] places =
    [
        ("gate", 806, 322, .92f), ("observatory", 1446, 318, .98f), ("town hall", 196, 462, 1.06f), ("wizard's tower", 560, 446, .9f),
        ("obelisk", 872, 590, 1), ("air", 716, 566, .92f), ("earth", 1026, 566, .92f), ("fire", 770, 690, .98f),
        ("water", 974, 690, .98f), ("market", 506, 668, 1.08f), ("arena", 1448, 560, 1.06f), ("barracks", 190, 722, 1.04f),
        ("healer", 1276, 772, 1.06f),
    ];
    /// <summary>
    /// X and Y place the first house of a row; DrawThings sets each further one 54 * Size to the
    /// right and 13.6 * Size down. The first row thus has houses at x 424, about 452 and about 480.
    /// House kinds are counted through all rows, so a new row in the middle changes the houses of
    /// those after it.
    /// </summary>
    private static readonly (float X, float Y, float Size, int Count)[] rows =
    [
        (424, 352, .52f, 3), (410, 392, .58f, 2), (398, 440, .62f, 2), (640, 350, .5f, 3), (664, 384, .56f, 2), (684, 424, .6f, 2),
        (896, 352, .5f, 4), (912, 388, .56f, 3), (930, 430, .62f, 3), (1150, 346, .5f, 3), (1140, 384, .56f, 3), (1180, 428, .62f, 3),
        (20, 616, .8f, 2), (330, 606, .74f, 2), (1168, 676, .78f, 2), (1520, 716, .86f, 2), (626, 776, .84f, 2), (1130, 786, .84f, 1),
    ];
    private static readonly (float X, float Y, float Size, int Kind)[] trees =
    [
        (334, 372, .8f, 5), (354, 384, .9f, 5), (506, 412, .6f, 0), (620, 412, .6f, 2), (742, 352, .7f, 5), (880, 352, .7f, 5), (1068, 400, .66f, 0),
        (1286, 346, .7f, 3), (1316, 372, .7f, 0), (1560, 322, .9f, 2), (1586, 340, 1, 0), (1372, 300, .7f, 5),
        (22, 430, 1, 5), (46, 420, .9f, 5), (372, 482, .9f, 3), (350, 500, .8f, 0), (634, 520, .9f, 1), (668, 536, .8f, 4), (1106, 476, .8f, 2),
        (1090, 520, .8f, 0), (1236, 506, .9f, 0), (1262, 528, .8f, 3), (1228, 486, .8f, 5), (330, 676, 1.1f, 2), (366, 690, .9f, 4),
        (652, 720, 1, 0), (1100, 716, 1, 3), (1216, 724, 1, 0), (1226, 620, .8f, 4), (1404, 734, 1, 0), (1586, 668, 1.1f, 5), (1566, 652, 1, 5),
        (1592, 800, 1.3f, 3), (306, 812, 1.2f, 0), (12, 800, 1.3f, 2), (1450, 806, 1.2f, 1), (566, 790, 1.1f, 4), (1020, 770, 1, 2),
        (720, 800, 1, 0), (388, 580, .8f, 5),
    ];
    /// <summary>
    /// The position in this list is the number handed to Townscape.Folk, so reordering it changes
    /// who stands where.
    /// </summary>
    private static readonly (float X, float Y)[] folk =
        [(620, 582), (640, 588), (842, 700), (905, 716), (444, 742), (585, 706), (602, 700), (400, 548), (856, 432), (1310, 646), (1326, 640),
            (286, 752), (812, 786), (60, 756), (836, 368), (1312, 466)];

    /// <returns>An atlas with one picture, "town".</returns>
    public static Atlas Bake(float pixelsPerUnit)
    {
        // The cast cuts off fractions: at .333 pixels per unit the sheet is 532 by 299.
        PixelSheet sheet = Baker.Paint((int)(Width * pixelsPerUnit), (int)(Height * pixelsPerUnit), canvas =>
        {
            // After this all drawing can use town units, whatever the size of the sheet.
            canvas.Scale(pixelsPerUnit);
            using Pen pen = new(canvas);
            Draw(pen);
        });
        return new("town", sheet, [new("town", new(0, 0, sheet.Width, sheet.Height), new(.5f), pixelsPerUnit)]);
    }

    /// <summary>
    /// Later calls paint over earlier ones, so the order is the depth of the picture. The haze
    /// between 190 and 480 comes after the town wall and before the steps, and so veils the
    /// distance but not the houses.
    /// </summary>
    internal static void Draw(Pen pen)
    {
        Countryside.Draw(pen);
        DrawGrounds(pen);
        Ways.Draw(pen);
        DrawTufts(pen);
        Townscape.TownWall(pen);
        pen.Gradient(Shapes.Box(0, 190, Width, 290), new(0, 190), new(0, 480), Parse("#F8DDB0").Faded(0), Parse("#F8DDB0").Faded(.34f),
            Parse("#F8DDB0").Faded(0));
        DrawSteps(pen);
        DrawThings(pen);
        DrawHill(pen);
        DrawLight(pen);
    }

    // Trodden earth between the houses, and the ground of every building.
    private static void DrawGrounds(Pen pen)
    {
        // The patches share one run of random numbers, so adding or moving an entry reshapes those
        // after it.
        Random chance = new(3);
        foreach ((float x, float y, float wide, float high, string colour) in ((float, float, float, float, string)[])
            [(468, 398, 112, 66, "#CDBB7E"), (692, 396, 92, 62, "#CDBB7E"), (966, 404, 118, 68, "#CDBB7E"), (1200, 396, 118, 66, "#CDBB7E"),
                (372, 618, 80, 30, "#CDBB7E"), (1208, 690, 78, 30, "#CDBB7E"), (1566, 734, 90, 34, "#CDBB7E"), (672, 794, 86, 30, "#CDBB7E"),
            (60, 628, 80, 32, "#CDBB7E"), (1448, 578, 190, 84, "#E6CB94"), (206, 742, 196, 62, "#D9B987"), (522, 690, 152, 58, "#EBD3A0"),
            (1282, 792, 140, 46, "#8A9A4C")])
        {
            Shape patch = Shapes.Patch(chance, x, y, wide, high, 12, .07f);
            // The same patch, 3 units lower and darker, shows as a rim along the bottom edge once
            // the second fill covers the rest.
            pen.Fill(patch.Moved(0, 3), Parse("#A39656"), .8f);
            pen.Fill(patch, Parse(colour));
        }
    }

    private static void DrawTufts(Pen pen)
    {
        Random chance = new(21);
        for (int i = 0; i < 260; i++)
        {
            Vector2 at = new(chance.Between(0, Width), chance.Between(330, 860));
            // Nearer tufts are larger: the size grows from .45 at y 330 to 1.3 at y 860.
            float size = .45f + .85f * (at.Y - 330) / 530, high = chance.Between(5, 9);
            bool blooms = chance.Next(6) == 0;
            // The four numbers of a tuft are drawn before this check, so a skipped one uses them
            // up as well. Only a blooming tuft that stays takes three more, for its colours.
            if (!Ways.IsFree(at)) continue;
            // Each blade spreads as it rises, its offset growing to 2.5 times: the leftmost starts
            // at -3.4 and ends at -8.5.
            foreach (float aside in (float[])[-3.4f, -1, 1.4f, 4])
                pen.Brush(Shapes.Through(at + new Vector2(aside, 0) * size, at + new Vector2(aside * 1.5f, -high * .6f) * size,
                    at + new Vector2(aside * 2.5f, -high) * size), 2.2f * size, Parse("#7E8646").Faded(.7f), 1, .1f);
            if (!blooms) continue;
            foreach ((float x, float y) in ((float, float)[])[(-5, -6), (1, -9), (6, -5)])
                pen.Dot(at.X + x * size, at.Y + y * size, 1.8f * size, Parse(chance.Next(2) == 0 ? "#FBE9C4" : "#E9A07C"));
        }
    }

    // Broad steps of stone lift the town hall, the tower and the observatory out of the crowd.
    private static void DrawSteps(Pen pen)
    {
        foreach ((Shape crown, float high) in ((Shape, float)[])
            [("-60,400! 60,384 240,392 370,424 404,470 352,522 230,548 80,540 -60,548!", 24),
                ("1268,330 1330,284 1452,270 1570,282 1660,316! 1650,366! 1540,392 1400,390 1300,370", 32),
                ("462,446 500,418 566,410 634,422 662,452 626,484 560,494 494,482", 16)])
        {
            pen.Soft(crown.Moved(5, high + 4), Palette.Violet, .3f, 3);
            pen.Line(crown.Moved(0, high), 3, Parse("#7A5560"), closed: true);
            pen.Fill(crown.Moved(0, high), Parse("#8E7488"));
            // The wall is the crown's own shape, stacked from the bottom up in slices of 2, each
            // hiding all but the lower edge of the one before. The remainder by 8 colours them in
            // pairs, so the courses are 4 high: 22 and 20 are light, 18 and 16 dark.
            for (float down = high - 2; down > 0; down -= 2) pen.Fill(crown.Moved(0, down), Parse(down % 8 < 3 ? "#A68E7E" : "#B79C82"));
            pen.Fill(crown, Parse("#B9B263"));
            pen.Crescent(crown, 2, 5, Parse("#DDCB80"));
            pen.Line(crown, 1.6f, Parse("#7E8646"), closed: true);
        }
        foreach ((float x, float y, int count, float width, float rise) in ((float, float, int, float, float)[])[(330, 540, 6, 58, 26),
            (1330, 398, 8, 44, 34), (516, 500, 4, 34, 17)])
            for (int i = 0; i < count; i++)
            {
                // A flight needs at least two steps, since a count of 1 would divide zero by zero.
                // Share runs from 0 at the bottom to 1 at the top, where a step is 12 percent
                // narrower.
                float share = i / (count - 1f), wide = width * (1 - .12f * share);
                // The flight climbs rise + 14 in all: the first, with 26, goes up 40 in five
                // stages of 8. Its steps are 9 high, so each overlaps the one below by 1.
                Shape step = Shapes.Box(x - wide / 2 - 8 * share, y + 10 - (rise + 14) * share, wide, 9, 2);
                pen.Line(step, 2.4f, Parse("#7A5560"));
                pen.Fill(step, Parse("#C9A98A"));
                pen.Crescent(step, 0, -3.4f, Parse("#C9A98A"));
                pen.Fill(Shapes.Box(x - wide / 2 - 8 * share, y + 10 - (rise + 14) * share, wide, 5.6f, 2), Parse("#F3E4C2"));
            }
    }

    private static void DrawThings(Pen pen)
    {
        // Nothing is painted while the list fills; the actions wait until it is sorted. Y is where
        // a thing meets the ground and decides what stands in front.
        List<(float Y, Action Shadow, Action Draw)> things = [];
        void Add(float x, float y, float size, Action shadow, Action draw) =>
            things.Add((y, () => pen.Placed(x, y, shadow, size), () => pen.Placed(x, y, draw, size)));
        foreach ((string name, float x, float y, float size) in places)
        {
            CityBuilding building = CityBuilding.All.First(building => building.Name == name);
            Add(x, y, size, () => building.DrawShadow(pen), () => building.Draw(pen));
        }
        int kind = 0;
        foreach ((float x, float y, float size, int count) in rows)
            for (int i = 0; i < count; i++)
            {
                // The actions run after the loops have ended, so each needs its own copy; with
                // kind itself, all houses would be drawn with its last value.
                int house = kind++;
                // The remainder by 3 varies the size, giving .9, 1 and 1.1 in turn, while the
                // spacing keeps to the row's own size.
                Add(x + i * 54 * size, y + i * 13.6f * size, size * (1 + .1f * (house % 3 - 1)),
                    () => CityBuilding.DrawShadow(pen, -30, 30, -22, 22, 60), () => Townscape.House(pen, house));
            }
        foreach ((float x, float y, float size, int tree) in trees)
            Add(x, y, size, () => pen.Dot(22, 1, 30, Parse("#3F2450").Faded(.27f), 7), () => Townscape.Tree(pen, tree));
        for (int i = 0; i < folk.Length; i++)
        {
            // A copy for the same reason as house above: i has moved on by the time the action
            // runs.
            int who = i;
            Add(folk[i].X, folk[i].Y, .62f + .5f * (folk[i].Y - 330) / 450, () => pen.Dot(7, 0, 10, Parse("#3F2450").Faded(.27f), 2.6f),
                () => Townscape.Folk(pen, who));
        }
        Add(1160, 620, 1, () => { }, () => DrawBridge(pen));
        // Smoke hangs high but must be sorted by a foot below it, so 200 * size is added to Y and
        // taken off again inside, where the scale applies. The first is drawn at 612 but sorted at
        // 722, and so comes in front of things that stand between.
        foreach ((float x, float y, float size) in ((float, float, float)[])[(1323, 612, .55f), (452, 322, .5f), (1176, 318, .5f), (700, 744, .7f)])
            Add(x, y + 200 * size, size, () => { }, () => pen.Placed(0, -200, () => Townscape.Smoke(pen)));
        // Sort does not keep the order of equal values, so things that overlap need different Ys.
        things.Sort((a, b) => a.Y.CompareTo(b.Y));
        // All shadows go down before anything stands, so none falls across a house in front of it.
        foreach ((_, Action shadow, _) in things) shadow();
        foreach ((_, _, Action draw) in things) draw();
    }

    private static void DrawBridge(Pen pen)
    {
        SKColor line = Parse("#7A5560");
        Shape arch = "M-52,-10 Q0,-38 52,-12 L52,2 L38,4 Q30,-18 0,-19 Q-30,-18 -36,6 L-52,4 Z",
            deck = "M-56,-22 Q0,-52 56,-24 L52,-12 Q0,-38 -52,-10 Z";
        // Both outlines come before the fills, which cover their inner halves, so no dark line is
        // left across the faces.
        foreach (Shape part in (Shape[])[arch, deck]) pen.Line(part, 5, line);
        pen.Fill(deck, Parse("#EBD3A0"));
        pen.Surface(arch, "#CDB08A", 6, 0, 0);
        pen.Line("M-54,-12 Q0,-40 54,-14", 6, line);
        pen.Line("M-54,-12 Q0,-40 54,-14", 3.4f, Parse("#F3E4C2"));
    }

    /// <summary>We stand on it.</summary>
    private static void DrawHill(Pen pen)
    {
        // The shape runs past the picture on both sides and below, which keeps its ends out of
        // sight.
        Shape hill = "-40,842 120,822 360,868 800,886 1240,866 1480,822 1660,836! 1700,960! -40,960!";
        pen.Fill(hill, Parse("#5F6A3E"));
        pen.Crescent(hill, 2, 7, Parse("#93955A"));
        Random chance = new(13);
        for (int i = 0; i < 46; i++)
        {
            // The roots follow the hill's crown: 890 in the middle, about 874 at x 400 and 844 at
            // the edges, then up to 26 lower.
            float x = chance.Between(0, Width), y = 890 - 46 * MathF.Pow(MathF.Abs(x - 800) / 800, 1.5f) + chance.Between(0, 26),
                tall = chance.Between(16, 30);
            SKColor colour = Parse(chance.Next(3) switch { 0 => "#56603A", 1 => "#6E7743", _ => "#7E8649" });
            int blades = chance.Next(4, 8);
            for (int k = 0; k < blades; k++)
            {
                // Lean runs from left to right between -1 and 1, and the outer blades are shorter.
                // With four blades the first leans -.75 and has about .75 of the full height,
                // before chance varies it.
                float lean = (k + .5f) / blades * 2 - 1, high = tall * (1 - .45f * lean * lean) * chance.Between(.8f, 1.1f);
                pen.Brush(Shapes.Through(new(x + lean * 9, y + 6), new(x + lean * 12, y - high * .5f), new(x + lean * 20 + 3, y - high)),
                    chance.Between(3.4f, 5), colour, 1, .04f);
            }
        }
        // Flowers grow only in the outer 330 units on either side, leaving the middle of the hill
        // free.
        for (int i = 0; i < 34; i++)
            pen.Dot(chance.Next(2) == 0 ? chance.Between(0, 330) : chance.Between(1270, 1600), 838 + chance.Between(0, 40), 3.6f,
                Parse(chance.Next(3) switch { 0 => "#F7E6C0", 1 => "#E58A6B", _ => "#F2CB6B" }), 3.2f);
    }

    private static void DrawLight(Pen pen)
    {
        // This lies over the finished picture and tints all of it: warm light from the upper left,
        // and a dark violet that starts clear and gathers towards the lower right.
        pen.Glow(120, 60, 1050, 1050, Parse("#FFE4A4"), .3f);
        pen.Gradient(Shapes.Box(0, 0, Width, Height), new(300, 100), new(1500, 1000), Parse("#3B1F4E").Faded(0), Parse("#3B1F4E").Faded(0),
            Parse("#3B1F4E").Faded(.3f));
    }
}
