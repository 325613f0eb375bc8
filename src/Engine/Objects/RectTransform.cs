namespace Viruzurive.Engine.Objects;

/// <summary>
/// A place on a canvas: a rectangle that follows its parent's. The anchors are shares of the parent's rectangle, from its lower left
/// corner. The pivot is the point about which it turns and grows, as shares of its own.
/// </summary>
public sealed class RectTransform : Transform
{
    private Vector2 lower = new(.5f, .5f);
    private Vector2 upper = new(.5f, .5f);
    private Vector2 middle = new(.5f, .5f);
    private Vector2 placed;
    private Vector2 more = new(100, 100);

    internal RectTransform(SceneObject sceneObject)
        : base(sceneObject) { }

    public Vector2 anchorMin
    {
        get => lower;
        set => Resize(ref lower, value);
    }
    public Vector2 anchorMax
    {
        get => upper;
        set => Resize(ref upper, value);
    }
    public Vector2 pivot
    {
        get => middle;
        set => Set(ref middle, value);
    }

    /// <summary>The distance from the anchors to the pivot.</summary>
    public Vector2 anchoredPosition
    {
        get => placed;
        set => Set(ref placed, value);
    }

    /// <summary>How much larger the rectangle is than the space between its anchors.</summary>
    public Vector2 sizeDelta
    {
        get => more;
        set => Resize(ref more, value);
    }

    /// <summary>The distance from the lower left anchor to the lower left corner.</summary>
    public Vector2 offsetMin
    {
        get => placed - more * middle;
        set
        {
            Vector2 change = value - offsetMin;
            sizeDelta -= change;
            anchoredPosition += change * (Vector2.One - middle);
        }
    }

    /// <summary>The distance from the upper right anchor to the upper right corner.</summary>
    public Vector2 offsetMax
    {
        get => placed + more * (Vector2.One - middle);
        set
        {
            Vector2 change = value - offsetMax;
            sizeDelta += change;
            anchoredPosition += change * middle;
        }
    }

    public Vector2 size
    {
        get => (parent is RectTransform around ? around.size * (upper - lower) : Vector2.Zero) + more;
        set => sizeDelta = value - (parent is RectTransform around ? around.size * (upper - lower) : Vector2.Zero);
    }

    /// <summary>The rectangle as it sees itself, its pivot at 0,0.</summary>
    public Rectangle rect
    {
        get
        {
            Vector2 now = size;
            return new(-middle * now, now);
        }
    }

    /// <summary>Where the middle of the rectangle is in the world. The pivot may lie elsewhere.</summary>
    public Vector2 worldMiddle => ToWorld(rect.Middle);

    public override Vector3 localPosition
    {
        get => new(Anchor + placed, base.localPosition.Z);
        set
        {
            base.localPosition = new(0, 0, value.Z);
            anchoredPosition = new Vector2(value.X, value.Y) - Anchor;
        }
    }

    // The point between the anchors that belongs to the pivot, seen from the parent's pivot.
    private Vector2 Anchor =>
        parent is RectTransform around ? around.rect.Lower + around.size * (lower + (upper - lower) * middle) : Vector2.Zero;

    /// <summary>Finds the corners as they are seen in the world: lower left, upper left, upper right, lower right.</summary>
    public void GetWorldCorners(Span<Vector2> corners)
    {
        Rectangle own = rect;
        corners[0] = ToWorld(own.Lower);
        corners[1] = ToWorld(new(own.Lower.X, own.Upper.Y));
        corners[2] = ToWorld(own.Upper);
        corners[3] = ToWorld(new(own.Upper.X, own.Lower.Y));
    }

    /// <summary>Whether a point lies in the rectangle. One that has shrunk to nothing holds none, wherever its middle is.</summary>
    public bool Contains(Vector2 worldPoint) => localToWorld.GetDeterminant() != 0 && rect.Contains(ToLocal(worldPoint));

    /// <summary>Makes the rectangle fill its parent but for the margins.</summary>
    public RectTransform Stretch(float left = 0, float bottom = 0, float right = 0, float top = 0)
    {
        (anchorMin, anchorMax) = (Vector2.Zero, Vector2.One);
        (offsetMin, offsetMax) = (new(left, bottom), new(-right, -top));
        return this;
    }

    /// <summary>
    /// Gives the rectangle a fixed size, with its pivot and anchors at the same share of both rectangles: 0.5,1 hangs at the middle of the
    /// top edge.
    /// </summary>
    public RectTransform Pin(Vector2 share, Vector2 at, Vector2 size)
    {
        anchorMin = anchorMax = pivot = share;
        (anchoredPosition, sizeDelta) = (at, size);
        return this;
    }

    private void Resize(ref Vector2 field, Vector2 value)
    {
        if (field == value)
            return;
        Set(ref field, value);
        sceneObject.world.canvases.MarkLayout();
    }

    private void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value)
            return;
        field = value;
        MarkMoved();
    }
}
