/*
 * Shares a few buttons among the announcements by rating, and keeps the rest in a waiting list.
 * Each public call for an announcement first runs Initialize, which measures the buttons, so calls
 * may come before the first frame. An announcement takes the lowest-rated button if it beats that
 * rating, and the one it displaces waits. When a shown announcement is removed, all the waiting
 * ones compete again.
 */
using Viruzurive.Core.Device;
using Viruzurive.Core.Lifetime;
using Viruzurive.PlayerView.MainScreen.Announcements;

namespace Viruzurive.Metagame.City.Announcements;

/// <summary>
/// The buttons below the town's name, the most important first. An announcement that finds no free button waits for one.
/// </summary>
public sealed class AnnouncementsPanel : ComponentUnderProfiler
{
    private readonly List<IAnnouncementInfo> cachedAnnouncements = [];
    /// <summary>
    /// How many buttons, counted from the start of the array, are still there. The ones behind them
    /// are destroyed and must not be touched, hence the use of Visible.
    /// </summary>
    private int maxVisibleButtons;
    private bool initialized;

    public event Action<string>? OnAnnouncementActivated;

    /// <summary>The buttons in their order.</summary>
    public required AnnouncementButton[] buttons { get; init; }

    private Span<AnnouncementButton> Visible => buttons.AsSpan(0, maxVisibleButtons);

    public void SetChance(IRandom<float> chance)
    {
        foreach (AnnouncementButton button in buttons)
            button.blinkEffect.chance = chance;
    }

    /// <summary>Removes the buttons for which the panel is too low.</summary>
    public void Initialize()
    {
        if (initialized)
            return;
        initialized = true;
        // The corners mean nothing until the layout has run.
        world.canvases.LayOut();
        Span<Vector2> corners = stackalloc Vector2[4];
        sceneObject.rectangle.GetWorldCorners(corners);
        float lowest = corners[0].Y;
        foreach (AnnouncementButton button in buttons)
        {
            if (lowest > button.bottom)
            {
                button.sceneObject.Destroy();
                continue;
            }
            maxVisibleButtons++;
            button.OnClicked += AnnouncementButtonClicked;
        }
        foreach (AnnouncementButton button in Visible)
            button.Hide();
    }

    public void AddAnnouncement(IAnnouncementInfo announcement)
    {
        Initialize();
        AnnouncementButton? lowest = null;
        // A hidden button has the lowest rating possible, so free buttons are taken first.
        foreach (AnnouncementButton button in Visible)
            if (lowest is null || GetButtonRating(button) < GetButtonRating(lowest))
                lowest = button;
        // A tie doesn't displace: with 5 and 3 shown, a new 3 waits while a 4 takes the place of
        // the old 3. If no button fits at all, everything waits.
        if (lowest is null || GetButtonRating(lowest) >= announcement.rating)
        {
            cachedAnnouncements.Insert(0, announcement);
            return;
        }
        if (lowest.announcementInfo is { } displaced)
            cachedAnnouncements.Insert(0, displaced);
        lowest.Show(announcement);
        SortButtons();
    }

    public void RemoveAnnouncement(string id)
    {
        Initialize();
        cachedAnnouncements.RemoveAll(waiting => waiting.id == id);
        if (Find(id) is not { } button)
            return;
        button.Hide();
        SortButtons();
        // Works on a copy, because AddAnnouncement puts losers back into the list during the loop.
        // With 2 and 7 waiting, 2 may take the free button first, but 7 then displaces it.
        IAnnouncementInfo[] waiting = [.. cachedAnnouncements];
        cachedAnnouncements.Clear();
        foreach (IAnnouncementInfo announcement in waiting)
            AddAnnouncement(announcement);
    }

    /// <summary>
    /// Reaches only an announcement on a button; for a waiting one the time is dropped.
    /// </summary>
    public void SetTimeTillAnnouncementEnd(string id, int seconds)
    {
        Initialize();
        Find(id)?.SetTime(seconds);
    }

    public void ShowAnnouncementMarker(string id, bool show)
    {
        Initialize();
        Find(id)?.ShowMarker(show);
    }

    protected override void FirstFrame() => Initialize();

    private void AnnouncementButtonClicked(AnnouncementButton button) => OnAnnouncementActivated?.Invoke(button.announcementInfo!.id);

    private AnnouncementButton? Find(string id)
    {
        foreach (AnnouncementButton button in Visible)
            if (button.announcementInfo?.id == id)
                return button;
        return null;
    }

    private void SortButtons()
    {
        // Reorders the array itself, highest rating first and hidden buttons last.
        Visible.Sort(static (a, b) => GetButtonRating(b).CompareTo(GetButtonRating(a)));
        // The separator below the first button takes one place among the siblings.
        for (int i = 0; i < maxVisibleButtons; i++)
            buttons[i].transform.siblingIndex = i == 0 ? 0 : i + 1;
    }

    private static int GetButtonRating(AnnouncementButton button) => button.announcementInfo?.rating ?? int.MinValue;
}
