using System.Globalization;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Core.Device;
using Viruzurive.Core.Pictures;

namespace Viruzurive.Player.Arenas.Draft;

/// <summary>Makes the rules and passives of an event from its configuration.</summary>
/// <param name="signs">None where nobody sees them.</param>
public sealed class DraftRules(IRandom<int> random, IInterpreter interpreter, HeroPropertiesHelper heroPropertiesHelper, ISpritesSheet? signs)
{
    public ColliseumModifiersRepository CreateModifiers(IColliseumEventConfig config)
    {
        ColliseumModifiersRepository repository = new(random);
        foreach (ColliseumStatModifierSettings rule in config.statModifiers)
            repository.AddModifier(new UnitStatModifier(rule.parameter, rule.statType, rule.operationType, SignOf(rule), rule.name, Describe(rule)));
        foreach (ColliseumUniqueModifierSettings rule in config.uniqueModifiers) repository.AddModifier(Create(rule));
        return repository;
    }

    public ColliseumPassivesRepository CreatePassives(IColliseumEventConfig config)
    {
        ColliseumPassivesRepository repository = new(random);
        foreach (ColliseumPassiveSettings passive in config.passives)
        {
            ColliseumPassive created = new ColliseumPassive.Builder()
                .WithId(passive.id).WithWeight(passive.weight).WithKindred(Kindred.Get(passive.kindred)).WithRace(Kindred.Get(passive.race))
                .WithNameId(passive.nameId).WithDescription(string.Format(CultureInfo.InvariantCulture, interpreter.Translate(passive.descriptionId), GetStatsParameters(passive)))
                .WithMainIcon(PassiveSign(MainSignOf(passive))).WithSmallIcon1(SmallSignOf(passive, 0)).WithSmallIcon2(SmallSignOf(passive, 1)).Build();
            foreach (PassiveIncreaseParameter increase in passive.passiveIncreaseParameters) created.AddStatIncrease(increase);
            repository.AddPassive(created);
        }
        return repository;
    }

    private ColliseumModifier Create(ColliseumUniqueModifierSettings rule) => rule.type switch
    {
        ColliseumUniqueModifierType.SpellCostDecrease => new SpellCostModifier(rule.parameter, SignOf(rule), rule.name, Describe(rule)),
        ColliseumUniqueModifierType.EveryRoundHit => new EveryRoundHitModifier(rule.parameter, SignOf(rule), rule.name, Describe(rule)),
        ColliseumUniqueModifierType.EveryTurnGainElements => new EveryTurnGainElements(rule.parameter, SignOf(rule), rule.name, Describe(rule)),
        ColliseumUniqueModifierType.ForceKindreds => new ForceKindredsModifier(SignOf(rule), rule.name, Describe(rule)),
        ColliseumUniqueModifierType.RoundsLimit => new RoundLimitModifier(rule.parameter, SignOf(rule), rule.name, Describe(rule)),
        _ => throw new ArgumentException($"Unknown unique modifier type: {rule.type}."),
    };

    private SpriteColliseumModifierResource SignOf(ColliseumModifierSettings rule) => new(signs?.GetSpriteBy(rule.iconName));
    private string Describe(ColliseumModifierSettings rule) => string.Format(CultureInfo.InvariantCulture, interpreter.Translate(rule.description), Math.Abs(rule.parameter));

    /// <summary>Players know luck as a chance, and everything else by its points.</summary>
    private object[] GetStatsParameters(ColliseumPassiveSettings passive) =>
    [
        .. passive.passiveIncreaseParameters.Select(increase => increase.type == UnitRpgParamMod.Name.Luck
            ? heroPropertiesHelper.Luck(increase.parameter).ToString(CultureInfo.InvariantCulture) + "%" : (object)increase.parameter),
    ];

    private static string MainSignOf(ColliseumPassiveSettings passive) => passive switch
    {
        { kindred.Length: > 0 } => "kindred_" + passive.kindred.ToLowerInvariant(),
        { race.Length: > 0 } => "race_" + passive.race.ToLowerInvariant(),
        _ => SignOf(passive.passiveIncreaseParameters[0].type),
    };

    /// <summary>Where the main one says for whom it is, small ones say what it brings.</summary>
    private SpriteColliseumPassiveResource? SmallSignOf(ColliseumPassiveSettings passive, int increase) =>
        passive is { kindred: "", race: "" } || passive.passiveIncreaseParameters.ElementAtOrDefault(increase) is not { type: not UnitRpgParamMod.Name.KindredChance } shown
            ? null : PassiveSign(SignOf(shown.type) + "_small");

    private SpriteColliseumPassiveResource PassiveSign(string name) => new(signs?.GetSpriteBy("passive_" + name));
    private static string SignOf(UnitRpgParamMod.Name stat) => stat.ToString().ToLowerInvariant();
}
