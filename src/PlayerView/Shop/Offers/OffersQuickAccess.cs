using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.MainScreen;

namespace Viruzurive.PlayerView.Shop.Offers;

/// <summary>Shows on the main screen how long the special offer lasts, once the player has been in the market.</summary>
public sealed class OffersQuickAccess : ListeningObject
{
    private readonly IOffersProvider offersProvider;
    private readonly IOffersQuickAccessView view;
    private readonly IShopStorage storage;
    private SecondHand second;

    public OffersQuickAccess(
        IOffersProvider offersProvider,
        IOffersShopController shopController,
        IOffersQuickAccessView view,
        IClock clock,
        IShopStorage storage
    )
    {
        (this.offersProvider, this.view, this.storage) = (offersProvider, view, storage);
        view.Hide();
        Listen(() => view.OnOpenOffersShop += shopController.Activate, () => view.OnOpenOffersShop -= shopController.Activate);
        Listen(() => clock.OnGameTimeChanged += Refresh, () => clock.OnGameTimeChanged -= Refresh);
        Listen(() => offersProvider.OnOfferFinished += Hide, () => offersProvider.OnOfferFinished -= Hide);
    }

    private void Refresh(int gameTime)
    {
        if (!second.MovesTo(gameTime))
            return;
        bool isSeen = offersProvider.hasActiveOffer && storage.marketVisited;
        if (isSeen)
            view.SetTime(offersProvider.GetOfferTimeTillEnd());
        if (isSeen && !view.visible)
            view.Show();
        else if (!isSeen)
            view.Hide();
    }

    private void Hide(string offerId) => view.Hide();
}
