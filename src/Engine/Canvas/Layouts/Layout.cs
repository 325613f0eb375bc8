using Viruzurive.Engine.Objects;

namespace Viruzurive.Engine.Canvas.Layouts;

/// <summary>
/// Arranges the active children in sibling order. Those that know their content (texts, layouts) get the size that they wish;
/// others keep theirs.
/// </summary>
public abstract class Layout : LayoutRule, IContent
{
    private readonly List<Cell> reused = [];
    private Margins around;
    private float between;
    private Vector2 aligned = new(0, 1);
    private bool filled = true;
    private bool wide;
    private bool high;
    private Vector2 smallest;
    private Vector2 largest = new(float.PositiveInfinity);

    public Margins margins
    {
        get => around;
        set => Set(ref around, value);
    }
    public float gap
    {
        get => between;
        set => Set(ref between, value);
    }

    /// <summary>Where the children stand in room that they don't need: 0,0 is the lower left, 1,1 the upper right.</summary>
    public Vector2 alignment
    {
        get => aligned;
        set => Set(ref aligned, value);
    }

    /// <summary>Whether the children take the whole height of a row or the whole width of a column.</summary>
    public bool fillsAcross
    {
        get => filled;
        set => Set(ref filled, value);
    }

    /// <summary>Whether the object itself becomes as wide as its content asks.</summary>
    public bool growsWide
    {
        get => wide;
        set => Set(ref wide, value);
    }
    public bool growsHigh
    {
        get => high;
        set => Set(ref high, value);
    }
    public Vector2 leastSize
    {
        get => smallest;
        set => Set(ref smallest, value);
    }
    public Vector2 mostSize
    {
        get => largest;
        set => Set(ref largest, value);
    }

    public float wishedWidth => Math.Clamp(MeasureWidth(Cells()) + around.Across, smallest.X, largest.X);

    public float WishedHeight(float width) =>
        Math.Clamp(MeasureHeight(Cells(), width - around.Across) + around.Down, smallest.Y, largest.Y);

    protected sealed override void Apply()
    {
        Vector2 size = rectangle.size;
        if (wide)
            size.X = wishedWidth;
        if (high)
            size.Y = WishedHeight(size.X);
        if (wide || high)
            rectangle.size = size;
        List<Cell> cells = Cells();
        if (cells.Count > 0)
            Place(cells, around.Within(new(Vector2.Zero, size)));
    }

    private protected virtual bool SharesWidth => false;

    private protected abstract float MeasureWidth(List<Cell> cells);
    private protected abstract float MeasureHeight(List<Cell> cells, float width);

    /// <param name="room">The area for the children, measured from the object's own lower left corner.</param>
    private protected abstract void Place(List<Cell> cells, Rectangle room);

    /// <summary>Measures the layout's children again. The next call uses the same list.</summary>
    private protected List<Cell> Cells()
    {
        reused.Clear();
        IReadOnlyList<Transform> children = transform.children;
        for (int i = 0; i < children.Count; i++)
            if (children[i] is RectTransform child && child.sceneObject.active && Cell.For(child, SharesWidth) is { } cell)
                reused.Add(cell);
        return reused;
    }
}
