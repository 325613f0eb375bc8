/*
 * Loads the pictures of the equipment and builds the repository of things from the configs.
 * Perform loads the sprites and registers them as a sheet; CreateRepository then joins each
 * thing's config with that of its rarity and takes both pictures from the sheet, which is why the
 * sheet comes first. Configs, storage, analytics, interpreter and the hero properties helper must
 * be registered beforehand. If the pictures cannot be loaded, the operation reports it and does
 * not finish.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Core.Device;
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Pictures;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;
using Viruzurive.Player.Pictures;

namespace Viruzurive.PlayerView.Equipment;

/// <summary>Where pictures and windows of the equipment lie.</summary>
public sealed class InventoriesComponentsLocator
{
    /// <summary>
    /// Like its neighbours, it makes a new locator on each read, so keep the result if it is needed
    /// more than once.
    /// </summary>
    public ComponentLocator iconsLocation => new("Atlas/Inventories");
    public ComponentLocator viewPrefabLocation => new("Metagame/UI/Widgets/InventoriesWidget");
    public ComponentLocator infoViewPrefabLocation => new("Metagame/UI/Dialogs/InventoryInfoDialog");
    public ComponentLocator upgradedInventoryViewPrefabLocation => new("Metagame/UI/Dialogs/UpgradedInventoryInfoDialog");
}

/// <summary>Loads all equipment. Heroes get what they wear from here.</summary>
public sealed class InventoriesLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor) : ILoadingOperation
{
    private readonly InventoriesComponentsLocator componentsLocator = new();

    public event Action? OnFailed;

    public IEnumerator Perform()
    {
        ComponentLocator icons = componentsLocator.iconsLocation;
        if (servicesProvider.Require<IAssetsProvider>(icons.bundle).LoadAllAssets<Sprite>(icons.path) is not { } pictures)
        {
            servicesProvider
                .Require<IMessageDialog>()
                .ShowMessage($"Cannot load inventories icons from bundle {icons.bundle} at {icons.path}", () => OnFailed?.Invoke());
            // Idles without end, so that the code below never runs without pictures and the
            // operation does not look finished. OnFailed is raised by the message's callback, not
            // from here.
            while (true)
                yield return null;
        }
        SpritesSheet sheet = new(pictures);
        servicesProvider.Register(sheet, SubsystemIdentity.RELEASABLE, GameData.Common);
        // The repository is built completely before it is registered, so nobody can fetch it half
        // filled.
        servicesProvider.Register(CreateRepository(sheet), GameData.Common);
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
    }

    private InventoryRepository CreateRepository(SpritesSheet pictures)
    {
        IConfigsRepository configs = servicesProvider.Require<IConfigsRepository>();
        IInventoriesConfig config = configs.GetConfig<IInventoriesConfig>("")!;
        IInventoriesRaritiesConfig rarities = configs.GetConfig<IInventoriesRaritiesConfig>("")!;
        // One storage serves the repository and each inventory built below, so they all work on
        // the same saved state.
        IInventoryStorage storage = servicesProvider.Require<IInventoryStorage>();
        InventoryRepository repository = new(storage, servicesProvider.Require<IAnalyticsTracker>());
        for (int i = 0; i < config.inventoriesTotal; i++)
        {
            IInventoryConfig item = config.GetInventoryConfig(i);
            // The upper-case name serves twice, as the id of the rarity's config and as the name
            // of its picture in the sheet. A rarity named Rare would need both under RARE.
            string rarityName = item.rarity.ToString().ToUpperInvariant();
            IInventoryRarityConfig rarity = rarities.GetRarityConfigBy(rarityName)!;
            // A level pairs the rarity's config and the thing's own at the same index, counted
            // from 0: a thing with 3 levels takes 0, 1 and 2 from both. The rarity therefore needs
            // at least as many levels as the thing, which EquipmentCheck tests.
            repository.AddInventory(
                new Inventory.Builder()
                    .WithId(item.id)
                    .WithRarity(item.rarity)
                    .WithType(item.type)
                    .WithNameId(item.nameId)
                    .WithStoryId(item.storyId)
                    .WithResource(
                        new SpriteInventoryResource(pictures.GetSpriteBy(item.renderResourceName), pictures.GetSpriteBy(rarityName))
                    )
                    .WithRestrictions(InventoryRestrictions.Parse(item.restrictions, item.id))
                    .WithLevels([
                        .. Enumerable
                            .Range(0, item.levelsTotal)
                            .Select(level => new InventoryLevel(rarity.GetLevelConfig(level), item.GetLevelConfig(level))),
                    ])
                    .WithStorage(storage)
                    .WithInterpreter(servicesProvider.Require<IInterpreter>())
                    .WithHeroPropertiesHelper(servicesProvider.Require<HeroPropertiesHelper>())
                    .Build()
            );
            // Runs once per thing, so a rarity with several things gets the same price set again,
            // and one that no thing has gets none.
            repository.SetRaritySalePrice(item.rarity, UniversalIncome.Of(rarity.saleCurrency, rarity.salePrice));
        }
        return repository;
    }
}
