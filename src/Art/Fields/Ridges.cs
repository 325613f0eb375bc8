using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Chapters.Landmarks;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Fields;

/// <summary>Ridges in the distance, each melting into mist at its foot. Their ends meet, so that they can be set side by side.</summary>
internal static class Ridges
{
    public const int Count = 5;

    /// <summary>
    /// The size of a ridge's picture, in pixels of a window 720 high. Crest is how far the ridge's ground lies below the upper edge.
    /// </summary>
    public const int Width = 1900,
        Height = 290,
        Crest = 130;

    /// <summary>
    /// The ridge on which the landmark on the horizon stands, and the place along it where the field leaves room for the landmark.
    /// </summary>
    private const int HorizonRidge = 1,
        HorizonX = 1316;

    /// <summary>
    /// The most room that the landmark on the horizon takes, in the ridge's pixels. Its foot melts into the mist below it.
    /// </summary>
    private const int HorizonWidth = 320,
        HorizonHeight = 190,
        HorizonAbove = 124,
        Tallest = 126;

    /// <summary>How deep a landmark stands in the mist.</summary>
    private const float Sunk = 33;

    /// <summary>How much of a landmark's own colours is seen through the air before it.</summary>
    private const float SeenThroughAir = .46f;

    public static SKColor Foot(LandPalette land, int ridge) => land.Mist.Mix(land.Near.Mix(land.Mist, .2f), ridge / (Count - 1f));

    public static void Draw(Pen pen, Landscape land, int ridge)
    {
        float near = ridge / (Count - 1f),
            end = CrestAt(0, ridge);
        IEnumerable<Knot> skyline = land.Skyline(new(21 + ridge), x => CrestAt(x, ridge), Width - 60, .45f + near * .5f)
            .Where(knot => knot.At.X < Width - 4);
        Shape shape = new([
            new(new(-9, Height + 9), true),
            new(new(-9, end), true),
            .. skyline,
            new(new(Width, end), true),
            new(new(Width + 9, end), true),
            new(new(Width + 9, Height + 9), true),
        ]);
        pen.Gradient(shape, new(0, Crest - 40), new(0, Height - 70), Top(land.Palette, ridge), Foot(land.Palette, ridge));
    }

    /// <summary>
    /// The ridge on which the landmark on the horizon stands, and the landmark's middle from the middle of that ridge's picture, upwards.
    /// </summary>
    public static (int Ridge, Vector2 Middle) HorizonPlace { get; } =
        (HorizonRidge, new(HorizonX - Width / 2f, Height / 2f - CrestAt(HorizonX, HorizonRidge) + HorizonAbove - HorizonHeight / 2f));

    /// <param name="landmark">The landmark of the province in which the battle is fought; none for the land's own.</param>
    public static BoxDrawing Horizon(string name, Landscape land, Landmark? landmark) =>
        new(name, HorizonWidth, HorizonHeight, 0, (pen, _) =>
            pen.Placed(HorizonWidth / 2f, HorizonAbove, () => DrawHorizon(pen, land, landmark))
        );

    private static void DrawHorizon(Pen pen, Landscape land, Landmark? landmark)
    {
        if (landmark is null)
            pen.Placed(0, 12, () => land.Horizon(pen, land.Palette));
        else
        {
            using SKPaint air = new() { ColorFilter = ThroughAir(land.Palette.FarAway.Mix(land.Palette.Haze, .3f)) };
            pen.Canvas.SaveLayer(air);
            (float size, float below) = Fit(landmark);
            pen.Placed(0, Sunk - below, () => landmark.Draw(pen), size);
            pen.Canvas.Restore();
        }
        // The foot melts into the mist as much as the ridge does at that height.
        float mist = (CrestAt(HorizonX, HorizonRidge) + 28 - (Crest - 40)) / (Height - 70 - (Crest - 40));
        pen.Soft(
            "-150,32 -80,22 0,25 80,21 150,32 80,40 -80,40",
            Top(land.Palette, HorizonRidge).Mix(Foot(land.Palette, HorizonRidge), mist),
            1,
            5
        );
    }

    private static SKColorFilter ThroughAir(SKColor air)
    {
        const float Keep = SeenThroughAir;
        return SKColorFilter.CreateColorMatrix([
            .. (float[])[Keep, 0, 0, 0, Rest(air.Red)],
            .. (float[])[0, Keep, 0, 0, Rest(air.Green)],
            .. (float[])[0, 0, Keep, 0, Rest(air.Blue)],
            .. (float[])[0, 0, 0, 1, 0],
        ]);

        static float Rest(byte part) => part / 255f * (1 - Keep);
    }

    // Most landmarks are as high as they are wide; towers and long bridges get smaller, so that nothing of them is cut off.
    private static (float Size, float Below) Fit(Landmark landmark)
    {
        SKRectI seen = new StandingDrawing(landmark.Name, landmark.Draw).Measure(1);
        float size = MathF.Min(Tallest / (float)seen.Height, (HorizonWidth / 2f - 20) / Math.Max(-seen.Left, seen.Right));
        return (size, seen.Bottom * size);
    }

    private static SKColor Top(LandPalette land, int ridge) => land.FarAway.Mix(land.Near, MathF.Pow(ridge / (Count - 1f), .75f));

    private static float CrestAt(float x, int ridge)
    {
        float wave = 12 + 5 * ridge;
        return Crest
            + MathF.Sin(x * MathF.Tau / Width * 2 + ridge * 2.1f) * wave
            + MathF.Sin(x * MathF.Tau / Width * 5 + ridge) * wave * .3f;
    }
}
