/*
 * Paints a gate from left to right: one tower, the wall with its passage, then the other tower,
 * whose body overlaps the wall's right end. DrawPassage works on the front wall that Draw hands
 * it, and DrawTower is called once for each side. Both towers take their loose stones from
 * pen.Chance in turn, so an added draw changes what comes after it.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.City.Buildings;

/// <summary>The town's gate: two towers, and between them the way out into the evening.</summary>
internal static class TownGate
{
    private static readonly SKColor wall = SKColor.Parse("#E2CBA2");

    public static void Draw(BuildingPen pen)
    {
        DrawTower(pen, -66);
        Wall front = pen.Front(-20);
        pen.Box(-38, 60, -20, 20, -4, 118, wall);
        pen.Blocks(front, -34, 50, 84, 116, wall, 8);
        pen.Eave(-38, 60, -20, 118, 8);
        // Blocks 13 wide at steps of 23 leave gaps of 10: -36 to -23, then -13 to 0, up to 46.
        for (int i = 0; i < 4; i++)
            pen.Box(i * 23 - 36, i * 23 - 23, -24, -14, 118, 131, wall.Lit(.2f), wall.Lit(.6f));
        DrawPassage(pen, front);
        Vector2 star = pen.At(2, -24, 101);
        pen.Face(Shapes.Oval(star.X, star.Y, 14), SKColor.Parse("#3F7285"), 2.4f, outline: false);
        pen.Pen.Fill(Shapes.Star(star.X, star.Y, 4, 12, 4), SKColor.Parse("#F2CB6B"));
        DrawTower(pen, 72);
    }

    private static void DrawPassage(BuildingPen pen, Wall front)
    {
        // The frame is 80 by 90 and the opening 66 by 82 about the same middle, which leaves 7 at
        // the sides and 8 on top.
        pen.Face(Openings.Arch(2, -4, 80, 90).Mapped(front.Place), wall.Lit(.5f), 1.4f, outline: false);
        Vector2 foot = pen.At(2, -20);
        Shape opening = Openings.Arch(2, -4, 66, 82).Mapped(front.Place);
        pen.Face(opening, SKColor.Parse("#FFE2A0"), 1.8f, outline: false, () =>
        {
            // The scenery reaches 60 to either side while the opening reaches 33, so it relies on
            // Face to confine what the callback paints. It is laid from far to near.
            pen.Pen.Fill(((Shape)"-60,-34 -20,-50 4,-38 24,-48 60,-30! 60,40! -60,40!").Moved(foot.X, foot.Y), SKColor.Parse("#C98F5E"));
            pen.Pen.Fill(((Shape)"-60,-18 0,-30 60,-10! 60,40! -60,40!").Moved(foot.X, foot.Y), SKColor.Parse("#A8934E"));
            pen.Pen.Fill(((Shape)"-22,14! 12,-6 2,-28! 26,-8 26,30!").Moved(foot.X, foot.Y), SKColor.Parse("#F6DDA6"));
            pen.Pen.Fill(
                Shapes.Angular(new(-31, -4), new(-31, 80), new(-21, 80), new(-21, -4)).Mapped(front.Place),
                SKColor.Parse("#6B4458")
            );
            // The whole grating is drawn dark and wide, then light and narrow. Finishing each bar
            // in one go would leave dark edges across the crossings.
            foreach ((SKColor colour, float width) in ((SKColor, float)[])[(pen.Line, 4.4f), (SKColor.Parse("#8E7C8C"), 2)])
            {
                for (float x = -26; x < 34; x += 9)
                    pen.Pen.Line(Shapes.Angular(new(x, 54), new(x, 82)).Mapped(front.Place), width, colour);
                pen.Pen.Line(Shapes.Angular(new(-34, 64), new(38, 64)).Mapped(front.Place), width, colour);
            }
        });
    }

    private static void DrawTower(BuildingPen pen, float x)
    {
        pen.Drum(x, 0, 36, 32, -4, 112, wall, bow: 2);
        Wall round = pen.Round(x, 0, 34),
            rim = pen.Round(x, 0, 41);
        // Turns of 95 to 165 keep the stones on the side lit further down, on courses 8 apart.
        // Each takes its turn, height and shade from Chance in that order.
        for (int i = 0; i < 10; i++)
        {
            float turn = pen.Chance.Between(95, 165),
                z = 2 + 8 * pen.Chance.Next(12);
            pen.Pen.Fill(
                Shapes.Angular(new(turn, z), new(turn + 17, z), new(turn + 17, z + 6), new(turn, z + 6)).Mapped(round.Place),
                pen.Chance.Next(2) == 0 ? wall.Lit(.5f) : wall.Shaded(.4f),
                .9f
            );
        }
        foreach (float z in (float[])[36, 76])
        {
            Vector2 foot = round.Place(new(104, z));
            // Only the foot is mapped to the curved wall, so the slit stays straight. The flip is
            // needed because arch heights go up while picture y goes down.
            Shape slit = Openings.Arch(0, 0, 7, 18).Scaled(1, -1).Moved(foot.X, foot.Y);
            pen.Pen.Fill(slit, Openings.Dark);
            pen.Pen.Line(slit, 1.3f, pen.Line, closed: true);
        }
        pen.Drum(x, 0, 32, 41, 108, 120, wall.Shaded(.5f));
        pen.Drum(x, 0, 41, 41, 120, 138, wall, SKColor.Parse("#7A5A5E"));
        // Six battlements, from 2 to 162, each 18 wide with gaps of 14. The last ends at 180, so
        // just the near half is drawn.
        for (float turn = 2; turn < 178; turn += 32)
            pen.Face(
                Shapes.Angular(new(turn, 137), new(turn + 18, 137), new(turn + 18, 150), new(turn, 150)).Mapped(rim.Place),
                turn > 70 ? wall.Lit(.2f) : wall.Shaded(),
                1.2f
            );
        pen.Flag(pen.Cone(x, 0, 33, 146, 214, SKColor.Parse("#B3623A")) + new Vector2(0, 4), SKColor.Parse("#F2CB6B"), 28, 24);
    }
}
