/*
 * Draws the landmarks of a snowy chapter and offers them as a table, All, whose entries pair an
 * identifier with the private method that paints it. Nothing is painted while the table is built;
 * the method stored in an entry has to be called with a BuildingPen. Later strokes cover earlier
 * ones, so the order of statements inside a method decides what lies in front. The methods share
 * only the read-only colours here, plus what the pen carries, such as pen.Chance. Screen y grows
 * downward, so negative values lie above the ground, while the heights given to pen.Box count
 * upward.
 */
using SkiaSharp;
using Viruzurive.Art.City;
using Viruzurive.Art.Drawing;
using static SkiaSharp.SKColor;

namespace Viruzurive.Art.Chapters.Landmarks;

/// <summary>The landmarks of Upper Winter: snow up to the chimneys, and orcs who came for the soup.</summary>
internal static class UpperWinter
{
    /// <summary>
    /// Parse throws on a string it cannot read. Here that would happen in the static initializer
    /// and make the whole class unusable, All included, while a bad colour written inside a method
    /// surfaces only when that landmark is drawn.
    /// </summary>
    private static readonly SKColor snow = Parse("#F6FAF8"),
        ice = Parse("#BFE0EA"),
        rock = Parse("#9C99B0"),
        wood = Parse("#A97750"),
        plank = Parse("#C99A68"),
        timber = Parse("#8A5D3C"),
        wool = Parse("#A39CAE"),
        rust = Parse("#C8573C"),
        dark = Parse("#3A2038");

    /// <summary>
    /// The method names are stored as delegates, so building the table draws nothing. The with
    /// expression copies each entry and sets Size to .9 on the copy, keeping Life where it was
    /// given; a Size written inside a single entry would be overwritten. Life positions are typed
    /// by hand to suit the drawings: chimneys smokes at -8, -120 because its tallest stack stands
    /// at x -6, so moving that stack means moving its smoke too.
    /// </summary>
    public static readonly Landmark[] All =
    [
        .. new Landmark[]
        {
            new("soup_cauldron", Cauldron, (-70, 70, -50, 50, 90)),
            new("snowman", Snowman, (-44, 44, -30, 30, 130)),
            new("clean_axe", CleanAxe, (-80, 80, -30, 30, 50)),
            new("school_desk", SchoolDesk, (-40, 40, -20, 20, 60)),
            new("frozen_flags", FrozenFlags, (-90, 90, -30, 30, 20)),
            new("hot_spring", HotSpring, (-90, 90, -50, 50, 40)) { Life = new("steam", 0, -20) },
            new("fallen_star", FallenStar, (-90, 90, -60, 60, 16)) { Life = new("smoke", 0, -90) },
            new("wolf_choir", WolfChoir, (-110, 110, -30, 40, 60)),
            new("sock_sledge", SockSledge, (-80, 80, -24, 24, 60)),
            new("chimneys", Chimneys, (-90, 90, -40, 40, 30)) { Life = new("smoke", -8, -120) },
            new("copper_bell", CopperBell, (-90, 90, -40, 40, 100)),
            new("street_lamp", StreetLamp, (-40, 50, -20, 20, 50)),
            new("long_horn", LongHorn, (-110, 110, -20, 20, 30)),
            new("broken_road", BrokenRoad, (-80, 80, -30, 30, 30)),
            new("knitted_bridge", KnittedBridge, (-110, 110, -20, 20, 40)),
            new("ice_cellar", IceCellar, (-90, 90, -30, 30, 100)),
            new("ice_islet", IceIslet, (-40, 30, -20, 30, 60)),
            new("ice_arch", IceArch, (-70, 70, -20, 20, 120)),
            new("mammoth_gate", MammothGate, (-100, 100, -30, 30, 90)),
        }.Select(landmark => landmark with { Size = .9f }),
    ];

