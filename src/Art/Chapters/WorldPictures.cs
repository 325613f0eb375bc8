/*
 * Draws the map of five lands, with a crest and a mist for each, as artworks that pair a size with
 * a drawing callback. WorldPictures holds the lands' data and layers the sheet: sea, coasts,
 * ground, road, and then whatever stands on the land. WorldLand turns its outline into a coast
 * once, when it is made, and supplies its own ground and things. A land's place in the array
 * numbers its pictures and seeds its scatter. Chance comes from fixed seeds, so a repeated bake
 * gives the same picture.
 */
using System.Globalization;
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Chapters.Landmarks;
using Viruzurive.Art.Chapters.Scenery;
using Viruzurive.Art.Drawing;
using static SkiaSharp.SKColor;

namespace Viruzurive.Art.Chapters;

/// <summary>
/// All lands on one sheet: each has its own ground, plants and landmarks, and is known without its name. A unit is one of a window.
/// </summary>
public static class WorldPictures
{
    public const float Width = 868,
        Height = 514;

    /// <summary>
    /// MistReach leaves room for the outer half of the mist's 20-wide outline, which is 10, and for
    /// the blur beyond it. Change it together with DrawMist, or the mist may end in a straight cut.
    /// </summary>
    private const float MistReach = 26,
        Cliff = 7,
        CrestWidth = 72,
        CrestHeight = 46;

    /// <summary>
    /// The order matters: index 0 becomes crest/1 and mist/1, and Places runs in the same order.
    /// Outlines, marks, rises and lava all use units of the whole sheet, so they have to move
    /// together.
    /// </summary>
    private static readonly WorldLand[] lands =
    [
        new("52,202 74,138 132,114 204,126 248,166 246,238 214,290 150,306 88,292 54,254", "#9CC05F", "oak birch cypress", 17)
        {
            Marks = [("lighthouse", 88, 194, .4f), ("castle", 170, 222, .5f), ("hives", 116, 274, .3f), ("ricks", 212, 182, .3f)],
        },
        new("204,274 250,222 326,212 392,232 424,282 408,338 338,364 258,360 194,332", "#EBC784", "palm cactus palm", 10)
        {
            Marks = [("sundial", 262, 262, .36f), ("tomb", 340, 298, .46f), ("oasis", 262, 338, .36f), ("well", 384, 326, .26f)],
            Rises = [(226, 302, 46), (318, 244, 40)],
            Rise = static (pen, wide, _) => Relief.Mesa(pen, wide, wide * .6f),
        },
        new(
            "222,154 254,92 326,60 424,48 528,54 598,84 614,138 566,178 470,192 392,204 318,202 256,192",
            "#E9EDE8",
            "snowfir snowfir fir",
            16
        )
        {
            Marks = [("snowman", 322, 178, .34f), ("copper_bell", 424, 148, .36f), ("mammoth_gate", 532, 154, .42f)],
            Rises = [(276, 142, 74), (350, 110, 84), (484, 104, 90), (424, 92, 70), (556, 110, 66)],
            Rise = static (pen, wide, chance) => Relief.Peak(pen, wide, wide * .95f, chance, "#BFC4D4"),
        },
        new("582,138 640,90 728,88 800,126 826,194 796,264 722,302 650,292 612,248 590,186", "#85747F", "burnt dead burnt", 13)
        {
            Marks =
            [
                ("forge_mouth", 708, 172, .5f),
                ("matchbox", 772, 222, .32f),
                ("balloon", 634, 196, .36f),
                ("blank_graves", 704, 266, .34f),
            ],
            Rises = [(650, 138, 50), (772, 162, 54)],
            Rise = static (pen, wide, chance) => Relief.Cinder(pen, wide, wide * .8f, chance),
            Lava = "720,176 742,202 728,232 750,252 744,288",
            Sky = "#B98A8C",
        },
        new("384,242 426,200 506,180 586,174 628,222 652,282 622,338 548,364 468,358 408,326", "#C3CB74", "apple cypress oak autumn", 13)
        {
            Marks =
            [
                ("two_bridges", 446, 256, .32f),
                ("kitchen_door", 536, 270, .5f),
                ("woollen_bells", 606, 262, .36f),
                ("beer_mug", 470, 332, .3f),
                ("golden_key", 588, 332, .32f),
            ],
        },
    ];

