namespace Viruzurive.PlayerView.Equipment.About;

/// <summary>Lives as long as its model, which alone knows it.</summary>
public sealed class InventoryInfoController : ObjectUnderProfiler
{
    private readonly IInventoryInfoModel model;
    private readonly IInventoryInfoViewLoader viewLoader;
    private IInventoryInfoView? view;

    private InventoryInfoController(IInventoryInfoModel model, IInventoryInfoViewLoader viewLoader)
    {
        (this.model, this.viewLoader) = (model, viewLoader);
        model.OnActivated += Activate;
        model.OnDeactivated += () => view?.Close();
    }

    public static InventoryInfoController Create(IInventoryInfoModel model, IInventoryInfoViewLoader viewLoader) => new(model, viewLoader);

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

    private void Connect(IInventoryInfoView view)
    {
        model.OnInventoryEquipted += _ => view.Close();
        view.OnEquiptInventory += model.EquiptInventory;
        view.OnUpgradeInventory += () =>
        {
            model.UpgradeInventory();
            view.FillWith(model.GetInventoryInfo());
        };
    }

    private void Show()
    {
        view!.FillWith(model.GetInventoryInfo());
        view.Open();
    }
}