    /// <summary>
    /// Layers run from the posts and flames, through the pot and its contents, to the spoon and the
    /// row of discs, which must stay last to hang in front.
    /// </summary>
    private static void Cauldron(BuildingPen pen)
    {
        // Scaling x by .8 keeps its sign, so the posts lean toward each other: feet at -78 and 78,
        // tops at -62.4 and 62.4.
        foreach (float x in (float[])[-78, 78])
            pen.Pen.Line(Shapes.Angular(new(x, 14), new(x * .8f, -128)), 12, timber);
        // Each flame tip reaches y -10 after the move, while the pot's underside hangs to about
        // 16. The pot is painted next and hides the tips, so the fire seems to burn beneath it.
        foreach (float x in (float[])[-36, 0, 36])
            pen.Pen.Surface(((Shape)"-14,10! -9,-14 -2,-4! 2,-26 9,-6! 14,10!").Moved(x, 16), Parse("#F2872E"), 4, 3, 1.6f);
        pen.Pen.Surface("-70,-62! -78,-26 -50,8 0,16 50,8 78,-26 70,-62!", Parse("#5F5A72"), 20, 5, 3);
        // Rim and soup are ovals around one centre. The soup is 12 narrower on each side and 6
        // shallower, and that difference is what remains visible as the rim.
        pen.Face(Shapes.Oval(0, -62, 74, 22), Parse("#7C7790"), 2.2f);
        pen.Face(Shapes.Oval(0, -62, 62, 16), Parse("#E5A14E"), 1.8f, outline: false);
        foreach (
            (float x, float y, string what) in ((float, float, string)[])[(-28, -63, "#C8573C"), (2, -57, "#8FA84A"), (30, -66, "#F4E6C6")]
        )
            pen.Face(Shapes.Oval(x, y, 8, 5), Parse(what), 1.3f, outline: false);
        pen.Pen.Line("34,-62! 84,-120!", 8, plank);
        for (int i = 0; i < 5; i++)
        {
            // Five centres from -76 to 76 in steps of 38. The discs reach 27 to each side, so each
            // overlaps the one before it by about 16.
            float x = -76 + i * 38;
            // The distance from the middle index bends the row into an arc: offsets 14, 7, 0, 7,
            // 14 give y -124 at the ends and -138 in the centre. The boss below repeats the same
            // formula and has to change with it.
            pen.Pen.Surface(Shapes.Oval(x, -138 + MathF.Abs(i - 2) * 7, 27, 24), Parse(i % 2 == 0 ? "#B3593A" : "#D9A441"), 6, 3, 2.4f);
            pen.Face(Shapes.Oval(x, -138 + MathF.Abs(i - 2) * 7, 7), Parse("#D5D3DC"), 1.5f, outline: false);
        }
    }

    private static void Snowman(BuildingPen pen)
    {
        // Painted from the ground up so that each ball sits over the top of the one below. The
        // first spans y 15 to -71 and the second starts at about -61, an overlap of 10 that keeps
        // the joints closed.
        foreach ((float y, float size) in ((float, float)[])[(-28, 50), (-92, 36), (-142, 26)])
            pen.Pen.Surface(Shapes.Oval(0, y, size, size * .86f), snow, 12, 0, 2.6f);
        foreach ((Shape arm, float x) in ((Shape, float)[])[("-30,-98! -62,-116 -78,-108!", 0), ("30,-98! 60,-122 74,-136!", 0)])
            pen.Pen.Line(arm.Moved(x, 0), 6, timber);
        pen.Pen.Surface("-28,-150! -26,-178 0,-190 26,-178 28,-150! 0,-158", Parse("#8C94AC"), 7, 3, 2.6f);
        pen.Face("0,-188! -4,-214 14,-222 26,-206!", rust, 1.8f);
        pen.Face("2,-142! 40,-134! 2,-132!", Parse("#E8743B"), 1.7f, outline: false);
        foreach (float x in (float[])[-9, 9])
            pen.Pen.Dot(x, -150, 3.6f, pen.Line);
        pen.Face("-18,-104! -6,-104! -8,-88! -16,-88!", Parse("#3E6FB0"), 1.4f, outline: false);
        pen.Face(Shapes.Star(-12, -78, 5, 13, 6), Palette.Brass, 1.6f, outline: false);
        // Buttons at y -102, -82 and -62. They stand at x 8 instead of the centre line because the
        // star badge, centred on -12 with a reach of 13, takes the room up to x 1.
        for (int i = 0; i < 3; i++)
            pen.Pen.Dot(8, -102 + i * 20, 3.4f, pen.Line);
    }

