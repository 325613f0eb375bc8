/*
 * Checks that each special rule of a draft match changes what it should, for both sides, and what
 * is left once it is disabled. Rules lists the modifiers, each with a function that reads the
 * changed value and with three expected results. The test reads that value in a small battle of
 * one unit a side, applies the rule, disables it, and recalculates the bonuses before each further
 * reading.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Core.Pictures;
using Viruzurive.Player.Arenas.Draft;
using Viruzurive.Tests.Battle;

namespace Viruzurive.Tests.Player.Arenas.Draft;

public sealed class ModifierTests
{
    /// <summary>
    /// The modifiers need a picture to be built, but only values of the match are read here, so one
    /// without a sprite serves them all.
    /// </summary>
    private static readonly IColliseumModifierResource sign = new SpriteColliseumModifierResource(null);

    /// <summary>Each rule of a match with the value that it changes: before the rule applies, while it does, and afterwards.</summary>
    public static TheoryData<IColliseumModifier, Func<Match, object>, object, object, object> Rules =>
        new()
        {
            { new EveryRoundHitModifier(-8, sign, "", ""), match => match.roundStartHpBonus, 0, -8, 0 },
            { new EveryTurnGainElements(2, sign, "", ""), match => match.turnStartElementsBonus, 0, 2, 0 },
            { new RoundLimitModifier(8, sign, "", ""), match => match.roundOfLoss, -1, 8, 0 },
            // These rules change the units themselves, so their effect stays until the units are gone.
            {
                new SpellCostModifier(-50, sign, "", ""),
                match => Told(match, unit => $"{unit.spells[0].fire(unit)} {unit.spells[0].air(unit)}"),
                "3 4, 3 4",
                "2 2, 2 2",
                "2 2, 2 2"
            },
            {
                new ForceKindredsModifier(sign, "", ""),
                match => Told(match, unit => unit.DoKindredCheck()),
                "False, False",
                "True, True",
                "True, True"
            },
            {
                new UnitStatModifier(-20, UnitRpgParamMod.Name.Luck, UnitRpgParamMod.Operation.Fixed, sign, "", ""),
                match => Told(match, unit => unit.upgrade.actual.luck),
                "30, 30",
                "10, 10",
                "10, 10"
            },
            {
                new UnitStatModifier(50, UnitRpgParamMod.Name.Luck, UnitRpgParamMod.Operation.Percent, sign, "", ""),
                match => Told(match, unit => unit.upgrade.actual.luck),
                "30, 30",
                "45, 45",
                "45, 45"
            },
        };

    [Theory]
    [MemberData(nameof(Rules))]
    public void A_rule_holds_for_both_sides_of_its_match(
        IColliseumModifier rule,
        Func<Match, object> tell,
        object before,
        object under,
        object after
    )
    {
        // The costs of 3 and 4 here and the luck of 30 below are what the expected texts in Rules
        // start from. Halved, 3 and 4 both become 2, since 1.5 is rounded up.
        SpellSrc costly = new()
        {
            id = "COSTLY",
            fire = 3,
            air = 4,
            operations = [new() { order = 1 }],
        };
        // Both sides get the same hero, so a rule that reached only one of them would show two
        // different numbers.
        HeroPropertiesSrc fighter = SmallBattle.Fighter with { luck = 30, command1 = costly.id };
        using SmallBattle battle = new("A.b", heroes: new() { ['A'] = fighter, ['b'] = fighter }, content: new() { spells = [costly] });
        Assert.Equal(before, tell(battle.match));

        // Apply comes after the first reading and takes no match, while Disable is told which
        // match to clear.
        rule.Apply();
        battle.match.RecalculateBonuses();
        Assert.Equal(under, tell(battle.match));

        rule.Disable(battle.match);
        battle.match.RecalculateBonuses();
        Assert.Equal(after, tell(battle.match));
    }

    /// <summary>
    /// Joins the values of all units in the match, so "10, 10" is one unit from each side.
    /// </summary>
    private static string Told<T>(Match match, Func<Unit, T> tell) => string.Join(", ", match.units.Select(tell));
}
