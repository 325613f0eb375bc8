using Viruzurive.Engine.Canvas.Layouts;
using Viruzurive.Engine.Frames;

namespace Viruzurive.Engine.Canvas;

/// <summary>The canvases of a world, and whether anything on them has to be laid out.</summary>
public sealed class CanvasList
{
    private readonly World world;
    private readonly List<CanvasRoot> canvases = [];
    private int version;
    private (int Version, int Hierarchy) laidOut = (-1, -1);

    internal CanvasList(World world)
    {
        this.world = world;
        world.hooks.OnLayout += LayOut;
    }

    public IReadOnlyList<CanvasRoot> inDrawingOrder => canvases;

    internal int LayerVersion { get; set; }
    internal List<CanvasGroup> Groups { get; } = [];
    internal List<Cover> Covers { get; } = [];

    /// <summary>Asks for a new layout before the next picture, because something has changed its size, come or gone.</summary>
    public void MarkLayout() => version++;

    /// <summary>
    /// Lays out all canvases if something has changed. It runs before each picture; call it yourself to read places in the frame in which
    /// you changed them.
    /// </summary>
    public void LayOut()
    {
        if (laidOut == (version, world.hierarchyVersion))
            return;
        foreach (CanvasRoot canvas in canvases)
            LayoutRule.ApplyAll(canvas.transform);
        laidOut = (version, world.hierarchyVersion);
    }

    internal void Add(CanvasRoot canvas)
    {
        int place = canvases.Count;
        while (place > 0 && canvases[place - 1].order > canvas.order)
            place--;
        canvases.Insert(place, canvas);
        MarkLayout();
    }

    internal void Remove(CanvasRoot canvas) => canvases.Remove(canvas);
}