    private static void CleanAxe(BuildingPen pen)
    {
        // A pile listed row by row from the bottom: three blocks, then two, then one. Keep that
        // order, since each upper block has to cover the top of those it rests on.
        foreach ((float x, float y) in ((float, float)[])[(-62, -6), (-16, 0), (32, -4), (-40, -36), (8, -32), (-14, -64)])
        {
            // The outline is written twice, once for the block and once for its snowy edge. Change
            // both strings and both moves together, or the snow no longer follows the block.
            pen.Pen.Surface(((Shape)"-4,-17! 74,-26! 78,2! 0,13!").Moved(x, y), Parse("#8A93A8"), 8, 3, 2.4f, inside: () =>
                pen.Pen.Crescent(((Shape)"-4,-17! 74,-26! 78,2! 0,13!").Moved(x, y), 1, 9, snow)
            );
            pen.Face(Shapes.Oval(x - 2, y - 2, 12, 15), Parse("#D9C4A4"), 1.8f);
            pen.Pen.Line(Shapes.Oval(x - 2, y - 2, 6, 8), 1.8f, timber);
        }
        // The same line is stroked wide in the outline colour and then narrower in wood: 8 against
        // 4.6 leaves a rim of 1.7 on each side. Poles and handles elsewhere use this pairing, and
        // swapping the two strokes would hide the wood.
        pen.Pen.Line("8,-88! 36,-148!", 8, pen.Line);
        pen.Pen.Line("8,-88! 36,-148!", 4.6f, plank);
        pen.Pen.Surface("18,-146! 40,-158! 62,-138! 56,-116 36,-128!", Parse("#DDE4F0"), 4, 4, 2.2f);
        pen.Face(Shapes.Star(70, -156, 4, 15, 4), SKColors.White, 1.4f);
    }

    private static void SchoolDesk(BuildingPen pen)
    {
        pen.Crag("-112,16! -84,-12 -30,-30 30,-30 86,-10 112,16! 0,26", Parse("#DDE6EA"));
        pen.Box(-34, 34, -16, 16, 66, 74, wood, plank);
        // Legs end at height 66, exactly the underside of the desk top above, and start at 28
        // because the desk stands on a snow mound and not at ground level. Only three corners are
        // listed; the back left one gets no leg.
        foreach ((float x, float y) in ((float, float)[])[(-30, -12), (30, -12), (30, 12)])
            pen.Box(x - 3, x + 3, y - 3, y + 3, 28, 66, timber);
        pen.Chair(-48, -26, 1.1f, rust);
        pen.Face("-6,-98! 20,-92! 18,-80! -8,-86!", Palette.Cream, 1.6f);
        pen.Pen.Line("78,-14! 52,-142!", 8, pen.Line);
        pen.Pen.Line("78,-14! 52,-142!", 4.6f, plank);
        pen.Pen.Surface("54,-140! 20,-158 -22,-146! 14,-146 48,-128!", Parse("#C9CFDC"), 4, 3, 2.2f);
    }

    private static void FrozenFlags(BuildingPen pen)
    {
        // Two rows of five poles climb in step, 16 to the right and 18 up each time. The first row
        // runs from -96, 24 to -32, -48, the second from 34, 40 to 98, -32.
        for (int i = 0; i < 5; i++)
            foreach (
                (float x, float y, string colour, bool left) in ((float, float, string, bool)[])
                    [(-96 + i * 16, 24 - i * 18, "#7FA6D8", false), (34 + i * 16, 40 - i * 18, "#D89A8E", true)]
            )
                pen.Pen.Placed(
                    x,
                    y - 10,
                    () =>
                    {
                        // Inside Placed the coordinates are local, with the pole's foot at 0,0.
                        // The mirrored argument flips the second row, so its flags fly left,
                        // toward the flags of the first.
                        pen.Pen.Line("0,0! 0,-88!", 6.6f, pen.Line);
                        pen.Pen.Line("0,0! 0,-88!", 3.4f, plank);
                        pen.Pen.Surface("2,-86! 18,-92 36,-82 46,-88! 46,-58! 34,-54 18,-62 2,-56!", Parse(colour), 5, 3, 2.2f);
                        // Icicles have their base at y -58, on the flag's lower hem, and their tip
                        // at -42. They follow the flag so that their tops cover the hem and seem
                        // to grow from it.
                        foreach (float drop in (float[])[10, 24, 38])
                            pen.Face(Shapes.Angular(new(drop - 4, -58), new(drop + 4, -58), new(drop, -42)), ice, 1.1f);
                    },
                    mirrored: left
                );
    }

