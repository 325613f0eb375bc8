using Viruzurive.Player.Storage;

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

public sealed class Purse(IReadOnlyDictionary<string, string> data, IDeviceDisk disk) : UserDataStorage(data, disk, STORAGE_ID), IPurse
{
    public const string STORAGE_ID = "purse";

    public event Action<string>? OnCurrencyAmountChanged;
    public event Action<string>? OnSpentCurrencyAmountChanged;

    public bool IsInitialized() => GetFlag("purse_initialized");

    public void SetInitialized() => SetFlag("purse_initialized", true);

    public int GetCurrencyAmount(string currencyId) => GetInt(currencyId);

    public void SetCurrencyAmount(string currencyId, int amount)
    {
        SetInt(currencyId, amount);
        OnCurrencyAmountChanged?.Invoke(currencyId);
    }

    public void SetSpentAmountTotal(string currencyId, int amount)
    {
        SetInt("ST_" + currencyId, amount);
        OnSpentCurrencyAmountChanged?.Invoke(currencyId);
    }

    public int GetSpentAmountTotal(string currencyId) => GetInt("ST_" + currencyId);
}
