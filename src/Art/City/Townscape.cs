/*
 * Paints the town's background figures and buildings straight onto a Pen, each by a method that
 * can be called by itself. House, Tree and Folk draw around a foot at 0,0 and leave placing to the
 * caller, while TownWall uses fixed coordinates of the town's whole picture. A number chooses the
 * variant, and any chance is seeded from it, so the same number gives the same picture at each
 * call. Edges come from an inked group in a soft colour, or from a wide line that the fill then
 * partly covers, which makes the order of the calls matter.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;
using static SkiaSharp.SKColor;

namespace Viruzurive.Art.City;

/// <summary>
/// Scenery that can't be visited: small houses, trees, folk, the town's wall. It has no ink, so that the houses of the game stand out.
/// </summary>
internal static class Townscape
{
    private static readonly SKColor soft = Parse("#7A5560");
    /// <summary>
    /// House picks from roofs and walls with the fixed divisors 6 and 3, so a new colour there is
    /// not used until its divisor changes. Tree goes by the length of leaves, so a colour added
    /// there moves the first cypress to a higher number.
    /// </summary>
    private static readonly string[] roofs = ["#B9694A", "#C58A52", "#8B6A82", "#6F8E93", "#A8553A", "#C9A05A"],
        walls = ["#F2E0BC", "#EAD0A6", "#F6E8CE"],
        leaves = ["#8D9B4B", "#A3A550", "#76894A", "#C49A48", "#B9743F"];
    /// <summary>
    /// Both are picked by chance within their length, so adding a colour can change the look of
    /// people who exist already.
    /// </summary>
    private static readonly string[] clothes = ["#B3524A", "#4F7F8C", "#D9A45A", "#7C5A86", "#6E8A52", "#C77B4A"],
        hairs = ["#5B3A35", "#A8653A", "#3E2A3A"];

    /// <summary>
    /// The kind must not be negative, as it becomes an index. Walls repeat after three kinds, and
    /// the term kind / 3 shifts the roofs: kinds 0, 3 and 6 share a wall but have roofs 0, 4 and 2,
    /// where without it they would have only 0 and 3.
    /// </summary>
    public static void House(Pen pen, int kind) =>
        pen.Inked(
            ink =>
            {
                BuildingPen building = new(ink, soft, kind, .06f, 120);
                (SKColor wall, SKColor roof) = (Parse(walls[kind % 3]), Parse(roofs[(kind * 5 + kind / 3) % 6]));
                building.Box(-30, 30, -22, 22, -3, 42, wall);
                Wall front = building.Front(-22);
                // At most one window glows. The cast cuts the places to -8 and 17, so kind 0 has
                // both dark, kind 1 the right one lit (18 divides by 3) and kind 2 the left one
                // (-6 does), and so on in turn.
                foreach (float x in (float[])[-8.5f, 17.5f])
                    building.Face(
                        Openings.Square(x, 15, 11, 15).Mapped(front.Place),
                        (kind + (int)x) % 3 != 0 ? Parse("#7A5B74") : Openings.Glow,
                        1,
                        outline: false
                    );
                building.Eave(-30, 30, -22, 42);
                // Kinds 1, 4, 7 and so on turn their gable to the front. They are also the ones
                // with the second wall colour, since both go by the rest of three.
                if (kind % 3 == 1)
                    building.GableToFront(-30, 30, -22, 22, 42, 42, roof, wall, roof.Shaded(.6f), 7, rows: 0);
                else
                    building.Gable(-30, 30, -22, 22, 42, 38, roof, wall, 7, rows: 0);
            },
            2.4f,
            soft
        );

    public static void Tree(Pen pen, int kind)
    {
        // Kinds from 0 to 4 have a leaf colour; every higher one gives the same cypress.
        if (kind >= leaves.Length)
        {
            Cypress(pen);
            return;
        }
        SKColor green = Parse(leaves[kind]),
            edge = green.Shaded(1.2f).Mix(Palette.Ink, .4f);
        Random chance = new(kind * 7 + 3);
        Shape trunk = "0,0 -2,-14 1,-26";
        // The same line twice, 8 wide and then 4.5, leaves an edge of 1.75 on both sides of the
        // trunk.
        pen.Line(trunk, 8, edge);
        pen.Line(trunk, 4.5f, Parse("#8A6248"));
        // The crowns must be a finished array: they are walked twice below, and a lazy query would
        // draw new chance numbers the second time, so that edges and leaves no longer matched. The
        // pattern with var matches anyway and serves to name the list of balls.
        Shape[] crowns =
        [
            .. ((float X, float Y, float Size)[])[(-14, -32, 15), (15, -34, 14), (1, -48, 19), (2, -28, 13)] is var balls
                ? balls.Select(ball => Shapes.Patch(chance, ball.X, ball.Y, ball.Size, ball.Size * .9f, 8, .1f))
                : [],
        ];
        // All edges come before all leaves, so where crowns overlap the edge is covered and
        // remains only around the whole tree.
        foreach (Shape crown in crowns)
            pen.Line(crown, 3.4f, edge, closed: true);
        foreach (Shape crown in crowns)
            pen.Surface(crown, new(green, green.Shaded(.9f), green.Lit(.38f), edge), 6, 3, 0);
    }

    /// <summary>
    /// The rests of who by 5, 4 and 3 choose what is carried, apron or belt, and hat or hair.
    /// Person 12, for example, has a basket (rest 2), a belt (rest 0) and a hat (rest 0).
    /// </summary>
    public static void Folk(Pen pen, int who)
    {
        // The cloth takes the first number and the hair the second. Another draw between them
        // would change the hair of those without a hat.
        Random chance = new(who + 40);
        SKColor cloth = Parse(clothes[chance.Next(clothes.Length)]);
        Shape body = "-5.4,-3! -4.6,-12 -2.6,-18 3,-18 5.6,-12 6.6,-3! 0,-2",
            head = Shapes.Oval(.6f, -22, 4.4f, 4.6f);
        // The legs begin at -4, above the body's lower edge, and are painted first so that the
        // body hides their upper ends.
        foreach (float x in (float[])[-2.6f, 3.2f])
            pen.Line(Shapes.Angular(new Vector2(x, -4), new Vector2(x, -.4f), new Vector2(x + 1.6f, -.2f)), 2.6f, Parse("#5B3A35"));
        // Some of the people carry something.
        if (who % 5 == 1)
            pen.Surface(Shapes.Oval(-6, -13, 4.6f, 5.6f), "#D9C49A", 2, 1, 0);
        if (who % 5 == 4)
            pen.Line("10,0! 9,-25!", 1.8f, Parse("#7E5A38"));
        // The edges of body and head are both laid down before any fill, so the fills cover the
        // inner half and about 1.5 stays visible outside.
        pen.Line(body, 3, soft, closed: true);
        pen.Line(head, 3, soft);
        pen.Surface(body, cloth, 3, 1, 0);
        if (who % 4 == 2)
            pen.Fill("-.6,-14! 4,-14! 5.4,-3.4! -.4,-3!", Parse("#F4E6C6"), .9f);
        else
            pen.Line("-4.8,-8.6! 6,-8.6!", 1.3f, cloth.Shaded(1.2f));
        if (who % 5 == 2)
        {
            pen.Surface("2,-8! 11,-8! 10,-3 3,-3", "#C79A5E", 2, 1, 0);
            pen.Line("3.4,-8 6.5,-13 9.6,-8", 1, Parse("#8A6238"));
        }
        // With a basket or a staff the arm reaches out to 8.6, -11, beside the basket's handle or
        // the staff; otherwise it hangs down. The hand below uses the same condition and has to
        // change along with it.
        pen.Line(who % 5 is 2 or 4 ? "3.4,-15 6.4,-11 8.6,-11" : "3.4,-15 6,-10 5.2,-7", 2.6f, cloth.Shaded(.7f));
        pen.Dot(who % 5 is 2 or 4 ? 9 : 5.2f, who % 5 is 2 or 4 ? -11 : -6.4f, 1.4f, Parse("#E9BC8E"), 1.4f);
        pen.Surface(head, "#E9BC8E", 2, 0, 0);
        foreach (float x in (float[])[-.4f, 3])
            pen.Dot(x, -21.6f, .75f, soft, 1.1f);
        if (who % 3 == 0)
            pen.Surface("-8,-23 -3.6,-26! -2,-31 3,-31 4.4,-26! 9,-23 0,-21", "#D9B25A", 2, 0, 0);
        else
            pen.Fill("-4.6,-21! -4,-28 4,-28 5,-23! 0,-25", Parse(hairs[chance.Next(hairs.Length)]));
    }

    /// <summary>The low wall behind the houses.</summary>
    public static void TownWall(Pen pen)
    {
        // Runs that share an end point, at 700 and 1700, join into one wall. Between 1240 and 1400
        // and between 2058 and 2096 it is open.
        foreach (
            (float fromX, float fromY, float toX, float toY) in ((float, float, float, float)[])
                [(330, 330, 700, 336), (700, 336, 1240, 322), (1400, 326, 1700, 318), (1700, 318, 2058, 312), (2096, 310, 2330, 300)]
        )
        {
            // Goes straight from one end to the other, with t from 0 to 1, and rises by up to 4 in
            // the middle. The rise is 0 at the ends, so joined runs meet. Halfway along the first
            // run the foot is at 515, 329 instead of 515, 333.
            Vector2 At(float t, float up) => new(fromX + (toX - fromX) * t, fromY + (toY - fromY) * t - MathF.Sin(t * MathF.PI) * 4 - up);
            Vector2[] Run(float up) => [.. Enumerable.Range(0, 13).Select(i => At(i / 12f, up))];
            // The foot runs forwards and the top backwards, so the outline goes around the wall
            // without crossing itself.
            Shape wall = Shapes.Angular([.. Run(0), .. Run(19).Reverse()]);
            pen.Line(wall, 3.4f, soft, closed: true);
            pen.Fill(wall, Parse("#DCC39A"));
            pen.Fill(Shapes.Angular([.. Run(0), .. Run(7).Reverse()]), Parse("#C3A488"));
            // One tooth for each full 13 units: the first run is 370 long and gets 28. Placing
            // them at (i + .5) / teeth spreads the remainder evenly and keeps half a gap at both
            // ends.
            int teeth = (int)((toX - fromX) / 13);
            for (int i = 0; i < teeth; i++)
            {
                Vector2 tooth = At((i + .5f) / teeth, 19);
                // The box reaches 1 below the top of the wall, so no gap shows under a tooth.
                pen.Fill(Shapes.Box(tooth.X - 3.5f, tooth.Y - 6, 7, 7), Parse("#EBD6AE"));
                pen.Line(Shapes.Box(tooth.X - 3.5f, tooth.Y - 6, 7, 7), 1, soft);
            }
        }
        // The towers are painted after the wall and cover its joints at 700 and 1700. Their feet
        // lie a few units lower than the wall's, which puts them in front of it.
        foreach (
            (float x, float y) in ((float, float)[])
                [
                    (330, 334),
                    (520, 336),
                    (700, 342),
                    (1080, 330),
                    (1560, 326),
                    (1700, 324),
                    (1900, 318),
                    (2054, 316),
                    (2100, 314),
                    (2330, 304),
                ]
        )
            pen.Placed(
                x,
                y,
                () =>
                    pen.Inked(
                        ink =>
                        {
                            BuildingPen tower = new(ink, soft, (int)x);
                            tower.Drum(0, 0, 26, 24, -3, 62, Parse("#DCC39A"));
                            // The roof starts at 60, a little under the drum's top at 62, and has
                            // to follow the drum to cover its rim.
                            tower.Cone(0, 0, 33, 60, 112, Parse("#B9694A"), rows: 1);
                        },
                        2.4f,
                        soft
                    ),
                .5f
            );
    }

    /// <summary>
    /// Uses no chance and no kind, so all cypresses are alike; the foot is at y 0 and the tip at
    /// -74.
    /// </summary>
    private static void Cypress(Pen pen)
    {
        SKColor green = Parse("#66804C"),
            edge = green.Shaded(1.2f).Mix(Palette.Ink, .4f);
        Shape tree = "0,-74! 8,-46 10,-16 4,0 -5,0 -10,-16 -7,-46";
        pen.Line(tree, 3.4f, edge, closed: true);
        pen.Surface(tree, new(green, green.Shaded(.9f), green.Lit(.4f), edge), 6, 2, 0);
    }
}
