/*
 * Connects the obelisk's model with its window and with the badge above the building. Events of
 * the model flow down to the view and the badge, while the view's events go back to the model as
 * requests; their results return through the model's events. The badge is kept up to date even
 * when no window is loaded, which is why calls on window.view allow for null. ShowView opens the
 * window: Connect wires and fills a loaded view, and MakeVisible brings it up to date for showing.
 * ObeliskLoadingOperation builds all this and needs the model to be registered first.
 */
using Viruzurive.Core.Windows.Elements;
using Viruzurive.Metagame.City.Actions;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Player.City;
using Viruzurive.Player.Quests;
using Viruzurive.PlayerView.Messages.News;

namespace Viruzurive.Metagame.City.Obelisk;

public sealed class ObeliskController : ListeningObject, ICityBuilderActionController
{
    private readonly IObeliskModel model;
    /// <summary>
    /// Holds the view and loads it through the loader. Its view may be null, and handlers then skip
    /// the window.
    /// </summary>
    private readonly KeptView<IObeliskView> window;
    private readonly IAudioPlayer audioPlayer;
    private readonly EventMarker? marker;

    /// <param name="marker">The badge above the obelisk; null where there is no town.</param>
    public ObeliskController(IObeliskModel model, IObeliskViewLoader viewLoader, IAudioPlayer audioPlayer, EventMarker? marker)
    {
        (this.model, window, this.audioPlayer, this.marker) = (model, new(viewLoader.LoadView), audioPlayer, marker);
        Listen(() => model.OnAchievementAdWatched += RefreshAd, () => model.OnAchievementAdWatched -= RefreshAd);
        Listen(() => model.OnNewAdAchievementAvailable += RefreshAd, () => model.OnNewAdAchievementAvailable -= RefreshAd);
        Listen(() => model.OnAchievementStateChanged += AchievementChanged, () => model.OnAchievementStateChanged -= AchievementChanged);
        Listen(() => model.OnUpgradeStateChanged += UpgradeStateChanged, () => model.OnUpgradeStateChanged -= UpgradeStateChanged);
        Listen(() => model.OnUpgradeStarted += UpgradeStarted, () => model.OnUpgradeStarted -= UpgradeStarted);
        Listen(() => model.OnNewWatched += NewWatched, () => model.OnNewWatched -= NewWatched);
        // Sets the badge from the present state, without waiting for a first event.
        Count();
    }

    public CityBuilderAction action => CityBuilderAction.Obelisk;

    /// <summary>
    /// Shows nothing by itself: the window gets two callbacks, one to show the view and one to
    /// connect it.
    /// </summary>
    public void ShowView(string sourceName)
    {
        audioPlayer.PlaySound("open_obelisk_citybuilder");
        window.Use(MakeVisible, Connect);
    }

    /// <summary>
    /// Subscribes to the view and gives it the full lists; after this, single changes come through
    /// the model's events. It must run once per view, or each press would be handled twice.
    /// </summary>
    private void Connect(IObeliskView loaded)
    {
        // Done before the buttons are wired, so the model has the view's effect parameters when a
        // reward is taken.
        model.SetAppliedRewardsEffectsParameters(loaded);
        loaded.OnViewDestroyed += StopListening;
        loaded.OnWatchAdAchievement += model.ShowAchievementAd;
        loaded.OnTakeAchievementReward += TakeReward;
        loaded.OnOpenNew += model.OpenNew;
        loaded.OnUpgradeBuilding += model.UpgradeBuilding;
        // Shown in the model's order. TakeReward passes the view's index to the model unchanged,
        // so both must count alike.
        for (int i = 0; i < model.availableAchievementsTotal; i++)
            loaded.ShowAchievement(model.GetAvailableAchievementInfo(i));
        for (int i = 0; i < model.newsTotal; i++)
            loaded.ShowNew(model.GetNewInfo(i));
        loaded.SetUnreadNewsAmount(model.unreadNewsTotal);
    }

