/*
 * Builds the scene objects of the event window in code and hands the view references to those it
 * will fill or switch. Build works from top to bottom: title, picture and texts, the bar with its
 * stage marks, then the buttons. The view is made last, because it needs the objects built before
 * it. No event is known at this point, so pictures, amounts and goals stay empty here;
 * GameEventDetails later calls FillWith and then Open.
 */
namespace Viruzurive.Metagame.Events.Window;

/// <summary>
/// Builds the window of a game event: its picture at the left, its task at the right, and below them the bar with the rewards.
/// </summary>
internal sealed class GameEventDetailsTemplate : ViewTemplate<GameEventDetailsView>
{
    private const float Width = 720,
        StampWidth = 300,
        StampHeight = 190,
        MarksHeight = 78;
    /// <summary>
    /// The marks are made before any event is known, hence a fixed number for every event.
    /// </summary>
    private const int MostStages = 6;

    public override string path => "Metagame/UI/Dialogs/GameEventDetailsView";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("GameEventDetailsView", parent, Width);
        Label name = window.AddTitle();
        Row letter = window.content.AddRow(20, "Letter").Taking(height: StampHeight);
        GameEventIconView stamp = letter.transform.AddStamp(StampHeight).Taking(StampWidth, StampHeight);
        // The same height as the stamp beside it, so both halves of the row line up.
        Column text = letter.transform.AddColumn(10, "Text").Taking(height: StampHeight, share: 1);
        text.alignment = new(0, .5f);
        Label description = text.transform.AddText(TextStyles.Message, wraps: true, name: "Description");
        GameEventObjectsAmountItem held = AddHeld(text.transform);
        Row time = text.transform.AddRow(5, "Time").Taking(height: 26);
        time.alignment = new(0, .5f);
        time.transform.AddIcon("hourglass", "/small");
        time.transform.AddText(TextStyles.Quiet, "game_events/ID_ENDS_IN");
        Label left = time.transform.AddText(TextStyles.RowTitle, name: "Timer");
        // Both the time row and this label are built, since the template can't know whether the
        // event has ended; the view receives both.
        Label finished = text.transform.AddText(TextStyles.RowTitle, "game_events/ID_FINISHED", name: "Finished");

        // The height fits what stands in it: the bar's top edge is at 26, a mark starts 2 above it
        // and is 78 high, which makes 106 of the 108.
        RectTransform progress = window.content.AddPlace("Progress", 100, MarksHeight + 30);
        Bar bar = progress.AddBar("accept");
        // The anchors stretch the bar along the bottom of its place. The offsets leave 22 free at
        // the left and 40 at the right, and put it between 6 and 26, so it is 20 high.
        RectTransform place = bar.sceneObject.rectangle;
        (place.anchorMin, place.anchorMax, place.pivot) = (new(0, 0), new(1, 0), new(.5f, 0));
        (place.offsetMin, place.offsetMax) = (new(22, 6), new(-40, 26));
        // Children of the bar, so that their positions are measured along it. The array keeps the
        // order in which they were made.
        GameEventStageMark[] marks = [.. Enumerable.Range(0, MostStages).Select(_ => AddMark(bar.transform))];

