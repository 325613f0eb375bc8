using Viruzurive.Player.Money;
using Viruzurive.Player.Storehouse;

namespace Viruzurive.Player.Warmode.Provinces;

public interface IProvinceIncomeCounter
{
    int GetIncome(string currencyId, int incomeAccumulationStart, int secondsPerUnit, int baseLimit);

    /// <returns>The time at which the income must have started for exactly this amount to lie in the province now.</returns>
    int GetAccumulationStart(string currencyId, int amount, int secondsPerUnit);
    int GetSecondsPerUnit(string currencyId, int baseSecondsPerUnit);
    IIncome GetProvinceStoreLimits(IIncome baseLimits);
}

/// <summary>Reckons from the clock what has piled up in a province: ten hours away give what ten hours in the game give.</summary>
public sealed class ProvinceIncomeCounter(
    IClock clock,
    IResourcesStorageCapacityProvider capacityProvider,
    IResourcesAccelerator resourcesAccelerator
) : ObjectUnderProfiler, IProvinceIncomeCounter
{
    public int GetIncome(string currencyId, int incomeAccumulationStart, int secondsPerUnit, int baseLimit)
    {
        long sum = 0;
        int start = incomeAccumulationStart,
            seconds = secondsPerUnit;
        foreach (IResourceAccelerationFactor level in resourcesAccelerator.GetFactorsForIncome(currencyId))
        {
            // When a faster level was unlocked in between, the time is split there. A unit that wasn't finished by then is lost.
            if (level.unlockGameTime > start)
            {
                sum += (level.unlockGameTime - start) / seconds;
                start = level.unlockGameTime;
            }
            seconds = Accelerate(seconds, level.factor);
        }
        sum += Math.Max(0, clock.gameTime - start) / seconds;
        return (int)Math.Min(sum, capacityProvider.GetProvinceResourceLimit(currencyId, baseLimit));
    }

    public int GetAccumulationStart(string currencyId, int amount, int secondsPerUnit)
    {
        // Goes back from now through the levels, each with the speed that held before it.
        List<(int Time, int SecondsBefore)> levels = [];
        int seconds = secondsPerUnit;
        foreach (IResourceAccelerationFactor level in resourcesAccelerator.GetFactorsForIncome(currencyId))
        {
            levels.Add((level.unlockGameTime, seconds));
            seconds = Accelerate(seconds, level.factor);
        }
        int time = clock.gameTime;
        for (int i = levels.Count - 1; i >= 0; i--)
        {
            int units = Math.Max(0, time - levels[i].Time) / seconds;
            if (units >= amount)
                break;
            amount -= units;
            time = Math.Min(time, levels[i].Time);
            seconds = levels[i].SecondsBefore;
        }
        return time - seconds * amount;
    }

    public int GetSecondsPerUnit(string currencyId, int baseSecondsPerUnit)
    {
        int seconds = baseSecondsPerUnit;
        foreach (IResourceAccelerationFactor level in resourcesAccelerator.GetFactorsForIncome(currencyId))
            seconds = Accelerate(seconds, level.factor);
        return seconds;
    }

    public IIncome GetProvinceStoreLimits(IIncome baseLimits)
    {
        UniversalIncome limits = new();
        foreach (string id in baseLimits.currenciesMix)
            limits.AddCurrency(id, capacityProvider.GetProvinceResourceLimit(id, baseLimits.GetCurrencyAmount(id)));
        return limits;
    }

    private static int Accelerate(int seconds, float factor) => Math.Max(1, (int)(seconds - factor * seconds + .5f));
}
