/*
 * Prepares the city's build window in two loading steps, each of which registers its services
 * under GameData.CityBuilder and then adds its share to the common progress. The first step makes
 * the build order from the configured building names and the city's structure. The second requires
 * an ICityBuildingOrder for its model, so an order has to be registered by then. It gives the
 * model to the controller, and the controller to the city's screen if there is one.
 */
using Viruzurive.Core.Device;
using Viruzurive.Metagame.City.Actions;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Player.City;
using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;

namespace Viruzurive.Metagame.City.Build;

public sealed class BuildingsBuildOrderLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        servicesProvider.Register(
            new CityBuildingBuildOrder(
                servicesProvider.Require<IConfigsRepository>().GetConfig<IBuildingsBuildOrderConfig>("")!.buildingNames,
                servicesProvider.Require<ICityBuildingStructure>()
            ),
            GameData.CityBuilder
        );
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }
}

public sealed class BuildActionLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        // One locator names both the folder of the pictures and the bundle whose assets provider
        // loads them, so the two have to be taken from the same locator.
        ComponentLocator portraits = new CityComponentsLocator().buildingsAvatarsLocation;
        BuildActionModel model = new(
            servicesProvider.Require<ICityBuildingStructure>(),
            new CityPortraitsResourcesRepository(portraits.path, servicesProvider.Require<IAssetsProvider>(portraits.bundle)),
            servicesProvider.Require<ICityBuildingOrder>(),
            servicesProvider.Require<IInterpreter>(),
            servicesProvider.Require<ICurrencyRepository>(),
            servicesProvider.Require<IInGamePaymentTransaction>(),
            servicesProvider.Require<IPostBuildActionsRepository>(),
            servicesProvider.Require<ICityLevelProvider>()
        );
        servicesProvider.Register(model, GameData.CityBuilder);
        BuildActionController action = new(
            model,
            new BuildActionViewLoader(new CityComponentsLocator().buildActionViewPrefabLocation, servicesProvider),
            servicesProvider.Require<IAudioPlayer>(),
            servicesProvider.Require<ICityBuildingStructure>()
        );
        servicesProvider.Register(action, GameData.CityBuilder);
        // Without the town there is no house or button that could open this.
        servicesProvider.Get<CityBuilderController>()?.AddSupportedAction(action);
        // The counter needs a view that has a marker for building. Without either, BuildErrand
        // isn't even required.
        if (servicesProvider.Get<CityBuilderView>()?.FindMarker(CityBuilderAction.Build) is { } marker)
            servicesProvider.Register(new EventsCounter(marker, servicesProvider.Require<BuildErrand>()), GameData.CityBuilder);
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return Wait.EndOfFrame;
    }

    private sealed class BuildActionViewLoader(ComponentLocator location, IGameServicesProvider services)
        : ViewLoader<IBuildActionView>(location, services, GameData.CityBuilder)
    {
        protected override void Prepare(IBuildActionView view)
        {
            // The dialog and the info widget aren't part of IBuildActionView, so only the concrete
            // window can take them. Until they are set, its warnings and descriptions are dropped
            // silently.
            if (view is not BuildActionView window)
                return;
            window.messageDialog = servicesProvider.Require<IMessageDialog>();
            window.infoWidget = servicesProvider.Require<IInfoWidget>();
        }
    }
}
