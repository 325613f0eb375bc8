/*
 * Wires up the shop's sales in a single call. It builds the factory that turns settings into sales
 * and the config that asks the server for those settings, then joins the two in a SalesProvider.
 * The provider, the labels and the decorations are registered under GameData.Metagame for others
 * to find.
 */
using Viruzurive.Common.Stores;
using Viruzurive.Player.City;
using Viruzurive.Player.Money;
using Viruzurive.Player.Online;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Warmode;
using Viruzurive.PlayerView.Profile.ClientModes;
using Viruzurive.PlayerView.Shop.Packs;

namespace Viruzurive.PlayerView.Shop.Sales;

/// <summary>Loads the sales for a client whose server may announce some.</summary>
public sealed class SalesLoader : ObjectUnderProfiler, IClientModeEntitiesLoader
{
    /// <summary>
    /// The services required below must be registered before this runs. The callback comes last, so
    /// whoever waits for it finds the three new services in place.
    /// </summary>
    public void LoadModeEntities(IGameServicesProvider servicesProvider, Action<bool>? resultCallback)
    {
        IClock clock = servicesProvider.Require<IClock>();
        SalesUnlockConditionsFactory conditions = new([
            new SaleUnlockMapConditionBuilder(servicesProvider.Require<IWarmodeChaptersStorage>()),
            new SaleUnlockCityLevelConditionBuilder(servicesProvider.Require<ICityLevelProvider>()),
            new SaleUnlockBuildingProgressConditionBuilder(servicesProvider.Require<ICityBuildingsStateStorage>(), clock),
            new SaleUnlockCurrencyAmountConditionBuilder(servicesProvider.Require<ICurrencyRepository>()),
            new SaleUnlockPackBoughtConditionBuilder(servicesProvider.Require<IShopStorage>()),
        ]);
        SalesFactory factory = new(
            new SalesStorage(servicesProvider.Require<IPreferences>()),
            conditions,
            clock,
            servicesProvider.Require<IPacksShopController>(),
            servicesProvider.Require<ICoinsController>()
        );
        SalesRemoteConfig config = new(servicesProvider.Require<IGameServerRequest>(), new SalesConfigResponseParser());
        servicesProvider.Register(new SalesProvider(factory, config, servicesProvider.Require<IWaitDialog>()), GameData.Metagame);
        // The container and SalesDecorations have to share this one instance; a second repository
        // would split the labels between them.
        SalesLabelsRepository labels = new();
        servicesProvider.Register(labels, GameData.Metagame);
        servicesProvider.Register(new SalesDecorations(labels, clock, servicesProvider.Require<IMessageDialog>()), GameData.Metagame);
        resultCallback?.Invoke(true);
    }
}
