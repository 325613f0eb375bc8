/*
 * Sets up the waiting chests for the city: the model, the controller with its window, the
 * notification and the series of openings. The model comes first because the controller and the
 * notification are built on it. The work is done in the first step of the enumerator, so nothing
 * is registered until somebody runs it.
 */
using Viruzurive.Player.Chests;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.PlayerView.Chests.About;
using Viruzurive.PlayerView.Chests.Opening;

namespace Viruzurive.PlayerView.Chests.Waiting;

public sealed class LootboxesViewLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        ILootboxesRepository lootboxes = servicesProvider.Require<ILootboxesRepository>();
        ILootboxOpenAnimation animation = servicesProvider.Require<ILootboxOpenAnimation>();
        // Get, unlike the Require calls around it, allows for a missing service: the model and the
        // series both accept null and then skip the sale.
        IInventoriesSaleHandler? sale = servicesProvider.Get<IInventoriesSaleHandler>();
        LootboxesModel model = new(
            lootboxes,
            animation,
            servicesProvider.Require<ILootboxInfoProvider>(),
            servicesProvider.Require<IMessageDialog>(),
            sale
        );
        servicesProvider.Register(model, GameData.CityBuilder);
        // Made before the notification receives the model, so that a request to show the list
        // already has a listener.
        LootboxesController.Create(
            model,
            new LootboxesViewLoader(new LootboxesComponentsLocator().lootboxesWidgetPrefabLocation, servicesProvider),
            servicesProvider.Require<IAudioPlayer>()
        );
        servicesProvider.Register(
            new LootboxesNotification(
                servicesProvider.Require<IConfigsRepository>().GetConfig<ILootboxesConfig>("")!.lootboxesNotificationAmounts,
                lootboxes,
                servicesProvider.Require<ILootboxesStorage>(),
                servicesProvider.Require<IQuestionDialog>(),
                model
            ),
            GameData.CityBuilder
        );
        // Shares the animation and the repository with the model, so both must listen to the
        // animation just for their own openings.
        servicesProvider.Register(new OpenLootboxAnimationSeries(lootboxes, animation, sale), GameData.CityBuilder);
        // Added to what is there, as one operation's share of the whole, and reached after the
        // registrations have succeeded.
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }
}