    /// <summary>Where the player's road leads through each land, from the upper left corner.</summary>
    public static readonly Vector2[] Places = [new(150, 252), new(306, 314), new(424, 154), new(708, 212), new(530, 304)];

    /// <summary>
    /// The pictures of the map of all lands: the "world" itself, a small "crest" of each land, and a "mist" that lies over each land from
    /// which nobody has come back.
    /// </summary>
    public static IReadOnlyCollection<Artwork> All =>
        [
            new BoxDrawing("world", Width, Height, 0, Draw),
            .. lands.Select(
                (land, i) => new BoxDrawing($"crest/{i + 1}", CrestWidth, CrestHeight, 2, (pen, box) => DrawCrest(pen, land, i, box))
            ),
            .. lands.Select(
                (land, i) =>
                    new BoxDrawing($"mist/{i + 1}", MistBox(i).Size.X, MistBox(i).Size.Y, 0, (pen, _) =>
                        DrawMist(pen, land, MistBox(i).Corner)
                    )
            ),
        ];

    /// <param name="land">The land's index, from 0.</param>
    public static (Vector2 Corner, Vector2 Size) MistBox(int land)
    {
        using SKPath path = lands[land].Shape.Closed();
        SKRect box = path.TightBounds;
        // The corner is held at 0 and the size is measured from there. A coast from 10 to 100
        // gives a box from 0 to 126, which is 126 wide and not 142.
        Vector2 corner = Vector2.Max(new(MathF.Floor(box.Left) - MistReach, MathF.Floor(box.Top) - MistReach), Vector2.Zero);
        return (corner, new Vector2(MathF.Ceiling(box.Right) + MistReach, MathF.Ceiling(box.Bottom) + MistReach) - corner);
    }

    /// <summary>
    /// Each layer is drawn for all lands before the next begins, so that the shallows or cliff of
    /// one land can't cover the ground of a neighbour.
    /// </summary>
    private static void Draw(Pen pen, SKRect box) => pen.Within(Shapes.Box(box, 12), () =>
        {
            DrawSea(pen);
            Shape[] shapes = [.. lands.Select(land => land.Shape)];
            // Half of each line lies inside the coast, so widths of 64, 40 and 18 show as shallows
            // 32, 20 and 9 units out to sea. The widest comes first because the narrower ones lie
            // over it.
            foreach (
                (float width, string colour, float opacity) in ((float, string, float)[])
                    [(64, "#9CCBBF", .35f), (40, "#9CCBBF", .6f), (18, "#DCEBCF", .6f)]
            )
            foreach (Shape shape in shapes)
                pen.Line(shape, width, Parse(colour).Faded(opacity), closed: true);
            foreach (Shape shape in shapes)
                pen.Line(shape.Moved(0, Cliff), 5, Parse("#6A5A58"), closed: true);
            foreach (Shape shape in shapes)
                pen.Fill(shape.Moved(0, Cliff), Parse("#A98B74"));
            foreach (Shape shape in shapes)
                pen.Line(shape, 6, Parse("#F0DFB0"), closed: true);
            foreach (WorldLand land in lands)
                land.DrawGround(pen);
            DrawRoad(pen);
            // The things of all lands are sorted together by the height of their foot, so that
            // what stands lower on the sheet is drawn later and overlaps what is behind it.
            foreach ((_, Action<Pen> draw) in lands.SelectMany((land, i) => land.Things(i)).OrderBy(thing => thing.Y))
                draw(pen);
            pen.Glow(240, 40, 620, 420, Parse("#FFE9AE"), .24f);
            pen.Line(Shapes.Box(box, 12), 7, Parse("#5B3A29").Faded(.8f), closed: true);
            pen.Line(Shapes.Box(SKRect.Inflate(box, -5, -5), 9), 1.6f, Palette.Brass, closed: true);
        });

