using Viruzurive.Player.Heroes.Equipment;

namespace Viruzurive.PlayerView.Equipment.LevelUp;

/// <summary>Shows what a thing has become.</summary>
public sealed class InventoryUpgradeResult : ListeningObject
{
    private readonly IUpgradedInventoryViewLoader viewLoader;
    private readonly IAudioPlayer audioPlayer;
    private IUpgradedInventoryView? view;

    public InventoryUpgradeResult(IInventoryRepository inventoryRepository, IUpgradedInventoryViewLoader viewLoader, IAudioPlayer audioPlayer)
    {
        (this.viewLoader, this.audioPlayer) = (viewLoader, audioPlayer);
        Listen(() => inventoryRepository.OnInventoryUpgraded += InventoryUpgraded, () => inventoryRepository.OnInventoryUpgraded -= InventoryUpgraded);
    }

    private void InventoryUpgraded(IInventory inventory, IUpgradedInventoryInfo info)
    {
        if (view is not null)
        {
            Show(info);
            return;
        }
        viewLoader.LoadView(loaded =>
        {
            if (loaded is null) return;
            view = loaded;
            Show(info);
        });
    }

    private void Show(IUpgradedInventoryInfo info)
    {
        view!.FillWith(info);
        view.Open();
        audioPlayer.PlaySound("upgrade_inventory");
    }
}

public sealed class UpgradedInventoryViewLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor) : LoadingOperationWithoutFailResult
{
    private readonly InventoriesComponentsLocator componentsLocator = new();

    public override IEnumerator Perform()
    {
        servicesProvider.Register(new InventoryUpgradeResult(
            servicesProvider.Require<IInventoryRepository>(), new UpgradedInventoryViewLoader(componentsLocator.upgradedInventoryViewPrefabLocation, servicesProvider),
            servicesProvider.Require<IAudioPlayer>()), GameData.Metagame);
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return Wait.EndOfFrame;
    }
}