    private static void HotSpring(BuildingPen pen)
    {
        pen.Stall(-62, -50, .84f, rust, ice);
        pen.Stall(58, -52, .84f, Parse("#3E6FB0"), ice);
        // Patch takes pen.Chance for its outline, so the pool is made once and reused. The stone
        // rim is the same shape enlarged by 1.14; a second call to Patch could produce an edge
        // that no longer matches the water.
        Shape pool = Shapes.Patch(pen.Chance, 0, -12, 76, 34, 12, .06f);
        pen.Pen.Surface(pool.Scaled(1.14f), Parse("#B4AFC0"), 6, 3, 2.6f);
        pen.Face(pool, Parse("#7CC4BC"), 1.8f, outline: false, () => pen.Pen.Strokes(4, snow, "-44,-14 -24,-11 -4,-14", "10,0 30,3 48,0"));
        // These two stalls come after the pool because they stand in front of it, lower on the
        // screen and slightly larger, .94 against .84 for the pair behind.
        pen.Stall(-96, 12, .94f, Parse("#5E8F50"), ice);
        pen.Stall(92, 12, .94f, Parse("#D9A441"), ice);
        pen.Face(Shapes.Oval(18, -24, 10), Parse("#8DB068"), 1.7f);
        pen.Face("6,-27! 10,-37 26,-37 30,-27! 18,-30", rust, 1.6f);
    }

    private static void FallenStar(BuildingPen pen)
    {
        pen.Pen.Surface("-122,6! -104,-26 -52,-40 0,-44 56,-40 106,-26 122,6! 90,28 0,36 -90,28", Parse("#D5DEE6"), 12, 5, 2.8f);
        pen.Face(Shapes.Oval(0, -10, 84, 28), Parse("#8A7690"), 2, outline: false);
        pen.Pen.Glow(0, -16, 80, 44, Parse("#FFB04E"), .8f);
        pen.Pen.Surface(Shapes.Star(0, -62, 5, 74, 32).Turned(9), Parse("#F6C64C"), 14, 6, 3);
        // The added 4 puts the eyes at -7 and 16. Their midpoint of 4.5 lies over the middle of
        // the mouth, which runs from -8 to 16.
        foreach (float x in (float[])[-11, 12])
            pen.Pen.Dot(x + 4, -66, 4.4f, pen.Line, 6);
        pen.Pen.Line("-8,-48 4,-54 16,-48", 4, pen.Line);
        // The near edge of the crater has to stay last. It covers the lower points of the star,
        // which is what makes the star look sunk into the ground.
        pen.Pen.Surface("-88,10! -60,-8 -20,0 24,-6 64,-8 90,8! 50,26 -50,26", Parse("#B9A7B4"), 5, 3, 2.2f);
    }

    private static void WolfChoir(BuildingPen pen)
    {
        pen.Crag("-126,12! -122,-64! -84,-110! -20,-126! 40,-122! 98,-98! 124,-50! 128,14! 0,0", rock, snow);
        pen.Crag("-120,18! -112,-36! -70,-66! 0,-76! 68,-68! 110,-34! 120,20! 0,8", rock.Lit(.2f), snow);
        // The first five stand along the upper ridge and the last four along the lower one. Both
        // ridges are already painted, so no singer is cut off by rock.
        foreach (
            (float x, float y) in ((float, float)[])
                [(-88, -86), (-48, -110), (0, -118), (46, -112), (88, -84), (-74, -44), (-26, -60), (24, -60), (72, -44)]
        )
            pen.Pen.Placed(x, y, () =>
            {
                // Coat colour depends on the position: x values divisible by 4, such as -88 or 24,
                // get the darker coat, while 46, -74 and -26 get the lighter one. The remainder
                // may be negative, -2 for -74, but only zero is tested. Nudging a singer sideways
                // can therefore change its colour.
                pen.Pen.Surface(
                    "-10,4! -12,-14 -4,-26! -8,-44! 0,-38! 8,-48! 8,-26 12,-10 10,4!",
                    Parse(x % 4 == 0 ? "#7E7A92" : "#B0A9BA"),
                    4,
                    2,
                    2
                );
                pen.Pen.Dot(2, -34, 2, pen.Line);
            });
        pen.Pen.Line("0,24! 0,-14!", 6, pen.Line);
        pen.Pen.Line("-16,26! 0,18! 16,26!", 6, pen.Line);
        pen.Face("-24,-14! 20,-18! 16,-42! -22,-36!", Palette.Cream, 2);
        pen.Pen.Strokes(3, dark, "-14,-30 -2,-32 10,-35", "-14,-22 -2,-24 10,-27");
    }

