/*
 * Creates the rating feature at loading time and registers the services that others need. Perform
 * builds the parts from the inside out: review controller, model, view controller, congratulation,
 * reward, and finally the controller that makes the offers. The review controller and the model
 * are shared, because the reward listens to the same instances that the windows drive. The two
 * view loaders only describe how to get a window, which is loaded when it is first needed.
 */
using Viruzurive.Common.Stores;
using Viruzurive.Core.Device;
using Viruzurive.Player.Money;
using Viruzurive.Player.Numbers;
using Viruzurive.Player.Online;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Storage;

namespace Viruzurive.PlayerView.Rating;

public sealed class RateMeComponentsLocator : ObjectUnderProfiler
{
    internal const string RatingPath = "Metagame/UI/Dialogs/RateMeDialog",
        ReviewPath = "Metagame/UI/Dialogs/RateMeReviewDialog";

    public ComponentLocator viewLocation { get; } = new(RatingPath);
    public ComponentLocator reviewViewLocation { get; } = new(ReviewPath);
}

public interface IRateMeViewLoader
{
    void LoadView(Action<IRateMeView?> loadedCallback);
}

public sealed class RateMeViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<IRateMeView>(location, servicesProvider, GameData.Common),
        IRateMeViewLoader
{
    /// <summary>
    /// Only the concrete RateMeView has a place for the services; any other implementation passes
    /// through unchanged.
    /// </summary>
    protected override void Prepare(IRateMeView view)
    {
        if (view is RateMeView window)
            window.serviceProvider = servicesProvider;
    }
}

public interface IRateMeReviewViewLoader
{
    void LoadView(Action<IRateMeReviewView?> loadedCallback);
}

public sealed class RateMeReviewViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<IRateMeReviewView>(location, servicesProvider, GameData.Common),
        IRateMeReviewViewLoader;

public sealed class RateMeLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor) : LoadingOperationWithoutFailResult
{
    private readonly RateMeComponentsLocator componentsLocator = new();

    public override IEnumerator Perform()
    {
        InstallationSettings settings = servicesProvider.Require<InstallationSettings>();
        IPreferences preferences = servicesProvider.Require<IPreferences>();
        // The amount is read once and given to both the model and the reward, so the figure
        // offered and the sum paid agree. A missing config would stop the loading here with a null
        // reference.
        int gold = servicesProvider.Require<IConfigsRepository>().GetConfig<IGameConfig>("")!.rateMeRewardGoldAmount;

        // Needed twice below: the view controller gets it for low ratings, and the reward waits
        // for its OnReviewSent.
        RateMeReviewController reviewController = new(
            new RateMeReviewViewLoader(componentsLocator.reviewViewLocation, servicesProvider),
            new RateMeReviewModel(
                new(settings, servicesProvider.Require<IEmailSender>()),
                servicesProvider.Require<IGameServerUserIdProvider>().gameServerUserId,
                preferences
            )
        );
        // The reward must listen to this very instance, since OnRatedWithoutStore is raised on the
        // model that handles the rating.
        RateMeModel model = new(CreateStoreLinkOpener(settings.storePage), gold, preferences);
        RateMeViewController viewController = new(
            new RateMeViewLoader(componentsLocator.viewLocation, servicesProvider),
            model,
            reviewController
        );
        RateMeRewardCongratulation congratulation = new(
            servicesProvider.Require<IWidgetsStatusProvider>(),
            servicesProvider.Require<IMessageDialog>(),
            servicesProvider.Require<IInterpreter>(),
            viewController
        );
        Add(congratulation);

        // The constructor subscribes to the review controller and the model, so reviews and
        // ratings can be paid from this point on.
        RateMeReward reward = new(
            UniversalIncome.Of("gold", gold),
            servicesProvider.Require<ICurrencyRepository>(),
            reviewController,
            model,
            congratulation,
            preferences
        );
        Add(reward);
        RateMeController controller = new(
            viewController,
            servicesProvider.Require<IClock>(),
            servicesProvider.Require<IAnalyticsTracker>(),
            reward,
            servicesProvider.Require<IUserInfoStorage>(),
            preferences
        );
        Add(controller);
        // The trigger starts listening for purchases in its constructor, so the controller has to
        // be complete by now.
        Add(new RateMeSellerTrigger(controller, servicesProvider.Require<IPurchaseConfirmation>()));
        // Added once, after the last registration, so the progress never runs ahead of the work.
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return Wait.EndOfFrame;
    }

    /// <summary>
    /// The choice decides when five stars are paid. The default opener never leaves the game, so
    /// the model raises OnRatedWithoutStore at once; if a page does open, the reward waits for the
    /// player's return.
    /// </summary>
    private IRateMeStoreLinkOpener CreateStoreLinkOpener(string storePage) =>
        storePage.Length > 0
            ? new PageRateMeStoreLinkOpener(storePage, servicesProvider.Require<IUrlOpener>())
            : new DefaultRateMeStoreLinkOpener();

    /// <summary>
    /// T is inferred from the argument's declared type, so Add(reward) passes a RateMeReward, not
    /// an IRateMeReward.
    /// </summary>
    private void Add<T>(T service)
        where T : class => servicesProvider.Register(service, GameData.Common);
}
