/*
 * Builds the announcements as a column of round buttons that hangs at the left edge of the screen.
 * AddAnnouncements stretches the column over the free height, fills it with buttons from AddButton
 * and puts an AnnouncementsPanel on top, which later removes the buttons that don't fit. The
 * buttons share one set of clips for the glint, started by AnnouncementButtonBlinkEffect.
 */
using Viruzurive.Engine.Clips;

namespace Viruzurive.Metagame.City.Announcements;

internal static class AnnouncementsColumn
{
    /// <summary>
    /// The most there can be: four buttons of 64 with the separator and four gaps of 18 need a
    /// height of 328.
    /// </summary>
    private const int Buttons = 4;
    private const float Edge = 16,
        Gap = 18,
        Round = 64,
        TimeWidth = 78,
        BelowTopBar = 112,
        AboveCorner = 120;
    /// <summary>
    /// Large and Small must stay the names of the pictures under "Glint", since the clips address
    /// them by name.
    /// </summary>
    private const string Rest = "rest",
        Glint = "glint",
        Large = "Large",
        Small = "Small";

    /// <summary>
    /// The large spark grows to 1.2 at .2 s and is gone at .45 s. The small one starts at .2 s,
    /// peaks at .7 of its size at .42 s and ends with the clip, which then falls back to rest with
    /// both hidden.
    /// </summary>
    private static readonly ClipSet glint = new ClipSet(
        new Clip(Rest, .01f).Show(Large, (0, false)).Show(Small, (0, false)),
        new Clip(Glint, .7f)
            .Show(Large, (0, true))
            .Grow(Large, (0, Vector2.Zero), (.2f, new(1.2f)), (.45f, Vector2.Zero))
            .Turn(Large, (0, 0), (.45f, -60))
            .Show(Small, (0, false), (.2f, true))
            .Grow(Small, (.2f, Vector2.Zero), (.42f, new(.7f)), (.7f, Vector2.Zero))
            .Turn(Small, (.2f, 0), (.7f, 60))
    )
        .OnTrigger(AnnouncementButtonBlinkEffect.Activate, Glint)
        .After(Glint, Rest);

    /// <summary>Adds the buttons at the screen's left edge, between the bar at the top and the corner below.</summary>
    public static AnnouncementsPanel AddAnnouncements(this Transform screen)
    {
        Column column = screen.AddColumn(Gap, "Announcements");
        column.fillsAcross = false;
        // Anchored to the full height of the left edge, so the column is 232 lower than the
        // screen: 488 on a screen of 720.
        RectTransform place = column.sceneObject.rectangle;
        (place.anchorMin, place.anchorMax, place.pivot) = (new(0, 0), new(0, 1), new(0, .5f));
        (place.offsetMin, place.offsetMax) = (new(Edge, AboveCorner), new(Edge + Round, -BelowTopBar));
        AnnouncementButton[] buttons = [.. Enumerable.Range(0, Buttons).Select(_ => AddButton(column.transform))];
        // A flat place in second position doubles the gap below the first button, from 18 to 36.
        // SortButtons in the panel counts on it being there.
        column.transform.AddPlace("Apart", Round, 0).siblingIndex = 1;
        return column.sceneObject.Add(new AnnouncementsPanel { buttons = buttons });
    }

    private static AnnouncementButton AddButton(Transform column)
    {
        Button button = column.AddIconButton("button/round", name: "Announcement").Taking(Round, Round);
        Image icon = button.transform.AddPlace("Icon", 46, 46).sceneObject.Add<Image>();
        icon.rectangle.Pin(new(.5f), new(0, 2), new(46));
        Transform light = button.transform.AddPlace("Glint", Round, Round);
        foreach ((string name, Vector2 at) in ((string, Vector2)[])[(Large, new(13, 15)), (Small, new(-11, -6))])
            light.AddPicture("mark/spark", name: name).rectangle.Pin(new(.5f), at, new(24));
        Label time = button.transform.AddText(TextStyles.OnPicture with { Size = 15 }, align: new(.5f), name: "Time");
        time.rectangle.Pin(new(.5f, 0), new(0, -7), new(TimeWidth, 20));
        Image marker = button.transform.AddPicture("mark/badge", 16, 16, "New");
        marker.rectangle.Pin(new(1, 1), new(-2, -2), new(16));
        return button.sceneObject.Add(
            new AnnouncementButton
            {
                button = button,
                buttonIcon = icon,
                timerText = time,
                timerComponent = time.sceneObject,
                marker = marker.sceneObject,
                blinkEffect = light.sceneObject.Add(
                    new AnnouncementButtonBlinkEffect { animator = light.sceneObject.Add(new Animator { clips = glint }) }
                ),
            }
        );
    }
}
