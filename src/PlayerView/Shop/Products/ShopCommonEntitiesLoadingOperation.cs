/*
 * Registers the builder of price infos under GameData.Metagame, from three services that must be
 * registered before this operation runs; the work and the progress are done in the routine's first
 * step, before its only yield.
 */
using Viruzurive.Core.Device;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.Shop.Products;

public sealed class ShopCommonEntitiesLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        servicesProvider.Register(
            new ProductPriceInfoBuilder(
                servicesProvider.Require<ICurrencyRepository>(),
                servicesProvider.Require<IMarketPriceProvider>(),
                servicesProvider.Require<IInterpreter>()
            ),
            GameData.Metagame
        );
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }
}
