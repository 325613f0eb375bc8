/*
 * Draws the single pieces of the inhabited countryside, each about its own 0,0, so that the caller
 * decides where it goes. Shadows come first, then bodies, then details, since later strokes cover
 * earlier ones. The cottage and the mill leave their walls and roofs to a BuildingPen, while the
 * other pieces are made of plain shapes. No method keeps state; Pool alone draws on chance, which
 * belongs to its caller.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.City;
using Viruzurive.Art.Drawing;
using static SkiaSharp.SKColor;

namespace Viruzurive.Art.Chapters.Scenery;

/// <summary>
/// Where people live and work: fields, cottages, sheep, ricks, ponds, bridges. None of it can be tapped, so it has no ink.
/// </summary>
internal static class Farmland
{
    public static readonly SKColor Soft = Parse("#7A5560"),
        Shadow = Parse("#3F2450");

    /// <summary>
    /// Three walls and six roofs: as 3 divides 6, a roof colour comes with the same wall each time,
    /// and the pairs repeat after six kinds.
    /// </summary>
    private static readonly string[] walls = ["#F2E0BC", "#EAD0A6", "#F6E8CE"],
        roofs = ["#B9694A", "#7B6A92", "#C58A52", "#5F8790", "#A8553A", "#8C7A4A"];

    /// <summary>Tilled land, which lies on the ground.</summary>
    /// <param name="bushes">The colour of bushes that stand in rows, in place of furrows.</param>
    public static void Field(Pen pen, float wide, float high, SKColor colour, SKColor? bushes = null)
    {
        // Written for a field of size 1 and then scaled: with 200 by 100 the first corner is at
        // -100,-32.
        Shape field = ((Shape)"-.5,-.32 .34,-.5 .5,.3 -.36,.5").Scaled(wide, high);
        pen.Fill(field.Moved(3, 5), colour.Shaded(.7f), .7f);
        pen.Fill(field, colour);
        // The rows are longer than the field, from -.6 to .6 of its width, and are cut off at its
        // edge here.
        pen.Within(field, () =>
        {
            // One row for each full 14 of height: 100 gives 7. Below 14 there are none, and the
            // division by rows in the loop is not reached.
            int rows = (int)(high / 14);
            for (int row = 0; row < rows; row++)
            {
                // Middle of the row as a share of the height. With high at 100 and share at .5,
                // the row climbs from y = 8 at the left to -12 at the right, a slant like that of
                // the field's upper edge.
                float share = (row + .5f) / rows;
                Vector2 from = new(-wide * .6f, high * (share - .42f)),
                    to = new(wide * .6f, high * (share - .62f));
                if (bushes is not { } green)
                    pen.Brush(Shapes.Through(from, (from + to) / 2 + new Vector2(0, 2), to), 5, colour.Shaded(.55f).Faded(.75f), .8f, .8f);
                else
                    for (int i = 0; i < wide / 22; i++)
                    {
                        // Bushes stand about 26 apart, because the row is 1.2 times as long as the
                        // field is wide. A width of 100 gives five, at shares from .11 to .99 of
                        // the row.
                        Vector2 at = Vector2.Lerp(from, to, (i + .5f) / (wide / 22));
                        pen.Surface(Shapes.Oval(at.X, at.Y, 8, 7), green, 2.6f, 0, 0, alone: false);
                    }
            }
        });
    }

    /// <summary>
    /// kind picks colours, width, roof and lit window by remainders. It must not be negative, or
    /// the index into the colours would be too.
    /// </summary>
    public static void Cottage(Pen pen, int kind, bool flat)
    {
        pen.Fill("-30,0! 6,12! 66,2! 30,-16!", Shadow, .24f);
        pen.Inked(
            ink =>
            {
                BuildingPen house = new(ink, Soft, kind, .06f, 120);
                (SKColor wall, SKColor roof) = (Parse(walls[kind % 3]), Parse(roofs[kind % roofs.Length]));
                // Half the width of the house: 30 for even kinds, 36 for odd ones.
                float half = 30 + 6 * (kind % 2);
                house.Box(-half, half, -22, 22, -3, flat ? 46 : 42, wall, flat ? wall.Lit(.4f) : null);
                // A window glows where the sum divides by 3. The cast cuts -8.5 to -8 and 17.5 to
                // 17, so kind 1 lights the one at 17.5 (18), kind 2 the one at -8.5 (-6), and kind
                // 0 neither.
                foreach (float x in (float[])[-8.5f, 17.5f])
                    house.Face(
                        Openings.Square(x, 15, 12, 16).Mapped(house.Front(-22).Place),
                        (kind + (int)x) % 3 != 0 ? Parse("#7A5B74") : Openings.Glow,
                        1,
                        outline: false
                    );
                // The upper storey starts at 46, the height of the flat house's walls, and the
                // gables at 42, that of the others. These numbers have to change together.
                if (flat)
                    house.Box(-half + 6, half - 24, -8, 18, 46, 70, wall.Lit(.3f), wall.Lit(.6f));
                else if (kind % 3 == 1)
                    house.GableToFront(-half, half, -22, 22, 42, 42, roof, wall, roof.Shaded(.6f), 7, rows: 0);
                else
                    house.Gable(-half, half, -22, 22, 42, 40, roof, wall, 7, rows: 0);
            },
            2.6f,
            Soft
        );
    }

    /// <summary>
    /// Drawn with the head to the right; left mirrors the whole drawing.
    /// </summary>
    public static void Sheep(Pen pen, bool left) =>
        pen.Placed(
            0,
            0,
            () =>
            {
                pen.Fill(Shapes.Oval(5, 1, 18, 5), Shadow, .24f);
                foreach (float x in (float[])[-7, -2, 5, 9])
                    pen.Line(Shapes.Angular(new(x, -5), new(x, 1)), 3, Soft);
                Shape wool = "-14,-9 -8,-18 0,-19 9,-18 15,-9 9,-2 -8,-2",
                    head = Shapes.Oval(16, -14, 5.4f, 4.8f);
                // The wool covers the inner half of this outline and the tops of the legs. The
                // head follows, so it lies in front of the wool.
                pen.Line(wool, 3, Soft, closed: true);
                pen.Surface(wool, Parse("#FFF6E2"), 4, 0, 0);
                pen.Line(head, 2.6f, Soft, closed: true);
                pen.Fill(head, Parse("#6B5560"));
            },
            mirrored: left
        );

    public static void Rick(Pen pen)
    {
        pen.Fill(Shapes.Oval(13, 1, 24, 6), Shadow, .24f);
        Shape hay = "-17,0! -18,-12 -11,-25 0,-32 11,-25 18,-12 17,0! 0,4";
        pen.Line(hay, 3, Soft, closed: true);
        pen.Surface(hay, Parse("#E8BF58"), 7, 3, 0, inside: () =>
        {
            // Straws fan out downwards: the one at -7 goes from -7,-19 to -12.6,0. The outer ones
            // start lower, as the top of the rick is round.
            foreach (float x in (float[])[-7, -2, 4, 8])
                pen.Brush(
                    Shapes.Through(new(x, -26 + MathF.Abs(x)), new(x * 1.6f, -12), new(x * 1.8f, 0)),
                    2.4f,
                    Parse("#B98A3C").Faded(.8f)
                );
        });
    }

    /// <summary>
    /// The outline takes numbers from the caller's chance, so it depends on earlier calls, and a
    /// pool added or left out changes what is drawn from chance afterwards.
    /// </summary>
    public static void Pool(Pen pen, Random chance, float wide, float high, SKColor water, SKColor deep, SKColor bank)
    {
        Shape pool = Shapes.Patch(chance, 0, 0, wide, high, 10, .13f);
        // Shifted up and to the left under the water, so the bank shows mostly along that side.
        pen.Fill(pool.Moved(-2, -3), bank, .8f);
        pen.Surface(pool, new(water, deep, water, deep), 0, 0, 0, alone: false);
        pen.Crescent(pool, 6, 5, deep.Faded(.7f));
        // Glints start at shares of the pool's size but are 30 long whatever its width, so wide
        // has to leave room for them.
        foreach ((float x, float y) in ((float, float)[])[(-.6f, .25f), (.2f, -.3f), (.05f, .55f)])
            pen.Brush(
                Shapes.Through(new(x * wide, y * high), new(x * wide + 14, y * high + 1.4f), new(x * wide + 30, y * high)),
                3,
                Parse("#F2F7E6").Faded(.8f)
            );
    }

    /// <summary>A mill without its sails: those turn, and are a picture of their own about <see cref="MillHub"/>.</summary>
    public static void Mill(Pen pen)
    {
        pen.Fill("-20,0! 10,10! 110,4! 40,-14!", Shadow, .24f);
        pen.Inked(
            ink =>
            {
                BuildingPen mill = new(ink, Soft, 4);
                mill.Drum(0, 0, 27, 18, -3, 82, Parse("#F3E4C2"), bow: 2);
                mill.Face(Openings.Arch(0, 0, 14, 24).Mapped(mill.Front(-26).Place), Parse("#7A5B74"), 1, outline: false);
                // The roof begins at 80, below the drum's top at 82, so that no gap shows between
                // them.
                mill.Cone(0, 0, 25, 80, 116, Parse("#A8553A"), rows: 1);
            },
            2.8f,
            Soft
        );
    }

    /// <summary>
    /// Where the sails' own 0,0 belongs, measured from the foot of the mill. It lies near the top
    /// of the drum, so a change to the drum's height calls for a new value here.
    /// </summary>
    public static readonly Vector2 MillHub = new(-3, -84);

    /// <summary>Planks over a river, along the road.</summary>
    public static void Bridge(Pen pen, float degrees) =>
        pen.Placed(
            0,
            0,
            () =>
            {
                // The bridge is drawn lying along x, so degrees is the direction of the road from
                // there. The darker box shows as a rim around the planks.
                pen.Fill(Shapes.Box(-40, -19, 80, 38), Soft);
                pen.Fill(Shapes.Box(-38, -16, 76, 32), Parse("#C99A68"));
                for (int x = -32; x <= 32; x += 10)
                    pen.Fill(Shapes.Box(x - 1.2f, -16, 2.4f, 32), Parse("#AB7C50"));
                // The rails come last and run to 42 on both sides, 2 past the deck, so they cover
                // its long edges and the ends of the seams.
                foreach (float y in (float[])[-18, 18])
                {
                    pen.Line(Shapes.Angular(new(-42, y), new(42, y)), 10, Soft);
                    pen.Line(Shapes.Angular(new(-42, y), new(42, y)), 5, Parse("#E3C08A"));
                }
            },
            degrees: degrees
        );
}
