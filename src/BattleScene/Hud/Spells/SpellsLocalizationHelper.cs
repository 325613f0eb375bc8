/*
 * Turns spells into text for tooltips, the spell book and hints about a click. Descriptions go
 * through Describe, which fills the localized text with numbers from the spell's operations; a
 * RangeOf decides whether these are the spell's own or those for a casting unit. Costs are
 * gathered as strings, with null for an element that isn't needed, and AppendCosts joins the rest.
 * No state is kept between calls.
 */
using System.Globalization;
using System.Text;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Operations;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Texts;

namespace Viruzurive.BattleScene.Hud.Spells;

/// <summary>Writes what a spell does and what it costs, in the rich text of the labels.</summary>
public static class SpellsLocalizationHelper
{
    private const string Payable = "#ffffff";
    private const string TooDear = "#ffe2e2";
    private const string Joint = " + ";

    /// <summary>
    /// Gives the lower and upper value of an operation, so that Describe needn't know whether a
    /// unit casts the spell.
    /// </summary>
    private delegate (int Value, int Max) RangeOf(Operation operation);

    /// <summary>Describes the spell with its own values, whoever casts it.</summary>
    public static string SpellDescription(Spell spell, string color) =>
        Describe(spell, color, static operation => (operation.value, operation.valueMax));

    /// <summary>Describes the spell with the values that it has when this unit casts it.</summary>
    public static string SpellDescription(Unit unit, Spell spell, string color) => Describe(spell, color, operation =>
        {
            operation.CalculateValue(unit, spell, out int min, out int max);
            return (min, max);
        });

    /// <summary>
    /// Puts together the name, the description on the next line and, after an empty line, the costs
    /// for this unit. A cost that the unit can't pay gets another colour.
    /// </summary>
    public static string GetSpellTooltipText(Unit unit, Spell spell)
    {
        StringBuilder text = new(Localization.Loc(spell.locId, Localization.Dir.skill));
        text.Append('\n').Append(SpellDescription(unit, spell, LocalizationParams.DEFAULT_COLOR));
        AppendCosts(
            text,
            [
                Cost("wind", spell.air(unit), unit.air),
                Cost("earth", spell.earth(unit), unit.earth),
                Cost("fire", spell.fire(unit), unit.fire),
                Cost("water", spell.water(unit), unit.water),
            ]
        );
        return text.ToString();

        static string? Cost(string element, int need, int have) =>
            need > 0 ? $"<sprite name=\"{element}\">{ColorizedResource(need, have)}" : null;
    }

    /// <summary>Says what keeps the unit from casting the spell; empty when nothing does.</summary>
    public static string GetHindrance(Unit unit, Spell spell)
    {
        // This comes first, so a spell that is used up is reported as such even if resources are
        // lacking too.
        if (unit.IsSpellUsed(spell))
            return Localization.Loc("ui/spell_is_used");
        // Only the shortfall is named, not the whole price: a need of 5 with 3 held gives 2.
        string?[] missing =
        [
            Missing("wind", spell.air(unit), unit.air),
            Missing("earth", spell.earth(unit), unit.earth),
            Missing("fire", spell.fire(unit), unit.fire),
            Missing("water", spell.water(unit), unit.water),
        ];
        string?[] asked = Array.FindAll(missing, static element => element is not null);
        return asked.Length > 0 ? $"{Localization.Loc("ui/spell_lacks")} {string.Join(Joint, asked)}" : "";

        static string? Missing(string element, int need, int have) => need > have ? $"<sprite name=\"{element}\">{need - have}" : null;
    }

    /// <summary>What a click on the spell does now, to whom, and who may dodge it.</summary>
    public static string DescribeClick(Unit unit, Spell spell)
    {
        // The cells are copied into an array because they are gone through several times below.
        GroundCell[] reached = [.. spell.GetReached(unit)];
        // This must come before the next check, because TrueForAll is also true for an empty
        // array.
        if (reached.Length == 0)
            return Localization.Loc("notify_not_target", Localization.Dir.ui);
        if (Array.TrueForAll(reached, static cell => cell.unit is null))
            return Localization.Loc("ui/spell_click_asks_place");
        // The zone is tested first, so a zone spell asks for a place whatever AsksWhom would say.
        string effect =
            spell.inputRule.isZone ? "ui/spell_click_asks_where"
            : spell.AsksWhom(reached) ? "ui/spell_click_asks"
            : "ui/spell_click_casts";
        // OfType drops the cells without a unit. At least one name is left, as the check above has
        // returned when no cell had a unit.
        return Write(effect, string.Join(", ", reached.Select(cell => cell.unit).OfType<Unit>().Select(Name)));

        string Name(Unit target)
        {
            string name = Localization.Loc(GameService.HeroManager.GetShortNameId(target.hero));
            // A target that the spell can't hurt gets this remark alone; dodging and moving no
            // longer matter for it.
            if (spell.IsInVain(target))
                return Write("ui/spell_cant_hurt", name);
            List<string> remarks = [];
            if (spell.canBeEvaded && target.evadeChance > 0)
                remarks.Add(Write("ui/spell_may_be_dodged", target.evadeChance));
            // One pull that can't move the target is enough for the remark. Several remarks share
            // one pair of brackets after the name, parted by commas.
            if (Array.Exists(spell.operations, operation => operation is Pull pull && !pull.CanMove(unit, target)))
                remarks.Add(Localization.Loc("ui/spell_cant_move"));
            return remarks.Count > 0 ? $"{name} ({string.Join(", ", remarks)})" : name;
        }
    }

