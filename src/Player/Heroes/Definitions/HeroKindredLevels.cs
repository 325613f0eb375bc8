using System.Globalization;
using Viruzurive.Battle.Rules.Buffs;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Player.Heroes.Definitions;

public interface IHeroKindredLevelsConfig
{
    KindredLevelsConfig.KindredLevel[] kindredLevels { get; }
}

public sealed class HeroKindredLevelsConfigLoader(
    string configPath,
    IAssetsProvider assetsProvider,
    IRemoteConfigLoader? remoteConfigLoader
) : GameConfigLoaderBase<KindredLevelsConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    protected override IConfig CreateConfig(KindredLevelsConfig parameters) => new HeroKindredLevelsConfig([.. parameters.levels]);

    public sealed class HeroKindredLevelsConfig(KindredLevelsConfig.KindredLevel[] levels)
        : BaseConfig(remoteConfigLoader: null),
            IHeroKindredLevelsConfig
    {
        public KindredLevelsConfig.KindredLevel[] kindredLevels { get; } = levels;
    }
}

/// <summary>What kindreds, races and classes ("auras") add at each level of a hero.</summary>
public interface IHeroKindredLevelsRepository
{
    /// <returns>The bonus at this level, in percent or in points.</returns>
    int GetModifierByLevel(int level, string auraName);

    /// <returns>The bonus at this level as a text: without its sign, and with "%" if it is a percentage.</returns>
    string GetModifierByLevelText(int level, string auraName);
}

public sealed class HeroKindredLevelsRepository(IHeroKindredLevelsConfig config) : ObjectUnderProfiler, IHeroKindredLevelsRepository
{
    private readonly KindredLevelsManager levels = new KindredLevelsManager().InitWith(config.kindredLevels);

    public int GetModifierByLevel(int level, string auraName) =>
        Find(level, auraName) is { isPercent: true } pair ? pair.percent : Find(level, auraName).value;

    public string GetModifierByLevelText(int level, string auraName) =>
        Math.Abs(GetModifierByLevel(level, auraName)).ToString(CultureInfo.InvariantCulture) + (Find(level, auraName).isPercent ? "%" : "");

    private KindredLevelsManager.KeyPair Find(int level, string auraName) => levels.GetModifierByLevelPair(level, Kindred.Get(auraName));
}
