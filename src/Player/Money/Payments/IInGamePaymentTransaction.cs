namespace Viruzurive.Player.Money.Payments;

public delegate void InGamePaymentTransactionFinishedDelegate(IPaymentTransactionResult result);

/// <summary>Through this everything in the game is paid.</summary>
public interface IInGamePaymentTransaction
{
    /// <param name="finishedCallback">
    /// Called when it is paid or called off. Without enough money or a film to watch nothing comes: the player has read why.
    /// </param>
    void PerformPayment(IInGamePayment payment, InGamePaymentTransactionFinishedDelegate? finishedCallback);
    void Hide();
}

public interface IPaymentTransactionResult
{
    bool success { get; }

    /// <summary>None when nothing was taken from the wallet.</summary>
    IBill? spentCurrencies { get; }
    InGamePaymentMethodType paymentMethodType { get; }
}