    private void MakeVisible(IObeliskView shown)
    {
        RefreshAd(); // a film that was closed early is offered again
        shown.ShowUpgradeSuggestion(model.upgradeAvailable);
        shown.CenterAtAchievement(model.firstCompletedAchievement);
        shown.Open();
    }

    /// <summary>
    /// Doesn't touch the view: the achievement's new state arrives later through
    /// AchievementChanged.
    /// </summary>
    private void TakeReward(int index)
    {
        model.ApplyAchievementReward(index);
        audioPlayer.PlaySound("get_achievement_reward");
    }

    /// <summary>
    /// Serves both the end of a film and the coming of a new one, since it asks the model what is
    /// true now instead of relying on which event came.
    /// </summary>
    private void RefreshAd()
    {
        Count();
        if (model.hasAdAchievement)
            window.view?.ShowAdsAchievement(model.watchAdAchievementRewardString);
        else
            window.view?.HideAdsAchievement();
    }

    private void AchievementChanged(IAchievementInfo info)
    {
        Count();
        window.view?.ShowAchievement(info);
    }

    /// <summary>
    /// Reading one piece of news changes three things: the badge, the news item and the number of
    /// unread ones.
    /// </summary>
    private void NewWatched(INewInfo info)
    {
        Count();
        window.view?.ShowNew(info);
        window.view?.SetUnreadNewsAmount(model.unreadNewsTotal);
    }

    private void UpgradeStateChanged() => window.view?.ShowUpgradeSuggestion(model.upgradeAvailable);

    /// <summary>
    /// The window closes when the upgrade begins; the badge is counted first and doesn't depend on
    /// the window.
    /// </summary>
    private void UpgradeStarted()
    {
        Count();
        window.view?.Close();
    }

    private void Count() => marker?.SetEventsTotal(model.pendingEventsTotal);
}

public interface IObeliskViewLoader
{
    /// <summary>
    /// The callback may receive null, so whoever uses the view must be ready for that.
    /// </summary>
    void LoadView(Action<IObeliskView?> loadedCallback);
}

public sealed class ObeliskViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<IObeliskView>(location, servicesProvider, GameData.CityBuilder),
        IObeliskViewLoader;

public sealed class AchievementsComponentsLocator : ObjectUnderProfiler
{
    public ComponentLocator obeliskViewPrefabLocation => new("Metagame/UI/Widgets/ObeliskWidget");
}

/// <summary>
/// Keeps the mark that the upgrade note was read in the achievements' storage, through wasRead; the
/// note itself is handled by the base class.
/// </summary>
public sealed class ObeliskUpgradeHandler(
    IAchievementsStorage storage,
    ICityBuildingStructure structure,
    IWidgetsStatusProvider widgets,
    IMessageDialog messageDialog
) : UpgradeNote<ObeliskView>(CityBuilderAction.Obelisk, "default/ID_OBELISK_UPGRADE_DESCRIPTION", structure, widgets, messageDialog)
{
    protected override bool wasRead
    {
        get => storage.obeliskInfoWatched;
        set => storage.obeliskInfoWatched = value;
    }
}

/// <summary>
/// Perform requires IObeliskModel, so ObeliskModelLoadingOperation must have run before it.
/// </summary>
public sealed class ObeliskLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    private readonly AchievementsComponentsLocator componentsLocator = new();

    public override IEnumerator Perform()
    {
        servicesProvider.Register(
            new ObeliskController(
                servicesProvider.Require<IObeliskModel>(),
                new ObeliskViewLoader(componentsLocator.obeliskViewPrefabLocation, servicesProvider),
                servicesProvider.Require<IAudioPlayer>(),
                servicesProvider.AddMarkerToHouse(CityBuilderAction.Obelisk, "ObeliskMarker")
            ),
            GameData.CityBuilder
        );
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        // By this point the controller is registered and the progress counted; the wait only
        // spreads the loading over frames.
        yield return Wait.EndOfFrame;
    }
}
