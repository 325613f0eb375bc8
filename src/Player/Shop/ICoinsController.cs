namespace Viruzurive.Player.Shop;

/// <summary>The shop for currencies.</summary>
public interface ICoinsController
{
    void Activate(string currencyId);
}
