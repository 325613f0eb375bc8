using Viruzurive.Core.Windows.Fitting;

namespace Viruzurive.Core.Windows.Touch;

/// <summary>The window that shows the tooltip of whatever is held. There is only one, and it always stays inside the screen.</summary>
public sealed class TooltipWidget : Widget
{
    [ThreadStatic]
    private static TooltipWidget? made;

    private UiComponentScreenFitter? screenFitter;

    public static TooltipWidget? current => made.Exists() ? made : null;

    public required Label tooltip { get; init; }

    private RectTransform Place => sceneObject.rectangle;
    private Vector3 FullSize => screenFitter?.currentScale ?? Vector3.One;

    /// <summary>Shows a tooltip beside an element. The two points are shares of the element's rectangle and of the tooltip's own.</summary>
    public static void Show(string text, Vector2 align, Vector2 pivot, Vector2 offset, RectTransform target)
    {
        if (current is not { } window || text.Length == 0)
            return;
        Transform? parent = window.transform.parent;
        window.transform.SetParent(target);
        window.Arrange(text, align, pivot, offset);
        window.transform.SetParent(parent);
        window.KeepOnScreen();
        window.WhenFree(window.Open);
    }

    /// <summary>Shows a tooltip at a point of the screen.</summary>
    public static void Show(string text, Vector3 screenPos, Vector2 align, Vector2 pivot, Vector2 offset)
    {
        if (current is not { } window || text.Length == 0)
            return;
        window.Arrange(text, align, pivot, offset);
        window.MoveTo(screenPos, offset);
        window.WhenFree(window.Open);
    }

    /// <summary>Shows a tooltip on the side of a point where there is room.</summary>
    public static void ShowAutoAlign(string text, Vector3 screenPos, float offset)
    {
        if (current is not { } window || text.Length == 0)
            return;
        window.Arrange(text, default, default, default); // a long text needs another side than the short one before it
        (Vector2 lower, Vector2 upper) = window.Corners();
        Vector2 size = upper - lower + new Vector2(offset);
        float height = window.world.view.height,
            top = screenPos.Y + size.Y;
        bool fitsLeft = screenPos.X - size.X > 0,
            overflowsTop = fitsLeft ? top >= height : top > height;
        Vector2 corner = new(fitsLeft ? 1 : 0, overflowsTop ? 1 : 0),
            away = new Vector2(fitsLeft ? -1 : 1, overflowsTop ? -1 : 1) * offset;
        window.Arrange(text, corner, corner, away);
        window.MoveTo(screenPos, away);
        window.WhenFree(window.Open);
    }

    public static void MakeInvisible()
    {
        current?.WhenFree(null);
        current?.Close();
    }

    protected override void Created()
    {
        base.Created();
        if (current is not null)
        {
            sceneObject.Destroy();
            return;
        }
        made = this;
        screenFitter = Find<UiComponentScreenFitter>();
        transform.localScale = FullSize;
    }

    protected override void OnBecameInactive() => transform.localScale = FullSize;

    protected override void Destroyed()
    {
        base.Destroyed();
        if (made == this)
            made = null;
    }

    private void Arrange(string text, Vector2 align, Vector2 pivot, Vector2 offset)
    {
        (Place.anchorMin, Place.anchorMax, Place.pivot, Place.anchoredPosition) = (align, align, pivot, offset);
        tooltip.text = text;
        // Hidden windows are not laid out, and the size of the new text is needed now.
        if (canvasGroup is { alpha: <= 0 })
            canvasGroup.alpha = 1;
        world.canvases.LayOut();
    }

    private void MoveTo(Vector3 screenPos, Vector2 offset)
    {
        Transform canvas = UIManager.main.transform;
        transform.position = new(canvas.ToWorld(canvas.ToLocal(new(screenPos.X, screenPos.Y)) + offset), 0);
    }

    private void KeepOnScreen()
    {
        (Vector2 lower, Vector2 upper) = Corners();
        Vector2 way = Vector2.Max(Vector2.Zero, -lower) - Vector2.Max(Vector2.Zero, upper - world.view.size);
        transform.position += new Vector3(way, 0);
    }

    private (Vector2 Lower, Vector2 Upper) Corners()
    {
        transform.localScale = FullSize; // it may still be closing for another element
        Span<Vector2> corners = stackalloc Vector2[4];
        Place.GetWorldCorners(corners);
        return (corners[0], corners[2]);
    }
}
