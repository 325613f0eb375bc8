using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.PlayerView.Shop.Offers;

/// <summary>Opens the window of the special offer when there is one that the player hasn't seen.</summary>
public sealed class NewOfferAutoEvent(IGameServicesProvider services) : NewGoodsAutoEvent(services)
{
    private readonly IOffersShopController shopController = services.Require<IOffersShopController>();
    private readonly ITutorialStorage tutorial = services.Require<ITutorialStorage>();

    public static void AddInto(RegimeEventsAutoRunner runner, IGameServicesProvider services) =>
        runner.AddAutoEvent(new NewOfferAutoEvent(services));

    protected override bool TryShowGoods()
    {
        if (!shopController.hasUnwatchedOffers || !tutorial.mainTutorialCompleted)
            return false;
        Listen(() => shopController.OnDeactivated += OnEventShown, () => shopController.OnDeactivated -= OnEventShown);
        shopController.Activate();
        return true;
    }
}
