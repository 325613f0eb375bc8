using Viruzurive.Player.Storage;

namespace Viruzurive.Player.Money;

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
