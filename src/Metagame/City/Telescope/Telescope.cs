/*
 * Lets the player watch a film at the telescope for a gift. The loading operation hangs a sign on
 * the house and connects reward, model and controller, in that order, since each needs the one
 * before. A touch reaches the controller, which asks the model to show the film; when the gift has
 * been earned, the model's event makes the controller take down the sign. Whether an offer stands
 * is kept in the ads storage, so it outlives the model.
 */
using Viruzurive.Core.Device;
using Viruzurive.Core.Lifetime;
using Viruzurive.Metagame.City.Actions;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Player.Ads;
using Viruzurive.Player.City;
using Viruzurive.Player.Rewards;
using Viruzurive.PlayerView.Rewards;

namespace Viruzurive.Metagame.City.Telescope;

public interface ITelescopeModel
{
    event Action? OnBonusRewardReceived;

    bool hasAd { get; }
    void ShowAd();
}

/// <summary>
/// Offers a gift for watching a film, once on each visit to the town. A gift that isn't taken is still there on the next visit.
/// </summary>
public sealed class TelescopeModel : ObjectUnderProfiler, ITelescopeModel
{
    private readonly IBonusReward bonusReward;
    private readonly IAdsStorage adsStorage;

    public TelescopeModel(IBonusReward bonusReward, IAdsStorage adsStorage, IActionsUpgradeController actionsUpgradeController)
    {
        (this.bonusReward, this.adsStorage) = (bonusReward, adsStorage);
        // An offer that still stands is left as it is. Only when there is none is a new one made,
        // and that needs both an available reward and an available telescope.
        if (!adsStorage.telescopeAdsAvailable)
            adsStorage.telescopeAdsAvailable =
                bonusReward.rewardAvailable && actionsUpgradeController.IsActionAvailable(CityBuilderAction.Telescope);
    }

    public event Action? OnBonusRewardReceived;

    public bool hasAd => adsStorage.telescopeAdsAvailable;

    public void ShowAd() =>
        bonusReward.ShowAd(result =>
        {
            // A cancelled request leaves the offer standing. Any other result uses it up, but only
            // a film that was watched raises the event.
            if (result == BonusRewardWatchedResult.RequestCancelled)
                return;
            adsStorage.telescopeAdsAvailable = false;
            if (result == BonusRewardWatchedResult.AdWatched)
                OnBonusRewardReceived?.Invoke();
        });
}

public interface ITelescopeView
{
    void ShowAdAvailableNotification();
    void HideAdAvailableNotification();
}

/// <summary>The sign above the telescope.</summary>
public sealed class TelescopeView : ComponentUnderProfiler, ITelescopeView
{
    public void ShowAdAvailableNotification() => sceneObject.active = true;

    public void HideAdAvailableNotification() => sceneObject.active = false;
}

public sealed class TelescopeController : ObjectUnderProfiler, ICityBuilderActionController
{
    private readonly ITelescopeModel model;
    private readonly IMessageDialog messageDialog;
    private readonly IAudioPlayer audioPlayer;
    /// <summary>
    /// Copied from the model once, in the constructor; after that only the event of a received gift
    /// changes it.
    /// </summary>
    private bool showAd;

    public TelescopeController(ITelescopeModel model, ITelescopeView view, IMessageDialog messageDialog, IAudioPlayer audioPlayer)
    {
        (this.model, this.messageDialog, this.audioPlayer, showAd) = (model, messageDialog, audioPlayer, model.hasAd);
        // The sign is set both ways, so its state at the start doesn't depend on how it was
        // created.
        if (showAd)
            view.ShowAdAvailableNotification();
        else
            view.HideAdAvailableNotification();
        model.OnBonusRewardReceived += () =>
        {
            showAd = false;
            view.HideAdAvailableNotification();
        };
    }

    public CityBuilderAction action => CityBuilderAction.Telescope;

    public void ShowView(string sourceName)
    {
        if (showAd)
            model.ShowAd();
        else
            messageDialog.ShowMessageId("default/ID_TELESCOPE_NO_ADS", null);
        // The sound is played for either answer, right after the film or the message has been
        // asked for.
        audioPlayer.PlaySound("open_telescope_citybuilder");
    }
}

public sealed class TelescopeLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : ObjectUnderProfiler,
        ILoadingOperation
{
    public event Action? OnFailed;

    public IEnumerator Perform()
    {
        IMessageDialog messageDialog = servicesProvider.Require<IMessageDialog>();
        // Without a town view there is nothing to connect, and the operation only adds its share
        // of the progress.
        if (servicesProvider.Get<CityBuilderView>() is not null)
        {
            if (servicesProvider.AddSignToHouse(CityBuilderAction.Telescope, "TelescopeSign", "icon/gift") is not { } sign)
            {
                // OnFailed is handed over with the handlers it has at this moment, to be called by
                // the message dialog. The operation then ends without adding its progress.
                messageDialog.ShowMessage("Cannot find telescope view at the city builder scene.", OnFailed);
                yield break;
            }
            Connect(sign.Add<TelescopeView>(), messageDialog);
        }
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }

    private void Connect(TelescopeView view, IMessageDialog messageDialog)
    {
        IAudioPlayer audioPlayer = servicesProvider.Require<IAudioPlayer>();
        // The telescope's own identities pick its ads controller and its rewards; the other
        // services are required without one.
        BonusReward reward = new(
            servicesProvider.Require<IAdsController>(SubsystemIdentity.TELESCOPE_ADS_CONTROLLER),
            messageDialog,
            servicesProvider.Require<IQuestionDialog>(),
            servicesProvider.Require<IInterpreter>(),
            servicesProvider.Require<IRewardsRepository>(SubsystemIdentity.TELESCOPE_REWARDS),
            servicesProvider.Require<IRewardInfoBuilder>(),
            audioPlayer
        );
        TelescopeModel model = new(reward, servicesProvider.Require<IAdsStorage>(), servicesProvider.Require<IActionsUpgradeController>());
        // The view must exist before this, because the controller's constructor shows or hides the
        // sign at once.
        servicesProvider.Register(new TelescopeController(model, view, messageDialog, audioPlayer), GameData.CityBuilder);
    }
}
