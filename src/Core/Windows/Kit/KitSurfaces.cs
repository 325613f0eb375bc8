namespace Viruzurive.Core.Windows.Kit;

/// <summary>
/// What views are put together from: each call hangs a new object below another and hands out its main component.
/// Within a row, column or grid it is placed by that; elsewhere by <c>rectangle.Pin</c> or <c>rectangle.Stretch</c>.
/// </summary>
public static class KitSurfaces
{
    /// <summary>Adds an empty object that only takes up a place.</summary>
    public static RectTransform AddPlace(this Transform parent, string name, float width = 100, float height = 100)
    {
        RectTransform place = new SceneObject(name, parent, rectangle: true).rectangle;
        place.sizeDelta = new(width, height);
        return place;
    }

    /// <summary>A picture of the kit. One with a fixed size keeps it unless told otherwise.</summary>
    public static Image AddPicture(this Transform parent, string picture, float? width = null, float? height = null, string? name = null)
    {
        SceneObject made = new(name ?? picture, parent, rectangle: true);
        Image image = made.Add(new Image { sprite = made.world.Picture(picture) });
        Vector2 own = image.sprite?.size ?? Vector2.Zero;
        made.rectangle.sizeDelta = new(width ?? own.X, height ?? own.Y);
        return image;
    }

    /// <summary>An icon in one of its sizes: "" is 34 units, "/small" 22, "/large" 46.</summary>
    public static Image AddIcon(this Transform parent, string icon, string size = "", string? name = null) =>
        parent.AddPicture($"icon/{icon}{size}", name: name);

    /// <summary>A surface that holds the pointer, such as a panel or a well.</summary>
    public static Image AddSurface(this Transform parent, string picture, string? name = null)
    {
        Image image = parent.AddPicture(picture, 100, 100, name);
        image.blocksPointer = true;
        return image;
    }

    /// <summary>Adds a line between paragraphs.</summary>
    public static Image AddLine(this Transform parent) => parent.AddPicture("window/line", 100, 2);

    /// <param name="key">"sheet/ID_KEY"; without one the label shows the text that is written into it.</param>
    public static Label AddText(
        this Transform parent,
        TextStyle style,
        string key = "",
        Vector2? align = null,
        bool wraps = false,
        string? name = null
    )
    {
        SceneObject made = new(name ?? "Text", parent, rectangle: true);
        Label label = made.Add(
            new Label
            {
                style = style,
                align = align ?? new(0, .5f),
                wraps = wraps,
            }
        );
        made.Add(new LocalizedText { key = key });
        return label;
    }

    public static Row AddRow(this Transform parent, float gap = 12, string? name = null) =>
        parent
            .AddPlace(name ?? "Row")
            .sceneObject.Add(
                new Row
                {
                    gap = gap,
                    alignment = new(.5f),
                    fillsAcross = false,
                }
            );

    public static Column AddColumn(this Transform parent, float gap = 12, string? name = null) =>
        parent.AddPlace(name ?? "Column").sceneObject.Add(new Column { gap = gap });

    public static Grid AddGrid(this Transform parent, Vector2 cellSize, float gap = 12, string? name = null) =>
        parent.AddPlace(name ?? "Grid").sceneObject.Add(new Grid { cellSize = cellSize, gap = gap });

    /// <summary>Sets the size that the object asks of the row or column around it.</summary>
    public static T Taking<T>(this T component, float? width = null, float? height = null, float share = 0)
        where T : Component
    {
        component.sceneObject.Add(
            new LayoutItem
            {
                width = width,
                height = height,
                share = share,
            }
        );
        return component;
    }

    /// <summary>Takes the object out of the layout of the row or column around it.</summary>
    public static T Free<T>(this T component)
        where T : Component
    {
        component.sceneObject.Add(new LayoutItem { ignored = true });
        return component;
    }
}
