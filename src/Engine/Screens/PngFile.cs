/*
 * Encodes a sheet as PNG in memory with SkiaSharp, then writes the bytes to a file.
 */
using SkiaSharp;
using Viruzurive.Common.Pictures;

namespace Viruzurive.Engine.Screens;

/// <summary>Keeps pixels as a picture that can be looked at.</summary>
public static class PngFile
{
    /// <summary>
    /// Encoding finishes before the file is touched, so a failed one leaves an older file as it
    /// was.
    /// </summary>
    public static void Save(PixelSheet sheet, string file) => File.WriteAllBytes(file, Encode(sheet));

    public static byte[] Encode(PixelSheet sheet)
    {
        SKImageInfo format = new(sheet.Width, sheet.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using SKPixmap pixels = new(format, sheet.Pixels, sheet.Stride);
        using SKData picture = pixels.Encode(SKEncodedImageFormat.Png, 100) ?? throw new IOException("There is no room for the picture.");
        return picture.ToArray();
    }
}
