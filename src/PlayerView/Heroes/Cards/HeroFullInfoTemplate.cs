/*
 * Builds the widget tree of a hero's full card and hands the finished parts to a HeroFullInfoView.
 * Build lays out a title and two halves: on the left the stage with figure, level, health and
 * moves above three traits, on the right the values, spells and equipment, with a row of buttons
 * below. The Add helpers each make one repeated part and return the component or label that is
 * filled later. The view takes its parts through required properties, so it is created after them,
 * and the clicks that call it are bound last. No hero is read here; that happens in the view's
 * FillWith.
 */
using Viruzurive.Art.Titles;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Core.Pictures;
using Viruzurive.Core.Windows.Touch;
using Viruzurive.Engine.Figures;
using Viruzurive.Engine.Frames;
using Viruzurive.PlayerView.Heroes.Portraits;

namespace Viruzurive.PlayerView.Heroes.Cards;

internal sealed class HeroFullInfoTemplate : ViewTemplate<HeroFullInfoView>
{
    /// <summary>
    /// The number of slot panels built for each card. The view switches off those a hero does not
    /// have, and a hero with more than five slots would show only the first five.
    /// </summary>
    private const int Slots = 5;
    private const float Wide = 900,
        High = 648,
        SlotSize = 64,
        StatHigh = 47,
        SpellHigh = 87;

    /// <summary>
    /// Shared by the row beside the badge and the slip inside it, so that both stay equally high.
    /// </summary>
    private const float LimitHigh = 54;

    /// <summary>How small a monument's name may become on its plate: some are long, and beside them stands the level.</summary>
    private const float LeastMonument = .6f;

    /// <summary>
    /// Names the icon for each kind of slot; AddSlot puts "icon/" in front, so Armor leads to
    /// "icon/mail". A kind that is missing here, such as None, gets no entry in the panel's
    /// dictionary.
    /// </summary>
    private static readonly Dictionary<InventorySlotId, string> hints = new()
    {
        [InventorySlotId.Hat] = "hat",
        [InventorySlotId.Armor] = "mail",
        [InventorySlotId.Weapon] = "weapon",
        [InventorySlotId.SecondWeapon] = "second weapon",
        [InventorySlotId.Amulet] = "amulet",
        [InventorySlotId.Belt] = "belt",
        [InventorySlotId.Ring] = "ring",
    };

    public override string path => "Metagame/UI/Dialogs/HeroFullInfoDialog";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("HeroFullInfoDialog", parent, Wide, High);
        window.column.gap = 14;
        Label name = window.AddTitle();
        Row halves = window.content.AddRow(22, "Halves").Taking(share: 1);
        halves.alignment = new(0, 1);

        // The left half is exactly as wide as the stage, and the right half takes the share that
        // remains.
        Column left = halves.transform.AddColumn(10, "Left").Taking(width: HeroStages.Width);
        left.alignment = new(.5f, 1);
        left.fillsAcross = false;
        Image stage = left
            .transform.AddPlace("Stage", HeroStages.Width, HeroStages.Height)
            .sceneObject.Add(new Image { blocksPointer = true });
        FigureImage figure = stage.transform.AddFigure();
        // Sits on the same object as the stage picture, so a touch anywhere on the stage counts as
        // a touch of the figure and changes its mood.
        TouchableView touch = stage.sceneObject.Add(new TouchableView { disabledDoubleClick = true });
        Label level = stage.transform.AddLevel();
        // AddLevel returns only the label, so the badge is found as its parent. This relies on the
        // label being a direct child of the object that carries the image.
        Image badge = level.transform.parent!.sceneObject.Get<Image>();
        Row limit = badge.transform.AddRow(0, "Limit");
        limit.alignment = new(0, .5f);
        limit.rectangle.Pin(new(1, .5f), Vector2.Zero, new(HeroStages.Width - 44, LimitHigh));
        // With the pivot on its left edge, the row starts at the badge's right edge and extends to
        // the right instead of lying across the badge.
        limit.rectangle.pivot = new(0, .5f);
        Label monument = AddLimit(limit.transform);
        // The panel sits on the badge but also holds the monument label, so one FillWith call in
        // the view covers the level and the reason why it rises no further.
        HeroLevelPanel levelPanel = badge.sceneObject.Add(new HeroLevelPanel { level = level, monument = monument });
        // The slip is reached as the monument label's parent, because AddLimit returns the label
        // alone. Both pictures catch the pointer themselves, although they lie over the stage.
        badge.blocksPointer = monument.transform.parent!.sceneObject.Get<Image>().blocksPointer = true;
        Row state = stage.transform.AddRow(8, "State");
        // The row is raised by 18, because the name below each pill hangs 10 lower than the pill's
        // own edge.
        state.rectangle.Pin(new(.5f, 0), new(0, 18), new(HeroStages.Width, 36));
        Label health = AddPill(state.transform, "health", "default/ID_HEALTH"),
            moves = AddPill(state.transform, "moves", "default/ID_MOVES");