    private static void SockSledge(BuildingPen pen)
    {
        // Both runners end at x 88 and curl up by 20 at the left. The one at y 10 is painted
        // first, so the nearer one at 22 lies over it.
        foreach (float y in (float[])[10, 22])
            pen.Pen.Line(Shapes.Through(new(-92, y - 20), new(-96, y - 6), new(-78, y), new(88, y)), 8, Parse("#5F6B86"));
        pen.Face("-80,-2! 84,-2! 84,10! -80,10!", plank, 2);
        // Crates in rows of three, two and one, each given by its bottom centre. Rows are 38
        // apart, the height of a crate, so each row rests on the one below; neighbours are 42
        // apart at a width of 40, which leaves a gap of 2.
        foreach ((float x, float y) in ((float, float)[])[(-52, -2), (-10, -2), (32, -2), (-32, -40), (10, -40), (-12, -78)])
        {
            pen.Face(Shapes.Box(x - 20, y - 38, 40, 38, 2), wood, 2);
            pen.Pen.Line(Shapes.Angular(new(x - 17, y - 4), new(x + 17, y - 34)), 6, timber);
        }
        pen.Pen.Line("68,0! 68,-176!", 9, pen.Line);
        pen.Pen.Line("68,0! 68,-176!", 5, plank);
        pen.Pen.Surface("68,-172! 110,-178! 112,-130! 146,-112 150,-88 128,-80 92,-92! 70,-116!", wool, 9, 4, 2.8f);
        pen.Face("67,-173! 111,-179! 112,-164! 68,-158!", rust, 1.6f);
    }

    private static void Chimneys(BuildingPen pen)
    {
        pen.Crag("-126,14! -96,-14 -40,-26 20,-24 88,-16 126,12! 60,28 -60,28", snow);
        // The last two stacks stand lowest on the screen and are therefore listed last, in front
        // of the rest. The stack at -6 is the tallest, at 92, and the brass disc painted after the
        // loop sits on it.
        foreach (
            (float x, float y, float high, string brick) in ((float, float, float, string)[])
                [
                    (-84, -4, 54, "#B3593A"),
                    (-42, -16, 70, "#A8708A"),
                    (-6, -8, 92, "#B9694A"),
                    (40, -18, 62, "#8C7A92"),
                    (80, -4, 76, "#B3593A"),
                    (26, 12, 44, "#A8553A"),
                    (-62, 16, 40, "#8C7A92"),
                ]
        )
        {
            pen.Pen.Placed(x, y, () =>
            {
                pen.Box(-13, 13, -11, 11, 0, high, Parse(brick));
                // The cap starts exactly where the shaft ends, at high, and juts out 4 on each
                // side. The snow patch that follows hides the line where the shaft meets the
                // ground.
                pen.Box(-17, 17, -15, 15, high, high + 9, Parse(brick).Lit(.3f), dark);
                pen.Pen.Surface("-22,2 -8,-5 14,0 20,7 0,11", snow, 0, 0, 0, alone: false);
            });
        }
        pen.Face(Shapes.Oval(-8, -34, 8), Palette.Brass, 1.8f, outline: false);
        pen.Pen.Dot(-8, -34, 2.6f, pen.Line);
    }

    private static void CopperBell(BuildingPen pen)
    {
        // One Shape serves both the body and the snow on it, so a change to the outline carries
        // over to the crescent by itself.
        Shape bell = "-112,16! -92,-22 -78,-92 -44,-148 0,-162 44,-148 78,-92 92,-22 112,16! 0,34";
        pen.Pen.Surface(bell, Parse("#6FB49C"), 26, 7, 3, inside: () =>
        {
            pen.Pen.Crescent(bell, 8, 34, snow);
            pen.Pen.Strokes(8, Parse("#4E9482"), "-100,-6 0,12 100,-6", "-78,-88 0,-72 78,-88");
            foreach ((float x, float y) in ((float, float)[])[(-34, -52), (28, -34), (44, -104)])
                pen.Pen.Fill(Shapes.Oval(x, y, 15, 11), Parse("#4E9482"));
        });
        pen.Face(Shapes.Oval(0, -166, 14, 11), Parse("#C98743"), 2);
        pen.Face("-16,10! -12,-30 0,-40 12,-30 16,10!", dark, 2, outline: false);
    }

