namespace Viruzurive.Player.Shop;

/// <param name="success">Whether the player has any use for the product.</param>
/// <param name="errorLocalizationId">The key of a text that says why the player has no use for the product; none if he has one.</param>
public delegate void PackProductPurchaseSenseValidationCompletedDelegate(bool success, string? errorLocalizationId);

/// <summary>An amount of one thing that the market sells: coins, chests or copies of a piece of equipment.</summary>
public interface IPackProduct
{
    string titleId { get; }
    PackProductType type { get; }
    string productId { get; }
    int amount { get; }

    /// <summary>Gives the items to the player.</summary>
    void Apply();
    void ValidatePurchaseSense(PackProductPurchaseSenseValidationCompletedDelegate? successCallback);
}
