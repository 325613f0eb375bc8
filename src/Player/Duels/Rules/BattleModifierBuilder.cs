/*
 * Turns a rule's settings and its number into the modifier for a battle. Build first fills in the
 * text and the icon, then asks FindStat whether the rule changes a stat, and looks at the rule's
 * type only if it doesn't. The config loader checks rules with the same FindStat and OtherTypes,
 * so a rule that passes there finds its branch in Build.
 */
using System.Globalization;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Core.Device;
using Viruzurive.Core.Pictures;
using Viruzurive.Player.Arenas.Draft;

namespace Viruzurive.Player.Duels.Rules;

public interface IBattleModifierBuilder
{
    IColliseumModifier Build(IModifierSettings settings, int parameter);
}

/// <param name="signs">The icons of the rules; none where nothing is drawn.</param>
public sealed class BattleModifierBuilder(ISpritesSheet? signs, IInterpreter interpreter) : ObjectUnderProfiler, IBattleModifierBuilder
{
    private const string Elements = "Every Turn Gain Elements",
        Hit = "Every Round Hit",
        Kindreds = "Force Kindreds",
        Rounds = "Rounds Limit",
        SpellCost = "Spell Cost Decrease";

    /// <summary>The types of rules that change no stat.</summary>
    public static readonly string[] OtherTypes = [Elements, Hit, Kindreds, Rounds, SpellCost];

    /// <summary>
    /// Names must match exactly, case included. An empty or unknown stat gives None, which sends
    /// Build on to the rule's type.
    /// </summary>
    public static UnitRpgParamMod.Name FindStat(string stat) =>
        stat switch
        {
            "Health" => UnitRpgParamMod.Name.Vitality,
            "Luck" => UnitRpgParamMod.Name.Luck,
            "Might" => UnitRpgParamMod.Name.Might,
            "CloseAttack" => UnitRpgParamMod.Name.closeAttackDamageBonus,
            "DistantAttack" => UnitRpgParamMod.Name.distantAttackDamageBonus,
            "HealSpellsPower" => UnitRpgParamMod.Name.healingSpellPowerBonus,
            _ => UnitRpgParamMod.Name.None,
        };

    public IColliseumModifier Build(IModifierSettings settings, int parameter)
    {
        // The text gets the number without its sign, so -20 fills "{0}" with 20. The modifiers
        // below get it with the sign.
        string name = settings.nameLocalizationId,
            description = string.Format(
                CultureInfo.InvariantCulture,
                interpreter.Translate(settings.descriptionLocalizationId),
                Math.Abs(parameter)
            );
        SpriteColliseumModifierResource icon = new(signs?.GetSpriteBy(settings.iconName));
        UnitRpgParamMod.Operation operation =
            settings.operation == "fixed" ? UnitRpgParamMod.Operation.Fixed : UnitRpgParamMod.Operation.Percent;
        // A known stat wins over the type: "Luck" with the type "Rounds Limit" gives a stat
        // modifier and no round limit.
        if (FindStat(settings.stat) is not UnitRpgParamMod.Name.None and var stat)
            return new UnitStatModifier(parameter, stat, operation, icon, name, description);
        // A new type needs a branch here and an entry in OtherTypes, or the loader refuses it.
        return settings.type switch
        {
            Elements => new EveryTurnGainElements(parameter, icon, name, description),
            Hit => new EveryRoundHitModifier(parameter, icon, name, description),
            Kindreds => new ForceKindredsModifier(icon, name, description),
            Rounds => new RoundLimitModifier(parameter, icon, name, description),
            SpellCost => new SpellCostModifier(parameter, icon, name, description),
            _ => throw new ArgumentException($"Nobody knows the rule [{settings.type}].", nameof(settings)),
        };
    }
}
