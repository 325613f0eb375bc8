/*
 * Compares an income with the room left in the wallet, without changing the wallet. Split divides
 * it into an accepted and a rejected part for the collectors; HasRoomFor only tells whether all of
 * it would fit.
 */
using Viruzurive.Player.Money;

namespace Viruzurive.Player.Storehouse;

/// <summary>Tells what of an income fits into the stores.</summary>
internal sealed class StorageLimits(ICurrencyRepository currencyRepository, IResourcesStorageCapacityProvider capacityProvider)
{
    public IResourcesCollectionResult Split(IIncome income, bool ignoreLimits)
    {
        UniversalIncome accepted = new(),
            rejected = new();
        // The income is passed on as it is, with its own keys, and nothing is rejected.
        if (ignoreLimits)
            return new ResourcesCollector.ResourcesCollectionResult(income, rejected);
        foreach (string key in income.currenciesMix)
        {
            string id = currencyRepository.IdOf(key);
            int amount = income.GetCurrencyAmount(key),
                limit = capacityProvider.GetGlobalResourceLimit(id),
                held = currencyRepository.GetCurrencyAmount(id);
            // Added as long, because a sum of two large ints would overflow and seem to fit.
            if (limit < (long)amount + held)
            {
                // With a limit of 100, 90 held and 25 gained, 15 is too much and 10 is accepted.
                // If 120 is already held, all 25 is rejected, but the 120 stays.
                int tooMuch = held < limit ? amount - (limit - held) : amount;
                rejected.AddCurrency(id, tooMuch);
                amount -= tooMuch;
            }
            if (amount > 0)
                accepted.AddCurrency(id, amount);
        }
        return new ResourcesCollector.ResourcesCollectionResult(accepted, rejected);
    }

    /// <summary>
    /// True for an income without currencies. An exact fit also counts as room.
    /// </summary>
    public bool HasRoomFor(IIncome income) =>
        income.currenciesMix.All(key =>
            capacityProvider.GetGlobalResourceLimit(currencyRepository.IdOf(key))
            >= (long)income.GetCurrencyAmount(key) + currencyRepository.GetCurrencyAmount(currencyRepository.IdOf(key))
        );
}
