/*
 * Checks how the AI judges casts and picks targets. Spell filters get the variants that
 * AiVariantsHelper lists for a caster and keep those whose change reaches a threshold. Target
 * filters propose cells, and AiTargetFilterSelector draws one of several target filters by weight
 * before taking a proposal. The tests build small battles with chosen health, fire and levels, so
 * that the right answer can be reckoned by hand.
 */
using Viruzurive.Battle.Ai;
using Viruzurive.Battle.Ai.SpellFilters;
using Viruzurive.Battle.Ai.TargetFilters;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Spells;

namespace Viruzurive.Tests.Battle.Ai;

public sealed class FilterTests
{
    /// <summary>A spell of 4 fire on the enemy or the friend, and the change that each filter sees in it.</summary>
    [Theory]
    [InlineData("EnemyKill", "hp", -60, "all_enemy", 1)]
    [InlineData("EnemyHpMinus", "hp", -30, "all_enemy", 90)] // 30 of 100 and 30 of 50
    [InlineData("AllyHpPlus", "hp", 10, "all_ally", 10)] // of two friends one is unhurt
    [InlineData("AllyResourcesPlus", "water", 3, "all_ally", 150)]
    [InlineData("EnemyResourcesMinus", "fire", -3, "all_enemy", 75)]
    [InlineData("EnemyMovepointsMinus", "move", -1, "all_enemy", 2)]
    public void A_cast_passes_up_to_what_it_changes(string filter, string operation, int value, string target, int change)
    {
        using SmallBattle battle = new("AB.cd", heroes: new() { ['d'] = SmallBattle.Fighter with { Hitpoints = 50 } });
        // A has just the 4 fire that the spell costs, as resourcesTest is on. The other values
        // feed the cases: a hit of 60 kills d (50) but not c (100), which is 1 kill. Resources
        // count in percent of the cost: 3 water for each of two friends is 6 of 4, so 150, and the
        // 3 fire of c is 75.
        battle['A'].fire = 4;
        battle['B'].hp = 50;
        battle['c'].fire = 3;
        Spell spell = SmallBattle.Spell(
            new SpellSrc
            {
                id = "TEST",
                input = "none",
                fire = 4,
                operations =
                [
                    new()
                    {
                        operation = operation,
                        algorithm = "abs",
                        target = target,
                        value = value.ToString(),
                    },
                ],
            }
        );
        battle['A'].spells = [spell];

        // Passing at the change itself and failing one above it pins the measured value exactly,
        // where a single threshold would give only a bound.
        Assert.Equal([true, false], new[] { change, change + 1 }.Select(Passes));

        bool Passes(int threshold)
        {
            List<AiContext> variants = AiVariantsHelper.GetPossibleActions(battle['A'], resourcesTest: true);
            // The number before the underscore must not disturb the lookup: "7_EnemyKill" finds
            // EnemyKill. The one spell needs no target, so it makes one variant, and the count is
            // 1 or 0.
            return new AiSpellFilterFactory().Find("7_" + filter, threshold)!.Filter(new() { caster = battle['A'] }, variants).Count == 1;
        }
    }

    [Fact]
    public void What_changes_nothing_never_passes()
    {
        using SmallBattle battle = new("A.b");
        battle['A'].spells =
        [
            SmallBattle.Spell(
                "none",
                new SpellOperationSrc
                {
                    operation = "armor",
                    algorithm = "abs",
                    target = "caster",
                    value = "3",
                }
            ),
        ];

        // Even a threshold of -100, which a change of 0 would exceed, must not let through a cast
        // that only gives the caster armor.
        foreach (string id in AiSpellFilterFactory.ids)
            Assert.Empty(
                new AiSpellFilterFactory()
                    .Find(id, -100)!
                    .Filter(new() { caster = battle['A'] }, AiVariantsHelper.GetPossibleActions(battle['A'], resourcesTest: true))
            );
    }

    /// <summary>
    /// Health and its maximum are A 100/100, B 20/100, C 60/60, D 60/100, e 70/70 and f 30/100.
    /// AllyMaxHp finds both C and D, because the caster's own 100 doesn't count and a tie at 60
    /// keeps everybody in it. The MinMaxHp filters look at the maximum instead, hence C and e.
    /// </summary>
    [Theory]
    [InlineData("AllyMinHp", "B")]
    [InlineData("AllyMaxHp", "CD")]
    [InlineData("AllyMinMaxHp", "C")]
    [InlineData("AllyNextTurn", "B")]
    [InlineData("TargetMinHp", "f")]
    [InlineData("TargetMinMaxHp", "e")]
    [InlineData("TargetMaxLevel", "e")]
    [InlineData("CanKill", "")]
    public void Each_taste_finds_its_units(string filter, string found)
    {
        using SmallBattle battle = new(
            "ABCD\n....\n.ef.",
            heroes: new()
            {
                ['C'] = SmallBattle.Fighter with { Hitpoints = 60 },
                ['e'] = SmallBattle.Fighter with { Hitpoints = 70, initialLevel = 2 },
            }
        );
        (battle['B'].hp, battle['D'].hp, battle['f'].hp) = (20, 60, 30);

        List<AiContext> proposals = new AiTargetFilterFactory().Find(filter)!.Find(new() { caster = battle['A'] });

        // The order counts too: "CD" expects the cell of C before that of D.
        Assert.Equal(found.Select(sign => battle[sign].cell), proposals.Select(proposal => proposal.target));
    }

    [Fact]
    public void Proposals_are_drawn_by_weight()
    {
        using SmallBattle battle = new("A..\nb.c");
        battle['b'].hp = 10;
        AiTargetFilterSelector selector = new(
            new()
            {
                ["TargetMinHp"] = 3,
                ["AllyRandom"] = 5,
                ["TargetMinMaxHp"] = 0,
                ["TargetRandom"] = 1,
            },
            new()
        );
        // 800 draws should give about 700 hits with a standard deviation near 9, so the bounds lie
        // more than five deviations away and chance alone will hardly break them.
        int weakest = 0;
        AiDebugNode last = new();
        // Each draw gets a fresh debug node, so the last one holds the records of a single draw.
        for (int i = 0; i < 800; i++)
            if (selector.FindVariants(new() { caster = battle['A'] }, last = new())!.target == battle['b'].cell)
                weakest++;

        // The weakest enemy is expected in 7 of 8 draws: 3 of 4 by TargetMinHp, and half of the rest by TargetRandom. AllyRandom finds
        // nobody.
        Assert.InRange(weakest, 650, 750);
        // One record per filter, in the order of the dictionary, even for weight 0 or no
        // proposals. TargetMinMaxHp reports 2 because b and c share the same maximum, whatever
        // health b has left.
        Assert.Equal([1, 0, 2, 1], last.filters.Select(record => record.variants));
    }
}
