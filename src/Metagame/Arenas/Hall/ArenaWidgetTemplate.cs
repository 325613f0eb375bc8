/*
 * Builds the scene objects of the arena's hall and wires them to an ArenaView. Build makes the
 * window with a strip of cards, puts the gladiators' card in it at once, and gives the view a
 * function that adds event cards later, when FillWith needs more of them. AddEvent and
 * AddGladiators both start from a Card, which holds the common parts, and add what differs: clock,
 * level, ribbon and price, or the time of rest. The texts and pictures of event cards stay open
 * here and are set by ArenaModePanel.SetInfo.
 */
using Viruzurive.Core.Pictures;

namespace Viruzurive.Metagame.Arenas.Hall;

internal sealed class ArenaWidgetTemplate : ViewTemplate<ArenaView>
{
    /// <summary>
    /// All sizes follow from these: the picture is 220 - 2 * 12 = 196 wide, and texts get 4 less,
    /// 192. A change of PictureHeight also moves the ribbon, name, line and description, but not
    /// the parts pinned to the bottom, so check that they still fit into Height.
    /// </summary>
    private const float Width = 220,
        Height = 446,
        Gap = 11,
        Inner = 12,
        PictureHeight = 150,
        TextWidth = Width - 2 * Inner - 4;

    public override string path => "Metagame/UI/Widgets/ArenaWidget";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("ArenaWidget", parent, CardBoard.LeastWidth, Height + KitWindow.Top + KitWindow.Edge);
        window.AddTitle("arena/ID_ARENA_TITLE");
        CustomScrollRect strip = window.AddCards(Gap, "Events").Taking(share: 1);
        // Declared before it is built, because the gladiators' click handler captures it. The
        // handler runs only on a click, when the variable has been set.
        ArenaView? view = null;
        view = window.top.Add(
            new ArenaView
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                addPanel = clicked => AddEvent(strip.content, clicked),
                gladiatorModePanel = AddGladiators(strip.content, () => view!.OnGladiatorPanelClick()),
            }
        );
        // Needs the finished view, so it can't move above its creation.
        window.AddClose(view.Close);
        return window.top;
    }

    /// <summary>
    /// Makes a card for any event. The view keeps it and fills it again with other events, so
    /// nothing that belongs to a single event may be set here.
    /// </summary>
    private static ArenaModePanel AddEvent(Transform strip, Action clicked)
    {
        Card card = new(strip, clicked);
        Image ribbon = card.Top.AddPicture("window/ribbon/ours", Width - 40, 38, "Started");
        // Measured from the card's top centre: -150 + 20 = -130 lays the ribbon over the lower
        // part of the picture. SetInfo shows it only for a started event.
        ribbon.rectangle.Pin(new(.5f, 1), new(0, -PictureHeight + 20), new(Width - 40, 38));
        ribbon.transform.AddText(TextStyles.OnWood, "arena/ID_EVENT_STARTED", new(.5f)).rectangle.Stretch(26, 4, 26, 2);

        Column clock = card.Top.AddColumn(0, "Clock");
        // The clock and the level below have the same place and size. SetInfo shows the level on a
        // locked event and the clock on others, so they don't cover each other; keep both
        // rectangles alike.
        clock.sceneObject.rectangle.Pin(new(.5f, 0), new(0, 58), new(TextWidth, 50));
        Label caption = clock.transform.AddText(TextStyles.Quiet, align: new(.5f), name: "Caption"),
            time = clock.transform.AddText(TextStyles.RowTitle, align: new(.5f), name: "Time");
        Label level = card.Top.AddText(TextStyles.RowTitle, "arena/ID_UNLOCK_LEVEL", new(.5f), wraps: true, name: "Level");
        level.rectangle.Pin(new(.5f, 0), new(0, 58), new(TextWidth, 50));

        Image slip = card.Top.AddPicture("hud/cost", name: "Price");
        slip.rectangle.Pin(new(.5f, 0), new(0, 18), new(112, 30));
        Row price = slip.sceneObject.Add(
            new Row
            {
                margins = new(10, 0),
                gap = 5,
                alignment = new(.5f),
                fillsAcross = false,
            }
        );
        return card.Top.sceneObject.Add(
            new ArenaModePanel
            {
                picture = card.Picture,
                nameLabel = card.Name,
                description = card.Description,
                clock = clock.sceneObject,
                timerText = caption,
                timer = time.sceneObject.Add(new TextTimerView()),
                unlockLevel = level,
                startedRibbon = ribbon.sceneObject,
                price = slip.sceneObject.Add(
                    new EntrancePrice
                    {
                        icon = price.transform.AddIcon("gold", "/small"),
                        amount = price.transform.AddText(TextStyles.OnWood, align: new(.5f)),
                    }
                ),
            }
        );
    }

    /// <summary>
    /// Picture and texts are set once, since this card stands for no event and gets no
    /// ArenaModeIntroInfo. Only the resting time changes, and GladiatorModePanel hides that block
    /// at zero.
    /// </summary>
    private static GladiatorModePanel AddGladiators(Transform place, Action clicked)
    {
        Card card = new(place, clicked);
        card.Picture.Lend(ArenaPictures.Gladiators);
        card.Name.Get<LocalizedText>().key = "arena/ID_GLADIATORS_TITLE";
        card.Description.Get<LocalizedText>().key = "arena/ID_GLADIATORS_PANEL";
        Column rest = card.Top.AddColumn(4, "Rest");
        rest.sceneObject.rectangle.Pin(new(.5f, 0), new(0, 22), new(TextWidth, 84));
        rest.alignment = new(.5f, 0);
        rest.transform.AddText(TextStyles.Quiet, "arena/ID_GLADIATOR_COOLDOWN", new(.5f), wraps: true);
        return card.Top.sceneObject.Add(
            new GladiatorModePanel
            {
                cooldown = rest.sceneObject,
                timer = rest.transform.AddText(TextStyles.RowTitle, align: new(.5f), name: "Time").sceneObject.Add(new TextTimerView()),
            }
        );
    }

    /// <summary>The parts that all cards have: a picture, a name, and a line that says what one does there.</summary>
    private sealed class Card
    {
        public Card(Transform parent, Action clicked)
        {
            Top = parent.AddPlace("Card", Width, Height);
            // The panel fills the whole card and carries the button, so a click anywhere on it
            // counts.
            Image panel = Top.AddSurface("window/panel", "Panel");
            panel.rectangle.Stretch();
            panel.sceneObject.AddClicking(new Button { image = panel, clicked = clicked }).ShowChosen(false);
            // Left without a picture; AddGladiators or SetInfo lends one.
            Picture = Top.AddPlace("Picture").sceneObject.Add<Image>();
            Picture.rectangle.Pin(new(.5f, 1), new(0, -Inner), new(Width - 2 * Inner, PictureHeight));
            Name = Top.AddText(TextStyles.RowTitle with { Size = 18 }, align: new(.5f), wraps: true, name: "Name");
            // From here down the offsets from the top are 176 for the name, 232 for the line and
            // 242 for the description, so the 50 high name ends at 226, just above the line.
            Name.rectangle.Pin(new(.5f, 1), new(0, -PictureHeight - 26), new(TextWidth, 50));
            Top.AddLine().rectangle.Pin(new(.5f, 1), new(0, -PictureHeight - 82), new(120, 2));
            Description = Top.AddText(TextStyles.Body with { Size = 15 }, align: new(.5f, 1), wraps: true, name: "Description");
            Description.rectangle.Pin(new(.5f, 1), new(0, -PictureHeight - 92), new(TextWidth, 84));
        }

        public RectTransform Top { get; }
        public Image Picture { get; }
        public Label Name { get; }
        public Label Description { get; }
    }
}
