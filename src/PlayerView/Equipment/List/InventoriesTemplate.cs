/*
 * Builds the list window in code: a strip of type and rarity filters, a scrolling list of cards,
 * and the message for an empty list. Build creates the parts first and then the InventoriesView
 * that receives them, since the close button needs the finished view. AddFilter and AddPanel work
 * the same way on a smaller scale, making the visuals, attaching the component and then wiring the
 * clicks. Cards aren't made here: the view gets AddPanel as its prefab and can call it for each
 * card it needs.
 */
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.PlayerView.Equipment.About;
using Viruzurive.PlayerView.Heroes.Portraits;

namespace Viruzurive.PlayerView.Equipment.List;

internal sealed class InventoriesTemplate : ViewTemplate<InventoriesView>
{
    private const float Wide = 900,
        High = 648,
        PictureSize = 92,
        FilterSize = 44,
        AvatarSize = 40,
        Words = 142;

    /// <summary>
    /// Two cards with a gap of 8 take 770 of the window's 900 width; a third would need 1159.
    /// </summary>
    private static readonly Vector2 panelSize = new(381, 118);
    private static readonly Vector4 off = new(.78f, .74f, .72f, 1);

    public override string path => "Metagame/UI/Widgets/InventoriesWidget";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("InventoriesWidget", parent, Wide, mostHeight: High);
        window.column.gap = 4;
        window.AddTitle("inventories/ID_LIST_TITLE");
        CustomScrollRect filters = window.content.AddStrip(6, "Filters").Taking(height: FilterSize + 20);
        // One button for each entry of slotIcons, in that order, so the filters follow the kit's
        // table.
        InventoryTypeFilterButton[] types =
        [
            .. InventoryKit.slotIcons.Select(pair =>
                AddFilter(filters.content, $"icon/{pair.Value}", (icon, news, chosen) => new InventoryTypeFilterButton
                    {
                        slot = pair.Key,
                        filterIcon = icon,
                        notificationIcon = news,
                        chosenMark = chosen,
                        disabledColor = off,
                    })
            ),
        ];
        filters.content.AddPlace("Gap", 18, FilterSize);
        InventoryRarityFilterButton[] rarities =
        [
            .. Enum.GetValues<InventoryRarity>()
                .Select(rarity =>
                    AddFilter(filters.content, InventoryKit.GetFrame(rarity), (icon, news, chosen) => new InventoryRarityFilterButton
                        {
                            rarity = rarity,
                            filterIcon = icon,
                            notificationIcon = news,
                            chosenMark = chosen,
                            disabledColor = off,
                        })
                ),
        ];
        CustomScrollRect list = window.content.AddCardList(panelSize, 8).Fitting(least: Words);
        Label nothing = list.transform.AddText(
            TextStyles.Message,
            "inventories/ID_NOTHING_LIKE_THAT",
            new(.5f),
            wraps: true,
            name: "Nothing"
        );
        nothing.rectangle.Stretch(60, 20, 60, 20);
        // Starts switched off, and the view receives it as its warning for an empty list.
        nothing.sceneObject.active = false;
        InventoriesView view = window.top.Add(
            new InventoriesView
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                noInventoriesWarning = nothing,
                inventoryPanelPrefab = AddPanel,
                inventoriesScrollRect = list,
                filtersScrollRect = filters,
                typeFilters = types,
                rarityFilters = rarities,
            }
        );
        window.AddClose(view.Close);
        return window.top;
    }

    /// <summary>
    /// Makes what both kinds of filter share and leaves the component to the callback, which gets
    /// the icon, the news mark and the chosen mark and adds its own slot or rarity.
    /// </summary>
    private static T AddFilter<T>(Transform parent, string picture, Func<Image, Image, SceneObject, T> make)
        where T : InventoryFilterButton
    {
        Button button = parent.AddIconButton("button/square", name: "Filter");
        Image icon = button.transform.AddPicture(picture, 32, 32, "Icon"),
            chosen = button.transform.AddIcon("tick", "/small", "Chosen");
        icon.rectangle.Pin(new(.5f), new(0, 2), new(32));
        chosen.rectangle.Pin(new(0, 0), new(-5, -3), new(22));
        T filter = button.sceneObject.Add(make(icon, AddNews(button.transform), chosen.sceneObject));
        button.clicked = filter.Click;
        return filter;
    }

    private static Image AddNews(Transform parent)
    {
        Label sign = parent.AddBadge("News", quiet: true);
        sign.text = "!";
        // AddBadge returns the label, so the picture is taken from its parent. Hiding that whole
        // object takes the sign away together with its background.
        return sign.transform.parent!.sceneObject.Get<Image>();
    }

    private static InventoryPanel AddPanel(Transform parent)
    {
        Button card = parent.AddCard(name: "Thing");
        card.sceneObject.Get<Column>().growsHigh = false;
        Row row = card.transform.AddRow(12, "Row").Free();
        row.rectangle.Stretch(10, 8, 12, 8);
        row.alignment = new(0, .5f);
        (Image icon, Image frame) = row.transform.AddInventoryPicture(PictureSize);
        Image news = AddNews(frame.transform);
        // The lines fit the card: 22 for the title, 24 for the summary, 44 for the lower part and
        // two gaps of 3 make 96, within the 118 - 8 - 8 = 102 that the margins leave.
        Column texts = row.transform.AddColumn(3, "Texts").Taking(share: 1);
        Row title = texts.transform.AddRow(6, "Title");
        title.rectangle.sizeDelta = new(100, 22);
        Label name = title.transform.AddText(TextStyles.RowTitle).Taking(share: 1);
        // The place is 22 high like the title row, though the avatar in it is 40, so the portrait
        // reaches past the row without making it taller. The panel gets this place as inUseLabel,
        // and switching it off hides the portrait too.
        SceneObject wearer = title.transform.AddPlace("Wearer", AvatarSize, 22).sceneObject;
        ImageMiniAvatarView avatar = wearer
            .transform.AddPlace("Avatar")
            .Pin(new(.5f, 1), new(0, 8), new(AvatarSize))
            .sceneObject.Add(new Image())
            .sceneObject.Add<ImageMiniAvatarView>();
        Label summary = texts.transform.AddText(TextStyles.Label, name: "Summary");
        summary.rectangle.sizeDelta = new(100, 24);
        // Info and buttons are both stretched over this place, so they would overlap if shown
        // together. Its 44 is exactly the info column: 20 for the numbers, a gap of 2 and 22 for
        // the copies.
        RectTransform lower = texts.transform.AddPlace("Lower", 100, 44);
        Column info = lower.AddColumn(2, "Info");
        info.rectangle.Stretch();
        Row numbers = info.transform.AddRow(8, "Numbers");
        numbers.rectangle.sizeDelta = new(100, 20);
        LocalizedText level = numbers.transform.AddText(TextStyles.Quiet, "inventories/ID_LEVEL_OF").Taking(share: 1).Get<LocalizedText>();
        Label price = numbers.transform.AddText(TextStyles.Quiet, align: new(1, .5f));
        Row copies = info.transform.AddRow(6, "Copies");
        copies.rectangle.sizeDelta = new(100, 22);
        Bar bar = copies.transform.AddBar("good").Taking(share: 1, height: 20);
        Image available = copies.transform.AddIcon("level up", "/small", "Available");
        Row buttons = lower.AddRow(8, "Buttons");
        buttons.rectangle.Stretch();
        Button equipt = AddAction(buttons.transform, "inventories/ID_PUT_ON"),
            about = AddAction(buttons.transform, "default/ID_INVENTORY_INFO"),
            upgrade = AddAction(buttons.transform, "default/ID_INVENTORY_INFO_UPGRADE");
        InventoryPanel panel = card.sceneObject.Add(
            new InventoryPanel
            {
                icon = icon,
                frame = frame,
                nameLabel = name,
                summary = summary,
                level = level,
                upgradeProgress = bar.AddBarText(),
                progressBar = bar,
                upgradePrice = price,
                upgradeAvailableIcon = available,
                upgradeInfoPanel = info.sceneObject,
                equiptButton = equipt,
                infoButton = about,
                upgradeButton = upgrade,
                notWatchedIcon = news,
                inUseLabel = wearer,
                heroAvatar = avatar,
            }
        );
        (card.clicked, card.countsDoubleAsOne) = (panel.Click, true);
        equipt.clicked = panel.OnEquiptButtonClicked;
        about.clicked = panel.OnInfoButtonClicked;
        // Shares the info button's handler, so pressing upgrade on a card takes the same path as
        // asking for details.
        upgrade.clicked = panel.OnInfoButtonClicked;
        return panel;
    }

    private static Button AddAction(Transform parent, string key)
    {
        Button button = parent.AddButton(ButtonKind.Second, key);
        Row content = button.sceneObject.Get<Row>();
        (content.leastSize, content.mostSize) = (new(100, 42), new(126, 42));
        return button;
    }
}
