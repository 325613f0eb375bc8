using Viruzurive.Player.Money;

namespace Viruzurive.Player.Chests;

/// <summary>The money from a mystic chest. If the game is closed before it is paid, the player gets it the next time he starts.</summary>
public sealed class OwedBonus : ObjectUnderProfiler, IOwedIncome
{
    private readonly string currencyId;
    private readonly int amount;
    private readonly IMysticLootboxesStorage storage;

    private OwedBonus(string currencyId, int amount, IMysticLootboxesStorage storage) =>
        (this.currencyId, this.amount, this.storage) = (currencyId, amount, storage);

    public IEnumerable<string> currenciesMix => [currencyId];

    /// <summary>Saves the money as owed.</summary>
    public static OwedBonus Note(string currencyId, int amount, IMysticLootboxesStorage storage)
    {
        storage.SetOwedBonus(currencyId, storage.GetOwedBonus(currencyId) + amount);
        return new(currencyId, amount, storage);
    }

    /// <summary>Pays everything that is owed. Only to be called while no chest is being opened.</summary>
    public static void PayAll(IMysticLootboxesStorage storage, ICurrencyRepository currencyRepository)
    {
        foreach (string currencyId in currencyRepository.GetSupportedCurrencies())
        {
            int owed = storage.GetOwedBonus(currencyId);
            if (owed <= 0)
                continue;
            currencyRepository.AddIncome(UniversalIncome.Of(currencyId, owed), notify: true, playSound: false);
            storage.SetOwedBonus(currencyId, 0);
        }
    }

    public int GetCurrencyAmount(string key) => key == currencyId ? amount : 0;

    public void Settle(IIncome paid) =>
        storage.SetOwedBonus(currencyId, Math.Max(0, storage.GetOwedBonus(currencyId) - paid.GetCurrencyAmount(currencyId)));
}
