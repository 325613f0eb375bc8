/*
 * Loads the enemy armies of the campaign and answers questions about them by army id, chapter and
 * city level. EnemyArmiesConfigLoader turns the parsed parameters into an EnemyArmiesConfig, whose
 * constructor reads each army's destinations from their JSON text and indexes the armies by id.
 * After that the config only looks things up. Chapters are counted from 1 in the texts and from 0
 * in the code, and ArmyDestination converts between the two.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using Viruzurive.Common.Content;
using Viruzurive.Core.Talks;

namespace Viruzurive.Player.Warmode;

/// <summary>The armies of all chapters, and when they come. Times are seconds.</summary>
/// <param name="armyArrivalForehead">How many seconds ahead an army's arrival is decided.</param>
/// <param name="foreheadStep">
/// The length of the steps into which that time is divided. The chance of an arrival is drawn once for each.
/// </param>
public sealed record EnemyArmiesParametersConfig(
    int initialArrivalTime,
    int armyArrivalForehead,
    int foreheadStep,
    float arrivalProbability,
    float arrivalProbabilityStep,
    ArmySettings[] armies
);

public sealed record ArmySettings
{
    /// <summary>The army's id. It is saved in players' profiles, so it mustn't change.</summary>
    public required string id { get; init; }
    public required string nameId { get; init; }
    public required string descriptionId { get; init; }

    /// <summary>
    /// An army has up to three heroes. A place left empty is skipped by GetHeroes, so the filled
    /// ones needn't be the first.
    /// </summary>
    [IdOf<Kind.Hero>]
    public string heroId1 { get; init; } = "";

    [IdOf<Kind.Hero>]
    public string heroId2 { get; init; } = "";

    [IdOf<Kind.Hero>]
    public string heroId3 { get; init; } = "";
    /// <summary>
    /// Both city levels belong to the range: 3 and 5 let the army come at levels 3, 4 and 5.
    /// </summary>
    public required int minCityLevel { get; init; }
    public required int maxCityLevel { get; init; }

    /// <summary>The provinces to which the army may go, as [{"id": 3, "m": 1, "p": 5}]: province, chapter counted from 1, weight.</summary>
    [ArmyDestinations]
    public required string destinations { get; init; }

    /// <summary>The heroes who may defend the provinces that the army has taken.</summary>
    [IdOf<Kind.Hero>]
    public string[] defenders { get; init; } = [];
    public string movePreset { get; init; } = "";

    [BattleTalks]
    public string scenarioSpeech { get; init; } = "";
}

public interface IArmyDestination
{
    int provinceId { get; }

    /// <summary>The chapter, from 0.</summary>
    int mapIndex { get; }
    /// <summary>
    /// A weight as it stands in the config; nothing here makes the weights of an army add up to a
    /// fixed sum.
    /// </summary>
    int probability { get; }
}

/// <summary>
/// The parameters' names are the keys in the JSON text, so renaming one would stop the configs'
/// values from being read into it.
/// </summary>
public sealed record ArmyDestination(int id, int m, int p) : IArmyDestination
{
    /// <summary>
    /// Kept out of the JSON, which knows only id, m and p.
    /// </summary>
    [JsonIgnore]
    public int provinceId => id;

    /// <summary>
    /// The text counts chapters from 1 and the callers from 0, so "m": 1 gives 0.
    /// </summary>
    [JsonIgnore]
    public int mapIndex => m - 1;

    [JsonIgnore]
    public int probability => p;

    /// <exception cref="ContentException"/>
    public static ArmyDestination[] ReadList(string text)
    {
        try
        {
            // A JSON null gives an empty list. Malformed text becomes a ContentException below,
            // with the JSON error kept as its cause.
            return JsonSerializer.Deserialize<ArmyDestination[]>(text) ?? [];
        }
        catch (JsonException wrong)
        {
            throw new ContentException($"is no list of destinations: {wrong.Message}", wrong);
        }
    }
}

/// <summary>
/// Tells which provinces a destinations text refers to, by turning each entry into a province id.
/// It uses m and not mapIndex, as the maps' names count from 1 too: {"id": 3, "m": 1, "p": 5} gives
/// Metagame/Warmode/Maps/map_1/3.
/// </summary>
public sealed class ArmyDestinationsAttribute : HoldsIdsAttribute
{
    public override object Read(string text) =>
        ArmyDestination
            .ReadList(text)
            .Select(destination => new Id<Kind.Province>($"Metagame/Warmode/Maps/map_{destination.m}/{destination.id}"))
            .ToArray();
}

public interface IEnemyArmiesConfig
{
    int initialArrivalTime { get; }
    int armyArrivalForehead { get; }
    int foreheadStep { get; }
    float arrivalProbability { get; }
    float arrivalProbabilityStep { get; }
    IEnumerable<string> availableArmies { get; }
    IReadOnlyList<string> GetArmiesFor(int cityLevel, int chapterIndex);
    IReadOnlyList<string> GetArmiesFor(int chapterIndex);
    string GetNameId(string armyId);
    string GetDescriptionId(string armyId);
    int GetArmyMinLevel(string armyId);
    int GetArmyMaxLevel(string armyId);
    /// <summary>
    /// All of the army's destinations, in every chapter; a caller who wants one chapter must filter
    /// by mapIndex.
    /// </summary>
    IReadOnlyList<IArmyDestination> GetDestinations(string armyId);
    IReadOnlyList<string> GetHeroes(string armyId);
    int GetDefendersTotal(string armyId);
    string GetDefenderIdAt(string armyId, int defenderIndex);
    string GetScenarioSpeechConfig(string armyId);
}

public sealed class EnemyArmiesConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : GameConfigLoaderBase<EnemyArmiesParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    protected override IConfig CreateConfig(EnemyArmiesParametersConfig parameters) => new EnemyArmiesConfig(parameters);

    /// <summary>
    /// Names the two texts that each army needs, its name and its description.
    /// </summary>
    protected override IEnumerable<string> ListTextKeys(EnemyArmiesParametersConfig parameters) =>
        parameters.armies.SelectMany(army => new[] { army.nameId, army.descriptionId });

    public sealed class EnemyArmiesConfig : BaseConfig, IEnemyArmiesConfig
    {
        private readonly EnemyArmiesParametersConfig parameters;
        /// <summary>
        /// Keeps the order of the config, which is therefore the order of availableArmies and of
        /// the lists from GetArmiesFor. Ids that differ only in case are different armies.
        /// </summary>
        private readonly OrderedDictionary<string, (ArmySettings Settings, IArmyDestination[] Destinations)> armiesSettings = new(
            StringComparer.Ordinal
        );

        public EnemyArmiesConfig(EnemyArmiesParametersConfig parameters)
            : base(remoteConfigLoader: null)
        {
            this.parameters = parameters;
            // Destinations are parsed here once, so a malformed text or a repeated id stops the
            // config from being created instead of failing later in play.
            foreach (ArmySettings army in parameters.armies)
                if (!armiesSettings.TryAdd(army.id, (army, [.. ArmyDestination.ReadList(army.destinations)])))
                    throw new ContentException($"armies: \"{army.id}\" comes twice.");
        }

        public int initialArrivalTime => parameters.initialArrivalTime;
        public int armyArrivalForehead => parameters.armyArrivalForehead;
        public int foreheadStep => parameters.foreheadStep;
        public float arrivalProbability => parameters.arrivalProbability;
        public float arrivalProbabilityStep => parameters.arrivalProbabilityStep;
        public IEnumerable<string> availableArmies => armiesSettings.Keys;

        /// <summary>
        /// Narrows the chapter's armies to those whose range of levels holds the city's level, both
        /// ends included. The result may be empty.
        /// </summary>
        public IReadOnlyList<string> GetArmiesFor(int cityLevel, int chapterIndex) =>
            [.. GetArmiesFor(chapterIndex).Where(id => GetArmyMinLevel(id) <= cityLevel && cityLevel <= GetArmyMaxLevel(id))];

        /// <summary>
        /// Any makes an army with several provinces in the chapter appear once. The weights play no
        /// part here.
        /// </summary>
        public IReadOnlyList<string> GetArmiesFor(int chapterIndex) =>
            [
                .. armiesSettings
                    .Where(army => army.Value.Destinations.Any(destination => destination.mapIndex == chapterIndex))
                    .Select(army => army.Key),
            ];

        public string GetNameId(string armyId) => Find(armyId).nameId;

        public string GetDescriptionId(string armyId) => Find(armyId).descriptionId;

        public int GetArmyMinLevel(string armyId) => Find(armyId).minCityLevel;

        public int GetArmyMaxLevel(string armyId) => Find(armyId).maxCityLevel;

        /// <summary>
        /// Throws for an unknown id, as the methods that use Find do.
        /// </summary>
        public IReadOnlyList<IArmyDestination> GetDestinations(string armyId) => armiesSettings[armyId].Destinations;

        /// <summary>A profile may know an army that the game no longer has.</summary>
        public IReadOnlyList<string> GetHeroes(string armyId) =>
            armiesSettings.TryGetValue(armyId, out (ArmySettings Settings, IArmyDestination[]) army)
                ? [.. new[] { army.Settings.heroId1, army.Settings.heroId2, army.Settings.heroId3 }.Where(id => id.Length > 0)]
                : [];

        public int GetDefendersTotal(string armyId) => Find(armyId).defenders.Length;

        /// <summary>
        /// The index runs from 0 to GetDefendersTotal - 1; anything else throws.
        /// </summary>
        public string GetDefenderIdAt(string armyId, int defenderIndex) => Find(armyId).defenders[defenderIndex];

        public string GetScenarioSpeechConfig(string armyId) => Find(armyId).scenarioSpeech;

        /// <summary>
        /// For ids that are known to be in the config: an unknown one throws a
        /// KeyNotFoundException. GetHeroes looks up for itself because it must bear such ids.
        /// </summary>
        private ArmySettings Find(string armyId) => armiesSettings[armyId].Settings;
    }
}
