/*
 * Draws the landmarks of a volcanic chapter and offers them as a table, All, whose entries pair an
 * identifier with the private method that paints it. The table stores the methods without running
 * them; drawing starts when one is called with a BuildingPen. Cone is the exception: it has no
 * entry, and three of the methods call it first to lay down a volcano before adding their own
 * details. Later strokes cover earlier ones, so statement order is layer order. Some positions are
 * plain screen values, with y growing downward, while others are ground positions that pen.At
 * turns into screen points.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.City;
using Viruzurive.Art.Drawing;
using static SkiaSharp.SKColor;

namespace Viruzurive.Art.Chapters.Landmarks;

/// <summary>The landmarks of the Warmer Climes: volcanoes, ash, and soldiers who have been dead for some time.</summary>
internal static class WarmerClimes
{
    /// <summary>
    /// These are read by many methods, so changing one recolours several landmarks at once; basalt
    /// and fire also colour the shared Cone. A string that Parse cannot read would fail the static
    /// initializer, and with it the whole class.
    /// </summary>
    private static readonly SKColor basalt = Parse("#5E4C5E"),
        ash = Parse("#9A8A90"),
        fire = Parse("#F2672A"),
        ember = Parse("#FFC050"),
        wood = Parse("#A97750"),
        plank = Parse("#C99A68"),
        timber = Parse("#6E4638"),
        steel = Parse("#B8C0D0"),
        dark = Parse("#2C1B30"),
        rust = Parse("#C8573C"),
        white = Parse("#F4ECDC");

    /// <summary>
    /// Select copies each entry with Size set to .9, so a Size written on a single entry would be
    /// lost, while Life is carried over. The Life positions are set by hand against the drawings:
    /// forge_mouth smokes at y -170, just above a crater drawn at about -160. Changing a drawing's
    /// height does not move them.
    /// </summary>
    public static readonly Landmark[] All =
    [
        .. new Landmark[]
        {
            new("waiting_bench", WaitingBench, (-110, 110, -24, 24, 60)),
            new("bread_street", BreadStreet, (-90, 90, -40, 40, 16)) { Life = new("steam", 10, -60) },
            new("matchbox", Matchbox, (-70, 70, -30, 30, 100)),
            new("forge_mouth", ForgeMouth, (-100, 100, -30, 30, 110)) { Life = new("smoke", 4, -170) },
            new("apple_sentry", AppleSentry, (-20, 20, -12, 12, 120)),
            new("clearance", Clearance, (-90, 90, -30, 30, 100)) { Life = new("smoke", 0, -180) },
            new("copper_river", CopperRiver, (-40, 60, -20, 20, 30)),
            new("ash_crown", AshCrown, (-100, 100, -50, 50, 60)),
            new("armour_line", ArmourLine, (-40, 20, -20, 20, 130)),
            new("deep_shaft", DeepShaft, (-46, 46, -30, 30, 130)),
            new("spiral_field", SpiralField, (-10, 10, -10, 10, 60)),
            new("sanatorium", Sanatorium, (-80, 60, -30, 34, 70)) { Life = new("steam", -30, -120) },
            new("ham_stage", HamStage, (-90, 90, -50, 50, 26)),
            new("charcoal_wood", CharcoalWood, (-70, 70, -20, 20, 110)),
            new("doormat", Doormat, (-100, 100, -30, 30, 14)),
            new("balloon", Balloon, (-30, 30, -20, 20, 60)),
            new("blank_graves", BlankGraves, (-100, 100, -40, 40, 20)),
            new("new_doors", NewDoors, (-90, 90, -40, 40, 60)) { Life = new("smoke", 50, -90) },
            new("parade", Parade, (-100, 100, -40, 40, 12)),
            new("oven_door", OvenDoor, (-100, 100, -30, 30, 120)),
        }.Select(landmark => landmark with { Size = .9f }),
    ];

    private static void WaitingBench(BuildingPen pen)
    {
        pen.Crag("-136,18! -132,-70! -96,-98! -30,-108! 40,-102! 100,-90! 132,-60! 136,20! 0,30", basalt);
        pen.Face("-116,-34! 116,-38! 122,-18! -122,-14!", basalt.Lit(.35f), 2, outline: false);
        // Seven sitters from x -96 to 96 in steps of 32, with each odd one set 1 lower.
        for (int i = 0; i < 7; i++)
            pen.Skeleton(-96 + i * 32, -22 + i % 2, 1, null, sits: true);
        // A separate loop with the same spacing, so that these garments lie over all the
        // skeletons; in a single loop the next skeleton could cover the garment of the one before.
        // Keep the count and the step equal in both loops.
        for (int i = 0; i < 7; i++)
            pen.Face(
                ((Shape)"-14,-2! -8,-4! -6,-15 6,-15 8,-4! 14,-2! 0,3").Moved(-96 + i * 32, -18),
                Parse(i % 2 == 0 ? "#8C4A42" : "#5C6C94"),
                1.7f
            );
        pen.Face("-34,-128! 34,-132! 34,-108! -34,-104!", white, 2.2f);
        pen.Pen.Line("-20,-118! 20,-120!", 5, rust);
    }

    private static void BreadStreet(BuildingPen pen)
    {
        for (int row = 0; row < 4; row++)
        for (int i = 0; i < 6; i++)
        {
            // Odd rows shift by 12 so that the joints do not line up. Ground y falls from 50 to
            // -46, which is from far to near, so nearer stones cover those behind. The orange
            // ones, where i + row is divisible by 3, form diagonals, two stones in each row.
            Vector2 at = pen.At(-96 + i * 36 + row % 2 * 12, 50 - row * 32);
            pen.Face(Shapes.Patch(pen.Chance, at.X, at.Y, 20, 10, 7, .1f), Parse((i + row) % 3 == 0 ? "#D9703E" : "#8E7882"), 1.8f);
        }
        // The loaves are listed by falling ground y, 32 down to -44, so the nearest is painted
        // last. Put a new one at its place in that order.
        foreach (
            (float x, float y, float size) in ((float, float, float)[])
                [(-70, 32, 1), (-20, 22, 1.3f), (40, 8, 1.1f), (-50, -22, 1.3f), (10, -30, 1.6f), (72, -44, 1.2f)]
        )
        {
            Vector2 at = pen.At(x, y);
            pen.Pen.Surface(
                ((Shape)"-24,0! -26,-14 -12,-25 12,-25 26,-14 24,0! 0,6").Scaled(size).Moved(at.X, at.Y),
                Parse("#D9984A"),
                7,
                4,
                2.6f,
                inside: () =>
                {
                    // The cuts scale with the loaf in offset, length and thickness. At size 1.6
                    // the outer ones lie 17.6 from the centre and are 6.4 thick, so large and
                    // small loaves look alike.
                    foreach (float cut in (float[])[-11, 0, 11])
                        pen.Pen.Line(((Shape)"-4,-21! 4,-10!").Scaled(size).Moved(at.X + cut * size, at.Y), 4 * size, Parse("#FBE3B0"));
                }
            );
        }
    }

    private static void Matchbox(BuildingPen pen)
    {
        // Counting down paints the rightmost match first. The heads are about 30 wide but only 21
        // apart, so each one overlaps its right neighbour.
        for (int i = 6; i >= 0; i--)
        {
            // The height comes from a table indexed by i, so it needs an entry for each index the
            // loop uses; a longer loop without more heights would throw. For i = 3 this gives x -3
            // and height 136, the tallest match.
            float x = -66 + i * 21,
                high = ((float[])[84, 118, 98, 136, 108, 128, 92])[i];
            pen.Pen.Surface(
                Shapes.Angular(new(x - 11, 0), new(x - 9, -high), new(x + 9, -high - 3), new(x + 12, 0)),
                Parse("#E8CB6A"),
                6,
                3,
                2.6f
            );
            pen.Pen.Surface(Shapes.Oval(x, -high - 9, 15, 18), Parse("#D0432F"), 6, 4, 2.6f);
        }
        // The front of the box follows the matches and covers their feet at y 0, so they seem to
        // stand inside it.
        pen.Pen.Surface("-98,18! -94,-46! 96,-54! 100,14! 0,26", Parse("#C9783E"), 10, 4, 2.8f, inside: () =>
            pen.Pen.Fill("-98,8! -94,-8! 98,-14! 100,4!", Parse("#6E4A58"))
        );
        pen.Face("-40,-36! 40,-40! 40,-16! -40,-12!", white, 2, outline: false);
        pen.Face(Shapes.Star(0, -26, 8, 11, 6), fire, 1.5f, outline: false);
    }

    /// <summary>
    /// Paints a volcano whose foot spans -wide to wide and whose crater spans -mouth to mouth at
    /// -high. The slopes use fixed fractions of the size, slightly different on each side so the
    /// hill is not symmetrical. With 124, 158 and 36 the right slope passes 86.8, -53.7 and 49.6,
    /// -107.4 before it reaches the crater. Keep mouth below about .4 of wide, or the slope widens
    /// again at the top.
    /// </summary>
    internal static void Cone(BuildingPen pen, float wide, float high, float mouth)
    {
        Shape hill = Shapes.Angular(
            new(-wide, 16),
            new(-wide * .66f, -high * .36f),
            new(-wide * .42f, -high * .7f),
            new(-mouth, -high),
            new(mouth, -high - 4),
            new(wide * .4f, -high * .68f),
            new(wide * .7f, -high * .34f),
            new(wide, 16),
            new(0, 28)
        );
        pen.Pen.Surface(hill, basalt, 26, 6, 3, inside: () =>
        {
            // Each stream starts above the rim and spreads as it falls. With 124, 158 and 36, the
            // one for -.5 starts at x -18, passes -31 and ends at -43.4, y -31.6. The factor also
            // keeps the three apart.
            foreach (float x in (float[])[-.5f, .06f, .46f])
                pen.Pen.Brush(
                    Shapes.Through(new(x * mouth, -high - 6), new(x * wide * .5f, -high * .6f), new(x * wide * .7f, -high * .2f)),
                    9,
                    fire,
                    .9f,
                    .1f,
                    .1f
                );
        });
        // The crater comes after the hill because it covers the upper ends of the streams. Its
        // centre, 2 above -high, lies halfway between the two rim corners, which differ by 4.
        pen.Face(Shapes.Oval(0, -high - 2, mouth, mouth * .3f), ember, 2.2f);
    }

    /// <summary>
    /// The volcano has to come first, since the cave, the anvil and the hammer are painted onto its
    /// front.
    /// </summary>
    private static void ForgeMouth(BuildingPen pen)
    {
        Cone(pen, 124, 158, 36);
        pen.Face("-62,20! -66,-26 -34,-62 0,-70 36,-62 66,-26 62,20!", dark, 2.4f, outline: false);
        pen.Pen.Glow(0, -10, 70, 60, fire, .9f);
        pen.Face("-24,4! -30,-14! -44,-20! 46,-22! 30,-12! 26,4! 36,16! -34,16!", Parse("#7C8AA0"), 2.2f, outline: false);
        pen.Pen.Line("24,-34! 52,-66!", 8, pen.Line);
        pen.Pen.Line("24,-34! 52,-66!", 4.4f, plank);
        // The hammer head is drawn around 0,0, turned there and only then moved to the lower end
        // of the handle. Moving it first would swing it away from the handle.
        pen.Face(((Shape)"-17,-10! 17,-10! 17,10! -17,10!").Turned(42).Moved(20, -32), steel, 2, outline: false);
        // Half the distance from the centre is added to y, so the teeth follow the curve of the
        // cave roof: the middle one hangs from -64 to -42, the outer ones from -40 to -18.
        foreach (float x in (float[])[-48, -24, 0, 24, 48])
            pen.Face(
                Shapes.Angular(
                    new(x - 9, -64 + MathF.Abs(x) * .5f),
                    new(x + 9, -64 + MathF.Abs(x) * .5f),
                    new(x, -42 + MathF.Abs(x) * .5f)
                ),
                ash,
                1.6f,
                outline: false
            );
    }

    /// <summary>
    /// Builds the figure from the inside out: skeleton, trunk over it, foliage over the trunk's
    /// top, then apples and spear.
    /// </summary>
    private static void AppleSentry(BuildingPen pen)
    {
        pen.Skeleton(0, 12, 2.1f, Parse("#6E7A94"));
        pen.Pen.Surface(Shapes.Tube("-2,14 -5,-40 3,-84 0,-132", 16, 12, 11, 9), Parse("#8E6244"), 4, 2, 2.4f);
        // These four clumps hide the upper end of the trunk, which stops at y -132. Their outlines
        // use pen.Chance, while the apples below have fixed positions, so keep those well inside
        // the foliage.
        foreach ((float x, float y, float size) in ((float, float, float)[])[(-38, -142, 34), (38, -146, 34), (0, -176, 38), (2, -138, 30)])
            pen.Pen.Surface(Shapes.Patch(pen.Chance, x, y, size, size * .84f, 9, .07f), Parse("#7FA356"), 10, 5, 2.4f);
        foreach (
            (float x, float y) in ((float, float)[])[(-50, -132), (-20, -160), (14, -134), (44, -150), (6, -190), (-26, -122), (30, -174)]
        )
            pen.Face(Shapes.Oval(x, y, 7.6f), Parse("#D9413A"), 1.7f, outline: false);
        pen.Pen.Line("44,12! 40,-118!", 6.6f, pen.Line);
        pen.Pen.Line("44,12! 40,-118!", 3.6f, plank);
        pen.Face("34,-112! 40,-138! 47,-112!", steel, 1.8f);
    }

    /// <summary>
    /// Hangs a notice on the volcano and sets three stalls before it. The red band shares the
    /// notice's upper edge and corners, so both shapes must move together.
    /// </summary>
    private static void Clearance(BuildingPen pen)
    {
        Cone(pen, 112, 150, 30);
        pen.Face("-28,-92! 30,-96! 30,-46! -28,-42!", white, 2.2f, outline: false);
        pen.Face("-28,-92! 30,-96! 30,-80! -28,-76!", rust, 1.8f, outline: false);
        pen.Pen.Line("-10,-68! 12,-52!", 6, rust);
        pen.Pen.Line("12,-70! -10,-51!", 6, rust);
        // The middle stall stands lowest on the screen, at y 22, and comes last so that it lies in
        // front of the other two.
        foreach (
            (float x, float y, string colour) in ((float, float, string)[])[(-84, 12, "#3E6FB0"), (84, 12, "#8FA84A"), (0, 22, "#D5693F")]
        )
            pen.Stall(x, y, 1, Parse(colour));
        pen.Face("-78,-76! -20,-62! -20,-40! -78,-54!", Palette.Moves, 2);
        pen.Pen.Line("-68,-62! -30,-53!", 5, rust);
    }

    private static void CopperRiver(BuildingPen pen)
    {
        // One width for each of the five points of the centre line: the river swells from 38 to 54
        // and narrows to 44.
        Shape river = Shapes.Tube("-132,-34 -70,-6 -10,-18 50,14 130,8", 38, 46, 52, 54, 44);
        // The bank is the river's own outline stroked 16 wide. The river is painted over the inner
        // half, so about 8 of dark rock stays visible outside it; in the other order the bank
        // would eat into the water.
        pen.Pen.Line(river, 16, basalt, closed: true);
        pen.Pen.Surface(river, Parse("#E5823C"), 0, 0, 2.4f, alone: false);
        pen.Pen.Strokes(8, ember, "-110,-32 -78,-14 -50,-14", "-16,-10 20,4 46,20", "70,4 92,8 116,2");
        pen.Face("-52,-62! 18,-40! 12,-26! -58,-48!", plank, 2);
        foreach ((float x, float y) in ((float, float)[])[(-50, -44), (-18, -36), (14, -26)])
            pen.Pen.Line(Shapes.Angular(new(x, y), new(x, y + 24)), 8, timber);
        pen.Pen.Surface("30,-4! 26,-36! 50,-28! 84,-32! 104,-54! 104,-20 88,6!", Parse("#8C4A42"), 8, 4, 2.8f, inside: () =>
            pen.Pen.Strokes(4, plank, "28,-24 60,-18 102,-40")
        );
        pen.Pen.Line("58,-30! 58,-112!", 7, pen.Line);
        pen.Pen.Line("58,-30! 58,-112!", 4, plank);
        pen.Face("62,-108! 100,-62! 62,-50!", white, 2);
    }

    private static void AshCrown(BuildingPen pen)
    {
        pen.Pen.Surface(
            "-122,-6! -132,-92! -84,-52! -66,-120! -26,-64! 0,-142! 28,-64! 66,-122! 86,-52! 132,-94! 122,-6! 80,24 0,34 -80,24",
            ash,
            20,
            7,
            3,
            inside: () => pen.Pen.Fill("-122,-16! -60,8 0,14 60,8 122,-16! 122,4! 60,26 0,34 -60,26 -122,4!", Parse("#7A6A78"))
        );
        // Each glow goes under its own gem. Both use the same centre and colour, so one row of the
        // list is all that needs changing.
        foreach ((float x, float y, string gem) in ((float, float, string)[])[(-72, 8, "#F2672A"), (0, 20, "#FFC050"), (72, 8, "#F2672A")])
        {
            pen.Pen.Glow(x, y, 26, 26, Parse(gem), .8f);
            pen.Face(((Shape)"0,-13! 12,0! 0,13! -12,0!").Moved(x, y), Parse(gem), 2, outline: false);
        }
        // These balls sit on the five points of the crown, within 2 units of the corners in the
        // outline above. Reshaping the crown means updating this list by hand.
        foreach ((float x, float y) in ((float, float)[])[(-130, -94), (-66, -122), (0, -144), (66, -124), (130, -96)])
            pen.Face(Shapes.Oval(x, y, 9), ash.Lit(.5f), 2);
    }

    private static void ArmourLine(BuildingPen pen)
    {
        pen.Crag("-104,16! -92,-70! -52,-160! -8,-176! 6,-150! -20,-90! -30,14!", Parse("#8A7480"));
        // The clothes line sags in the middle, and the three suits below hang at y -112, -106 and
        // -114 to match. They are not computed from the line, so changing its curve leaves them
        // behind.
        pen.Pen.Line("-18,-122! 50,-104 124,-124!", 3.6f, pen.Line);
        pen.Pen.Line("122,18! 122,-128!", 8, pen.Line);
        pen.Pen.Line("122,18! 122,-128!", 4.6f, plank);
        foreach (
            (float x, float y, string plume) in ((float, float, string)[])
                [(18, -112, "#D0432F"), (60, -106, "#3E6FB0"), (98, -114, "#D9A441")]
        )
        {
            // All parts of a suit are drawn around its collar and moved to x, y. The helmet is
            // moved 2 further down, which puts its crown at -22, exactly where the plume begins.
            pen.Pen.Surface(((Shape)"-16,2! 16,2! 20,18! 11,22! 13,52! -13,52! -11,22! -20,18!").Moved(x, y), steel, 5, 4, 2.4f);
            pen.Pen.Line(Shapes.Angular(new(x, y + 6), new(x, y + 48)), 2.4f, Parse("#7C86A0"));
            pen.Pen.Surface(((Shape)"-10,0! -11,-16 0,-24 11,-16 10,0!").Moved(x, y + 2), steel.Lit(.3f), 4, 2, 2);
            pen.Face(((Shape)"0,-22! -9,-36 8,-38!").Moved(x, y), Parse(plume), 1.7f);
        }
    }

    private static void DeepShaft(BuildingPen pen)
    {
        pen.Pen.Surface("-100,16! -74,-8 -30,-18 40,-18 80,-6 104,16! 0,28", Parse("#7E6A76"), 7, 4, 2.6f);
        // The legs lean inward by 20: feet at -50 and 50, tops at -30 and 30. The sign of lean is
        // opposite to that of x.
        foreach ((float x, float lean) in ((float, float)[])[(-50, 20), (50, -20)])
        {
            pen.Pen.Line(Shapes.Angular(new(x, 10), new(x + lean, -150)), 12, pen.Line);
            pen.Pen.Line(Shapes.Angular(new(x, 10), new(x + lean, -150)), 7.6f, wood);
        }
        // The half widths follow the lean of the legs. At y -40 a leg has come in by 6.25, leaving
        // 43.75 against the 44 given here; at -94 it has come in by 13, leaving 37 against 36.
        // Moving a beam up or down calls for a new half width.
        foreach ((float y, float half) in ((float, float)[])[(-40, 44), (-94, 36)])
            pen.Pen.Line(Shapes.Angular(new(-half, y), new(half, y)), 8, timber);
        pen.Face(Shapes.Oval(0, -158, 26), steel, 2.6f);
        pen.Face(Shapes.Oval(0, -158, 13), basalt, 2, outline: false);
        pen.Pen.Line("0,-150! 0,-76!", 3.6f, pen.Line);
        // From here the order makes the cage: dark inside, light, passengers, then bars in front
        // of them. The red lid comes last to cover the upper ends of the bars and the end of the
        // rope.
        pen.Face("-30,-78! 30,-78! 30,-4! -30,-4!", dark, 2.4f);
        pen.Pen.Glow(0, -34, 38, 38, ember, .7f);
        foreach (float x in (float[])[-17, 2, 19])
            pen.Skeleton(x, -6, .76f, null, sits: true);
        foreach (float x in (float[])[-29, -10, 10, 29])
            pen.Pen.Line(Shapes.Angular(new(x, -76), new(x, -6)), 3.4f, Parse("#7C8AA0"));
        pen.Face("-34,-84! 34,-84! 34,-74! -34,-74!", rust, 2);
    }

    private static void SpiralField(BuildingPen pen)
    {
        Shape field = Shapes.Patch(pen.Chance, 0, -6, 126, 58, 14, .03f);
        pen.Pen.Surface(field, Parse("#4B3B4E"), 0, 0, 2.8f, inside: () =>
        {
            Vector2 last = new(0, -6);
            // Draws a spiral from short straight pieces, with last carrying the end of one piece
            // into the next so that no gap opens. The angle grows by .21 radians a step, so a turn
            // takes about 30 steps, which leaves some 28 between furrows sideways and 13
            // vertically. The final step, 129, reaches about 121 by 55, just within the field of
            // 126 by 58; more steps would run past its edge.
            for (int i = 1; i < 130; i++)
            {
                (float sin, float cos) = MathF.SinCos(i * .21f);
                Vector2 next = new(cos * i * .94f, -6 + sin * i * .43f);
                pen.Pen.Line(Shapes.Angular(last, next), 8, Parse("#C9A86A"));
                last = next;
            }
        });
        pen.Pen.Line("6,-4! -14,-146!", 8, pen.Line);
        pen.Pen.Line("6,-4! -14,-146!", 4.6f, plank);
        // The blade starts at the tip of the handle, -14, -146, and is painted after it to cover
        // that end.
        pen.Pen.Surface("-12,-144! 26,-160 70,-142! 30,-146 -8,-130!", steel, 4, 3, 2.2f);
    }

    private static void Sanatorium(BuildingPen pen)
    {
        pen.Box(-92, 50, 0, 44, -4, 66, white);
        // Five windows at 28 apart, lit at even indices, so the first, third and fifth glow. They
        // sit on pen.Front(0), the near wall of a box that starts at depth 0; a box moved in depth
        // needs that 0 changed too.
        for (int i = 0; i < 5; i++)
            pen.Window(pen.Front(0), -78 + i * 28, 20, 15, 28, lit: i % 2 == 0);
        pen.Eave(-92, 50, 0, 66);
        pen.Gable(-92, 50, 0, 44, 66, 40, Parse("#7CB4B0"), white, rows: 4);
        // A cross traced as one outline of twelve corners: 48 across, with arms 16 wide, centred
        // on -30, -98. It follows the gable because it is painted on the roof.
        pen.Face(
            "-38,-122! -22,-122! -22,-106! -6,-106! -6,-90! -22,-90! -22,-74! -38,-74! -38,-90! -54,-90! -54,-106! -38,-106!",
            rust,
            2
        );
        // Listed by rising screen y, so nearer chairs cover those farther away. Inside each,
        // frame, cloth and skeleton go in that order, which lays the sleeper on the cloth.
        foreach (
            (float x, float y, string cloth) in ((float, float, string)[])[(-54, 34, "#3E6FB0"), (14, 44, "#D9A441"), (82, 48, "#C8573C")]
        )
            pen.Pen.Placed(x, y, () =>
            {
                pen.Pen.Line("-28,-24! 24,2!", 6, wood);
                pen.Pen.Line("-12,4! 12,-16!", 6, wood);
                pen.Face("-32,-30! -18,-32! 26,-4! 14,2!", Parse(cloth), 2);
                pen.Skeleton(-6, -6, .78f, null, sits: true);
            });
    }

    private static void HamStage(BuildingPen pen)
    {
        pen.Drum(0, 0, 116, 110, -4, 20, Parse("#A8949C"), Parse("#CDBCBC"));
        pen.Pen.Surface(
            "-32,-26! -18,-44 -2,-36 12,-46 28,-34 14,-22 30,-10 10,2 -6,-6 -24,0 -30,-12 -18,-20",
            dark,
            0,
            0,
            1.8f,
            alone: false
        );
        pen.Pen.Line("20,-42! 56,-66!", 7, dark);
        // The post and beam are one line, stroked dark at 13 and then in wood at 8, leaving a rim
        // of 2.5. The brace below has only the wooden stroke and runs into both.
        pen.Pen.Line("-72,-22! -72,-160! 8,-160!", 13, pen.Line);
        pen.Pen.Line("-72,-22! -72,-160! 8,-160!", 8, wood);
        pen.Pen.Line("-70,-132! -42,-158!", 8, wood);
        pen.Pen.Line("4,-156! 4,-138!", 4, pen.Line);
        // The ham's top, at y -140, lies above the end of its rope at -138, so painting it later
        // hides the loose end. Its outline is repeated in the crescent and must be edited in both
        // places.
        pen.Pen.Surface("4,-140! -20,-122 -22,-92 0,-78 24,-90 24,-120", Parse("#D0705C"), 9, 5, 2.8f, inside: () =>
            pen.Pen.Crescent("4,-140! -20,-122 -22,-92 0,-78 24,-90 24,-120", -9, 3, Parse("#F4D9B8"))
        );
        pen.Face(Shapes.Star(62, -88, 9, 21, 14), Palette.Moves, 2);
        pen.Face("52,-76! 46,-46! 60,-54! 74,-46! 72,-76!", Parse("#3E6FB0"), 1.8f);
    }

    private static void CharcoalWood(BuildingPen pen)
    {
        // Each row gives the foot, the height and how far the top leans sideways. Four trunks
        // stand at the back and three in front, where y is larger, so the front ones are listed
        // last.
        foreach (
            (float x, float y, float high, float lean) in ((float, float, float, float)[])
                [
                    (-88, -14, 112, -8),
                    (-34, -22, 146, 6),
                    (36, -22, 128, -6),
                    (90, -12, 118, 10),
                    (-62, 8, 126, 4),
                    (2, 4, 162, -4),
                    (64, 10, 120, 6),
                ]
        )
        {
            // At half height the trunk has taken only .4 of its lean, which gives it a bend. For
            // the first row the line runs from -88, -8 through -91.2, -70 to -96, -126, and the
            // three widths belong to these three points.
            Shape trunk = Shapes.Tube(
                Shapes.Through(new(x, y + 6), new(x + lean * .4f, y - high * .5f), new(x + lean, y - high)),
                26,
                17,
                9
            );
            // The glow colour depends on the position: x values divisible by 4, here -88, 36 and
            // 64, take ember and the others fire. Shifting a trunk can therefore change its
            // colour.
            pen.Pen.Surface(trunk, Parse("#4A3848"), 6, 3, 2.6f, inside: () =>
                pen.Pen.Strokes(
                    5.4f,
                    x % 4 == 0 ? ember : fire,
                    Shapes.Through(new(x - 3, y - 4), new(x + 4, y - high * .24f), new(x - 2, y - high * .42f)),
                    Shapes.Through(new(x + lean * .5f, y - high * .52f), new(x + lean * .7f - 4, y - high * .74f))
                )
            );
            // One branch to each side. Both leave the trunk at .62 of its height and end at .94,
            // so they grow with the tree, but their sideways reach of 16 and then 20 is fixed and
            // looks shorter on tall trunks.
            foreach (float way in (float[])[-1, 1])
                pen.Pen.Surface(
                    Shapes.Tube(
                        Shapes.Through(
                            new(x + lean * .6f, y - high * .62f),
                            new(x + lean * .6f + way * 16, y - high * .76f),
                            new(x + lean * .6f + way * 20, y - high * .94f)
                        ),
                        9,
                        6,
                        3
                    ),
                    Parse("#4A3848"),
                    2,
                    0,
                    2
                );
        }
    }

    private static void Doormat(BuildingPen pen)
    {
        pen.Pen.Surface(Shapes.Patch(pen.Chance, 0, 0, 130, 52, 12, .05f), basalt, 0, 0, 2.6f, inside: () =>
            pen.Pen.Strokes(5, fire, "-110,16 -70,26 -30,22", "40,-32 80,-24 112,-30")
        );
        // The mat is laid before the boots, whose tops reach over its near edge. Its border is a
        // closed line inside the outline, set by its own four corners.
        pen.Pen.Surface("-56,-30! 30,-44! 54,-8! -34,10!", Parse("#C9955A"), 5, 3, 2.8f, inside: () =>
        {
            pen.Pen.Line("-48,-26! 28,-38! 46,-11! -32,4!", 4, rust, closed: true);
            pen.Pen.Strokes(6, timber, "-28,-18 -6,-23 22,-27", "-18,-6 4,-11 30,-14");
        });
        for (int i = 0; i < 9; i++)
        {
            // Nine pairs in a rising line: x goes from -108 to 100 while y climbs from 36 to -.8.
            // The second boot of a pair stands 9 to the right.
            float x = -108 + i * 26,
                y = 36 - i * 4.6f;
            foreach (float pair in (float[])[0, 9])
                pen.Pen.Surface(
                    ((Shape)"-6,-24! 5,-24! 5,-9! 15,-5 15,3! -7,3!").Moved(x + pair, y),
                    Parse(
                        i % 3 == 0 ? "#8C4A42"
                        : i % 3 == 1 ? "#6E5A48"
                        : "#5C6C94"
                    ),
                    3,
                    1.4f,
                    1.9f
                );
        }
        pen.Pen.Line("70,-24! 70,-96!", 6, pen.Line);
        pen.Pen.Line("70,-24! 70,-96!", 3.4f, plank);
        pen.Face(Shapes.Oval(70, -100, 12), Palette.Brass, 2);
    }

    private static void Balloon(BuildingPen pen)
    {
        Shape ball = "-72,-142 -52,-196 0,-216 52,-196 72,-142 44,-90 22,-66! -22,-66! -44,-90";
        pen.Pen.Surface(ball, Palette.Ours, 20, 7, 3, inside: () =>
        {
            // This half runs out to x 90 although the ball ends at 72, so it counts on Surface to
            // keep inside drawing within the outline. Its left edge bends through -12, -140, the
            // same curve as the cream seam, which is painted later to cover the join.
            pen.Pen.Fill("0,-220! 90,-220! 90,-60! 0,-60! -12,-140", Palette.Theirs);
            foreach ((float x, string patch) in ((float, string)[])[(-44, "#FFF3D6"), (26, "#F2C53D")])
                pen.Pen.Fill(Shapes.Box(x, -160, 24, 22, 2).Turned(0), Parse(patch));
            pen.Pen.Line("0,-218! -12,-140 0,-62!", 3.6f, Palette.Cream);
            pen.Pen.Crescent(ball, -16, -6, Parse("#3A2050").Faded(.3f));
        });
        foreach (float x in (float[])[-20, 20])
            pen.Pen.Line(Shapes.Angular(new(x, -66), new(x * .9f, -26)), 3, pen.Line);
        pen.Pen.Surface("-24,-28! 24,-28! 19,4! -19,4! 0,8", Parse("#B98650"), 6, 3, 2.6f, inside: () =>
            pen.Pen.Strokes(3, timber, "-22,-18 0,-16 22,-18", "-20,-7 0,-5 20,-7")
        );
        pen.Pen.Surface("-8,-62! -3,-46 0,-54! 5,-44 8,-62! 0,-68", ember, 0, 0, 1.6f);
        foreach ((float x, float y) in ((float, float)[])[(-70, 14), (68, 16)])
        {
            // The rope starts at .3 of the bag's x, so -70 gives -21, at the side of the basket.
            // The bag comes after its rope and covers the end.
            pen.Pen.Line(Shapes.Angular(new(x * .3f, -4), new(x, y)), 2.6f, pen.Line);
            pen.Face(((Shape)"-12,-16! 12,-16! 14,4! -14,4! 0,8").Moved(x, y), Parse("#C9B28C"), 1.9f);
        }
    }

    private static void BlankGraves(BuildingPen pen)
    {
        pen.Crag("-134,22! -102,-34 -40,-74 26,-78 92,-44 134,22! 0,34", Parse("#8C7E80"));
        // Rows run from the back of the hill to the front, with stones growing from .7 to 1.16 to
        // suggest distance. The counts and half widths are chosen per row.
        foreach (
            (float y, int count, float half, float size) in ((float, int, float, float)[])
                [(-58, 4, 44, .7f), (-34, 6, 80, .84f), (-8, 7, 104, 1), (20, 6, 96, 1.16f)]
        )
            for (int i = 0; i < count; i++)
            {
                // Spreads the stones evenly from -half to half: four stones with half 44 stand at
                // -44, -14.7, 14.7 and 44. A row needs at least two, because a count of 1 would
                // divide zero by zero and give NaN.
                float x = -half + 2 * half * i / (count - 1f);
                // The tilt comes from the index and the row, not from pen.Chance, so it is the
                // same on each run. In the front row the first three stones get -4, 0 and 4. A
                // remainder in C# keeps the sign of its left side, so rows with negative y can
                // tilt further: -58 gives -3 and a turn of -10. The term with MathF.Abs(x) lowers
                // outer stones along the hill, by 14.56 at x 104.
                pen.Pen.Surface(
                    ((Shape)"-10,3! -10,-20 0,-28 10,-20 10,3!")
                        .Scaled(size)
                        .Turned((i * 7 + (int)y) % 5 * 2 - 4)
                        .Moved(x, y + MathF.Abs(x) * .14f),
                    Parse("#CFC8CC"),
                    4 * size,
                    2,
                    2.2f
                );
            }
        pen.Pen.Surface("96,-18! 92,-38 98,-50! 112,-50! 118,-36 114,-18!", Parse("#5C6C94"), 4, 2, 2);
    }

    private static void NewDoors(BuildingPen pen)
    {
        foreach (
            (float x, float y, float high, string door) in ((float, float, float, string)[])
                [
                    (-74, 28, 84, "#3E9A8C"),
                    (4, 34, 104, "#D9553F"),
                    (74, 20, 74, "#E3B93E"),
                    (-44, -36, 66, "#5C8FC9"),
                    (38, -38, 58, "#8FA84A"),
                ]
        )
        {
            // The solid part of the house stops at .6 of high; the jagged wall below rises to the
            // full height from .55, so the two overlap and no gap shows. For high 84 that is 50.4
            // and 46.2.
            pen.Box(x - 32, x + 32, y - 14, y + 14, -4, high * .6f, Parse("#5A4A58"));
            // The near wall of the box, half its depth of 28 in front of y. The ruined edge, door
            // and hole are all given in this wall's coordinates, where height counts upward, and
            // front.Place turns the edge into screen points. Reading those heights as screen y
            // would turn the wall upside down.
            Wall front = pen.Front(y - 14);
            pen.Face(
                Shapes
                    .Angular(
                        new(x - 32, high * .55f),
                        new(x - 24, high),
                        new(x - 12, high * .74f),
                        new(x + 2, high * .92f),
                        new(x + 16, high * .62f),
                        new(x + 32, high * .56f)
                    )
                    .Mapped(front.Place),
                Parse("#5A4A58"),
                1.8f
            );
            pen.Door(front, x - 8, -4, 22, 40, Parse(door), white);
            pen.Hole(front, x + 18, high * .28f, 12, 16, fire);
        }
    }

    private static void Parade(BuildingPen pen)
    {
        pen.Quad(Parse("#B5A5A4"), 2, true, new(-120, -76, 0), new(120, -76, 0), new(120, 60, 0), new(-120, 60, 0));
        // Sixty figures, row 5 first: ground y falls from 41 to -64, so the farthest row is
        // painted first and each nearer one covers its feet. The two tunic colours alternate by
        // row.
        for (int row = 5; row >= 0; row--)
        for (int i = 0; i < 10; i++)
        {
            // Only the foot is a ground position. Body and head are offset from it in screen
            // units, 14 and 18 upward, so they stay upright wherever the figure stands.
            Vector2 at = pen.At(-104 + i * 21, -64 + row * 21);
            pen.Pen.Line(Shapes.Angular(at, at - new Vector2(0, 14)), 7, pen.Line);
            pen.Pen.Line(Shapes.Angular(at, at - new Vector2(0, 14)), 4, Parse(row % 2 == 0 ? "#C8573C" : "#5C6C94"));
            pen.Pen.Dot(at.X, at.Y - 18, 5, pen.Line);
            pen.Pen.Dot(at.X, at.Y - 18, 3.4f, Parse("#F1E8D4"));
        }
        pen.Box(-40, 40, 66, 96, -4, 46, wood, plank);
        // The rail stands on the podium's near edge. Its base of 46 is the podium's top, and the
        // two flags use the same height, so raising the podium means changing all four calls.
        pen.Box(-40, 40, 64, 67, 46, 60, rust);
        pen.Flag(pen.At(-40, 92, 46), Palette.Brass, 66, 40);
        pen.Flag(pen.At(40, 92, 46), Palette.Brass, 66, 40);
    }

    private static void OvenDoor(BuildingPen pen)
    {
        // The volcano comes first; the oven is then laid over it from the outside in: glow, frame,
        // door, window and its bars.
        Cone(pen, 130, 166, 28);
        pen.Pen.Glow(0, -34, 92, 80, fire, .8f);
        pen.Face("-58,18! -58,-78! -30,-96 30,-98 58,-80! 58,16!", Parse("#7C8AA0"), 3, outline: false);
        pen.Face("-46,12! -46,-72! -24,-84 24,-86 46,-74! 46,10!", Parse("#5A647C"), 2.2f, outline: false);
        pen.Face("-30,-34! 30,-38! 30,-66! -30,-64!", ember, 2.2f, outline: false);
        foreach (float x in (float[])[-10, 10])
            pen.Pen.Line(Shapes.Angular(new(x, -36), new(x, -66)), 5, Parse("#5A647C"));
        pen.Pen.Line("-28,-16! 28,-20!", 8, pen.Line);
        pen.Pen.Line("-28,-16! 28,-20!", 4.6f, Palette.Brass);
        // The towel starts above the handle, at y -20, and is painted after it, so it appears to
        // hang over the bar. Its stripe has to follow for the same reason.
        pen.Pen.Surface("6,-20! 4,10 10,24 28,24 32,8! 42,2 40,-8 32,-8! 30,-21!", rust, 5, 3, 2.2f);
        pen.Pen.Line("5,-14! 31,-15!", 5, Palette.Cream);
    }
}
