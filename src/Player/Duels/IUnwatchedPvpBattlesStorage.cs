/*
 * Counts the battles not yet watched; listeners get the current amount and needn't read the total.
 */
namespace Viruzurive.Player.Duels;

public delegate void UnwatchedBattlesAmountChangedDelegate(int currentAmount);

public interface IUnwatchedPvpBattlesStorage
{
    event UnwatchedBattlesAmountChangedDelegate OnUnwatchedBattlesAmountChanged;

    int unwatchedBattlesTotal { get; set; }
}
