/*
 * Turns the bonus content into the config that the other bonus classes read. The loader first
 * checks the parameters, then builds settings objects that wrap them, with price texts parsed into
 * bills on the way. Bonuses are counted from 0 and levels from 1. The extension methods give the
 * common ways to read the result: All walks through the bonuses, and List names the stats that a
 * level raises.
 */
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Content;
using Viruzurive.Player.Money;

namespace Viruzurive.Player.Duels.Bonuses;

/// <summary>The bonuses that the player can choose for the defenders of his gate.</summary>
public sealed record DefendersBonusesParametersConfig(DefendersBonusParameters[] bonuses);

/// <param name="affectedKindredId">
/// The kindred that the bonus strengthens. When it is empty the race counts; when both are, everybody is strengthened.
/// </param>
/// <param name="levels">The bonus's levels, beginning with the first.</param>
public sealed record DefendersBonusParameters(
    string id,
    string nameLocalizationId,
    string descriptionLocalizationId,
    string affectedKindredId,
    string affectedRaceId,
    DefendersBonusLevelParameters[] levels
);

/// <param name="unlockRank">The worst rank at which the player may buy this level.</param>
/// <param name="unlockPrice">"free", or what it costs: "wood:80;ore:5". Empty for what everybody has from the start.</param>
public sealed record DefendersBonusLevelParameters(int unlockRank, [UnlockPrice] string unlockPrice)
{
    public int healthBonus { get; init; }
    public int luckBonus { get; init; }
    public int mightBonus { get; init; }
    public int regenerationBonus { get; init; }
    public int intelligenceBonus { get; init; }
    public int dexterityBonus { get; init; }
    public int armorBonus { get; init; }
    public int kindredBonus { get; init; }
}

/// <summary>Marks a text with the price of a bonus's level.</summary>
public sealed class UnlockPriceAttribute : HoldsIdsAttribute
{
    /// <summary>
    /// Gives the currencies that a price mentions: "wood:80;ore:5" gives wood and ore, "free" gives
    /// an empty array.
    /// </summary>
    public override object Read(string text) =>
        Parse(text, "It")!.currenciesNames.Select(static name => new Id<Kind.CurrencyName>(name)).ToArray();

    /// <returns>None for an empty text.</returns>
    /// <exception cref="ContentException"/>
    public static IBill? Parse(string text, string field)
    {
        // Null and an empty bill mean different things: null is a level that isn't sold, an empty
        // bill is one that is sold for nothing.
        if (text.Length == 0)
            return null;
        UniversalBill bill = new();
        // "free" has no parts, so the bill stays without currencies. "wood:80;ore:5" is parsed as
        // "wood:80" and "ore:5", and both are gathered in one bill.
        foreach (string part in text == "free" ? [] : text.Split(';'))
        {
            UniversalBill one = UniversalBill.Parse(part, field);
            foreach (string currency in one.currenciesNames)
                bill.AddCurrency(currency, one.GetCurrencyAmount(currency));
        }
        return bill;
    }
}

public interface IDefendersBonusesConfig : IConfig
{
    int bonusesTotal { get; }
    IDefendersBonusSettings GetBonusSettingsAt(int bonusIndex);
}

public interface IDefendersBonusSettings
{
    string id { get; }
    string nameId { get; }
    string descriptionId { get; }
    string affectedKindredId { get; }
    string affectedRaceId { get; }
    int upgradeLevelsTotal { get; }

    /// <param name="level">The number of the level, from 1.</param>
    IDefendersBonusLevelSettings GetLevelSettings(int level);
}

public interface IDefendersBonusLevelSettings : IDefendersBonusLevelImprovements
{
    /// <summary>The price of the level; null when it isn't sold.</summary>
    IBill? unlockPrice { get; }
    int unlockRank { get; }
}

/// <summary>What a level adds to each defender. 0 adds nothing.</summary>
public interface IDefendersBonusLevelImprovements
{
    int healthBonus { get; }
    int luckBonus { get; }
    int mightBonus { get; }
    int regenerationBonus { get; }
    int intelligenceBonus { get; }
    int dexterityBonus { get; }
    int armorBonus { get; }
    int kindredBonus { get; }
}

public static class DefendersBonusExtensions
{
    /// <summary>
    /// Evaluated lazily: each walk through the result asks the config for the settings again, from
    /// index 0 to bonusesTotal - 1.
    /// </summary>
    public static IEnumerable<IDefendersBonusSettings> All(this IDefendersBonusesConfig config) =>
        Enumerable.Range(0, config.bonusesTotal).Select(config.GetBonusSettingsAt);

