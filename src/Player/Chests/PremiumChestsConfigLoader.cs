using Viruzurive.Common.Content;
using Viruzurive.Player.Money;

namespace Viruzurive.Player.Chests;

/// <summary>How the player gets at a chest of the market.</summary>
public enum PremiumChestType
{
    /// <summary>The chest is free every few hours.</summary>
    Free = 0,
    Paid = 1,

    /// <summary>Members of the guild pass can open the chest daily.</summary>
    Premium = 2,

    /// <summary>The chest can only be looked at.</summary>
    Mystic = 3,

    /// <summary>The chest can be opened every few hours after an advert.</summary>
    Ads = 4,
}

/// <summary>What stands on the corner of a product.</summary>
public enum ProductLabel
{
    None = 0,
    Best = 1,
    Popular = 2,
}

public sealed record PremiumChestsParametersConfig(PremiumChestParameters[] chests);

/// <param name="paymentInfo">The price, such as "gold:25"; only for chests that are sold.</param>
/// <param name="restoreTime">The seconds until the chest can be opened again, if it is free or opened by watching a film.</param>
/// <param name="unlockCityLevel">The level of the city from which the chest is shown.</param>
public sealed record PremiumChestParameters(
    [IdOf<Kind.Lootbox>] string id,
    PremiumChestType type,
    [Price] string paymentInfo = "",
    ProductLabel label = ProductLabel.None,
    int restoreTime = 0,
    int unlockCityLevel = 0
) : IPremiumChestSettings;

public interface IPremiumChestSettings
{
    string id { get; }
    PremiumChestType type { get; }
    string paymentInfo { get; }
    ProductLabel label { get; }
    int restoreTime { get; }
    int unlockCityLevel { get; }
}

public interface IPremiumChestsConfig
{
    int chestsTotal { get; }
    IPremiumChestSettings GetChestSettings(int chestIndex);
}

public sealed class PremiumChestsConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : GameConfigLoaderBase<PremiumChestsParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    protected override IConfig CreateConfig(PremiumChestsParametersConfig parameters)
    {
        foreach (PremiumChestParameters chest in parameters.chests.Where(chest => chest.type == PremiumChestType.Paid))
            UniversalBill.Parse(chest.paymentInfo, $"the price of {chest.id}");
        if (parameters.chests.Count(chest => chest.type == PremiumChestType.Free) != 1)
            throw new ContentException("the market gives away one kind of chest, no more and no less.");
        return new PremiumChestsConfig(parameters.chests);
    }

    public sealed class PremiumChestsConfig(PremiumChestParameters[] chests) : BaseConfig(remoteConfigLoader: null), IPremiumChestsConfig
    {
        public int chestsTotal => chests.Length;

        public IPremiumChestSettings GetChestSettings(int chestIndex) => chests[chestIndex];
    }
}
