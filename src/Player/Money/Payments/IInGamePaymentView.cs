using Viruzurive.Engine.Pictures;

namespace Viruzurive.Player.Money.Payments;

/// <summary>Asks the player how he wants to pay.</summary>
public interface IInGamePaymentView
{
    event Action<InGamePaymentMethodType> OnPaymentMethodSelected;

    void ShowWith(IInGamePaymentViewContent content);
    void Close();
}

public interface IInGamePaymentViewLoader
{
    void LoadView(Action<IInGamePaymentView?> loadedCallback);
}

public delegate void PaymentInfoChangedDelegate();

/// <summary>What is bought, and what it costs at this moment.</summary>
public interface IInGamePaymentViewContent : IReleasable
{
    event PaymentInfoChangedDelegate OnPaymentChanged;

    string paymentDescription { get; }

    /// <summary>The price; 0 if it is free.</summary>
    int currencyAmount { get; }
    string currency { get; }
    Sprite? currencyIcon { get; }
    bool adsMethodSupported { get; }

    /// <summary>Whether the description changes with the price.</summary>
    bool dynamicMessageText { get; }
}
