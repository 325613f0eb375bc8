namespace Viruzurive.Player.Shop;

/// <summary>Sells one kind of store products and gives them to the player.</summary>
public interface IPurchaseEventsListener
{
    bool IsProductSupported(int productIndex);
    void OnProductBought(int productIndex);
    void OnProductPaymentFailed(int productIndex);
}
