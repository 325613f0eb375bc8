/*
 * Keeps the list window in step with the inventories model. The model raises events to open, close
 * or refresh the list, and the controller answers by reading the model again and filling the view;
 * what the player does in the view goes back as calls to the model. The view is loaded on the
 * first activation, and its handlers are attached in Connect. The loading operation builds the
 * model, links it to the hero info model and registers both model and controller.
 */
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
    private readonly KeptView<IInventoriesView> window;

    private InventoriesController(IInventoriesModel model, IInventoriesViewLoader viewLoader)
    {
        (this.model, window) = (model, new(viewLoader.LoadView));
        Listen(() => model.OnActivated += Activate, () => model.OnActivated -= Activate);
        Listen(() => model.OnDeactivated += Deactivate, () => model.OnDeactivated -= Deactivate);
    }

    /// <summary>
    /// Passes on the view's click, so others can listen before any view has been loaded.
    /// </summary>
    public event Action? OnInventoryClicked;

    public static InventoriesController Create(IInventoriesModel model, IInventoriesViewLoader viewLoader) => new(model, viewLoader);

    private void Activate() => window.Use(_ => Show(), Connect);

    /// <summary>
    /// The view may not have been loaded yet, in which case there is nothing to close.
    /// </summary>
    private void Deactivate() => window.view?.Close();

    private void Connect(IInventoriesView view)
    {
        // These handlers use the view without a null check, so they are attached here, where a
        // view exists, and not in the constructor. Running this twice for one view would double
        // the handlers and make one click act twice.
        Listen(() => model.OnInventoryUpgraded += InventoryUpgraded, () => model.OnInventoryUpgraded -= InventoryUpgraded);
        Listen(() => model.OnListChanged += Redraw, () => model.OnListChanged -= Redraw);
        Listen(() => model.OnInventoryInfoWatched += InventoryInfoWatched, () => model.OnInventoryInfoWatched -= InventoryInfoWatched);
        view.OnAttachInventory += model.AttachInventory;
        view.OnShowInventoryDetailedInfo += model.ShowDetailedInfoFor;
        // The model learns here that the list was closed, also after Deactivate; without it the
        // model would go on treating the list as open.
        view.OnViewClosed += model.MoveForeground;
        view.OnApplyRarityFilter += ApplyFilter;
        view.OnApplyTypeFilter += ApplyFilter;
        view.OnInventoryClicked += () => OnInventoryClicked?.Invoke();
    }

    private void Show()
    {
        Redraw();
        window.view!.Open();
    }

    private void Redraw()
    {
        window.view!.SetupFilters(model.GetFiltersInfo());
        window.view.ShowFiltersNotifications(model.GetFiltersNotifications());
        // Old panels are hidden first, because the loop below adds one for each thing in the
        // model's current order and would otherwise repeat them.
        window.view.HideInventories();
        if (model.inventoriesTotal == 0)
            window.view.ShowNoInventoriesWarning();
        for (int i = 0; i < model.inventoriesTotal; i++)
            window.view.AddInventory(model.GetInventoryInfoAt(i));
    }

    private void ApplyFilter(InventoryRarity rarity)
    {
        // The model raises no event when a filter is applied, so the redraw has to follow here.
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
        // Centering comes after the redraw, since an upgrade can move the thing to another place
        // in the list.
        window.view!.CenterAt(inventoryId);
    }

    private void InventoryInfoWatched(string inventoryId)
    {
        // Reading about a thing changes neither the order nor the contents of the list, so the
        // marks are updated in place without a full redraw.
        window.view!.ShowFiltersNotifications(model.GetFiltersNotifications());
        window.view.HideUnwatchedInfoIconAt(inventoryId);
    }
}

public sealed class InventoriesViewLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    private readonly InventoriesComponentsLocator componentsLocator = new();

    public override IEnumerator Perform()
    {
        InventoriesModel model = new InventoriesModel.Builder()
            .With(servicesProvider.Require<IInventoryInfoProvider>())
            .With(servicesProvider.Require<IInventoryRepository>())
            .With(servicesProvider.Require<IHeroesRepository>())
            .With(servicesProvider.Require<ICurrencyRepository>())
            .With(servicesProvider.Require<IInterpreter>())
            .With(servicesProvider.Require<IMessageDialog>())
            .With(servicesProvider.Require<IInventoryConnector>())
            .Build();
        model.ConnectTo(servicesProvider.Require<HeroFullInfoModel>());
        servicesProvider.Register(model, GameData.Metagame);
        servicesProvider.Register(
            InventoriesController.Create(model, new InventoriesViewLoader(componentsLocator.viewPrefabLocation, servicesProvider)),
            GameData.Metagame
        );
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return Wait.EndOfFrame;
    }
}
