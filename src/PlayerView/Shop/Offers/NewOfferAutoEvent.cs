/*
 * Ends its turn through OnEventShown on either path: at once when there is nothing to show, or
 * when the shop window that it has opened is deactivated.
 */
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.PlayerView.Shop.Offers;

/// <summary>Opens the window of the special offer when there is one that the player hasn't seen.</summary>
public sealed class NewOfferAutoEvent(IGameServicesProvider services) : MetagameAutoEvent(services.Require<IWidgetsStatusProvider>())
{
    private readonly IOffersProvider offers = services.Require<IOffersProvider>();
    private readonly IOffersShopController shopController = services.Require<IOffersShopController>();
    private readonly ITutorialStorage tutorial = services.Require<ITutorialStorage>();

    public static void AddInto(RegimeEventsAutoRunner runner, IGameServicesProvider services) =>
        runner.AddAutoEvent(new NewOfferAutoEvent(services));

    protected override void RunEvent()
    {
        // The provider clears hasAvailableOffers once it finds no offer in the list that it can
        // sell.
        if (!shopController.hasUnwatchedOffers || !tutorial.mainTutorialCompleted || !offers.hasAvailableOffers)
        {
            OnEventShown();
            return;
        }
        // The listener comes first, so that even a window that closes at once ends the event.
        Listen(() => shopController.OnDeactivated += OnEventShown, () => shopController.OnDeactivated -= OnEventShown);
        shopController.Activate();
    }
}