    private static void StreetLamp(BuildingPen pen)
    {
        pen.Crag("-104,18! -74,-16 -20,-34 30,-34 78,-14 106,18! 0,28", Parse("#DDE6EA"));
        pen.Lantern(-22, -20, 136);
        pen.Box(4, 66, -12, 8, 32, 38, wood, plank);
        // The backrest starts where the seat stops, at depth 8 and height 38, and the legs below
        // end at the seat's underside, 32. Moving the seat means changing all of these.
        pen.Box(4, 66, 8, 12, 38, 60, wood);
        foreach (float x in (float[])[10, 60])
            pen.Box(x - 3, x + 3, -10, 8, 16, 32, Parse("#5F6B86"));
        pen.Face("20,-40! 46,-33! 46,-21! 20,-28!", rust, 1.8f);
        pen.Pen.Line("21,-34! 46,-27!", 3, Palette.Cream);
    }

    private static void LongHorn(BuildingPen pen)
    {
        pen.Crag("-132,22! -126,-42! -92,-58! -66,-40! -58,24!", rock, snow);
        pen.Crag("60,24! 66,-34! 98,-50! 128,-36! 134,22!", rock, snow);
        pen.Pen.Fill("-58,24! -50,-10! 52,-8! 60,24! 0,34", Parse("#4B3A60"));
        // Tube takes a centre line and then widths, here five widths for five points: the horn
        // grows from 9 at the mouthpiece to 62 at the bell. Adding a point calls for another
        // width.
        Shape horn = Shapes.Tube("-124,-74 -50,-66 40,-58 96,-66 122,-98", 9, 13, 20, 32, 62);
        pen.Pen.Surface(horn, Parse("#C98F55"), 9, 5, 3, inside: () =>
            pen.Pen.Strokes(7, Parse("#8A5D3C"), "-90,-84 -88,-60", "-40,-80 -38,-52", "12,-80 14,-44")
        );
        pen.Face(Shapes.Oval(128, -106, 30, 22).Turned(0), Parse("#6E4638"), 2.4f);
        foreach ((float x, float y) in ((float, float)[])[(-110, -98), (-92, -116), (-116, -134)])
            pen.Pen.Dot(x, y, 5.6f, pen.Line, 4.4f);
        // This repeats the list of note heads above, so move a note in both places. The stem
        // stands at x + 5, just inside the head's radius of 5.6, so the two touch.
        foreach ((float x, float y) in ((float, float)[])[(-110, -98), (-92, -116), (-116, -134)])
            pen.Pen.Line(Shapes.Angular(new(x + 5, y), new(x + 5, y - 20)), 3, pen.Line);
    }

    private static void BrokenRoad(BuildingPen pen)
    {
        // Both halves are painted by the same code. Each is about 62 wide on either side of its
        // centre, so they end at -4 and 4 and leave a gap of 8, and the right half sits 34 higher.
        foreach ((float shift, float x) in ((float, float)[])[(0, -66), (-34, 66)])
            pen.Pen.Placed(x, shift, () =>
            {
                pen.Crag("-62,34! -58,-20! 56,-26! 62,32! 0,42", Parse("#C9CDB4"), snow);
                pen.Pen.Fill("-57,2! 58,-3! 60,12! -58,18!", Parse("#8FC0D0"));
                pen.Face("-58,-14! 57,-19! 58,-6! -58,-1!", Parse("#EBD7B4"), 1.6f, outline: false);
                foreach (float pier in (float[])[-36, 24])
                {
                    pen.Face(Shapes.Box(pier, -72, 13, 62, 1), Parse("#D9C7A6"), 2);
                    // The capital begins 4 left of the pier and is 21 wide against 13, so it
                    // overhangs equally on both sides. The beam comes after the loop and covers
                    // the capitals' upper edges.
                    pen.Face(Shapes.Box(pier - 4, -80, 21, 11, 1), Parse("#EBDCC0"), 1.8f);
                }
                pen.Face("-54,-96! 50,-102! 50,-82! -54,-76!", Parse("#D9C7A6"), 2);
            });
        pen.Pen.Line("-8,-116! 26,-138! 18,-150! 50,-152! 40,-122! 32,-132!", 4.6f, rust);
    }

