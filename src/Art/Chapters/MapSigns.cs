/*
 * Draws the small pictures laid over the map and gives them out as named artworks, in one
 * collection for the book's edge and one for the rest; Fighter makes its artwork on request from a
 * design. Sign joins a name to a drawing method and sets one common scale, so the numbers in those
 * methods are units of that scale. The methods take a pen, draw relative to 0,0 with y growing
 * downwards, and share no changing state. Later strokes cover earlier ones, so the order of calls
 * inside a method is the order from back to front.
 */
using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures;
using Viruzurive.Common.Figures;
using static SkiaSharp.SKColor;

namespace Viruzurive.Art.Chapters;

/// <summary>
/// What play lays over the map: banners, signs, an army, ships, waves and clouds. A unit of paper is a pixel of a window 720 high.
/// </summary>
internal static class MapSigns
{
    /// <summary>The length and height of one piece of the book's edge.</summary>
    public const float EdgeLength = 320,
        EdgeHigh = 9;

    /// <summary>
    /// Map units for one unit of a sign. It is a constant, so SeenHeight has to stay one too.
    /// </summary>
    private const float Unit = ChapterPictures.SeenHeight / 720;

    /// <summary>
    /// Outline of the ship and the mill's sails, where the other signs have Palette.Ink or the
    /// default of Inked.
    /// </summary>
    private static readonly SKColor soft = Parse("#7A5560");

    /// <summary>The edge of the book in which the map is, and the boards on which that lies.</summary>
    public static IReadOnlyCollection<Artwork> Edges =>
        [Sign("strip", EdgeStrip), Sign("board", EdgeBoard), Sign("corner", EdgeCorner), Sign("middle", EdgeMiddle)];

    /// <summary>
    /// Each read builds new artworks, so a caller that needs them often should keep the result.
    /// </summary>
    public static IReadOnlyCollection<Artwork> All =>
        [
            Sign("banner/ours", pen => Banner(pen, ours: true)),
            Sign("banner/theirs", pen => Banner(pen, ours: false)),
            Sign("swords", Swords),
            Sign("army", Army),
            Sign("bar/trough", pen => pen.Inked(ink => ink.Surface(Shapes.Box(-2, -6, 32, 12, 6), Parse("#4A2F36"), 0, 0, 0), 1.6f)),
            Sign("bar/filling", pen => Filling(pen, "#2E8B7D", "#7FD0B4")),
            Sign("bar/full", pen => Filling(pen, "#F2B92E", "#FFF0A8")),
            Sign("disc", pen => pen.Inked(ink => ink.Surface(Shapes.Oval(0, 0, 13), Parse("#F7E6C2"), 3, 1.4f, 0), 1.6f)),
            Sign("rays", Rays),
            Sign("ship", Ship),
            Sign("sails", Sails),
            Sign("wave", pen => Wave(pen, "#EAF6E6")),
            Sign("ripple", pen => Wave(pen, "#FFF4D6")),
            Sign("puff", pen => pen.Glow(0, 0, 13, 13, Parse("#FFF8EA"), .9f, .2f)),
            Sign("cloud/wide", pen => Cloud(pen, 96, 1)),
            Sign("cloud/small", pen => Cloud(pen, 58, 4)),
            Sign("cloud/shadow", pen => pen.Glow(0, 0, 92, 34, Palette.Violet, .3f, .3f)),
        ];

    private static StandingDrawing Sign(string name, Action<Pen> draw) => new(name, draw) { UnitsPerPaper = Unit };

