using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Core.Dialogs;

namespace Viruzurive.Player.Money.Payments;

/// <summary>
/// Takes the price from the wallet. Whoever sells gives the goods in the same call: one save holds both. One click never spends most of the
/// gold there is: the player is asked first.
/// </summary>
public sealed class PaidInGamePaymentMethod(
    ICurrencyRepository currencyRepository,
    ICurrenciesLackHandler currenciesLackHandler,
    IQuestionDialog questionDialog,
    IInterpreter interpreter
) : ObjectUnderProfiler, IInGamePaymentMethod
{
    private const string Gold = "gold";
    private const int LeastDear = 10;
    private const float DearShare = .75f;

    public void DoPayment(IInGamePayment payment, InGamePaymentPerformedDelegate performedCallback)
    {
        IBill bill = payment.bill;
        int gold = bill.GetCurrencyAmount(Gold),
            purse = currencyRepository.GetCurrencyAmount(Gold);
        if (payment.isAgreed || gold < LeastDear || gold > purse || gold < purse * DearShare)
            Pay(bill, performedCallback);
        else
            questionDialog.ShowQuestion(
                string.Format(CultureInfo.InvariantCulture, interpreter.Translate("default/ID_MOST_OF_GOLD_QUESTION"), gold, purse),
                yes =>
                {
                    if (yes)
                        Pay(payment.bill, performedCallback);
                    else
                        performedCallback(new PaidPaymentTransactionResult(spentCurrencies: null));
                }
            );
    }

    private void Pay(IBill bill, InGamePaymentPerformedDelegate performedCallback)
    {
        if (currencyRepository.CanPayBill(bill))
        {
            currencyRepository.PayBill(bill);
            performedCallback(new PaidPaymentTransactionResult(bill));
            return;
        }
        performedCallback(new PaidPaymentTransactionResult(spentCurrencies: null));
        string name = bill.currenciesNames.First(name => currencyRepository.GetCurrencyAmount(name) < bill.GetCurrencyAmount(name));
        currenciesLackHandler.HandleCurrenciesLack(currencyRepository.GetCurrencyType(name), currencyRepository.GetCurrencyId(name));
    }

    public sealed class PaidPaymentTransactionResult(IBill? spentCurrencies) : IPaymentTransactionResult
    {
        public bool success => spentCurrencies is not null;
        public IBill? spentCurrencies { get; } = spentCurrencies;
        public InGamePaymentMethodType paymentMethodType => InGamePaymentMethodType.Paid;
    }
}
