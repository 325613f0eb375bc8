using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Drawing;
using Viruzurive.Common.Figures;
using Viruzurive.Common.Pictures;

namespace Viruzurive.Art.Figures;

/// <summary>Draws all pieces of a cast onto one sheet, on all cores.</summary>
public static class FigureBaker
{
    /// <summary>How high a fighter of usual size stands, in units of the drawings.</summary>
    public const float UnitsHigh = 420;

    private const float SmallPixels = 130;
    private const int ShadowWidth = 96, ShadowHeight = 32;

    /// <param name="pixelsHigh">How high a fighter of usual size is shown.</param>
    /// <param name="sharpness">Pixels baked for one pixel shown. Turned pieces blur below 1.5; above 2 they flicker.</param>
    public static FigureAtlas Bake(IReadOnlyCollection<FighterDesign> cast, float pixelsHigh, float sharpness = 1.5f)
    {
        float scale = pixelsHigh / UnitsHigh * sharpness, ink = pixelsHigh < SmallPixels ? 5 : 3.6f;
        Costume[] costumes = [.. cast.SelectMany(design => Enum.GetValues<FigureSide>().Select(side => new Costume(design, side)))];
        PieceCells[] pieces = [.. costumes.AsParallel().AsOrdered().SelectMany(costume => costume.Orders).GroupBy(order => order.Key)
            .Select(same => new PieceCells(PieceOrder.Join(same), scale, ink)).OrderByDescending(piece => piece.Height)];

        Packer packer = Packer.For([(ShadowWidth, ShadowHeight), .. pieces.SelectMany(piece => Enumerable.Repeat((piece.Width, piece.Height), piece.Count))]);
        foreach (PieceCells piece in pieces) piece.Place(packer);
        PixelArea shadow = packer.Place(ShadowWidth, ShadowHeight);
        PixelSheet sheet = new(packer.Width, packer.Height);
        new SheetCell(sheet, shadow).Draw(DrawShadow);
        (PieceCells Piece, int Cell)[] cells = [.. pieces.SelectMany(piece => Enumerable.Range(0, piece.Count).Select(cell => (piece, cell)))];
        Parallel.ForEach(cells, cell => cell.Piece.Draw(sheet, cell.Cell));

        Dictionary<PieceKey, Piece> baked = pieces.ToDictionary(piece => piece.Key, piece => piece.Describe());
        foreach (PieceCells piece in pieces) piece.Dispose();
        return new(sheet, shadow, costumes.Select(costume => costume.Describe(baked, scale)));
    }

    private static void DrawShadow(SKCanvas canvas)
    {
        using Pen pen = new(canvas);
        pen.Glow(ShadowWidth / 2f, ShadowHeight / 2f, ShadowWidth / 2f, ShadowHeight / 2f, Palette.Violet, .72f, core: .3f);
    }
}
