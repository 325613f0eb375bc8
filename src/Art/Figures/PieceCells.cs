/*
 * Draws one piece into equal cells of a sheet, one for each needed light and a last one for the
 * ink. The constructor measures the box that they share; then Place must reserve the areas before
 * Draw fills them or Describe reports them. Dispose comes after the last Draw, since it frees the
 * drawing.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Common.Figures;
using Viruzurive.Common.Pictures;

namespace Viruzurive.Art.Figures;

/// <summary>The cells of one piece: its ink, and its colours in each light that is needed.</summary>
internal sealed class PieceCells : IDisposable
{
    private readonly PieceOrder order;
    private readonly FigurePieceDrawing drawing;
    private readonly float scale, ink;
    private readonly SKRectI box;
    private readonly int[] lights;
    private PixelArea[] areas = [];

    public PieceCells(PieceOrder order, float pixelsPerUnit, float ink)
    {
        (this.order, this.ink, scale) = (order, ink, pixelsPerUnit * order.Key.Size);
        drawing = new(order.Key.Draw, order.Key.Dyes, order.Bone);
        SKRect bounds = drawing.Bounds;
        // Adds the ink's width and one pixel on each side; 1 / scale is a pixel in the drawing's
        // units.
        bounds.Inflate(ink + 1 / scale, ink + 1 / scale);
        box = SKRectI.Ceiling(new(bounds.Left * scale, bounds.Top * scale, bounds.Right * scale, bounds.Bottom * scale), outwards: true);
        // Picks the set bits in rising order: a mask of 5 gives directions 0 and 2, so Count is 3
        // and cell 2 is the ink.
        lights = [.. Enumerable.Range(0, LightDirections.Count).Where(direction => (order.Lights & 1 << direction) != 0)];
    }

    public PieceKey Key => order.Key;
    public int Width => box.Width;
    public int Height => box.Height;
    public int Count => lights.Length + 1;

    public void Place(Packer packer) => areas = [.. Enumerable.Range(0, Count).Select(_ => packer.Place(Width, Height))];

    public void Draw(PixelSheet sheet, int cell) => new SheetCell(sheet, areas[cell]).Draw(canvas =>
    {
        // Moves by whole pixels before scaling; the other way round, the box's offset would be
        // scaled a second time.
        canvas.Translate(-box.Left, -box.Top);
        canvas.Scale(scale);
        if (cell == lights.Length)
        {
            drawing.DrawInk(canvas, ink);
            return;
        }
        Vector2 light = LightDirections.Towards(lights[cell], order.LightStart);
        // Y is turned round because the canvas counts it downwards.
        drawing.DrawColours(canvas, light with { Y = -light.Y });
        drawing.DrawWash(canvas);
    });

    /// <summary>A light in which the piece is never seen is taken from its neighbour.</summary>
    public Piece Describe()
    {
        return new(new(-box.Left, box.Bottom), order.LightStart, areas[^1], [.. Enumerable.Range(0, LightDirections.Count).Select(direction => areas[Nearest(direction)])]);

        // Returns an index into lights, which fits areas too, and needs at least one light.
        // Distance goes round the circle: with 8 directions, 7 is 1 away from 0, not 7. On a tie
        // the lower index wins.
        int Nearest(int direction) => Enumerable.Range(0, lights.Length).MinBy(i =>
        {
            int apart = Math.Abs(lights[i] - direction);
            return Math.Min(apart, LightDirections.Count - apart);
        });
    }

    public void Dispose() => drawing.Dispose();
}
