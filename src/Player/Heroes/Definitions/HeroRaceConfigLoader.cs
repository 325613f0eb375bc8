/*
 * Loads the races and offers them by index. The loader wraps the records in a RaceConfig, from
 * which the trait builder takes icon name and weights.
 */
using Viruzurive.Battle.Rules.Config;

namespace Viruzurive.Player.Heroes.Definitions;

public sealed record HeroRaceParametersConfig(IReadOnlyList<HeroRacePropertiesSrc> heroRaces);

public interface IHeroRacesConfig : IHeroTraitsConfig
{
    int racesTotal { get; }
    string GetRaceIdAt(int index);
}

public sealed class HeroRaceConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : GameConfigLoaderBase<HeroRaceParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    protected override IConfig CreateConfig(HeroRaceParametersConfig parameters) => new RaceConfig(parameters.heroRaces);

    /// <summary>
    /// The id "orc" gives default/ID_ORC_RACE_NAME and default/ID_ORC_RACE_DESC. "RACE" must stay
    /// the same as in the constructor of HeroRace, which forms its own keys from it.
    /// </summary>
    protected override IEnumerable<string> ListTextKeys(HeroRaceParametersConfig parameters) =>
        parameters.heroRaces.SelectMany(record => HeroTrait.ListTextKeys(record.id, "RACE"));

    public sealed class RaceConfig(IReadOnlyList<HeroRacePropertiesSrc> races)
        : HeroTraitsConfig<HeroRacePropertiesSrc>(races),
            IHeroRacesConfig
    {
        public int racesTotal => records.Count;

        public string GetRaceIdAt(int index) => records[index].id;

        public override string GetIconNameAt(int index) => records[index].iconSpriteName;
    }
}
