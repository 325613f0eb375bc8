using Viruzurive.Player.City;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;

namespace Viruzurive.Player.Chests;

/// <summary>A chest of the market. Its contents are those of the <see cref="ILootbox"/> with the same id.</summary>
public interface IPremiumChest
{
    string id { get; }
    PremiumChestType type { get; }

    /// <summary>The price; none for a chest that isn't paid for.</summary>
    IBill? price { get; }
    ProductLabel label { get; }
    int restoreTime { get; }
    int unlockCityLevel { get; }
}

public interface IPremiumChestsRepository
{
    int chestsTotal { get; }
    IPremiumChest GetChestAt(int chestIndex);
    IPremiumChest? GetChestBy(string chestId);

    /// <returns>The seconds until the free chest can be opened again; 0 also when there is no such chest.</returns>
    int GetFreeChestCooldown();

    /// <returns>
    /// The seconds until a film can open the chest again; -1 when there is no such chest, or the city is still too small for it.
    /// </returns>
    int GetAdsChestCooldown();
}

public sealed class PremiumChest(IPremiumChestSettings settings) : IPremiumChest
{
    public string id => settings.id;
    public PremiumChestType type => settings.type;
    public IBill? price { get; } = settings.type == PremiumChestType.Paid ? UniversalBill.Parse(settings.paymentInfo, settings.id) : null;
    public ProductLabel label => settings.label;
    public int restoreTime => settings.restoreTime;
    public int unlockCityLevel => settings.unlockCityLevel;
}

public sealed class PremiumChestsRepository(IClock clock, IShopStorage shopStorage) : ObjectUnderProfiler, IPremiumChestsRepository
{
    private readonly List<IPremiumChest> chests = [];
    private ICityLevelProvider cityLevelProvider = null!;

    public int chestsTotal => chests.Count;

    public void AddChest(IPremiumChest chest) => chests.Add(chest);

    public void SetCityLevelProvider(ICityLevelProvider provider) => cityLevelProvider = provider;

    public IPremiumChest GetChestAt(int chestIndex) => chests[chestIndex];

    public IPremiumChest? GetChestBy(string chestId) => chests.Find(chest => chest.id == chestId);

    public int GetFreeChestCooldown() =>
        shopStorage.freeChestTakenTime != 0 && FirstOf(PremiumChestType.Free) is { } chest
            ? LeftOf(chest, shopStorage.freeChestTakenTime)
            : 0;

    public int GetAdsChestCooldown() =>
        FirstOf(PremiumChestType.Ads) is { } chest && cityLevelProvider.currentCityLevel >= chest.unlockCityLevel
            ? LeftOf(chest, shopStorage.adsChestTakenTime)
            : -1;

    private IPremiumChest? FirstOf(PremiumChestType type) => chests.Find(chest => chest.type == type);

    private int LeftOf(IPremiumChest chest, int takenTime) => Math.Max(0, chest.restoreTime + takenTime - clock.gameTime);
}

public sealed class PremiumChestsLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        IPremiumChestsConfig config = servicesProvider.Require<IConfigsRepository>().GetConfig<IPremiumChestsConfig>("")!;
        PremiumChestsRepository repository = new(servicesProvider.Require<IClock>(), servicesProvider.Require<IShopStorage>());
        for (int i = 0; i < config.chestsTotal; i++)
            repository.AddChest(new PremiumChest(config.GetChestSettings(i)));
        servicesProvider.Register(repository, GameData.Common);
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield break;
    }
}