    // The crest shows the land's largest landmark, as through a window.
    private static void DrawCrest(Pen pen, WorldLand land, int index, SKRect box)
    {
        const float Horizon = 27,
            Foot = 39,
            Size = .2f;
        pen.Within(Shapes.Box(box, 7), () =>
        {
            pen.Fill(Shapes.Box(box), Parse(land.Sky));
            pen.Fill(Shapes.Box(-2, Horizon, CrestWidth + 4, CrestHeight), land.Ground);
            Random chance = new(index);
            string[] plants = land.Plants.Split(' ');
            foreach (float x in (float[])[8, 17, CrestWidth - 17, CrestWidth - 8])
                pen.Placed(
                    x,
                    Horizon + 4 + chance.Between(0, 5),
                    () => Plants.Draw(pen, plants[chance.Next(plants.Length)], chance),
                    Size * 1.5f
                );
            // The largest mark is chosen, such as the castle at .5 in the first land, but drawn at
            // .2 like the others. A land therefore needs at least one mark, and Landmark.Find must
            // know the largest.
            pen.Placed(CrestWidth / 2, Foot, () => Landmark.Find(land.Marks.MaxBy(mark => mark.Size).Name)!.Draw(pen), Size);
        });
        pen.Line(Shapes.Box(box, 7), 2.6f, Parse("#5B3A29"), closed: true);
    }

    private static void DrawSea(Pen pen)
    {
        pen.Fill(Shapes.Box(0, 0, Width, Height), Parse("#74AEB0"));
        pen.Glow(800, 240, 240, 220, Parse("#6E5A78"), .5f);
        pen.Glow(420, 20, 340, 130, Parse("#C9E0E4"), .8f);
        Random chance = new(3);
        for (int i = 0; i < 26; i++)
            pen.Fill(
                Shapes.Patch(chance, chance.Between(0, Width), chance.Between(0, Height), chance.Between(30, 90), chance.Between(5, 12)),
                Parse("#5E9AA3"),
                .35f
            );
        for (int i = 0; i < 120; i++)
        {
            Vector2 at = new(chance.Between(0, Width), chance.Between(0, Height));
            float half = chance.Between(6, 14);
            pen.Brush(
                Shapes.Through(
                    at - new Vector2(half, 0),
                    at - new Vector2(half * .4f, 2.4f),
                    at,
                    at + new Vector2(half * .5f, -2),
                    at + new Vector2(half, 0)
                ),
                2.2f,
                Parse(i % 3 == 0 ? "#5E9AA3" : "#DCEBCF").Faded(.6f),
                .1f,
                .1f
            );
        }
        DrawRose(pen, 800, 446);
    }

    private static void DrawRose(Pen pen, float x, float y)
    {
        SKColor brass = Parse("#F3E3C3");
        pen.Line(Shapes.Oval(x, y, 34), 1.6f, brass.Faded(.6f));
        // Four short points on the diagonals come first, then four long ones over them. Each is a
        // pale and a brown triangle that share the line to the tip, which makes it look folded.
        foreach ((float reach, int turn) in ((float, int)[])[(24, 45), (44, 0)])
            for (int i = 0; i < 4; i++)
            {
                pen.Fill(
                    Shapes.Angular(new(0, 0), new(-reach * .17f, -reach * .17f), new(0, -reach)).Turned(turn + i * 90).Moved(x, y),
                    brass,
                    .85f
                );
                pen.Fill(
                    Shapes.Angular(new(0, 0), new(reach * .17f, -reach * .17f), new(0, -reach)).Turned(turn + i * 90).Moved(x, y),
                    Parse("#A9825A"),
                    .75f
                );
            }
    }

