/*
 * Turns the parsed adventures' parameters into one config object that serves the general, time and
 * type interfaces. The loader creates it in CreateConfig and separately lists the text keys that
 * the parameters refer to. AdventuresConfig keeps one AdventureTypeConfig for each type, with
 * tables indexed by war mode chapter, and a list of gap fillers for each request text. Lookups by
 * chapter go through At, which returns a fallback outside the table instead of throwing.
 */
using Viruzurive.Metagame.Adventures.Goals;
using Viruzurive.Metagame.Adventures.Participants;
using Viruzurive.Player.Adventures;
using Viruzurive.Player.Money;

namespace Viruzurive.Metagame.Adventures;

public interface IAdventuresGeneralConfig
{
    int modeUnlockCityLevel { get; }
    IBill adventureTaskSwitchPrice { get; }
}

public interface IAdventuresTimeConfig
{
    int autoEndDuration { get; }
    int cooldownBetweenAdventures { get; }
}

public interface IAdventuresTypesConfig
{
    float typeProbabilityAdditionalWeight { get; }
    float GetAdventureTypeProbability(AdventureType type);

    /// <returns>The least experience for an adventure; the smallest number that there is for a chapter without adventures.</returns>
    int GetMinExperienceReward(AdventureType type, int warmodeChapterIndex);

    /// <returns>The most experience for an adventure; the largest number that there is for a chapter without adventures.</returns>
    int GetMaxExperienceReward(AdventureType type, int warmodeChapterIndex);

    /// <returns>The experience that a hero gets for an hour; minus infinity for a chapter without adventures.</returns>
    float GetTimeModifier(AdventureType type, int warmodeChapterIndex);

    /// <returns>The conditions for the hero; null when this type has no such text in the chapter.</returns>
    IAdventureParticipantRestrictionsConfig? GetAdventureRestrictions(
        AdventureType type,
        int warmodeChapterIndex,
        string adventureTaskTextId
    );

    /// <returns>None for a chapter without adventures.</returns>
    IReadOnlyList<string>? GetAdventureStaticTexts(AdventureType type, int warmodeChapterIndex);

    /// <returns>The texts that can fill each gap of the request.</returns>
    IReadOnlyList<IReadOnlyList<string>> GetAdventureStaticTextsParams(string adventureTaskTextId);
}

public interface IAdventureParticipantRestrictionsConfig
{
    bool empty { get; }
    int minHeroLevel { get; }
    string heroClass { get; }
    string heroRace { get; }
    string heroKindred { get; }
}

