/*
 * Puts the game events' windows together during loading and registers the two entry points, the
 * details and the list, for the metagame. The objects are built from the inside out, because each
 * takes the previous one: the rewards list goes into the details, and the details into the list.
 * The views themselves are described by locators and handed over as loaders.
 */
using Viruzurive.Metagame.Events.Rewards;
using Viruzurive.Player.Events;

namespace Viruzurive.Metagame.Events.Window;

public sealed class GameEventsUiLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        GameEventsComponentsLocator locator = new();
        GameEventRewardsList rewardsList = new(new(locator.gameEventRewardsViewPrefabLocation, servicesProvider, GameData.Metagame));
        GameEventDetails details = new(
            new GameEventDetailsViewLoader(locator.gameEventDetailsViewPrefabLocation, servicesProvider),
            rewardsList,
            servicesProvider.Require<IMessageDialog>()
        );
        // The opening time is read from the config once, here, so the list keeps this number for
        // as long as it lives.
        GameEventsList list = new(
            servicesProvider.Require<IGameEventsRepository>(),
            servicesProvider.Require<IConfigsRepository>().GetConfig<IGameEventsConfig>("")!.gameEventOpenTimeTillStart,
            details,
            new(locator.gameEventsListViewPrefabLocation, servicesProvider, GameData.Metagame),
            servicesProvider.Require<IMessageDialog>(),
            servicesProvider.Require<IGameEventsPendingRewardsPresenter>()
        );
        servicesProvider.Register(details, GameData.Metagame);
        servicesProvider.Register(list, GameData.Metagame);
        // The progress grows only after both registrations, so a failed Require above leaves it
        // unchanged.
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }

    private sealed class GameEventDetailsViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
        : ViewLoader<GameEventDetailsView>(location, servicesProvider, GameData.Metagame)
    {
        /// <summary>
        /// GameEventDetailsView needs two services that are set as properties. They are looked up
        /// when Prepare runs, not when the loader is constructed.
        /// </summary>
        protected override void Prepare(GameEventDetailsView view) =>
            (view.messageDialog, view.infoWidget) = (servicesProvider.Require<IMessageDialog>(), servicesProvider.Require<IInfoWidget>());
    }
}

public sealed class GameEventsComponentsLocator : ObjectUnderProfiler
{
    public ComponentLocator gameEventsListViewPrefabLocation => new("Metagame/UI/Widgets/GameEventsListView");
    public ComponentLocator gameEventDetailsViewPrefabLocation => new("Metagame/UI/Dialogs/GameEventDetailsView");
    public ComponentLocator gameEventRewardsViewPrefabLocation => new("Metagame/UI/Dialogs/GameEventsRewardsView");
}
