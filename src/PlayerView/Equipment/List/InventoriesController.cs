using Viruzurive.Battle.Rules.Config;
using Viruzurive.Core.Device;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;
using Viruzurive.PlayerView.Heroes.Cards;

namespace Viruzurive.PlayerView.Equipment.List;

public interface IInventoryClickHandler
{
    event Action? OnInventoryClicked;
}

public sealed class InventoriesController : ListeningObject, IInventoryClickHandler
{
    private readonly IInventoriesModel model;
    private readonly IInventoriesViewLoader viewLoader;
    private IInventoriesView? view;

    private InventoriesController(IInventoriesModel model, IInventoriesViewLoader viewLoader)
    {
        (this.model, this.viewLoader) = (model, viewLoader);
        Listen(() => model.OnActivated += Activate, () => model.OnActivated -= Activate);
        Listen(() => model.OnDeactivated += Deactivate, () => model.OnDeactivated -= Deactivate);
    }

    public event Action? OnInventoryClicked;

    public static InventoriesController Create(IInventoriesModel model, IInventoriesViewLoader viewLoader) => new(model, viewLoader);

    private void Activate()
    {
        if (view is not null)
        {
            Show();
            return;
        }
        viewLoader.LoadView(loaded =>
        {
            if (loaded is null) return;
            if (view is null) Connect(view = loaded);
            Show();
        });
    }

    private void Deactivate() => view?.Close();

    private void Connect(IInventoriesView view)
    {
        Listen(() => model.OnInventoryUpgraded += InventoryUpgraded, () => model.OnInventoryUpgraded -= InventoryUpgraded);
        Listen(() => model.OnInventoryInfoWatched += InventoryInfoWatched, () => model.OnInventoryInfoWatched -= InventoryInfoWatched);
        view.OnAttachInventory += model.AttachInventory;
        view.OnShowInventoryDetailedInfo += model.ShowDetailedInfoFor;
        view.OnViewClosed += model.MoveForeground;
        view.OnApplyRarityFilter += ApplyFilter;
        view.OnApplyTypeFilter += ApplyFilter;
        view.OnInventoryClicked += () => OnInventoryClicked?.Invoke();
    }

    private void Show()
    {
        Redraw();
        view!.Open();
    }

    private void Redraw()
    {
        view!.SetupFilters(model.GetFiltersInfo());
        view.ShowFiltersNotifications(model.GetFiltersNotifications());
        view.HideInventories();
        if (model.inventoriesTotal == 0) view.ShowNoInventoriesWarning();
        for (int i = 0; i < model.inventoriesTotal; i++) view.AddInventory(model.GetInventoryInfoAt(i));
    }

    private void ApplyFilter(InventoryRarity rarity)
    {
        model.ApplyFilter(rarity);
        Redraw();
    }

    private void ApplyFilter(InventorySlotId slot)
    {
        model.ApplyFilter(slot);
        Redraw();
    }

    private void InventoryUpgraded(string inventoryId)
    {
        Redraw();
        view!.CenterAt(inventoryId);
    }

    private void InventoryInfoWatched(string inventoryId)
    {
        view!.ShowFiltersNotifications(model.GetFiltersNotifications());
        view.HideUnwatchedInfoIconAt(inventoryId);
    }
}

public sealed class InventoriesViewLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor) : LoadingOperationWithoutFailResult
{
    private readonly InventoriesComponentsLocator componentsLocator = new();

    public override IEnumerator Perform()
    {
        InventoriesModel model = new InventoriesModel.Builder()
            .With(servicesProvider.Require<IInventoryInfoProvider>()).With(servicesProvider.Require<IInventoryRepository>()).With(servicesProvider.Require<IHeroesRepository>())
            .With(servicesProvider.Require<ICurrencyRepository>()).With(servicesProvider.Require<IInterpreter>()).With(servicesProvider.Require<IMessageDialog>())
            .With(servicesProvider.Require<IInventoryConnector>()).Build();
        model.ConnectTo(servicesProvider.Require<HeroFullInfoModel>());
        servicesProvider.Register(model, GameData.Metagame);
        servicesProvider.Register(InventoriesController.Create(model, new InventoriesViewLoader(componentsLocator.viewPrefabLocation, servicesProvider)), GameData.Metagame);
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return Wait.EndOfFrame;
    }
}