    /// <summary>
    /// A piece of the book's edge: a scale of light and dark, and a brass line. It hangs down from 0,0, and its ends lie over the next
    /// piece.
    /// </summary>
    private static void EdgeStrip(Pen pen)
    {
        // Half is 160 and Step is 40, so eight steps fill the piece from -160 to 160.
        const float Half = EdgeLength / 2,
            Step = EdgeLength / 8;
        // Runs from -161 to 161, one unit past each end, so pieces set 320 apart overlap and show
        // no gap.
        pen.Fill(Shapes.Box(-Half - 1, -1, EdgeLength + 2, EdgeHigh + 1), Parse("#5B3A29"));
        // Only the light scales are drawn, at -160, -80, 0 and 80; the dark ones are the ground
        // between them. The last step is dark and the next piece begins light, so the pattern goes
        // on across the joint. An odd number of steps would break that.
        for (int i = 0; i < 8; i += 2)
            pen.Fill(Shapes.Box(-Half + i * Step, 2, Step, EdgeHigh - 4.4f), Parse("#EBD3A0"));
        // The ink reaches from 7 to 11 and the brass over it from 8.1 to 9.9, which leaves 1.1 of
        // ink on both sides. The picture thus hangs 2 lower than EdgeHigh.
        pen.Fill(Shapes.Box(-Half - 1, EdgeHigh - 2, EdgeLength + 2, 4), Palette.Ink);
        pen.Fill(Shapes.Box(-Half - 1, EdgeHigh - .9f, EdgeLength + 2, 1.8f), Palette.Brass);
    }

    // The wood on which the book lies.
    private static void EdgeBoard(Pen pen)
    {
        // Half is 161, again with one unit to overlap the next piece. Unlike the strip, the board
        // stands above 0,0, from -170 to 0.
        const float Half = EdgeLength / 2 + 1,
            High = 170;
        // The constant seed keeps the grain the same at each drawing. One more or one less call to
        // chance changes all streaks after it.
        Random chance = new(2);
        pen.Fill(Shapes.Box(-Half, -High, 2 * Half, High), Parse("#4E3028"));
        for (int i = 0; i < 5; i++)
        {
            // Tops of the five planks, 34 apart: -170, -136, -102, -68 and -34.
            float y = -High + i * High / 5;
            for (int grain = 0; grain < 4; grain++)
            {
                // A streak starts at 0 at the latest and is at most 150 long, so it ends before
                // the right edge at 161. It lies 5 to 30 below the plank's top and strays by 2, so
                // it stays within the plank's 34.
                float x = chance.Between(-Half, 0),
                    at = y + chance.Between(5, 30);
                pen.Brush(
                    Shapes.Through(new(x, at), new(x + 60, at + chance.Between(-2, 2)), new(x + chance.Between(90, 150), at)),
                    2,
                    Parse("#3A2320").Faded(.7f)
                );
            }
            // A dark joint with a light line right under it makes the upper edge of the plank look
            // raised.
            pen.Fill(Shapes.Box(-Half, y, 2 * Half, 1.6f), Parse("#2A1B2E"));
            pen.Fill(Shapes.Box(-Half, y + 1.6f, 2 * Half, 1.2f), Parse("#6E4736"));
        }
        // Comes after the planks, so that it darkens their grain and joints as well.
        pen.Fill(Shapes.Box(-Half, -8, 2 * Half, 8), Palette.Ink, .35f);
    }

    private static void EdgeCorner(Pen pen) =>
        pen.Inked(
            ink =>
            {
                ink.Surface(Shapes.Box(0, 0, 18, 18), Palette.Brass, 2, 1.4f, 0);
                // The stud sits in the middle of the plate and leaves 4.6 of brass on each side.
                // 0,0 is the plate's corner, not its middle.
                ink.Surface(Shapes.Oval(9, 9, 4.4f), Parse("#7A2B44"), 1.4f, 0, 1, alone: false);
            },
            1.8f
        );

