/*
 * Builds the chests' discount and registers it for the city builder: two shops as sources, the
 * repository with the state, and the ChestsDiscount that joins them. The repository has to come
 * before the discount, as its constructor drops a stored chest without settings before
 * ChestsDiscount reads what is active.
 */
using Viruzurive.Core.Device;
using Viruzurive.Player.Chests;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.Shop.Vip;

namespace Viruzurive.PlayerView.Shop.Discounts;

public sealed class ChestsDiscountLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        ICurrencyRepository currencies = servicesProvider.Require<ICurrencyRepository>();
        PremiumChestsShop market = new(servicesProvider.Require<IChestsShopModel>(), servicesProvider.Require<ILootboxesRepository>());
        VipChestsShop album = new(
            servicesProvider.Require<IVipShopModel>(),
            servicesProvider.Require<ITutorialStorage>(),
            servicesProvider.Require<IWidgetsStatusProvider>()
        );
        ChestsDiscountRepository repository = new(
            servicesProvider.Require<IConfigsRepository>().GetConfig<IChestsDiscountsConfig>("")!,
            servicesProvider.Require<IChestsDiscountStorage>(),
            currencies,
            servicesProvider.Require<IClock>()
        );
        // The market stands before the album, so it is the first to be asked whether it has a
        // chest.
        ChestsDiscount discount = new(
            repository,
            [market, album],
            currencies,
            servicesProvider.Require<ICoinsController>(),
            servicesProvider.Require<IQuestionDialog>(),
            servicesProvider.Require<IMessageDialog>(),
            servicesProvider.Require<IInterpreter>()
        );
        // These three are registered under one shared identity, as parts to be released, while the
        // discount is registered as itself.
        foreach (IReleasable part in (IReleasable[])[market, album, repository])
            servicesProvider.Register(part, SubsystemIdentity.RELEASABLE, GameData.CityBuilder);
        servicesProvider.Register(discount, GameData.CityBuilder);
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }
}
