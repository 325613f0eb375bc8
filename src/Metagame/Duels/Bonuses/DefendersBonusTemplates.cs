/*
 * Builds the object trees of two windows: the grid of all bonuses and the dialog of a single one.
 * Each Build lays out the parts, adds the view to the window's top object with references to them,
 * and only then connects the buttons, since their handlers belong to the view. Texts and
 * visibility are mostly left to the views, which set them when filled. The cards of the grid are
 * not made in Build: DefendersBonusView calls AddItem once for each bonus.
 */
using Viruzurive.PlayerView.Money;

namespace Viruzurive.Metagame.Duels.Bonuses;

/// <summary>Builds the window of all bonuses, four in a line.</summary>
internal sealed class DefendersBonusTemplate : ViewTemplate<DefendersBonusView>
{
    /// <summary>
    /// Four cards and three gaps of 16 take 4 * 166 + 3 * 16 = 712 and fit into 800; a fifth card
    /// would need 894. Change these numbers together, or the cards no longer stand four in a line.
    /// </summary>
    private const float Wide = 800,
        CardWide = 166,
        CardHigh = 146;

    public override string path => "Metagame/UI/Widgets/PvpDefendersBonusesWidget";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("PvpDefendersBonusesWidget", parent, Wide);
        window.AddTitle("pvp/ID_BONUSES_TITLE");
        Grid grid = window.content.AddGrid(new(CardWide, CardHigh), 16, "Bonuses");
        // The number of cards is known only once the view is filled, so the height has to follow
        // the content.
        grid.growsHigh = true;
        Button select = window.AddButtons().transform.AddButton(ButtonKind.Main, "pvp/ID_BONUSES_SELECT", name: "Select");
        // Has to start hidden, because the view only ever switches it on, when it meets a bonus in
        // use.
        select.sceneObject.active = false;
        DefendersBonusView view = window.top.Add(
            new DefendersBonusView
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                bonusesItemsContainer = grid.transform,
                defendersBonusItemPrefab = AddItem,
                selectButton = select.sceneObject,
            }
        );
        // The choice already took effect with the click on a card, so this button has nothing to
        // do but close.
        select.clicked = view.Close;
        window.AddClose(view.Close);
        return window.top;
    }

    /// <summary>
    /// Makes an empty card; the item's FillWith brings in the texts, icons and states. The chosen
    /// picture must stay a direct child of the card, since DefendersBonusItem enlarges the parent
    /// of its selection. The tick lies inside that picture and so appears and vanishes with it.
    /// </summary>
    private static DefendersBonusItem AddItem(Transform grid)
    {
        Image card = grid.AddSurface("window/panel", "Bonus"),
            chosen = card.transform.AddPicture("window/panel/chosen", name: "Chosen"),
            tick = chosen.transform.AddIcon("tick", "/small");
        chosen.rectangle.Stretch();
        tick.rectangle.Pin(new(1, 1), new(-8, -8), new(24));
        DefendersBonusSign sign = card.transform.AddBonusSign();
        sign.sceneObject.rectangle.Pin(new(.5f, 1), new(0, -12), new(DefendersBonusSigns.Size));
        Image locked = card.transform.AddIcon("lock", "/small", "Locked");
        locked.rectangle.Pin(new(1, 1), new(-8, -8), locked.rectangle.sizeDelta);
        // Both labels cover the same area. The item shows the plain one below level 1 and the
        // other from level 1 on.
        Label name = AddName(""),
            nameWithLevel = AddName("pvp/ID_BONUS_WITH_LEVEL");
        card.sceneObject.Add<Button>().image = null;
        return card.sceneObject.Add(
            new DefendersBonusItem
            {
                sign = sign,
                nameLabel = name,
                nameWithLevelLabel = nameWithLevel.Get<LocalizedText>(),
                selection = chosen.sceneObject,
                locked = locked.sceneObject,
                selectedScale = 1.08f, // more would cover its neighbours
                tooltipAlign = new(.5f, 0),
                tooltipPivot = new(.5f, 1),
                tooltipOffset = new(0, -6),
            }
        );

        Label AddName(string key)
        {
            Label label = card.transform.AddText(TextStyles.Label with { Size = 14.5f }, key, new(.5f), wraps: true, name: "Name");
            // Keeps the text below the sign: the top inset is the sign's offset 12, its size 76
            // and a gap of 10, so 98. Of the card's 146 that leaves 40 for the name, after 8 at
            // the bottom. Moving the sign means changing the 12 here too.
            label.rectangle.Stretch(10, 8, 10, 12 + DefendersBonusSigns.Size + 10);
            return label;
        }
    }
}

