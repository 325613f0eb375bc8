/*
 * Checks the three questions a spell asks of the field: whether a shape reaches a cell, which
 * cells the input rule offers for choosing, and which units a target rule then hits. In the drawn
 * fields capitals stand on the caster's side and small letters on the other, and the bottom row
 * has y 0. Results are compared as text through the helpers at the end. Titans, which cover two
 * cells, recur because they must be measured by both cells but hit only once.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Operations;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Common.Chance;

namespace Viruzurive.Tests.Battle.Rules;

/// <summary>How far spells reach, what may be chosen, and who is hit.</summary>
public sealed class TargetTests
{
    /// <summary>A titan that covers its own cell and the next one to the right.</summary>
    private static readonly HeroPropertiesSrc titan = SmallBattle.Fighter with { titan = true, titanPlacement = TitanPlacement.CELL_2x1 };
    /// <summary>
    /// Must be passed along with a titan hero. The block (1, 0) is an offset from the titan's own
    /// cell, so one drawn at (3, 0) also covers (4, 0).
    /// </summary>
    private static readonly BattleContent titans = new()
    {
        titans =
        [
            new()
            {
                placement = TitanPlacement.CELL_2x1,
                directions =
                [
                    new()
                    {
                        dir = new(1, 0),
                        directionLock = true,
                        blocks = [new(1, 0)],
                    },
                ],
            },
        ],
    };

    [Theory]
    [InlineData("rect", "2", "3", "(2, 1) (3, 3)", "(1, 1) (4, 0)")]
    [InlineData("line", "", "3", "(0, 2) (0, 0)", "(2, 0) (1, 1) (0, 4)")]
    [InlineData("line", "1", "", "(0, 4)", "(0, 0)")]
    [InlineData("", "2", "3", "(0, 0) (4, 4)", "")]
    [InlineData("rect", "-1", "40", "(0, 0) (4, 4)", "")]
    public void A_shape_reaches_so_far(string shape, string range, string reach, string inRange, string outOfRange)
    {
        using SmallBattle battle = new(".....\n.....\n.....\n.....\nA#...", things: new() { ['#'] = new() { id = "WALL" } });
        // A rect measures the larger of the two distances, so (3, 3) is 3 away from A. A line
        // needs the same row or column and stops at the wall, which is why (2, 0) is out. An empty
        // limit does not restrict, and neither does an empty shape.
        Shape tested = new(shape, range, reach);

        Assert.All(Cells(battle, inRange), cell => Assert.True(tested.IsPositionInRange(battle['A'], cell.pos), cell.pos.ToString()));
        Assert.All(Cells(battle, outOfRange), cell => Assert.False(tested.IsPositionInRange(battle['A'], cell.pos), cell.pos.ToString()));
    }

    [Fact]
    public void A_titan_reaches_from_each_of_its_cells_but_not_too_near_to_any()
    {
        using SmallBattle battle = new("T.......", heroes: new() { ['T'] = titan }, content: titans);
        Shape shape = new("rect", "2", "5");

        // The titan covers 0 and 1. Its farthest reach is 1 + 5 = 6, and cell 2 falls out because
        // it is only 1 away from the second cell.
        Assert.Equal("3 4 5 6", string.Join(' ', Enumerable.Range(0, 8).Where(x => shape.IsPositionInRange(battle['T'], new(x, 0)))));
    }

    [Theory]
    [InlineData("caster", "A")]
    [InlineData("target", "d")]
    [InlineData("target_cell", "d")]
    [InlineData("all", "A B c d t")]
    [InlineData("all_no_caster", "B c d t")]
    [InlineData("all_ally", "A B")]
    [InlineData("all_ally_no_caster", "B")]
    [InlineData("all_enemy", "c d t")]
    [InlineData("unknown", "")]
    public void A_rule_names_its_targets(string rule, string expected)
    {
        using SmallBattle battle = new("AB.c.d.t.", heroes: new() { ['t'] = titan }, content: titans);
        Spell spell = SmallBattle.Spell("enemy", new SpellOperationSrc { operation = "hp", target = rule });

        // The titan stands on two cells but is named once. An unknown rule hits nobody instead of
        // throwing.
        Assert.Equal(expected, Names(battle, spell.main.targetRule.Get(battle['A'], battle['d'].cell, spell.main, spell)));
    }

    [Fact]
    public void The_dead_are_no_targets()
    {
        using SmallBattle battle = new("Abc");
        battle['b'].hp = 0;

        Assert.Equal("c", Targets(battle, "all_enemy", "enemy", 'b'));
        // Even a unit that was chosen directly is no target once it is dead.
        Assert.Equal("", Targets(battle, "target", "enemy", 'b'));
    }

    [Fact]
    public void Nobody_changes_places_with_a_titan()
    {
        using SmallBattle battle = new("Ab.t.", heroes: new() { ['t'] = titan }, content: titans);
        Spell swap = SmallBattle.Spell("enemy", new SpellOperationSrc { operation = "swap", target = "all_enemy" });

        // The titan is left out both here and in the input rule below, so it can be neither hit
        // nor offered for choosing.
        Assert.Equal("b", Names(battle, swap.main.targetRule.Get(battle['A'], null, swap.main, swap)));
        Assert.Equal("b", Names(battle, swap.inputRule.Get(battle['A'], swap)));
    }

    /// <summary>Every random choice must draw exactly one number, so that all devices in a shared battle draw alike.</summary>
    [Theory]
    [InlineData("2", "b", true)]
    [InlineData("1", "", false)]
    public void A_random_rule_draws_among_those_in_range(string reach, string expected, bool draws)
    {
        using SmallBattle battle = new("A.b..c");
        // With reach 2 only b at distance 2 qualifies, since c is 5 away. The outcome is therefore
        // known although the rule is random.
        Spell spell = SmallBattle.Spell(
            "random_enemy",
            new SpellOperationSrc
            {
                operation = "hp",
                target = "random_enemy",
                shape = "rect",
                rane_max = reach,
            }
        );
        RandomState before = battle.match.randomGenerator.State;

        Assert.Equal(expected != "", spell.HasTargets(battle['A']));
        // Asking whether there are targets must not use up a random number.
        Assert.Equal(before, battle.match.randomGenerator.State);
        Assert.Equal(expected, Names(battle, spell.main.targetRule.Get(battle['A'], null, spell.main, spell)));
        // A number is drawn even when there is just one candidate, but none when nobody is in
        // range.
        Assert.Equal(draws, !before.Equals(battle.match.randomGenerator.State));
        Assert.Equal(expected, Names(battle, spell.GetTargets(battle['A'])));
    }

    [Theory]
    [InlineData("none", "")]
    [InlineData("all", "A B c d")]
    [InlineData("ally", "A B")]
    [InlineData("ally_no_caster", "B")]
    [InlineData("enemy", "c d")]
    [InlineData("unknown", "")]
    public void An_input_rule_offers_units(string rule, string expected)
    {
        using SmallBattle battle = new("ABcd");
        Spell spell = SmallBattle.Spell(rule, new SpellOperationSrc { operation = "hp" });

        // These rule names differ from those of the target rules: "all" and "ally" here include
        // the caster too.
        Assert.Equal(expected, Names(battle, spell.inputRule.Get(battle['A'], spell)));
    }

    [Fact]
    public void Cells_are_offered_as_they_can_be_stood_on()
    {
        using SmallBattle battle = new(
            "A..#t.",
            things: new() { ['#'] = new() { id = "WALL" } },
            heroes: new() { ['t'] = titan },
            content: titans
        );
        battle[1, 0].SetGrave(false);

        // The wall at 3 is left out, and the titan on 4 and 5 is offered by its own cell only. The
        // grave at 1 may be chosen, but it does not count as empty below.
        Assert.Equal([0, 1, 2, 4], Offered("cell"));
        Assert.Equal([2], Offered("empty_cell"));

        // The field has a single row, so x alone identifies a cell.
        IEnumerable<int> Offered(string rule)
        {
            Spell spell = SmallBattle.Spell(rule, new SpellOperationSrc { operation = "hp" });
            return spell.inputRule.Get(battle['A'], spell).Select(cell => cell.pos.x);
        }
    }

    /// <summary>
    /// A zone reaches from its corner to the right and down. It needs somebody in it, floor under all of it, and its outer corners in
    /// range.
    /// </summary>
    [Fact]
    public void A_zone_can_be_laid_where_it_hits_somebody()
    {
        using SmallBattle battle = new(
            """
            .....
            ...b.
            .#...
            A...c
            """,
            things: new() { ['#'] = new() { id = "WALL" } }
        );
        // The first operation changes nothing, but its shape says how far away the zone may be
        // laid. The second hits whoever stands inside.
        Spell spell = SmallBattle.Spell(
            "zone2x2",
            new SpellOperationSrc
            {
                operation = "none",
                target = "target_cell",
                shape = "rect",
                rane_max = "3",
            },
            new SpellOperationSrc { operation = "hp", target = "all_enemy" }
        );

        // From (2, 2) and (2, 3) the zone holds b at (3, 2). A corner at x 3 would hold b or c as
        // well, but its right half lies at x 4, beyond the reach of 3.
        Assert.Equal("(2, 2) (2, 3)", string.Join(' ', spell.GetTargets(battle['A']).Select(cell => cell.pos)));
        // Within a zone all_enemy means the enemies inside it, so c is spared.
        Assert.Equal("b", Names(battle, spell.operations[1].targetRule.Get(battle['A'], battle[2, 2], spell.operations[1], spell)));
        // With no cell chosen, the zone lies at the first corner offered, and its cells run down
        // each column before the next.
        Assert.Equal(
            "(2, 2) (2, 1) (3, 2) (3, 1)",
            string.Join(' ', spell.inputRule.GetDefaultZoneCells(battle['A'], spell).Select(cell => cell.pos))
        );
    }

    [Fact]
    public void A_titan_with_a_foot_in_the_zone_is_hit_once()
    {
        using SmallBattle battle = new("A..t..\n......", heroes: new() { ['t'] = titan }, content: titans);
        Spell spell = SmallBattle.Spell(
            "zone2x2",
            new SpellOperationSrc { operation = "none" },
            new SpellOperationSrc { operation = "hp", target = "all_enemy" }
        );

        // The zone from (4, 1) touches only the titan's second cell; the one from (1, 1) ends at x
        // 2, just short of it.
        Assert.Equal("t", Names(battle, spell.operations[1].targetRule.Get(battle['A'], battle[4, 1], spell.operations[1], spell)));
        Assert.Equal("", Names(battle, spell.operations[1].targetRule.Get(battle['A'], battle[1, 1], spell.operations[1], spell)));
    }

    /// <summary>
    /// The chosen unit's cell is passed to the rule even when that unit is dead.
    /// </summary>
    private static string Targets(SmallBattle battle, string rule, string input, char chosen)
    {
        Spell spell = SmallBattle.Spell(input, new SpellOperationSrc { operation = "hp", target = rule });
        return Names(battle, spell.main.targetRule.Get(battle['A'], battle[chosen].cell, spell.main, spell));
    }

    /// <summary>
    /// Takes the last character of each unit's slot id. A cell without a unit shows as a question
    /// mark, so a wrong empty cell fails the comparison instead of vanishing.
    /// </summary>
    private static string Names(SmallBattle battle, IEnumerable<GroundCell> cells) =>
        string.Join(' ', cells.Select(cell => cell.unit is { } unit ? unit.slotId[^1] : '?'));

    /// <summary>
    /// Splitting at the closing bracket turns "(2, 1) (3, 3)" into "(2, 1" and "(3, 3)", and
    /// trimming removes what is left of the brackets. An empty text gives no cells, so a check over
    /// them passes.
    /// </summary>
    private static IEnumerable<GroundCell> Cells(SmallBattle battle, string positions) =>
        positions
            .Split(") ", StringSplitOptions.RemoveEmptyEntries)
            .Select(text => text.Trim('(', ')').Split(", "))
            .Select(pos => battle[int.Parse(pos[0]), int.Parse(pos[1])]);
}
