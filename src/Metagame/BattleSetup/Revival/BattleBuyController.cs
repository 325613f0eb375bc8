/*
 * Pays a bill from the player's currencies or reports that it can't be paid. Pay in the base class
 * checks the bill, takes the money and answers through the callback, while a subclass decides what
 * the player is told when the money is short.
 */
using Viruzurive.Player.Money;

namespace Viruzurive.Metagame.BattleSetup.Revival;

/// <summary>Pays with the player's own money, and tells him when he hasn't enough.</summary>
public abstract class BaseBuyController(
    ICurrencyRepository currencyRepository,
    IQuestionDialog questionDialog,
    IMessageDialog messageDialog
) : ObjectUnderProfiler
{
    protected ICurrencyRepository currencyRepository { get; } = currencyRepository;
    protected IQuestionDialog questionDialog { get; } = questionDialog;
    protected IMessageDialog messageDialog { get; } = messageDialog;

    /// <summary>
    /// The callback, if there is one, is called once before Pay returns: with true when the money
    /// has been taken, with false when nothing was.
    /// </summary>
    public virtual void Pay(IBill bill, Action<bool>? acceptedCallback)
    {
        if (currencyRepository.CanPayBill(bill))
        {
            currencyRepository.PayBill(bill);
            acceptedCallback?.Invoke(true);
            return;
        }
        // The caller hears of the refusal before the message is shown, so whatever it does in
        // response comes first.
        acceptedCallback?.Invoke(false);
        ShowNoResourcesMessage(bill);
    }

    protected abstract void ShowNoResourcesMessage(IBill bill);
}

public interface IBattleBuyController
{
    void Pay(IBill bill, Action<bool>? acceptedCallback);
}

/// <summary>Pays during a battle, where the player is never led to a shop.</summary>
public sealed class BattleBuyController(
    ICurrencyRepository currencyRepository,
    IQuestionDialog questionDialog,
    IMessageDialog messageDialog
) : BaseBuyController(currencyRepository, questionDialog, messageDialog), IBattleBuyController
{
    protected override void ShowNoResourcesMessage(IBill bill) =>
        messageDialog.ShowMessageId("default/ID_NO_RESOURCES_MESSAGE", closedCallback: null);
}