    private static void EdgeMiddle(Pen pen)
    {
        // The outline mirrors itself about x = 0: a point moved on one side needs the same move on
        // the other.
        pen.Inked(
            ink =>
                ink.Surface(
                    "-48,0! -38,8 -29,6 -22,8.6 -15.5,11.4 -13.6,18 0,21.6 13.6,18 15.5,11.4 22,8.6 29,6 38,8 48,0!",
                    Palette.Brass,
                    2.4f,
                    1.4f,
                    0
                ),
            1.8f
        );
        pen.Fill(Shapes.Star(0, 9.4f, 4, 7.6f, 2.7f), Parse("#7A2B44"));
    }

    /// <summary>The banner over a province: the player's hangs round, with a star; the enemy's ends in teeth, with a crown.</summary>
    private static void Banner(Pen pen, bool ours)
    {
        pen.Fill(Shapes.Oval(7, 1, 11, 3), Palette.Violet, .3f);
        // The pole is drawn twice, and the wider ink shows 1.2 on each side of the brass. Its foot
        // is at 0,0, the point where the banner stands.
        pen.Line("0,0! 0,-44!", 4.6f, Palette.Ink);
        pen.Line("0,0! 0,-44!", 2.2f, Palette.Brass);
        Shape cloth = ours ? "1,-42! 22,-41! 22,-28 20,-19 11.5,-15 3,-19 1,-28" : "1,-42! 22,-41! 22,-15! 17,-22! 11.5,-14! 6,-22! 1,-15!";
        // Both cloths hang between x = 1 and x = 22, so one middle, 11.5, serves either emblem.
        pen.Inked(ink => ink.Surface(cloth, ours ? Palette.Ours : Palette.Theirs, 3.4f, 1.6f, 0), 1.7f);
        // The star's centre is 11.5,-29; the crown runs from 5.4 to 17.6 and from -34 to -24,
        // which has the same middle.
        pen.Fill(
            ours ? Shapes.Star(11.5f, -29, 4, 7, 2.6f) : "5.4,-32! 8.6,-29! 11.5,-34! 14.4,-29! 17.6,-32! 16.2,-24! 6.8,-24!",
            Palette.Cream
        );
    }

    /// <summary>The sign over a province that can be attacked now.</summary>
    private static void Swords(Pen pen)
    {
        // The shield's outline is written here for the shadow and again below for the rim. Change
        // both together.
        pen.Soft(((Shape)"-17,-18! 0,-23 17,-18! 19,2 13,15 0,23! -13,15 -19,2").Moved(1.5f, 3), Palette.Violet, .5f, 2);
        pen.Inked(
            ink =>
            {
                ink.Surface("-17,-18! 0,-23 17,-18! 19,2 13,15 0,23! -13,15 -19,2", Parse("#F7E2B4"), 0, 0, 0);
                // A smaller shield over the pale one, which stays visible as a rim about 3.5 wide
                // at the upper corners and wider at the tip.
                ink.Surface("-13.4,-14.6! 0,-18.6 13.4,-14.6! 15,1 10,11 0,17.6! -10,11 -15,1", Palette.Theirs, 4, 1.4f, 1.2f);
            },
            2
        );
        // One upright sword is turned both ways about 0,0 and only then moved, so the two cross at
        // 0,-1. All four strokes of the first come before those of the second, whose ink therefore
        // cuts across the first and puts it behind. Within a sword each ink stroke has to precede
        // its lighter one.
        foreach (float way in (float[])[-42, 42])
        foreach (
            (Shape part, float width, SKColor colour) in ((Shape, float, SKColor)[])
                [
                    ("0,9! 0,-13!", 4.6f, Palette.Ink),
                    ("0,8! 0,-12!", 2.4f, Palette.Cream),
                    ("-5,6! 5,6!", 4.4f, Palette.Ink),
                    ("-4.6,6! 4.6,6!", 2.2f, Palette.BrassLight),
                ]
        )
            pen.Line(part.Turned(way).Moved(0, -1), width, colour);
    }

    /// <summary>One of an army's fighters.</summary>
    public static Artwork Fighter(FighterDesign fighter) =>
        Sign("fighter", pen =>
            pen.Placed(0, 0, () => new StillFigure(fighter, FigureSide.Front) { Ink = 7 }.Draw(pen.Canvas, fighter.Clips[0].At(0)), .2f)
        );

