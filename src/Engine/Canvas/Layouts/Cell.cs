using Viruzurive.Engine.Objects;

namespace Viruzurive.Engine.Canvas.Layouts;

/// <summary>One child of a layout and what it asks for.</summary>
internal struct Cell
{
    private readonly RectTransform child;
    private readonly IContent? content;
    private readonly float? fixedHeight;

    private Cell(RectTransform child, LayoutItem? item, bool sharesWidth)
    {
        this.child = child;
        content = child.sceneObject.Find<IContent>();
        share = item?.share ?? 0;
        // An object that only takes up spare room asks for no length: its present one is what it got the last time.
        bool isSpacer = share > 0 && content is null;
        fixedHeight = item?.height ?? (isSpacer && !sharesWidth ? 0 : null);
        canShrink = content is not null && item?.width is null;
        scrolls = fixedHeight is null && content is { scrolls: true };
        width = item?.width ?? content?.wishedWidth ?? (isSpacer && sharesWidth ? 0 : child.size.X);
    }

    public float width;
    public float height;
    public readonly float share;
    public readonly bool canShrink;
    public readonly bool scrolls;

    /// <param name="sharesWidth">Whether the layout shares out spare width, as a row does, rather than spare height.</param>
    public static Cell? For(RectTransform child, bool sharesWidth)
    {
        LayoutItem? item = child.sceneObject.Find<LayoutItem>();
        return item is { ignored: true } ? null : new Cell(child, item, sharesWidth);
    }

    public readonly float HeightAt(float given) => fixedHeight ?? content?.WishedHeight(given) ?? child.size.Y;

    /// <param name="lower">Where the child's lower left corner goes, seen from that of its parent.</param>
    public readonly void Put(Vector2 lower, Vector2 size)
    {
        child.anchorMin = child.anchorMax = Vector2.Zero;
        child.sizeDelta = size;
        child.anchoredPosition = lower + size * child.pivot;
    }
}
