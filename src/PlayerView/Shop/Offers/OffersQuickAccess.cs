/*
 * Keeps the main screen's offer view in step with the offers provider. It starts hidden, is shown
 * with the remaining time by a clock event while an offer is active, and is hidden once an offer
 * finishes or a refresh finds none active. A click on it goes straight to the shop controller's
 * Activate.
 */
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.MainScreen;

namespace Viruzurive.PlayerView.Shop.Offers;

/// <summary>Shows on the main screen how long the special offer lasts.</summary>
public sealed class OffersQuickAccess : ListeningObject
{
    private readonly IOffersProvider offersProvider;
    private readonly IOffersQuickAccessView view;
    private SecondHand second;

    public OffersQuickAccess(
        IOffersProvider offersProvider,
        IOffersShopController shopController,
        IOffersQuickAccessView view,
        IClock clock
    )
    {
        (this.offersProvider, this.view) = (offersProvider, view);
        view.Hide();
        Listen(() => view.OnOpenOffersShop += shopController.Activate, () => view.OnOpenOffersShop -= shopController.Activate);
        Listen(() => clock.OnGameTimeChanged += Refresh, () => clock.OnGameTimeChanged -= Refresh);
        Listen(() => offersProvider.OnOfferFinished += Hide, () => offersProvider.OnOfferFinished -= Hide);
    }

    private void Refresh(int gameTime)
    {
        if (!second.MovesTo(gameTime))
            return;
        if (!offersProvider.hasActiveOffer)
        {
            view.Hide();
            return;
        }
        view.SetTime(offersProvider.GetOfferTimeTillEnd());
        if (!view.visible)
            view.Show();
    }

    /// <summary>
    /// The id is not looked at: if another offer is already active, a later Refresh shows the view
    /// again.
    /// </summary>
    private void Hide(string offerId) => view.Hide();
}
