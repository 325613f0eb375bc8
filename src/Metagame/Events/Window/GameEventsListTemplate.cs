/*
 * Builds the events list window in code: a title, a strip for cards, a text for an empty list and
 * a close button. Build runs for the window and hands AddItem to the view as the function that
 * makes a card; no card is made here. AddItem lays out one card and connects its parts to a
 * GameEventShortInfoItem, with AddGoal for the progress part. Across and Place turn distances from
 * the top or bottom edge into anchors and offsets.
 */
namespace Viruzurive.Metagame.Events.Window;

internal sealed class GameEventsListTemplate : ViewTemplate<GameEventsListView>
{
    /// <summary>
    /// A folded card is 156 wide, which less the inner margin of 12 on both sides leaves 132 for
    /// the stamp. That equals StampHeight, so the stamp is square when folded; a change to one of
    /// these numbers affects the others.
    /// </summary>
    private const float Width = 250,
        FoldedWidth = 156,
        Height = 508,
        Gap = 12,
        Inner = 12,
        StampHeight = 132,
        TimeAboveButton = 110;

    public override string path => "Metagame/UI/Widgets/GameEventsListView";

    protected override SceneObject Build(Transform? parent)
    {
        // The frame's top and edge are added to the card height, so a whole card fits inside.
        KitWindow window = new("GameEventsListView", parent, CardBoard.LeastWidth, Height + KitWindow.Top + KitWindow.Edge);
        window.AddTitle("game_events/ID_TITLE");
        CustomScrollRect strip = window.AddCards(Gap, "Events").Taking(share: 1);
        Label empty = strip.transform.AddText(
            TextStyles.Message,
            "game_events/ID_GAME_EVENTS_LIST_EMPTY",
            new(.5f),
            wraps: true,
            name: "Empty"
        );
        empty.rectangle.Stretch(40, 0, 40, 0);
        GameEventsListView view = window.top.Add(
            new GameEventsListView
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                itemTemplate = AddItem,
                noEventsWarning = empty.sceneObject,
                strip = strip,
            }
        );
        // Comes after the view is made, since the button calls the view's Close.
        window.AddClose(view.Close);
        return window.top;
    }

    private static GameEventShortInfoItem AddItem(Transform strip)
    {
        RectTransform card = strip.AddPlace("Event", Width, Height);
        card.AddPicture("window/panel").rectangle.Stretch();
        Image ready = card.AddPicture("window/panel/chosen", name: "Ready");
        ready.rectangle.Stretch();
        Label name = card.AddText(TextStyles.RowTitle with { Size = 18 }, align: new(.5f), name: "Name");
        Across(name, top: 10, 28);
        GameEventIconView stamp = card.AddStamp(StampHeight);
        Across(stamp, top: 42, StampHeight);

        Column details = card.AddColumn(7, "Details");
        // Starts 8 below the stamp, at 42 + 132 + 8 = 182, and ends at 358. That leaves 150 of the
        // card's 508 for the time or progress part.
        Across(details, top: 42 + StampHeight + 8, 176);
        LocalizedText first = AddLine(details, TextStyles.Body with { Size = 15 }),
            second = AddLine(details, TextStyles.Body with { Size = 15 });
        details.transform.AddLine();
        LocalizedText third = AddLine(details, TextStyles.Quiet);

        // Declared early because the button callbacks below capture it, while the item itself can
        // be made only once its parts exist. It is assigned near the end, before any click can
        // come.
        GameEventShortInfoItem? item = null;
        Button fold = stamp
            .transform.AddIconButton("button/square", "scroll", () => item!.CloseEventDescription(), "Fold")
            .Called("game_events/ID_FOLD");
        Button unfold = stamp
            .transform.AddIconButton("button/square", "scroll", () => item!.ShowEventDescription(), "Unfold")
            .Called("game_events/ID_UNFOLD");
        // Both buttons take the same corner, as the item shows only one of them at a time.
        foreach (Button button in (Button[])[fold, unfold])
            button.sceneObject.rectangle.Pin(new(1, 1), new(4, 4), new(36));

        Row time = card.AddRow(5, "Time");
        (time.alignment, time.fillsAcross) = (new(.5f), false);
        // Lies in the lower part of the card, which is free while the started part is hidden. The
        // width is 250 - 2 * 12 = 226.
        time.sceneObject.rectangle.Pin(new(.5f, 0), new(0, TimeAboveButton / 2), new(Width - 2 * Inner, 24));
        time.transform.AddIcon("hourglass", "/small");
        time.transform.AddText(TextStyles.Quiet, "game_events/ID_STARTS_IN");
        Label left = time.transform.AddText(TextStyles.RowTitle with { Size = 15 }, name: "Timer");

        // Holds the text, the goal and the open button, so the item can switch all three with this
        // one object.
        RectTransform started = card.AddPlace("Started").Stretch();
        started
            .AddText(TextStyles.Quiet, "game_events/ID_STARTED", new(.5f))
            .rectangle.Pin(new(.5f, 0), new(0, TimeAboveButton), new(Width - 2 * Inner, 24));
        GameEventGoalView goal = AddGoal(started);
        Button open = started.AddButton(ButtonKind.Main, "game_events/ID_OPEN", () => item!.ShowEventDetailedInfo(), "Open");
        open.sceneObject.rectangle.Pin(new(.5f, 0), new(0, 12), new(140, KitButtons.Height));
        // The order of detailsLabels must stay first, second, third, because the item gives them
        // the event's three texts by position.
        item = card.sceneObject.Add(
            new GameEventShortInfoItem
            {
                header = stamp.Get<GameEventHeader>(),
                icon = stamp,
                nameLabel = name.Get<LocalizedText>(),
                detailsLabels = [first, second, third],
                detailsContainer = details.sceneObject,
                openDetailsButton = unfold.sceneObject,
                closeDetailsButton = fold.sceneObject,
                openWidth = Width,
                foldedWidth = FoldedWidth,
                started = started.sceneObject,
                goal = goal,
                ready = ready.sceneObject,
                timeTillStart = time.sceneObject,
                timer = left.sceneObject.Add(new TextTimerView()),
            }
        );
        return item;
    }

    private static GameEventGoalView AddGoal(RectTransform card)
    {
        const float Reward = 40;
        Bar bar = card.AddBar("accept", name: "Progress");
        // The right inset of 12 + 40 + 8 = 60 keeps room for the reward picture and a gap. On a
        // card 250 wide the bar is 250 - 14 - 60 = 176 wide.
        Place(bar.sceneObject.rectangle, left: Inner + 2, right: Inner + Reward + 8, bottom: 78, 20);
        Image reward = card.AddPlace("Reward").sceneObject.Add<Image>();
        reward.rectangle.Pin(new(1, 0), new(-Inner, 68), new(Reward));
        Label amount = reward.transform.AddText(TextStyles.OnPicture with { Size = 15 }, align: new(1, 0), name: "Amount");
        amount.rectangle.Pin(new(1, 0), new(2, -6), new(70, 20));
        // The view is put on the bar's own object, while the reward picture is a sibling of the
        // bar that it reaches by reference.
        return bar.sceneObject.Add(
            new GameEventGoalView
            {
                filling = bar.filling,
                text = bar.AddBarText(),
                reward = reward,
                amount = amount,
            }
        );
    }

    private static LocalizedText AddLine(Column details, TextStyle style) =>
        details.transform.AddText(style, align: new(.5f), wraps: true).Get<LocalizedText>();

    /// <summary>
    /// Stretches a part over the card's width, less the inner margin, at a fixed distance from the
    /// top. It therefore follows when the card folds.
    /// </summary>
    private static void Across(Component part, float top, float height)
    {
        // Offsets count upwards from the top edge and so are negative: top 42 and height 132 give
        // a Y from -174 to -42.
        RectTransform place = part.sceneObject.rectangle;
        (place.anchorMin, place.anchorMax, place.pivot) = (new(0, 1), new(1, 1), new(.5f, 1));
        (place.offsetMin, place.offsetMax) = (new(Inner, -top - height), new(-Inner, -top));
    }

    /// <summary>
    /// The counterpart for the bottom edge, where Y is positive. The right distance is an inset and
    /// is negated: left 14, right 60, bottom 78 and height 20 give offsets (14, 78) and (-60, 98).
    /// </summary>
    private static void Place(RectTransform place, float left, float right, float bottom, float height)
    {
        (place.anchorMin, place.anchorMax, place.pivot) = (new(0, 0), new(1, 0), new(.5f, 0));
        (place.offsetMin, place.offsetMax) = (new(left, bottom), new(-right, bottom + height));
    }
}
