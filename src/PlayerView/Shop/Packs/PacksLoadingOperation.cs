/*
 * Builds the PacksProvider from the config and the game's services, and registers it for the
 * metagame. Perform creates the provider with its packs, lets the skin controller attach to it if
 * there is one, and only then has it listen to the seller. Each config entry becomes a Pack with
 * three products and, if it still has to be unlocked, a trigger made from its event text. An entry
 * that fails in one of the expected ways is logged and skipped, so the others still load.
 */
using System.Text.Json;
using Viruzurive.Core.Device;
using Viruzurive.Player.Chests;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Warmode;
using Viruzurive.PlayerView.Equipment.Skins;
using Viruzurive.PlayerView.Shop.Products;

namespace Viruzurive.PlayerView.Shop.Packs;

/// <summary>Creates the packs anew whenever the player returns to the town or the map.</summary>
public sealed class PacksLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor) : LoadingOperationWithoutFailResult
{
    /// <summary>
    /// PacksShopViewLoadingOperation calls this too, so the window looks up the skins in the same
    /// services as the provider.
    /// </summary>
    internal static PackCoats FindCoats(IGameServicesProvider services) =>
        new(services.Require<IHeroSkinModel>(), services.Require<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY));

    public override IEnumerator Perform()
    {
        PacksProvider packs = CreatePacksProvider(servicesProvider.Require<IConfigsRepository>().GetConfig<IPacksConfig>("")!);
        servicesProvider.Register(packs, GameData.Metagame);
        servicesProvider.Get<IHeroSkinController>()?.Attach(packs);
        // This must come after the packs are added and the skin controller is attached.
        // Registering can deliver earlier payments at once, and the provider ignores a purchase
        // for which it finds no pack.
        packs.ListenToSeller();
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        // All the work is done before this only yield, so the packs are complete by the first step
        // of the enumeration.
        yield return null;
    }

    private PacksProvider CreatePacksProvider(IPacksConfig config)
    {
        ISeller seller = servicesProvider.Require<ISeller>();
        IShopStorage storage = servicesProvider.Require<IShopStorage>();
        PackProductBuilder builder = new(
            servicesProvider.Require<ILootboxesRepository>(),
            servicesProvider.Require<ICurrencyRepository>(),
            servicesProvider.Require<IInventoryRepository>()
        );
        PacksProvider packs = new(
            seller,
            storage,
            servicesProvider.Require<IMarketPriceProvider>(),
            servicesProvider.Require<IPurchaseConfirmation>(),
            servicesProvider.Require<IInterpreter>(),
            servicesProvider.Require<IAudioPlayer>(),
            FindCoats(servicesProvider)
        );
        // When the seller offers no purchases the body never runs. The provider is then returned
        // without packs, but it is still registered, so services that require it find it.
        for (int i = 0; seller.purchasesAvailable && i < config.packsTotal; i++)
        {
            IPackSettings settings = config.GetPackSettings(i);
            try
            {
                // The products are created first, since they may fail, and the trigger listens as soon as it exists.
                IPackProduct[] products =
                [
                    .. settings
                        .products.Take(3)
                        .Select(product =>
                            builder.CreatePackProduct(product.type, product.productTitleId, product.productId, product.amount)
                        ),
                ];
                // Take(3) silently drops a fourth product and those after it, while fewer than
                // three lead to the catch below. The rest of the code reaches the products as
                // first, second and third.
                if (products.Length < 3)
                    throw new ContentException("There are three things in a pack.");
                // A trigger is made only for a pack that is still locked and can still be bought.
                // With a limit of 2, one purchase leaves it waiting if it is locked; after two
                // purchases it gets no trigger, and its event text isn't parsed here.
                bool waits = storage.GetPacksPurchasesTotal(settings.id) < settings.purchasingLimit && !storage.IsPackUnlocked(settings.id);
                packs.AddPack(new Pack(settings, waits ? CreateUnlockPackTrigger(settings.unlockEvent) : null, products));
            }
            catch (Exception broken)
                when (broken is JsonException or KeyNotFoundException or InvalidOperationException or FormatException or ContentException)
            {
                // Only this pack is lost: the loop goes on with the next index.
                Log.Error($"PacksLoadingOperation ~ the pack is left out [{settings.id}]", broken);
            }
        }
        return packs;
    }

    /// <returns>The trigger; none for an unknown event. The pack is then available from the start.</returns>
    private IPackUnlockTrigger? CreateUnlockPackTrigger(string parameters)
    {
        JsonElement when = JsonDocument.Parse(parameters).RootElement;
        string type = when.GetProperty("type").GetString()!;
        switch (type)
        {
            case "new_level":
                return new CityLevelChangedUnlockPackTrigger(servicesProvider.Require<ICityLevelProvider>(), Number("level"));
            case "new_building":
                return new BuildingBuiltUnlockPackTrigger(
                    servicesProvider.Require<ICityBuildingStructure>(),
                    when.GetProperty("name").GetString()!,
                    Number("grade")
                );
            case "occupy_province":
                // The chapter is passed on as the config counts it, from 1. The triggers subtract
                // 1 before they compare it for equality, so chapter 3 matches a currentChapter of
                // 2.
                return new OccupyProvinceUnlockPackTrigger(
                    servicesProvider.Require<IWarmodeStorage>(),
                    Number("chapter"),
                    Number("provinceId")
                );
            case "defeat":
                return new DefeatBattleUnlockPackTrigger(
                    servicesProvider.Require<IWarmodeStorage>(),
                    Number("chapter"),
                    Number("provinceId")
                );
            case "purchase":
                return new PurchaseUnlockPackTrigger(servicesProvider.Require<ISeller>(), when.GetProperty("productIndices").GetString()!);
            default:
                // Unlike broken JSON or a missing property, an unknown type doesn't throw, so the
                // pack is kept.
                Log.Error($"Unknown pack unlock event {type}");
                return null;
        }

        // Throws when the property is missing or isn't a whole number. The caller's catch then
        // leaves the pack out.
        int Number(string name) => when.GetProperty(name).GetInt32();
    }
}
