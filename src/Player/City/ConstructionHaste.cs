using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;

namespace Viruzurive.Player.City;

/// <summary>Has a house finished at once. The less is left to do, the less it costs.</summary>
public sealed class ConstructionHaste(
    ICityBuildingStructure buildingStructure,
    IClock clock,
    IBuildingsUpgradeSpeedUpConfig config,
    IInGamePaymentTransaction paymentTransaction
) : ObjectUnderProfiler
{
    public string currency => config.buildingUpgradeSpeedUpPrice.currenciesNames.First();

    /// <returns>Empty when there is nothing to speed up.</returns>
    public IBill GetPrice(string buildingName)
    {
        UniversalBill bill = new();
        if (
            buildingStructure.GetBuildingBy(buildingName) is not { } building
            || building.lastConstructionEnd - clock.gameTime is not (>= 0 and int left)
        )
            return bill;
        int step = config.buildingUpgradeSpeedUpPrice.GetCurrencyAmount(currency),
            interval = config.buildingUpgradeSpeedUpInterval;
        int price = step + step * (interval == 0 ? 0 : left / interval);
        bill.AddCurrency(currency, price >= 2 ? price : 0); // the last step is free
        return bill;
    }

    /// <param name="finished">Called once it is paid and the house stands.</param>
    public void Finish(string buildingName, Action<IPaymentTransactionResult>? finished) =>
        paymentTransaction.PerformPayment(new SimpleInGamePayment(GetPrice(buildingName)), result =>
        {
            if (!result.success)
                return;
            buildingStructure.InterruptBuildingUpgrade(buildingName);
            finished?.Invoke(result);
        });
}
