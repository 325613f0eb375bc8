/*
 * Assembles what stands behind the window about a thing: the connector, the model and the
 * controller. It draws on the repositories, the message dialog and the interpreter, so these must
 * be registered before Perform runs. The connector and the model are registered for others to use,
 * while the controller only gets the model and a loader for the window.
 */
using Viruzurive.Core.Device;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;

namespace Viruzurive.PlayerView.Equipment.About;

public sealed class InventoryInfoViewLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    private readonly InventoriesComponentsLocator componentsLocator = new();

    public override IEnumerator Perform()
    {
        IInventoryRepository inventories = servicesProvider.Require<IInventoryRepository>();
        IHeroesRepository heroes = servicesProvider.Require<IHeroesRepository>();
        InventoryConnector connector = new(heroes, inventories, servicesProvider.Require<IMessageDialog>());
        servicesProvider.Register(connector, GameData.Common);
        // The connector has to exist by now, as the model asks it which heroes can take a thing.
        InventoryInfoModel model = new InventoryInfoModel.Builder()
            .With(inventories)
            .With(servicesProvider.Require<ICurrencyRepository>())
            .With(connector)
            .With(heroes)
            .With(servicesProvider.Require<IInterpreter>())
            .Build();
        servicesProvider.Register(model, GameData.Common);
        InventoryInfoController.Create(model, new InventoryInfoViewLoader(componentsLocator.infoViewPrefabLocation, servicesProvider));
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        // The work above is done in one go; this single wait lets the frame end before the
        // operation finishes.
        yield return Wait.EndOfFrame;
    }
}
