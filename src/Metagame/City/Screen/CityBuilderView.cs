/*
 * Stands between the city's models and its screen: calls come in with building names and change
 * house views, the speed-up button or the announcements, and clicks go out as events. A touch is
 * read in Frame, where the camera may claim the input first; otherwise the touched house is looked
 * up and its name is raised through OnCityBuildingTouched. The processInput flag gates both this
 * and the names shown under the pointer, and follows the screen's moves to the foreground and
 * background. One speed-up button serves the whole city, and its scene object's name tells which
 * building it stands for.
 */
using Viruzurive.Core.Lifetime;
using Viruzurive.Core.Screens;
using Viruzurive.Core.Windows.Elements;
using Viruzurive.Engine.Pictures;
using Viruzurive.Metagame.City.Announcements;
using Viruzurive.Metagame.City.Houses;
using Viruzurive.Player.City;
using Viruzurive.PlayerView.MainScreen;
using Viruzurive.PlayerView.MainScreen.Announcements;

namespace Viruzurive.Metagame.City.Screen;

/// <summary>
/// Buildings are addressed by name throughout. A name that no added view carries is no error:
/// showing, updating and bringing into view then do nothing to a house, and
/// IsConstructionAnimationPlaying answers false. Views must therefore be added before they are
/// addressed, or the call is lost.
/// </summary>
public interface ICityBuilderView : IMetagameView
{
    event Action<string> OnCityBuildingTouched;
    event Action<string> OnBuildingConstructionAnimationFinished;
    event Action<CityBuilderAction> OnCityBuilderActionActivated;
    event Action OnViewDestroyed;
    event Action OnExit;
    event Action<string> OnSpeedUpBuildingUpgrade;
    event Action OnBecameTopMost;
    event Action OnMovedBackground;
    event Action<string> OnAnnouncementActivated;

    /// <summary>The player wants to meet somebody who is online now.</summary>
    event Action OnStartMultiplayerBattle;

    void AddCityBuildingView(ICityBuildingView view);

    /// <returns>None when there is no such house.</returns>
    ICityBuildingView? GetBuildingViewFor(string buildingName);
    void ShowCityBuildingView(string buildingName);
    void ShowBuildingConstructionTimer(string buildingName, int constructionTime, int speedUpPrice);
    void BringIntoView(string buildingName);
    void UpdateBuildingConstructionTimer(string buildingName, int constructionTime, float progress, int speedUpPrice);
    void HideBuildingConstructionTimer(string buildingName);
    bool IsConstructionAnimationPlaying(string buildingName);
    void ShowMessage(string text);

    /// <param name="hide">Whether the button goes by itself after a while.</param>
    void ShowSpeedUpButtonFor(string buildingName, Sprite? currencySprite, int price, bool hide);
    void ActivateInput();

    /// <summary>Lets the house under the mouse show its name from now on.</summary>
    /// <param name="keyOf">Finds the key of a house's name.</param>
    void NameHouses(Func<string, string> keyOf);

    /// <summary>Shows the buttons of the given actions and hides all others.</summary>
    void ShowActions(IReadOnlyCollection<CityBuilderAction> served);

    void AddAnnouncementButton(IAnnouncementInfo announcement);
    void SetTimeTillAnnouncementEnd(string id, int seconds);
    void ShowAnnouncementMarker(string id, bool show);
    void RemoveAnnouncementButton(string id);
}

/// <summary>Tells lessons when the player looks into a group of buttons.</summary>
public interface ICityBuilderGroupButtonsHandler
{
    event Action OnHeroGroupClicked;
    event Action OnWarGroupClicked;
}

/// <summary>The city's screen: its houses, and the buttons above them. What they mean is decided elsewhere.</summary>
public sealed class CityBuilderView : MetagameView, ICityBuilderView, ICityBuilderGroupButtonsHandler
{
    /// <summary>
    /// Free space left between the speed-up button's first place and the lower one it moves to when
    /// the pointer was on it.
    /// </summary>
    private const float BelowPointer = 12;

    /// <summary>
    /// Grows only through AddCityBuildingView. The order matters twice: the first view added wins
    /// among equal names and among equal drawing orders.
    /// </summary>
    private readonly List<ICityBuildingView> buildingsViews = [];

    /// <summary>How far the button of haste stands from the middle of its building site.</summary>
    private Vector2 besideSite;

    public required PointedHouse pointedHouse { get; init; }
    private CityBuilderCamera? cityBuilderCamera;
    /// <summary>
    /// While false, Frame ignores camera and touches and pointedHouse finds nothing. It starts as
    /// false, so the city stays deaf until MoveForeground or ActivateInput is called.
    /// </summary>
    private bool processInput;

