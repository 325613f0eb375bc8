using Viruzurive.Core.Lifetime;
using Viruzurive.Player.Adventures;

namespace Viruzurive.Metagame.Adventures.Window;

public interface IAdventureModeView
{
    event Action OnShowAdventure;

    void ShowState(AdventureState state);
    void ShowTime(int secondsTillNextState);
}

/// <summary>
/// The map's button for adventures. It shows whether somebody asks for a hero, is away with one, or has brought him back.
/// </summary>
public sealed class AdventureModeView : ComponentUnderProfiler, IAdventureModeView
{
    /// <summary>The tag by which the button is found on the map.</summary>
    public const string Tag = "AdventureButton";

    public event Action? OnShowAdventure;

    /// <summary>The sign on the button: red when somebody has brought something back, quiet when somebody asks.</summary>
    public required Image completedMarker { get; init; }
    public required TextTimerView timer { get; init; }

    public void ShowState(AdventureState state)
    {
        sceneObject.active = state != AdventureState.NotActive;
        if (state == AdventureState.NotActive)
            return;
        completedMarker.sceneObject.active = state != AdventureState.InProgress;
        completedMarker.sprite = world.Picture(KitMarks.BadgePicture(quiet: state != AdventureState.Completed));
        timer.transform.parent!.sceneObject.active = state != AdventureState.Completed;
    }

    public void ShowTime(int secondsTillNextState)
    {
        if (sceneObject.active)
            timer.time = secondsTillNextState;
    }

    public void ShowAdventure() => OnShowAdventure?.Invoke();
}

public static class AdventureEntry
{
    private const float Round = 64;

    /// <summary>Adds the button above the others beside the map.</summary>
    public static AdventureModeView AddAdventureEntry(this Transform buttons)
    {
        RectTransform place = buttons.AddPlace("Adventure", Round, Round + 24);
        place.SetAsFirstSibling();
        Button button = place.AddIconButton("button/round", "scroll", name: "Open").Called("adventures/ID_ADVENTURES_MODE_INFO_HEADER");
        button.rectangle.Pin(new(.5f, 1), Vector2.Zero, new(Round));
        Label sign = button.transform.AddBadge("Marker");
        sign.text = "!";
        RectTransform time = place.AddPlace("Time");
        time.Pin(new(.5f, 0), new(0, 4), new(Round + 30, 20));
        Label timer = time.AddText(TextStyles.OnPicture with { Size = 15 }, align: new(.5f), name: "Timer");
        timer.rectangle.Stretch();
        AdventureModeView view = place
            .sceneObject.Add(
                new AdventureModeView
                {
                    completedMarker = sign.transform.parent!.sceneObject.Get<Image>(),
                    timer = timer.sceneObject.Add(new TextTimerView { format = TextTimerView.Format.Colon3 }),
                }
            )
            .Taking(Round, Round + 24);
        place.sceneObject.tag = AdventureModeView.Tag;
        button.clicked = view.ShowAdventure;
        return view;
    }
}

/// <summary>Ties the map's button to the adventure and its window.</summary>
public sealed class AdventuresMode : ListeningObject
{
    public AdventuresMode(IAdventureModeView view, IAdventureDisplay display, IAdventure adventure)
    {
        view.ShowState(adventure.state);
        view.OnShowAdventure += display.Show;
        Listen(() => adventure.OnTimeChanged += view.ShowTime, () => adventure.OnTimeChanged -= view.ShowTime);
        Listen(() => adventure.OnStateChanged += view.ShowState, () => adventure.OnStateChanged -= view.ShowState);
    }
}