        Row traits = left.transform.AddRow(0, "Traits");
        traits.rectangle.sizeDelta = new(HeroStages.Width, 52);
        // The order of the calls is the order on the card: role, kindred, race. The view fills
        // each panel by its property, so reordering here changes only the places.
        HeroTypePanel role = AddTrait(traits.transform),
            kindred = AddTrait(traits.transform),
            race = AddTrait(traits.transform);

        Column right = halves.transform.AddColumn(12, "Right").Taking(share: 1);
        Grid stats = right.transform.AddGrid(new(121, StatHigh), 8, "Stats");
        // Four cells of 121 with three gaps of 8 make 508, so the eight values fall into two rows
        // of four, 2 * 47 + 8 = 102 high. Another value or a wider cell needs these numbers
        // changed too.
        stats.rectangle.sizeDelta = new(508, 2 * StatHigh + 8);
        stats.Taking(height: 2 * StatHigh + 8);
        // The order of the calls decides the cells, while the order in which animations play is
        // kept separately in the view's Stats. Icon names and property names differ in places:
        // "might" belongs to power and "dexterity" to agility.
        StatLine life = AddStat(stats.transform, "vitality", "default/ID_VITALITY"),
            power = AddStat(stats.transform, "might", "default/ID_MIGHT"),
            luck = AddStat(stats.transform, "luck", "default/ID_LUCK"),
            armor = AddStat(stats.transform, "armor", "default/ID_ARMOR"),
            regeneration = AddStat(stats.transform, "regeneration", "default/ID_REGENERATION"),
            intelligence = AddStat(stats.transform, "intelligence", "default/ID_INTELLIGENCE"),
            agility = AddStat(stats.transform, "dexterity", "default/ID_DEXTERITY"),
            bonus = AddStat(stats.transform, "hero", "default/ID_KINDRED");
        // The view fills these panels by index from an array of three commands, so a fourth panel
        // would also need a fourth entry there. The middle one shows a hero's only spell.
        CommandPanel[] commands = [AddCommand(right.transform), AddCommand(right.transform), AddCommand(right.transform)];
        Row wear = right.transform.AddRow(14, "Equipment");
        wear.rectangle.sizeDelta = new(100, SlotSize);
        // A panel's position in this array is the slot number that the view reports in its events,
        // so the order has to match that of the hero's slots.
        InventorySlotPanel[] slots = [.. Enumerable.Range(0, Slots).Select(_ => AddSlot(wear.transform))];

        Transform buttons = window.AddButtons().transform;
        // The story button is not handed to the view, because it stays visible for every hero.
        // FillWith switches the other four on or off.
        Button story = buttons.AddButton(ButtonKind.Second, "default/ID_HERO_STORY"),
            skins = buttons.AddButton(ButtonKind.Second, "default/ID_HERO_SKINS"),
            reroll = buttons.AddButton(ButtonKind.Second, "default/ID_HERO_REROLL"),
            less = buttons.AddButton(ButtonKind.Second, "default/ID_HERO_LESS"),
            levelUp = buttons.AddButton(ButtonKind.Price, "default/ID_HERO_LEVEL_UP");

