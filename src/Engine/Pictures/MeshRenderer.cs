using Viruzurive.Engine.Drawing;

namespace Viruzurive.Engine.Pictures;

/// <summary>Shows flat triangles. Hundreds of them, each with a colour of its own that may change every frame, share a draw call.</summary>
public sealed class MeshRenderer : Renderer
{
    private Mesh? shown;

    public Mesh? mesh
    {
        get => shown;
        set
        {
            shown = value;
            MarkChanged();
        }
    }

    public override Rectangle bounds => shown is null ? default : new Corners(shown.bounds, transform.localToWorld).Bounds;

    protected internal override void Draw(WorldPainter painter)
    {
        if (shown is not null)
            painter.Batch.Draw(shown, transform.localToWorld * painter.view, look.Tint);
    }
}