    // The road runs from land to land, as the letters are carried.
    private static void DrawRoad(Pen pen)
    {
        // The road passes a little beside each place: 150,252 plus 16,10 gives 166,262. The points
        // in between are fixed and don't follow when a place is moved.
        Shape road = Shapes.Through(
            Places[0] + new Vector2(16, 10),
            new(216, 276),
            Places[1] + new Vector2(0, 8),
            new(360, 238),
            Places[2] + new Vector2(30, 16),
            new(572, 174),
            new(640, 222),
            Places[3] + new Vector2(-20, 14),
            new(650, 276),
            Places[4] + new Vector2(20, 10)
        );
        pen.Line(road, 6, Parse("#A98D58").Faded(.5f));
        pen.Line(road.Moved(0, -.6f), 3.6f, Parse("#F6E5B8"));
    }

    // The mist lets the land show through faintly, like the paper of an old map.
    private static void DrawMist(Pen pen, WorldLand land, Vector2 corner) => pen.Placed(-corner.X, -corner.Y, () =>
        {
            using SKImageFilter blur = SKImageFilter.CreateBlur(7, 7);
            using SKPaint layer = new() { ImageFilter = blur };
            // Line and fill are gathered in a layer and blurred as one when it is restored. The
            // mist is thickest just inside the coast, where the two overlap.
            pen.Canvas.SaveLayer(layer);
            pen.Line(land.Shape, 20, Parse("#E9DCC0").Faded(.5f), closed: true);
            pen.Fill(land.Shape, Parse("#E9DCC0"), .5f);
            pen.Canvas.Restore();
        });
}

/// <param name="Outline">The land's coast on the sheet of all lands.</param>
/// <param name="Plants">The plants that grow about the land's landmarks.</param>
internal sealed record WorldLand(string Outline, string Colour, string Plants, int Groves)
{
    private const float PlantSize = .42f,
        RiseSize = 1 / 3f; // their lines are made for the large map

    /// <summary>A coast as if cut by hand.</summary>
    public Shape Shape { get; } =
        Shapes.Uneven(
            new(Groves),
            [.. Outline.Split(' ').Select(at => at.Split(',')).Select(at => new Vector2(Number(at[0]), Number(at[1])))],
            17,
            3.4f
        );
    public (string Name, float X, float Y, float Size)[] Marks { get; init; } = [];

    /// <summary>Mountains, tables of rock or craters: where they stand, how wide they are, and what they look like.</summary>
    public (float X, float Y, float Wide)[] Rises { get; init; } = [];
    public Action<Pen, float, Random>? Rise { get; init; }
    public string? Lava { get; init; }

    /// <summary>The colour of the sky behind the land's crest.</summary>
    public string Sky { get; init; } = "#CFE6E4";

    public SKColor Ground => Parse(Colour);

