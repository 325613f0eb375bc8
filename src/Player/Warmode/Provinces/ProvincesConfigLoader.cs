/*
 * Defines the settings of a chapter's provinces, checks them and serves them by index. The
 * loader's CreateConfig hands the settings to ProvincesConfig, whose constructor throws a
 * ContentException at the first broken rule. Later code builds on those rules: it uses ids as
 * indices, divides by the seconds per unit and follows borders in both directions.
 * ProvincesLoadingOperation then makes one Province for each index, and ProvinceRelations works
 * out distances from the neighbours.
 */
using Viruzurive.Common.Content;
using Viruzurive.Core.Talks;
using Viruzurive.Player.Rewards;

namespace Viruzurive.Player.Warmode.Provinces;

/// <summary>The provinces of one chapter.</summary>
public sealed record ProvincesParametersConfig(ProvinceSettings[] provinces);

/// <summary>
/// Required members must be set by whoever creates the settings. The others start as empty texts,
/// empty lists, zero or false, so they can be left out. Only tipSettings starts as null, which
/// ProvincesConfig replaces with defaults when it is read.
/// </summary>
public sealed record ProvinceSettings
{
    /// <summary>The province's id, which is its index in the list.</summary>
    [OwnId<Kind.Province>]
    public required int id { get; init; }
    /// <summary>
    /// Written without the "provinces/" prefix, which Province and ListTextKeys put before it.
    /// </summary>
    public required string nameLocalizationId { get; init; }
    public required ProvinceResource[] resources { get; init; }

    /// <summary>Whether the province belongs to the player from the start. Nobody can take it from him.</summary>
    public bool nativeUserProvince { get; init; }

    /// <summary>Whether taking this province completes the chapter.</summary>
    public bool chapterExit { get; init; }

    [IdOf<Kind.Map>]
    public string map { get; init; } = "";

    [IdOf<Kind.Hero>]
    public string[] defenders { get; init; } = [];

    [RewardText]
    public string reward { get; init; } = "";

    [RewardText]
    public string lostBattleReward { get; init; } = "";
    public required string tag { get; init; }

    [BattleTalks]
    public string scenarioSpeech { get; init; } = "";
    public int speechChains { get; init; }
    public int speechLength { get; init; }
    public ProvinceTipSettings? tipSettings { get; init; }

    /// <summary>The ids of the neighbouring provinces. The borders on the map are made from them.</summary>
    [IdOf<Kind.Province>]
    public required int[] neighbours { get; init; }
}

/// <param name="limit">The most that can pile up in the province.</param>
public sealed record ProvinceResource([IdOf<Kind.CurrencyId>] string currencyId, int limit, int secondsPerUnit);

/// <summary>What a beaten player should know of this battle.</summary>
/// <param name="possibleTeam">Heroes who win there, as "WREN;MOREL".</param>
public sealed record ProvinceTipSettings(
    [HeroTeam] string possibleTeam = "",
    bool improveVitality = false,
    bool improveMight = false,
    bool improveRegeneration = false,
    bool improveIntelligence = false,
    bool improveLuck = false,
    bool improveDexterity = false,
    bool improveArmor = false,
    bool improveKindred = false,
    string tacticsLocalizationId = ""
);

/// <summary>Marks heroes with ";" between them.</summary>
public sealed class HeroTeamAttribute : HoldsIdsAttribute
{
    /// <summary>
    /// Makes two hero ids of "WREN;MOREL". Nothing is trimmed, so a space beside the separator
    /// would become part of an id.
    /// </summary>
    public override object Read(string text) => text.Split(';').Select(id => new Id<Kind.Hero>(id)).ToArray();
}

