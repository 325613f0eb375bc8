namespace Viruzurive.Player.Money;

/// <summary>An income that the profile notes until it is paid: whoever pays it strikes it out in the same step.</summary>
public interface IOwedIncome : IIncome
{
    void Settle(IIncome paid);
}
