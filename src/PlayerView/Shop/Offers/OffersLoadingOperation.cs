/*
 * Builds the provider of special offers while the game loads and registers it with the metagame's
 * data. Its helpers, the product builder and the items buffer, are made here and handed to it
 * alone. Each Require needs its service to be registered by then, so this operation has to come
 * after the ones that supply them.
 */
using Viruzurive.Common.Stores;
using Viruzurive.Core.Device;
using Viruzurive.Player.Chests;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.Shop.Products;

namespace Viruzurive.PlayerView.Shop.Offers;

public sealed class OffersLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor) : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        IOffersConfig config = servicesProvider.Require<IConfigsRepository>().GetConfig<IOffersConfig>("")!;
        IInventoryRepository inventories = servicesProvider.Require<IInventoryRepository>();
        // The constructor does more than store its services: it restores the last offer and
        // registers with the seller, which may deliver old payments, so the config and the shop's
        // storage must be ready by now.
        servicesProvider.Register(
            new OffersProvider(
                config,
                new PackProductBuilder(
                    servicesProvider.Require<ILootboxesRepository>(),
                    servicesProvider.Require<ICurrencyRepository>(),
                    inventories
                ),
                new OfferItemsBuffer(
                    config,
                    servicesProvider.Require<IRandom<int>>(),
                    inventories,
                    servicesProvider.Require<IPreferences>()
                ),
                servicesProvider.Require<IClock>(),
                servicesProvider.Require<IShopStorage>(),
                servicesProvider.Require<ISeller>(),
                servicesProvider.Require<IInGamePaymentTransaction>(),
                servicesProvider.Require<IMarketPriceProvider>(),
                servicesProvider.Require<IPurchaseConfirmation>(),
                servicesProvider.Require<IMessageDialog>(),
                servicesProvider.Require<IInterpreter>(),
                servicesProvider.Require<IAudioPlayer>()
            ),
            GameData.Metagame
        );
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }
}