    /// <returns>The stats that the level raises, always in the same order.</returns>
    public static IEnumerable<(UnitRpgParamMod.Name Stat, int Value)> List(this IDefendersBonusLevelImprovements level) =>
        new[]
        {
            (UnitRpgParamMod.Name.MaxHp, level.healthBonus),
            (UnitRpgParamMod.Name.Luck, level.luckBonus),
            (UnitRpgParamMod.Name.Might, level.mightBonus),
            (UnitRpgParamMod.Name.Regeneration, level.regenerationBonus),
            (UnitRpgParamMod.Name.Intelligence, level.intelligenceBonus),
            (UnitRpgParamMod.Name.Dexterity, level.dexterityBonus),
            (UnitRpgParamMod.Name.inputDamageBonus, level.armorBonus),
            (UnitRpgParamMod.Name.KindredChance, level.kindredBonus),
        }.Where(static one => one.Item2 != 0);
}

public sealed class DefendersBonusesConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : GameConfigLoaderBase<DefendersBonusesParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    protected override IConfig CreateConfig(DefendersBonusesParametersConfig parameters)
    {
        foreach (DefendersBonusParameters bonus in parameters.bonuses)
        {
            // Other classes ask for level 1 of each bonus without checking that it exists, so a
            // bonus without levels has to be refused here.
            if (bonus.levels.Length == 0)
                throw new ContentException($"bonuses: \"{bonus.id}\" has no levels.");
            // Only the first level may go without a price. The improver does nothing when the next
            // level has none, so the player would be stuck below such a level.
            if (bonus.levels.Skip(1).Any(static level => level.unlockPrice.Length == 0))
                throw new ContentException($"bonuses: a later level of \"{bonus.id}\" has no price, so nobody gets it.");
            // Kindred and race are both looked up among the kindreds. An empty one is skipped, as
            // it only means that the bonus isn't limited in this way.
            foreach (string people in new[] { bonus.affectedKindredId, bonus.affectedRaceId })
                if (people.Length > 0 && Kindred.Get(people) == Kindred.Name.NONE)
                    throw new ContentException($"bonuses: \"{bonus.id}\" is for \"{people}\", and nobody is called so.");
        }
        return new DefendersBonusesConfig(parameters);
    }

    /// <summary>
    /// Lists the ids of each bonus's name and description, the two that the info repository later
    /// translates.
    /// </summary>
    protected override IEnumerable<string> ListTextKeys(DefendersBonusesParametersConfig parameters) =>
        parameters.bonuses.SelectMany(static bonus => new[] { bonus.nameLocalizationId, bonus.descriptionLocalizationId });

    public sealed class DefendersBonusesConfig(DefendersBonusesParametersConfig parameters)
        : BaseConfig(remoteConfigLoader: null),
            IDefendersBonusesConfig
    {
        /// <summary>
        /// Built at once and kept, so a price that can't be parsed fails while the config is
        /// created, not when a window first shows it.
        /// </summary>
        private readonly DefendersBonusSettings[] bonuses =
        [
            .. parameters.bonuses.Select(static bonus => new DefendersBonusSettings(bonus)),
        ];

        public int bonusesTotal => bonuses.Length;

        /// <summary>
        /// The index runs from 0 to bonusesTotal - 1; outside of that the array throws.
        /// </summary>
        public IDefendersBonusSettings GetBonusSettingsAt(int bonusIndex) => bonuses[bonusIndex];
    }

    public sealed class DefendersBonusSettings(DefendersBonusParameters parameters) : IDefendersBonusSettings
    {
        private readonly DefendersBonusLevelSettings[] levels =
        [
            .. parameters.levels.Select(static level => new DefendersBonusLevelSettings(level)),
        ];

        public string id => parameters.id;
        public string nameId => parameters.nameLocalizationId;
        public string descriptionId => parameters.descriptionLocalizationId;
        public string affectedKindredId => parameters.affectedKindredId;
        public string affectedRaceId => parameters.affectedRaceId;
        public int upgradeLevelsTotal => levels.Length;

        /// <summary>
        /// Level 1 is at index 0. Level 0, or one above upgradeLevelsTotal, throws, so callers have
        /// to check the range first, as the level provider does in Find.
        /// </summary>
        public IDefendersBonusLevelSettings GetLevelSettings(int level) => levels[level - 1];
    }

    public sealed class DefendersBonusLevelSettings(DefendersBonusLevelParameters parameters) : IDefendersBonusLevelSettings
    {
        /// <summary>
        /// Parsed once, so each reader gets the same bill object. The second argument names the
        /// field for the parser.
        /// </summary>
        public IBill? unlockPrice { get; } = UnlockPriceAttribute.Parse(parameters.unlockPrice, "unlockPrice");
        public int unlockRank => parameters.unlockRank;
        public int healthBonus => parameters.healthBonus;
        public int luckBonus => parameters.luckBonus;
        public int mightBonus => parameters.mightBonus;
        public int regenerationBonus => parameters.regenerationBonus;
        public int intelligenceBonus => parameters.intelligenceBonus;
        public int dexterityBonus => parameters.dexterityBonus;
        public int armorBonus => parameters.armorBonus;
        public int kindredBonus => parameters.kindredBonus;
    }
}