    /// <summary>A flag on a toothed ring, the tallest thing near it. Three fighters stand under it.</summary>
    private static void Army(Pen pen)
    {
        // Radii of the ring, flattened as if seen from above at a slant.
        const float Wide = 43,
            High = 16;
        pen.Fill(Shapes.Oval(9, 4, 56, 17), Palette.Violet, .36f);
        // Kept as an array because the same teeth serve for the silhouette and for the filling.
        Shape[] teeth =
        [
            .. Enumerable
                .Range(0, 14)
                .Select(i =>
                {
                    (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 14);
                    // Two base points beside the ring and a tip outside it. For i = 0 they are
                    // 43,2.4 then 54,0 then 43,-2.4. The base is up to 10 wide at front and back
                    // but only 4.8 high at the sides, which fits the slanted view.
                    return Shapes.Angular(
                        new(cos * Wide - sin * 5, sin * High + cos * 2.4f),
                        new(cos * (Wide + 11), sin * (High + 6)),
                        new(cos * Wide + sin * 5, sin * High - cos * 2.4f)
                    );
                }),
        ];
        // Teeth and ring go in together and before the fills, which then cover whatever lies
        // inside their own outlines.
        pen.Silhouette(1.7f, [.. teeth, Shapes.Oval(0, 0, Wide + 2.6f, High + 2.6f)]);
        foreach (Shape tooth in teeth)
            pen.Fill(tooth, Palette.Theirs);
        pen.Fill(Shapes.Oval(0, 0, Wide + 2.6f, High + 2.6f), Palette.Theirs);
        // Leaves a red band of 5.2 at the sides; the shift of .6 makes it 5.6 at the back and 4.4
        // in front.
        pen.Fill(Shapes.Oval(0, .6f, Wide - 2.6f, High - 2.4f), Parse("#F3D29A"));
        pen.Line("-4,-6! -4,-104!", 5, Palette.Ink);
        pen.Line("-4,-6! -4,-104!", 2.4f, Palette.Brass);
        // Starts at x = -4, the middle of the pole, and comes after it so that the cloth covers
        // the pole there.
        pen.Inked(
            ink => ink.Surface("-4,-102! 8,-107 20,-96 38,-101! 31,-89! 39,-77! 24,-72 10,-83 -4,-78!", Palette.Theirs, 5, 2, 0),
            1.9f
        );
        // The crown is written about its own 0,0 and moved onto the flag, where it spans 7 to 21
        // and -96 to -84.
        pen.Fill(((Shape)"-7,-4! -3,-1.4! 0,-7! 3,-1.4! 7,-4! 5.4,5! -5.4,5!").Moved(14, -89), Palette.Cream);
    }

    /// <summary>
    /// Made to lie in the trough: this spans 0 to 27 and -4 to 4, the trough -2 to 30 and -6 to 6.
    /// A change to one box needs the other checked.
    /// </summary>
    private static void Filling(Pen pen, string colour, string light)
    {
        pen.Fill(Shapes.Box(0, -4, 27, 8, 3.6f), Parse(colour));
        pen.Fill(Shapes.Box(2, -3, 23, 2.2f, 1), Parse(light));
    }

    private static void Rays(Pen pen)
    {
        // Eight turns of 45 degrees close the circle. The base of a ray is 13 from the centre, the
        // radius of the disc, so the rays seem to come out from behind it.
        for (int i = 0; i < 8; i++)
            pen.Fill(((Shape)"-3,-13! 0,-21! 3,-13!").Turned(i * 45), Parse("#FFE08A"));
    }

