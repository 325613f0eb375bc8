/*
 * Checks the rules and weeks of the parsed config and makes them available for lookup.
 * CreateConfig throws a ContentException at the first fault it finds, and only then builds
 * WeeklyModifiersConfig, which relies on these checks. ModifiersRepository reads the result in two
 * steps: the week's entry by its number, then the rule by the type named in that entry.
 */
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Player.Duels.Rules;

/// <param name="weeklyMods">The rules, one for each week. After the last one, the list starts again.</param>
public sealed record WeeklyModsParametersConfig(ModParameters[] mods, WeeklyModParameters[] weeklyMods);

/// <param name="type">The rule's name. For rules that change no stat, it also decides what they do.</param>
/// <param name="stat">The stat that the rule changes for all units; empty for none.</param>
/// <param name="operation">"fixed" for a change by a fixed amount; anything else changes the stat by a share of itself.</param>
public sealed record ModParameters(
    string type,
    string stat,
    string operation,
    string iconName,
    string nameLocalizationId,
    string descriptionLocalizationId
);

/// <param name="modType">Empty for a week without a rule.</param>
public sealed record WeeklyModParameters(string modType, int value);

public interface IWeeklyModifiersConfig : IConfig
{
    int weeksTotal { get; }

    /// <param name="weekNo">The week's number, counted from 1.</param>
    IWeeklyModifierSettings GetModifierSettingsAt(int weekNo);
    IModifierSettings? GetModifierSettings(string modifierType);
}

public interface IWeeklyModifierSettings
{
    string modifierType { get; }
    /// <summary>
    /// Belongs to the week and not to the rule, so one rule can come back in another week with
    /// another number.
    /// </summary>
    int value { get; }
}

public interface IModifierSettings
{
    string type { get; }
    string stat { get; }
    string operation { get; }
    string iconName { get; }
    string nameLocalizationId { get; }
    /// <summary>
    /// The translated text is a format string, in which "{0}" takes the week's number.
    /// </summary>
    string descriptionLocalizationId { get; }
}

public sealed class WeeklyModsConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : GameConfigLoaderBase<WeeklyModsParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    protected override IConfig CreateConfig(WeeklyModsParametersConfig parameters)
    {
        HashSet<string> types = [];
        foreach (ModParameters mod in parameters.mods)
        {
            // Types become dictionary keys in WeeklyModifiersConfig, where ToDictionary would
            // throw on a double. Case counts, so two types that differ only in case are both
            // accepted.
            if (!types.Add(mod.type))
                throw new ContentException($"mods: \"{mod.type}\" comes twice.");
            // Refuses what Build would throw on, so that the mistake shows at loading and not when
            // the rule's week comes. "Rounds Limit" with an empty stat passes; an unlisted type
            // with a misspelt stat doesn't.
            if (
                BattleModifierBuilder.FindStat(mod.stat) == UnitRpgParamMod.Name.None
                && !BattleModifierBuilder.OtherTypes.Contains(mod.type)
            )
                throw new ContentException($"mods: \"{mod.type}\" does nothing.");
        }
        // The repository takes the week's number modulo the number of weeks, which would be a
        // division by zero here.
        if (parameters.weeklyMods.Length == 0)
            throw new ContentException("weeklyMods: there is no week.");
        // Needs the full set of types, so it comes after the loop. Without it, a misspelt type
        // would pass for a week without a rule.
        if (Array.Find(parameters.weeklyMods, week => week.modType.Length > 0 && !types.Contains(week.modType)) is { } unknown)
            throw new ContentException($"weeklyMods: there is no \"{unknown.modType}\".");
        return new WeeklyModifiersConfig(parameters);
    }

    /// <summary>
    /// A new text key in ModParameters has to be added here too, or it will be missing from the
    /// list.
    /// </summary>
    protected override IEnumerable<string> ListTextKeys(WeeklyModsParametersConfig parameters) =>
        parameters.mods.SelectMany(static mod => new[] { mod.nameLocalizationId, mod.descriptionLocalizationId });

    public sealed class WeeklyModifiersConfig(WeeklyModsParametersConfig parameters)
        : BaseConfig(remoteConfigLoader: null),
            IWeeklyModifiersConfig
    {
        /// <summary>
        /// Compares types exactly, as the set in CreateConfig does, so a type that passed the check
        /// is found here.
        /// </summary>
        private readonly Dictionary<string, ModifierSettings> modifiers = parameters.mods.ToDictionary(
            static mod => mod.type,
            static mod => new ModifierSettings(
                mod.type,
                mod.stat,
                mod.operation,
                mod.iconName,
                mod.nameLocalizationId,
                mod.descriptionLocalizationId
            ),
            StringComparer.Ordinal
        );

        /// <summary>
        /// The order decides which week gets which rule, so an entry put in the middle moves all
        /// later ones.
        /// </summary>
        private readonly WeeklyModifierSettings[] weeks =
        [
            .. parameters.weeklyMods.Select(static week => new WeeklyModifierSettings(week.modType, week.value)),
        ];

        public int weeksTotal => weeks.Length;

        /// <summary>
        /// Takes only 1 to weeksTotal. The repository wraps the number first: with 4 weeks, week 6
        /// arrives as (6 - 1) % 4 + 1 = 2.
        /// </summary>
        public IWeeklyModifierSettings GetModifierSettingsAt(int weekNo) => weeks[weekNo - 1];

        /// <summary>
        /// Gives null for a type that isn't listed, which the repository passes on as no rule.
        /// </summary>
        public IModifierSettings? GetModifierSettings(string modifierType) => modifiers.GetValueOrDefault(modifierType);
    }

    public sealed record WeeklyModifierSettings(string modifierType, int value) : IWeeklyModifierSettings;

    public sealed record ModifierSettings(
        string type,
        string stat,
        string operation,
        string iconName,
        string nameLocalizationId,
        string descriptionLocalizationId
    ) : IModifierSettings;
}
