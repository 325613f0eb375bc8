/*
 * Builds the repository of all chests from the config and registers it once it is full. Perform
 * first adds the looks of each type, then the chests themselves. The sheet of chest pictures is
 * registered as well, so that other code can get it. Simple chests share one item factory and one
 * source of whole random numbers, while mystic chests are given a source of fractions and a
 * storage.
 */
using Viruzurive.Core.Device;
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Pictures;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;
using Viruzurive.Player.Pictures;
using Viruzurive.Player.Statistics;

namespace Viruzurive.Player.Chests;

public sealed class LootboxesLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        ILootboxesConfig config = servicesProvider.Require<IConfigsRepository>().GetConfig<ILootboxesConfig>("")!;
        LootboxesRepository repository = new(servicesProvider.Require<ILootboxesStorage>(), servicesProvider.Require<ILootboxStatistics>());
        AddLooks(repository, config);
        AddLootboxes(repository, config);
        servicesProvider.Register(repository, GameData.Common);
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }

    private void AddLooks(LootboxesRepository repository, ILootboxesConfig config)
    {
        LootboxesComponentsLocator locator = new();
        // The provider is asked for with the first location's bundle, and then loads the pictures
        // of both paths.
        IAssetsProvider assets = servicesProvider.Require<IAssetsProvider>(locator.iconsLocation1.bundle);
        SpritesSheet pictures = new(
            assets.LoadAllAssets<Sprite>(locator.iconsLocation1.path),
            assets.LoadAllAssets<Sprite>(locator.iconsLocation2.path)
        );
        servicesProvider.Register(pictures, GameData.Common);
        // Goes through the enum and not through the chests, so a type without a chest gets its
        // looks too; the config guarantees a record for each value.
        foreach (LootboxType type in Enum.GetValues<LootboxType>())
        {
            repository.SetLootboxTextSprite(type, config.GetLootboxTextSpriteAtlasName(type), config.GetLootboxSpriteTextIndex(type));
            repository.SetLootboxResource(type, new SpriteLootboxResource(pictures.GetSpriteBy(config.GetLootboxResourceName(type))));
            repository.SetLootboxTypeNameId(type, config.GetLootboxTypeNameId(type));
            // A purpose without a picture is skipped, and nothing is set for it.
            foreach (IconPurpose purpose in Enum.GetValues<IconPurpose>())
                if (config.GetLootboxSprite(type, purpose) is { } name)
                    repository.SetLootboxSprite(type, purpose, pictures.GetSpriteBy(name));
        }
    }

    private void AddLootboxes(LootboxesRepository repository, ILootboxesConfig config)
    {
        IRandom<int> random = servicesProvider.Require<IRandom<int>>();
        LootboxItemFactory factory = new(servicesProvider.Require<IInventoryRepository>(), random);
        for (int i = 0; i < config.simpleLootboxesTotal; i++)
            repository.AddLootboxData(new SimpleLootbox(config.GetSimpleLootboxConfigAt(i), factory, random));
        IMysticLootboxesStorage storage = servicesProvider.Require<IMysticLootboxesStorage>();
        IRandom<float> shares = servicesProvider.Require<IRandom<float>>();
        // Each mystic chest gets the repository to which it is being added, because its settings
        // name other chests only by id.
        for (int i = 0; i < config.mysticLootboxesTotal; i++)
            repository.AddLootboxData(new MysticLootbox(config.GetMysticLootboxConfigAt(i), repository, storage, shares));
    }
}
