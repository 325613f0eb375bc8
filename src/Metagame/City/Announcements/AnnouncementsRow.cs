/*
 * Builds the announcements as a row of round buttons at the top left of the screen, with the same
 * parts as the column in AnnouncementsColumn. The row has a fixed size for six buttons, and
 * AddAnnouncements pins it, fills it through AddButton and adds the AnnouncementsPanel that runs
 * it. That panel sorts the buttons by sibling index and leaves the second index free, so the row
 * holds an invisible item there.
 */
using Viruzurive.Engine.Clips;

namespace Viruzurive.Metagame.City.Announcements;

internal static class AnnouncementsRow
{
    private const int Buttons = 6;
    /// <summary>
    /// The time is 14 wider than its button and juts out 7 on either side, so a gap of 16 still
    /// keeps 2 between neighbouring times.
    /// </summary>
    private const float Edge = 16,
        Gap = 16,
        Round = 64,
        TimeWidth = 78,
        TimeHeight = 10,
        BelowTopBar = 106;
    /// <summary>
    /// The clips find the sparks by the names Large and Small, which AddButton gives them.
    /// </summary>
    private const string Rest = "rest",
        Glint = "glint",
        Large = "Large",
        Small = "Small";

    /// <summary>
    /// One turn lasts .7 s: the small spark appears at .2 s, just as the large one is at its
    /// biggest, and both have shrunk to nothing by the end.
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

    /// <summary>
    /// Adds the buttons below the town's name. There they lie on the sky: further down they would cover the houses at the town's edge.
    /// </summary>
    public static AnnouncementsPanel AddAnnouncements(this Transform screen)
    {
        Row row = screen.AddRow(Gap, "Announcements");
        // Holds the buttons to the top, which leaves the extra height of the row below them for
        // the time.
        row.alignment = new(0, 1);
        RectTransform place = row.sceneObject.rectangle;
        // Six buttons of 64 with five gaps of 16 make a width of 464, and the height is 74. The
        // panel drops buttons that reach below its lower edge; these end 10 above it.
        place.Pin(new(0, 1), new(Edge, -BelowTopBar), new(Buttons * (Round + Gap) - Gap, Round + TimeHeight));
        AnnouncementButton[] buttons = [.. Enumerable.Range(0, Buttons).Select(_ => AddButton(row.transform))];
        RectTransform apart = row.transform.AddPlace("Apart", 0, 0); // no button ever has the second place
        // Being ignored by the layout, it adds no second gap, unlike the separator in the column.
        apart.sceneObject.Add(new LayoutItem { ignored = true });
        apart.siblingIndex = 1;
        return row.sceneObject.Add(new AnnouncementsPanel { buttons = buttons });
    }

    private static AnnouncementButton AddButton(Transform row)
    {
        Button button = row.AddIconButton("button/round", name: "Announcement").Taking(Round, Round);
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
