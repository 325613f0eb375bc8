using Viruzurive.Engine.Clips;
using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Objects;

namespace Viruzurive.Engine.Pictures;

/// <summary>Something in the world that is seen: sorted by layer, then by order, then by which came first.</summary>
public abstract class Renderer : Component, IFadable
{
    private string layer = SortingLayers.Default;
    private int order;
    private Vector4 tint = Vector4.One;
    private float grey;
    private Vector4 flash;

    public string sortingLayer
    {
        get => layer;
        set
        {
            if (layer == value)
                return;
            layer = value;
            layerIndex = -1;
            if (isAwake)
                world.renderers.MarkUnsorted(this);
        }
    }

    public int sortingOrder
    {
        get => order;
        set
        {
            if (order == value)
                return;
            order = value;
            if (isAwake)
                world.renderers.MarkUnsorted(this);
        }
    }

    /// <summary>The colour by which the picture is multiplied: red, green, blue, opacity.</summary>
    public virtual Vector4 color
    {
        get => tint;
        set => Set(ref tint, value);
    }

    public float alpha
    {
        get => color.W;
        set => color = color with { W = value };
    }

    /// <summary>How grey the picture is: 0 shows its colours, 1 takes them away.</summary>
    public float effectAmount
    {
        get => grey;
        set => Set(ref grey, value);
    }

    /// <summary>A colour that is laid over the picture's own; its opacity says how much of it is seen.</summary>
    public Vector4 blinkColor
    {
        get => flash;
        set => Set(ref flash, value);
    }

    /// <summary>
    /// Whether the picture never moves and never changes by itself: it is then painted once and copied while the camera rests.
    /// </summary>
    public bool stands { get; set; }

    /// <summary>The area of the world in which the picture is seen. What lies outside of the camera's view is not drawn.</summary>
    public abstract Rectangle bounds { get; }

    /// <summary>
    /// Whether the picture is made of pieces that lie on each other. Half transparent it is then shown as one picture, else the lower
    /// pieces would shine through.
    /// </summary>
    protected internal virtual bool isPieced => false;

    /// <summary>The picture painted as one, while it is half transparent.</summary>
    internal FadingGroup? Group { get; set; }
    internal bool IsPaintedWhole { get; set; }
    internal int LayerIndex => layerIndex >= 0 ? layerIndex : layerIndex = world.renderers.layers.IndexOf(layer);
    internal int Sequence { get; set; }
    internal bool Listed { get; set; }

    protected Look look => new(IsPaintedWhole ? tint with { W = 1 } : tint) { Grey = Look.GreyOf(grey), Flash = flash };

    private int layerIndex = -1;

    /// <summary>
    /// Called every frame before its picture begins, for a renderer that paints something of its own: that takes less time and memory than in
    /// the midst of the picture.
    /// </summary>
    protected internal virtual void Prepare(WorldPainter painter) { }

    protected internal abstract void Draw(WorldPainter painter);

    protected override void Enabled() => world.renderers.Add(this);

    protected override void Disabled() => world.renderers.Remove(this);

    /// <summary>Has a standing picture painted anew. Call it whenever what it shows has changed.</summary>
    protected void MarkChanged()
    {
        if (stands && isAwake)
            world.renderers.MarkStandingChanged();
    }

    private void Set<T>(ref T field, T value)
        where T : IEquatable<T>
    {
        if (field.Equals(value))
            return;
        field = value;
        MarkChanged();
    }
}