/// <summary>Provinces by their places in the list.</summary>
public interface IProvincesConfig
{
    /// <summary>
    /// Valid indices run from 0 to one less than this number. ProvincesConfig doesn't test the
    /// index itself, so any other fails at the array access.
    /// </summary>
    int provincesTotal { get; }
    int GetProvinceIdAt(int index);
    string GetProvinceTagAt(int index);
    string GetProvinceNameAt(int index);
    IEnumerable<string> GetProvinceCurrencies(int index);
    /// <summary>
    /// The currency must be one that GetProvinceCurrencies gives for the same index;
    /// ProvincesConfig throws for any other. The limit is the configured one, before the storage
    /// capacity is taken into account.
    /// </summary>
    int GetProvinceCurrencyLimit(int index, string currencyId);
    /// <summary>
    /// The configured speed, before any acceleration. Province.GetSecondsPerUnitIncome gives the
    /// one that holds now.
    /// </summary>
    int GetSecondsPerUnitIncome(int index, string currencyId);
    bool NativeUserProvinceAt(int index);
    bool ChapterExitAt(int index);
    string GetProvinceMapAt(int index);
    IEnumerable<string> GetProvinceDefendersAt(int index);
    string GetReward(int index);
    string GetLostBattleReward(int index);
    string GetScenarioSpeechAt(int index);
    int GetSpeechChainsAt(int index);
    int GetSpeechLengthAt(int index);
    string GetTipPossibleTeam(int index);
    bool GetTipImproveVitality(int index);
    bool GetTipImproveMight(int index);
    bool GetTipImproveRegeneration(int index);
    bool GetTipImproveIntelligence(int index);
    bool GetTipImproveLuck(int index);
    bool GetTipImproveDexterity(int index);
    bool GetTipImproveArmor(int index);
    bool GetTipImproveKindred(int index);
    string GetTipTactics(int index);
    /// <summary>
    /// Neighbours are given by id, which is also their index, so ProvinceRelations passes them
    /// straight back into this method while it spreads out from a province.
    /// </summary>
    IReadOnlyList<int> GetNeighbours(int index);
}