    /// <summary>
    /// The localized text is itself the format string, so its placeholders must match the values
    /// given, and a lone brace in it makes string.Format throw.
    /// </summary>
    private static string Write(string key, params object[] values) =>
        string.Format(CultureInfo.InvariantCulture, Localization.Loc(key), values);

    /// <summary>
    /// No unit is known here, so the costs come from the spell's own stats and have a single
    /// colour.
    /// </summary>
    public static string GetSpellBookDescriptionText(Spell spell)
    {
        StringBuilder text = new(SpellDescription(spell, LocalizationParams.DEFAULT_COLOR));
        AppendCosts(
            text,
            [Cost("wind", spell.airStat), Cost("earth", spell.earthStat), Cost("fire", spell.fireStat), Cost("water", spell.waterStat)]
        );
        return text.ToString();

        static string? Cost(string element, int need) => need > 0 ? $"<sprite name=\"{element}\">{ColorizedResource(need)}" : null;
    }

    /// <summary>Describes the upgrade of a spell that gets cheaper instead of stronger. The text is the same for all such spells.</summary>
    public static string SpellUpgradeCostDescription(Spell spell) => Localization.Loc("sb_upgrade_cost", Localization.Dir.spellbook);

    public static string ColorizedResource(int need) => Colorize(need, Payable);

    /// <summary>
    /// Holding exactly what is needed counts as payable.
    /// </summary>
    public static string ColorizedResource(int need, int have) => Colorize(need, have < need ? TooDear : Payable);

    private static string Colorize(int cost, string color) =>
        LocalizationParams.Colorize(cost.ToString(CultureInfo.InvariantCulture), color);

    /// <summary>
    /// Gives the localized text its numbers and adds a remark when the harm can't be evaded.
    /// </summary>
    private static string Describe(Spell spell, string color, RangeOf rangeOf)
    {
        LocalizationParams values = new();
        bool hasMain = false,
            canMiss = false,
            hurts = false;
        for (int i = 0; i < spell.operations.Length; i++)
        {
            Operation operation = spell.operations[i];
            (int value, int max) = rangeOf(operation);
            // The first operation with a value other than zero also fills the names without a
            // number. If the first gives (0, 0) and the second (-3, -5), then "value" and "min"
            // are -3 and "max" is -5, the same as "value.2", "min.2" and "max.2".
            if (!hasMain && (value != 0 || max != 0))
            {
                hasMain = true;
                Add("", value, max);
            }
            Add($".{i + 1}", value, max);
            // One operation that depends on the target's luck is enough to leave out the remark
            // about evasion. A spell counts as hurting when an operation on Hp has a negative
            // bound.
            canMiss |= operation.targetLuck;
            hurts |= operation.stat == Stat.Hp && (value < 0 || max < 0);
        }
        string text = Localization.Loc(spell.locDescId, Localization.Dir.skill, values);
        return hurts && !canMiss ? $"{text} {Localization.Loc("ui/spell_no_evasion")}" : text;

        // The lower value goes in under two names, so a text may ask for "value" or "min".
        void Add(string suffix, int value, int max)
        {
            values.Add("value" + suffix, value, color);
            values.Add("min" + suffix, value, color);
            values.Add("max" + suffix, max, color);
        }
    }

    /// <summary>
    /// Writes the label and then the costs joined by plus signs. If each entry is null, the spell
    /// is called free instead, with a space before the word that the costs don't get.
    /// </summary>
    private static void AppendCosts(StringBuilder text, string?[] costs)
    {
        text.Append("\n\n").Append(Localization.Loc("ui/tooltip_cost"));
        string?[] asked = Array.FindAll(costs, static cost => cost is not null);
        if (asked.Length > 0)
            text.AppendJoin(Joint, asked);
        else
            text.Append(' ').Append(Localization.Loc("ui/spell_is_free"));
    }
}