        // The card is built hidden and appears when Open is called. The lent picture and the lent
        // figure are added here to the stage and figure objects, so that the view can change what
        // they show with each hero.
        HeroFullInfoView view = window.top.Add(
            new HeroFullInfoView
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                heroName = name,
                stage = stage.sceneObject.Add<LentPicture>(),
                figure = figure.sceneObject.Add<LentFigure>(),
                levelPanel = levelPanel,
                healthPoints = health,
                movePoints = moves,
                power = power,
                life = life,
                luck = luck,
                intelligence = intelligence,
                regeneration = regeneration,
                agility = agility,
                armor = armor,
                kindredBonus = bonus,
                commands = commands,
                roleInfo = role,
                kindredInfo = kindred,
                raceInfo = race,
                inventoriesSlots = slots,
                shortInfoButton = less.sceneObject,
                skinsButton = skins.sceneObject,
                rerollButton = reroll.sceneObject,
                levelUpButton = levelUp.sceneObject,
            }
        );
        // Clicks go to the view's public methods, which raise events or act themselves; this
        // template keeps no state between them.
        touch.OnClicked += _ => view.FigureClicked();
        story.clicked = view.BiographyButtonClicked;
        skins.clicked = view.SelectSkinButtonClicked;
        reroll.clicked = view.RerollButtonClicked;
        less.clicked = view.LessButtonClicked;
        levelUp.clicked = view.LevelUpButtonClicked;
        window.AddClose(view.Close);
        return window.top;
    }

    /// <param name="key">The key of the number's name, which stands on the plate's lower edge.</param>
    private static Label AddPill(Transform parent, string icon, string key)
    {
        // The pill is the parent of the value's label, and the name is added beside that label.
        // Free takes the name out of the pill's row, which would otherwise place it next to the
        // number.
        Label value = AddPill(parent, icon),
            name = value.transform.parent!.AddText(TextStyles.OnBar, key, new(.5f), name: "Name").Free();
        // A text 18 high, lowered by 10, straddles the plate's edge, with 10 below it and 8 above.
        name.rectangle.Pin(new(.5f, 0), new(0, -10), new(96, 18));
        return value;
    }

    /// <summary>A slip that says why the hero rises no further, and which monument changes that.</summary>
    private static Label AddLimit(Transform parent)
    {
        Image slip = parent.AddSurface("window/tooltip", "Monument");
        // The slip is 8 narrower than the row that holds it: the stage's width less 52 against the
        // same width less 44.
        slip.rectangle.sizeDelta = new(HeroStages.Width - 52, LimitHigh);
        slip.sceneObject.Add(
            new Column
            {
                margins = new(12, 6),
                gap = 0,
                alignment = new(0, .5f),
            }
        );
        slip.transform.AddText(TextStyles.TooltipText, "default/ID_NO_HIGHER_WITHOUT", name: "Why");
        // The line above is fixed, while this label receives the monument's name from the level
        // panel. It has to remain a direct child of the slip, because Build finds the slip as its
        // parent.
        Label monument = slip.transform.AddText(TextStyles.TooltipTitle);
        monument.leastShare = LeastMonument;
        return monument;
    }

    /// <summary>
    /// Makes the plate with an icon and a number. The returned label must stay a direct child of
    /// the plate, because the other overload looks for the plate there to add a name.
    /// </summary>
    private static Label AddPill(Transform parent, string icon)
    {
        Image pill = parent.AddPicture("mark/money", 96, 36, icon);
        pill.sceneObject.Add(
            new Row
            {
                margins = new(4, 0, 14, 0),
                gap = 6,
                alignment = new(.5f),
                fillsAcross = false,
            }
        );
        pill.transform.AddIcon(icon);
        return pill.transform.AddText(TextStyles.Money);
    }

    private static HeroTypePanel AddTrait(Transform parent)
    {
        // A third of the stage's width, so the three traits together fill their row exactly.
        SceneObject made = parent.AddPlace("Trait", HeroStages.Width / 3, 52).sceneObject;
        // The place has no picture of its own, so the touch area is what lets it answer the
        // pointer and show its tooltip.
        made.Add<TouchArea>();
        Image icon = made.transform.AddIcon("hero");
        icon.rectangle.Pin(new(.5f, 1), Vector2.Zero, new(34));
        Label name = made.transform.AddText(TextStyles.Quiet, align: new(.5f));
        // Each name is 4 narrower than its trait, which keeps neighbouring names from touching.
        name.rectangle.Pin(new(.5f, 0), Vector2.Zero, new(HeroStages.Width / 3 - 4, 18));
        return made.Add(
            new HeroTypePanel
            {
                nameLabel = name,
                icon = icon,
                tooltipAlign = new(.5f, 1),
                tooltipPivot = new(.5f, 0),
                tooltipOffset = new(0, 6),
            }
        );
    }

    private static StatLine AddStat(Transform parent, string icon, string key)
    {
        Image row = parent.AddSurface("list/row", icon);
        row.sceneObject.Add(new Column { margins = new(10, 3), alignment = new(0, .5f) });
        // The title's 16 and the number's 24, with margins of 3 above and below, take 46 of
        // StatHigh's 47. A larger text here needs a higher cell.
        Label title = row.transform.AddText(TextStyles.Quiet with { Size = 13 }, key, name: "Name").Taking(height: 16);
        Row number = row.transform.AddRow(6, "Number").Taking(height: 24);
        number.alignment = new(0, .5f);
        number.transform.AddIcon(icon, "/small");
        Label value = number.transform.AddText(TextStyles.RowTitle).Taking(share: 1);
        // The key serves both as the title and as the tooltip's id. The tooltip's upper edge is
        // placed 6 below the cell; traits and slots do the opposite and open theirs upwards.
        return row.sceneObject.Add(
            new StatLine
            {
                title = title.Get<LocalizedText>(),
                value = value,
                tooltipId = key,
                tooltipAlign = new(.5f, 0),
                tooltipPivot = new(.5f, 1),
                tooltipOffset = new(0, -6),
            }
        );
    }

    private static CommandPanel AddCommand(Transform parent)
    {
        Row row = parent.AddListRow(SpellHigh, "Spell");
        Image icon = row.transform.AddPlace("Icon", 58, 58).sceneObject.Add(new Image { blocksPointer = true });
        // The tooltip belongs to the icon alone, not to the whole spell row, so it is added to the
        // object whose image catches the pointer.
        ImageCommandIconWithTooltip tip = icon.sceneObject.Add(
            new ImageCommandIconWithTooltip
            {
                tooltipAlign = new(.5f, 0),
                tooltipPivot = new(.5f, 1),
                tooltipOffset = new(0, -6),
            }
        );
        Column texts = row.transform.AddColumn(1, "Texts").Taking(share: 1);
        texts.alignment = new(0, .5f);
        Row title = texts.transform.AddRow(8, "Title");
        title.rectangle.sizeDelta = new(100, 20);
        // The name takes the share that remains and so pushes the price to the right end of the
        // line.
        Label name = title.transform.AddText(TextStyles.RowTitle).Taking(share: 1),
            price = title.transform.AddText(TextStyles.Label, align: new(1, .5f));
        // The description may wrap, but the row's height is fixed at SpellHigh, so longer texts
        // have to fit beneath the title within those 87.
        Label description = texts.transform.AddText(TextStyles.Quiet, wraps: true);
        return row.sceneObject.Add(
            new CommandPanel
            {
                icon = tip,
                nameLabel = name,
                priceLabel = price,
                description = description,
            }
        );
    }

    private static InventorySlotPanel AddSlot(Transform parent)
    {
        Image frame = parent.AddPicture("list/icon well/big", name: "Slot");
        frame.blocksPointer = true;
        // The three pictures share the frame's centre and are handed to the panel separately, as
        // typeIcon, icon and lockImage, so each can be shown or hidden without the others.
        Image hint = AddInside(frame.transform, "hat", 34),
            thing = AddInside(frame.transform, "hat", 50),
            shut = AddInside(frame.transform, "lock", 34);
        // The pale hint tells an empty place from a thing that is really worn.
        hint.alpha = .45f;
        Image mark = frame.transform.AddIcon("plus", "/small", "Available");
        mark.rectangle.Pin(new(1, 1), new(6, 6), new(22));
        Button remove = frame.transform.AddIconButton("button/close", name: "Remove"),
            info = frame.transform.AddCornerButton("info", "Info");
        // What improves a thing comes up where the mark has invited the player to click, never what takes the thing off.
        info.sceneObject.rectangle.Pin(new(1, 1), new(10, 10), new(30));
        remove.transform.sceneObject.rectangle.Pin(new(0, 1), new(-10, 10), new(30));
        World world = frame.world;
        // A panel learns its kind of slot only when it is filled, so each one gets the pictures
        // for all seven kinds. The frame's present sprite is kept as defaultFrame, so that the
        // panel can return to it after showing another. The two button handlers are bound after
        // this, because they are methods of the panel, which itself needs both buttons.
        InventorySlotPanel slot = frame.sceneObject.Add(
            new InventorySlotPanel
            {
                lockImage = shut,
                icon = thing,
                removeButton = remove,
                infoButton = info,
                availableIcon = mark,
                typeIcon = hint,
                frame = frame,
                defaultFrame = frame.sprite,
                infoSign = world.Picture("icon/info"),
                upgradeSign = world.Picture("button/plus"),
                typeHintIcons = hints.ToDictionary(pair => pair.Key, pair => world.Picture($"icon/{pair.Value}")),
                tooltipAlign = new(.5f, 1),
                tooltipPivot = new(.5f, 0),
                tooltipOffset = new(0, 6),
            }
        );
        (remove.clicked, info.clicked) = (slot.OnRemoveInventoryButtonClicked, slot.OnInfoButtonClicked);
        return slot;
    }

    private static Image AddInside(Transform frame, string icon, float size)
    {
        Image image = frame.AddIcon(icon);
        image.rectangle.Pin(new(.5f), Vector2.Zero, new(size));
        return image;
    }
}