internal sealed class DefendersBonusInfoTemplate : ViewTemplate<DefendersBonusInfoView>
{
    /// <summary>
    /// The number of currency slots in the dialog. A price in more currencies than this would be
    /// shown only in part.
    /// </summary>
    private const int Currencies = 3;
    private const float Wide = 560;

    public override string path => "Metagame/UI/Dialogs/PvpDefendersBonusInfoDialog";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("PvpDefendersBonusInfoDialog", parent, Wide);
        window.column.gap = 12;
        Row head = window.content.AddRow(20, "Head").Taking(height: 84);
        head.alignment = new(0, .5f);
        DefendersBonusSign sign = head.transform.AddBonusSign().Taking(width: DefendersBonusSigns.Size, height: DefendersBonusSigns.Size);
        Column about = head.transform.AddColumn(4, "About").Taking(height: 84, share: 1);
        about.alignment = new(0, .5f);
        Label name = about.transform.AddText(TextStyles.Heading, name: "Name"),
            nameWithLevel = about.transform.AddText(TextStyles.Heading, "pvp/ID_BONUS_WITH_LEVEL", name: "NameWithLevel"),
            description = about.transform.AddText(TextStyles.Body, wraps: true, name: "Description");
        window.content.AddLine();
        // All of these lines are built, and the view picks among them at each filling. At most one
        // of the first three is visible at a time, while the rank line depends only on the rank.
        Label notYet = window.content.AddText(TextStyles.Body, "pvp/ID_BONUS_NOT_YET", new(.5f), name: "NotYet"),
            next = window.content.AddText(TextStyles.Label, "pvp/ID_BONUS_NEXT_LEVEL", new(.5f), name: "Next"),
            best = window.content.AddText(TextStyles.Body, "pvp/ID_BONUS_COMPLETED", new(.5f), name: "Best"),
            rank = window.content.AddText(TextStyles.Label, "pvp/ID_BONUS_RANK_LIMIT", new(.5f), name: "Rank");
        Row price = window.content.AddRow(18, "Price").Taking(height: 36);
        // The items must be direct children of the price row, because the view hides the row
        // through the parent of the first item.
        CurrencyItem[] items = [.. Enumerable.Range(0, Currencies).Select(_ => AddCurrency(price.transform))];
        Label days = window.content.AddText(TextStyles.Quiet, "pvp/ID_BONUS_DAYS", new(.5f), name: "Days");
        // The unlock text is only the start; the view swaps the key once the bonus is owned.
        Button upgrade = window
            .AddButtons()
            .transform.AddButton(ButtonKind.Main, "pvp/ID_BONUS_UNLOCK", name: DefendersBonusInfoView.UpgradeName);
        // A hasty double click counts as one click, so it does not ask for two levels.
        upgrade.countsDoubleAsOne = true;
        DefendersBonusInfoView view = window.top.Add(
            new DefendersBonusInfoView
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                sign = sign,
                nameLabel = name,
                nameWithLevelLabel = nameWithLevel.Get<LocalizedText>(),
                descriptionLabel = description,
                nextLevelLabel = next.Get<LocalizedText>(),
                unlockBonusLabel = notYet.sceneObject,
                rankLimitLabel = rank.Get<LocalizedText>(),
                upgradeCompletedLabel = best.sceneObject,
                upgradeButton = upgrade,
                buttonLabel = upgrade.Label().Get<LocalizedText>(),
                daysLabel = days.Get<LocalizedText>(),
                currencyItems = items,
            }
        );
        upgrade.clicked = view.UpgradeButtonClicked;
        // Renamed to the constant that the view publishes, so that the button can be found by it.
        window.AddClose(view.Close).sceneObject.name = DefendersBonusInfoView.CloseName;
        return window.top;
    }

    private static CurrencyItem AddCurrency(Transform price)
    {
        Row row = price.AddRow(6, "Currency").Taking(height: 34);
        // The width follows the amount, so long numbers get the room they need.
        row.growsWide = true;
        Image icon = row.transform.AddPlace("Icon", 30, 30).sceneObject.Add<Image>().Taking(30, 30);
        Label amount = row.transform.AddText(TextStyles.RowTitle with { Size = 20 }, name: "Amount");
        return row.sceneObject.Add(new CurrencyItem { icon = icon, amount = amount });
    }
}
