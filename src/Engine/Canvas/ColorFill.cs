/*
 * Fills the bounds of its placed corners in pixels, with its colour faded by the groups above.
 */
using Viruzurive.Engine.Drawing;

namespace Viruzurive.Engine.Canvas;

/// <summary>A plain rectangle of its colour.</summary>
public sealed class ColorFill : Graphic
{
    protected internal override void Draw(CanvasPainter painter, in Matrix3x2 place) =>
        painter.batch.Fill(new Corners(rectangle.rect, place).Bounds, LookFor(painter));
}
