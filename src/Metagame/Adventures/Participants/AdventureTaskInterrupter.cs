/*
 * Ends a hero's adventure early, for gold or for nothing, at a price taken from the time left in
 * the scheduler. InterruptTask applies the reward straight away when the price is 0; otherwise it
 * runs a payment first and applies the reward once that has succeeded. The price isn't stored but
 * worked out whenever it is read, so the price told to listeners and the one billed follow the
 * same rule.
 */
using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;

namespace Viruzurive.Metagame.Adventures.Participants;

public delegate void AdventureTaskInterruptedDelegate(IPaymentTransactionResult paymentInfo);
public delegate void AdventureTaskInterruptionPriceChanged(int newPrice);

/// <summary>Brings a hero home before his time.</summary>
public interface IAdventureTaskInterrupter
{
    /// <summary>Raised when the player has paid for bringing the hero home.</summary>
    event AdventureTaskInterruptedDelegate OnAdventureTaskInterrupted;

    void InterruptTask();
}

public interface IAdventureTaskInterruptionPriceProvider
{
    event AdventureTaskInterruptionPriceChanged OnInterruptionPriceChanged;

    /// <summary>The price in gold for bringing the hero home now.</summary>
    int currentInterruptionPrice { get; }
}

public sealed class AdventureTaskInterrupter : ListeningObject, IAdventureTaskInterrupter, IAdventureTaskInterruptionPriceProvider
{
    private const int Minute = 60;

    private readonly IAdventureScheduler scheduler;
    private readonly IInGamePaymentTransaction transaction;
    private readonly IAdventureTaskRewardPresenter rewardPresenter;

    public event AdventureTaskInterruptedDelegate? OnAdventureTaskInterrupted;
    public event AdventureTaskInterruptionPriceChanged? OnInterruptionPriceChanged;

    public AdventureTaskInterrupter(
        IAdventureScheduler scheduler,
        IInGamePaymentTransaction transaction,
        IAdventureTaskRewardPresenter rewardPresenter
    )
    {
        (this.scheduler, this.transaction, this.rewardPresenter) = (scheduler, transaction, rewardPresenter);
        Listen(() => scheduler.OnTimeTillStateEndChanged += TellPrice, () => scheduler.OnTimeTillStateEndChanged -= TellPrice);
    }

    /// <summary>
    /// Less than a minute is free; from there on it is the whole minutes plus one. So 59 seconds
    /// give 0, 60 give 2 and 125 give 125 / 60 + 1 = 3, while a price of 1 doesn't occur.
    /// </summary>
    public int currentInterruptionPrice => scheduler.secondsTillAdventureStateEnd is >= Minute and var seconds ? seconds / Minute + 1 : 0;

    public void InterruptTask()
    {
        if (currentInterruptionPrice < 1)
        {
            // Nothing is paid on this path, so OnAdventureTaskInterrupted isn't raised.
            rewardPresenter.ApplyReward();
            return;
        }
        transaction.PerformPayment(new SimpleInGamePayment(UniversalBill.Of("gold", currentInterruptionPrice)), result =>
        {
            // A failed payment gives no reward and raises no event.
            if (!result.success)
                return;
            rewardPresenter.ApplyReward();
            OnAdventureTaskInterrupted?.Invoke(result);
        });
    }

    /// <summary>
    /// Ignores the seconds it is given and reads the scheduler again, so the scheduler has to
    /// update its own value before it raises the event.
    /// </summary>
    private void TellPrice(int secondsTillStateEnd) => OnInterruptionPriceChanged?.Invoke(currentInterruptionPrice);
}
