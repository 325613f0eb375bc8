using Viruzurive.Common.Stores;

namespace Viruzurive.Player.Shop;

/// <summary>
/// Limits what the players' own store gives for nothing: gold once a day, and a climb of the tower once a day. Gold that a sale makes cheaper
/// comes beside it, also once a day. All other products have limits of their own. Nothing comes before the market stands.
/// </summary>
public sealed class DailyPresent(IPreferences preferences, IClock clock, Func<bool> marketStands)
{
    private const int Day = 86400;

    private int today => clock.localGameTime / Day;

    /// <param name="discount">The store's number of a sale; 0 for the usual product.</param>
    public bool IsTaken(int productIndex, int discount) => KeyOf(productIndex, discount) is { } key && preferences.GetInt(key, -1) == today;

    /// <returns>Why the player can't take the product now, as a text's key; empty when he can.</returns>
    public string GetRefusalId(int productIndex, int discount) =>
        !marketStands() ? "shop/ID_PRESENTS_NO_MARKET"
        : IsTaken(productIndex, discount) ? "shop/ID_PRESENT_TAKEN"
        : "";

    /// <summary>Counts the product against the day's limit. This happens with the click, in the same save as the payment.</summary>
    public void Take(int productIndex, int discount)
    {
        if (KeyOf(productIndex, discount) is { } key)
            preferences.SetInt(key, today);
    }

    private static string? KeyOf(int productIndex, int discount) =>
        productIndex switch
        {
            >= MarketProducts.PILE_OF_GOLD_PRODUCT and <= MarketProducts.CHEST_OF_GOLD_PRODUCT => discount > 0
                ? "SALE_PRESENT_DAY"
                : "PRESENT_DAY",
            MarketProducts.ARENA_ENTRANCE => "CLIMB_PRESENT_DAY",
            _ => null,
        };
}
