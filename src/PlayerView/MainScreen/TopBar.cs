/*
 * Builds the top bar from pictures, fields and buttons and ties it to a CityInfoPanel. AddTopBar
 * makes the name plate, the level shield and the counters first, since the panel takes them when
 * it is created, and connects most clicks afterwards, since they call the panel. A line or a stack
 * holds the counters, and AddPanels fills it one currency at a time. AddPurse uses the same line
 * and counters for a screen without the bar, and there no currency gets a plus.
 */
using Viruzurive.Engine.Drawing;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.MainScreen;

/// <summary>
/// The bar of all main screens: the city's name and level at the left, what the player owns at the right, coins above materials.
/// </summary>
public static class TopBar
{
    private const float Edge = 12,
        Line = 36,
        Gap = 8,
        NameWidth = 296;
    private const int LongestName = 18;

    /// <summary>
    /// The currencies that get a plus in the bar; in a purse they stand before the materials.
    /// </summary>
    private static readonly string[] coins = [CurrencyIds.Silver, CurrencyIds.Gold];

    /// <param name="stacked">Stacks the currencies in a column at the right, so that they don't hide a map.</param>
    public static CityInfoPanel AddTopBar(this Transform screen, bool stacked = false)
    {
        // Two lines of 36 and a gap of 8 make the bar 80 high. It is anchored to both upper
        // corners, so its width is the screen's less 24, which leaves 12 free at each side.
        RectTransform bar = screen.AddPlace("TopBar", 0, 2 * Line + Gap);
        (bar.anchorMin, bar.anchorMax, bar.pivot) = (new(0, 1), new(1, 1), new(.5f, 1));
        (bar.anchoredPosition, bar.sizeDelta) = (new(0, -Edge), new(-2 * Edge, 2 * Line + Gap));
        Image plate = bar.AddPicture("mark/money", NameWidth, 44, "City");
        plate.rectangle.Pin(new(0, 1), new(14, 0), new(NameWidth, 44));
        TextField name = plate.transform.AddTextField(limit: LongestName, name: "Name");
        name.sceneObject.rectangle.Stretch(60, 4, 30, 4);
        // The plate is already the background, so the field's own picture is made invisible.
        name.image!.alpha = 0;
        name.endsWithEnter = true;
        name.label.style = TextStyles.Money with { Size = 17 };
        // Lock and pencil lie at the same spot, which works because SetCityName shows only one of
        // them at a time. The crest starts there too and is moved to the left end by the next
        // statement.
        Button locked = AddNameMark(plate.transform, "lock", "NameLock"),
            pencil = AddNameMark(plate.transform, "edit", "NamePencil").Called("ui/ID_NAME_TOWN"),
            crest = AddNameMark(plate.transform, "flag", "Crest").Called("ui/ID_TOWN_CREST");
        crest.rectangle.Pin(new(0, .5f), new(36, 0), new(22));
        Image shield = bar.AddPicture("mark/level", name: "Level");
        shield.rectangle.Pin(new(0, 1), new(-4, 5), shield.rectangle.sizeDelta * 1.15f);
        shield.blocksPointer = true;
        Label level = shield.transform.AddText(TextStyles.OnLevel, "ui/ID_CITY_LEVEL", new(.5f));
        level.rectangle.Stretch(4, 8, 4, 2);
        Image marker = shield.transform.AddPicture("mark/badge/quiet", 14, 14, "New");
        marker.rectangle.Pin(new(1, 1), new(2, 2), new(14));
        Button statistics = shield.sceneObject.AddClicking(new Button { image = shield }).Called("ui/ID_CITY_LEVEL_ABOUT");
        // The order matters. AddStack or the first AddLine creates the child named "Currencies",
        // and FindChild then looks it up to put more counters into the same holder. The second
        // line bears the same name, but is created only after that lookup, so glory joins the
        // coins and not the materials.
        ResourcePanel[] panels = stacked
            ?
            [
                .. AddPanels(AddStack(bar), coins, hasMore: true, 74),
                .. AddPanels(bar.FindChild("Currencies")!, [CurrencyIds.Glory, .. CurrencyIds.Materials], hasMore: false, 74),
            ]
            :
            [
                .. AddPanels(AddLine(bar, 0), coins, hasMore: true, 74),
                .. AddPanels(bar.FindChild("Currencies")!, [CurrencyIds.Glory], hasMore: false, 74),
                .. AddPanels(AddLine(bar, Line + Gap), CurrencyIds.Materials, hasMore: false, 46),
            ];
        // The counters are finished before the component is added, because its Created walks
        // through them to pass on clicks on the plus.
        CityInfoPanel panel = bar.sceneObject.Add(
            new CityInfoPanel
            {
                level = level.Get<LocalizedText>(),
                cityName = name,
                resourcePanels = panels,
                cityNameLock = locked,
                cityNamePencil = pencil.sceneObject,
                linkRoot = screen,
                statisticsMarker = marker.sceneObject,
                offersQuickAccessButton = AddOffers(bar),
            }
        );
        (name.dropped, pencil.clicked, crest.clicked) = (panel.DropTypedName, panel.TypeCityName, panel.ChangeCrest);
        (name.ended, locked.clicked, statistics.clicked) = (panel.CityNameChanged, panel.ChangeLockedCityName, panel.LevelPanelClicked);
        // Both layouts above add glory, so it is always found here. It has no plus; a click on the
        // counter asks for the player's rank instead.
        ResourcePanel glory = panel.Find(CurrencyIds.Glory)!;
        glory.disabledDoubleClick = true;
        glory.OnClicked += _ => panel.PvpRankButtonClicked();
        return panel;
    }

