/*
 * Shows a single announcement with its icon, marker and either a countdown or a glint.
 * AnnouncementsPanel decides what is shown: it calls Show and Hide, passes on the time that is
 * left, and listens to OnClicked. The blink effect sits on an object of its own, and its coroutine
 * fires the animator's trigger after random pauses.
 */
using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Clips;
using Viruzurive.PlayerView.MainScreen.Announcements;

namespace Viruzurive.Metagame.City.Announcements;

/// <summary>One place below the town's name, hidden while nothing is announced there.</summary>
public sealed class AnnouncementButton : ComponentUnderProfiler
{
    /// <summary>
    /// The value last written to the label, so that the text is built only when the second changes.
    /// Show sets it to null, which makes the first SetTime write even if the number is the same as
    /// before.
    /// </summary>
    private int? shownSeconds;

    public event Action<AnnouncementButton>? OnClicked;

    public required Button button { get; init; }
    public required Image buttonIcon { get; init; }
    public required SceneObject timerComponent { get; init; }
    public required Label timerText { get; init; }
    public required AnnouncementButtonBlinkEffect blinkEffect { get; init; }
    public required SceneObject marker { get; init; }

    /// <summary>The announcement that the button shows; null while it is hidden.</summary>
    public IAnnouncementInfo? announcementInfo { get; private set; }

    public float bottom
    {
        get
        {
            Span<Vector2> corners = stackalloc Vector2[4];
            sceneObject.rectangle.GetWorldCorners(corners);
            return corners[0].Y;
        }
    }

    public void Show(IAnnouncementInfo info)
    {
        (buttonIcon.sprite, buttonIcon.color) = (info.iconSprite, Vector4.One);
        sceneObject.tag = info.buttonTag;
        marker.active = info.showMarker;
        timerComponent.active = info.timeLimited;
        shownSeconds = null;
        // The countdown stays blank until the first SetTime, so the time of an earlier
        // announcement can't be seen under a new icon.
        timerText.text = "";
        sceneObject.active = true;
        announcementInfo = info;
        if (!info.timeLimited)
            blinkEffect.Run();
    }

    public void Hide()
    {
        (buttonIcon.sprite, buttonIcon.color) = (null, Vector4.Zero);
        sceneObject.tag = AnnouncementInfo.Untagged;
        blinkEffect.Stop();
        sceneObject.active = false;
        announcementInfo = null;
    }

    /// <summary>Shows the time that is left, in hours, however many.</summary>
    public void SetTime(int seconds)
    {
        if (shownSeconds == seconds)
            return;
        shownSeconds = seconds;
        // The hours don't wrap at a day: 93784 seconds give 26:03:04.
        timerText.text = string.Create(CultureInfo.InvariantCulture, $"{seconds / 3600:00}:{seconds % 3600 / 60:00}:{seconds % 60:00}");
    }

    public void ShowMarker(bool show) => marker.active = show;

    /// <summary>
    /// Passes the button itself, as the panel reads the announcement from it at the moment of the
    /// click.
    /// </summary>
    protected override void Created() => button.clicked += () => OnClicked?.Invoke(this);
}

/// <summary>Lets a glint run over a button once in a while, which may be seen but doesn't ask for attention.</summary>
public sealed class AnnouncementButtonBlinkEffect : ComponentUnderProfiler
{
    public const string Activate = "Activate";

    private const float ShortestPause = 3,
        LongestPause = 10;

    public required Animator animator { get; init; }
    /// <summary>
    /// While this is null, each pause lasts the shortest time.
    /// </summary>
    public IRandom<float>? chance { get; set; }

    public void Run()
    {
        sceneObject.active = true;
        StartRoutine(Animate());
    }

    public void Stop()
    {
        StopAllRoutines();
        sceneObject.active = false;
    }

    /// <summary>
    /// Waits before the first glint as well, and draws a new pause each time round. The loop has no
    /// end of its own; Stop ends it.
    /// </summary>
    private IEnumerator Animate()
    {
        while (true)
        {
            yield return Wait.Seconds(chance?.Range(ShortestPause, LongestPause) ?? ShortestPause);
            animator.Trigger(Activate);
        }
    }
}
