/*
 * Keeps a total of ad points in the storage and empties it once a period has passed. No timer
 * runs: the constructor and each read of adsPointsTotal compare the clock with the stored start of
 * the period. Purchases reach Add through the seller's event, and both adding and clearing
 * announce the new total.
 */
using Viruzurive.Player.Ads;
using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.Ads;

public interface IAdsPointsProvider
{
    event Action<int>? OnPointsAmountChanged;

    int adsPointsTotal { get; }
}

/// <summary>The ad points of a player. Purchases earn them, and players with more points see fewer films until the period ends.</summary>
public sealed class AdsPointsProvider : ListeningObject, IAdsPointsProvider
{
    private readonly IAdsStorage adsStorage;
    private readonly IClock clock;
    private readonly int periodSeconds;

    /// <param name="pointsOfProduct">Gives the ad points that a purchase earns, by the product's index.</param>
    public AdsPointsProvider(Func<int, int> pointsOfProduct, ISeller seller, int adsPeriodLengthDays, IClock clock, IAdsStorage adsStorage)
    {
        (this.adsStorage, this.clock, periodSeconds) = (adsStorage, clock, adsPeriodLengthDays * AdsWatchedController.DAY);
        // A negative start means that no period has begun, so the first begins now.
        if (adsStorage.adsPointsClearTime < 0)
            adsStorage.adsPointsClearTime = clock.gameTime;
        TryClearAdsPoints();
        Action<int> bought = product => Add(pointsOfProduct(product));
        Listen(() => seller.OnProductBought += bought, () => seller.OnProductBought -= bought);
    }

    public event Action<int>? OnPointsAmountChanged;

    public int adsPointsTotal
    {
        get
        {
            TryClearAdsPoints();
            return adsStorage.adsPointsTotal;
        }
    }

    private void Add(int points)
    {
        if (points <= 0)
            return;
        adsStorage.adsPointsTotal += points;
        OnPointsAmountChanged?.Invoke(adsStorage.adsPointsTotal);
    }

    private void TryClearAdsPoints()
    {
        int elapsed = clock.gameTime - adsStorage.adsPointsClearTime;
        if (elapsed < periodSeconds)
            return;
        adsStorage.adsPointsTotal = 0;
        // The start moves by whole periods, which keeps later boundaries in step: with 7 days
        // (604800 s) and 1500000 s elapsed, the quotient is 2 and the start moves by 1209600. A
        // period of zero would divide by zero.
        if (periodSeconds > 0)
            adsStorage.adsPointsClearTime += elapsed / periodSeconds * periodSeconds;
        OnPointsAmountChanged?.Invoke(0);
    }
}
