using Viruzurive.Engine.Clips;
using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Objects;

namespace Viruzurive.Engine.Canvas;

/// <summary>Something that fills its rectangle on a canvas.</summary>
public abstract class Graphic : Component, IFadable
{
    /// <summary>Red, green, blue, opacity.</summary>
    public virtual Vector4 color { get; set; } = Vector4.One;
    public float alpha
    {
        get => color.W;
        set => color = color with { W = value };
    }

    /// <summary>0 shows the colours, 1 takes them away.</summary>
    public float effectAmount { get; set; }

    /// <summary>Laid over the picture's own colours; its opacity says how much is seen.</summary>
    public Vector4 blinkColor { get; set; }

    /// <summary>Sets both at once.</summary>
    public Material material
    {
        set => (effectAmount, blinkColor) = (value.effectAmount, value.blinkColor);
    }

    /// <summary>The pointer stops here. Its object gets the events, or the nearest one above it that wants them.</summary>
    public bool blocksPointer { get; set; }

    public RectTransform rectangle => sceneObject.rectangle;

    /// <param name="place">From its own units to pixels.</param>
    protected internal abstract void Draw(CanvasPainter painter, in Matrix3x2 place);

    /// <summary>The graphic's colours as they are drawn, faded by the groups above it.</summary>
    protected Look LookFor(CanvasPainter painter) =>
        new(new Tint(color with { W = color.W * painter.alpha })) { Grey = Look.GreyOf(effectAmount), Flash = blinkColor };
}