public sealed class ProvincesConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : GameConfigLoaderBase<ProvincesParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    /// <summary>The path of a chapter's provinces. {0} stands for the chapter's number, counted from 1.</summary>
    public const string ConfigPath = "Metagame/Warmode/Maps/map_{0}/provinces_config";

    /// <summary>
    /// The constructor checks the rules, so broken settings end in an exception here and not in a
    /// config that fails during play.
    /// </summary>
    protected override IConfig CreateConfig(ProvincesParametersConfig parameters) => new ProvincesConfig(parameters.provinces);

    /// <summary>
    /// Gives up to two keys per province: the name with the same prefix as in Province.name, and
    /// the tactics text as it is written. Without tip settings the second is null and OfType drops
    /// it; the length check drops keys that were left blank.
    /// </summary>
    protected override IEnumerable<string> ListTextKeys(ProvincesParametersConfig parameters) =>
        parameters
            .provinces.SelectMany(province =>
                new[] { "provinces/" + province.nameLocalizationId, province.tipSettings?.tacticsLocalizationId }
            )
            .OfType<string>()
            .Where(key => key.Length > 0);

    public sealed class ProvincesConfig : BaseConfig, IProvincesConfig
    {
        /// <summary>
        /// Shared by the provinces without tip settings, so that the tip getters need no null
        /// checks. With its defaults WarmodeTipContent counts as empty, and Province.tip becomes
        /// null.
        /// </summary>
        private static readonly ProvinceTipSettings NoTip = new();

        private readonly ProvinceSettings[] provinces;

        public ProvincesConfig(ProvinceSettings[] provinces)
            : base(remoteConfigLoader: null)
        {
            // Copies the list, but not the settings in it. The checks below read the parameter,
            // which holds the same elements.
            this.provinces = [.. provinces];
            for (int i = 0; i < provinces.Length; i++)
            {
                ProvinceSettings province = provinces[i];
                // ProvinceRelations uses ids as indices into its distance table, so the two must
                // be the same number. With the ids 0 and 2 the second entry is refused, because it
                // stands at index 1.
                if (province.id != i)
                    throw new ContentException($"provinces[{i}].id is {province.id}: ids are counted from 0 in the list's order.");
                // The range is tested first, so that looking up the neighbour's own list can't
                // leave the array. Both sides must name the border: if 0 names 3 but 3 doesn't
                // name 0, the settings are refused. Otherwise the distance between two provinces
                // could depend on the direction.
                foreach (int neighbour in province.neighbours)
                    if (neighbour < 0 || neighbour >= provinces.Length || !provinces[neighbour].neighbours.Contains(i))
                        throw new ContentException($"provinces[{i}].neighbours names {neighbour}, which doesn't name {i}.");
                // The seconds are a divisor in ProvinceIncomeCounter, where 0 would throw, and
                // with a limit of 0 the province would have nothing to pile up.
                foreach (ProvinceResource resource in province.resources)
                    if (resource.limit < 1 || resource.secondsPerUnit < 1)
                        throw new ContentException(
                            $"provinces[{i}].resources: \"{resource.currencyId}\" needs a limit and seconds above 0."
                        );
            }
        }

        public int provincesTotal => provinces.Length;

        public int GetProvinceIdAt(int index) => provinces[index].id;

        public string GetProvinceTagAt(int index) => provinces[index].tag;

        public string GetProvinceNameAt(int index) => provinces[index].nameLocalizationId;

        public IEnumerable<string> GetProvinceCurrencies(int index) => provinces[index].resources.Select(resource => resource.currencyId);

        public int GetProvinceCurrencyLimit(int index, string currencyId) => ResourceAt(index, currencyId).limit;

        public int GetSecondsPerUnitIncome(int index, string currencyId) => ResourceAt(index, currencyId).secondsPerUnit;

        public bool NativeUserProvinceAt(int index) => provinces[index].nativeUserProvince;

        public bool ChapterExitAt(int index) => provinces[index].chapterExit;

        public string GetProvinceMapAt(int index) => provinces[index].map;

        public IEnumerable<string> GetProvinceDefendersAt(int index) => provinces[index].defenders;

        public string GetReward(int index) => provinces[index].reward;

        public string GetLostBattleReward(int index) => provinces[index].lostBattleReward;

        public string GetScenarioSpeechAt(int index) => provinces[index].scenarioSpeech;

        public int GetSpeechChainsAt(int index) => provinces[index].speechChains;

        public int GetSpeechLengthAt(int index) => provinces[index].speechLength;

        public string GetTipPossibleTeam(int index) => TipAt(index).possibleTeam;

        public bool GetTipImproveVitality(int index) => TipAt(index).improveVitality;

        public bool GetTipImproveMight(int index) => TipAt(index).improveMight;

        public bool GetTipImproveRegeneration(int index) => TipAt(index).improveRegeneration;

        public bool GetTipImproveIntelligence(int index) => TipAt(index).improveIntelligence;

        public bool GetTipImproveLuck(int index) => TipAt(index).improveLuck;

        public bool GetTipImproveDexterity(int index) => TipAt(index).improveDexterity;

        public bool GetTipImproveArmor(int index) => TipAt(index).improveArmor;

        public bool GetTipImproveKindred(int index) => TipAt(index).improveKindred;

        public string GetTipTactics(int index) => TipAt(index).tacticsLocalizationId;

        public IReadOnlyList<int> GetNeighbours(int index) => provinces[index].neighbours;

        private ProvinceTipSettings TipAt(int index) => provinces[index].tipSettings ?? NoTip;

        /// <summary>
        /// Takes the first entry of this currency and throws an InvalidOperationException when
        /// there is none. Province avoids that by asking only for ids from GetProvinceCurrencies.
        /// </summary>
        private ProvinceResource ResourceAt(int index, string currencyId) =>
            provinces[index].resources.First(resource => resource.currencyId == currencyId);
    }
}
