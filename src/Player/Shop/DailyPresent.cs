using Viruzurive.Common.Stores;

namespace Viruzurive.Player.Shop;

/// <summary>
/// What the players' own store gives: one thing a day, whichever the player likes. What a sale makes cheaper comes beside it, also once a
/// day. Nothing comes before the market stands.
/// </summary>
public sealed class DailyPresent(IPreferences preferences, IClock clock, Func<bool> marketStands)
{
    private const int Day = 86400;

    private int today => clock.localGameTime / Day;

    /// <param name="discount">The store's number of a sale; 0 for the present itself.</param>
    public bool IsTaken(int discount) => preferences.GetInt(KeyOf(discount), -1) == today;

    /// <returns>The seconds until the player may take something again; 0 when he needn't wait.</returns>
    public int GetSecondsToWait(int discount) => IsTaken(discount) ? Day - clock.localGameTime % Day : 0;

    /// <returns>Why the player can't take anything now, as a text's key; empty when he can.</returns>
    public string GetRefusalId(int discount) =>
        !marketStands() ? "shop/ID_PRESENTS_NO_MARKET"
        : IsTaken(discount) ? "shop/ID_PRESENT_TAKEN"
        : "";

    /// <summary>Counts the present. This happens with the click, in the same save as the payment.</summary>
    public void Take(int discount) => preferences.SetInt(KeyOf(discount), today);

    private static string KeyOf(int discount) => discount > 0 ? "SALE_PRESENT_DAY" : "PRESENT_DAY";
}
