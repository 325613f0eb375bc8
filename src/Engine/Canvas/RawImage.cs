using Viruzurive.Common.Pictures;
using Viruzurive.Engine.Drawing;

namespace Viruzurive.Engine.Canvas;

/// <summary>Shows a part of a texture that belongs to no atlas: a film, a map, another camera's picture.</summary>
public sealed class RawImage : Graphic
{
    public Texture? texture { get; set; }

    /// <summary>What is seen of the texture, as shares of it from its lower left corner.</summary>
    public Rectangle uvRect { get; set; } = new(0, 0, 1, 1);

    protected internal override void Draw(CanvasPainter painter, in Matrix3x2 place)
    {
        if (texture is null || texture.isReleased)
            return;
        Vector2 size = new(texture.width, texture.height),
            lower = uvRect.Lower * size,
            upper = uvRect.Upper * size;
        PixelArea area = new((int)lower.X, (int)(size.Y - upper.Y), (int)(upper.X - lower.X), (int)(upper.Y - lower.Y));
        painter.batch.Draw(texture, area, new Corners(rectangle.rect, place), LookFor(painter));
    }
}
