namespace Viruzurive.Player.Shop;

/// <summary>What the new stall sells just now: one of two goods, for as long as it stands there.</summary>
public interface IOffer
{
    string id { get; }
    string nameId { get; }

    /// <summary>None when nobody has a use for it, or the store no price.</summary>
    IOfferProduct? firstProduct { get; }
    IOfferProduct? secondProduct { get; }
}

public interface IOfferProduct
{
    IPackProduct product { get; }

    /// <summary>What one would get elsewhere for the same; 0 when nobody compares.</summary>
    int productFakeAmount { get; }
    PaymentType paymentType { get; }

    /// <summary>"gold:25", or the store's index of it.</summary>
    string paymentInfo { get; }

    /// <summary>So many times the price is what it costs elsewhere; 0 when nobody compares.</summary>
    double discount { get; }
}

public interface IOffersProvider
{
    event Action<string> OnNewOfferAvailable;

    /// <summary>A payment has begun or failed.</summary>
    event Action<IOffer> OnOfferStateChanged;

    /// <summary>It was bought, or its time is over.</summary>
    event Action<string> OnOfferFinished;

    /// <summary>False once there was nothing left that could be offered.</summary>
    bool hasAvailableOffers { get; }
    bool hasActiveOffer { get; }

    /// <summary>Also when there is none.</summary>
    bool offerInfoWatched { get; }
    void SetOfferWatched();
    IOffer? GetActiveOffer();

    /// <summary>In seconds. A payment that is under way holds the offer beyond its end.</summary>
    int GetOfferTimeTillEnd();

    /// <param name="productIndex">0 for the first product, anything else for the second.</param>
    void BuyOffer(int productIndex);
    int timeTillNextOffer { get; }
}