    private static void KnittedBridge(BuildingPen pen)
    {
        pen.Crag("-136,26! -132,-52! -98,-66! -74,-50! -62,28!", rock, snow);
        pen.Crag("62,28! 70,-46! 102,-62! 132,-48! 138,26!", rock, snow);
        pen.Pen.Fill("-62,28! -54,-10! 56,-8! 64,28! 0,40", Parse("#4B3A60"));
        Shape span = "-112,-62! -50,-36 0,-28 50,-34 112,-58! 112,-34! 50,-8 0,-2 -50,-10 -112,-38!";
        pen.Pen.Surface(span, wool, 7, 4, 3, inside: () =>
        {
            // Knits 17 columns of three stitches. A half sine makes them sag with the span: in the
            // top row the offset is about 2.7 in the end columns and 29 in the middle one, taking
            // y from about -50 to -24. The added .5 samples the middle of each column and keeps
            // both ends symmetrical.
            for (int i = 0; i < 17; i++)
            for (int row = 0; row < 3; row++)
                pen.Pen.Line(
                    ((Shape)"-5,-4! 0,2! 5,-4!").Moved(-106 + i * 13.2f, -53 + row * 9 + 29 * MathF.Sin((i + .5f) / 17 * MathF.PI)),
                    2.4f,
                    wool.Shaded(1)
                );
        });
        for (int i = 0; i < 13; i++)
        {
            // The fringe follows the lower edge with its own half sine: y is about -31 at the ends
            // and -4 in the middle, where the span's underside is at -2. A change to the span's
            // curve needs the same change here and in the stitches.
            float x = -102 + i * 17,
                y = -35 + 31 * MathF.Sin((i + .5f) / 13 * MathF.PI);
            pen.Pen.Line(Shapes.Angular(new(x, y), new(x - 1, y + 17)), 3.6f, wool.Shaded(.5f));
        }
        foreach ((float x, float y, float turn) in ((float, float, float)[])[(-104, -58, 28), (104, -54, -28)])
        {
            // Turning comes before moving, so each post swings around its own foot; in the other
            // order the move itself would be rotated.
            pen.Pen.Line(((Shape)"0,10! 0,-72!").Turned(turn).Moved(x, y), 8, pen.Line);
            pen.Pen.Line(((Shape)"0,10! 0,-72!").Turned(turn).Moved(x, y), 4.6f, plank);
        }
    }

    private static void IceCellar(BuildingPen pen)
    {
        pen.Crag("-122,16! -116,-60! -86,-118! -40,-150! 20,-142! 66,-112! 104,-70! 122,16! 0,26", ice, snow);
        foreach (float x in (float[])[-48, 22])
        {
            // Arch builds its shape with height counted upward, so y is flipped for the screen:
            // -12 to 62 becomes 12 to -62. The inner leaf ends at -52, and the centre line and the
            // hinges are written directly in screen values to fit it.
            pen.Face(Openings.Arch(x, -12, 54, 74).Scaled(1, -1), Parse("#7C6478"), 2.2f, outline: false);
            pen.Face(Openings.Arch(x, -12, 42, 64).Scaled(1, -1), wood, 2, outline: false);
            pen.Pen.Line(Shapes.Angular(new(x, 10), new(x, -50)), 3, pen.Line);
            foreach (float z in (float[])[-8, -32])
                pen.Pen.Line(Shapes.Angular(new(x - 19, z), new(x + 19, z)), 5, Parse("#5A4566"));
        }
        foreach ((float x, float y) in ((float, float)[])[(78, 14), (104, 22), (-96, 20)])
            pen.Barrel(x, y, 1.05f, Parse("#8FA6C0"));
        // Each glow belongs to the barrel with the same x and sits 48 to 50 above its base. Moving
        // a barrel means moving its glow.
        foreach ((float x, float y) in ((float, float)[])[(78, -34), (104, -28), (-96, -28)])
            pen.Pen.Glow(x, y, 24, 15, snow, .9f);
    }

    private static void IceIslet(BuildingPen pen)
    {
        pen.Pen.Surface(Shapes.Patch(pen.Chance, 0, 6, 128, 48, 12, .05f), ice, 0, 0, 2.4f, inside: () =>
            pen.Pen.Strokes(3.6f, snow, "-100,10 -76,4 -60,16", "70,20 92,12 104,22")
        );
        pen.Pen.Surface("-76,2! -64,-22 -20,-32 30,-28 54,-8 40,12 -50,14", Parse("#D3DCC4"), 6, 4, 2.4f);
        // The hut is built around a local origin. Its near wall lies at depth -20, and both the
        // door and the window use pen.Front(-20), so a change to the box's depth has to reach them
        // as well; the gable likewise starts at the box's top, 44.
        pen.Pen.Placed(-22, -12, () =>
        {
            pen.Box(-30, 28, -20, 20, -2, 44, Parse("#B58654"));
            pen.Door(pen.Front(-20), -10, -2, 16, 30, rust, plank);
            pen.Window(pen.Front(-20), 13, 14, 12, 16, lit: true, square: true);
            pen.Gable(-30, 28, -20, 20, 44, 40, snow, Parse("#B58654"), 9, 8, 0);
        });
        pen.Face(Shapes.Oval(76, 22, 22, 9), Parse("#4E86A0"), 2, outline: false);
        pen.Chair(46, 14, .72f, Parse("#3E6FB0"));
        pen.Chair(108, 14, .72f, rust, left: true);
        pen.Pen.Line("60,-16! 78,-36 80,18", 2.6f, pen.Line);
    }

