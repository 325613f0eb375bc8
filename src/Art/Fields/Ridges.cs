using System.Numerics;
using SkiaSharp;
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

    /// <summary>The ridge on which a land's horizon stands, and where the field leaves room for it.</summary>
    private const int HorizonRidge = 1,
        HorizonX = 1400;

    public static SKColor Foot(LandPalette land, int ridge) => land.Mist.Mix(land.Near.Mix(land.Mist, .2f), ridge / (Count - 1f));

    /// <param name="hasHorizon">Whether the land's landmark stands on the ridge.</param>
    public static void Draw(Pen pen, Landscape land, int ridge, bool hasHorizon = false)
    {
        float near = ridge / (Count - 1f),
            wave = 12 + 5 * ridge;
        float Y(float x) =>
            Crest + MathF.Sin(x * MathF.Tau / Width * 2 + ridge * 2.1f) * wave + MathF.Sin(x * MathF.Tau / Width * 5 + ridge) * wave * .3f;
        float end = Y(0);
        IEnumerable<Knot> skyline = land.Skyline(new(21 + ridge), Y, Width - 60, .45f + near * .5f).Where(knot => knot.At.X < Width - 4);
        Shape shape = new([
            new(new(-9, Height + 9), true),
            new(new(-9, end), true),
            .. skyline,
            new(new(Width, end), true),
            new(new(Width + 9, end), true),
            new(new(Width + 9, Height + 9), true),
        ]);
        pen.Gradient(
            shape,
            new(0, Crest - 40),
            new(0, Height - 70),
            land.Palette.FarAway.Mix(land.Palette.Near, MathF.Pow(near, .75f)),
            Foot(land.Palette, ridge)
        );
        if (!hasHorizon || ridge != HorizonRidge)
            return;
        // The landmark's foot melts into the mist as much as the ridge does at that height.
        float foot = Y(HorizonX) + 12,
            mist = (foot + 16 - (Crest - 40)) / (Height - 70 - (Crest - 40));
        pen.Placed(HorizonX, foot, () =>
        {
            land.Horizon(pen, land.Palette);
            pen.Soft(
                "-150,20 -80,10 0,13 80,9 150,20 80,28 -80,28",
                land.Palette.FarAway.Mix(land.Palette.Near, MathF.Pow(near, .75f)).Mix(Foot(land.Palette, ridge), mist),
                1,
                5
            );
        });
    }
}
