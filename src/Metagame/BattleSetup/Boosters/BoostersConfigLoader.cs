using Viruzurive.Common.Content;
using Viruzurive.Engine.Drawing;

namespace Viruzurive.Metagame.BattleSetup.Boosters;

/// <summary>The boosters that the player can take along for one battle. Profiles refer to them by index, so keep their order.</summary>
public sealed record BoostersParametersConfig(BoosterParameters[] boosters);

/// <param name="iconName">The name of one of the icons that all windows share.</param>
/// <param name="unlockLevel">The city level from which the booster can be had.</param>
/// <param name="glowColor">The colour of the booster's glow, such as "#E2445C".</param>
public sealed record BoosterParameters(
    string nameId,
    string iconName,
    BoosterType type,
    BoosterValueParameters[] valuesPerLevel,
    [IdOf<Kind.Currency>] string currency,
    int price,
    int unlockLevel,
    string glowColor,
    string tooltipId
);

/// <param name="startLevel">The city level from which the value holds.</param>
public sealed record BoosterValueParameters(int startLevel, float value) : IBoosterValue;

public interface IBoosterValue
{
    float value { get; }
    int startLevel { get; }
}

public interface IBoosterConfig
{
    string nameId { get; }
    string iconName { get; }
    BoosterType type { get; }
    string currencyName { get; }
    int price { get; }
    int unlockLevel { get; }
    Vector4 glowColor { get; }
    string tooltipId { get; }
    IReadOnlyList<IBoosterValue> valuesPerLevel { get; }
}

public interface IBoostersConfig
{
    int boostersTotal { get; }
    IBoosterConfig GetBoosterConfigAt(int index);
}

public sealed class BoostersConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : GameConfigLoaderBase<BoostersParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    protected override IConfig CreateConfig(BoostersParametersConfig parameters) => new BoostersConfig(parameters);

    protected override IEnumerable<string> ListTextKeys(BoostersParametersConfig parameters) =>
        parameters.boosters.SelectMany(booster => (string[])[$"boosters/{booster.nameId}", $"boosters/{booster.tooltipId}"]);

    public sealed class BoostersConfig : BaseConfig, IBoostersConfig
    {
        private readonly BoosterConfig[] boosters;

        public BoostersConfig(BoostersParametersConfig source)
            : base(remoteConfigLoader: null)
        {
            boosters = [.. source.boosters.Select(booster => new BoosterConfig(booster))];
        }

        public int boostersTotal => boosters.Length;

        public IBoosterConfig GetBoosterConfigAt(int index) => boosters[index];
    }

    private sealed class BoosterConfig(BoosterParameters source) : IBoosterConfig
    {
        public string nameId => source.nameId;
        public string iconName => source.iconName;
        public BoosterType type => source.type;
        public string currencyName => source.currency;
        public int price => source.price;
        public int unlockLevel => source.unlockLevel;
        public Vector4 glowColor { get; } = Tint.Parse(source.glowColor).ToVector4();
        public string tooltipId => source.tooltipId;
        public IReadOnlyList<IBoosterValue> valuesPerLevel => source.valuesPerLevel;
    }
}
