namespace Viruzurive.Core.Windows.Kit;

public static class KitLists
{
    private const float Edge = 8,
        BarRoom = 28;

    /// <summary>Rows below each other in a sunken field that scrolls. They go below its <c>content</c>.</summary>
    public static CustomScrollRect AddList(this Transform parent, float gap = 6, string? name = null)
    {
        CustomScrollRect view = parent.AddScrolled(
            new Column
            {
                margins = new(8, 8, 10, 6),
                gap = gap,
                growsHigh = true,
            },
            name
        );
        (view.verticalScrollbarVisibility, view.verticalScrollbarSpacing) = (ScrollbarVisibility.AutoHideAndExpandViewport, 6);
        return view;
    }

    /// <summary>Cards of one size, line by line, in a sunken field that scrolls. They go below its <c>content</c>.</summary>
    /// <param name="isCentred">Whether the cards stand in the middle, as suits lists that are mostly short.</param>
    public static CustomScrollRect AddCardList(
        this Transform parent,
        Vector2 cardSize,
        float gap = 8,
        string? name = null,
        bool isCentred = false
    ) =>
        parent.AddScrolled(
            new Grid
            {
                margins = isCentred ? new((Edge + BarRoom) / 2, Edge) : new(Edge, Edge, BarRoom, Edge),
                alignment = new(isCentred ? .5f : 0, 1),
                cellSize = cardSize,
                gap = gap,
                growsHigh = true,
            },
            name
        );

    /// <summary>
    /// Lets a list be as high as what it holds, and the window with it. Without this a list fills what its window leaves to it, empty or not.
    /// </summary>
    /// <param name="least">The height that an empty list needs for its words.</param>
    public static CustomScrollRect Fitting(this CustomScrollRect list, float least = 0, float most = float.PositiveInfinity)
    {
        list.sceneObject.Add(
            new ScrolledContent
            {
                view = list,
                frame = list.viewport.offsetMin - list.viewport.offsetMax,
                leastHeight = least,
                mostHeight = most,
            }
        );
        return list;
    }

    private static CustomScrollRect AddScrolled(this Transform parent, Layout layout, string? name)
    {
        CustomScrollRect view = parent.AddScrollView(name ?? "List", out RectTransform content, out RectTransform window);
        view.horizontal = false;
        window.Stretch(2, 2, 2, 5);
        (content.anchorMin, content.anchorMax, content.pivot) = (new(0, 1), new(1, 1), new(.5f, 1));
        (content.offsetMin, content.offsetMax) = (Vector2.Zero, Vector2.Zero);
        content.sceneObject.Add(layout);
        view.moreAbove = view.transform.AddShade("window/shade/above", 1, -7);
        view.moreBelow = view.transform.AddShade("window/shade/below", 0, 2);
        (view.verticalScrollbar, view.verticalScrollbarVisibility) = (view.transform.AddScrollbar(), ScrollbarVisibility.AutoHide);
        return view;
    }

    /// <summary>
    /// Cards side by side that scroll, without a frame; an arrow stands beside them where there are more. They go below its <c>content</c>.
    /// </summary>
    public static CustomScrollRect AddStrip(this Transform parent, float gap = 12, string? name = null)
    {
        CustomScrollRect view = parent.AddLooseStrip(gap, name);
        view.content.sceneObject.Get<Row>().margins = new(gap / 2, 0);
        view.sceneObject.Add(new CardStrip { view = view });
        foreach (SceneObject turner in (SceneObject[])[view.moreBefore!, view.moreAfter!])
            turner.rectangle.pivot = turner.rectangle.pivot with { X = 1 - turner.rectangle.pivot.X };
        return view;
    }

    /// <summary>
    /// Adds a strip from edge to edge of the screen: the last card in sight may be cut off, and the arrows stand over the outer cards.
    /// </summary>
    public static CustomScrollRect AddLooseStrip(this Transform parent, float gap, string? name = null)
    {
        CustomScrollRect view = parent.AddScrollView(name ?? "Strip", out RectTransform content, out RectTransform window, picture: null);
        view.vertical = false;
        window.Stretch();
        (content.anchorMin, content.anchorMax, content.pivot) = (new(0, 0), new(0, 1), new(0, .5f));
        (content.offsetMin, content.offsetMax) = (Vector2.Zero, Vector2.Zero);
        content.sceneObject.Add(
            new Row
            {
                gap = gap,
                growsWide = true,
                fillsAcross = false,
                alignment = new(0, .5f),
            }
        );
        view.moreBefore = view.AddTurner("back", -1);
        view.moreAfter = view.AddTurner("forward", 1);
        return view;
    }

