using Viruzurive.Player.Ads;

namespace Viruzurive.Player.Money.Payments;

public enum InGamePaymentMethodType
{
    /// <summary>The player doesn't want to pay.</summary>
    None = 0,
    Paid = 1,
    Ads = 2,
}

/// <summary>Something that the player may buy in the game.</summary>
public interface IInGamePayment
{
    IBill bill { get; }
    bool SupportMethod(InGamePaymentMethodType type);

    /// <summary>The player is asked how he wants to pay.</summary>
    bool hasViewContent { get; }
    Placement adsPlacement { get; }

    /// <summary>The player has just said yes to this price: he isn't asked once more, however dear it is.</summary>
    bool isAgreed => hasViewContent;

    /// <summary>The content of the window that asks for the payment. Each call creates a new one.</summary>
    IInGamePaymentViewContent? viewContent { get; }
}

/// <summary>Paid with currency, without a question unless it is dear.</summary>
public sealed class SimpleInGamePayment(IBill bill) : ObjectUnderProfiler, IInGamePayment
{
    public IBill bill { get; } = bill;
    public bool hasViewContent => false;
    public bool isAgreed { get; init; }
    public Placement adsPlacement => Placement.None;
    public IInGamePaymentViewContent? viewContent => null;

    public bool SupportMethod(InGamePaymentMethodType type) => type == InGamePaymentMethodType.Paid;
}
