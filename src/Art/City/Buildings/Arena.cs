/*
 * Draws the arena from the outside in and from the far parts to the near ones: plinth and wall,
 * arches, bowl, sail, and at the end the gate, which stands in front of the wall. Places on the
 * round wall are given as degrees and height and become picture points through Wall.Place. Degrees
 * up to 180 are the half that faces us, those beyond it the far half, where the sail hangs.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.City.Buildings;

/// <summary>The arena: two rows of arches round a bowl of sand, and a sail against the sun.</summary>
internal static class Arena
{
    private const float Radius = 124,
        Rim = 74;

    private static readonly SKColor wall = SKColor.Parse("#EBC992"),
        red = SKColor.Parse("#B3423A");

    public static void Draw(BuildingPen pen)
    {
        pen.Drum(0, 0, Radius + 8, Radius + 6, -4, 8, SKColor.Parse("#BFA07A"), SKColor.Parse("#DDBF92"));
        pen.Drum(0, 0, Radius, Radius - 3, 8, Rim, wall);
        Wall round = pen.Round(0, 0, Radius - 1);
        // Thirteen arches, from 6 to 174 degrees in steps of 14, so that one sits at 90, right in
        // front. Those up to 48 degrees are on the right, away from the light, and get the darker
        // colour.
        for (float turn = 6; turn < 178; turn += 14)
        {
            SKColor dark = SKColor.Parse(turn > 60 ? "#4A2E48" : "#38203C");
            pen.Hole(round, turn, 12, 8.2f, 30, dark);
            pen.Hole(round, turn, 50, 6, 13, dark, 1);
        }
        // The belt runs at height 45, between the lower arches, which end at 42, and the upper
        // ones, which start at 50. Points 4 degrees apart, from 0 to 180, make it look round.
        Shape belt = Shapes.Angular(Enumerable.Range(0, 46).Select(i => round.Place(new(i * 4, 45))));
        pen.Pen.Line(belt, 4.6f, pen.Line);
        pen.Pen.Line(belt, 2.4f, wall.Lit(.5f));
        DrawBowl(pen, pen.At(0, 0, Rim));
        DrawSail(pen);
        DrawGate(pen);
    }

    private static void DrawBowl(BuildingPen pen, Vector2 middle)
    {
        const float Slant = BuildingPen.Slant;
        // Rings are measured in the picture, not on the ground: less narrows the oval, down sinks
        // it and shifts it slightly right. Row 5 below has a radius of 66, the same as the sand.
        Shape Ring(float less, float down = 0) =>
            Shapes.Oval(middle.X + down * .13f, middle.Y + down, Radius - less, (Radius - less) * Slant);
        pen.Face(Ring(-1), wall.Lit(.55f), 1.4f);
        Shape bowl = Ring(13),
            sand = Ring(58, 15);
        pen.Face(bowl, SKColor.Parse("#C4917A"), 1.5f, outline: false, () =>
        {
            pen.Pen.Crescent(bowl, 34, 17, SKColor.Parse("#7A4A5C"));
            for (int i = 1; i < 6; i++)
                pen.Pen.Line(Ring(13 + i * 9, i * 3.2f), 1.3f, SKColor.Parse("#7F4F52").Faded(.8f));
            pen.Face(sand, SKColor.Parse("#F0D39A"), 1.6f, outline: false, () => pen.Pen.Crescent(sand, 22, 9, SKColor.Parse("#B98873")));
        });
    }

    private static void DrawSail(BuildingPen pen)
    {
        Wall outer = pen.Round(0, 0, Radius - 2),
            inner = pen.Round(0, 0, Radius - 50);
        // Five strips of 26 degrees cover 196 to 326. Corners go out along the outer edge and back
        // along the inner one, so the outline doesn't cross itself, and both edges sag in the
        // middle.
        for (int i = 0; i < 5; i++)
        {
            float from = 196 + i * 26,
                to = from + 26,
                middle = from + 13;
            pen.Face(
                new(
                    new Knot(outer.Place(new(from, Rim + 20)), true),
                    new(outer.Place(new(middle, Rim + 17))),
                    new(outer.Place(new(to, Rim + 20)), true),
                    new(inner.Place(new(to, Rim + 2)), true),
                    new(inner.Place(new(middle, Rim - 3))),
                    new(inner.Place(new(from, Rim + 2)), true)
                ),
                i % 2 == 0 ? Openings.Cream : red
            );
        }
        // Five strips have six borders, hence six poles. A foot is set 16 below the sail's edge
        // and the pole is 30 high, so 14 stand above it.
        for (int i = 0; i < 6; i++)
            pen.Flag(
                outer.Place(new(196 + i * 26, Rim + 20)) + new Vector2(0, 16),
                i % 2 == 0 ? SKColor.Parse("#3F7285") : SKColor.Parse("#F2CB6B"),
                30,
                17
            );
    }

    private static void DrawGate(BuildingPen pen)
    {
        // Smaller y is nearer to us: the gate starts 10 in front of the wall and reaches 22 into
        // it, which leaves no gap at the curve.
        const float Front = -Radius - 10;
        pen.Box(-26, 26, Front, Front + 32, -4, 66, wall.Lit(.25f));
        Wall front = pen.Front(Front);
        pen.Hole(front, 0, -4, 32, 48, SKColor.Parse("#38203C"), 1.5f);
        for (int i = -2; i < 3; i++)
            pen.Pen.Line(Shapes.Angular(new(i * 6, 18), new(i * 6, 38)).Mapped(front.Place), 2, SKColor.Parse("#B9A58E"));
        pen.Pen.Line(Shapes.Angular(new(-14, 28), new(14, 28)).Mapped(front.Place), 2, SKColor.Parse("#B9A58E"));
        pen.Gable(-26, 26, Front, Front + 32, 66, 26, red, wall.Lit(.25f), 6, rows: 3);
    }
}
