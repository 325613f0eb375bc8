namespace Viruzurive.PlayerView.Shop.Discounts;

/// <param name="discountsCooldown">The seconds from the start of one discount to the next.</param>
public sealed record ChestsDiscountsParametersConfig(ChestDiscountSettings[] discounts, int discountsCooldown = 10800);

/// <param name="chestId">The id of a market chest, or of the album's product that sells the chest.</param>
/// <param name="discountPrice">The reduced price in gold.</param>
/// <param name="discountDuration">The length of the discount in seconds.</param>
public sealed record ChestDiscountSettings(string chestId, int discountPrice, int discountDuration) : IChestDiscountParams;

public interface IChestDiscountParams
{
    int discountPrice { get; }
    int discountDuration { get; }
}

public interface IChestsDiscountsConfig : IConfig
{
    int discountsCooldown { get; }

    /// <returns>The chest's discount; none for a chest that is never cheaper.</returns>
    IChestDiscountParams? GetChestDiscountSettings(string chestId);
}

public sealed class ChestsDiscountsConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : GameConfigLoaderBase<ChestsDiscountsParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    protected override IConfig CreateConfig(ChestsDiscountsParametersConfig parameters)
    {
        if (parameters.discounts.CountBy(discount => discount.chestId).FirstOrDefault(same => same.Value > 1).Key is { } twice)
            throw new ContentException($"{twice} comes twice.");
        return new ChestsDiscountsConfig(parameters);
    }

    public sealed class ChestsDiscountsConfig(ChestsDiscountsParametersConfig parameters)
        : BaseConfig(remoteConfigLoader: null),
            IChestsDiscountsConfig
    {
        public int discountsCooldown => parameters.discountsCooldown;

        public IChestDiscountParams? GetChestDiscountSettings(string chestId) =>
            Array.Find(parameters.discounts, discount => discount.chestId == chestId);
    }
}
