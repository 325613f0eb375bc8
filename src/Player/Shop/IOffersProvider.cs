namespace Viruzurive.Player.Shop;

/// <summary>An offer of the shop: one of two products, for a limited time.</summary>
public interface IOffer
{
    string id { get; }
    string nameId { get; }

    /// <summary>The offer's first product. It is none when the player has no use for it, or the store has no price.</summary>
    IOfferProduct? firstProduct { get; }
    IOfferProduct? secondProduct { get; }
}

public interface IOfferProduct
{
    IPackProduct product { get; }

    /// <summary>The amount that the same price usually buys; 0 when no comparison is shown.</summary>
    int productFakeAmount { get; }
    PaymentType paymentType { get; }

    /// <summary>The price, such as "gold:25", or the index of the store's product.</summary>
    string paymentInfo { get; }

    /// <summary>How many times the offer's price the product usually costs; 0 when no comparison is shown.</summary>
    double discount { get; }
}

public interface IOffersProvider
{
    event Action<string> OnNewOfferAvailable;

    /// <summary>Raised when a payment for an offer has begun or failed.</summary>
    event Action<IOffer> OnOfferStateChanged;

    /// <summary>Raised when an offer was bought or its time is over.</summary>
    event Action<string> OnOfferFinished;

    /// <summary>Whether there are products that can be offered; false once none was left.</summary>
    bool hasAvailableOffers { get; }
    bool hasActiveOffer { get; }

    /// <summary>Whether the player has seen the offer; also true when there is none.</summary>
    bool offerInfoWatched { get; }
    void SetOfferWatched();
    IOffer? GetActiveOffer();

    /// <summary>The seconds until the offer ends. While a payment is under way, the offer stays beyond its end.</summary>
    int GetOfferTimeTillEnd();

    /// <param name="productIndex">0 for the first product, anything else for the second.</param>
    void BuyOffer(int productIndex);
    int timeTillNextOffer { get; }
}
