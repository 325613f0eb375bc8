using Viruzurive.Common.Stores;
using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.Shop.Payments;

/// <summary>
/// Limits what the test store gives for nothing: one gold product and one climb of the tower a day, and nothing before the market is built.
/// All other products have limits of their own.
/// </summary>
public sealed class TestStoreRules(IPreferences preferences, IClock clock, Func<bool> marketStands)
{
    private const int Day = 86400;

    public string GetRefusalId(int productIndex) =>
        !marketStands() ? "shop/ID_TEST_STORE_NO_MARKET"
        : KeyOf(productIndex) is { } key && preferences.GetInt(key, -1) == Today ? "shop/ID_TEST_STORE_TOMORROW"
        : "";

    /// <summary>Counts a product against the day's limit. This happens with the click, in the same save as the payment.</summary>
    public void Take(int productIndex)
    {
        if (KeyOf(productIndex) is { } key)
            preferences.SetInt(key, Today);
    }

    private int Today => clock.localGameTime / Day;

    private static string? KeyOf(int productIndex) =>
        productIndex switch
        {
            >= MarketProducts.PILE_OF_GOLD_PRODUCT and <= MarketProducts.CHEST_OF_GOLD_PRODUCT => "TEST_STORE_GOLD_DAY",
            MarketProducts.ARENA_ENTRANCE => "TEST_STORE_TOWER_DAY",
            _ => null,
        };
}
