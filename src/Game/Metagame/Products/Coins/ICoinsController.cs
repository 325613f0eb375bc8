namespace Viruzurive.Game.Metagame.Products.Coins;

/// <summary>The shop for currencies.</summary>
public interface ICoinsController
{
    void Activate(string currencyId);
}
