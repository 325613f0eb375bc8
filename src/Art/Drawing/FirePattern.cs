using System.Runtime.InteropServices;
using Viruzurive.Common.Pictures;

namespace Viruzurive.Art.Drawing;

/// <summary>Fire without an end in either direction: two veils of it, moved over each other, seem to lick and go out.</summary>
public static class FirePattern
{
    private const int Side = 64;

    public static PixelSheet Draw()
    {
        PixelSheet sheet = new(Side, Side);
        for (int y = 0; y < Side; y++)
        for (int x = 0; x < Side; x++)
        {
            float a = x * MathF.Tau / Side,
                b = y * MathF.Tau / Side;
            float heat = Math.Clamp(.5f + .3f * MathF.Sin(2 * a + MathF.Sin(b)) + .3f * MathF.Sin(b + 2 * MathF.Cos(a)), 0, 1);
            int red = (int)(heat * 255),
                green = (int)(heat * heat * 153),
                blue = (int)(heat * heat * heat * 51);
            Marshal.WriteInt32(sheet.At(x, y), unchecked((int)0xFF000000) | blue << 16 | green << 8 | red);
        }
        return sheet;
    }
}
