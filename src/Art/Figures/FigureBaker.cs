using System.Globalization;
using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Drawing;
using Viruzurive.Common.Figures;
using Viruzurive.Common.Pictures;

namespace Viruzurive.Art.Figures;

/// <summary>Brings the pieces of a cast onto one sheet: a battle in which all fighters share a texture is drawn much faster.</summary>
public static class FigureBaker
{
    /// <summary>How high a fighter of usual size stands, in units of the drawings.</summary>
    public const float UnitsHigh = 420;

    private const float Sharpness = 1.5f;   // pixels baked for one pixel shown: turned pieces blur below it, and flicker above 2
    private const float SmallPixels = 130, SmallInk = 5, Ink = 3.6f;
    private const int ShadowWidth = 96, ShadowHeight = 32;

    /// <param name="pixelsHigh">How high a fighter of usual size is shown.</param>
    /// <param name="cache">Keeps each fighter for the next battle.</param>
    public static FigureAtlas Bake(IReadOnlyCollection<FighterDesign> cast, float pixelsHigh, PictureCache? cache = null)
    {
        float scale = pixelsHigh / UnitsHigh * Sharpness, ink = pixelsHigh < SmallPixels ? SmallInk : Ink;
        Costume[] costumes = [.. cast.Select(design => new Costume(design))];
        Atlas[] baked = [.. cast.Zip(costumes, (design, costume) => cache is null ? costume.Bake(scale * design.Size, ink)
            : cache.Get(design.Name, string.Create(CultureInfo.InvariantCulture, $"{scale} {design.About}"), () => costume.Bake(scale * design.Size, ink)))];

        // Piece by piece: the fighters' own sheets would leave room between them.
        (int Fighter, Picture Picture)[] pieces = [.. baked.SelectMany((atlas, i) => atlas.Pictures.Select(picture => (i, picture))).OrderByDescending(piece => piece.picture.Area.Height)];
        Packer packer = Packer.For([(ShadowWidth, ShadowHeight), .. pieces.Select(piece => (piece.Picture.Area.Width, piece.Picture.Area.Height))]);
        ILookup<int, (Picture From, Picture To)> places = pieces.Select(piece => (piece.Fighter, piece.Picture, Place: packer.Place(piece.Picture.Area.Width, piece.Picture.Area.Height)))
            .ToLookup(piece => piece.Fighter, piece => (piece.Picture, piece.Picture with { Area = piece.Place }));
        PixelArea shadow = packer.Place(ShadowWidth, ShadowHeight);
        PixelSheet sheet = new(packer.Width, packer.Height);
        new SheetCell(sheet, shadow).Draw(DrawShadow);
        Parallel.For(0, baked.Length, i =>
        {
            foreach ((Picture from, Picture to) in places[i]) sheet.Insert(baked[i].Sheet, from.Area, to.Area.X, to.Area.Y);
        });

        FigureLook[] looks = [.. cast.SelectMany((design, i) => costumes[i].Describe(new(design.Name, sheet, places[i].Select(place => place.To)), scale * design.Size))];
        foreach (Atlas atlas in baked) atlas.Dispose();
        return new(sheet, shadow, looks);
    }

    private static void DrawShadow(SKCanvas canvas)
    {
        using Pen pen = new(canvas);
        pen.Glow(ShadowWidth / 2f, ShadowHeight / 2f, ShadowWidth / 2f, ShadowHeight / 2f, Palette.Violet, .72f, core: .3f);
    }
}
