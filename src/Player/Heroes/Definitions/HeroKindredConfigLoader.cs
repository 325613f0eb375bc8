/*
 * Loads the kindreds and offers them by index for the trait builder, which reads their icon names
 * and weights. The loader also lists the text keys that the kindreds need.
 */
using Viruzurive.Battle.Rules.Config;

namespace Viruzurive.Player.Heroes.Definitions;

public sealed record HeroKindredParametersConfig(IReadOnlyList<HeroKindredPropertiesSrc> heroKindreds);

public interface IHeroKindredsConfig : IHeroTraitsConfig
{
    int kindredsTotal { get; }
    string GetKindredIdAt(int index);
}

public sealed class HeroKindredConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : GameConfigLoaderBase<HeroKindredParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    protected override IConfig CreateConfig(HeroKindredParametersConfig parameters) => new KindredConfig(parameters.heroKindreds);

    /// <summary>
    /// Each kindred needs four texts, two more than a race or class. The id "elf" gives
    /// default/ID_ELF_KINDRED_NAME and the same with _DESC, _PEOPLE and _GIFT at the end. The keys
    /// come from the methods that also serve the lookups, so both stay alike.
    /// </summary>
    protected override IEnumerable<string> ListTextKeys(HeroKindredParametersConfig parameters) =>
        parameters.heroKindreds.SelectMany(record =>
            (string[])[.. HeroTrait.ListTextKeys(record.id, "KINDRED"), HeroKindred.PeopleId(record.id), HeroKindred.GiftId(record.id)]
        );

    public sealed class KindredConfig(IReadOnlyList<HeroKindredPropertiesSrc> kindreds)
        : HeroTraitsConfig<HeroKindredPropertiesSrc>(kindreds),
            IHeroKindredsConfig
    {
        public int kindredsTotal => records.Count;

        public string GetKindredIdAt(int index) => records[index].id;

        public override string GetIconNameAt(int index) => records[index].iconSpriteName;
    }
}
