using System.Globalization;
using Viruzurive.Core.Pictures;
using Viruzurive.Player.Arenas;

namespace Viruzurive.Metagame.Arenas.Hall;

public interface IArenaView
{
    event Action OnViewClosed;
    event Action<IArenaModeEvent> OnEventPanelClicked;
    event Action OnGladiatorPanelClicked;

    void Open();
    void CloseInstantly();

    /// <summary>Shows the events' cards, from left to right.</summary>
    void FillWith(IReadOnlyList<ArenaModeIntroInfo> events);
    void SetInfo(ArenaModeIntroInfo changed);
    void SetArenaModeTime(IArenaModeEvent opening, int seconds);
    void SetGladiatorTime(int seconds);
}

public interface IArenaViewLoader
{
    void LoadView(Action<IArenaView?> loadedCallback);
}

/// <summary>The hall: gladiators at the left, and beside them a card for each event.</summary>
public sealed class ArenaView : Widget, IArenaView
{
    private readonly List<ArenaModePanel> panels = [];
    private IReadOnlyList<ArenaModeIntroInfo> shown = [];

    public event Action? OnViewClosed;
    public event Action<IArenaModeEvent>? OnEventPanelClicked;
    public event Action? OnGladiatorPanelClicked;

    public required Func<Action, ArenaModePanel> addPanel { get; init; }
    public required GladiatorModePanel gladiatorModePanel { get; init; }

    public void FillWith(IReadOnlyList<ArenaModeIntroInfo> events)
    {
        shown = events;
        for (int i = 0; i < Math.Max(events.Count, panels.Count); i++)
        {
            int place = i;
            if (i == panels.Count)
                panels.Add(addPanel(() => OnEventPanelClicked?.Invoke(shown[place].Opening)));
            panels[i].sceneObject.active = i < events.Count;
            if (i < events.Count)
                panels[i].SetInfo(events[i]);
        }
    }

    public void SetInfo(ArenaModeIntroInfo changed) => PanelOf(changed.Opening)?.SetInfo(changed);

    public void SetArenaModeTime(IArenaModeEvent opening, int seconds) => PanelOf(opening)?.SetTime(seconds);

    public void SetGladiatorTime(int seconds) => gladiatorModePanel.SetTime(seconds);

    public void OnGladiatorPanelClick() => OnGladiatorPanelClicked?.Invoke();

    protected override void OnBecameInactive() => OnViewClosed?.Invoke();

    private ArenaModePanel? PanelOf(IArenaModeEvent opening)
    {
        for (int i = 0; i < shown.Count; i++)
            if (shown[i].Opening == opening)
                return panels[i];
        return null;
    }
}

/// <summary>
/// The card of an event. It says at a glance whether the event is open, closed or begun, or from which level on it can be entered.
/// </summary>
public sealed class ArenaModePanel : Component
{
    public required Image picture { get; init; }
    public required Label nameLabel { get; init; }
    public required Label description { get; init; }
    public required SceneObject clock { get; init; }
    public required Label timerText { get; init; }
    public required TextTimerView timer { get; init; }
    public required Label unlockLevel { get; init; }
    public required SceneObject startedRibbon { get; init; }
    public required EntrancePrice price { get; init; }

    public void SetInfo(ArenaModeIntroInfo info)
    {
        bool isIn = info.status is ArenaEventStatus.Opened or ArenaEventStatus.Started,
            isLocked = info.status == ArenaEventStatus.Locked;
        picture.Lend(ArenaPictures.Of(info.Config, isIn));
        nameLabel.Get<LocalizedText>().key = info.Config.nameId;
        description.Get<LocalizedText>().key = info.Config.panelDescriptionId;
        timerText.Get<LocalizedText>().key = info.timerTextId;
        startedRibbon.active = info.status == ArenaEventStatus.Started;
        (clock.active, unlockLevel.sceneObject.active) = (!isLocked, isLocked);
        unlockLevel.Get<LocalizedText>().SetParameter("LEVEL", info.Config.unlockLevel.ToString(CultureInfo.InvariantCulture));
        price.Show(info.Config.price, info.isFree);
        SetTime(info.Opening.GetTimerTime());
    }

    public void SetTime(int seconds) => timer.time = seconds;
}

/// <summary>The gladiators' card, which is always there. While they rest, it shows for how long.</summary>
public sealed class GladiatorModePanel : Component
{
    public required SceneObject cooldown { get; init; }
    public required TextTimerView timer { get; init; }

    public void SetTime(int seconds)
    {
        cooldown.active = seconds > 0;
        if (seconds > 0)
            timer.time = seconds;
    }
}

/// <summary>Finds the pictures of the arena's events.</summary>
public static class ArenaPictures
{
    private const string Sheet = "Metagame/Sprites/arenabacks/";

    public const string Gladiators = Sheet + "gladiators_active";

    /// <param name="isActive">
    /// Whether the event is open. The picture of a closed one shows the place in the evening, without people.
    /// </param>
    public static string Of(IArenaModeEventConfig config, bool isActive) =>
        $"{Sheet}{config.spriteName}_{(isActive ? "active" : "passive")}";
}

public sealed class ArenaViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<IArenaView>(location, servicesProvider, GameData.CityBuilder),
        IArenaViewLoader;
