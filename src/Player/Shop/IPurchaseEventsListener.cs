namespace Viruzurive.Player.Shop;

/// <summary>Sells one kind of store products and gives them to the player.</summary>
public interface IPurchaseEventsListener
{
    /// <summary>
    /// Whether this delivers the product. A payment may be completed when the product is no longer on sale, and nobody else delivers it then.
    /// </summary>
    bool IsProductSupported(int productIndex);
    void OnProductBought(int productIndex);
    void OnProductPaymentFailed(int productIndex);
}
