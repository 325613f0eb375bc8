using Viruzurive.Engine.Clips;
using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Objects;

namespace Viruzurive.Engine.Canvas;

/// <summary>Something that fills its rectangle on a canvas.</summary>
public abstract class Graphic : Component, IFadable
{
    /// <summary>The graphic's colour as red, green, blue and opacity.</summary>
    public virtual Vector4 color { get; set; } = Vector4.One;
    public float alpha
    {
        get => color.W;
        set => color = color with { W = value };
    }

    /// <summary>How grey the graphic is: 0 shows its colours, 1 removes them.</summary>
    public float effectAmount { get; set; }

    /// <summary>The colour that is laid over the picture's own ones. Its opacity says how strong it is.</summary>
    public Vector4 blinkColor { get; set; }

    /// <summary>Sets the greyness and the colour that is laid over the picture at once.</summary>
    public Material material
    {
        set => (effectAmount, blinkColor) = (value.effectAmount, value.blinkColor);
    }

    /// <summary>
    /// Whether the pointer stops at this graphic. The graphic's object then gets the events, or the nearest one above it that wants them.
    /// </summary>
    public bool blocksPointer { get; set; }

    public RectTransform rectangle => sceneObject.rectangle;

    /// <param name="place">The transformation from the graphic's own units to pixels.</param>
    protected internal abstract void Draw(CanvasPainter painter, in Matrix3x2 place);

    /// <summary>The graphic's colours as they are drawn, faded by the groups above it.</summary>
    protected Look LookFor(CanvasPainter painter) =>
        new(new Tint(color with { W = color.W * painter.alpha })) { Grey = Look.GreyOf(effectAmount), Flash = blinkColor };
}
