/*
 * Charges for a hired mercenary after asking the player, and remembers the payment so that it
 * isn't asked for twice. Perform first looks at the stored flag, then shows the question, then
 * runs the transaction, and reports the result through the callback. The same price text serves
 * both for the bill and for the question's wording.
 */
using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;
using Viruzurive.Player.Warmode;

namespace Viruzurive.Metagame.Warmode.Mercenaries;

public delegate void MercenaryHirePaymentCompletedDelegate(bool success);

/// <summary>A mercenary is paid once a battle, however often the team changes before it.</summary>
public interface IMercenaryHirePayment
{
    /// <param name="completedCallback">Isn't called when the player says no.</param>
    void Perform(MercenaryHirePaymentCompletedDelegate completedCallback);
}

public sealed class MercenaryHirePayment(
    string price,
    IInGamePaymentTransaction transaction,
    IHireMercenaryPaymentConfirmation confirmation,
    IWarmodeStorage storage
) : ObjectUnderProfiler, IMercenaryHirePayment
{
    private readonly SimpleInGamePayment payment = new(UniversalBill.Parse(price, "mercenaryHirePrice"));

    public void Perform(MercenaryHirePaymentCompletedDelegate completedCallback)
    {
        // An earlier payment counts as success: the callback runs at once, with neither a question
        // nor a charge.
        if (storage.mercenaryPaymentPerformed)
        {
            completedCallback(true);
            return;
        }
        confirmation.Show(accepted =>
        {
            if (accepted)
                transaction.PerformPayment(payment, result =>
                {
                    // The flag is set only on success, so a failed payment can be tried again, and
                    // before the callback, so that code called from there already sees it.
                    if (result.success)
                        storage.mercenaryPaymentPerformed = true;
                    completedCallback(result.success);
                });
        });
    }
}

public delegate void HireMercenaryPaymentConfirmedDelegate(bool accepted);

public interface IHireMercenaryPaymentConfirmation
{
    void Show(HireMercenaryPaymentConfirmedDelegate confirmedCallback);
}

public sealed class HireMercenaryPaymentConfirmation(
    string price,
    IQuestionDialog questionDialog,
    IInterpreter interpreter,
    ICurrencyRepository currencyRepository
) : ObjectUnderProfiler, IHireMercenaryPaymentConfirmation
{
    /// <summary>
    /// The text is made once, at creation. For "gold:3" the amount "3" fills the first placeholder
    /// and the icon of "gold" the second. Further parts after another colon are ignored.
    /// </summary>
    private readonly string hireConditions = price.Split(':') is [var currency, var amount, ..]
        ? string.Format(
            CultureInfo.InvariantCulture,
            interpreter.Translate("default/ID_HIRE_MERCENARY_QUESTION"),
            amount,
            currencyRepository.GetCurrencyTextIcon(currency)
        )
        : "";

    public void Show(HireMercenaryPaymentConfirmedDelegate confirmedCallback) =>
        questionDialog.ShowQuestion(hireConditions, accepted => confirmedCallback(accepted));
}