    /// <summary>Adds the button for special offers below the city's name.</summary>
    private static OffersQuickAccessButton AddOffers(Transform bar)
    {
        Image slip = bar.AddPicture("mark/money", 120, Line, "Offers");
        // The name plate is 44 high, so an offset of 50 leaves a gap of 6 below it.
        slip.rectangle.Pin(new(0, 1), new(30, -50), new(120, Line));
        slip.blocksPointer = true;
        slip.sceneObject.Add(
            new Row
            {
                margins = new(4, 0, 14, 0),
                gap = 6,
                alignment = new(0, .5f),
                growsWide = true,
                fillsAcross = false,
            }
        );
        slip.transform.AddIcon("shop");
        Label left = slip.transform.AddText(TextStyles.Money with { Size = 15 });
        Button button = slip.sceneObject.AddClicking(new Button { image = slip }).Called("shop/ID_STALL_TITLE");
        OffersQuickAccessButton made = slip.sceneObject.Add(
            new OffersQuickAccessButton { timerView = left.sceneObject.Add(new TextTimerView()) }
        );
        button.clicked = made.Clicked;
        // Starts hidden and stays so until someone calls Show.
        slip.sceneObject.active = false;
        return made;
    }

    /// <summary>
    /// Adds the counters alone, for a shop screen without the bar: only the currencies that it accepts, at their usual place.
    /// </summary>
    public static ResourcePanel[] AddPurse(this Transform screen, IEnumerable<string> currencies)
    {
        Transform line = AddLine(screen, Edge);
        // AddLine alone would put the counters at the very right edge. Moved 12 in and 12 down,
        // they lie where the bar's first line does, as the bar itself is set in by Edge.
        line.sceneObject.rectangle.anchoredPosition = new(-Edge);
        // The order comes from the fixed lists, not from the caller: coins first, then materials.
        // Glory is left out even if it is asked for. Spreading into an array is what makes
        // AddPanels run.
        return [.. AddPanels(line, [.. coins.Concat(CurrencyIds.Materials).Where(currencies.Contains)], hasMore: false, 74)];
    }

    /// <summary>
    /// Makes a clickable mark at the right end of the name plate. Its click is set later by
    /// AddTopBar, as the panel that handles it doesn't exist yet.
    /// </summary>
    private static Button AddNameMark(Transform plate, string icon, string name)
    {
        Image mark = plate.AddIcon(icon, "/small", name);
        mark.blocksPointer = true;
        mark.rectangle.Pin(new(1, .5f), new(-9, 0), new(22));
        return mark.sceneObject.AddClicking(new Button { image = mark });
    }

    /// <summary>
    /// Makes a line aligned to the right, the given distance below the top: 0 for the first one, 36
    /// + 8 = 44 for the second.
    /// </summary>
    private static Transform AddLine(Transform bar, float below)
    {
        Row line = bar.AddRow(Gap, "Currencies");
        line.alignment = new(1, .5f);
        line.sceneObject.rectangle.Pin(new(1, 1), new(0, -below), new(660, Line));
        return line.transform;
    }

    private static Transform AddStack(Transform bar)
    {
        Column stack = bar.AddColumn(Gap / 2, "Currencies");
        stack.alignment = new(1, 1);
        stack.fillsAcross = false;
        // Each entry takes 36 and a gap of 4, so the height of 9 * 40 = 360 has room for nine
        // currencies.
        stack.sceneObject.rectangle.Pin(new(1, 1), Vector2.Zero, new(170, 9 * (Line + Gap / 2)));
        return stack.transform;
    }

    /// <summary>
    /// An iterator: nothing is created until the result is enumerated, and enumerating it twice
    /// would create the counters twice. Callers therefore spread it into an array at once.
    /// </summary>
    private static IEnumerable<ResourcePanel> AddPanels(Transform line, string[] currencies, bool hasMore, float room)
    {
        foreach (string id in currencies)
        {
            // Declared before the label because the callback of the plus needs the panel, which in
            // turn needs the label. It is assigned further down, before a click can come. Being
            // declared inside the loop, it gives each callback its own panel.
            ResourcePanel? panel = null;
            Label amount = line.AddMoney(CurrencyIds.Icons[id], hasMore ? () => panel!.AddButtonClicked() : null, id);
            // AddMoney returns only the label; its parent is the whole counter with icon and plus,
            // and that is where the panel belongs.
            SceneObject made = amount.transform.parent!.sceneObject;
            made.Find<Image>()!.blocksPointer = true;
            amount.rectangle.pivot = new(1, .5f); // it swells to the left, where there is room
            amount.hasFixedPlace = true;
            amount.Taking(width: room);
            // The label is created hidden; it appears only when the repository that AddSaleLabels
            // registers it with shows it.
            if (hasMore && id == CurrencyIds.Gold)
                made.transform.AddSaleLabel(SaleProductType.Coins);
            // The first child is taken for the icon, so nothing may be put before it. The child
            // "More" is looked up only where a callback for the plus was passed to AddMoney.
            yield return panel = made.Add(
                new ResourcePanel
                {
                    currencyId = id,
                    amount = amount,
                    icon = made.rectangle.children[0].sceneObject.rectangle,
                    more = hasMore ? made.transform.FindChild("More")!.sceneObject : null,
                    increaseAnimationColor = Tint.Parse("#9BE36B").ToVector4(),
                    decreaseAnimationColor = Tint.Parse("#FF8A7A").ToVector4(),
                    tooltipAlign = new(1, 0),
                    tooltipPivot = new(1, 1),
                    tooltipOffset = new(0, -6),
                }
            );
        }
    }
}
