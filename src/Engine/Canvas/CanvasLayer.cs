using Viruzurive.Engine.Objects;

namespace Viruzurive.Engine.Canvas;

/// <summary>Lifts a direct child of a canvas above others. Without one it lies among the windows.</summary>
public sealed class CanvasLayer : Component
{
    private CanvasLayerKind own;

    public CanvasLayerKind kind
    {
        get => own;
        set
        {
            if (own == value)
                return;
            own = value;
            if (isAwake)
                world.canvases.LayerVersion++;
        }
    }
}
