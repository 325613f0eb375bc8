/*
 * Turns the loaded subscription parameters into the IPremiumSubscriptionConfig from which
 * PremiumSubscription builds its daily income, and refuses negative sums.
 */
namespace Viruzurive.PlayerView.Shop.Premium;

/// <summary>The silver and gold that a subscriber gets every morning.</summary>
public sealed record PremiumSubscriptionParametersConfig(int silverTotal, int goldTotal);

public interface IPremiumSubscriptionConfig
{
    int silverTotal { get; }
    int goldTotal { get; }
}

public sealed class PremiumsSubscriptionConfigLoader(
    string configPath,
    IAssetsProvider assetsProvider,
    IRemoteConfigLoader? remoteConfigLoader
) : GameConfigLoaderBase<PremiumSubscriptionParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    protected override IConfig CreateConfig(PremiumSubscriptionParametersConfig parameters)
    {
        // Zero passes, so 0 silver and 10 gold is a valid config, while -1 in either place throws.
        if (parameters.silverTotal < 0 || parameters.goldTotal < 0)
            throw new ContentException("silverTotal and goldTotal: a share can't be less than nothing.");
        return new PremiumSubscriptionConfig(parameters);
    }

    /// <summary>
    /// Reads through to the parameters, which CreateConfig has checked before it builds this.
    /// </summary>
    public sealed class PremiumSubscriptionConfig(PremiumSubscriptionParametersConfig parameters)
        : BaseConfig(remoteConfigLoader: null),
            IPremiumSubscriptionConfig
    {
        public int silverTotal => parameters.silverTotal;
        public int goldTotal => parameters.goldTotal;
    }
}
