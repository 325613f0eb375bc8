/*
 * Builds the spell book's window in code: title, tabs, card list and the bar of gathered elements.
 * Build makes the parts first and then hands them to a SpellBookView, which does the work from
 * there on. The view also gets MakeCard as its factory and calls it whenever it has more spells
 * than cards. Labels and icons are passed on by their place in an array, so the order of the
 * element names in AddGathered and MakeCard has to match the indexes where they are used.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.BattleView.Touch;

namespace Viruzurive.PlayerView.SpellBook;

internal sealed class SpellBookViewTemplate : ViewTemplate<SpellBookView>
{
    private const float Width = 800,
        Height = 596,
        GatheredHeight = 66;
    /// <summary>
    /// Sets both the size of the icon and the place of the cost below it, so the two move together.
    /// </summary>
    private const float IconSize = Viruzurive.Art.Spells.SpellBook.PageSize;

    /// <summary>
    /// Used for the cells of the list, for the card itself and for the least height of the list,
    /// which leaves room for one whole row.
    /// </summary>
    private static readonly Vector2 cardSize = new(162, 206);
    private static readonly TextStyle price = TextStyles.OnWood with { Size = 14 };
    /// <summary>
    /// The order here is the order of the tabs. The keys are those of the tabs' texts.
    /// </summary>
    private static readonly (SpellSrc.SpellType Type, string Key)[] kinds =
    [
        (SpellSrc.SpellType.BOOK_ANY, "spellbook/ID_ALL"),
        (SpellSrc.SpellType.BOOK_AIR, "spellbook/sb_spell_type_air"),
        (SpellSrc.SpellType.BOOK_FIRE, "spellbook/sb_spell_type_fire"),
        (SpellSrc.SpellType.BOOK_EARTH, "spellbook/sb_spell_type_earth"),
        (SpellSrc.SpellType.BOOK_WATER, "spellbook/sb_spell_type_water"),
        (SpellSrc.SpellType.BOOK_DEATH, "spellbook/sb_spell_type_death"),
    ];

    public override string path => "Metagame/UI/Widgets/SpellBookWidget";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("SpellBookWidget", parent, Width, mostHeight: Height);
        window.AddTitle("spellbook/ID_TITLE");
        window.column.margins = window.column.margins with { Top = 104, Bottom = 44 };
        window.column.gap = 10;
        CustomScrollRect list = window.content.AddCardList(cardSize).Fitting(least: cardSize.Y);

        // In the order fire, air, earth, water, which the indexes given to the view below rely on.
        Label[] numbers = AddGathered(window.content);

        Row tabs = window.content.AddRow(2, "Tabs").Free();
        // The row is free of the column's layout and pinned to the window's upper left corner. Its
        // width of 800 - 100 = 700 leaves 50 on each side.
        tabs.rectangle.Pin(new(0, 1), new(50, -64), new(Width - 100, 42));
        tabs.alignment = new(0, 0);
        ToggleGroup group = new();
        // The tabs need a callback to the view, but the view needs the finished tabs. The
        // callbacks therefore capture this variable, and a call that comes before it is assigned
        // does nothing. The tab for all spells starts as selected, which agrees with the view's
        // first activeTab.
        SpellBookView? view = null;
        SpellBookView.Pair[] pairs =
        [
            .. kinds.Select(kind => new SpellBookView.Pair(
                kind.Type,
                tabs.transform.AddTab(kind.Key, group, () => view?.OnTabChanged(), kind.Type == SpellSrc.SpellType.BOOK_ANY)
            )),
        ];
        view = window.top.Add(
            new SpellBookView
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                spellTemplete = MakeCard,
                spellsRoot = list.content,
                tabs = pairs,
                fireText = numbers[0],
                windText = numbers[1],
                earthText = numbers[2],
                waterText = numbers[3],
            }
        );
        window.AddClose(view.Close);
        return window.top;
    }

    /// <summary>
    /// Adds the elements that the book has gathered. They aren't those of the hero below the window, so they have a frame and a name.
    /// </summary>
    private static Label[] AddGathered(Transform content)
    {
        Image board = content.AddSurface("window/bar", "Gathered");
        board.rectangle.sizeDelta = new(100, GatheredHeight);
        Row row = board.sceneObject.Add(
            new Row
            {
                margins = new(16, 8),
                gap = 14,
                alignment = new(0, .5f),
                fillsAcross = false,
            }
        );
        row.transform.AddIcon("spellbook", "/large");
        // The words take the width that the icon and the counters leave over.
        Column words = row.transform.AddColumn(2, "Words").Taking(width: 1, share: 1);
        words.growsHigh = true;
        words.transform.AddText(TextStyles.Money, "spellbook/sb_gathered");
        words.transform.AddText(
            TextStyles.OnWood with
            {
                Face = Viruzurive.Engine.Text.Face.Body,
                Size = 14,
            },
            "spellbook/sb_gathered_how",
            wraps: true
        );
        // A change of this order has to be repeated in Build, where the labels are picked by
        // index.
        return [.. ((string[])["fire", "air", "earth", "water"]).Select(element => AddElement(row.transform, element))];
    }

    private static Label AddElement(Transform row, string element)
    {
        // The element's name serves as the name of the row and of its icon.
        Row counter = row.AddRow(5, element);
        counter.rectangle.sizeDelta = new(64, 34);
        counter.transform.AddIcon(element);
        return counter.transform.AddText(TextStyles.Money with { Size = 20 });
    }

    /// <summary>
    /// Makes a card without a spell. It shows nothing useful until SpellBookView calls InitWith on
    /// it.
    /// </summary>
    private static SpellBookSpellView MakeCard(Transform cards) =>
        Assembly
            .Run(() =>
            {
                Image card = cards.AddSurface("window/panel", "Spell");
                card.rectangle.sizeDelta = cardSize;
                Image icon = card.transform.AddPlace("Icon").Pin(new(.5f, 1), new(0, -10), new(IconSize)).sceneObject.Add<Image>();
                // The cover lies on the icon alone, so the title and the cost of a spell that
                // can't be used stay clear to read.
                Image cover = icon.transform.AddPicture("hud/spell/dim/large", name: "DisableCover");
                cover.rectangle.Stretch();
                cover.alpha = .55f;
                Label title = card.transform.AddText(TextStyles.RowTitle, align: new(.5f), wraps: true, name: "Title");
                // The width is 162 - 16 = 146, which leaves 8 on each side.
                title.rectangle.Pin(new(.5f, 0), new(0, 8), new(cardSize.X - 16, 44));
                Image pill = card.transform.AddPicture("hud/cost", 58, 20, "Cost");
                // The icon ends at 10 + IconSize from the top and the cost begins 14 higher, so 14
                // of its 24 lie over the icon and 10 below it.
                pill.rectangle.Pin(new(.5f, 1), new(0, -10 - IconSize + 14), new(58, 24));
                pill.sceneObject.Add(
                    new Row
                    {
                        margins = new(7, 0),
                        gap = 2,
                        alignment = new(.5f),
                        fillsAcross = false,
                    }
                );
                // This order, air, earth, fire, water, differs from that in AddGathered, and the
                // indexes below follow it. All four icons are made, but the card's ShowCost leaves
                // just one of them active.
                Image[] elements =
                [
                    .. ((string[])["air", "earth", "fire", "water"]).Select(element => pill.transform.AddIcon(element, "/small")),
                ];
                foreach (Image element in elements)
                    element.rectangle.sizeDelta = new(17);
                Label count = pill.transform.AddText(price, align: new(.5f));
                Image upgrade = card.transform.AddIcon("level up", name: "UpgradeCover");
                upgrade.rectangle.Pin(Vector2.One, new(-6, -6), new(34));
                // The trigger needs holdEnabled because the card shows its tooltip on a hold,
                // while the tap stays free for choosing the spell.
                return card
                    .sceneObject.Add(
                        new SpellBookSpellView
                        {
                            title = title,
                            countText = count,
                            windIcon = elements[0],
                            earthIcon = elements[1],
                            fireIcon = elements[2],
                            waterIcon = elements[3],
                            icon = icon,
                            disableCover = cover.sceneObject,
                            upgradeCover = upgrade.sceneObject,
                            button = card.sceneObject.Add<Button>(),
                            buttonTrigger = card.sceneObject.Add(new InputTrigger { holdEnabled = true }),
                        }
                    )
                    .sceneObject;
            })
            .Get<SpellBookSpellView>();
}
