/*
 * Sets up the chest shop for the town: it builds the model, registers it with its controller, and
 * schedules reminders for the free chest and the ads chest. The one model serves the controller
 * and both reminders, so they all see the same state. All is registered as CityBuilder data.
 */
using Viruzurive.Engine.Frames;
using Viruzurive.Game.Metagame.Economy.Lootboxes;
using Viruzurive.Game.Metagame.Equipment;
using Viruzurive.Game.Metagame.Messages.Reminders;
using Viruzurive.Game.Metagame.Store;

namespace Viruzurive.Game.Metagame.Products.Chests;

public sealed class ChestsShopViewLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor) : LoadingOperationWithoutFailResult
{
    private readonly ShopComponentsLocator componentsLocator = new();

    public override IEnumerator Perform()
    {
        // The validator's three services are required here, so they must be registered before this
        // operation runs.
        ChestsShopModel model = new(servicesProvider, new PremiumChestPurchaseValidator(
            servicesProvider.Require<IInventoryRepository>(), servicesProvider.Require<ILootboxesRepository>(), servicesProvider.Require<IMessageDialog>()));
        servicesProvider.Register(model, GameData.CityBuilder);
        servicesProvider.Register(
            new ChestsShopController(model, new ChestsShopViewLoader(componentsLocator.chestsShopViewPrefabLocation, servicesProvider)), GameData.CityBuilder);
        // Reminders are optional: without a factory the shop still works. With one, Remind
        // requires a scheduler as well.
        if (servicesProvider.Get<INotificationFactory>() is { } factory)
        {
            Remind(factory.CreateFreeChestReadyNotification(model));
            Remind(factory.CreateAdsChestReadyNotification(model));
        }
        // The progress moves on before the wait, so the frame that ends next can already show it.
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return Wait.EndOfFrame;
    }

    private void Remind(INotification notification)
    {
        // Registered under the same data as the model it watches, then handed to the scheduler.
        servicesProvider.Register(notification, GameData.CityBuilder);
        servicesProvider.Require<INotificationScheduler>().AddNotification(notification);
    }
}