        Transform buttons = window.AddButtons().transform;
        // The buttons need the view for their clicks, and the view needs the buttons as parts. The
        // lambdas capture this variable and read it only at a click, by which time it has been set
        // below.
        GameEventDetailsView? view = null;
        buttons
            .AddIconButton("button/square", "info", () => view!.InfoButtonClicked(), "Info")
            .Called("game_events/ID_GENERAL_INFO_HEADER")
            .Taking(KitButtons.Height, KitButtons.Height);
        buttons
            .AddIconButton("button/square", "city", () => view!.CompetitionTabClicked(), "Neighbours")
            .Called("game_events/ID_COMPETITION")
            .Taking(KitButtons.Height, KitButtons.Height);
        Button spend = buttons.AddButton(ButtonKind.Price, "game_events/ID_SPEND", () => view!.ExpensesButtonClicked(), "Spend");
        Button rewards = buttons.AddButton(ButtonKind.Second, "game_events/ID_REWARDS", () => view!.RewardsButtonClicked(), "Rewards");
        // Does the same as the Rewards button and differs in kind and text. They are separate
        // objects, and the view gets both.
        Button take = buttons.AddButton(ButtonKind.Main, "game_events/ID_TAKE_REWARDS", () => view!.RewardsButtonClicked(), "Take");
        // Some parts are still made inside this initializer: the timer on its label and the text
        // on the bar. The window starts hidden, so it can be filled before it is opened.
        view = window.top.Add(
            new GameEventDetailsView
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                nameLabel = name.Get<LocalizedText>(),
                header = stamp.Get<GameEventHeader>(),
                icon = stamp,
                descriptionLabel = description.Get<LocalizedText>(),
                objectsItem = held,
                timeTillEnd = time.sceneObject,
                timer = left.sceneObject.Add(new TextTimerView()),
                finishedLabel = finished.sceneObject,
                progressBar = progress.sceneObject,
                progressBarFill = bar.filling,
                progressLabel = bar.AddBarText(),
                stages = marks,
                spendButton = spend.sceneObject,
                spendLabel = spend.Label().Get<LocalizedText>(),
                rewardsButton = rewards.sceneObject,
                takeRewardsButton = take.sceneObject,
            }
        );
        // Must come after the view is made: view.Close is bound at once, unlike the lambdas above,
        // which look the view up later.
        window.AddClose(view.Close);
        return window.top;
    }

    /// <summary>
    /// Makes the row with an icon and an amount. The component sits on the row itself and keeps
    /// references to both, so the view needs only this one.
    /// </summary>
    private static GameEventObjectsAmountItem AddHeld(Transform text)
    {
        Row held = text.AddRow(10, "Held").Taking(height: 56);
        held.alignment = new(0, .5f);
        held.sceneObject.Add<TouchArea>();
        Image icon = held.transform.AddPlace("Icon", 54, 54).sceneObject.Add<Image>();
        Label amount = held.transform.AddText(TextStyles.Heading with { Size = 30 }, name: "Amount");
        return held.sceneObject.Add(new GameEventObjectsAmountItem { icon = icon, amountLabel = amount });
    }

    /// <summary>
    /// Makes one stage's mark: the icon at the top with glow, amount and tick around it, and the
    /// goal at the foot.
    /// </summary>
    private static GameEventStageMark AddMark(Transform bar)
    {
        const float Size = 56;
        // The mark is held by the middle of its lower edge and anchored to the bar's top left
        // corner. All marks start at that same spot; changing x alone moves one along the bar.
        RectTransform mark = bar.AddPlace("Stage", Size, MarksHeight);
        (mark.anchorMin, mark.anchorMax, mark.pivot) = (new(0, 1), new(0, 1), new(.5f, 0));
        mark.anchoredPosition = new(0, 2);
        Image glow = mark.AddPicture("mark/glow", name: "Ready");
        // 56 + 34 makes the glow 90 wide, so it shows 17 beyond the icon on either side.
        glow.rectangle.Pin(new(.5f, 1), new(0, 14), new(Size + 34));
        Image icon = mark.AddPlace("Icon").sceneObject.Add<Image>();
        icon.rectangle.Pin(new(.5f, 1), Vector2.Zero, new(Size));
        Label amount = mark.AddText(TextStyles.OnPicture with { Size = 16 }, align: new(1, 0), name: "Amount");
        // -56 + 16 is -40, which puts the amount near the icon's lower edge, and the 6 lets it
        // stick out at the right.
        amount.rectangle.Pin(new(1, 1), new(6, -Size + 16), new(90, 20));
        Image check = mark.AddIcon("tick", name: "Taken");
        check.rectangle.Pin(new(.5f, 1), new(0, -12), new(34));
        Label goal = mark.AddText(TextStyles.Quiet, align: new(.5f), name: "Goal");
        // Below the icon 78 - 56 = 22 remain, enough for this text's height of 18. A larger Size
        // needs a larger MarksHeight too.
        goal.rectangle.Pin(new(.5f, 0), Vector2.Zero, new(70, 18));
        return mark.sceneObject.Add(
            new GameEventStageMark
            {
                icon = icon,
                amount = amount,
                goal = goal,
                ready = glow.sceneObject,
                taken = check.sceneObject,
            }
        );
    }
}
