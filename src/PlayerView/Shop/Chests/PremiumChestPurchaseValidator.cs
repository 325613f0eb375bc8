using Viruzurive.Player.Chests;
using Viruzurive.Player.Heroes.Equipment;

namespace Viruzurive.PlayerView.Shop.Chests;

public delegate void ChestPurchaseValidatedDelegate(bool isUseful);

/// <summary>Keeps the player from paying for a chest in which there is nothing left for him.</summary>
public interface IPremiumChestPurchaseValidator
{
    /// <param name="validatedCallback">Called with the answer. If it is no, the player has read the reason first.</param>
    void ValidateChestPurchase(ILootbox lootbox, ChestPurchaseValidatedDelegate? validatedCallback);
}

public sealed class PremiumChestPurchaseValidator(
    IInventoriesContainer inventories,
    ILootboxesRepository lootboxesRepository,
    IMessageDialog messageDialog
) : ObjectUnderProfiler, IPremiumChestPurchaseValidator
{
    public void ValidateChestPurchase(ILootbox lootbox, ChestPurchaseValidatedDelegate? validatedCallback)
    {
        if (
            ValidateLootbox(lootbox) || lootbox.contentInfo.possibleChestsIds.Any(id => ValidateLootbox(lootboxesRepository.GetLootbox(id)))
        )
            validatedCallback?.Invoke(true);
        else
            messageDialog.ShowMessageId("default/ID_USELESS_PREMIUM_CHEST", () => validatedCallback?.Invoke(false));
    }

    private bool ValidateLootbox(ILootbox lootbox) =>
        lootbox.contentInfo.possibleInventoriesIds.Any(id =>
            inventories.GetInventory(id) is { } thing && thing.currentLevel < thing.levelsTotal
        );
}
