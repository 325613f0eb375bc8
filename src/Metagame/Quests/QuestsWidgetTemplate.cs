/*
 * Builds the quests' dialog in code: a window with a scrolling strip that has one card for each
 * entry of Places. Build makes the window and the dialog, AddItem makes a card, and AddWaitingPart
 * and AddReward make pieces of it. A card has an active and a waiting part, stretched over the
 * same area, and its QuestItem holds both along with the texts, buttons and rewards. Positions are
 * fixed numbers that depend on Width, Height and one another, so a changed size has to be followed
 * through the whole card.
 */
using Viruzurive.Core.Windows.Texts;

namespace Viruzurive.Metagame.Quests;

/// <summary>Five notices beside each other: the long road, the rare one, and today's. Where the screen is narrow, they scroll.</summary>
internal sealed class QuestsWidgetTemplate : ViewTemplate<QuestsDialog>
{
    private const float Width = 220,
        Height = 446,
        Gap = 11,
        Inner = 12,
        PictureHeight = 140;

    /// <summary>The title of each notice, from left to right, with the frame of its reward.</summary>
    public static readonly (string Key, string Frame)[] Places =
    [
        ("quests/ID_KIND_LONG", "legendary"),
        ("quests/ID_KIND_RARE", "epic"),
        ("quests/ID_KIND_DAY", "rare"),
        ("quests/ID_KIND_DAY", "rare"),
        ("quests/ID_KIND_DAY", "rare"),
    ];

    /// <summary>
    /// The same text as the location in QuestsComponentsLocator, so the two have to change
    /// together.
    /// </summary>
    public override string path => "Metagame/UI/Widgets/QuestsWidget";

