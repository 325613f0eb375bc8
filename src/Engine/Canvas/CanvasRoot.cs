using Viruzurive.Engine.Objects;

namespace Viruzurive.Engine.Canvas;

/// <summary>
/// The top of a tree of rectangles that lies over the world. Its inside counts in units, as many pixels each as the screen allows;
/// seen from outside it is the screen in pixels, 0,0 at the lower left.
/// </summary>
public sealed class CanvasRoot : Component
{
    private Vector2 reference = new(960, 720);
    private float? match;
    private readonly List<Transform> layered = [];
    private (int Hierarchy, int Layers) layeredFor = (-1, -1);

    /// <summary>Canvases lie over each other in this order, and then as they came.</summary>
    public int order { get; init; }

    /// <summary>The number of pixels for one unit.</summary>
    public float scaleFactor { get; private set; } = 1;

    /// <summary>The screen that the interface is laid out for, in units. The largest window fits into it.</summary>
    public Vector2 referenceSize
    {
        get => reference;
        set => Set(ref reference, value);
    }

    /// <summary>
    /// How the canvas adapts to screens of another shape: 0 keeps the reference's width, 1 its height, and values between them change both.
    /// With null all of the reference is visible on every screen.
    /// </summary>
    public float? matchWidthOrHeight
    {
        get => match;
        set => Set(ref match, value);
    }

    public RectTransform rectangle => sceneObject.rectangle;

    /// <summary>
    /// The children of an object in the order in which they are drawn. Those directly below the canvas are sorted by their layer first.
    /// </summary>
    internal IReadOnlyList<Transform> ChildrenOf(Transform at)
    {
        if (at != transform)
            return at.children;
        if (layeredFor != (world.hierarchyVersion, world.canvases.LayerVersion))
            SortLayers();
        return layered;
    }

    protected override void Created()
    {
        Listen(() => world.view.OnResized += Fit, () => world.view.OnResized -= Fit);
        Fit();
    }

    protected override void Enabled() => world.canvases.Add(this);

    protected override void Disabled() => world.canvases.Remove(this);

    private void Fit()
    {
        Vector2 screen = world.view.size,
            each = screen / reference;
        float scale = match is { } weight ? MathF.Pow(each.X, 1 - weight) * MathF.Pow(each.Y, weight) : MathF.Min(each.X, each.Y);
        scaleFactor = scale;
        rectangle.pivot = rectangle.anchorMin = rectangle.anchorMax = Vector2.Zero;
        rectangle.localScale = new(scale, scale, 1);
        rectangle.sizeDelta = screen / scale;
    }

    private void SortLayers()
    {
        layeredFor = (world.hierarchyVersion, world.canvases.LayerVersion);
        layered.Clear();
        foreach (Transform child in transform.children)
        {
            CanvasLayerKind kind = LayerOf(child);
            int place = layered.Count;
            while (place > 0 && LayerOf(layered[place - 1]) > kind)
                place--;
            layered.Insert(place, child);
        }
    }

    private static CanvasLayerKind LayerOf(Transform child) => child.sceneObject.Find<CanvasLayer>()?.kind ?? CanvasLayerKind.Windows;

    private void Set<T>(ref T field, T value)
    {
        field = value;
        if (isAwake)
            Fit();
    }
}