    /// <summary>A row of a list: a panel with its content side by side.</summary>
    public static Row AddListRow(this Transform list, float height = 68, string? name = null)
    {
        Image image = list.AddSurface("list/row", name ?? "Row");
        image.rectangle.sizeDelta = new(100, height);
        return image
            .sceneObject.Add(
                new Row
                {
                    margins = new(8, 12),
                    gap = 12,
                    alignment = new(0, .5f),
                    fillsAcross = false,
                }
            )
            .Taking(height: height);
    }

    /// <summary>Adds a tab on the upper edge of the field that it belongs to; add the field first.</summary>
    public static Toggle AddTab(this Transform parent, string key, ToggleGroup group, Action opened, bool isOpen = false)
    {
        SceneObject made = parent.AddPlace("Tab", 110, 42).sceneObject;
        made.Add<TouchArea>();
        made.Add(
            new Row
            {
                margins = new(20, 0),
                alignment = new(.5f),
                growsWide = true,
                leastSize = new(110, 42),
            }
        );
        Image open = made.transform.AddPicture("list/tab/open", 100, 42, "Open").Free(),
            closed = made.transform.AddPicture("list/tab", 100, 36, "Closed").Free();
        open.rectangle.Stretch(0, -2, 0, 0);
        closed.rectangle.Stretch(0, 0, 0, 6);
        Label label = made.transform.AddText(TextStyles.TabClosed, key, new(.5f));
        return made.AddClicking(
            new Toggle
            {
                group = group,
                isOn = isOpen,
                shownWhenOn = open.sceneObject,
                shownWhenOff = closed.sceneObject,
                image = closed,
                look = made.world.Look("list/tab", "list/tab/over", "list/tab/over", "list/tab"),
                stateShown = _ => label.style = open.sceneObject.active ? TextStyles.TabOpen : TextStyles.TabClosed,
                changed = on =>
                {
                    if (on)
                        opened();
                },
            }
        );
    }

    private static CustomScrollRect AddScrollView(
        this Transform parent,
        string name,
        out RectTransform content,
        out RectTransform window,
        string? picture = "window/well"
    )
    {
        SceneObject made = picture is null ? parent.AddPlace(name).sceneObject : parent.AddSurface(picture, name).sceneObject;
        if (picture is null)
            made.Add<TouchArea>();
        window = made.transform.AddPlace("Viewport");
        window.sceneObject.Add<Viewport>();
        content = window.AddPlace("Content");
        return made.Add(new CustomScrollRect { content = content, viewport = window });
    }

    private static SceneObject AddShade(this Transform view, string picture, float edge, float inwards)
    {
        Image shade = view.AddPicture(picture, 100, 18);
        (shade.rectangle.anchorMin, shade.rectangle.anchorMax, shade.rectangle.pivot) = (new(0, edge), new(1, edge), new(.5f, edge));
        (shade.rectangle.sizeDelta, shade.rectangle.anchoredPosition) = (new(-4, 18), new(0, inwards));
        return shade.sceneObject;
    }

    private static SceneObject AddTurner(this CustomScrollRect strip, string icon, int way)
    {
        Button turner = strip.transform.AddIconButton("button/square", icon, () => strip.Turn(way), icon);
        turner.rectangle.Pin(new(way > 0 ? 1 : 0, .5f), new(way * -4, 0), turner.rectangle.sizeDelta);
        turner.sceneObject.active = false;
        return turner.sceneObject;
    }

    private static Scrollbar AddScrollbar(this Transform view)
    {
        Image track = view.AddPicture("list/scroll/track", name: "Scrollbar");
        (track.rectangle.anchorMin, track.rectangle.anchorMax, track.rectangle.pivot) = (new(1, 0), new(1, 1), new(1, .5f));
        (track.rectangle.offsetMin, track.rectangle.offsetMax) = (new(-24, 10), new(-10, -10));
        track.blocksPointer = true;
        Image thumb = track.transform.AddPicture("list/scroll/thumb", 18, 44, "Thumb"),
            grip = thumb.transform.AddPicture("list/scroll/grip", name: "Grip");
        thumb.rectangle.sizeDelta = new(4, 44); // it stands over its track
        grip.rectangle.Pin(new(.5f), Vector2.Zero, grip.rectangle.sizeDelta);
        return track.sceneObject.Add(new Scrollbar { thumb = thumb.rectangle });
    }
}
