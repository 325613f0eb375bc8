using Viruzurive.Player.Ads;

namespace Viruzurive.Player.Money.Payments;

public enum InGamePaymentMethodType
{
    /// <summary>No way of paying: the player doesn't want to pay.</summary>
    None = 0,
    Paid = 1,
    Ads = 2,
}

/// <summary>Something that the player may buy in the game.</summary>
public interface IInGamePayment
{
    IBill bill { get; }
    bool SupportMethod(InGamePaymentMethodType type);

    /// <summary>Whether the player is asked how he wants to pay.</summary>
    bool hasViewContent { get; }
    Placement adsPlacement { get; }

    /// <summary>Whether the player has just agreed to this price. If so, he isn't asked again, however high it is.</summary>
    bool isAgreed => hasViewContent;

    /// <summary>The content of the window that asks for the payment. Each call creates a new one.</summary>
    IInGamePaymentViewContent? viewContent { get; }
}

/// <summary>A payment with the game's currencies. The player is only asked to confirm it if the price is high.</summary>
/// <param name="price">Tells what it costs at the moment. The price of saved time falls while the player thinks about it.</param>
public sealed class SimpleInGamePayment(Func<IBill> price) : ObjectUnderProfiler, IInGamePayment
{
    public SimpleInGamePayment(IBill bill)
        : this(() => bill) { }

    public IBill bill => price();
    public bool hasViewContent => false;
    public bool isAgreed { get; init; }
    public Placement adsPlacement => Placement.None;
    public IInGamePaymentViewContent? viewContent => null;

    public bool SupportMethod(InGamePaymentMethodType type) => type == InGamePaymentMethodType.Paid;
}
