/*
 * Paints the market from the inside of the tent outwards: floor, dark interior, counter and fruit,
 * then the canopy over them, and last the stall and the goods in front. Points on round parts are
 * given to pen.Round as degrees and height, with 180 at the left, 90 towards the viewer and 0 at
 * the right. Counter and stall share the Fruit helper and the fruit colours.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.City.Buildings;

/// <summary>The market: a striped tent full of fruit, with a stall that didn't fit in.</summary>
internal static class Market
{
    private static readonly SKColor wood = SKColor.Parse("#A97750"),
        stripe = SKColor.Parse("#D5693F"),
        cloth = SKColor.Parse("#F6E7C8");
    /// <summary>
    /// The counter wraps round this list, but the stall takes entries 0 to 3 directly, so it must
    /// keep at least four.
    /// </summary>
    private static readonly SKColor[] fruit =
    [
        SKColor.Parse("#E8743B"),
        SKColor.Parse("#8FA84A"),
        SKColor.Parse("#F0C860"),
        SKColor.Parse("#B3423A"),
        SKColor.Parse("#E9D6B4"),
    ];

    public static void Draw(BuildingPen pen)
    {
        pen.Drum(0, 0, 60, 60, -3, 3, SKColor.Parse("#C9A67C"), SKColor.Parse("#E3C79A"), line: 1);
        pen.Drum(0, 0, 48, 48, 3, 52, SKColor.Parse("#6B4458"), line: 1.2f);
        pen.Drum(0, 0, 57, 57, 3, 22, wood, line: 1.2f);
        Wall counter = pen.Round(0, 0, 56);
        for (float turn = 10; turn < 175; turn += 12)
            pen.Pen.Line(Shapes.Angular(new(turn, 3), new(turn, 22)).Mapped(counter.Place), 1.2f, wood.Shaded(1.2f));
        for (int i = 0; i < 11; i++)
        {
            // Eleven pairs sit 13 degrees apart, from 24 at the right to 154 at the left. Both
            // fruits of a pair share a colour, and the right one is raised by 2.
            Vector2 at = pen.Round(0, 0, 53).Place(new(24 + i * 13, 25));
            foreach (float aside in (float[])[-4, 4])
                Fruit(pen, at + new Vector2(aside, aside > 0 ? -2 : 0), 5, fruit[i % fruit.Length]);
        }
        DrawTent(pen);
        DrawStall(pen);
        DrawGoods(pen);
    }

    private static void DrawTent(BuildingPen pen)
    {
        const int Gores = 11;
        const float Radius = 78,
            Hem = 54;
        Vector2 tip = pen.At(0, 0, 128);
        Wall hem = pen.Round(0, 0, Radius);
        for (int i = 0; i < Gores; i++)
        {
            // Only the front half of the tent is painted, in 11 strips of about 16.4 degrees from
            // left to right: the first runs from 180 to 163.6. The float 180f keeps the division
            // from dropping fractions.
            float from = 180 - i * 180f / Gores,
                to = 180 - (i + 1) * 180f / Gores;
            SKColor colour = i % 2 == 0 ? stripe : cloth;
            // Light falls from the left: strips 0 and 1 are lit, 7 to 10 shaded, and those between
            // keep their plain colour.
            colour =
                i > 6 ? colour.Shaded()
                : i < 2 ? colour.Lit(.3f)
                : colour;
            (Vector2 a, Vector2 b, Vector2 low) = (
                hem.Place(new(from, Hem)),
                hem.Place(new(to, Hem)),
                hem.Place(new((from + to) / 2, Hem - 24))
            );
            // Goes 42% of the way across but 62% of the way down, so the seam drops steeply from
            // the tip and flares out at the hem. A foot 100 right and 80 down gives a point 42
            // right and 49.6 down.
            Vector2 Flank(Vector2 foot) => new(tip.X + (foot.X - tip.X) * .42f, tip.Y + (foot.Y - tip.Y) * .62f);
            pen.Face(new(new Knot(a, true), new(Flank(a)), new(tip, true), new(Flank(b)), new(b, true)), colour, 1.1f);
            pen.Face(
                new(new Knot(a, true), new(b, true), new(Vector2.Lerp(b, low, .7f)), new(low), new(Vector2.Lerp(a, low, .7f))),
                colour.Shaded(.3f),
                1.1f
            );
        }
        pen.Flag(tip + new Vector2(0, 5), SKColor.Parse("#3F7285"), 30, 24);
    }

    /// <summary>
    /// Back posts, fruit, front posts and awning follow one another by depth. The awning rises from
    /// z 46 at the front to 68 at the back and so passes above both rows of posts.
    /// </summary>
    private static void DrawStall(BuildingPen pen)
    {
        pen.Box(66, 116, -62, -30, -3, 20, wood, wood.Lit(.3f));
        pen.Planks(pen.Front(-62), 66, 116, -3, 20, wood, 6);
        foreach (float x in (float[])[68, 114])
            pen.Box(x - 2, x + 2, -36, -32, 20, 62, Openings.Timber);
        for (int i = 0; i < 4; i++)
            Fruit(pen, pen.At(73 + i * 11.3f, -52, 22), 6.5f, fruit[i]);
        foreach (float x in (float[])[68, 114])
            pen.Box(x - 2, x + 2, -64, -60, 20, 46, Openings.Timber);
        for (int i = 0; i < 5; i++)
        {
            (float a, float b, SKColor colour) = (60 + i * 12.4f, 72.4f + i * 12.4f, i % 2 == 0 ? SKColor.Parse("#4F8A80") : cloth);
            pen.Quad(colour, 1.1f, true, new(a, -74, 46), new(b, -74, 46), new(b, -26, 68), new(a, -26, 68));
            pen.Face(
                Shapes.Through(
                    pen.At(a, -74, 46),
                    pen.At(b, -74, 46),
                    pen.At(b - 2, -74, 39),
                    pen.At((a + b) / 2, -74, 36),
                    pen.At(a + 2, -74, 39)
                ),
                colour.Shaded(.35f),
                1.1f
            );
        }
    }

    private static void DrawGoods(BuildingPen pen)
    {
        Vector2 barrel = pen.At(-66, -58),
            sack = pen.At(-48, -70);
        // The hoops are 32 wide on a barrel of 28, so they are painted through the inside
        // callback, which has to keep them within its outline.
        pen.Face(((Shape)"-11,0! -14,-14 -11,-28! 11,-28! 14,-14 11,0! 0,4").Moved(barrel.X, barrel.Y), wood, 1.5f, inside: () =>
        {
            foreach (float y in (float[])[-22, -7])
                pen.Pen.Fill(Shapes.Box(barrel.X - 16, barrel.Y + y, 32, 3), SKColor.Parse("#5A4566"));
        });
        pen.Face(Shapes.Oval(barrel.X, barrel.Y - 28, 11, 4.5f), SKColor.Parse("#D9B98C"), 1.4f);
        pen.Face(
            ((Shape)"-12,2 -14,-10 -5,-20! -8,-27! 8,-27! 5,-20! 14,-10 12,2 0,5").Moved(sack.X, sack.Y),
            SKColor.Parse("#D9C49A"),
            1.5f
        );
        pen.Pen.Line(Shapes.Angular(sack + new Vector2(-6, -20), sack + new Vector2(6, -20)), 2.5f, SKColor.Parse("#B3423A"));
    }

    private static void Fruit(BuildingPen pen, Vector2 at, float size, SKColor colour)
    {
        Shape ball = Shapes.Oval(at.X, at.Y, size, size * .9f);
        pen.Pen.Surface(ball, colour, 2, 0, 0, alone: false);
        pen.Pen.Line(ball, 1.2f, pen.Line);
    }
}
