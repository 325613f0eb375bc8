/*
 * Builds the window of the week's gifts in code and returns its top object. Build sets up the
 * frame, the day panels and the button that takes the gift, then the view that holds the panels.
 * AddDay lays out one day at a given place and size and hands its parts to a DailyBonusPanel;
 * AddBack makes each of the backgrounds that a day can have. Places are measured from the top left
 * corner of the week, so the second row has a negative y.
 */
using Viruzurive.Core.Windows.Elements;

namespace Viruzurive.PlayerView.Gifts.DailyBonus;

/// <summary>The window of the week's gifts: six days in two rows, and the seventh beside them, as high as both.</summary>
internal sealed class DailyBonusWidgetTemplate : ViewTemplate<DailyBonusView>
{
    /// <summary>
    /// A small day is 176 by 190. Three columns with their gaps and the last day take 3 * (176 +
    /// 10) + 224 = 782, and two rows with the gap between them take 2 * 190 + 10 = 390.
    /// </summary>
    private const float Width = 176,
        Height = 190,
        Gap = 10,
        Last = 224;
    private const int InLine = 3;

    public override string path => "Metagame/UI/Widgets/DailyBonusWidget";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("DailyBonusWidget", parent, width: 2 * KitWindow.Edge + InLine * (Width + Gap) + Last);
        window.AddTitle("dailybonus/ID_TITLE");
        RectTransform week = window.content.AddPlace("Week", 100, 2 * Height + Gap);
        week.sceneObject.Add(new LayoutItem { height = 2 * Height + Gap });
        // The place in the array is the day's index in the week, so the large day has to come
        // last. Index 4 falls in column 4 % 3 = 1 and row 4 / 3 = 1, which gives x = 186 and y =
        // -200; the large day starts at x = 558.
        DailyBonusPanel[] days =
        [
            .. Enumerable
                .Range(0, DailyBonusModel.WeekDays - 1)
                .Select(day => AddDay(week, new(day % InLine * (Width + Gap), -(day / InLine) * (Height + Gap)), new(Width, Height))),
            AddDay(week, new(InLine * (Width + Gap), 0), new(Last, 2 * Height + Gap)),
        ];
        Button take = window.AddButtons().transform.AddButton(ButtonKind.Main, "ui/ID_TAKE");
        DailyBonusView view = window.top.Add(
            new DailyBonusView
            {
                bornVisible = false,
                fadeBackground = true,
                animatedPart = window.animatedPart,
                dailyBonuses = days,
            }
        );
        // Set after the view is made, since the button exists before the view whose method it
        // calls.
        take.clicked = view.CloseButtonClicked;
        return window.top;
    }

    private static DailyBonusPanel AddDay(Transform week, Vector2 at, Vector2 size)
    {
        RectTransform day = week.AddPlace("Day").Pin(new(0, 1), at, size);
        // The three backs cover the same area, one for each DailyBonusDayType, and the panel gets
        // them as separate objects.
        SceneObject claimed = AddBack(day, "list/row"),
            today = AddBack(day, "window/panel/chosen"),
            upcoming = AddBack(day, "window/panel");
        Label header = day.AddText(TextStyles.Quiet, "dailybonus/ID_DAY_HEADER", name: "Header"),
            number = day.AddText(TextStyles.Quiet, "dailybonus/ID_DAY_NUMBER", new(1, .5f), name: "Number");
        // The widths follow the size of the day, so one layout serves both kinds: the header is
        // 106 wide on a small day and 154 on the last.
        header.rectangle.Pin(new(0, 1), new(14, -10), new(size.X - 70, 20));
        number.rectangle.Pin(new(1, 1), new(-14, -10), new(56, 20));
        Image icon = day.AddPlace("Icon").sceneObject.Add<Image>();
        icon.rectangle.Pin(new(.5f), new(0, 2), new(100));
        Label amount = day.AddText(TextStyles.OnPicture with { Size = 22 }, align: new(.5f), name: "Amount"),
            title = day.AddText(TextStyles.RowTitle, align: new(.5f), name: "Title");
        amount.rectangle.Pin(new(.5f, 0), new(0, 38), new(size.X - 20, 26));
        title.rectangle.Pin(new(.5f, 0), new(0, 12), new(size.X - 24, 24));
        // The tick is a child of the claimed back, so it appears and disappears together with it.
        Image tick = claimed.transform.AddIcon("tick", "/large");
        tick.rectangle.Pin(new(1, 0), new(-8, 34), new(46));
        return day.sceneObject.Add(
            new DailyBonusPanel
            {
                claimedObj = claimed,
                todayObj = today,
                upcomingObj = upcoming,
                icon = icon,
                headerId = header.Get<LocalizedText>(),
                nameText = title,
                nameId = title.Get<LocalizedText>(),
                amount = amount.sceneObject.Add(new EventMarker { eventsAmount = amount }),
                dayNumber = number.Get<LocalizedText>(),
            }
        );
    }

    private static SceneObject AddBack(Transform day, string picture)
    {
        Image back = day.AddPicture(picture);
        back.rectangle.Stretch();
        return back.sceneObject;
    }
}
