/*
 * Turns the parameters of the draft arena into the configuration that the game reads. The loader
 * lists the text keys of the events and creates one ColliseumConfig, which wraps each event in a
 * ColliseumEventConfig. The constructors check and parse prices, waves and enemy improvements, so
 * content that they reject ends in a ContentException at creation and not in the middle of a run.
 * One further event is copied from the first and kept outside the list that the base class gets.
 */
using Viruzurive.Player.Money;

namespace Viruzurive.Player.Arenas.Draft;

public interface IColliseumConfig : IArenaModeConfig
{
    /// <summary>The draft that needs no town. The arena's hall doesn't offer it.</summary>
    const string EventWithoutTown = "draft_1";

    /// <returns>None for an event that is gone.</returns>
    IColliseumEventConfig? GetEventBy(string id);
    IReadOnlyList<EnemyAlgorithmCondition> enemyAlgorithmConditions { get; }
    int heroesResetPricesTotal { get; }

    /// <param name="resetNumber">How often the player has asked for other heroes already.</param>
    IBill GetHeroesResetPrice(int resetNumber);
    int passivesResetPricesTotal { get; }
    IBill GetPassivesResetPrice(int resetNumber);
}

public interface IColliseumEventConfig : IArenaModeEventConfig
{
    IReadOnlyList<ColliseumHeroSettings> heroes { get; }
    IReadOnlyList<ColliseumStatModifierSettings> statModifiers { get; }
    IReadOnlyList<ColliseumUniqueModifierSettings> uniqueModifiers { get; }
    IReadOnlyList<ColliseumPassiveSettings> passives { get; }

    /// <param name="waveIndex">1 is the first wave.</param>
    /// <returns>The improvements that the wave's enemies may get; empty where they fight as they are.</returns>
    IReadOnlyList<ColliseumImprovement> GetEnemiesIncreaseVariantsFor(int waveIndex);
}

