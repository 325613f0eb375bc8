namespace Viruzurive.Player.Money;

/// <summary>The amounts of all currencies. It stores what it is given: checking and clamping are the wallet's.</summary>
public interface IPurse
{
    /// <summary>Raised with the currency's id after each write, even if the amount stayed the same.</summary>
    event Action<string> OnCurrencyAmountChanged;
    event Action<string> OnSpentCurrencyAmountChanged;

    bool IsInitialized();
    void SetInitialized();
    int GetCurrencyAmount(string currencyId);
    void SetCurrencyAmount(string currencyId, int amount);
    void SetSpentAmountTotal(string currencyId, int amount);
    int GetSpentAmountTotal(string currencyId);
}
