/*
 * Draws the landmarks of one chapter in code, from walls, roofs and hand-placed outlines. The
 * table All pairs a name with a builder method and with the rough solids that serve for its
 * shadow; Landmark gathers the table into its lookup and calls the builder whenever that landmark
 * is drawn. Builders work in two spaces: ground places with a height, where a smaller y is nearer
 * the viewer, and flat picture points, where a smaller y is higher up. Later strokes cover earlier
 * ones, so the order of calls inside a builder decides what hides what. Colours used by several
 * builders are shared fields, and the builders keep no state between drawings.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.City;
using Viruzurive.Art.Drawing;
using static SkiaSharp.SKColor;

namespace Viruzurive.Art.Chapters.Landmarks;

/// <summary>The landmarks of Larkshore, a land of fields, turnips and a quiet coast.</summary>
internal static class Larkshore
{
    /// <summary>
    /// Shared tints, parsed once. A change here shows in several landmarks at once; a colour wanted
    /// by one builder alone is parsed inside it instead.
    /// </summary>
    private static readonly SKColor plaster = Parse("#EFD9B4"),
        wood = Parse("#A97750"),
        plank = Parse("#C99A68"),
        timber = Parse("#8A5D3C"),
        blue = Parse("#3E6FB0"),
        rust = Parse("#B3593A"),
        straw = Parse("#E5B24E"),
        dark = Parse("#3A2030");

    /// <summary>
    /// Names must be unique across all chapters, since Landmark puts them into one dictionary that
    /// throws on a duplicate, and they are looked up with exact case. The tuples are left, right,
    /// front, back and height, and only the shadow reads them, so a builder that changes its
    /// outline needs its solids changed by hand. Name.Length is also handed to the BuildingPen, so
    /// a new name of another length gives the builder another number to work with.
    /// </summary>
    public static readonly Landmark[] All =
    [
        new("castle", Castle, (-84, 86, -48, 48, 80), (-26, 34, -8, 52, 150)),
        new("ricks", Ricks, (-50, 50, -34, 34, 110)),
        new("toll_bridge", TollBridge, (-100, 100, -20, 20, 26), (8, 72, -20, 34, 110)),
        new("long_plank", LongPlank, (-46, 50, -24, 28, 70)),
        new("saturday", Saturday, (-56, 56, -50, 50, 60), (-14, 14, -14, 14, 130)),
        new("mine", Mine, (-90, 90, -20, 30, 70)),
        new("oak", Oak, (-24, 24, -14, 14, 120)) { Size = 1.12f },
        new("lighthouse", Lighthouse, (-28, 28, -28, 28, 170), (36, 74, -22, 4, 30)) { Size = 1.04f },
        new("bath", Bath, (-86, 86, -86, 86, 22)) { Life = new("steam", 0, -44) },
        new("hives", Hives, (-66, -20, 0, 46, 70), (14, 62, 10, 58, 70), (-40, 34, -46, 20, 96)),
        new("chapel", Chapel, (-24, 26, -20, 62, 46), (-52, -16, -32, 4, 110)) { Flare = .03f },
        new("stilts", Stilts, (-74, -10, 14, 66, 70), (2, 76, -26, 30, 84)) { Flare = .04f },
        new("sock_tower", SockTower, (-32, 32, -32, 32, 170)),
        new("letterboxes", Letterboxes, (-90, 90, -40, 40, 22)),
    ];

    /// <summary>
    /// Works from the back to the front: rear towers and wall, then the keep, then the front wall
    /// with its gate, and the two front corner towers last so that they cover the ends of that
    /// wall.
    /// </summary>
    private static void Castle(BuildingPen pen)
    {
        SKColor wall = Parse("#E9D8B2");
        // One round tower with everything stacked from its wall height. The keep, with high 138
        // and roof 74, has its ledge from 135 to 144, its parapet up to 156 and its cone up to
        // 236. The value roof therefore counts from 24 above the wall, not from the ground.
        void Tower(float x, float y, float radius, float high, float roof, bool flies = false)
        {
            pen.Drum(x, y, radius + 3, radius, -4, high, wall, bow: 1.5f);
            // On a round wall the first coordinate is an angle and not a length, so this opening
            // is 23.8 wide in angle and looks broader on a thicker tower.
            pen.Hole(pen.Round(x, y, radius), 100, high * .55f, 7 * 3.4f, 17, line: 1);
            pen.Drum(x, y, radius, radius + 6, high - 3, high + 6, wall.Shaded(.4f));
            pen.Drum(x, y, radius + 6, radius + 6, high + 6, high + 18, wall, Parse("#7A5A5E"));
            // The cone returns its tip in the picture, which saves working out the place of the
            // flag again. The flag starts 4 lower, so no gap shows between pole and roof.
            Vector2 tip = pen.Cone(x, y, radius + 3, high + 18, high + 24 + roof, blue);
            if (flies)
                pen.Flag(tip + new Vector2(0, 4), Palette.Ours, 34, 34);
        }
        Tower(-62, 30, 17, 74, 50);
        pen.Box(-60, 66, 20, 30, -4, 62, wall.Shaded(.25f));
        Tower(4, 22, 30, 138, 74, flies: true);
        Tower(72, 26, 17, 70, 48);
        pen.Box(-62, 62, -34, -24, -4, 52, wall);
        pen.Blocks(pen.Front(-34), -60, 58, 0, 48, wall, 12);
        // Battlements 11 wide at a step of 20, which leaves gaps of 9. They run from -58 to 53 and
        // start at 52, just where the front wall ends.
        for (int i = 0; i < 6; i++)
            pen.Box(-58 + i * 20, -47 + i * 20, -36, -28, 52, 62, wall.Lit(.2f), wall.Lit(.6f));
        pen.Door(pen.Front(-34), 0, -4, 30, 40, Parse("#7C4B30"), wall.Lit(.5f));
        Tower(-66, -30, 19, 58, 46);
        Tower(68, -30, 19, 58, 46);
    }

    // The hay ricks are as large as churches, with a door and a weathercock.
    private static void Ricks(BuildingPen pen)
    {
        // Small ricks behind the great one come first, and those in front of it come after its
        // door and window.
        foreach (
            (float x, float y, float size) in ((float, float, float)[])[(-96, 30, .42f), (-70, 52, .4f), (78, 60, .44f), (104, 26, .4f)]
        )
            Heap(pen, pen.At(x, y), size);
        Heap(pen, pen.At(0, 0), 1.25f);
        pen.Door(pen.Front(-40), -6, 0, 24, 42, rust, plank);
        pen.Window(pen.Front(-36), -6, 68, 15, 18, lit: true, frame: plank);
        // From here on the weathercock is placed in picture points around the top of the great
        // rick, so its pole and bird move together if the height 150 changes.
        Vector2 top = pen.At(0, 0, 150);
        pen.Pen.Line(Shapes.Angular(top + new Vector2(0, 12), top - new Vector2(0, 26)), 5, pen.Line);
        pen.Face(
            ((Shape)"-18,-26! -8,-34 2,-30 8,-42! 14,-40 20,-34! 13,-30 10,-20 -4,-18 -14,-34!").Moved(top.X, top.Y),
            Palette.Brass,
            1.6f
        );
        foreach ((float x, float y) in ((float, float)[])[(-64, -34), (62, -34), (92, -14)])
            Heap(pen, pen.At(x, y), .44f);
    }

    /// <summary>
    /// Draws one rick with its foot at a picture point, not a ground place; callers turn the ground
    /// into the picture with pen.At first. The shape is scaled around its own foot and only then
    /// moved, because the other order would shift the foot as well.
    /// </summary>
    private static void Heap(BuildingPen pen, Vector2 foot, float size)
    {
        Shape hay = ((Shape)"-52,2! -60,-30 -46,-74 -20,-104 0,-112 20,-104 46,-74 60,-30 52,2! 0,14").Scaled(size).Moved(foot.X, foot.Y);
        pen.Pen.Surface(hay, straw, 14 * size, 4 * size, 0, inside: () =>
        {
            for (int i = 0; i < 16; i++)
            {
                // Sixteen straws in two rows of eight, with x from -45.5 to 45.5. The term with
                // Abs(x) starts the outer straws lower, to follow the rounded top: in the upper
                // row the first starts at -31.85,-55.25 and ends at -45.5,-38.
                float x = (i % 8 - 3.5f) * 13,
                    y = i < 8 ? -78 : -30;
                pen.Pen.Brush(
                    Shapes
                        .Through(new(x * .7f, y + MathF.Abs(x) * .5f), new(x * .9f, y + 20), new(x, y + 40))
                        .Scaled(size)
                        .Moved(foot.X, foot.Y),
                    4 * size,
                    Parse("#B07A34").Faded(.75f)
                );
            }
            pen.Pen.Brush(((Shape)"-56,-44 0,-34 56,-44").Scaled(size).Moved(foot.X, foot.Y), 6 * size, Parse("#A8722E"), .4f, .4f);
        });
        // The outline comes last and keeps its width of 1.6 at any size, so small and large ricks
        // have the same weight of line.
        pen.Pen.Line(hay, 1.6f, pen.Line, closed: true);
    }

    // The toll hut is far too large for its bridge.
    private static void TollBridge(BuildingPen pen)
    {
        SKColor stone = Parse("#D9C7A6");
        Shape water = Shapes.Patch(pen.Chance, 0, 14, 128, 30, 12, .05f);
        pen.Pen.Fill(water.Moved(-2, -4), Parse("#6E7B54"));
        pen.Pen.Surface(water, Parse("#78B0B2"), 0, 0, 0, alone: false);
        // Thirteen points along one edge of the arched deck, from x -112 to about 112. Half a sine
        // wave lifts them from 10 at the ends to 34 in the middle. The deck and the front face
        // both use it, so their edges meet.
        Vector2[] Rail(float y) =>
            [.. Enumerable.Range(0, 13).Select(i => pen.At(-112 + i * 18.7f, y, 10 + 24 * MathF.Sin(i / 12f * MathF.PI)))];
        // The far edge is reversed so that the outline runs round the deck. Without that the two
        // long sides would cross.
        pen.Face(Shapes.Angular([.. Rail(-18), .. Rail(18).Reverse()]), Parse("#EBD7A6"), 1.4f);
        Shape front = Shapes.Angular([.. Rail(-18), pen.At(112, -18, -4), pen.At(-112, -18, -4)]);
        pen.Face(front, stone, 1.5f, inside: () => pen.Blocks(pen.Front(-18), -100, 100, 0, 32, stone, 14));
        foreach (float x in (float[])[-52, 0, 52])
            pen.Hole(pen.Front(-18), x, -6, 34, x == 0 ? 27 : 21);
        pen.Box(6, 70, -16, 32, 26, 92, plaster);
        pen.Blocks(pen.Front(-16), 6, 70, 28, 84, plaster, 6);
        pen.Door(pen.Front(-16), 24, 28, 18, 34, Parse("#3E7F74"), wood);
        pen.Window(pen.Front(-16), 52, 44, 16, 20, lit: true);
        pen.Eave(6, 70, -16, 92);
        pen.Gable(6, 70, -16, 32, 92, 54, rust, plaster, rows: 5);
        // The barrier rises 8 over a length of 80, and the .1 in the stripes below is that same
        // slope. Change both together.
        pen.Beam(pen.Front(-24), -6, 44, -86, 52, 8, Parse("#E0392F"));
        foreach (float x in (float[])[-22, -48, -74])
            pen.Beam(pen.Front(-24), x, 45.5f - x * .1f + 0, x - 10, 46.5f - x * .1f, 8, Palette.Cream);
        // The post stands nearer than the bar and is painted after it, so it covers the bar's end
        // at x -6.
        pen.Box(-8, 0, -26, -18, 14, 52, timber);
    }

    // The plank is longer than the village and rests on its roofs.
    private static void LongPlank(BuildingPen pen)
    {
        // A side shed whose measures all grow from size, apart from the window's own width and
        // height and the trim of the roof. At .94 its ridge is at about 62.
        void Shed(float x, float y, float size, SKColor roof)
        {
            pen.Box(x - 24 * size, x + 24 * size, y - 18 * size, y + 18 * size, -4, 40 * size, plaster);
            pen.Window(pen.Front(y - 18 * size), x, 14 * size, 11, 14, lit: true, square: true, frame: timber);
            pen.Gable(x - 24 * size, x + 24 * size, y - 18 * size, y + 18 * size, 40 * size, 26 * size, roof, plaster, 6, 5, 0);
        }
        Shed(-92, 20, .94f, Parse("#7B6A92"));
        Shed(98, 20, .94f, rust);
        foreach (float x in (float[])[-42, 46])
            pen.Box(x - 4, x + 4, 24, 32, -4, 62, timber);
        pen.Box(-44, 48, 14, 28, -4, 48, Parse("#B58654"));
        Vector2 hub = pen.At(2, -6, 30);
        pen.Face(Shapes.Star(hub.X, hub.Y, 18, 33, 27), Parse("#D5D3DC"), 1.6f);
        pen.Pen.Dot(hub.X, hub.Y, 5, pen.Line);
        pen.Box(-40, 46, -18, -4, -4, 22, wood, plank);
        foreach (float x in (float[])[-42, 46])
            pen.Box(x - 4, x + 4, -26, -18, -4, 62, wood);
        pen.Gable(-46, 50, -24, 28, 62, 42, Parse("#5E7F6B"), Parse("#B58654"), rows: 4);
        // Painted after the roofs so that it lies across them. The middle roof starts at 62 and
        // rises 42, to 104, so the plank from 96 to 106 sits a little into the ridge instead of
        // floating above it.
        pen.Box(-150, 156, -8, 6, 96, 106, plank, Parse("#F0D2A0"), 1.8f);
        for (int i = 0; i < 7; i++)
            pen.Beam(pen.Front(-8), -136 + i * 42, 101, -112 + i * 42, 101.5f, 1.6f, wood.Shaded());
        // A stack of three, two and one logs. The half steps centre each row on the one below: y
        // is -52, -35, -18, then -43.5, -26.5, then -35. Rows are 14 apart while a log's end is 19
        // high, so they nest.
        foreach ((float z, int count) in ((float, int)[])[(8, 3), (22, 2), (36, 1)])
            for (int i = 0; i < count; i++)
            {
                Vector2 log = pen.At(-70, -52 + (i + (3 - count) * .5f) * 17, z);
                pen.Face(
                    Shapes.Through(new(log.X, log.Y - 9), new(log.X - 40, log.Y - 18), new(log.X - 40, log.Y), new(log.X, log.Y + 9)),
                    Parse("#9A6A48"),
                    1.4f
                );
                pen.Face(Shapes.Oval(log.X, log.Y, 7.5f, 9.5f), Parse("#EBC88E"), 1.4f);
            }
    }

    // The clock has one word instead of numbers.
    private static void Saturday(BuildingPen pen)
    {
        pen.Drum(0, 0, 60, 60, -3, 3, Parse("#C9A67C"), Parse("#E3C79A"), line: 1);
        pen.Drum(0, 0, 50, 50, 3, 48, Parse("#6B4458"), line: 1.2f);
        pen.Drum(0, 0, 58, 58, 3, 20, wood, line: 1.2f);
        for (int i = 0; i < 11; i++)
        {
            // Eleven round goods at angles 24 to 154, in four repeating colours. They follow the
            // counter's curve because the wall places them, so only the angle has to be counted.
            Vector2 at = pen.Round(0, 0, 54).Place(new(24 + i * 13, 25));
            pen.Face(
                Shapes.Oval(at.X, at.Y, 6.5f),
                Parse(((string[])["#E8743B", "#8FA84A", "#F0C860", "#B3423A"])[i % 4]),
                1.2f,
                outline: false
            );
        }
        Tent(pen, 0, 0, 80, 52, 124, Parse("#D5693F"));
        Vector2 clock = pen.At(0, -20, 100);
        pen.Face(Shapes.Oval(clock.X, clock.Y, 31), Palette.Brass, 2);
        pen.Face(Shapes.Oval(clock.X, clock.Y, 25), Parse("#FFF6DC"), 1.4f, outline: false);
        // The word is a plain bar under the middle of the clock, and the two hands start at the
        // middle. All are picture points around clock and go along when it is moved.
        pen.Pen.Line(Shapes.Angular(clock - new Vector2(14, -10), clock + new Vector2(14, 10)), 3.6f, rust);
        pen.Pen.Line(Shapes.Angular(clock, clock - new Vector2(0, 18)), 4, pen.Line);
        pen.Pen.Line(Shapes.Angular(clock, clock + new Vector2(12, -5)), 4, pen.Line);
    }

    /// <summary>
    /// Draws a striped tent roof with a hanging hem and a flag. It depends on nothing but its
    /// arguments, and is internal so that code outside this class can call it. Heights are
    /// absolute, while the hem's drop and the flag grow with the radius.
    /// </summary>
    internal static void Tent(BuildingPen pen, float x, float y, float radius, float hem, float high, SKColor stripe)
    {
        const int Gores = 9;
        Vector2 tip = pen.At(x, y, high);
        Wall edge = pen.Round(x, y, radius);
        // Nine panels sweep the half circle from 180 down to 0, which is 20 each; the middle one
        // spans 100 to 80. The other half of the tent isn't drawn at all.
        for (int i = 0; i < Gores; i++)
        {
            (Vector2 a, Vector2 b) = (edge.Place(new(180 - i * 180f / Gores, hem)), edge.Place(new(180 - (i + 1) * 180f / Gores, hem)));
            // The lowest point of the hem lies halfway between the panel's edges and .26 of the
            // radius below: with radius 80 and hem 52 it is at 31.2.
            Vector2 low = edge.Place(new(180 - (i + .5f) * 180f / Gores, hem - radius * .26f));
            // A point .42 of the way out but .62 of the way down. As it goes down faster than out,
            // the canvas sags inward; with equal shares the edge would be straight.
            Vector2 Flank(Vector2 foot) => new(tip.X + (foot.X - tip.X) * .42f, tip.Y + (foot.Y - tip.Y) * .62f);
            SKColor colour = i % 2 == 0 ? stripe : Parse("#F6E7C8");
            // Light is laid over the stripes afterwards: panels 0 and 1 are lit, 2 to 5 stay as
            // they are, and 6 to 8 are shaded. Panel 7, for instance, is the cream stripe in
            // shade.
            colour =
                i > 5 ? colour.Shaded()
                : i < 2 ? colour.Lit(.3f)
                : colour;
            pen.Face(new(new Knot(a, true), new(Flank(a)), new(tip, true), new(Flank(b)), new(b, true)), colour, 1.2f);
            pen.Face(
                new(new Knot(a, true), new(b, true), new(Vector2.Lerp(b, low, .7f)), new(low), new(Vector2.Lerp(a, low, .7f))),
                colour.Shaded(.3f),
                1.2f
            );
        }
        pen.Flag(tip + new Vector2(0, 5), Parse("#3F7285"), radius * .38f, radius * .34f);
    }

    // The mine has a grand gate, and daylight at its far end.
    private static void Mine(BuildingPen pen)
    {
        SKColor rock = Parse("#C4B19E");
        Shape hill = "-104,6! -98,-26 -74,-40 -62,-72! -44,-92! -26,-86! -6,-126! 18,-118! 34,-84! 58,-74! 76,-46 98,-30 104,6! 0,18";
        pen.Face(hill, rock, 1.7f, inside: () =>
        {
            pen.Pen.Fill("-6,-126! 8,-90! 2,-60! 26,-30! 22,20! 110,20! 110,-130!", Parse("#54305E"), .34f);
            pen.Pen.Fill("-44,-92! -34,-64! -46,-40! -30,-6! -8,-20! -14,-58! -6,-126! -26,-86!", rock.Shaded(.35f));
            pen.Pen.Strokes(4, rock.Shaded(1.3f), "44,-66 58,-44", "60,-58 74,-34", "34,-40 44,-22", "72,-28 82,-12");
        });
        pen.Face("-42,12! -42,-38 -12,-62 18,-38 18,12!", Parse("#2C1B30"), 2, outline: false);
        pen.Pen.Fill("-24,10! -24,-22 -12,-34 0,-22 0,10!", Parse("#FFE9A8"));
        pen.Pen.Fill("-24,10! -24,0 -12,-6 0,0 0,10!", Parse("#9CC05F"));
        foreach (float x in (float[])[-50, 18])
        {
            pen.Face(Shapes.Box(x, -52, 14, 66, 2), Parse("#F0DFC0"), 1.6f);
            pen.Face(Shapes.Box(x - 4, -58, 22, 9, 2), Parse("#F7EBD0"), 1.6f);
        }
        pen.Face("-60,-58! -12,-92! 38,-58!", Parse("#F0DFC0"), 1.7f);
        pen.Face(Shapes.Oval(-12, -69, 7), Palette.Brass, 1.5f, outline: false);
        Vector2 cart = new(72, 22);
        pen.Face(((Shape)"-20,-18! -10,-34! -1,-24! 6,-38! 20,-18!").Moved(cart.X, cart.Y), Parse("#D9488F"), 1.5f);
        pen.Face(((Shape)"-25,-20! 25,-20! 18,6! -18,6!").Moved(cart.X, cart.Y), Parse("#8E7C8C"), 1.6f);
        foreach (float x in (float[])[-10, 11])
            pen.Face(Shapes.Oval(cart.X + x, cart.Y + 7, 7), Parse("#6B4A3E"), 1.5f);
    }

    // An oak that is a court: the judge has a chair on one branch, and somebody else has a higher one.
    private static void Oak(BuildingPen pen)
    {
        SKColor bark = Parse("#8E6244");
        pen.Pen.Surface(
            "-44,12! -22,2 -20,-30 -24,-66! -70,-96! -64,-106! -14,-84! -8,-130! 10,-130! 14,-92! 58,-122! 66,-112! 26,-66! 22,-30 30,0 52,12! 24,10 4,16 -18,10",
            bark,
            12,
            3,
            2.8f,
            inside: () => pen.Pen.Strokes(4, Parse("#5E3B34"), "-8,4 -10,-34 -6,-74", "9,4 6,-24 11,-52")
        );
        foreach (
            (float x, float y, float size, string green) in ((float, float, float, string)[])
                [
                    (-78, -122, 38, "#5E8F50"),
                    (78, -132, 40, "#5E8F50"),
                    (-40, -164, 44, "#6B9E57"),
                    (42, -172, 44, "#6B9E57"),
                    (0, -196, 42, "#78AB5E"),
                    (2, -140, 34, "#5E8F50"),
                ]
        )
        {
            Shape crown = Shapes.Patch(pen.Chance, x, y, size, size * .84f, 9, .07f);
            pen.Pen.Surface(crown, Parse(green), size * .3f, 5, 2.4f);
        }
        Chair(pen, -56, -84, 1);
        Chair(pen, 44, -106, 1.2f);
        foreach (float x in (float[])[-20, -7])
            pen.Pen.Line(Shapes.Angular(new(x, -62), new(x - 6, 14)), 4.4f, Parse("#E0B862"));
        for (int i = 0; i < 7; i++)
            pen.Pen.Line(Shapes.Angular(new(-21 - i * .7f, -56 + i * 10), new(-8 - i * .7f, -56 + i * 10)), 3.4f, Parse("#E0B862"));
    }

    private static void Chair(BuildingPen pen, float x, float y, float size)
    {
        pen.Face(((Shape)"-11,0! -11,-34! 0,-42 11,-34! 11,0!").Scaled(size).Moved(x, y), Parse("#B3423A"), 1.8f);
        pen.Face(((Shape)"-16,0! 16,0! 16,-10! -16,-10!").Scaled(size).Moved(x, y), Palette.Brass, 1.8f);
        foreach (float leg in (float[])[-12, 12])
            pen.Pen.Line(Shapes.Angular(new(x + leg * size, y), new(x + leg * size, y + 11 * size)), 4, pen.Line);
    }

    // The lighthouse wears a nightcap over its lamp.
    private static void Lighthouse(BuildingPen pen)
    {
        foreach (
            (float x, float y, float size, string rock) in ((float, float, float, string)[])
                [(-34, 10, 27, "#A8968E"), (30, -6, 31, "#B5A398"), (-6, -20, 37, "#BBAA9C")]
        )
        {
            Vector2 at = pen.At(x, y);
            pen.Face(((Shape)"-1,.3 -.86,-.3 -.3,-.56 .4,-.5 .95,-.1 1,.36 .2,.52").Scaled(size).Moved(at.X, at.Y), Parse(rock), 1.4f);
        }
        for (int i = 0; i < 5; i++)
            pen.Drum(0, 0, 31 - 2.3f * i, 31 - 2.3f * (i + 1), 6 + i * 27, 33 + i * 27, Parse(i % 2 == 0 ? "#C8573C" : "#F6ECD6"), line: 1);
        pen.Window(pen.Round(0, 0, 25), 100, 46, 24, 17, lit: true);
        pen.Drum(0, 0, 18, 28, 138, 146, Parse("#8E7C8C"));
        pen.Drum(0, 0, 28, 28, 146, 151, Parse("#CFC0B2"), Parse("#7A6A78"));
        pen.Drum(0, 0, 15, 15, 150, 174, Parse("#FFE08A"));
        Vector2 head = pen.At(0, 0, 172);
        pen.Pen.Surface(
            ((Shape)"-24,4! -22,-14 -8,-34 12,-40 34,-30 52,-4! 46,4! 32,-10 24,4! 0,10").Moved(head.X, head.Y),
            blue,
            7,
            3,
            2.4f,
            inside: () =>
                pen.Pen.Strokes(
                    7,
                    Palette.Cream,
                    ((Shape)"-18,-12 0,-10 20,-14").Moved(head.X, head.Y),
                    ((Shape)"-6,-28 12,-26 34,-16").Moved(head.X, head.Y)
                )
        );
        pen.Face(((Shape)"-27,-2! 27,-2! 27,9! -27,9!").Moved(head.X, head.Y), Palette.Cream, 1.6f);
        pen.Face(Shapes.Oval(head.X + 50, head.Y + 4, 8), Palette.Cream, 1.6f);
        pen.Box(36, 76, -22, 4, 0, 22, plaster);
        pen.Gable(36, 76, -22, 4, 22, 20, rust, plaster, 5, 5, 0);
    }

    // The bath is hot and round, with a yellow crust.
    private static void Bath(BuildingPen pen)
    {
        pen.Drum(0, 0, 96, 88, -4, 10, Parse("#E3B93E"), Parse("#F2D25C"));
        pen.Drum(0, 0, 82, 78, 10, 30, Parse("#D9C7A6"), Parse("#EBDCC0"));
        pen.Blocks(
            new(place => pen.Round(0, 0, 80).Place(new(20 + (place.X + 60) * 1.1f, place.Y)), false),
            -60,
            66,
            12,
            28,
            Parse("#D9C7A6"),
            14
        );
        Vector2 top = pen.At(0, 0, 30);
        Shape water = Shapes.Oval(top.X, top.Y, 64, 28);
        pen.Face(water, Parse("#8CC8B4"), 1.6f, outline: false, () =>
        {
            pen.Pen.Crescent(water, 8, 7, Parse("#5FA398"));
            pen.Pen.Strokes(4, Parse("#E9F7E4"), "-40,-20 -20,-17 0,-20", "6,-34 24,-31 40,-34", "-16,-42 -2,-40 12,-42");
        });
        for (int i = 0; i < 9; i++)
        {
            Vector2 at = pen.Round(0, 0, 84).Place(new(8 + i * 21, 26));
            pen.Face(Shapes.Patch(pen.Chance, at.X, at.Y, 12, 8, 7, .2f), Parse(i % 2 == 0 ? "#F2D25C" : "#E3B93E"), 1.2f, outline: false);
        }
        // A guest sits in the bath.
        Vector2 guest = top + new Vector2(22, -2);
        pen.Face(Shapes.Oval(guest.X, guest.Y - 12, 11), Parse("#E9BC8E"), 1.6f);
        pen.Face(((Shape)"-13,-15! -8,-27 8,-27 13,-15! 0,-18").Moved(guest.X, guest.Y), Palette.Cream, 1.5f);
        pen.Box(-112, -96, -30, -14, -4, 44, wood, plank);
        pen.Flag(pen.At(-104, -22, 44), Palette.Cream, 30, 28);
    }

    private static void Hives(BuildingPen pen)
    {
        Vector2 pole = pen.At(70, 56);
        pen.Flag(pole, Palette.Brass, 168, 46);
        foreach ((float x, float y, float size) in ((float, float, float)[])[(-48, 30, 1.1f), (38, 34, 1.16f), (-6, -16, 1.5f)])
        {
            Vector2 at = pen.At(x, y);
            foreach (float leg in (float[])[-16, 14])
                pen.Face(Shapes.Box(at.X + leg * size - 3, at.Y - 12, 7, 16), timber, 1.4f);
            pen.Face(((Shape)"-32,-10! 32,-10! 34,-2! -34,-2!").Scaled(size).Moved(at.X, at.Y), Parse("#B9783F"), 1.4f);
            Shape hive = ((Shape)"-27,-11! -30,-36 -18,-68 0,-75 18,-68 30,-36 27,-11! 0,-4").Scaled(size).Moved(at.X, at.Y);
            pen.Pen.Surface(hive, straw, 11 * size, 4, 2.2f, inside: () =>
            {
                foreach (float band in (float[])[24, 36, 48, 60])
                    pen.Pen.Brush(
                        Shapes.Through(new(-31, -band), new(0, 6 - band), new(31, -band)).Scaled(size).Moved(at.X, at.Y),
                        3.4f,
                        Parse("#A8722E"),
                        .3f,
                        .3f
                    );
            });
            pen.Face(((Shape)"-7,-10! -7,-20 0,-26 7,-20 7,-10!").Scaled(size).Moved(at.X - 4, at.Y), dark, 1, outline: false);
        }
        foreach ((float x, float y) in ((float, float)[])[(-74, -76), (-30, -136), (36, -120), (72, -58), (-80, -22)])
        {
            pen.Pen.Dot(x - 2, y - 5, 5, SKColors.White, 3.4f);
            pen.Pen.Dot(x, y, 5.4f, pen.Line, 4);
            pen.Pen.Dot(x + .6f, y, 2, Parse("#F6C64C"), 3.4f);
        }
    }

    // The chapel has sunk to its windows, and its bell rope hangs out of the door.
    private static void Chapel(BuildingPen pen)
    {
        SKColor stone = Parse("#E4DCD0"),
            slate = Parse("#6B6F92");
        pen.Box(-24, 26, -20, 62, -4, 34, stone);
        foreach (float y in (float[])[0, 26, 48])
            pen.Window(pen.Side(26), y - 4, -2, 11, 22, lit: y == 26);
        pen.GableToFront(-24, 26, -20, 62, 34, 50, slate, stone, slate.Shaded(.6f), 7, rows: 4);
        pen.Box(-54, -14, -34, 6, -4, 92, stone);
        pen.Blocks(pen.Front(-34), -54, -14, 0, 88, stone, 9);
        pen.Door(pen.Front(-34), -34, -4, 20, 22, wood, timber);
        pen.Hole(pen.Front(-34), -34, 58, 20, 28);
        pen.Face(
            Shapes.Through(new(-42, 62), new(-40, 73), new(-34, 77), new(-28, 73), new(-26, 62)).Mapped(pen.Front(-34).Place),
            Palette.Brass,
            1.2f,
            outline: false
        );
        pen.Box(-58, -10, -38, 10, 90, 97, stone.Lit(.4f));
        Vector2 tip = pen.Spire(-54, -14, -34, 6, 97, 186, slate, 6);
        pen.Face(Shapes.Star(tip.X, tip.Y - 12, 4, 13, 5), Palette.Brass, 2);
        Vector2 rope = pen.At(-34, -36, 8);
        pen.Pen.Line(
            Shapes.Through(rope, rope + new Vector2(-8, 14), rope + new Vector2(-30, 18), rope + new Vector2(-46, 26)),
            4.6f,
            Parse("#C9A05A")
        );
        foreach ((float x, float y, float wide) in ((float, float, float)[])[(-70, -44, 22), (-14, -50, 26), (30, -28, 24), (40, 40, 26)])
        {
            Vector2 at = pen.At(x, y);
            pen.Pen.Surface(Shapes.Patch(pen.Chance, at.X, at.Y, wide, wide * .4f, 8, .12f), Parse("#A8AE5E"), 4, 2, 0, alone: false);
        }
    }

    private static void Stilts(BuildingPen pen)
    {
        Shape bog = Shapes.Patch(pen.Chance, 4, 8, 124, 46, 12, .08f);
        pen.Pen.Fill(bog.Moved(-2, -4), Parse("#6E5B44"));
        pen.Pen.Surface(bog, Parse("#B4675A"), 0, 0, 0, alone: false);
        pen.Pen.Crescent(bog, 8, 7, Parse("#8C4A4E"));
        pen.Pen.Strokes(4, Parse("#E6B0A0"), "-90,14 -70,17 -50,14", "20,32 44,35 66,32", "60,2 78,4 94,2");
        void Hut(float x, float y, float size, string roof)
        {
            foreach ((float u, float v) in ((float, float)[])[(-26, 18), (28, 18), (-26, -18), (28, -18), (1, -18)])
                pen.Box(x + (u - 3) * size, x + (u + 3) * size, y + (v - 3) * size, y + (v + 3) * size, -6, 32 * size, timber);
            pen.Box(x - 36 * size, x + 38 * size, y - 26 * size, y + 24 * size, 30 * size, 36 * size, wood, plank);
            float front = y - 18 * size;
            pen.Box(x - 26 * size, x + 28 * size, front, y + 18 * size, 36 * size, 66 * size, Parse("#E3C79A"));
            pen.Planks(pen.Front(front), x - 26 * size, x + 28 * size, 36 * size, 66 * size, Parse("#E3C79A"), 7);
            pen.Door(pen.Front(front), x - 8 * size, 36 * size, 13 * size, 23 * size, Parse("#3E7F74"), wood);
            pen.Window(pen.Front(front), x + 15 * size, 44 * size, 12 * size, 14 * size, lit: true, square: true, frame: timber);
            pen.Gable(x - 26 * size, x + 28 * size, front, y + 18 * size, 66 * size, 40 * size, Parse(roof), Parse("#E3C79A"), 10, 9, 0);
            Vector2 rod = pen.At(x + 17 * size, front, 52 * size);
            pen.Pen.Line(Shapes.Through(rod, rod + new Vector2(24, -22), rod + new Vector2(52, -24)), 3.4f, pen.Line);
            pen.Pen.Line(Shapes.Angular(rod + new Vector2(52, -24), rod + new Vector2(53, 44 * size)), 1.8f, pen.Line);
            pen.Pen.Dot(rod.X + 53, rod.Y + 44 * size, 4, Palette.Theirs);
        }
        Hut(-46, 40, .92f, "#C99A4E");
        Hut(34, 2, 1.14f, "#DDB65C");
        pen.Face("-92,18! -50,28 -8,16! -18,36 -48,40 -82,36", rust, 1.7f);
    }

    // The tower is hung from top to bottom with grey socks that never dry.
    private static void SockTower(BuildingPen pen)
    {
        SKColor stone = Parse("#C9B9A2");
        pen.Drum(0, 0, 38, 30, -4, 128, stone, bow: 2);
        pen.Blocks(new(place => pen.Round(0, 0, 34).Place(new(30 + (place.X + 60) * .95f, place.Y)), false), -60, 66, 4, 124, stone, 16);
        pen.Door(pen.Front(-36), 0, -4, 22, 34, wood, plank);
        pen.Drum(0, 0, 30, 42, 126, 138, stone.Shaded(.4f));
        pen.Drum(0, 0, 42, 42, 138, 154, stone, Parse("#7A5A5E"));
        Vector2 tip = pen.Cone(0, 0, 38, 158, 210, Parse("#7B6A92"));
        pen.Flag(tip + new Vector2(0, 4), Palette.Cream, 26, 30);
        foreach ((float low, float from, float to) in ((float, float, float)[])[(112, 150, 36), (78, 152, 30), (44, 148, 60)])
        {
            Wall wall = pen.Round(0, 0, 40);
            pen.Pen.Line(
                Shapes.Through(
                    wall.Place(new(from + 14, low + 4)),
                    wall.Place(new((from + to) / 2, low - 5)),
                    wall.Place(new(to - 14, low + 4))
                ),
                2.6f,
                pen.Line
            );
            for (int i = 0; i < 5; i++)
            {
                Vector2 peg = wall.Place(new(from + (to - from) * i / 4, low - 2));
                pen.Face(
                    ((Shape)"-5,0! 5,0! 5,13 13,17 12,23 0,23 -6,17").Moved(peg.X, peg.Y),
                    Parse(i % 3 == 1 ? "#B4ACB8" : "#9A93A4"),
                    1.5f
                );
            }
        }
    }

    private static void Letterboxes(BuildingPen pen)
    {
        for (int row = 2; row >= 0; row--)
        for (int i = 0; i < 6; i++)
        {
            float x = -92 + i * 36 + row * 6,
                y = -34 + row * 38,
                sunk = (i * 7 + row * 3) % 4 * 3;
            pen.Box(x - 11, x + 11, y - 8, y + 8, -6, 36 - sunk, Parse((i + row) % 5 == 0 ? "#D9A441" : "#C8573C"));
            Vector2 lid = pen.At(x, y, 36 - sunk);
            pen.Face(
                ((Shape)"-12,3! -11,-9 2,-14 13,-6! 15,2! 0,8").Moved(lid.X, lid.Y),
                Parse((i + row) % 5 == 0 ? "#EBC46A" : "#E0795C"),
                1.5f
            );
            pen.Pen.Fill(Openings.Square(x, 20 - sunk, 14, 4.4f).Mapped(pen.Front(y - 8).Place), dark);
            pen.Pen.Line(Shapes.Angular(lid + new Vector2(1, -9), lid + new Vector2(1, -27)), 4.6f, pen.Line);
            pen.Pen.Line(Shapes.Angular(lid + new Vector2(-6, -20), lid + new Vector2(8, -20)), 4.6f, pen.Line);
        }
        Vector2 bag = pen.At(70, -74);
        pen.Pen.Surface(((Shape)"-22,4! -26,-18 -14,-34! 12,-34! 24,-16 20,4! 0,8").Moved(bag.X, bag.Y), Parse("#C9A67C"), 8, 3, 2.4f);
        foreach ((float x, float y) in ((float, float)[])[(-4, -36), (10, -33)])
            pen.Face(((Shape)"-9,-6! 9,-6! 9,6! -9,6!").Turned(x * 3).Moved(bag.X + x, bag.Y + y), Palette.Cream, 1.3f);
    }
}
