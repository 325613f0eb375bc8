/*
 * Builds and updates the map button that tells whether double experience is running.
 * AddAnnouncements makes two round buttons in one place, one for each state, and both send their
 * clicks through the same view to the caller's action. Later calls to
 * WarmodeAnnouncementsView.X2ExpChanged are passed on to X2ExpAnnouncementView, which hides the
 * whole place or shows one button with its countdown.
 */
using System.Globalization;
using Viruzurive.Core.Lifetime;
using Viruzurive.Metagame.Warmode.Screen;

namespace Viruzurive.Metagame.Warmode.DoubleExperience;

public interface IX2ExpAnnouncementView
{
    event Action OnClicked;

    void X2ExpChanged(bool unlocked, bool available, int timeLeft);
}

/// <summary>The map's button: whether heroes learn twice as much just now, and how long until that changes.</summary>
public sealed class X2ExpAnnouncementView : ComponentUnderProfiler, IX2ExpAnnouncementView
{
    public event Action? OnClicked;

    public required Button OpenMode { get; init; }
    public required Button CloseMode { get; init; }
    public required Label OpenModeTimer { get; init; }
    public required Label CloseModeTimer { get; init; }

    /// <summary>
    /// The seconds in timeLeft go to the timer of the button being shown. Division and remainder
    /// cut them into hours, minutes and seconds: 3725 gives 1, 2 and 5, shown as 01:02:05. Hours
    /// don't roll over into days, so 360000 reads 100:00:00.
    /// </summary>
    public void X2ExpChanged(bool unlocked, bool available, int timeLeft)
    {
        // Both buttons lie under this object and vanish with it, so their own states can stay as
        // they are until the next unlocked call sets them.
        sceneObject.active = unlocked;
        if (!unlocked)
            return;
        (OpenMode.sceneObject.active, CloseMode.sceneObject.active) = (available, !available);
        (available ? OpenModeTimer : CloseModeTimer).text = string.Create(
            CultureInfo.InvariantCulture,
            $"{timeLeft / 3600:00}:{timeLeft % 3600 / 60:00}:{timeLeft % 60:00}"
        );
    }

    public void Click() => OnClicked?.Invoke();
}

/// <summary>What is announced beside the map.</summary>
public sealed class WarmodeAnnouncementsView : ComponentUnderProfiler, IWarmodeAnnouncementsView
{
    public required IX2ExpAnnouncementView x2ExpAnnouncementView { get; init; }

    public void X2ExpChanged(bool unlocked, bool available, int timeLeft) =>
        x2ExpAnnouncementView.X2ExpChanged(unlocked, available, timeLeft);
}

public static class Announcements
{
    private const float Round = 64;

    /// <summary>Adds the map's button for double experience. It is hidden until there is something to announce.</summary>
    public static WarmodeAnnouncementsView AddAnnouncements(this Transform buttons, Action clicked)
    {
        // The extra 20 in height makes room for the timer, which hangs 20 below the round button.
        RectTransform place = buttons.AddPlace("DoubleExperience", Round, Round + 20);
        (Button on, Label onTimer) = Add("experience", "On", 1);
        (Button off, Label offTimer) = Add("hourglass", "Off", .8f);
        X2ExpAnnouncementView view = place.sceneObject.Add(
            new X2ExpAnnouncementView
            {
                OpenMode = on,
                CloseMode = off,
                OpenModeTimer = onTimer,
                CloseModeTimer = offTimer,
            }
        );
        // Both buttons raise the same event, so a listener has to find out for itself in which
        // state the click was made.
        on.clicked = off.clicked = view.Click;
        view.OnClicked += clicked;
        place.sceneObject.active = false;
        return place.sceneObject.Add(new WarmodeAnnouncementsView { x2ExpAnnouncementView = view }).Taking(Round, Round + 20);

        (Button, Label) Add(string icon, string name, float brightness)
        {
            Button button = place.AddIconButton("button/round", icon, name: name).Called("ui/ID_GO_TO_DOUBLE_LESSONS");
            button.rectangle.Pin(new(.5f, 1), Vector2.Zero, new(Round));
            button.image!.color = new(brightness, brightness, brightness, 1);
            Label twice = button.transform.AddText(TextStyles.OnPicture, align: new(1, 0), name: "Twice").Free();
            twice.rectangle.Stretch(0, 4, 4, 0);
            twice.text = "×2";
            Label timer = button.transform.AddText(TextStyles.OnPicture with { Size = 15 }, align: new(.5f), name: "Timer").Free();
            timer.rectangle.Pin(new(.5f, 0), new(0, -20), new(Round + 30, 20));
            return (button, timer);
        }
    }
}
