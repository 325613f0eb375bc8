/*
 * Compares the spell records with what must agree with them: the names that the rule factories
 * know, the tokens that pay the costs, the commands, the spell book, the titans and the texts. Run
 * puts each spell and each of its operations through the two FaultsOf methods, and then follows
 * the links from other records by id. RunTexts stands apart because its result depends on the
 * language of the given table. Both are lazy, so the checks happen only while the caller
 * enumerates.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Inputs;
using Viruzurive.Battle.Rules.Operations.Algorithms;
using Viruzurive.Battle.Rules.Targets;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Content;
using Viruzurive.Common.Texts;

namespace Viruzurive.Battle.Rules.Checks;

/// <summary>Finds spells that would do less than their records say: misspelt names, steps that never run, zones that hit nobody.</summary>
internal sealed partial class SpellCheck(BattleContent content)
{
    private const string Spells = "Configs/SpellsConfig.json";
    private const string Commands = "Configs/Commands.json";
    private const string SpellBook = "Configs/SpellBookConfig.json";

    /// <summary>The names of operations that aren't names of stats.</summary>
    // csharpier-ignore
    private static readonly string[] operations =
    [
        "none", "random", "swap_any", "swap", "pull", "push", "teleport_ally", "teleport_enemy", "teleport",
        "hp.stat", "refresh", "armor",
    ];

    /// <summary>
    /// These names come from the factories, so a name added there is known here at once. The
    /// operations above are listed by hand, and a new one that isn't a stat must be added or its
    /// spells are reported.
    /// </summary>
    private readonly IReadOnlyCollection<string> inputs = new InputRuleFactory().names;
    private readonly IReadOnlyCollection<string> targets = new TargetRuleFactory().names;
    private readonly IReadOnlyCollection<string> algorithms = new AlgorithmFactory().names;

    public IEnumerable<ContentFault> Run()
    {
        foreach (SpellSrc spell in content.spells)
        {
            foreach (string reason in FaultsOf(spell))
                yield return new(Spells, spell.id, reason);
            // The number in the fault is the place in the list, counted from 1, and not the
            // operation's order value.
            for (int i = 0; i < spell.operations.Count; i++)
                foreach (string reason in FaultsOf(spell.operations[i]))
                    yield return new(Spells, $"{spell.id}, operation {i + 1}", reason);
        }
        foreach (string id in (string[])["TACTICAL_CELL_POISON", "MOD_EVERY_ROUND_HIT"])
            if (FindSpell(id) is null)
                yield return new(Spells, id, "the rules cast this spell, so it must be there");
        // Spells and commands are matched both ways: a spell without a command is a fault, and so
        // is a command without a spell.
        IReadOnlyList<Command> looks = content.commands();
        foreach (SpellSrc spell in content.spells)
            if (looks.All(look => look.id != spell.id))
                yield return new(Spells, spell.id, $"nobody sees it: {Commands} has no such id");
        foreach (Command command in looks)
        {
            // Fewer effects than operations pass, and so does a null operationFxs, since comparing
            // null with a count is false.
            if (FindSpell(command.id) is not { } spell)
                yield return new(Commands, command.id, "there is no such spell");
            else if (command.operationFxs?.Count > spell.operations.Count)
                yield return new(Commands, command.id, "it has more effects than the spell has operations");
        }
        foreach (SpellBookConfig.Upgrade upgrade in content.spellBook)
        {
            // A missing spell doesn't end the turn; the levels and costs of the entry are checked
            // all the same.
            if (FindSpell(upgrade.spellId) is not { } spell || !IsOfTheBook(spell))
                yield return new(SpellBook, upgrade.spellId, "the book has no such spell");
            // All is true for an empty list, so an upgrade without any levels is caught here too.
            if (upgrade.levels.All(record => record.level != 1))
                yield return new(SpellBook, upgrade.spellId, "nothing says how it is unlocked");
            // The game takes a cost that it can't read for no cost at all, so this level of the spell would be free.
            foreach (string asked in upgrade.levels.Select(record => record.cost).Append(upgrade.required))
                if (!Bill().IsMatch(asked))
                    yield return new(SpellBook, upgrade.spellId, $"\"{asked}\" is no list like \"gold:100, gems:5\"");
        }
        // An id without a spell is passed over here, since null == true is false. The fault names
        // the spell as its place, so two titans that share a spell give two faults.
        foreach (HeroPropertiesSrc titan in content.heroes.Where(hero => hero.titan))
        foreach (string id in (string[])[titan.command1, titan.command2, titan.command3])
            if (FindSpell(id)?.operations.Any(operation => IsTeleport(operation) || operation.operation is "swap" or "swap_any") == true)
                yield return new(Spells, id, $"{titan.id} is a titan and can't leave its cells");
    }

    /// <summary>
    /// Checks that each spell has a name and a description in this language, and that the description mentions no more operations than the
    /// spell has.
    /// </summary>
    public IEnumerable<ContentFault> RunTexts(ITextTable texts)
    {
        foreach (SpellSrc spell in content.spells.Where(spell => spell.spell_type != SpellSrc.SpellType.INTERNAL))
        foreach (string id in (string[])[spell.loc_id, spell.loc_desc_id])
        {
            string key = Localization.GetFullKey(id, Localization.Dir.skill);
            // Places such as {value.2} or {max.1} count the operations from 1. In the text of a
            // spell with two operations {value.3} is a fault, because 3 > 2.
            if (texts.Find(key) is not { Length: > 0 } text)
                yield return new(Spells, spell.id, $"there is no text '{key}' in '{texts.language}'");
            else if (
                Numbered()
                    .Matches(text)
                    .Any(place => int.Parse(place.Groups[1].ValueSpan, CultureInfo.InvariantCulture) > spell.operations.Count)
            )
                yield return new(Spells, spell.id, $"the text '{key}' in '{texts.language}' speaks of an operation that isn't there");
        }
    }

    private IEnumerable<string> FaultsOf(SpellSrc spell)
    {
        if (spell.id != spell.id.TechName())
            yield return "an id is written in capitals without blanks";
        // Each of the doubled records gets this fault, since the count includes the record itself.
        if (content.spells.Count(other => other.id == spell.id) > 1)
            yield return "there are several spells of this id";
        if (!inputs.Contains(spell.input))
            yield return $"there is no input rule '{spell.input}', only {string.Join(", ", inputs)}";
        (int, TokenTypeEnum)[] costs =
        [
            (spell.fire, TokenTypeEnum.firePoints),
            (spell.air, TokenTypeEnum.airPoints),
            (spell.earth, TokenTypeEnum.earthPoints),
            (spell.water, TokenTypeEnum.waterPoints),
        ];
        // A cost of 0 asks for nothing. A positive one needs at least one token in the whole
        // content that gives its element, whichever maps use that token.
        foreach ((int cost, TokenTypeEnum token) in costs)
        {
            if (cost < 0)
                yield return "a cost is below 0";
            if (cost > 0 && !content.tokens.Any(kind => kind.resources.Any(entry => entry.type == token)))
                yield return $"no token gives {token}, so nobody can pay it";
        }
        if (spell.operations.Count == 0)
        {
            yield return "it has no operation";
            yield break;
        }
        // Operations may share a step: the orders 1, 2, 2, 3 become 1, 2, 3 and pass. The orders
        // 1, 3 are compared with 1, 2 and fail, and so does a count that starts at 0.
        int[] steps = [.. spell.operations.Select(operation => operation.order).Distinct().Order()];
        if (!steps.SequenceEqual(Enumerable.Range(1, steps.Length)))
            yield return "its steps must count up from 1 without a gap";
        // This fits SpellProcessor, which lets the bullets of a zone spell fly to the targets of
        // operations[1].
        bool isZone = spell.input.StartsWith("zone", StringComparison.Ordinal);
        if (isZone && spell.operations.Count < 2)
            yield return "a zone is placed by the first operation, so it needs a second one that hits";
        if (spell.spell_type == SpellSrc.SpellType.ROUND_START && spell.input != "none")
            yield return "nobody chooses anything when a round starts: the input must be 'none'";
        if (spell.input != "empty_cell" && spell.operations.Any(IsTeleport))
            yield return "it leads to a cell, so the input must be 'empty_cell'";
        // For a book spell swap_any, teleport_ally and teleport_enemy still pass.
        if (IsOfTheBook(spell) && spell.operations.Any(operation => operation.operation is "pull" or "push" or "swap" or "teleport"))
            yield return "a book stands nowhere: it can't pull, push, or go itself";
    }

    private IEnumerable<string> FaultsOf(SpellOperationSrc operation)
    {
        // The target is looked up even when it is empty, while algorithm, shape and mod may be
        // left empty.
        if (!targets.Contains(operation.target))
            yield return $"there is no target rule '{operation.target}', only {string.Join(", ", targets)}";
        if (operation.algorithm != "" && !algorithms.Contains(operation.algorithm))
            yield return $"there is no algorithm '{operation.algorithm}', only {string.Join(", ", algorithms)}";
        if (operation.shape is not ("" or "rect" or "line"))
            yield return $"there is no shape '{operation.shape}', only rect and line";
        if (operation.shape == "" && (operation.range != "" || operation.rane_max != ""))
            yield return "a range counts only with a shape";
        if (!operations.Contains(operation.operation) && StatFactory.ToStat(operation.operation) == Stat.None)
            yield return $"there is no operation '{operation.operation}', only {string.Join(", ", operations)} and stats such as hp, move, might or fire";
        if (operation.mod != "" && content.spellMods.All(mod => mod.spellMod != operation.mod))
            yield return $"there is no modifier '{operation.mod}', only {string.Join(", ", content.spellMods.Select(mod => mod.spellMod))}";
        // An empty string passes. A sign is allowed, so -5 is fine, while 1.5, 1,000 and
        // 3000000000, which doesn't fit into an int, are faults.
        string[] numbers =
        [
            operation.value,
            operation.value_max,
            operation.range,
            operation.rane_max,
            operation.duration_turn,
            operation.duration_round,
        ];
        foreach (string number in numbers)
            if (number != "" && !int.TryParse(number, NumberStyles.Integer, CultureInfo.InvariantCulture, out _))
                yield return $"'{number}' is no whole number";
    }

    private static bool IsTeleport(SpellOperationSrc operation) => operation.operation is "teleport" or "teleport_ally" or "teleport_enemy";

    /// <summary>
    /// This compares enum values, so whatever lies between BOOK_AIR and BOOK_DEATH counts as a
    /// spell of the book. The place of a new type in the enum therefore matters.
    /// </summary>
    private static bool IsOfTheBook(SpellSrc spell) =>
        spell.spell_type is >= SpellSrc.SpellType.BOOK_AIR and <= SpellSrc.SpellType.BOOK_DEATH;

    private SpellSrc? FindSpell(string id) => content.spells.FirstOrDefault(spell => spell.id == id);

    /// <summary>
    /// Accepts an empty string, free, gold:100, gold_100 and lists of these with commas between
    /// them. Refuses "gold 100", "100" and "gold:100 gems:5", where the comma is missing.
    /// </summary>
    [GeneratedRegex("^ *(([A-Za-z]+ *[:_] *[0-9]+|free) *(, *|$))*$")]
    private static partial Regex Bill();

    [GeneratedRegex(@"\{(?:value|min|max)\.(\d+)\}")]
    private static partial Regex Numbered();
}