    public event Action<string>? OnCityBuildingTouched;
    public event Action<string>? OnBuildingConstructionAnimationFinished;
    public event Action<CityBuilderAction>? OnCityBuilderActionActivated;
    public event Action? OnExit;
    public event Action? OnViewDestroyed;
    public event Action<string>? OnSpeedUpBuildingUpgrade;
    public event Action? OnHeroGroupClicked;
    public event Action? OnWarGroupClicked;
    public event Action? OnBecameTopMost;
    public event Action? OnMovedBackground;
    public event Action? OnStartMultiplayerBattle;

    /// <summary>
    /// Handlers go straight to the panel, so the view keeps no list of its own and has nothing to
    /// pass on.
    /// </summary>
    public event Action<string> OnAnnouncementActivated
    {
        add => announcementsPanel.OnAnnouncementActivated += value;
        remove => announcementsPanel.OnAnnouncementActivated -= value;
    }

    public required SpeedUpButton speedUpButton { get; init; }
    public required CanvasGroup battleButtonsGroup { get; init; }
    public required CanvasGroup heroButtonsGroup { get; init; }
    public required CityActionButton[] actionButtons { get; init; }
    public required AnnouncementsPanel announcementsPanel { get; init; }

    /// <summary>
    /// The template doesn't set these three properties. They have to be assigned before the first
    /// message, the first exit question and the first frame with input, because they are used
    /// without a null check.
    /// </summary>
    public IQuestionDialog questionDialog { get; set; } = null!;
    public IMessageDialog messageDialog { get; set; } = null!;
    public ITouchProvider touchProvider { get; set; } = null!;

    /// <summary>No button of the town does this, because only moves and ends of turns are sent between the two games.</summary>
    public void StartMultiplayerBattle() => OnStartMultiplayerBattle?.Invoke();

    public void SetSpeedUpButtonVisibleDuration(float seconds) => speedUpButton.SetVisibleDuration(seconds);

    public void AddCityBuildingView(ICityBuildingView view)
    {
        buildingsViews.Add(view);
        // A simulated touch takes the same way out as a real one, but it doesn't ask processInput
        // and leaves open groups of buttons open.
        view.OnSimulateTouch += TellTouch;
        view.OnConstructionAnimationFinished += name => OnBuildingConstructionAnimationFinished?.Invoke(name);
    }

    /// <summary>
    /// Compares exactly, including case, and walks the list from its start at each call.
    /// </summary>
    public ICityBuildingView? GetBuildingViewFor(string buildingName) => buildingsViews.Find(view => view.name == buildingName);

    public void ShowCityBuildingView(string buildingName) => GetBuildingViewFor(buildingName)?.MakeVisible(true);

    public void ShowBuildingConstructionTimer(string buildingName, int constructionTime, int speedUpPrice)
    {
        GetBuildingViewFor(buildingName)?.ShowConstruction(constructionTime, 1);
        // Passes the same numbers on so that the speed-up button is right at once if it already
        // stands for this building.
        UpdateBuildingConstructionTimer(buildingName, constructionTime, 1, speedUpPrice);
    }

    public void BringIntoView(string buildingName)
    {
        // The camera is looked up only in Created and a scene may have none, so both the house and
        // the camera are checked.
        if (GetBuildingViewFor(buildingName) is { } view && cityBuilderCamera.Exists())
            cityBuilderCamera.GlideTo(view.position);
    }

    public void UpdateBuildingConstructionTimer(string buildingName, int constructionTime, float progress, int speedUpPrice)
    {
        GetBuildingViewFor(buildingName)?.UpdateConstructionTime(constructionTime, progress);
        // The button is shared, so timers of other sites mustn't write to it. If it stands for
        // "Forge", a tick for "Inn" changes only the inn's own timer and ends here.
        if (speedUpButton.sceneObject.name != buildingName)
            return;
        speedUpButton.SetTimeLeft(constructionTime);
        speedUpButton.SetPrice(speedUpPrice);
    }

    public void HideBuildingConstructionTimer(string buildingName)
    {
        GetBuildingViewFor(buildingName)?.ShowIdle();
        speedUpButton.Hide();
    }

    public bool IsConstructionAnimationPlaying(string buildingName) =>
        GetBuildingViewFor(buildingName)?.IsConstructionAnimationPlaying() ?? false;

    public void ShowMessage(string text) => messageDialog.ShowMessage(text, null);

