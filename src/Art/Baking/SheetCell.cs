using SkiaSharp;
using Viruzurive.Common.Pictures;

namespace Viruzurive.Art.Baking;

/// <summary>One rectangle of a sheet. Cells never touch, so each can be drawn by another core.</summary>
public readonly unsafe struct SheetCell(PixelSheet sheet, PixelArea area)
{
    private const int Faint = 24; // with less opacity a colour is mostly rounding error, and would sparkle in the ink

    private readonly byte* first = (byte*)sheet.At(area.X, area.Y);
    private readonly int stride = sheet.Stride,
        width = area.Width,
        height = area.Height;

    public void Draw(Action<SKCanvas> draw)
    {
        SKImageInfo info = new(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using (
            SKSurface surface = SKSurface.Create(info, (nint)first, stride)
                ?? throw new InvalidOperationException($"No surface of {width} x {height} pixels")
        )
            draw(surface.Canvas);
        Straighten();
        Bleed();
    }

    private void Straighten()
    {
        for (int y = 0; y < height; y++)
        {
            byte* p = first + (long)y * stride;
            for (int x = 0; x < width; x++, p += PixelSheet.BytesPerPixel)
            {
                int alpha = p[3];
                if (alpha is 0 or 255)
                    continue;
                for (int i = 0; i < 3; i++)
                    p[i] = (byte)Math.Min(255, (p[i] * 255 + alpha / 2) / alpha);
            }
        }
    }

    // Smooth filtering mixes in the pixels beyond a drawing's edge. They are given the edge's colour, or a thin dark line would show.
    private void Bleed()
    {
        for (int y = 0; y < height; y++)
        {
            byte* p = first + (long)y * stride;
            for (int x = 0; x < width; x++, p += PixelSheet.BytesPerPixel)
                if (p[3] < Faint)
                    Borrow(p, x, y);
        }
    }

    private void Borrow(byte* p, int x, int y)
    {
        int red = 0,
            green = 0,
            blue = 0,
            count = 0;
        for (int v = y > 0 ? -1 : 0; v <= (y < height - 1 ? 1 : 0); v++)
        for (int u = x > 0 ? -1 : 0; u <= (x < width - 1 ? 1 : 0); u++)
        {
            byte* near = p + (long)v * stride + u * PixelSheet.BytesPerPixel;
            if (near[3] < Faint)
                continue;
            (red, green, blue, count) = (red + near[0], green + near[1], blue + near[2], count + 1);
        }
        if (count > 0)
            (p[0], p[1], p[2]) = ((byte)(red / count), (byte)(green / count), (byte)(blue / count));
    }
}
