using System.Globalization;
using Viruzurive.Common.Stores;

namespace Viruzurive.Player.Shop;

/// <summary>
/// The players' own store takes no money but time: after a present it is closed for as many days as the thing costs dollars in the test store.
/// A day ends at midnight, where the player lives.
/// </summary>
public sealed class NextPresent(IPreferences preferences, IClock clock)
{
    private const string FirstOpenDay = "PRESENTS_FROM_DAY";
    private const int Day = 86400;

    private static readonly int longestWait = MarketProducts.productsList.Max(GetPrice);

    /// <summary>
    /// The days until the store opens again; 0 while it is open. More than any price means another profile, whose time was ahead: the player
    /// has started over or gone back to a saved game, and the store is open.
    /// </summary>
    public int daysLeft => preferences.GetInt(FirstOpenDay) - today is > 0 and var left && left <= longestWait ? left : 0;

    public int secondsLeft => daysLeft > 0 ? daysLeft * Day - clock.localGameTime % Day : 0;

    private int today => clock.localGameTime / Day;

    /// <param name="productId">The product's id in <see cref="MarketProducts"/>, with the ending of a discount.</param>
    /// <returns>The days for which the store is closed after this: 1 for $0.99, 6 for $5.99.</returns>
    public static int GetPrice(string productId)
    {
        string dollars = MarketProducts.GetTestPrice(productId).Split(' ')[0];
        return Math.Max(1, (int)decimal.Round(decimal.Parse(dollars, CultureInfo.InvariantCulture), MidpointRounding.AwayFromZero));
    }

    /// <summary>Closes the store. This happens with the click, in the same save as the payment.</summary>
    public void Take(string productId) => preferences.SetInt(FirstOpenDay, today + GetPrice(productId));
}
