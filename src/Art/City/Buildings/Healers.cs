/*
 * Paints four healers' houses, one for each public method, and none of them depends on another
 * having run. Each method places its parts in building space and paints what lies behind first, so
 * that roofs cover chimney feet and front posts stand before the bench. The heart comes from
 * ElementIcons and is handed to pen.Sign as a drawing method.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Icons;

namespace Viruzurive.Art.City.Buildings;

/// <summary>
/// The healers' houses, from a bench under a bit of straw to a hospital; <see cref="Healer"/> draws the one between them. All carry the
/// heart.
/// </summary>
internal static class Healers
{
    /// <summary>
    /// These stay strings because House takes its colours as text; the other calls parse them
    /// first.
    /// </summary>
    private const string Straw = "#DDB65C",
        White = "#FBEFD6",
        Teal = "#3E8C84";

    public static void Bench(BuildingPen pen)
    {
        foreach (float x in (float[])[-32, 32])
            pen.Pole(pen.At(x, 16), pen.At(x, 16, 58));
        pen.Box(-30, 30, -2, 12, 8, 13, HouseParts.Oak, HouseParts.Oak.Lit(.4f));
        pen.Box(-30, 30, 12, 16, 14, 32, HouseParts.Oak);
        foreach (float x in (float[])[-25, 25])
            pen.Box(x - 3, x + 3, -2, 10, -2, 8, HouseParts.Oak);
        pen.Face(Shapes.Oval(pen.At(12, 4, 17).X, pen.At(12, 4, 17).Y, 7, 6), SKColor.Parse("#C8573C"), 1.3f);
        foreach (float x in (float[])[-32, 32])
            pen.Pole(pen.At(x, -18), pen.At(x, -18, 50));
        pen.Gable(-36, 36, -20, 18, 54, 24, SKColor.Parse(Straw), SKColor.Parse(White), 6, 4, 3);
        pen.Bush(-44, -16, 12);
        pen.Bush(-34, -26, 9, "#84A458");
        pen.Sign(pen.At(50, -20), 34, ElementIcons.Health, 13);
    }

    public static void Hut(BuildingPen pen)
    {
        pen.Drum(0, 0, 46, 45, -4, 6, HouseParts.Stone, HouseParts.StoneTop);
        pen.Drum(0, 0, 39, 37, 6, 46, SKColor.Parse(White));
        // Turns are degrees round the wall, with 90 facing the viewer and larger values to the
        // left, so only the left window, at 140, is lit.
        foreach (float turn in (float[])[140, 48])
            WizardTower.Window(pen, 38, turn, 20, 11, 16, turn > 90);
        pen.Door(pen.Front(-37), 6, 5, 20, 32, SKColor.Parse(Teal), HouseParts.Oak);
        // The chimney begins at z 50, below the straw cone that is painted over it, so its foot
        // stays hidden.
        pen.Chimney(20, 18, 50, 108);
        pen.Cone(0, 0, 60, 42, 112, SKColor.Parse(Straw), rows: 5);
        pen.Bush(-44, -24, 12);
        pen.Bush(40, -36, 11, "#84A458");
        pen.Sign(pen.At(54, -30), 30, ElementIcons.Health, 13);
    }

    public static void Infirmary(BuildingPen pen)
    {
        pen.Chimney(-50, 10, 90, 160);
        pen.House(-84, 60, -30, 34, 78, 58, White, Teal, timber: true, floors: 2, door: null);
        // The front wing reaches back to y -28, 2 past the main front at -30, so no gap shows. Its
        // door and the sign sit at x -7, the middle of -30 and 16.
        pen.House(-30, 16, -52, -28, 82, 36, White, Teal, toFront: true, timber: true, floors: 2, door: -7, wood: "#3E7F74");
        pen.Sign(pen.At(-7, -58, 88), 0, ElementIcons.Health, 13);
        foreach (float x in (float[])[-76, -58, 34, 52])
            pen.Bush(x, -42, 11, x > 0 ? "#84A458" : "#71934F");
    }

    public static void Hospital(BuildingPen pen)
    {
        pen.House(-108, -34, -30, 34, 76, 44, White, Teal, floors: 2, door: null);
        pen.House(34, 108, -30, 34, 76, 44, White, Teal, floors: 2, door: null);
        // The wings run in to x 34 on both sides while this block reaches 40, so painting it after
        // them covers their inner ends.
        pen.Box(-40, 40, -48, 40, -4, 96, SKColor.Parse(White));
        Wall front = pen.Front(-48);
        foreach (float x in (float[])[-26, 0, 26])
            pen.Window(front, x, 58, 14, 24, x == 0);
        foreach (float x in (float[])[-26, 26])
            pen.Window(front, x, 14, 13, 24, x > 0);
        pen.Door(front, 0, 2, 24, 38, SKColor.Parse(Teal), HouseParts.StoneTop);
        pen.Box(-45, 45, -53, 45, 96, 103, SKColor.Parse("#E6D2AA"), SKColor.Parse("#D8C6A4"));
        pen.Drum(0, -4, 37, 36, 103, 116, SKColor.Parse(White));
        // Dome gives back the picture point of its top; adding 3 to y lowers the foot of the flag
        // into the dome.
        pen.Flag(pen.Dome(0, -4, 37, 116, 44, SKColor.Parse("#4FA198")) + new Vector2(0, 3), Palette.Health, 32, 28);
        pen.Sign(pen.At(0, -54, 96), 0, ElementIcons.Health, 15);
        foreach (float x in (float[])[-92, -60, 62, 92])
            pen.Bush(x, -42, 12);
    }
}
