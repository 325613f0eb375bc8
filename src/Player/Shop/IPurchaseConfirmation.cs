namespace Viruzurive.Player.Shop;

/// <summary>Tells the player what he has bought, one after the other and when there is nothing else to read.</summary>
public interface IPurchaseConfirmation
{
    /// <summary>Raised with the number of messages that the player has read.</summary>
    event Action<int> OnConfirmationsShown;

    void Activate();

    /// <param name="confirmationProduct">The name of the bought product, already translated.</param>
    /// <param name="additionalMessage">A sentence more, or none.</param>
    void Show(string confirmationProduct, string additionalMessage);
}
