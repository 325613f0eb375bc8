namespace Viruzurive.Player.Shop;

/// <param name="success">Whether the player can use it.</param>
/// <param name="errorLocalizationId">Why not; none when he can.</param>
public delegate void PackProductPurchaseSenseValidationCompletedDelegate(bool success, string? errorLocalizationId);

/// <summary>So many of one thing that the market sells: coins, chests or copies of something to wear.</summary>
public interface IPackProduct
{
    string titleId { get; }
    PackProductType type { get; }
    string productId { get; }
    int amount { get; }

    /// <summary>Gives it to the player.</summary>
    void Apply();
    void ValidatePurchaseSense(PackProductPurchaseSenseValidationCompletedDelegate? successCallback);
}
