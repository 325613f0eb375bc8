namespace Viruzurive.PlayerView.Equipment.About;

/// <summary>
/// Opens and closes the window about a thing when the model asks for it. Only the model's events refer to it, so it lives as long as the
/// model.
/// </summary>
public sealed class InventoryInfoController : ObjectUnderProfiler
{
    private readonly IInventoryInfoModel model;
    private readonly KeptView<IInventoryInfoView> window;

    private InventoryInfoController(IInventoryInfoModel model, IInventoryInfoViewLoader viewLoader)
    {
        (this.model, window) = (model, new(viewLoader.LoadView));
        model.OnActivated += Activate;
        model.OnDeactivated += () => window.view?.Close();
    }

    public static InventoryInfoController Create(IInventoryInfoModel model, IInventoryInfoViewLoader viewLoader) => new(model, viewLoader);

    private void Activate() => window.Use(_ => Show(), Connect);

    private void Connect(IInventoryInfoView view)
    {
        model.OnInventoryEquipted += _ => view.Close();
        view.OnLeft += () => model.OnQuantityChanged -= Fill;
        view.OnEquiptInventory += model.EquiptInventory;
        view.OnUpgradeInventory += () =>
        {
            model.UpgradeInventory();
            Fill();
        };
    }

    private void Show()
    {
        Fill();
        window.view!.Open();
        model.OnQuantityChanged -= Fill;
        model.OnQuantityChanged += Fill;
    }

    private void Fill() => window.view?.FillWith(model.GetInventoryInfo());
}
