/*
 * Compares the provinces' incomes with the amounts last seen and raises an event for each province
 * where they differ. The constructor records the first amounts and then listens to the game clock.
 * When the second hand moves, UpdateProvinceIncome asks each recorded province, reports a change
 * and records the new amounts.
 */
using Viruzurive.Player.Money;

namespace Viruzurive.Player.Warmode.Provinces;

public interface IProvincesIncomeChangeHandler
{
    event Action<int, IIncome> OnProvinceIncomeChanged;

    /// <summary>Whether the province is full of at least one currency.</summary>
    bool MaxIncomeAchieved(int id);
    IIncome GetProvinceIncome(int provinceId);
}

/// <summary>Tells whoever shows incomes which province has changed, so that nobody has to look at all of them.</summary>
public sealed class ProvincesIncomeChangeHandler : ListeningObject, IProvincesIncomeChangeHandler
{
    private readonly IProvincesProvider provincesProvider;
    /// <summary>
    /// Holds amounts of its own, because Province.GetIncome returns the same object each time. A
    /// kept reference would be compared with itself, and no change would be found.
    /// </summary>
    private readonly Dictionary<int, UniversalIncome> previousFrameIncomes = [];
    private SecondHand secondHand;

    /// <param name="gameClock">The clock that triggers the events; without one the incomes can only be asked for.</param>
    public ProvincesIncomeChangeHandler(IProvincesProvider provincesProvider, IClock? gameClock)
    {
        this.provincesProvider = provincesProvider;
        if (gameClock is null)
            return;
        // Only the provinces known now are watched, so the provider has to be filled before.
        // Recording their amounts keeps the first tick from reporting old income as a change.
        foreach (int id in provincesProvider.availableProvincesIds)
            Remember(previousFrameIncomes[id] = new(), GetProvinceIncome(id));
        secondHand.MovesTo(gameClock.gameTime);
        Listen(() => gameClock.OnGameTimeChanged += UpdateProvinceIncome, () => gameClock.OnGameTimeChanged -= UpdateProvinceIncome);
    }

    public event Action<int, IIncome>? OnProvinceIncomeChanged;

    public IIncome GetProvinceIncome(int provinceId) => provincesProvider.GetProvinceBy(provinceId)!.GetIncome();

    public bool MaxIncomeAchieved(int id)
    {
        IIncome limits = provincesProvider.GetProvinceBy(id)!.GetCurrenciesLimits(),
            income = GetProvinceIncome(id);
        // A limit of 0 is passed over, since an amount of 0 would otherwise count as full.
        return income.currenciesMix.Any(currency =>
            limits.GetCurrencyAmount(currency) is > 0 and var limit && income.GetCurrencyAmount(currency) >= limit
        );
    }

    private void UpdateProvinceIncome(int gameTime)
    {
        if (!secondHand.MovesTo(gameTime))
            return;
        foreach ((int id, UniversalIncome previous) in previousFrameIncomes)
        {
            IIncome income = GetProvinceIncome(id);
            bool changed = false;
            foreach (string currency in income.currenciesMix)
                changed |= income.GetCurrencyAmount(currency) != previous.GetCurrencyAmount(currency);
            if (!changed)
                continue;
            // Subscribers get the province's shared income, so they must copy the amounts they
            // want to keep.
            OnProvinceIncomeChanged?.Invoke(id, income);
            Remember(previous, income);
        }
    }

    private static void Remember(UniversalIncome previous, IIncome income)
    {
        foreach (string currency in income.currenciesMix)
            previous.AddCurrency(currency, income.GetCurrencyAmount(currency));
    }
}
