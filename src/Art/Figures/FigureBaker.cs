using System.Globalization;
using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Drawing;
using Viruzurive.Common.Figures;
using Viruzurive.Common.Pictures;

namespace Viruzurive.Art.Figures;

/// <summary>Draws all pieces of a cast, or takes them from the cache.</summary>
public static class FigureBaker
{
    /// <summary>How high a fighter of usual size stands, in units of the drawings.</summary>
    public const float UnitsHigh = 420;

    private const float Sharpness = 1.5f; // pixels baked for one pixel shown: turned pieces blur below it, and flicker above 2
    private const float SmallPixels = 130,
        SmallInk = 5,
        Ink = 3.6f;
    private const int ShadowWidth = 96,
        ShadowHeight = 32;

    /// <param name="pixelsHigh">How high a fighter of usual size is shown.</param>
    /// <param name="cache">Keeps each fighter for the next battle.</param>
    /// <param name="onlyFront">Whether nobody is ever seen from behind, as on windows. That takes a third less of time and memory.</param>
    public static FigureAtlas Bake(
        IReadOnlyCollection<FighterDesign> cast,
        float pixelsHigh,
        PictureCache? cache = null,
        bool onlyFront = false
    )
    {
        FigureSide[] sides = onlyFront ? [FigureSide.Front] : Enum.GetValues<FigureSide>();
        float scale = pixelsHigh / UnitsHigh * Sharpness,
            ink = pixelsHigh < SmallPixels ? SmallInk : Ink;
        Costume[] costumes = [.. cast.Select(design => new Costume(design, sides))];
        FigureSheet[] sheets = [.. cast.Zip(costumes, (design, costume) =>
            {
                if (cache is null)
                    return new FigureSheet(Draw(), read: null);
                string about = string.Create(CultureInfo.InvariantCulture, $"{scale} {string.Join(' ', sides)} {design.About}");
                return new FigureSheet(Read(), Read);

                Atlas Read() => cache.Get(design.Name, about, Draw);
                Atlas Draw() => costume.Bake(scale * design.Size, ink);
            })];
        FigureLook[] looks = [.. cast.SelectMany((design, i) => costumes[i].Describe(sheets[i].Open(), i, scale * design.Size))];
        return new([.. sheets, new(Shadow(), Shadow)], new(sheets.Length, new(0, 0, ShadowWidth, ShadowHeight)), looks);
    }

    private static Atlas Shadow()
    {
        PixelArea all = new(0, 0, ShadowWidth, ShadowHeight);
        PixelSheet sheet = new(ShadowWidth, ShadowHeight);
        new SheetCell(sheet, all).Draw(DrawShadow);
        return new("shadow", sheet, [new("shadow", all, default, 1)]);
    }

    private static void DrawShadow(SKCanvas canvas)
    {
        using Pen pen = new(canvas);
        pen.Glow(ShadowWidth / 2f, ShadowHeight / 2f, ShadowWidth / 2f, ShadowHeight / 2f, Palette.Violet, .72f, core: .3f);
    }
}
