namespace Viruzurive.Player.Shop;

/// <summary>The shop for currencies.</summary>
public interface ICoinsController
{
    /// <summary>Its window has closed.</summary>
    event Action OnDeactivated;

    void Activate(string currencyId);
}
