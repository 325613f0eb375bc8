/*
 * Puts the chests' shop together while the town loads: first the model with its purchase
 * validator, then the controller that works on it and loads the window. Both are registered under
 * the CityBuilder key, where others can get them. As Perform is an iterator, nothing happens until
 * the caller steps through it.
 */
using Viruzurive.Player.Chests;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.Messages.Reminders;
using Viruzurive.PlayerView.Shop.Chests;

namespace Viruzurive.Metagame.City.Market;

public sealed class ChestsShopViewLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    private readonly ShopComponentsLocator componentsLocator = new();

    public override IEnumerator Perform()
    {
        ChestsShopModel model = new(
            servicesProvider,
            new PremiumChestPurchaseValidator(
                servicesProvider.Require<IInventoryRepository>(),
                servicesProvider.Require<ILootboxesRepository>(),
                servicesProvider.Require<IMessageDialog>()
            )
        );
        servicesProvider.Register(model, GameData.CityBuilder);
        ChestsShopController controller = new(
            model,
            new ChestsShopViewLoader(componentsLocator.chestsShopViewPrefabLocation, servicesProvider)
        );
        servicesProvider.Register(controller, GameData.CityBuilder);
        // Reminders are optional: without a notification factory the shop works all the same. They
        // ask the same model that the controller uses.
        if (servicesProvider.Get<INotificationFactory>() is { } reminders)
            servicesProvider.AddReminders(
                GameData.CityBuilder,
                reminders.CreateFreeChestReadyNotification(model),
                reminders.CreateAdsChestReadyNotification(model)
            );
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return Wait.EndOfFrame;
    }
}
