/*
 * Pays a bill out of the currency repository if that can pay it, and otherwise reports the failure
 * and turns to the handler of lacking currencies.
 */
namespace Viruzurive.Player.Money.Payments;

/// <summary>Takes the price from the wallet. Whoever sells gives the goods in the same call: one save holds both.</summary>
public sealed class PaidInGamePaymentMethod(ICurrencyRepository currencyRepository, ICurrenciesLackHandler currenciesLackHandler)
    : ObjectUnderProfiler,
        IInGamePaymentMethod
{
    public void DoPayment(IInGamePayment payment, InGamePaymentPerformedDelegate performedCallback)
    {
        // Read once, so that the check, the payment and the result speak of the same bill.
        IBill bill = payment.bill;
        if (currencyRepository.CanPayBill(bill))
        {
            currencyRepository.PayBill(bill);
            performedCallback(new PaidPaymentTransactionResult(bill));
            return;
        }
        performedCallback(new PaidPaymentTransactionResult(spentCurrencies: null));
        // The handler is told of the bill's first currency alone, and after the caller has learned
        // of the failure. First throws on a bill without currencies.
        string name = bill.currenciesNames.First();
        currenciesLackHandler.HandleCurrenciesLack(currencyRepository.GetCurrencyType(name), currencyRepository.GetCurrencyId(name));
    }

    public sealed class PaidPaymentTransactionResult(IBill? spentCurrencies) : IPaymentTransactionResult
    {
        /// <summary>
        /// A missing bill is the mark of failure, so success can't contradict what was spent.
        /// </summary>
        public bool success => spentCurrencies is not null;
        public IBill? spentCurrencies { get; } = spentCurrencies;
        public InGamePaymentMethodType paymentMethodType => InGamePaymentMethodType.Paid;
    }
}
