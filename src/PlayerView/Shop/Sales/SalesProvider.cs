/*
 * Turns the server's sale settings into the sales that run now for this player. GetActiveSales
 * opens the wait dialog, loads the settings, passes each to the factory, drops those that give
 * null, closes the dialog and hands over the rest. The factory first checks the user conditions,
 * then the time, and at last picks the sale's class by product type.
 */
using System.Text.Json;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.Shop.Packs;

namespace Viruzurive.PlayerView.Shop.Sales;

public interface ISalesFactory
{
    /// <returns>The sale; none when it doesn't run now, or isn't meant for this player.</returns>
    ISale? CreateSaleFrom(IActiveSaleSetting settings);
}

public sealed class SalesFactory(
    ISalesStorage salesStorage,
    ISalesUnlockConditionsFactory conditionsFactory,
    IClock clock,
    IPacksShopController packsController,
    ICoinsController coinsController
) : ObjectUnderProfiler, ISalesFactory
{
    public ISale? CreateSaleFrom(IActiveSaleSetting settings)
    {
        if (!IsMeant(settings))
            return null;
        // Local time shifts the date by the player's offset. With date 1000000, gameTime 500 and
        // localGameTime 7700, present is 1007200.
        int present = clock.date + (settings.useLocalUserTime ? clock.localGameTime - clock.gameTime : 0);
        // The start belongs to the sale and the end doesn't: at endTime exactly it is over.
        if (present < settings.startTime || present >= settings.endTime)
            return null;
        // Moves the end onto the gameTime scale. An endTime of 1010000 with the numbers above
        // leaves 2800 seconds, so the end is 3300. The cap is applied before the cast to int.
        int end = (int)Math.Min(int.MaxValue, settings.endTime - present + clock.gameTime);
        return settings.productType switch
        {
            SaleProductType.Coins => new CoinsSale(salesStorage, settings, end, coinsController),
            SaleProductType.Packs => new PackSale(salesStorage, settings, end, packsController),
            _ => null,
        };
    }

    private bool IsMeant(IActiveSaleSetting settings)
    {
        try
        {
            // No condition at all (null) lets the sale through; only one that is there and
            // unsatisfied bars it.
            return conditionsFactory.CreateFrom(settings.userConditions) is not { satisfied: false };
        }
        catch (JsonException fault)
        {
            // Conditions that can't be parsed cost just this sale, and the rest of the list is
            // still built.
            Log.Warning($"SalesFactory.CreateSaleFrom ~ nobody can say who gets the sale \"{settings.id}\" [{fault.Message}]");
            return false;
        }
    }
}

public delegate void SalesReceivedDelegate(IReadOnlyList<ISale> sales);

public interface ISalesProvider
{
    void GetActiveSales(SalesReceivedDelegate receivedCallback);
}

public sealed class SalesProvider(ISalesFactory salesFactory, ISalesConfig salesConfig, IWaitDialog waitDialog)
    : ObjectUnderProfiler,
        ISalesProvider
{
    public void GetActiveSales(SalesReceivedDelegate receivedCallback)
    {
        waitDialog.Open();
        salesConfig.Load(
            (success, settings) =>
            {
                // A failed load gives an empty list, which the receiver can't tell from a day
                // without sales.
                ISale[] sales = success ? [.. settings.Select(salesFactory.CreateSaleFrom).OfType<ISale>()] : [];
                waitDialog.Close();
                receivedCallback(sales);
            }
        );
    }
}
