using SkiaSharp;
using Viruzurive.Common.Pictures;

namespace Viruzurive.Engine.Screens;

/// <summary>Keeps pixels as a picture that can be looked at.</summary>
public static class PngFile
{
    public static void Save(PixelSheet sheet, string file)
    {
        SKImageInfo format = new(sheet.Width, sheet.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using SKPixmap pixels = new(format, sheet.Pixels, sheet.Stride);
        using FileStream stream = File.Create(file);
        if (!pixels.Encode(stream, SKEncodedImageFormat.Png, 100))
            throw new IOException($"{file}: the picture could not be written.");
    }
}
