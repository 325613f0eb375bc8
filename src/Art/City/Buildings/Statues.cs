/*
 * Draws a people's monument for a building grade, with separate looks for grades 1 to 5. All but
 * Oak normally start with Pedestal, and its returned point carries the figures; only the fifth
 * Memorial, a chapel, stands without one. Shapes written as text are offsets on the picture from
 * such a point, with negative y going up, while boxes and quads take ground x, y and height. A new
 * pedestal height therefore moves the first kind by itself, but the fixed heights of the second
 * kind must be changed by hand. Later shapes cover earlier ones, so the far parts come first.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.City.Buildings;

/// <summary>Each people honours its heroes in its own way, and a little more with every grade.</summary>
internal static class Statues
{
    private static readonly Tone marble = new(SKColor.Parse("#D5CBBE"), SKColor.Parse("#9F8FA0"), SKColor.Parse("#F8F0DE"), Palette.Ink);
    private static readonly Tone leaves = new("#82AC4C", "#587F3A", "#C9DC7C", "#3F5A30");
    private static readonly Tone bronze = new(SKColor.Parse("#D69A56"), SKColor.Parse("#9C5F43"), SKColor.Parse("#F8D694"), Palette.Ink);
    private static readonly SKColor grave = SKColor.Parse("#A79ABA"),
        sill = SKColor.Parse("#E4D2AE");

    /// <summary>The champions' statue is a knight who grows from below: first his boots, at last his horse.</summary>
    public static void Champion(BuildingPen pen, int grade)
    {
        // Grade 1 draws nothing beyond this pedestal, as the conditions below all pass it by;
        // grade 5 needs the wider one for the horse.
        Vector2 at = Pedestal(pen, Palette.Champions, grade == 5 ? 44 : 27, grade == 1 ? 24 : 30);
        if (grade == 5)
        {
            foreach ((float x, float lean) in ((float, float)[])[(-26, 6), (-16, -6), (20, 8)])
                pen.Piece(at, ((Shape)"-4,0! -5,-34! 6,-34! 4,0!").Turned(lean / 2).Moved(x, 2), marble, 2, 1);
            pen.Piece(at, "22,-30! 40,-42 46,-34! 36,-28 32,-22!", marble, 2, 1);
            pen.Piece(
                at,
                "-38,-28 -34,-52 -10,-54 16,-52 28,-66 34,-88! 40,-94 52,-84 60,-72! 52,-66 44,-70 40,-44 26,-28 -6,-24 -28,-24",
                marble,
                8,
                3
            );
            pen.Piece(at, "-36,-48! -52,-40 -54,-18! -44,-26 -34,-34!", marble, 2, 1);
            // Lifts the origin onto the horse's back. It has to follow the horse and precede the
            // knight, because the pieces below are shared with grades 3 and 4 and are placed from
            // this point.
            at += new Vector2(0, -25);
        }
        // The boot is drawn with its toe to the left, so way = -1 keeps it and way = 1 mirrors it.
        // The shift of 1.5 is applied after mirroring and leaves the inner edges at -2.5 and 2.5.
        void Boot(int way) =>
            pen.Piece(at, ((Shape)"-1,0! -1,-24! -11,-24! -11,-8 -19,-3 -18,0!").Scaled(-way, 1).Moved(way * 1.5f, 0), marble, 3, 2);
        if (grade is 2 or 3 or 4)
        {
            Boot(-1);
            Boot(1);
        }
        if (grade < 3)
            return;
        // The rider gets one bent leg across the horse instead of the two boots and the skirt of
        // the standing knight.
        if (grade == 5)
            pen.Piece(at, "-10,-36! 10,-36! 12,-14 6,4! 16,8! 14,14! -2,12! 0,-8 -10,-22", marble, 3, 2);
        if (grade < 5)
            pen.Piece(at, "-14,-20! -13,-36! 13,-36! 14,-20! 3,-22! 0,-30! -3,-22!", marble, 3, 2);
        pen.Piece(at, "-15,-34! -20,-58 -12,-68! 12,-68! 20,-58 15,-34! 0,-30", marble, 6, 3);
        pen.Piece(at, Shapes.Oval(0, -52, 6), Palette.Champions, 2, 1);
        // Grade 3 ends with the torso; head, plume, sword and shield belong to grades 4 and 5.
        if (grade < 4)
            return;
        pen.Piece(at, "-10,-70! -11,-86 0,-95 11,-86 10,-70! 0,-66", marble, 4, 2);
        pen.Pen.Line(Shapes.Angular(at + new Vector2(-6, -80), at + new Vector2(8, -80)), 2.8f, pen.Line);
        pen.Piece(at, "0,-93! -10,-106 -20,-100 -14,-92!", Palette.Champions, 2, 1);
        pen.Piece(at, "21,-30! 19,-104! 23,-112! 27,-104! 25,-30!", marble, 2, 1);
        pen.Piece(at, "15,-40! 31,-40! 31,-35! 15,-35!", Palette.Brass, 1, 1);
        pen.Piece(at, "-33,-58! -13,-60! -13,-40 -23,-28! -33,-40", Palette.Champions, 4, 2);
    }

    /// <summary>The feat don't carve a statue, they plant an oak.</summary>
    public static void Oak(BuildingPen pen, int grade)
    {
        // Height 6 is the top of the drum below, so the trunk stands on the soil. The drum's
        // radius grows from 29 to 49 over the grades.
        Vector2 at = pen.At(0, 0, 6);
        pen.Drum(0, 0, 24 + grade * 5, 24 + grade * 5, -4, 6, HouseParts.Stone, SKColor.Parse("#8B6A48"));
        // An acorn with its cap and stalk, complete in itself, so none of the tree code runs.
        if (grade == 1)
        {
            pen.Piece(at, "0,3 -15,-12 -14,-30! 14,-30! 15,-12", "#C68A45", 5, 3);
            pen.Piece(at, "-18,-28! -14,-40 0,-45 14,-40 18,-28! 0,-24", "#7E5A38", 4, 2);
            pen.Pole(at - new Vector2(0, 43), at - new Vector2(-3, 52));
            return;
        }
        float size = grade switch
        {
            2 => .5f,
            3 => .78f,
            4 => 1.15f,
            _ => 1.36f,
        };
        // The sapling gets a narrower trunk, .34 wide against .5 high; later trees scale evenly.
        pen.Piece(at, ((Shape)"-13,6! -7,-22 -8,-62! 9,-62! 7,-22 15,6! 0,2").Scaled(grade == 2 ? .34f : size, size), "#8B5E3F", 4, 2);
        if (grade == 2)
            pen.Crown(at, leaves, (-9, -36, 10), (9, -38, 11), (0, -50, 12));
        else
            pen.Crown(
                at,
                leaves,
                (-32 * size, -62 * size, 22 * size),
                (32 * size, -64 * size, 22 * size),
                (-14 * size, -88 * size, 25 * size),
                (16 * size, -88 * size, 24 * size),
                (0, -66 * size, 22 * size)
            );
        if (grade < 5)
            return;
        // Acorns for grade 5. The cap follows its nut and is moved to the same spot, one unit
        // higher, so that it covers the top.
        foreach ((float x, float y) in ((float, float)[])[(-50, -76), (-22, -104), (18, -128), (44, -80), (4, -82)])
        {
            pen.Piece(at, Shapes.Oval(x, y, 5.4f, 7), Palette.Brass, 2, 1);
            pen.Piece(at, ((Shape)"-6.5,-3! -4,-9 4,-9 6.5,-3! 0,-1").Moved(x, y - 1), "#7E5A38", 1, 0);
        }
        SKColor red = SKColor.Parse("#C8573C");
        // The bench goes from back to front: the backrest, then the seat nearer the viewer, then
        // legs that end at 12, where the seat begins.
        pen.Box(-34, 34, -50, -46, 14, 34, red, red.Lit(.4f));
        pen.Box(-36, 36, -62, -48, 12, 17, red.Lit(.15f), red.Lit(.45f));
        foreach (float x in (float[])[-29, 29])
            pen.Box(x - 4, x + 4, -62, -50, -3, 12, HouseParts.Oak);
    }

    /// <summary>The statue of the wise is a pile of stone books that grows with each grade.</summary>
    public static void Books(BuildingPen pen, int grade)
    {
        Pedestal(pen, Palette.Wise, grade == 5 ? 42 : 29, 20);
        string[] covers = ["#7FA0CF", "#D5CBBE", "#B98FB6", "#8FB8A6", "#E0C27E"];
        // Lays a closed book 11 thick with its underside at z. Despite its name, turn rotates
        // nothing: it slides front and back by the same amount.
        void Lying(int i, float x, float z, float half, float turn) =>
            Book(pen, x - half, x + half, -16 + turn, 14 + turn, z, z + 11, covers[i % covers.Length]);
        if (grade is 1 or 2)
        {
            // Books start at 20, the pedestal's top, and rise by 12, which leaves 1 between them.
            // Grade 2 gives half widths of 22, 19 and 16, with x swinging between -2 and 2.
            for (int i = 0; i < (grade == 1 ? 1 : 3); i++)
                Lying(i, i % 2 * 4 - 2, 20 + i * 12, grade == 1 ? 20 : 22 - i * 3, i % 2 * 2);
            if (grade == 1)
                pen.Pole(pen.At(0, 0, 32), pen.At(14, 0, 62), 3, "#FFF6DC");
            return;
        }
        if (grade == 5)
        {
            // Sine and cosine make the tower sway the same way at each drawing. The last book
            // begins at 20 + 13 * 11.6 = 170.8 and ends at 181.8, just under the open book at 185,
            // so a change of count or step must move that too.
            for (int i = 0; i < 14; i++)
                Lying(i, MathF.Sin(i * 2.1f) * 5, 20 + i * 11.6f, 34 - i * 1.5f, MathF.Cos(i * 1.7f) * 3);
            Vector2 top = pen.At(0, 0, 185);
            pen.Piece(top, "-22,-10! 0,-4! 22,-10! 22,8! 0,14! -22,8!", Palette.Wise, 2, 1);
            pen.Piece(top, "-19,-13! -8,-14 0,-8! 0,9! -9,4 -19,5!", "#FFF6DC", 2, 0);
            pen.Piece(top, "19,-13! 8,-14 0,-8! 0,9! 9,4 19,5!", "#F3E2BC", 2, 0);
            return;
        }
        int shelves = grade == 3 ? 2 : 4;
        // Adds up the pedestal of 20, 31 for each shelf and a top board of 5: two shelves reach
        // 87, four reach 149.
        float high = 20 + shelves * 31 + 5;
        pen.Box(-30, 30, -10, 12, 20, high, marble.Colour, marble.Light);
        for (int shelf = 0; shelf < shelves; shelf++)
        {
            // Shelf openings are 26 high in steps of 31, so a board of 5 stays between them.
            float z = 24 + shelf * 31;
            pen.Face(Openings.Square(0, z, 52, 26).Mapped(pen.Front(-10).Place), SKColor.Parse("#6B5570"), 1.4f, outline: false);
            // The remainder varies the book heights from 17 to 24, which keeps them below the
            // opening's 26. Colours move on by two per shelf, and the 5 there has to match the
            // number of covers.
            for (int i = 0; i < 7; i++)
                pen.Face(
                    Openings.Square(-21 + i * 7, z, 6, 17 + (i * 5 + shelf * 3) % 8).Mapped(pen.Front(-10).Place),
                    SKColor.Parse(covers[(i + shelf * 2) % 5]),
                    1,
                    outline: false
                );
        }
        // Grade 4 closes the case with a three-cornered gable; grade 3 just has one more book
        // lying on top.
        if (grade == 4)
            pen.Quad(marble.Colour, 1.4f, true, new(-34, -12, high), new(34, -12, high), new(0, -12, high + 20));
        else
            Lying(0, 0, high + 1, 18, 0);
    }

    /// <summary>The nomads' statue begins with a peg, a saddle and a camel; then somebody rides it, and others follow.</summary>
    public static void Caravan(BuildingPen pen, int grade)
    {
        Vector2 at = Pedestal(
            pen,
            Palette.Nomads,
            grade == 5 ? 58
                : grade < 3 ? 25
                : 38,
            18
        );
        switch (grade)
        {
            case 1:
                pen.Piece(at, "-5,2! -7,-44! -11,-48! -9,-54! 8,-54! 10,-48! 7,-44! 5,2!", bronze, 4, 2);
                pen.Pen.Line(
                    Shapes.Through(at + new Vector2(-8, -40), at + new Vector2(0, -36), at + new Vector2(8, -40)),
                    3.4f,
                    Openings.Cream
                );
                pen.Pen.Line(Shapes.Through(at + new Vector2(7, -38), at + new Vector2(22, -20), at + new Vector2(26, 4)), 2.6f, pen.Line);
                break;
            case 2:
                pen.Piece(at, "-24,2! -18,-22 18,-22 24,2!", "#8A5B3C", 4, 2);
                pen.Piece(at, "-26,-20 -28,-42! -18,-40 -8,-28 8,-28 16,-38 26,-40! 26,-20 14,-14 -14,-14", bronze, 5, 3);
                pen.Piece(at, "-9,-18! 9,-18! 8,0! -8,0!", Palette.Champions, 2, 1);
                break;
            case 3:
                Camel(pen, at, 1);
                break;
            case 4:
                Camel(pen, at, 1);
                Rider(pen, at + new Vector2(-4, -56), 1);
                break;
            default:
                // The smaller camel stands higher on the picture and is drawn first, so it appears
                // further away. A rider's offset from his camel shrinks with it: -4, -56 becomes
                // about -3, -46 at a size of .82.
                Camel(pen, at + new Vector2(-30, -14), .82f);
                Rider(pen, at + new Vector2(-33, -60), .82f);
                Camel(pen, at + new Vector2(26, 8), 1);
                Rider(pen, at + new Vector2(22, -48), 1);
                pen.Flag(at + new Vector2(-10, -44), Palette.Nomads, 66, 30);
                break;
        }
    }

    /// <summary>The memorial of the damned: a light for those who have gone, and company for it.</summary>
    public static void Memorial(BuildingPen pen, int grade)
    {
        // The chapel rises straight from the ground with its own base, and returns before the
        // shared pedestal is drawn.
        if (grade == 5)
        {
            pen.Box(-42, 42, -36, 34, -4, 8, grave, grave.Lit(.35f));
            pen.Box(-32, 32, -26, 28, 8, 64, grave);
            pen.Window(pen.Side(32), 0, 22, 14, 28, lit: true);
            pen.GableToFront(-32, 32, -26, 28, 64, 50, SKColor.Parse("#6E4A9E"), grave, grave.Lit(.3f), rows: 4);
            pen.Door(pen.Front(-26), 0, 8, 22, 36, SKColor.Parse("#4E3A6E"), grave.Lit(.4f));
            Vector2 rose = pen.At(0, -28, 74);
            pen.Face(Shapes.Oval(rose.X, rose.Y, 8), Openings.Glow, 2, outline: false);
            pen.Box(-7, 7, -8, 6, 108, 126, grave);
            pen.Spire(-7, 7, -8, 6, 126, 158, SKColor.Parse("#6E4A9E"), 3);
            Candle(pen, pen.At(-48, -40), .6f);
            Candle(pen, pen.At(48, -40), .6f);
            return;
        }
        Vector2 at = Pedestal(
            pen,
            Palette.Damned,
            grade switch
            {
                1 => 20,
                3 => 40,
                _ => 28,
            },
            grade switch
            {
                1 => 12,
                4 => 42,
                _ => 20,
            }
        );
        switch (grade)
        {
            case 1:
                Candle(pen, at, .8f);
                break;
            case 2:
                Lantern(pen, at, .95f);
                break;
            case 3:
                // The bench and canopy use heights from the ground instead of the pedestal's
                // point, and count on its top being at 20: the poles start there, and the bench's
                // feet reach down to 16, into the stone.
                pen.Box(-30, 30, 4, 9, 30, 60, grave, grave.Lit(.4f));
                pen.Box(-32, 32, -12, 8, 28, 34, grave.Lit(.2f), grave.Lit(.5f));
                foreach (float x in (float[])[-26, 26])
                    pen.Box(x - 4, x + 4, -12, 4, 16, 28, grave);
                foreach (float x in (float[])[-40, 40])
                    pen.Pole(pen.At(x, 2, 20), pen.At(x, 2, 100), 5, "#5A4566");
                pen.Quad(Palette.Damned, 1.3f, true, new(-50, 2, 98), new(50, 2, 98), new(0, 2, 132));
                Lantern(pen, pen.At(2, 2, 64), .46f);
                Candle(pen, pen.At(20, -4, 34), .5f);
                pen.Piece(pen.At(-16, -4, 34), "-9,0! -8,-8 0,-11 8,-8 9,0!", Palette.Damned, 2, 1);
                break;
            default:
                // One wing is drawn and mirrored. Both come before the robe, which covers the
                // place where they join.
                foreach (int way in (int[])[-1, 1])
                    pen.Piece(at, ((Shape)"4,-46! 16,-78 38,-90! 40,-62 30,-40 14,-26!").Scaled(way, 1), "#E9E2F2", 5, 3);
                pen.Piece(at, "-18,2! -12,-40 -10,-62! 10,-62! 12,-40 18,2! 0,6", "#C9BEDA", 7, 3);
                pen.Piece(at, Shapes.Oval(0, -72, 9.5f, 10.5f), "#E0D7EA", 3, 2);
                // The halo is stroked twice on the same oval: the wide dark line shows 1.3 on
                // either side of the narrow bright one and so becomes its outline.
                pen.Pen.Line(Shapes.Oval(at.X, at.Y - 89, 11, 4), 5.4f, pen.Line);
                pen.Pen.Line(Shapes.Oval(at.X, at.Y - 89, 11, 4), 2.8f, Palette.BrassLight);
                Candle(pen, at + new Vector2(0, -34), .5f);
                break;
        }
    }

    /// <summary>Draws a statue's pedestal. Gives the middle of its top.</summary>
    private static Vector2 Pedestal(BuildingPen pen, SKColor people, float half, float high)
    {
        // The foot is 9 wider than the body on both sides. The coloured panel starts at 9 and
        // normally ends 4 below the top; its height has a floor of 6 because a pedestal of 12
        // would otherwise give -1.
        pen.Box(-half - 9, half + 9, -30, 30, -4, 6, HouseParts.Stone, HouseParts.StoneTop);
        pen.Box(-half, half, -21, 21, 6, high, sill, sill.Lit(.5f));
        pen.Face(Openings.Square(0, 9, half * 1.3f, Math.Max(6, high - 13)).Mapped(pen.Front(-21).Place), people, 1.3f, outline: false);
        return pen.At(0, 0, high);
    }

    /// <summary>
    /// Draws the cover as a solid box and lays the pages over its right side. They stay 2.4 inside
    /// the top and bottom, so a book 11 thick shows a band of 6.2 between its covers, with 2 of
    /// cover left at the front.
    /// </summary>
    private static void Book(BuildingPen pen, float left, float right, float front, float back, float low, float high, string cover)
    {
        SKColor colour = SKColor.Parse(cover);
        pen.Box(left, right, front, back, low, high, colour, colour.Lit(.3f));
        pen.Quad(
            SKColor.Parse("#FBF1DC"),
            1,
            false,
            new(right, front + 2, low + 2.4f),
            new(right, back, low + 2.4f),
            new(right, back, high - 2.4f),
            new(right, front + 2, high - 2.4f)
        );
    }

    /// <summary>
    /// Legs come first so that the body hides their tops, and the saddlecloth comes last, over the
    /// hump. Each leg is moved before it is scaled, so the spacing shrinks with the size: -24
    /// becomes about -19.7 at .82.
    /// </summary>
    private static void Camel(BuildingPen pen, Vector2 at, float size)
    {
        foreach (float x in (float[])[-24, -15, 11, 20])
            pen.Piece(at, ((Shape)"-3,1! -4,-30! 4,-30! 3,1!").Moved(x, 0).Scaled(size), bronze, 2, 1);
        pen.Piece(
            at,
            ((Shape)"-32,-26 -32,-42 -18,-46 -6,-64 8,-46 22,-42 32,-48 36,-66 44,-74 58,-68! 56,-61 46,-60 42,-40 28,-24 0,-22").Scaled(
                size
            ),
            bronze,
            7,
            3
        );
        pen.Piece(at, ((Shape)"-18,-46! -4,-62! 9,-46! 8,-32! -16,-32!").Scaled(size), Palette.Champions, 3, 2);
    }

    /// <summary>
    /// The point is the rider's seat, not the camel's feet, so the caller adds the offset. Robe and
    /// headcloth are scaled as shapes, but the oval head needs its centre and radius multiplied.
    /// </summary>
    private static void Rider(BuildingPen pen, Vector2 at, float size)
    {
        pen.Piece(at, ((Shape)"-11,4! -10,-18 -5,-26! 6,-26! 10,-18 12,4!").Scaled(size), "#4F8A80", 4, 2);
        pen.Piece(at, Shapes.Oval(1 * size, -33 * size, 8 * size), "#C98F5E", 2, 1);
        pen.Piece(at, ((Shape)"-9,-34! -7,-45 2,-48 10,-42 10,-35!").Scaled(size), Openings.Cream, 2, 1);
    }

    /// <summary>
    /// Draws the glow first so that it shines from behind the frame. Line widths do not follow the
    /// size, so the bars and the ring look heavier on a small lantern.
    /// </summary>
    private static void Lantern(BuildingPen pen, Vector2 at, float size)
    {
        pen.Pen.Glow(at.X, at.Y - 34 * size, 50 * size, 50 * size, Openings.Glow, .6f);
        pen.Piece(at, ((Shape)"-13,2! -15,-8! 15,-8! 13,2!").Scaled(size), "#5A4566", 2, 1);
        pen.Piece(at, ((Shape)"-12,-8! -14,-46! 14,-46! 12,-8!").Scaled(size), Openings.Glow, 3, 0);
        foreach (float x in (float[])[-6, 6])
            pen.Pen.Line(Shapes.Angular(at + new Vector2(x, -8) * size, at + new Vector2(x, -46) * size), 2, pen.Line);
        pen.Piece(at, ((Shape)"-18,-44! -8,-60 8,-60 18,-44!").Scaled(size), "#5A4566", 3, 2);
        pen.Pen.Line(Shapes.Oval(at.X, at.Y - 65 * size, 5 * size), 3, pen.Line);
    }

    /// <summary>
    /// The point is the candle's foot. The glow is centred at 44 * size above it, inside the flame,
    /// which reaches from 37 to 56; whoever moves the flame has to move the glow as well.
    /// </summary>
    private static void Candle(BuildingPen pen, Vector2 at, float size)
    {
        pen.Pen.Glow(at.X, at.Y - 44 * size, 44 * size, 44 * size, Openings.Glow, .6f);
        pen.Piece(at, ((Shape)"-8,2! -8,-34 -3,-36 2,-33 8,-35 8,2! 0,5").Scaled(size), "#F8EFDC", 4, 1);
        pen.Piece(at, ((Shape)"0,-56! 6,-44 3,-37 -3,-37 -6,-44").Scaled(size), "#FFB53F", 1, 0);
    }
}
