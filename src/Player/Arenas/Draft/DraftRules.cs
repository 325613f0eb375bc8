/*
 * Builds the two repositories from which a draft event draws: the rules for its battles and the
 * passives for the player. Each entry of the configuration becomes one object with its icon and
 * with its text already translated and filled with numbers. Both repositories draw from the random
 * source given here. Texts are made once, so another language needs new repositories.
 */
using System.Globalization;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Core.Device;
using Viruzurive.Core.Pictures;

namespace Viruzurive.Player.Arenas.Draft;

/// <summary>Makes the rules and passives of an event from its configuration.</summary>
/// <param name="signs">The icons of the rules; none where nothing is drawn.</param>
public sealed class DraftRules(
    IRandom<int> random,
    IInterpreter interpreter,
    HeroPropertiesHelper heroPropertiesHelper,
    ISpritesSheet? signs
)
{
    public ColliseumModifiersRepository CreateModifiers(IColliseumEventConfig config)
    {
        ColliseumModifiersRepository repository = new(random);
        // The order matters, because a run remembers its rule by index. The stat rules come first:
        // with three of them, the first unique rule has index 3, and one more stat rule would move
        // it to 4.
        foreach (ColliseumStatModifierSettings rule in config.statModifiers)
            repository.AddModifier(
                new UnitStatModifier(rule.parameter, rule.statType, rule.operationType, SignOf(rule), rule.name, Describe(rule))
            );
        foreach (ColliseumUniqueModifierSettings rule in config.uniqueModifiers)
            repository.AddModifier(Create(rule));
        return repository;
    }

    public ColliseumPassivesRepository CreatePassives(IColliseumEventConfig config)
    {
        ColliseumPassivesRepository repository = new(random);
        foreach (ColliseumPassiveSettings passive in config.passives)
        {
            // The place in the list decides the use: first the main icon, then the two small ones.
            // An empty sign becomes null and isn't dropped, or the second small icon would slip
            // into the first place. The first sign is never empty, so the main icon is never null.
            SpriteColliseumPassiveResource?[] icons =
            [
                .. ListSigns(passive)
                    .Select(sign => sign.Length == 0 ? null : new SpriteColliseumPassiveResource(signs?.GetSpriteBy(sign))),
            ];
            ColliseumPassive created = new ColliseumPassive.Builder()
                .WithId(passive.id)
                .WithWeight(passive.weight)
                .WithKindred(Kindred.Get(passive.kindred))
                .WithRace(Kindred.Get(passive.race))
                .WithNameId(passive.nameId)
                .WithDescription(
                    string.Format(CultureInfo.InvariantCulture, interpreter.Translate(passive.descriptionId), GetStatsParameters(passive))
                )
                .WithMainIcon(icons[0]!)
                .WithSmallIcon1(icons.ElementAtOrDefault(1))
                .WithSmallIcon2(icons.ElementAtOrDefault(2))
                .Build();
            // The builder knows no increases, so they are added here; without this step the
            // passive would be offered but change nothing.
            foreach (PassiveIncreaseParameter increase in passive.passiveIncreaseParameters)
                created.AddStatIncrease(increase);
            repository.AddPassive(created);
        }
        return repository;
    }

    /// <summary>
    /// A new type of rule needs a case here, or creating the rules of an event that uses it throws.
    /// ForceKindreds passes no parameter on, though its text can still show it.
    /// </summary>
    private ColliseumModifier Create(ColliseumUniqueModifierSettings rule) =>
        rule.type switch
        {
            ColliseumUniqueModifierType.SpellCostDecrease => new SpellCostModifier(rule.parameter, SignOf(rule), rule.name, Describe(rule)),
            ColliseumUniqueModifierType.EveryRoundHit => new EveryRoundHitModifier(rule.parameter, SignOf(rule), rule.name, Describe(rule)),
            ColliseumUniqueModifierType.EveryTurnGainElements => new EveryTurnGainElements(
                rule.parameter,
                SignOf(rule),
                rule.name,
                Describe(rule)
            ),
            ColliseumUniqueModifierType.ForceKindreds => new ForceKindredsModifier(SignOf(rule), rule.name, Describe(rule)),
            ColliseumUniqueModifierType.RoundsLimit => new RoundLimitModifier(rule.parameter, SignOf(rule), rule.name, Describe(rule)),
            _ => throw new ArgumentException($"Unknown unique modifier type: {rule.type}."),
        };

    /// <summary>
    /// Without a sprites sheet the rule still gets a resource, only with no sprite in it.
    /// </summary>
    private SpriteColliseumModifierResource SignOf(ColliseumModifierSettings rule) => new(signs?.GetSpriteBy(rule.iconName));

    /// <summary>
    /// A parameter of -3 is shown as 3, so the translated text itself has to say whether something
    /// rises or falls.
    /// </summary>
    private string Describe(ColliseumModifierSettings rule) =>
        string.Format(CultureInfo.InvariantCulture, interpreter.Translate(rule.description), Math.Abs(rule.parameter));

    /// <summary>Lists the numbers for a passive's text. Luck is shown as a chance, everything else in points.</summary>
    private object[] GetStatsParameters(ColliseumPassiveSettings passive) =>
        [
            .. passive.passiveIncreaseParameters.Select(increase =>
                increase.type == UnitRpgParamMod.Name.Luck
                    ? heroPropertiesHelper.Luck(increase.parameter).ToString(CultureInfo.InvariantCulture) + "%"
                    : (object)increase.parameter
            ),
        ];

    /// <summary>
    /// Lists the icons of a passive: the group that it is for, then a small one for each of the first two things that it improves; empty for
    /// the group's own gift. A passive for everybody has only the icon of what it improves.
    /// </summary>
    public static IReadOnlyList<string> ListSigns(ColliseumPassiveSettings passive)
    {
        // The sign is the stat's enum name in small letters: Might gives "passive_might". Renaming
        // an enum value therefore changes which icon is looked up.
        IEnumerable<string> brought = passive.passiveIncreaseParameters.Select(static increase =>
            "passive_" + increase.type.ToString().ToLowerInvariant()
        );
        // The kindred goes before the race if a passive has both, so only the kindred's icon is
        // shown.
        string group =
            passive.kindred.Length > 0 ? "kindred_" + passive.kindred
            : passive.race.Length > 0 ? "race_" + passive.race
            : "";
        // NOMADS with Might and KindredChance gives "passive_kindred_nomads",
        // "passive_might_small" and an empty sign. Might for everybody gives only "passive_might",
        // and further increases get no icon. This case needs at least one increase, which the
        // event's configuration has checked.
        return group.Length == 0
            ? [brought.First()]
            :
            [
                "passive_" + group.ToLowerInvariant(),
                .. brought.Take(2).Select(static sign => sign == "passive_kindredchance" ? "" : sign + "_small"),
            ];
    }
}
