namespace Viruzurive.Core.Windows.Kit;

/// <summary>
/// A framed window in the middle of the screen. Its content is a column: whatever is added to <see cref="content"/> stands below what was
/// added before, and the window grows with it.
/// </summary>
public sealed class KitWindow
{
    public const float Edge = 44;
    public const float Top = 62;
    private const float Gap = 18;
    private const float Board = 20; // what is round at its corners
    private const float Lowest = 220; // with less the corners would touch
    private const float RibbonHeight = 58;
    private const float RibbonRise = 16;

    /// <param name="height">The window's fixed height, for windows with lists. Without it the window is as high as its content.</param>
    /// <param name="mostHeight">
    /// The most height of a window that grows. Its lists give way then: see <see cref="KitLists.Fitting"/>.
    /// </param>
    public KitWindow(string name, Transform? parent, float width, float? height = null, float mostHeight = float.PositiveInfinity)
    {
        top = new(name, parent, rectangle: true);
        top.rectangle.Stretch();
        top.Add<CanvasGroup>();
        Image sheet = top.transform.AddSurface("window/frame", "Window");
        SceneObject frame = sheet.sceneObject;
        frame.rectangle.Pin(new(.5f), Vector2.Zero, new(width, height ?? 200));
        animatedPart = frame.Add(new CanvasGroup { fadesAsOne = true });
        frame.Add(new Cover { picture = sheet, edge = Board });
        bool grows = height is null;
        column = frame.Add(
            new Column
            {
                margins = new(Edge),
                gap = Gap,
                growsHigh = grows,
                leastSize = new(0, Lowest),
                mostSize = new(float.PositiveInfinity, mostHeight),
                alignment = new(0, grows ? .5f : 1),
            }
        );
        if (float.IsFinite(mostHeight))
            frame.Add(new HeldTop { window = animatedPart });
        frame.Add<WholePixels>();
    }

    /// <summary>The window's top object, which fills the screen. The widget's component belongs here.</summary>
    public SceneObject top { get; }
    public CanvasGroup animatedPart { get; }
    public Column column { get; }
    public Transform content => column.transform;

    /// <summary>Adds a title on a ribbon that grows with it.</summary>
    public Label AddTitle(string key = "")
    {
        column.margins = column.margins with { Top = Top };
        float width = column.rectangle.size.X;
        Image ribbon = content.AddPicture("window/ribbon", 288, RibbonHeight, "Ribbon").Free();
        ribbon.rectangle.Pin(new(.5f, 1), new(0, RibbonRise), new(288, RibbonHeight));
        ribbon.sceneObject.Add(
            new Row
            {
                margins = new(66, 13, 66, 0),
                alignment = new(.5f),
                growsWide = true,
                leastSize = new(288, 0),
                mostSize = new(width - 90, RibbonHeight),
            }
        );
        top.Add(new WindowTitle { ribbon = ribbon.sceneObject });
        return ribbon.transform.AddText(TextStyles.WindowTitle, key, new(.5f), name: "Title").Taking(share: 1);
    }

    /// <summary>Adds a medallion on the upper edge in place of a title. It shows at a glance what the window is about.</summary>
    public Image AddSign(string icon)
    {
        column.margins = column.margins with { Top = Top };
        Image medal = content.AddPicture("button/round/big", name: "Sign").Free();
        medal.rectangle.Pin(new(.5f, 1), Vector2.Zero, medal.rectangle.sizeDelta);
        medal.rectangle.pivot = new(.5f, .55f);
        medal.transform.AddIcon(icon, "/large").rectangle.Pin(new(.5f), Vector2.Zero, new(46, 46));
        return medal;
    }

    /// <summary>The cross on the corner.</summary>
    public Button AddClose(Action close)
    {
        Button button = content.AddIconButton("button/close", clicked: close, name: "Close").Free();
        button.rectangle.Pin(new(1, 1), new(10, 10), new(44, 44));
        return button;
    }

    /// <summary>Cards side by side that scroll where the screen is narrow: the window becomes as wide as they need.</summary>
    public CustomScrollRect AddCards(float gap, string? name = null)
    {
        CustomScrollRect strip = content.AddStrip(gap, name);
        top.Add(new CardBoard { strip = strip.sceneObject.Get<CardStrip>(), frame = column.rectangle });
        return strip;
    }

    /// <summary>Buttons side by side below the content, in the middle.</summary>
    public Row AddButtons()
    {
        Row row = content.AddRow(name: "Buttons");
        row.rectangle.sizeDelta = new(100, KitButtons.Height);
        return row;
    }
}
