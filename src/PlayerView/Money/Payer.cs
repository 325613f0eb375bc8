using Viruzurive.Player.Money;

namespace Viruzurive.PlayerView.Money;

/// <summary>The player's means to pay, as prices check them.</summary>
public sealed class Payer : ObjectUnderProfiler, IPayer
{
    private readonly ICurrencyRepository wallet;

    public Payer(ICurrencyRepository wallet)
    {
        this.wallet = wallet;
        wallet.OnCurrencyAmountChanged += (_, _, _, _) => OnPurseChanged?.Invoke(); // they live equally long
    }

    public event Action? OnPurseChanged;

    public bool CanPay(string currency, int amount) => wallet.GetCurrencyAmount(currency) >= amount;
}
