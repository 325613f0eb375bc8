using Viruzurive.Common.Content;

namespace Viruzurive.PlayerView.Shop.Coins;

public sealed record CoinsPacksDiscountsParametersConfig(CoinsPackDiscountParameters[] discounts);

/// <param name="discountDuration">The length of the discount in seconds.</param>
/// <param name="discountBonus">The number by which the gold is multiplied for the same money.</param>
/// <param name="discountTrigger">
/// The purchase that starts the discount, such as {"trigger": "purchase", "params": "13,15"}: the numbers are products, and "any" stands
/// for all of them.
/// </param>
public sealed record CoinsPackDiscountParameters(
    string discountId,
    int discountDuration,
    int discountBonus,
    [DiscountTrigger] string discountTrigger
);

public sealed class DiscountTriggerAttribute : HoldsIdsAttribute
{
    public override object? Read(string text)
    {
        DiscountTriggerBuilder.Read(text);
        return null;
    }
}

public interface ICoinsPacksDiscountsConfig
{
    int discountsTotal { get; }
    ICoinsPacksDiscountSettings GetDiscountSettingsAt(int discountIndex);
}

public interface ICoinsPacksDiscountSettings
{
    string discountId { get; }
    int discountDuration { get; }
    int discountBonus { get; }

    /// <summary>The discount's trigger as the configuration's text.</summary>
    string discountTriggerConfig { get; }
}

public sealed class CoinsPacksDiscountsConfigLoader(
    string configPath,
    IAssetsProvider assetsProvider,
    IRemoteConfigLoader? remoteConfigLoader
) : GameConfigLoaderBase<CoinsPacksDiscountsParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    protected override IConfig CreateConfig(CoinsPacksDiscountsParametersConfig parameters)
    {
        if (
            parameters.discounts.CountBy(static discount => discount.discountId).FirstOrDefault(static same => same.Value > 1).Key is
            { } twice
        )
            throw new ContentException($"discounts: {twice} comes twice.");
        return new CoinsPacksDiscountsConfig([.. parameters.discounts.Select(static discount => new CoinsPacksDiscountSettings(discount))]);
    }

    public sealed class CoinsPacksDiscountsConfig(CoinsPacksDiscountSettings[] discounts)
        : BaseConfig(remoteConfigLoader: null),
            ICoinsPacksDiscountsConfig
    {
        public int discountsTotal => discounts.Length;

        public ICoinsPacksDiscountSettings GetDiscountSettingsAt(int discountIndex) => discounts[discountIndex];
    }

    public sealed class CoinsPacksDiscountSettings(CoinsPackDiscountParameters parameters) : ICoinsPacksDiscountSettings
    {
        public string discountId { get; } = parameters.discountId;
        public int discountDuration { get; } = parameters.discountDuration;
        public int discountBonus { get; } = parameters.discountBonus;
        public string discountTriggerConfig { get; } = parameters.discountTrigger;
    }
}
