/*
 * Prepares the rewards for special links in two steps. While the game loads, the operation builds
 * the presenter from registered services and registers it with the metagame's data; an automatic
 * event then asks the presenter that it was given to look for a link.
 */
using Viruzurive.Common.Stores;
using Viruzurive.Core.Device;
using Viruzurive.Player.City;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Storage;
using Viruzurive.PlayerView.MainScreen;
using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.PlayerView.Shop.Links;

public sealed class DeepLinkEntranceCheckAutoEvent(IWidgetsStatusProvider widgetsStatusProvider, IDeepLinkRewardsPresenter presenter)
    : MetagameAutoEvent(widgetsStatusProvider)
{
    /// <summary>
    /// With a callback, the presenter gives a due reward at once; with null it would only queue a
    /// piece of news. It passes OnEventShown on itself, right away when nothing is due, else
    /// through the message.
    /// </summary>
    protected override void RunEvent() => presenter.CheckDeepLinkEntrance(OnEventShown);
}

public sealed class DeepLinkRewardsLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        servicesProvider.Register(
            new DeepLinkRewardsPresenter(
                servicesProvider.Require<OpeningLink>(),
                servicesProvider.Require<IAnalyticsTracker>(),
                servicesProvider.Require<IPreferences>(),
                servicesProvider.Require<IUserInfoStorage>(),
                servicesProvider.Require<ICityLevelProvider>(),
                servicesProvider.Require<IPacksProvider>(),
                servicesProvider.Require<IMessageDialog>(),
                servicesProvider.Require<IInterpreter>(),
                servicesProvider.Require<IAudioPlayer>(),
                servicesProvider.Require<NewsQueue>()
            ),
            GameData.Metagame
        );
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }
}
