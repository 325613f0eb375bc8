/*
 * Holds the current goal in memory and its serialized form in the storage, from which it is
 * restored when the provider is created. UpdateGoal draws a new goal at once, or after a
 * successful payment if the reason is a paid switch. The drawing hands the present goal to the
 * generator, so a switch moves on to a rarer type until ClearGoal lets the choice start from the
 * beginning.
 */
using Viruzurive.Player.Adventures;
using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;

namespace Viruzurive.Metagame.Adventures.Goals;

/// <summary>
/// The goal is null when none could be generated.
/// </summary>
public delegate void AdventureGoalUpdatedDelegate(IAdventureTaskGoal? goal);
public delegate void AdventureTaskGoalSwitchPaymentPerformedDelegate(bool success);

/// <summary>Keeps the goal of the current adventure, and replaces it by another one.</summary>
public interface IAdventureTaskGoalProvider
{
    IAdventureTaskGoal? currentGoal { get; }

    /// <param name="updatedCallback">Called with the new goal; not when the player doesn't pay for the change.</param>
    void UpdateGoal(AdventureTaskGoalChangedReason changedReason, AdventureGoalUpdatedDelegate updatedCallback);
    void ClearGoal();
}

public sealed class AdventureTaskGoalProvider(
    IAdventureTaskGoalGenerator adventureGoalGenerator,
    IAdventureTaskGoalSwitchPayment switchPayment,
    IAdventureTaskGoalStorage adventureGoalStorage
) : ObjectUnderProfiler, IAdventureTaskGoalProvider
{
    /// <summary>
    /// An empty or unreadable saved text gives null, so the provider then starts without a goal.
    /// </summary>
    public IAdventureTaskGoal? currentGoal { get; private set; } =
        adventureGoalGenerator.DeserializeGoal(adventureGoalStorage.adventureGoal);

    public void UpdateGoal(AdventureTaskGoalChangedReason changedReason, AdventureGoalUpdatedDelegate updatedCallback)
    {
        if (changedReason != AdventureTaskGoalChangedReason.PaidSwitch)
            Draw(updatedCallback);
        else
            switchPayment.Perform(success =>
            {
                if (success)
                    Draw(updatedCallback);
            });
    }

    /// <summary>
    /// Both have to be emptied together: the empty text is what DeserializeGoal reads as no goal at
    /// the next start.
    /// </summary>
    public void ClearGoal() => (currentGoal, adventureGoalStorage.adventureGoal) = (null, "");

    private void Draw(AdventureGoalUpdatedDelegate updatedCallback)
    {
        currentGoal = adventureGoalGenerator.GenerateGoal(currentGoal);
        if (currentGoal is not null)
            adventureGoalStorage.adventureGoal = currentGoal.Serialize();
        // Called last, so that the receiver already finds the new goal in currentGoal.
        updatedCallback(currentGoal);
    }
}

public interface IAdventureTaskGoalSwitchPayment
{
    void Perform(AdventureTaskGoalSwitchPaymentPerformedDelegate performedCallback);
}

public sealed class AdventureTaskGoalSwitchPayment(IBill switchPrice, IInGamePaymentTransaction transaction)
    : ObjectUnderProfiler,
        IAdventureTaskGoalSwitchPayment
{
    /// <summary>
    /// Only success or failure is passed on; the caller learns nothing of the reason.
    /// </summary>
    public void Perform(AdventureTaskGoalSwitchPaymentPerformedDelegate performedCallback) =>
        transaction.PerformPayment(new SimpleInGamePayment(switchPrice), result => performedCallback(result.success));
}
