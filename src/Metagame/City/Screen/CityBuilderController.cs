/*
 * Joins the city's model to its view: touches and button presses come in from the view, are
 * checked against the state of the houses, and end in a window, a message or a paid speed-up. In
 * the other direction, the model's construction events update timers, pictures and sounds. Windows
 * are reached through action controllers registered by action, and both a touched house and a
 * button go through the same check before one opens. The collaborators arrive through setters
 * after construction and must be set before input or model events reach the handlers. When the
 * view is destroyed, the controller lets go of the model.
 */
using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Metagame.City.Houses;
using Viruzurive.Player.City;
using Viruzurive.Player.Money;
using Viruzurive.PlayerView.MainScreen;
using Viruzurive.PlayerView.MainScreen.Announcements;

namespace Viruzurive.Metagame.City.Screen;

/// <summary>Lets a lesson keep the button for speeding up until it is pressed.</summary>
public interface ISpeedUpButtonHidingHandler
{
    bool hideSpeedUpButton { set; }
}

/// <summary>Decides what a touch on a house or a button of the city does, and shows how houses grow.</summary>
public sealed class CityBuilderController
    : MetagameController<ICityBuilderModel, ICityBuilderView>,
        ICityBuilderStarter,
        ICityBuilderStatusProvider,
        ICityBuilderActionActivator,
        ICityBuilderActionActivationHandler,
        ICityBuilderBuildingsHandler,
        ISpeedUpButtonHidingHandler,
        IReleasable
{
    /// <summary>
    /// Filled as windows are added. An action without an entry is ignored when activated, and
    /// adding the same action twice throws.
    /// </summary>
    private readonly Dictionary<CityBuilderAction, ICityBuilderActionController> actions = [];
    /// <summary>
    /// The null-forgiving fields have no value until their setters have run, and the handlers use
    /// them without a check.
    /// </summary>
    private IAudioPlayer audioPlayer = null!;
    private IInterpreter gameInterpreter = null!;
    private INewHeroNotification newHeroNotification = null!;
    private IAnalyticsTracker analyticsTracker = null!;

    public event Action? OnStarted;
    public event Action<CityBuilderAction>? OnActionActivated;

    public event Action<string>? OnBuildingStarted;
    public event Action<string>? OnBuildingCocoonClicked;
    public event Action<string>? OnSpeedUpButtonClicked;
    public event Action<string>? OnBuildingConstructed;
    public event Action<ICityBuilderBuildingsHandler>? OnReleased;
    public event Action<string>? OnBuildingConstructionFinished;

    public CityBuilderController(ICityBuilderModel model, ICityBuilderView view)
        : base(model, view)
    {
        // The view gets a function rather than finished names, so a name asked for later reflects
        // the grade at that moment.
        view.NameHouses(FindNameKey);
        view.OnCityBuildingTouched += Touch;
        view.OnBuildingConstructionAnimationFinished += name => OnBuildingConstructionFinished?.Invoke(name);
        view.OnCityBuilderActionActivated += ActivateByButton;
        view.OnSpeedUpBuildingUpgrade += SpeedUp;
        view.OnExit += model.Exit;
        // The view can become topmost while the city is still loading; the notification waits for
        // ActivateCityBuilder, which sets the flag and activates it itself.
        view.OnBecameTopMost += () =>
        {
            if (activated)
                newHeroNotification.Activate(this);
        };
        view.OnMovedBackground += () => newHeroNotification.Deactivate();
        view.OnViewDestroyed += Leave;
        model.OnBuildingUpgradeStarted += ShowStart;
        model.OnBuildingUpgradeFinished += ShowEnd;
        model.OnBuildingConstructionTimeElapsed += ShowTime;
    }

    public bool activated { get; private set; }
    /// <summary>
    /// Starts as true and is handed to the view each time the speed-up button is requested, so a
    /// change takes effect at the next touch of a house under construction.
    /// </summary>
    public bool hideSpeedUpButton { private get; set; } = true;

    public void SetAudioPlayer(IAudioPlayer player) => audioPlayer = player;

    public void SetInterpreter(IInterpreter interpreter) => gameInterpreter = interpreter;

    public void SetNewHeroNotification(INewHeroNotification notification) => newHeroNotification = notification;

    public void SetAnalyticsTracker(IAnalyticsTracker tracker) => analyticsTracker = tracker;

    /// <summary>
    /// The view receives the whole set of actions again after each addition, not just the new one.
    /// </summary>
    public void AddSupportedAction(ICityBuilderActionController actionController)
    {
        actions.Add(actionController.action, actionController);
        view.ShowActions(actions.Keys);
    }

    public void AddBuilding(ICityBuildingView buildingView)
    {
        // The view learns of the house even if nothing of it can be seen yet. ShowStart can then
        // reveal it when its first construction begins.
        view.AddCityBuildingView(buildingView);
        if (model.GetBuildingBy(buildingView.name) is not { } building || !model.IsCityBuildingAvailable(building.name))
            return;
        Connect(building);
        // The zeros are placeholders for a construction already running at load; the next time
        // event from the model brings the real seconds and price.
        if (building.inConstruction)
            view.ShowBuildingConstructionTimer(building.name, 0, 0);
    }

    /// <summary>The listeners needn't be removed: announcements, view and controller all end with the city.</summary>
    public void SetAnnouncements(IAnnouncementsProvider announcements)
    {
        foreach (IAnnouncementInfo announcement in announcements.unlockedAnnouncements)
            view.AddAnnouncementButton(announcement);
        announcements.OnAnnouncementUnlocked += view.AddAnnouncementButton;
        announcements.OnAnnouncementTimeChanged += view.SetTimeTillAnnouncementEnd;
        announcements.OnAnnouncementActionStatusChanged += view.ShowAnnouncementMarker;
        announcements.OnAnnouncementRemoved += view.RemoveAnnouncementButton;
        view.OnAnnouncementActivated += announcements.ActivateAnnouncement;
    }

    /// <summary>
    /// The flag is set first, so listeners of OnStarted already find the city activated and its
    /// input on.
    /// </summary>
    public void ActivateCityBuilder()
    {
        activated = true;
        newHeroNotification.Activate(this);
        view.ActivateInput();
        OnStarted?.Invoke();
    }

    public void ActivateAction(CityBuilderAction action, string buildingName) => ActivateAction(action, buildingName, throughButton: false);

    public bool IsBuildingInConstruction(string buildingName) => model.GetBuildingBy(buildingName)?.inConstruction ?? false;

    public bool IsConstructionAnimationPlaying(string buildingName) => view.IsConstructionAnimationPlaying(buildingName);

    /// <summary>
    /// For an unknown house the grade is null, and comparing null with 0 gives false.
    /// </summary>
    public bool IsBuildingBuilt(string buildingName) => model.GetBuildingBy(buildingName)?.currentGradeLevel > 0;

    public void Release() => OnReleased?.Invoke(this);

    /// <summary>
    /// A house not yet built goes by the name of its first grade, since grade 0 is no finished
    /// house. An unknown house gives an empty key.
    /// </summary>
    private string FindNameKey(string buildingName) =>
        model.GetBuildingBy(buildingName) is { } building
            ? "city/" + (building.currentGradeLevel > 0 ? building.localizationId : building.GetGradeLocalizationId(1))
            : "";

    /// <summary>
    /// A house under construction offers the speed-up button instead of its window. The click
    /// sounds in either case, even for a name the model doesn't know.
    /// </summary>
    private void Touch(string buildingName)
    {
        audioPlayer.PlaySound("building_click");
        if (model.GetBuildingBy(buildingName) is not { } building)
            return;
        if (!building.inConstruction)
        {
            ActivateAction(building.action, buildingName);
            return;
        }
        view.ShowSpeedUpButtonFor(
            buildingName,
            model.GetBuildingUpgradeSpeedUpCurrencyIcon(),
            model.GetBuildingUpgradeSpeedUpPrice(buildingName).FirstAmount(),
            hideSpeedUpButton
        );
        OnBuildingCocoonClicked?.Invoke(buildingName);
    }

    /// <summary>
    /// Opens the window for an action unless the named house refuses. A name the model doesn't know
    /// skips the refusal and still opens the window, which is how a button works for an action that
    /// no house carries.
    /// </summary>
    private void ActivateAction(CityBuilderAction action, string buildingName, bool throughButton)
    {
        if (!actions.TryGetValue(action, out ICityBuilderActionController? controller))
            return;
        if (model.GetBuildingBy(buildingName) is { } building)
        {
            // Construction is tested before the grade, so a house being built for the first time,
            // still at grade 0, asks the player to wait rather than showing its description.
            string? refusal = building switch
            {
                { inConstruction: true } => gameInterpreter.Translate("default/ID_FINISH_CONSTRUCTION_FIRST"),
                { currentGradeLevel: <= 0 } => gameInterpreter.Translate("city/" + building.descriptionId),
                _ => null,
            };
            if (refusal is not null)
            {
                view.ShowMessage(refusal);
                return;
            }
        }
        // A button opens the window without a particular house, so the name serves just for the
        // check above and isn't passed on.
        controller.ShowView(throughButton ? "" : buildingName);
        OnActionActivated?.Invoke(action);
    }

    /// <summary>
    /// Chooses the house that stands for a button. With grades 0, 2 (being upgraded) and 1, the
    /// built ones are the last two and the idle third is chosen, so the window opens. If the second
    /// were the sole built one, it would be chosen and ActivateAction would refuse because of its
    /// construction. If houses exist but none is built, the player is told what to build.
    /// </summary>
    private void ActivateByButton(CityBuilderAction action)
    {
        ICityBuilding[] houses = [.. model.FindBuildingsForAction(action)];
        ICityBuilding[] built = [.. houses.Where(static house => house.currentGradeLevel > 0)];
        if (houses.Length > 0 && built.Length == 0)
        {
            view.ShowMessage(AskToBuild(houses));
            return;
        }
        ActivateAction(
            action,
            (Array.Find(built, static house => !house.inConstruction) ?? built.FirstOrDefault())?.name ?? "",
            throughButton: true
        );
    }

    /// <summary>Tells the player which houses he has to build before a button opens anything.</summary>
    private string AskToBuild(ICityBuilding[] houses) =>
        string.Format(
            CultureInfo.InvariantCulture,
            gameInterpreter.Translate(houses.Length == 1 ? "default/ID_BUILD_FIRST_SINGLE" : "default/ID_BUILD_FIRST_MULTIPLE"),
            string.Join(", ", houses.Select(house => gameInterpreter.Translate("city/" + house.GetGradeLocalizationId(1))))
        );

    /// <summary>
    /// Listeners hear of the press before payment starts, whether or not it succeeds; sound and
    /// tracking wait for the model's callback.
    /// </summary>
    private void SpeedUp(string buildingName)
    {
        OnSpeedUpButtonClicked?.Invoke(buildingName);
        model.SpeedUpBuildingUpgrade(buildingName, result =>
        {
            audioPlayer.PlaySound("building_speedup");
            // A speed-up that cost nothing still sounds but isn't tracked: an amount of 0 or null
            // fails the pattern, while 1 or more is kept as the amount.
            if (result.spentCurrencies.FirstAmount() is not (>= 1 and int amount))
                return;
            analyticsTracker.TrackEvent(
                "BuildingGold",
                new Dictionary<string, object>
                {
                    ["buildingName"] = buildingName,
                    ["grade"] = model.GetBuildingBy(buildingName)?.currentGradeLevel ?? 0,
                    ["goldSpent"] = amount,
                }
            );
        });
    }

    /// <summary>
    /// Connecting comes first because a house without ruins at grade 0 was left hidden at load; it
    /// has to be shown before its timer and the camera turn to it.
    /// </summary>
    private void ShowStart(ICityBuilding building, int constructionTime, int speedUpPrice)
    {
        Connect(building);
        view.ShowBuildingConstructionTimer(building.name, constructionTime, speedUpPrice);
        view.BringIntoView(building.name);
        audioPlayer.PlaySound("building_start");
        OnBuildingStarted?.Invoke(building.name);
    }

    /// <summary>
    /// The cast drops the fraction, so 59.9 seconds left appear as 59.
    /// </summary>
    private void ShowTime(string buildingName, float secondLeftToEnd, float progress, int speedUpPrice) =>
        view.UpdateBuildingConstructionTimer(buildingName, (int)secondLeftToEnd, progress, speedUpPrice);

    /// <summary>
    /// Connecting again swaps the picture for that of the grade the house now has.
    /// </summary>
    private void ShowEnd(ICityBuilding building)
    {
        Connect(building);
        view.HideBuildingConstructionTimer(building.name);
        audioPlayer.PlaySound("building_end");
        OnBuildingConstructed?.Invoke(building.name);
    }

    /// <summary>
    /// Used at load, start and end of a construction, so the picture follows the current grade. A
    /// house for which the view has no object is skipped.
    /// </summary>
    private void Connect(ICityBuilding building)
    {
        view.ShowCityBuildingView(building.name);
        if (view.GetBuildingViewFor(building.name) is { } house)
            model.GetBuildingRenderResource(building.name, building.currentGradeLevel).ConnectToView(house);
    }

    /// <summary>
    /// Without these removals the model would keep the controller reachable and go on sending
    /// events to a destroyed view.
    /// </summary>
    private void Leave()
    {
        newHeroNotification.Deactivate();
        model.OnBuildingUpgradeStarted -= ShowStart;
        model.OnBuildingUpgradeFinished -= ShowEnd;
        model.OnBuildingConstructionTimeElapsed -= ShowTime;
    }
}