    protected override SceneObject Build(Transform? parent)
    {
        // The window's own top and edge are added to the card height, so that 446 is left for the
        // cards.
        KitWindow window = new("QuestsWidget", parent, CardBoard.LeastWidth, height: Height + KitWindow.Top + KitWindow.Edge);
        window.AddTitle("quests/ID_TITLE");
        // Five cards of 220 and four gaps of 11 come to 1144 across; a narrower strip has to
        // scroll.
        CustomScrollRect strip = window.AddCards(Gap, "Quests").Taking(share: 1);
        QuestsDialog dialog = window.top.Add(
            new QuestsDialog
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                items = [.. Places.Select(place => AddItem(strip.content, place.Key, place.Frame))],
                strip = strip,
            }
        );
        window.AddClose(dialog.Close);
        return window.top;
    }

    private static QuestItem AddItem(Transform strip, string kind, string frame)
    {
        RectTransform card = strip.AddPlace("Quest", Width, Height);
        RectTransform active = card.AddPlace("Active").Stretch();
        active.AddPicture("window/panel").rectangle.Stretch();
        // Added before the portrait and the texts, so it comes between the panel and them in the
        // order of children.
        Image done = active.AddPicture("window/panel/chosen", name: "Done");
        done.rectangle.Stretch();

        // The portrait that is returned sits inside another object, and it is this parent that
        // gets placed and holds the rewards.
        Transform picture = active.AddPortrait(frame, Width - 2 * Inner, PictureHeight, "Reward").transform.parent!;
        ((RectTransform)picture).Pin(new(.5f, 1), new(0, -Inner), new(Width - 2 * Inner, PictureHeight));
        Row rewards = picture.AddRow(10, "Rewards");
        rewards.sceneObject.rectangle.Stretch(8, 8, 8, 8);
        // Two rewards of 82 and the gap of 10 take 174 of the 180 left between margins of 8 in a
        // picture 196 wide.
        RewardItem first = AddReward(rewards),
            second = AddReward(rewards);

        // Counted down from the top edge, the picture ends at 12 + 140 = 152, the kind fills 158
        // to 178, the title 178 to 244, the line lies at 250 and the description fills 260 to 364.
        // The time panel begins at 446 - 52 - 26 = 368, just below that.
        active.AddText(TextStyles.Quiet, kind, new(.5f), name: "Kind").rectangle.Pin(new(.5f, 1), new(0, -158), new(Width - 2 * Inner, 20));
        Label title = active.AddText(TextStyles.RowTitle with { Size = 18 }, align: new(.5f), wraps: true, name: "Title");
        title.rectangle.Pin(new(.5f, 1), new(0, -178), new(Width - 2 * Inner, 66));
        active.AddLine().rectangle.Pin(new(.5f, 1), new(0, -250), new(120, 2));
        Label description = active.AddText(TextStyles.Body with { Size = 15 }, align: new(.5f, 1), wraps: true, name: "Description");
        description.rectangle.Pin(new(.5f, 1), new(0, -260), new(Width - 2 * Inner - 4, 104));

        // Declared before the buttons, because their callbacks capture the variable; it is filled
        // at the end, when all the parts that QuestItem needs exist.
        QuestItem? item = null;
        Bar bar = active.AddBar("accept", name: "Progress");
        bar.sceneObject.rectangle.Pin(new(.5f, 0), new(0, 28), new(Width - 4 * Inner, 20));
        QuestProgressView progress = bar.sceneObject.Add(
            new QuestProgressView { progressText = bar.AddBarText(), progressBarCells = [bar.filling] }
        );
        // The button starts 14 above the lower edge and the progress bar fills 28 to 48, so
        // showing both at once would put one over the other.
        Button take = active.AddButton(ButtonKind.Main, "ui/ID_TAKE", () => item!.OnTakeRewardsButtonClicked());
        take.sceneObject.rectangle.Pin(new(.5f, 0), new(0, 14), new(150, KitButtons.Height));
        Button renew = active.AddIconButton("button/square", "refresh", () => item!.OnRenewButtonClicked(), "Renew");
        renew.sceneObject.rectangle.Pin(new(1, 1), new(-4, -4), new(40, 40));

        Image time = active.AddPicture("hud/cost", name: "Time left");
        time.rectangle.Pin(new(.5f, 0), new(0, 52), new(104, 26));
        Row left = time.sceneObject.Add(
            new Row
            {
                margins = new(10, 0),
                gap = 4,
                alignment = new(.5f),
                fillsAcross = false,
            }
        );
        left.transform.AddIcon("hourglass", "/small");
        Label hours = left.transform.AddText(TextStyles.OnWood, align: new(.5f));

        (RectTransform waiting, LocalizedText reason, ChangeableStringView timer) = AddWaitingPart(card);
        item = card.sceneObject.Add(
            new QuestItem
            {
                activePart = active.sceneObject,
                waitingPart = waiting.sceneObject,
                donePart = done.sceneObject,
                questTitle = title,
                questDescription = description,
                renewButton = renew.sceneObject,
                firstReward = first,
                secondReward = second,
                takeRewardsButton = take.sceneObject,
                progressView = progress,
                renewTimer = timer,
                durationPanel = time.sceneObject,
                duration = hours.sceneObject.Add(new UITextChangeableStringView()),
                lockReason = reason,
            }
        );
        return item;
    }

    private static (RectTransform Part, LocalizedText Reason, ChangeableStringView Timer) AddWaitingPart(Transform card)
    {
        RectTransform waiting = card.AddPlace("Waiting").Stretch();
        waiting.AddPicture("window/well").rectangle.Stretch();
        Column column = waiting.AddColumn(14, "Reason");
        column.alignment = new(.5f);
        column.margins = new(20, 0);
        column.sceneObject.rectangle.Stretch();
        RectTransform icon = column.transform.AddPlace("Icon", 46, 46);
        icon.AddIcon("hourglass", "/large").rectangle.Pin(new(.5f), Vector2.Zero, new(46));
        Label timer = column.transform.AddText(TextStyles.Heading, align: new(.5f), name: "Timer");
        Label reason = column.transform.AddText(TextStyles.Body, align: new(.5f), wraps: true);
        // The reason is added without a key; its LocalizedText is returned so that the item can
        // set the text later.
        return (waiting, reason.Get<LocalizedText>(), timer.sceneObject.Add(new UITextChangeableStringView()));
    }

    private static RewardItem AddReward(Row rewards)
    {
        RectTransform place = rewards.transform.AddPlace("Reward", 82, 118);
        place.sceneObject.Add<TouchArea>();
        Image icon = place.AddPlace("Icon").sceneObject.Add<Image>();
        // The icon takes the upper 80 of 118 and the amount lies from 6 to 34 above the lower
        // edge, which leaves 4 between them.
        icon.rectangle.Pin(new(.5f, 1), new(0, 0), new(80));
        Label amount = place.AddText(TextStyles.OnPicture with { Size = 22 }, align: new(.5f), name: "Amount");
        amount.rectangle.Pin(new(.5f, 0), new(0, 6), new(82, 28));
        return place.sceneObject.Add(
            new RewardItem
            {
                icon = icon,
                amount = amount,
                showAmountOfOne = false,
                tooltipAlign = new(.5f, 0),
                tooltipPivot = new(.5f, 1),
            }
        );
    }
}
