/*
 * Pairs a tone with an optional pattern, and holds the materials that EquipmentBook names. A
 * pattern gets only a pen, not the shape it will fill, so most of them cover the whole grid about
 * 0,0 and leave it to Surface to use them inside a piece. They keep nothing between calls and draw
 * the same each time.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Icons;

namespace Viruzurive.Art.Equipment;

/// <summary>What a piece of a thing is made of: a tone, and what one sees on it from close by.</summary>
internal sealed record Material(Tone Tone, Action<Pen>? Pattern = null)
{
    public static implicit operator Material(Tone tone) => new(tone);

    /// <summary>
    /// C# does not chain two implicit conversions of one's own making, so going from string to Tone
    /// to Material needs this operator and the cast in it.
    /// </summary>
    public static implicit operator Material(string colour) => new((Tone)colour);
}

internal static class Materials
{
    /// <summary>
    /// Whole, unlike the Reach of EquipmentBook, because the loops below count in integers.
    /// </summary>
    private const int Reach = 18;
    /// <summary>
    /// These must stand above Stripes and Checks, which read white while the static fields are
    /// being filled.
    /// </summary>
    private static readonly SKColor white = SKColor.Parse("#FBF3E4"),
        red = SKColor.Parse("#D03F50");

    public static readonly Material Felt = "#4A4058";
    public static readonly Material Iron = "#8B93A6";
    public static readonly Material Steel = IconPen.Steel;
    public static readonly Material Silver = "#D6DCE6";
    public static readonly Material Mirror = new("#E3EEF6", pen => Lines(pen, 15, 5, SKColors.White, 45));
    public static readonly Material Black = "#4B4A5C";
    public static readonly Material Gold = IconPen.Gold;
    public static readonly Material Brass = "#D9A441";
    public static readonly Material Leather = IconPen.Leather;
    public static readonly Material White = "#F7EEDD";
    public static readonly Material Red = IconPen.Red;
    public static readonly Material Green = "#4F9A62";
    public static readonly Material Blue = "#4A83C8";
    public static readonly Material Plum = "#7A4470";
    public static readonly Material Mustard = "#E2AE3A";
    public static readonly Material Ice = "#8FD0EE";
    public static readonly Material Crust = "#C98A3E";
    public static readonly Material Wood = new("#A56E45", pen => Lines(pen, 5, .9f, SKColor.Parse("#7A4C30")));
    public static readonly Material Paint = new(IconPen.Gold, pen => Lines(pen, 6, 1, SKColor.Parse("#FFE9A8"), 8));
    public static readonly Material Straw = new("#E8C566", Weave);
    public static readonly Material Wool = new("#A9A6B4", Knit);
    public static readonly Material Rope = new("#F0E6D0", pen => Lines(pen, 3.4f, 1, SKColor.Parse("#A8947C"), 35));
    public static readonly Material Stripes = new((Tone)white, pen => Lines(pen, 8, 4, red, 90));
    public static readonly Material Checks = new((Tone)white, Chequer);
    public static readonly Material Corks = new("#D8A76A", Bungs);
    public static readonly Material Woven = new("#E8853A", Zigzag);
    public static readonly Material Net = new("#F2EAD2", pen =>
    {
        // Two sets of lines at right angles make the diamonds of the net.
        Lines(pen, 3.4f, .6f, SKColor.Parse("#A39A88"), 45);
        Lines(pen, 3.4f, .6f, SKColor.Parse("#A39A88"), -45);
    });

    private static void Lines(Pen pen, float step, float width, SKColor colour, float degrees = 0) =>
        pen.Placed(
            0,
            0,
            () =>
            {
                // Runs to 36 instead of 18, so that the grid stays covered after a turn: its
                // corners lie about 25.5 from the middle. With step 8 and width 4, as for Stripes,
                // lines stand at -32, -24 and so on, with gaps as wide as the stripes.
                for (float x = -2 * Reach + step / 2; x < 2 * Reach; x += step)
                    pen.Line($"{x:0.##},{-2 * Reach}! {x:0.##},{2 * Reach}!", width, colour);
            },
            degrees: degrees
        );

    private static void Weave(Pen pen)
    {
        // Shifts some rows by 2: y -14 gives -3, remainder -1, and starts at -20, while y 6 starts
        // at -16.
        for (int y = -Reach; y < Reach; y += 4)
        for (int x = -Reach + y / 4 % 2 * 2; x < Reach; x += 5)
            pen.Line($"{x},{y}! {x + 3},{y + 1}!", .9f, SKColor.Parse("#B98A34"));
    }

    private static void Knit(Pen pen)
    {
        // Each V is as wide as the step of 4, so the stitches of a row join up.
        for (int y = -Reach; y < Reach; y += 3)
        for (int x = -Reach; x < Reach; x += 4)
            pen.Line($"{x},{y}! {x + 2},{y + 2}! {x + 4},{y}!", .8f, SKColor.Parse("#777387"));
    }

    private static void Chequer(Pen pen)
    {
        // x and y are multiples of 6, so the division is exact: -18,-18 gives -6 and is red,
        // -12,-18 gives -5 and stays white.
        for (int y = -Reach; y < Reach; y += 6)
        for (int x = -Reach; x < Reach; x += 6)
            if ((x + y) / 6 % 2 == 0)
                pen.Fill(Shapes.Box(x, y, 6, 6), red);
    }

    private static void Bungs(Pen pen)
    {
        for (int y = -Reach; y < Reach; y += 6)
        for (int x = -Reach; x < Reach; x += 5)
        {
            // The box leaves .4 free on each side of its cell of 5 by 6, which parts neighbouring
            // corks.
            pen.Line(Shapes.Box(x + .4f, y + .4f, 4.2f, 5.2f, 1), .9f, SKColor.Parse("#8A5A30"), closed: true);
            pen.Dot(x + 2, y + 2.4f, .5f, SKColor.Parse("#8A5A30"));
        }
    }

    private static void Zigzag(Pen pen)
    {
        // Three rows of 19 points from x -18 to 18; the middle one swings between y -1 and 2 and
        // is white, the outer two are dark.
        for (int row = -1; row < 2; row++)
            pen.Line(
                Shapes.Angular(Enumerable.Range(0, 19).Select(i => new System.Numerics.Vector2(-Reach + i * 2, row * 6 + i % 2 * 3 - 1))),
                1.3f,
                row == 0 ? white : SKColor.Parse("#8E3A3F")
            );
    }
}
