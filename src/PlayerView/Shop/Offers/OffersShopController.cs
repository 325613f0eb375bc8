/*
 * Runs the offer window: Activate either tells the player that no offers are left or has the kept
 * window loaded and shown. From then on, isOpen decides how far provider and clock events reach:
 * into the window while it is open, and otherwise only to those who listen for a change in
 * unwatched offers. Provider events and the opening itself all pass through ShowChange, which
 * refills the window, while clock events update only the time.
 */
using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.Shop.Offers;

/// <summary>The special offers' window, for features that open it or announce a new offer.</summary>
public interface IOffersShopController
{
    /// <summary>Raised when the window has closed.</summary>
    event Action OnDeactivated;
    event Action OnUnwatchedOffersAmountChanged;

    bool hasUnwatchedOffers { get; }
    void Activate();
}

public sealed class OffersShopController : ListeningObject, IOffersShopController
{
    private readonly IOffersProvider offersProvider;
    private readonly IOfferInfoBuilder offerInfoBuilder;
    private readonly KeptView<IOffersShopView> window;
    private readonly IMessageDialog messageDialog;
    private SecondHand second;
    /// <summary>
    /// Set only in Show, which receives a loaded view, and cleared when the view closes. The uses
    /// of window.view with a null-forgiving mark rely on this.
    /// </summary>
    private bool isOpen;

    public event Action? OnDeactivated;
    public event Action? OnUnwatchedOffersAmountChanged;

    public OffersShopController(
        IOffersProvider offersProvider,
        IOfferInfoBuilder offerInfoBuilder,
        ViewLoader<IOffersShopView> viewLoader,
        IMessageDialog messageDialog,
        IClock clock
    )
    {
        this.offersProvider = offersProvider;
        this.offerInfoBuilder = offerInfoBuilder;
        window = new(viewLoader.LoadView);
        this.messageDialog = messageDialog;
        Listen(() => offersProvider.OnNewOfferAvailable += ShowNewOffer, () => offersProvider.OnNewOfferAvailable -= ShowNewOffer);
        Listen(() => offersProvider.OnOfferFinished += ShowChange, () => offersProvider.OnOfferFinished -= ShowChange);
        Listen(() => offersProvider.OnOfferStateChanged += ShowOffer, () => offersProvider.OnOfferStateChanged -= ShowOffer);
        Listen(() => clock.OnGameTimeChanged += GameTimeChanged, () => clock.OnGameTimeChanged -= GameTimeChanged);
    }

    public bool hasUnwatchedOffers => !offersProvider.offerInfoWatched;

    public void Activate()
    {
        if (!offersProvider.hasAvailableOffers)
            messageDialog.ShowMessageId("shop/ID_ALL_OFFERS_HAVE_BEEN_USED", null);
        else
            window.Use(Show, loaded =>
            {
                loaded.OnBuyOffer += offersProvider.BuyOffer;
                loaded.OnViewClosed += () =>
                {
                    isOpen = false;
                    OnDeactivated?.Invoke();
                };
            });
    }

    private void Show(IOffersShopView shown)
    {
        isOpen = true;
        // Must follow isOpen = true, or ShowChange would skip the filling. It comes before Open,
        // so the window already has its content and time when it appears. ShowChange does not read
        // its argument.
        ShowChange("");
        shown.Open();
    }

    private void ShowNewOffer(string offerId)
    {
        if (isOpen)
            UIManager.main.Surprise(); // the player may be clicking at the offer that was there
        ShowChange(offerId);
    }

    /// <summary>A product joins its offer late when the store names its price late.</summary>
    private void ShowOffer(IOffer offer) => ShowChange(offer.id);

    private void ShowChange(string offerId)
    {
        if (isOpen)
        {
            offersProvider.SetOfferWatched();
            window.view!.Fill(offersProvider.GetActiveOffer() is { } offer ? offerInfoBuilder.GetInfoFor(offer) : null);
            ShowTime();
        }
        // Raised with the window closed too, and after SetOfferWatched, because hasUnwatchedOffers
        // asks the provider anew and a listener will probably read it at once.
        OnUnwatchedOffersAmountChanged?.Invoke();
    }

    private void ShowTime() =>
        window.view!.SetTime(offersProvider.hasActiveOffer ? offersProvider.GetOfferTimeTillEnd() : offersProvider.timeTillNextOffer);

    private void GameTimeChanged(int gameTime)
    {
        // While the window is closed, the test stops at isOpen and second is not moved. Opening
        // does not depend on it, since ShowChange sets the time itself.
        if (isOpen && second.MovesTo(gameTime))
            ShowTime();
    }
}