    private static void Ship(Pen pen)
    {
        pen.Brush("-26,4 -10,8 12,8 30,3", 5, Parse("#EAF6E6").Faded(.8f));
        // Masts, then sails, then the hull, so that canvas lies over the masts.
        pen.Inked(
            ink =>
            {
                ink.Line("-6,-6! -6,-42!", 2.4f, Palette.Ink);
                ink.Line("9,-6! 9,-36!", 2.4f, Palette.Ink);
                ink.Surface("-18,-37! -4,-40 7,-36! 9,-22 5,-9! -8,-12 -20,-9! -14,-24", Palette.Cream, 5, 1.4f, 1.2f);
                ink.Surface("10,-33! 20,-22 22,-10! 15,-13 10,-11!", Palette.Cream, 4, 1, 1.2f);
                ink.Surface("-25,-9! -10,-5 12,-5 27,-11! 22,3 14,7! -14,7! -21,2", Parse("#A5603C"), 5, 1.6f, 1.2f, inside: () =>
                    ink.Brush("-26,-4 0,1 26,-5", 2.4f, Parse("#E3B16A"), .8f, .8f)
                );
            },
            1.7f,
            soft
        );
        pen.Fill(Shapes.Star(-6, -24, 4, 5, 2), Parse("#C8573C"));
    }

    private static void Sails(Pen pen)
    {
        // Each arm is drawn upright from the hub and turned about 0,0, to 24, 114, 204 and 294
        // degrees. The hub has to stay at 0,0 if the picture is to turn about it.
        for (int i = 0; i < 4; i++)
            pen.Placed(
                0,
                0,
                () =>
                {
                    // The cloth drawn next has the same four points and hides the inner half of
                    // this line. Change both together.
                    pen.Line("2,-8! 9,-9! 8,-32! 2,-33!", 1.7f, soft, closed: true);
                    pen.Fill("2,-8! 9,-9! 8,-32! 2,-33!", Palette.Cream);
                    foreach (float y in (float[])[-14, -20, -26])
                        pen.Line(Shapes.Angular(new(2, y), new(8.5f, y)), .8f, Parse("#B58654"));
                    pen.Line("0,0! 0,-34!", 3, soft);
                    pen.Line("0,0! 0,-34!", 1.6f, Parse("#A97750"));
                },
                degrees: 24 + i * 90
            );
        // The hub comes last and hides where the four spars meet.
        pen.Dot(0, 0, 3.4f, soft);
        pen.Dot(0, 0, 2, Palette.Brass);
    }

    private static void Wave(Pen pen, string colour) => pen.Brush("-13,1 -6,-2.4 0,1 6,-2 13,1", 2.4f, Parse(colour), .1f, .1f);

    private static void Cloud(Pen pen, float wide, int seed)
    {
        Random chance = new(seed);
        // The array fixes the balls once. A lazy sequence would take new numbers from chance in
        // the second loop below, and the shades would no longer match their balls.
        Shape[] balls =
        [
            .. Enumerable
                .Range(0, 7)
                .Select(i =>
                {
                    // share goes from -1 to 1 and is 0 for the middle ball. With wide at 96 the
                    // size is 32.6 in the middle and 17.3 at the ends.
                    float share = i / 6f * 2 - 1,
                        size = wide * (.34f - .16f * share * share);
                    return Shapes.Patch(chance, share * wide * .74f, -size * .5f + chance.Between(-3, 3), size, size * .62f, 9, .06f);
                }),
        ];
        // The balls are drawn opaque in a layer, and the layer is faded as a whole. Fading them
        // one by one would show where they overlap.
        pen.Canvas.SaveLayer(new SKPaint { Color = SKColors.White.Faded(.8f) });
        // All shades come before all balls, or the shade of one would fall on its neighbour.
        foreach (Shape ball in balls)
            pen.Fill(ball.Moved(2, 4), Parse("#D9CBD8"));
        foreach (Shape ball in balls)
            pen.Fill(ball, Parse("#FFFBF0"));
        pen.Canvas.Restore();
    }
}
