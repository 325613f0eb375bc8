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

    /// <summary>The content of the window that asks for the payment. Each call creates a new one.</summary>
    IInGamePaymentViewContent? viewContent { get; }
}

/// <summary>A payment with the game's currencies, without any window.</summary>
public sealed class SimpleInGamePayment(IBill bill) : ObjectUnderProfiler, IInGamePayment
{
    public IBill bill { get; } = bill;
    public bool hasViewContent => false;
    public Placement adsPlacement => Placement.None;
    public IInGamePaymentViewContent? viewContent => null;

    public bool SupportMethod(InGamePaymentMethodType type) => type == InGamePaymentMethodType.Paid;
}
