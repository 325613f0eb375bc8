using Viruzurive.Engine.Drawing;

namespace Viruzurive.Engine.Pictures;

/// <summary>A rectangle of one colour around its object's place. Its edges are hard however large it is.</summary>
public sealed class PlainRenderer : Renderer
{
    public required Vector2 size { get; init; }

    public override Rectangle bounds => new Corners(Area, transform.localToWorld).Bounds;

    private Rectangle Area => new(-size / 2, size);

    protected internal override void Draw(WorldPainter painter) =>
        painter.Batch.Fill(new Corners(Area, transform.localToWorld * painter.view).Bounds, look);
}
