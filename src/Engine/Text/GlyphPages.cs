using System.Runtime.InteropServices;
using SkiaSharp;
using Viruzurive.Common.Pictures;
using Viruzurive.Engine.Drawing;

namespace Viruzurive.Engine.Text;

/// <summary>
/// Draws each letter once for each size, halo and quarter of a pixel at which it is asked for: so letters keep their distances without
/// being filtered.
/// </summary>
internal sealed class GlyphPages(Textures textures, Fonts fonts)
{
    private const int Side = 1024;
    private const int MostPages = 16; // only a window that is pulled about asks for so many sizes
    private const int Quarters = 4;
    private const float Large = 40; // beyond this size nobody sees a quarter of a pixel

    private readonly Dictionary<(Face Face, int QuarterSize, ushort Glyph, int QuarterHalo, int Quarter), Glyph> known = [];
    private readonly Dictionary<(Face Face, int QuarterSize), SKFont> sizes = [];
    private readonly SKPaint paint = new()
    {
        IsAntialias = true,
        Color = SKColors.White,
        StrokeJoin = SKStrokeJoin.Round,
    };
    private readonly List<Texture> pages = [];
    private int x,
        y,
        shelf;

    /// <param name="size">The letter's size in pixels. The halo around it is measured in pixels too.</param>
    /// <param name="offset">How far within its pixel the letter begins, from 0 to 1.</param>
    public Glyph Get(Face face, float size, ushort glyph, float halo, float offset)
    {
        var key = (face, (int)(size * 4 + .5f), glyph, (int)(halo * 4 + .5f), size > Large ? 0 : (int)(offset * Quarters));
        return known.TryGetValue(key, out Glyph found)
            ? found
            : known[key] = Draw(face, key.Item2, glyph, key.Item4 / 4f, key.Item5 / (float)Quarters);
    }

    private Glyph Draw(Face face, int quarterSize, ushort glyph, float halo, float offset)
    {
        SKFont font = GetFont(face, quarterSize);
        float stroke = halo * 2 + font.Size * fonts[face].Thickening;
        paint.Style = stroke > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
        paint.StrokeWidth = stroke;
        ReadOnlySpan<ushort> one = [glyph];
        font.MeasureText(one, out SKRect box);
        if (box.IsEmpty)
            return default;

        float around = stroke / 2 + 1; // a clear pixel on each side, for letters that are turned
        int left = (int)MathF.Floor(box.Left - around),
            top = (int)MathF.Floor(box.Top - around);
        int width = (int)MathF.Ceiling(box.Right + around + 1) - left,
            height = (int)MathF.Ceiling(box.Bottom + around) - top;
        PixelArea area = FindRoom(width, height);
        using SKBitmap picture = new();
        picture.TryAllocPixels(new SKImageInfo(width, height, SKColorType.Alpha8, SKAlphaType.Premul), width);
        using (SKCanvas canvas = new(picture))
        using (SKTextBlob? letter = SKTextBlob.Create(MemoryMarshal.AsBytes(one), SKTextEncoding.GlyphId, font))
        {
            canvas.Clear(SKColors.Transparent);
            canvas.DrawText(letter, offset - left, -top, paint);
        }
        textures.FillMask(pages[^1], area, picture.GetPixels());
        return new(pages[^1], area, left, -(top + height));
    }

    private SKFont GetFont(Face face, int quarterSize)
    {
        if (sizes.TryGetValue((face, quarterSize), out SKFont? font))
            return font;
        return sizes[(face, quarterSize)] = new(fonts[face].Typeface, quarterSize / 4f)
        {
            Edging = SKFontEdging.Antialias,
            Subpixel = true,
            Hinting = SKFontHinting.Slight,
        };
    }

    private PixelArea FindRoom(int width, int height)
    {
        if (x + width > Side)
            (x, y, shelf) = (0, y + shelf, 0);
        if (pages.Count == 0 || y + height > pages[^1].height)
            AddPage(Math.Max(width, height));
        PixelArea area = new(x, y, width, height);
        x += width;
        shelf = Math.Max(shelf, height);
        return area;
    }

    private void AddPage(int atLeast)
    {
        if (pages.Count == MostPages)
            Clear();
        int side = Math.Max(Side, atLeast);
        pages.Add(textures.CreateMask(side, side));
        (x, y, shelf) = (0, 0, 0);
    }

    private void Clear()
    {
        foreach (Texture page in pages)
            page.Release();
        foreach (SKFont font in sizes.Values)
            font.Dispose();
        pages.Clear();
        sizes.Clear();
        known.Clear();
    }
}