    public void ShowSpeedUpButtonFor(string buildingName, Sprite? currencySprite, int price, bool hide)
    {
        // Without a house there is no place for the button, so it isn't shown at all.
        if (GetBuildingViewFor(buildingName) is null)
            return;
        speedUpButton.Show(
            buildingName,
            currencySprite,
            price,
            Vector2.Zero,
            new(.5f),
            Vector2.Zero,
            transform,
            name => OnSpeedUpBuildingUpgrade?.Invoke(name),
            hide
        );
        // An earlier showing may have left a shift here. The button first has to stand at its
        // normal place, because the test below compares the pointer with its actual rectangle.
        besideSite = Vector2.Zero;
        PlaceSpeedUpButton();
        // It costs something, so it doesn't come up below the pointer.
        if (speedUpButton.sceneObject.rectangle.Contains(world.input.position))
        {
            // Moves the button down by its scaled height plus the gap. With a height of 60 and a
            // scale of 1 the shift is -72, so the new rectangle begins 12 below the old one and
            // can't hold a pointer that was inside it. The shift is kept in the field so that
            // later camera moves preserve it.
            besideSite = new(0, -speedUpButton.sceneObject.rectangle.size.Y * speedUpButton.transform.lossyScale.Y - BelowPointer);
            PlaceSpeedUpButton();
        }
    }

    /// <summary>
    /// Opens the input without raising OnBecameTopMost, unlike MoveForeground.
    /// </summary>
    public void ActivateInput() => processInput = true;

    public void ShowActions(IReadOnlyCollection<CityBuilderAction> served)
    {
        // Has to run before the groups are judged, since they look at these flags. If only Healing
        // of the two hero actions is served, the hero group keeps its button; if neither is, the
        // button goes.
        foreach (CityActionButton button in actionButtons)
            button.sceneObject.active = served.Contains(button.action);
        // A group without any visible button hides its own button too.
        foreach (CanvasGroup group in (CanvasGroup[])[battleButtonsGroup, heroButtonsGroup])
            group.transform.parent!.sceneObject.active = group.transform.children.Any(child => child.sceneObject.active);
    }

    public void AddAnnouncementButton(IAnnouncementInfo announcement) => announcementsPanel.AddAnnouncement(announcement);

    public void SetTimeTillAnnouncementEnd(string id, int seconds) => announcementsPanel.SetTimeTillAnnouncementEnd(id, seconds);

    public void ShowAnnouncementMarker(string id, bool show) => announcementsPanel.ShowAnnouncementMarker(id, show);

    public void RemoveAnnouncementButton(string id) => announcementsPanel.RemoveAnnouncement(id);

    /// <summary>Finds the badge on an action's button, also while nothing is connected with the button yet.</summary>
    public EventMarker? FindMarker(CityBuilderAction action) => Array.Find(actionButtons, button => button.action == action)?.marker;

    /// <summary>
    /// Battle and hero buttons sit inside a group and leave it open, while an independent button
    /// closes both groups first.
    /// </summary>
    public void OnBattleActionButtonClicked(string actionName) => ActivateAction(actionName);

    public void OnHeroActionButtonClicked(string actionName) => ActivateAction(actionName);

    public void OnIndependentActionButtonClicked(string actionName)
    {
        HideGroups();
        ActivateAction(actionName);
    }

    public void NameHouses(Func<string, string> keyOf)
    {
        pointedHouse.nameOf = keyOf;
        // The flag is read at each search and not when the function is set, so names stop by
        // themselves while the city is in the background. Only the houses' own shapes count here,
        // not their timers.
        pointedHouse.find = point => processInput ? FindHighest(static (view, at) => view.Contains(at), point) : null;
    }

    public void ShowBattleButtonsGroup()
    {
        // The event is raised only when the click opened the group. A second click closes it
        // silently.
        if (Switch(battleButtonsGroup, heroButtonsGroup))
            OnWarGroupClicked?.Invoke();
    }

    public void ShowHeroButtonsGroup()
    {
        if (Switch(heroButtonsGroup, battleButtonsGroup))
            OnHeroGroupClicked?.Invoke();
    }

    public override void MoveBackground()
    {
        base.MoveBackground();
        // Input is shut before the event is raised, so handlers already find the city deaf.
        processInput = false;
        OnMovedBackground?.Invoke();
    }

    public override void MoveForeground()
    {
        base.MoveForeground();
        processInput = true;
        OnBecameTopMost?.Invoke();
    }

    /// <summary>
    /// Takes back one layer at a time: first the speed-up button, then an open group, and only then
    /// comes the question about leaving. The condition itself closes the groups, because HideGroups
    /// acts and also reports whether one was open.
    /// </summary>
    public override void GoBack()
    {
        if (speedUpButton.isShown)
            speedUpButton.Hide();
        else if (!HideGroups())
            Close();
    }

    /// <summary>
    /// Closes nothing by itself. A yes raises OnExit and leaves the rest to its handlers; any other
    /// answer leaves the city as it was.
    /// </summary>
    public override void Close() => questionDialog.ShowQuestionId("default/ID_EXIT_GAME_QUESTION", yes =>
        {
            if (yes)
                OnExit?.Invoke();
        });

    protected override void ShowCovered(bool isCovered) => infoPanel.LetReachMoreCoins(!isCovered);

