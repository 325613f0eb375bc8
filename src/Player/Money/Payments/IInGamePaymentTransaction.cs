namespace Viruzurive.Player.Money.Payments;

public delegate void InGamePaymentTransactionFinishedDelegate(IPaymentTransactionResult result);

/// <summary>Through this everything in the game is paid.</summary>
public interface IInGamePaymentTransaction
{
    /// <param name="finishedCallback">
    /// Called when the player has paid or declined. It isn't called when he lacks the money or there is no film to watch: a message has
    /// told him so.
    /// </param>
    void PerformPayment(IInGamePayment payment, InGamePaymentTransactionFinishedDelegate? finishedCallback);
    void Hide();
}

public interface IPaymentTransactionResult
{
    bool success { get; }

    /// <summary>The price that was taken from the wallet; none when nothing was taken.</summary>
    IBill? spentCurrencies { get; }
    InGamePaymentMethodType paymentMethodType { get; }
}
