/*
 * Encodes a sheet's pixels as PNG before it creates the file, so a failed encoding leaves an older
 * picture at that path untouched.
 */
using SkiaSharp;
using Viruzurive.Common.Pictures;

namespace Viruzurive.Art.Baking;

/// <summary>To look at what was baked.</summary>
public static class PngFile
{
    /// <summary>
    /// Expects straight alpha, as SheetCell leaves it; premultiplied colours would come out too
    /// dark.
    /// </summary>
    public static void Save(PixelSheet sheet, string path)
    {
        using SKPixmap pixels = new(new SKImageInfo(sheet.Width, sheet.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul), sheet.Pixels, sheet.Stride);
        using SKData data = pixels.Encode(SKEncodedImageFormat.Png, 100) ?? throw new InvalidOperationException($"The picture {path} could not be encoded.");
        using FileStream file = File.Create(path);
        data.SaveTo(file);
    }
}