public sealed class ColliseumConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : GameConfigLoaderBase<ColliseumParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    protected override IConfig CreateConfig(ColliseumParametersConfig parameters) => new ColliseumConfig(parameters);

    /// <summary>
    /// Collects the keys of each event's own texts, of its rules of both kinds and of its passives.
    /// The event without a town needs no entry, since it is a copy of the first event and shares
    /// its texts.
    /// </summary>
    protected override IEnumerable<string> ListTextKeys(ColliseumParametersConfig parameters) =>
        parameters.events.SelectMany(static one =>
            (IEnumerable<string>)
                [
                    .. one.textKeys,
                    .. one
                        .statModifiersSettings.Concat<ColliseumModifierSettings>(one.uniqueModifiersSettings)
                        .SelectMany(static rule => (string[])[rule.name, rule.description]),
                    .. one.passivesSettings.SelectMany(static passive => (string[])[passive.nameId, passive.descriptionId]),
                ]
        );

    private sealed class ColliseumConfig : ArenaModeConfig<ColliseumEventConfig>, IColliseumConfig
    {
        /// <summary>
        /// Neither array is ever empty, because ReadPrices refuses that; the price getters rely on
        /// it when they compute the last index.
        /// </summary>
        private readonly IBill[] heroesResetPrices,
            passivesResetPrices;
        /// <summary>
        /// Null when the content has no events, as there is nothing to copy then.
        /// </summary>
        private readonly ColliseumEventConfig? withoutTown;

        /// <exception cref="ContentException"/>
        public ColliseumConfig(ColliseumParametersConfig source)
            : base(ArenaMode.Colliseum, source, [.. source.events.Select(static one => new ColliseumEventConfig(one))])
        {
            // It has the heroes and rules of the arena's first draft, and a field of its own.
            if (source.events is [var first, ..])
                withoutTown = new(first with { id = IColliseumConfig.EventWithoutTown, map = "1_1_plains_final_nocell" });
            // The texts are split at commas and not trimmed, so a space would become part of a
            // class id. An empty text gives one class with an empty id, not an empty list.
            enemyAlgorithmConditions =
            [
                .. source.enemyAlgorithmSettings.Select(static one => new EnemyAlgorithmCondition(
                    one.condition.Split(','),
                    one.lockedClasses.Split(',')
                )),
            ];
            heroesResetPrices = ReadPrices(source.heroesResetPrices, nameof(source.heroesResetPrices));
            passivesResetPrices = ReadPrices(source.passivesResetPrices, nameof(source.passivesResetPrices));
        }

        public IReadOnlyList<EnemyAlgorithmCondition> enemyAlgorithmConditions { get; }
        public int heroesResetPricesTotal => heroesResetPrices.Length;
        public int passivesResetPricesTotal => passivesResetPrices.Length;

        /// <summary>
        /// Counts from 0 and stays at the last price: with three prices, resets 0, 1 and 2 have
        /// their own, and reset 5 costs Min(5, 2), the third. A negative number throws.
        /// </summary>
        public IBill GetHeroesResetPrice(int resetNumber) => heroesResetPrices[Math.Min(resetNumber, heroesResetPricesTotal - 1)];

        public IBill GetPassivesResetPrice(int resetNumber) => passivesResetPrices[Math.Min(resetNumber, passivesResetPricesTotal - 1)];

        /// <summary>
        /// The special id is answered before the base class is asked, so the copy wins even over a
        /// listed event with the same id.
        /// </summary>
        public override ColliseumEventConfig? GetEventBy(string id) =>
            id == IColliseumConfig.EventWithoutTown ? withoutTown : base.GetEventBy(id);

        /// <summary>
        /// The interface needs a method of its own here, because the public one returns the
        /// concrete class and so doesn't implement it.
        /// </summary>
        IColliseumEventConfig? IColliseumConfig.GetEventBy(string id) => GetEventBy(id);

        /// <summary>
        /// Parses all prices at once; the field's name goes along so that an error can tell which
        /// list is wrong.
        /// </summary>
        private static IBill[] ReadPrices(string[] prices, string field) =>
            prices.Length > 0
                ? [.. prices.Select(price => UniversalBill.Parse(price, field))]
                : throw new ContentException($"{field}: needs a price.");
    }

    private sealed class ColliseumEventConfig : ArenaEventConfig, IColliseumEventConfig
    {
        private readonly ColliseumEventParameters source;
        private readonly ColliseumImprovement[][] increases;

        /// <exception cref="ContentException"/>
        public ColliseumEventConfig(ColliseumEventParameters source)
            : base(source)
        {
            this.source = source;
            if (source.wavesSettings.Length < 2)
                throw Wrong("wavesSettings: needs what everybody gets, and a wave.");
            // A run draws its rule with a random index into the list of both kinds together, which
            // an empty list couldn't serve. One kind alone is enough.
            if (source.statModifiersSettings.Length + source.uniqueModifiersSettings.Length == 0)
                throw Wrong("statModifiersSettings, uniqueModifiersSettings: needs a rule.");
            // DraftRules.ListSigns takes the first increase of a passive for its icon and would
            // throw if there were none.
            if (Array.Find(source.passivesSettings, static one => one.passiveIncreaseParameters.Length == 0) is { } idle)
                throw Wrong($"passivesSettings {idle.id}: brings nothing.");
            // Entry 0 is read as well, though it is no wave, so that the array's index is the
            // wave's number.
            increases =
            [
                .. source.wavesSettings.Select(
                    (wave, number) =>
                        EnemiesIncreaseText.Read(wave.enemiesIncreaseVariants, $"{id}: wavesSettings[{number}].enemiesIncreaseVariants")
                ),
            ];
        }

        /// <summary>
        /// Five entries make four waves, numbered 1 to 4.
        /// </summary>
        public override int totalWaves => source.wavesSettings.Length - 1;
        public IReadOnlyList<ColliseumHeroSettings> heroes => source.heroesPool;
        public IReadOnlyList<ColliseumStatModifierSettings> statModifiers => source.statModifiersSettings;
        public IReadOnlyList<ColliseumUniqueModifierSettings> uniqueModifiers => source.uniqueModifiersSettings;
        public IReadOnlyList<ColliseumPassiveSettings> passives => source.passivesSettings;

        /// <summary>
        /// Index 0 gives the reward for everybody. Beyond the last wave the last reward is
        /// repeated: with four waves, index 7 becomes 4.
        /// </summary>
        public override string GetRewardForWave(int wavesIndex) => source.wavesSettings[Math.Min(wavesIndex, totalWaves)].reward;

        /// <summary>
        /// Unlike the reward, this has no upper limit built in: an index above totalWaves throws.
        /// </summary>
        public IReadOnlyList<ColliseumImprovement> GetEnemiesIncreaseVariantsFor(int waveIndex) => increases[waveIndex];
    }
}