public sealed class AdventuresConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : GameConfigLoaderBase<AdventuresParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    protected override IConfig CreateConfig(AdventuresParametersConfig parameters) => new AdventuresConfig(parameters);

    /// <summary>
    /// Gathers keys from three places: the request texts, the names used in their hero conditions,
    /// and the texts that fill gaps. The restrictions are built here only for their nameKeys, so
    /// they get null in place of a second argument.
    /// </summary>
    protected override IEnumerable<string> ListTextKeys(AdventuresParametersConfig parameters) =>
        [
            .. parameters
                .typeSettings.SelectMany(static type => type.texts)
                .SelectMany(static text =>
                    AdventureTaskGoal
                        .ListTextKeys(text.descriptionCoreTextIds)
                        .Concat(
                            new AdventureParticipantRestrictions(
                                new AdventureParticipantRestrictionsConfig(text.restrictions),
                                null
                            ).nameKeys
                        )
                ),
            .. parameters.textsMutableParts.Select(static part => part.partTextId),
        ];

    public sealed class AdventuresConfig : BaseConfig, IAdventuresGeneralConfig, IAdventuresTimeConfig, IAdventuresTypesConfig
    {
        /// <summary>
        /// Lookups by index throw for a type without settings; only GetAdventureRestrictions
        /// answers null for it.
        /// </summary>
        private readonly Dictionary<AdventureType, AdventureTypeConfig> typeConfigs;
        /// <summary>
        /// Request text id, then gap index, then the texts that may fill that gap.
        /// </summary>
        private readonly Dictionary<string, List<List<string>>> textsMutableParts = [];

        public AdventuresConfig(AdventuresParametersConfig parameters)
            : base(remoteConfigLoader: null)
        {
            modeUnlockCityLevel = parameters.modeUnlockCityLevel;
            autoEndDuration = parameters.autoEndDuration;
            cooldownBetweenAdventures = parameters.cooldownBetweenAdventures;
            typeProbabilityAdditionalWeight = parameters.typeProbabilityAdditionalWeight;
            adventureTaskSwitchPrice = UniversalBill.Of("gold", parameters.adventureTaskSwitchPriceInGold);
            // Throws when a type occurs twice in the settings.
            typeConfigs = parameters.typeSettings.ToDictionary(
                static type => type.adventureType,
                static type => new AdventureTypeConfig(type)
            );
            foreach (AdventureTextMutablePartsParametersConfig part in parameters.textsMutableParts)
            {
                if (!textsMutableParts.TryGetValue(part.descriptionCoreTextIds, out List<List<string>>? gaps))
                    textsMutableParts[part.descriptionCoreTextIds] = gaps = [];
                // Parts may come in any order, so the list grows as far as the index needs. If the
                // first part has index 2, gaps 0 and 1 are added empty and filled by later parts.
                // The index must not be negative.
                while (gaps.Count <= part.partIndex)
                    gaps.Add([]);
                gaps[part.partIndex].Add(part.partTextId);
            }
        }

        public int modeUnlockCityLevel { get; }
        public IBill adventureTaskSwitchPrice { get; }
        public int autoEndDuration { get; }
        public int cooldownBetweenAdventures { get; }
        public float typeProbabilityAdditionalWeight { get; }

        public float GetAdventureTypeProbability(AdventureType type) => typeConfigs[type].probability;

        /// <summary>
        /// The fallbacks of this method and the next are the outermost int values, so a caller can
        /// tell them from configured experience.
        /// </summary>
        public int GetMinExperienceReward(AdventureType type, int warmodeChapterIndex) =>
            At(typeConfigs[type].minExperience, warmodeChapterIndex, int.MinValue);

        public int GetMaxExperienceReward(AdventureType type, int warmodeChapterIndex) =>
            At(typeConfigs[type].maxExperience, warmodeChapterIndex, int.MaxValue);

        /// <summary>
        /// Minus infinity cannot be mistaken for a configured speed, which AdventuresCheck requires
        /// to be above zero.
        /// </summary>
        public float GetTimeModifier(AdventureType type, int warmodeChapterIndex) =>
            At(typeConfigs[type].timeMod, warmodeChapterIndex, float.NegativeInfinity);

        /// <summary>
        /// Null can arise at three steps: the type has no settings, the chapter lies outside the
        /// table, or the chapter does not have this text.
        /// </summary>
        public IAdventureParticipantRestrictionsConfig? GetAdventureRestrictions(
            AdventureType type,
            int warmodeChapterIndex,
            string adventureTaskTextId
        ) =>
            typeConfigs.GetValueOrDefault(type) is { } config
                ? At(config.texts, warmodeChapterIndex, null)?.GetValueOrDefault(adventureTaskTextId)
                : null;

        /// <summary>
        /// Keys come in the order of the config. A chapter inside the table but without texts gives
        /// an empty list, and only one outside it gives null: with texts in chapters 0 and 2,
        /// chapter 1 is empty and chapter 3 is null.
        /// </summary>
        public IReadOnlyList<string>? GetAdventureStaticTexts(AdventureType type, int warmodeChapterIndex) =>
            At(typeConfigs[type].texts, warmodeChapterIndex, null)?.Keys;

        /// <summary>
        /// A request without gaps gives an empty list, so callers can loop without a null check.
        /// The stored lists themselves are returned, not copies.
        /// </summary>
        public IReadOnlyList<IReadOnlyList<string>> GetAdventureStaticTextsParams(string adventureTaskTextId) =>
            textsMutableParts.TryGetValue(adventureTaskTextId, out List<List<string>>? gaps) ? gaps : [];

        /// <summary>
        /// The cast turns a negative chapter into a very large number, so one comparison rejects
        /// both ends. In a table of 3, chapters 0 to 2 are read, while -1 and 3 give the fallback.
        /// </summary>
        private static T At<T>(T[] table, int chapter, T beyond) => (uint)chapter < (uint)table.Length ? table[chapter] : beyond;
    }

    private sealed class AdventureTypeConfig
    {
        public AdventureTypeConfig(AdventureTypeParametersConfig parameters)
        {
            probability = parameters.generationProbability;
            // The arrays are taken over from the parameters without copying, so changing those
            // later would change this config too.
            minExperience = parameters.minExperience;
            maxExperience = parameters.maxExperience;
            timeMod = parameters.timeModifiers;
            // The table reaches to the highest chapter that has a text: indexes 0 and 2 give three
            // dictionaries, the middle one empty. Without texts, DefaultIfEmpty supplies 0 and the
            // table is empty, where Max alone would throw.
            texts =
            [
                .. Enumerable
                    .Range(0, parameters.texts.Select(static text => text.chapterIndex + 1).DefaultIfEmpty().Max())
                    .Select(static _ => new OrderedDictionary<string, AdventureParticipantRestrictionsConfig>(StringComparer.Ordinal)),
            ];
            // Add throws if a text id occurs twice in one chapter; the same id may stand in
            // different chapters, each time with its own conditions.
            foreach (AdventureTextParametersConfig text in parameters.texts)
                texts[text.chapterIndex]!.Add(text.descriptionCoreTextIds, new(text.restrictions));
        }

        public float probability { get; }
        public int[] minExperience { get; }
        public int[] maxExperience { get; }
        public float[] timeMod { get; }

        /// <summary>The requests of each chapter, with the conditions for the hero.</summary>
        public OrderedDictionary<string, AdventureParticipantRestrictionsConfig>?[] texts { get; }
    }

    private sealed class AdventureParticipantRestrictionsConfig(AdventureRestrictionsParametersConfig parameters)
        : IAdventureParticipantRestrictionsConfig
    {
        /// <summary>
        /// A minimum level of 0 or 1 counts as no condition. The summed lengths are 0 only if
        /// class, race and kindred are all empty strings; null is not allowed for them.
        /// </summary>
        public bool empty => minHeroLevel <= 1 && heroClass.Length + heroRace.Length + heroKindred.Length == 0;
        public int minHeroLevel => parameters.minHeroLevel;
        public string heroClass => parameters.heroClass;
        public string heroRace => parameters.heroRace;
        public string heroKindred => parameters.heroKindred;
    }
}
