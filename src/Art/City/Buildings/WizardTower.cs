/*
 * Paints the wizard's tower from the ground up as a stack of drums, each new piece covering the
 * seam of the one below, and closes it with a cone. Draw sends the whole build through the
 * BuildingPen it is given and keeps nothing between calls. Window turns a direction and a height
 * on a round wall into a spot on the paper, and the tip that Cone returns tells DrawMoon where to
 * put the moon.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.City.Buildings;

/// <summary>The wizard's tower: slender below, roomy above, and a hat of a roof with a moon caught on its tip.</summary>
internal static class WizardTower
{
    private static readonly SKColor wall = SKColor.Parse("#D9CBBE"),
        corbel = SKColor.Parse("#A98F8C");

    public static void Draw(BuildingPen pen)
    {
        pen.Drum(0, 0, 46, 42, -4, 14, SKColor.Parse("#B5A59B"), SKColor.Parse("#CFC0B2"));
        pen.Drum(0, 0, 35, 25, 14, 150, wall, bow: 3);
        for (int i = 0; i < 13; i++)
        {
            float turn = pen.Chance.Between(95, 165),
                z = 20 + 8 * pen.Chance.Next(15);
            // The shaft narrows from radius 35 at height 14 to 25 at height 150, hence the divisor
            // 136; at z 82 the radius is 30. The windows below use the same sum, so a change to
            // the shaft's Drum must be carried into both or they leave the wall.
            Wall round = pen.Round(0, 0, 35 - 10 * (z - 14) / 136);
            pen.Pen.Fill(
                Shapes.Angular(new(turn, z), new(turn + 18, z), new(turn + 18, z + 6), new(turn, z + 6)).Mapped(round.Place),
                pen.Chance.Next(2) == 0 ? wall.Lit(.5f) : wall.Shaded(.4f),
                .9f
            );
        }
        foreach ((float turn, float z, bool lit) in ((float, float, bool)[])[(112, 44, false), (88, 82, true), (120, 116, false)])
            Window(pen, 35 - 10 * (z - 14) / 136, turn, z, 11, 20, lit);
        pen.Drum(0, 0, 27, 41, 146, 164, corbel);
        pen.Drum(0, 0, 40, 42, 164, 200, wall);
        // Window keeps the width it is given, so the narrowing is worked out here: 8.5 at 150
        // degrees, about 14.5 at 74.
        foreach ((float turn, bool lit) in ((float, bool)[])[(150, false), (112, true), (74, true), (36, false)])
            Window(pen, 41, turn, 170, 13 * MathF.Sin(turn * MathF.PI / 180) + 2, 22, lit);
        pen.Drum(0, 0, 44, 45, 197, 204, corbel);
        DrawMoon(pen, pen.Cone(0, 0, 56, 203, 322, SKColor.Parse("#7B4A78"), aside: 15));
    }

    /// <summary>A window in a round wall: the nearer to the wall's side, the narrower it looks.</summary>
    public static void Window(BuildingPen pen, float radius, float turn, float z, float width, float height, bool lit)
    {
        Vector2 foot = pen.Round(0, 0, radius).Place(new(turn, z));
        // The flip comes before the move, as the other order would mirror the window's place too.
        Shape opening = Openings.Arch(0, 0, width, height).Scaled(1, -1).Moved(foot.X, foot.Y);
        // The wide strokes go first, so that the later ones leave only a rim of each in sight.
        pen.Pen.Line(opening, 5, pen.Line, closed: true);
        pen.Pen.Line(opening, 2.6f, Openings.Cream, closed: true);
        pen.Pen.Fill(opening, lit ? Openings.Glow : Openings.Dark);
        pen.Pen.Line(opening, 1, pen.Line, closed: true);
    }

    private static void DrawMoon(BuildingPen pen, Vector2 tip)
    {
        pen.Pen.Line(Shapes.Angular(tip + new Vector2(0, 4), tip + new Vector2(3, -9)), 4.5f, pen.Line);
        pen.Pen.Line(Shapes.Angular(tip + new Vector2(0, 4), tip + new Vector2(3, -9)), 2, Palette.Brass);
        Shape moon = ((Shape)"M4,-12 C-8,-12 -13,-2 -9,6 C-6,13 4,14 9,8 C2,9 -3,5 -3,-1 C-3,-6 0,-10 4,-12 Z").Moved(
            tip.X + 5,
            tip.Y - 20
        );
        pen.Pen.Surface(moon, "#F2CB6B", 2, 1, 0);
        pen.Pen.Line(moon, 2, pen.Line, closed: true);
    }
}