    private static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);

    public void DrawGround(Pen pen)
    {
        pen.Fill(Shape, Ground);
        // Groves seeds the coast and these patches and is also the number of groves aimed at, so
        // changing it for more plants reshapes the land as well.
        Random chance = new(Groves);
        using SKPath path = Shape.Closed();
        SKRect box = path.TightBounds;
        pen.Within(Shape, () =>
        {
            for (int i = 0; i < 22; i++)
                pen.Fill(
                    Shapes.Patch(
                        chance,
                        chance.Between(box.Left, box.Right),
                        chance.Between(box.Top, box.Bottom),
                        chance.Between(14, 40),
                        chance.Between(6, 16)
                    ),
                    i % 2 == 0 ? Ground.Lit(.2f) : Ground.Shaded(.16f),
                    .7f
                );
            pen.Crescent(Shape, -7, -9, Ground.Shaded(.7f).Faded(.4f));
            pen.Crescent(Shape, 4, 5, Parse("#FFF6D0").Faded(.45f));
            // This leaves only the clipped drawing. The outline after it is still drawn for a land
            // without lava.
            if (Lava is not { } stream)
                return;
            // Three strokes follow one course from wide to narrow, so 2 units of dark bank show on
            // each side of the orange, and 2.5 of orange on each side of the yellow.
            pen.Line(stream, 12, Parse("#4C3A4C"));
            pen.Line(stream, 8, Parse("#F2712E"));
            pen.Line(stream, 3, Parse("#FFC85A"));
        });
        pen.Line(Shape, 1.5f, Palette.Ink.Faded(.4f), closed: true);
    }

    /// <summary>
    /// Hands out each thing with the height it stands at and leaves sorting and drawing to the
    /// caller. Seeds are taken here, while the order is still fixed, so the sort can't change how a
    /// thing looks.
    /// </summary>
    public IEnumerable<(float Y, Action<Pen> Draw)> Things(int land)
    {
        Random chance = new(land + 1);
        // A name that Landmark.Find doesn't know is passed over without an error, though its place
        // is still kept free of groves.
        foreach ((string name, float x, float y, float size) in Marks)
            if (Landmark.Find(name) is { } mark)
                yield return (y, pen => pen.Placed(
                        x,
                        y,
                        () =>
                        {
                            mark.DrawShadow(pen);
                            mark.Draw(pen);
                        },
                        size
                    ));
        foreach ((float x, float y, float wide) in Rises)
        {
            // Each rise takes one number from chance, so adding one also moves the groves that are
            // scattered afterwards.
            int seed = chance.Next();
            // The rise is drawn at three times its width and shrunk to a third, which keeps the
            // width but thins the lines: 46 is drawn as 138 and ends as 46.
            yield return (y, pen => pen.Placed(x, y, () => Rise?.Invoke(pen, wide / RiseSize, new(seed)), RiseSize));
        }
        using SKPath path = Shape.Closed();
        // The path is disposed when the last thing has been read, and the sort in Draw reads them
        // all before drawing the first. The drawing actions must therefore not use it.
        SKRect box = path.TightBounds;
        string[] plants = Plants.Split(' ');
        List<Vector2> taken = [.. Rises.Select(rise => new Vector2(rise.X, rise.Y))];
        // Groves is a goal and not a promise: after 900 tries the search ends with whatever has
        // found room.
        for (int tried = 0, grown = 0; tried < 900 && grown < Groves; tried++)
        {
            Vector2 at = new(chance.Between(box.Left, box.Right), chance.Between(box.Top, box.Bottom));
            // The points 12 to each side and 7 below test that there is land under the whole
            // grove, whose plants stand up to 8 aside and 4 lower. Marks keep a block free: the
            // lighthouse at 88,194 with size .4 bars grove centres up to 42 aside, from 60 above
            // to 24 below.
            bool isFree =
                path.Contains(at.X, at.Y)
                && path.Contains(at.X - 12, at.Y + 7)
                && path.Contains(at.X + 12, at.Y + 7)
                && taken.All(other => Vector2.Distance(other, at) > 19)
                && Marks.All(mark => MathF.Abs(at.X - mark.X) > 105 * mark.Size || at.Y < mark.Y - 150 * mark.Size || at.Y > mark.Y + 24);
            if (!isFree)
                continue;
            grown++;
            taken.Add(at);
            // A word that stands twice in Plants is twice as likely, so "palm cactus palm" gives
            // about two palms to one cactus.
            string plant = plants[chance.Next(plants.Length)];
            // The three plants stand at -8,0 and 0,4 and 8,0 from the grove's middle. Each has its
            // own height for the sort, so the middle one comes in front.
            for (int i = 0; i < 3; i++)
            {
                (Vector2 place, int seed) = (at + new Vector2((i - 1) * 8, i % 2 * 4), chance.Next());
                yield return (place.Y, pen =>
                    pen.Placed(place.X, place.Y, () => Scenery.Plants.Draw(pen, plant, new(seed)), PlantSize - i % 2 * .06f)
                );
            }
        }
    }
}