    protected override void Created()
    {
        base.Created();
        // Stays null in a scene without such a camera, which is why its users ask Exists() first.
        cityBuilderCamera = world.scenes.Find<CityBuilderCamera>();
    }

    /// <summary>The town is destroyed only at the end of the frame, and may hear a click until then.</summary>
    protected override void OnBecameInactive() => processInput = false;

    protected override void Frame()
    {
        if (!processInput)
            return;
        // The camera comes first, and input it has used is not looked at as a touch, so dragging
        // the town doesn't also open a house. The speed-up button lies in screen coordinates and
        // has to be placed anew after the camera has handled input.
        if (cityBuilderCamera.Exists() && cityBuilderCamera.HandleInput())
        {
            PlaceSpeedUpButton();
            return;
        }
        if (touchProvider.GetTouchUp() is not { } point)
            return;
        // Tries the timers of all houses before any house itself. A timer on a house with drawing
        // order 2 thus wins over a house of order 5 that covers the same point.
        ICityBuildingView? touched = FindHighest(static (view, at) => view.constructionTimerView.Contains(at), point)
            ?? FindHighest(static (view, at) => view.Contains(at), point);
        // Closes open groups even if the touch met no house, and before the touch is told, so
        // handlers find them closed.
        HideGroups();
        if (touched is not null)
            TellTouch(touched);
    }

    protected override void Destroyed()
    {
        // Houses are released before the base class tears down, and OnViewDestroyed comes last,
        // when nothing more follows from this view.
        foreach (ICityBuildingView view in buildingsViews)
            view.OnSimulateTouch -= TellTouch;
        base.Destroyed();
        CloseInstantly();
        OnViewDestroyed?.Invoke();
    }

    /// <returns>Whether a group was open.</returns>
    private bool HideGroups()
    {
        // Has to be read before the two calls below set both alphas to 0. The alpha is the only
        // record of whether a group is open.
        bool wasOpen = battleButtonsGroup.alpha + heroButtonsGroup.alpha > 0;
        Show(battleButtonsGroup, false);
        Show(heroButtonsGroup, false);
        return wasOpen;
    }

    /// <summary>Opens one group of buttons and closes the other. A group that is open already closes.</summary>
    /// <returns>Whether the group is open now.</returns>
    private static bool Switch(CanvasGroup group, CanvasGroup other)
    {
        // A closed group has alpha 0, so the first click gives true and alpha 1, and the next
        // gives false and alpha 0. The other group is closed in both cases, so at most one is
        // open.
        bool opens = group.alpha == 0;
        Show(group, opens);
        Show(other, false);
        return opens;
    }

    /// <summary>
    /// The three values change together: an unseen group must neither react nor catch clicks meant
    /// for the houses behind it.
    /// </summary>
    private static void Show(CanvasGroup group, bool seen) =>
        (group.alpha, group.interactable, group.blocksPointer) = (seen ? 1 : 0, seen, seen);

    private void TellTouch(ICityBuildingView view) => OnCityBuildingTouched?.Invoke(view.name);

    /// <summary>
    /// Enum.Parse throws on a name that is no CityBuilderAction. The template's buttons pass the
    /// result of ToString on the same enum, so the two fit.
    /// </summary>
    private void ActivateAction(string actionName) => OnCityBuilderActionActivated?.Invoke(Enum.Parse<CityBuilderAction>(actionName));

    /// <summary>Finds the frontmost house at the point. Houses without a drawing order can't be touched.</summary>
    private ICityBuildingView? FindHighest(Func<ICityBuildingView, Vector2, bool> contains, Vector2 point)
    {
        (ICityBuildingView? highest, int order) = (null, 0);
        // The comparison is strict and starts from 0, so orders of 0 or less never win, and among
        // equals the first added stays. With orders 3, 5 and 5 all at the point, the first 5 is
        // returned. The cheap comparison also spares the hit test for houses that lie behind.
        foreach (ICityBuildingView view in buildingsViews)
            if (view.drawOrder > order && contains(view, point))
                (highest, order) = (view, view.drawOrder);
        return highest;
    }

    /// <summary>
    /// Uses the button's scene name as the key of its house. If that name fits no house, or there
    /// is no main camera, the button stays where it is.
    /// </summary>
    private void PlaceSpeedUpButton()
    {
        if (GetBuildingViewFor(speedUpButton.sceneObject.name) is { } view && Camera.Main(world) is { } camera)
            speedUpButton.transform.position = new(camera.WorldToScreen(view.position) + besideSite, 0);
    }
}

/// <summary>A button that opens the same as a house.</summary>
public sealed class CityActionButton : ComponentUnderProfiler
{
    /// <summary>
    /// The key by which ShowActions and FindMarker pick this button.
    /// </summary>
    public required CityBuilderAction action { get; init; }

    /// <summary>The badge that shows how much waits behind the button.</summary>
    public required EventMarker marker { get; init; }
}
