using Viruzurive.Core.Windows.Elements;
using Viruzurive.Metagame.City.Actions;
using Viruzurive.Player.Chests;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.Messages.Reminders;
using Viruzurive.PlayerView.Shop.Chests;

namespace Viruzurive.Metagame.City.Market;

public sealed class ChestsShopViewLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor) : LoadingOperationWithoutFailResult
{
    private readonly ShopComponentsLocator componentsLocator = new();

    public override IEnumerator Perform()
    {
        ChestsShopModel model = new(servicesProvider, new PremiumChestPurchaseValidator(
            servicesProvider.Require<IInventoryRepository>(), servicesProvider.Require<ILootboxesRepository>(), servicesProvider.Require<IMessageDialog>()));
        servicesProvider.Register(model, GameData.CityBuilder);
        ChestsShopController controller = new(model, new ChestsShopViewLoader(componentsLocator.chestsShopViewPrefabLocation, servicesProvider));
        servicesProvider.Register(controller, GameData.CityBuilder);
        if (servicesProvider.AddMarkerToHouse(CityBuilderAction.Shop, "MarketMarker") is { } marker)
            servicesProvider.Register(new MarketSign(marker, controller, servicesProvider.Require<ICityBuildingStructure>()), SubsystemIdentity.RELEASABLE, GameData.CityBuilder);
        if (servicesProvider.Get<INotificationFactory>() is { } factory)
        {
            Remind(factory.CreateFreeChestReadyNotification(model));
            Remind(factory.CreateAdsChestReadyNotification(model));
        }
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return Wait.EndOfFrame;
    }

    private void Remind(INotification notification)
    {
        servicesProvider.Register(notification, GameData.CityBuilder);
        servicesProvider.Require<INotificationScheduler>().AddNotification(notification);
    }
}

/// <summary>Says above the market how many chests there are to open without paying.</summary>
public sealed class MarketSign : ListeningObject
{
    public MarketSign(EventMarker marker, IChestsShopController chests, ICityBuildingStructure houses)
    {
        Listen(() => chests.OnEventsAmountChanged += Refresh, () => chests.OnEventsAmountChanged -= Refresh);
        Listen(() => houses.OnBuildingUpgradeFinished += HouseBuilt, () => houses.OnBuildingUpgradeFinished -= HouseBuilt);
        Refresh();

        void HouseBuilt(ICityBuilding house) => Refresh();
        void Refresh() => marker.SetEventsTotal(houses.FindBuildingsForAction(CityBuilderAction.Shop).Any(static house => house.currentGradeLevel > 0) ? chests.eventsTotal : 0);
    }
}