    private static void IceArch(BuildingPen pen)
    {
        // The opening is part of the outline, which runs up one inner side and down the other. No
        // hole is painted, so whatever lies behind the arch stays visible between its legs.
        Shape arch = "-92,14! -88,-118! 88,-124! 92,12! 46,14! 44,-48 0,-78 -44,-46 -46,16!";
        pen.Pen.Surface(arch, ice, 20, 7, 3, inside: () => pen.Pen.Strokes(6, snow, "-70,-100 -72,-40 -68,4", "66,-100 64,-50 70,0"));
        pen.Face("-104,-118! 104,-124! 104,-142! -104,-136!", snow, 2.4f);
        // Icicles are 12 wide at the base and grow downward, hence the added height: the first
        // hangs from -118 to -92. The outer two start under the snow slab, the inner three along
        // the edge of the opening.
        foreach (
            (float x, float y, float high) in ((float, float, float)[])
                [(-80, -118, 26), (-34, -62, 22), (8, -74, 30), (36, -58, 18), (78, -122, 30)]
        )
            pen.Face(Shapes.Angular(new(x - 6, y), new(x + 6, y), new(x, y + high)), snow, 1.5f);
        pen.Pen.Surface(
            "-44,-140! -46,-166 -30,-176! 16,-178! 26,-200 42,-206! 54,-192 42,-182! 34,-166 32,-144! 22,-144! 18,-160 -22,-158 -30,-140!",
            ice.Lit(.4f),
            6,
            4,
            2.6f
        );
        pen.Pen.Surface("-10,-176! -8,-208 6,-216 14,-204! 12,-176!", snow, 4, 2, 2.4f);
        pen.Pen.Line("14,-196! 40,-232!", 5, Parse("#7CA6C0"));
        pen.Pen.Surface(Shapes.Oval(0, 18, 36, 9), Parse("#8FC8D8"), 0, 0, 1.6f);
    }

    private static void MammothGate(BuildingPen pen)
    {
        SKColor fur = Parse("#9A6A4C");
        // This outline appears again in the crescent below. Edit both strings together, or the
        // snow drifts away from the body.
        pen.Pen.Surface("-136,18! -140,-46 -106,-104 -44,-136 30,-138 92,-112 132,-56 138,18! 0,4", fur, 24, 7, 3, inside: () =>
        {
            pen.Pen.Strokes(
                7,
                fur.Shaded(.9f),
                "-112,-56 -108,-30 -114,-6",
                "-70,-98 -66,-70 -72,-46",
                "60,-100 64,-72 58,-48",
                "104,-56 108,-30 102,-8"
            );
            pen.Pen.Crescent("-136,18! -140,-46 -106,-104 -44,-136 30,-138 92,-112 132,-56 138,18! 0,4", 6, 22, snow);
        });
        foreach (float eye in (float[])[-50, 50])
            pen.Pen.Line(Shapes.Through(new(eye - 10, -74), new(eye, -68), new(eye + 10, -74)), 5, pen.Line);
        // The dark doorway goes first, and the two leaves leave x -2 to 2 uncovered, so a dark
        // slit remains between them.
        pen.Face("-34,18! -36,-54 0,-78 36,-54 34,18!", dark, 2.4f, outline: false);
        pen.Face("-30,18! -31,-46 -2,-62 -2,18!", wood, 2, outline: false);
        pen.Face("2,18! 2,-62 31,-46 30,18!", wood, 2, outline: false);
        // One centre line gives both tusks: a scale of -1 mirrors it about x 0. It is mirrored
        // before Tube adds thickness, so both get the same taper from 26 to 3.
        foreach (float way in (float[])[-1, 1])
            pen.Pen.Surface(
                Shapes.Tube(((Shape)"42,-52 78,-12 88,34 54,52 22,40").Scaled(way, 1), 26, 24, 20, 13, 3),
                Parse("#F7EEDB"),
                7,
                4,
                2.8f
            );
    }
}
