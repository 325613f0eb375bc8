/*
 * Opens a window with the new state of a thing whenever the repository reports an upgrade, and
 * plays a sound with it. InventoryUpgradeResult reacts to the repository's event, not to the
 * payment or the button, so it needs no link to the code that asked for the upgrade. The loading
 * operation creates it with a loader for the window and registers it for the metagame.
 */
using Viruzurive.Player.Heroes.Equipment;

namespace Viruzurive.PlayerView.Equipment.LevelUp;

/// <summary>Shows a thing after its upgrade.</summary>
public sealed class InventoryUpgradeResult : ListeningObject
{
    private readonly KeptView<IUpgradedInventoryView> window;
    private readonly IAudioPlayer audioPlayer;

    public InventoryUpgradeResult(
        IInventoryRepository inventoryRepository,
        IUpgradedInventoryViewLoader viewLoader,
        IAudioPlayer audioPlayer
    )
    {
        (window, this.audioPlayer) = (new(viewLoader.LoadView), audioPlayer);
        Listen(
            () => inventoryRepository.OnInventoryUpgraded += InventoryUpgraded,
            () => inventoryRepository.OnInventoryUpgraded -= InventoryUpgraded
        );
    }

    private void InventoryUpgraded(IInventory inventory, IUpgradedInventoryInfo info) => window.Use(_ => Show(info));

    private void Show(IUpgradedInventoryInfo info)
    {
        // The view is read from the window, so Show may run only from the Use callback, when a
        // view is there. It is filled before it opens so that the previous thing's data isn't
        // shown.
        window.view!.FillWith(info);
        window.view.Open();
        audioPlayer.PlaySound("upgrade_inventory");
    }
}

public sealed class UpgradedInventoryViewLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    private readonly InventoriesComponentsLocator componentsLocator = new();

    public override IEnumerator Perform()
    {
        servicesProvider.Register(
            new InventoryUpgradeResult(
                servicesProvider.Require<IInventoryRepository>(),
                new UpgradedInventoryViewLoader(componentsLocator.upgradedInventoryViewPrefabLocation, servicesProvider),
                servicesProvider.Require<IAudioPlayer>()
            ),
            GameData.Metagame
        );
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return Wait.EndOfFrame;
    }
}
