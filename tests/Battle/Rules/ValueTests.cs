/*
 * Follows the number of an operation through its stages: reading it from the spell's text, scaling
 * it by the caster, correcting it by bonuses and armour, and applying it to the target's health.
 * Each stage is called by itself on a spell built for the case, except for tactical cells, where
 * ExecuteMath runs the operation and the health left is compared. Damage is negative and healing
 * positive throughout, and several rules depend on that sign.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Operations;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Tests.Battle.Rules;

/// <summary>What becomes of the number of an operation on its way to the target.</summary>
public sealed class ValueTests
{
    private static readonly BattleContent content = new() { spellMods = [new() { spellMod = "STRONG", value = 1.5f }] };

    /// <summary>
    /// The basic way is value * might * modifier, 10 * 3 * 1.5 = 45, and a critical hit doubles it.
    /// The long way also multiplies by the distance of 3 cells, giving 135, while the short one
    /// comes to a factor of 2 at that distance. With abs the value stays as it is, whatever might,
    /// modifier and luck say. Capital letters in the name make no difference, and an unknown
    /// modifier counts as 1.
    /// </summary>
    [Theory]
    [InlineData("basic", "STRONG", 10, 3, false, 45)]
    [InlineData("basic", "STRONG", 10, 3, true, 90)]
    [InlineData("long", "STRONG", 10, 3, false, 135)]
    [InlineData("short", "", 10, 1, false, 20)]
    [InlineData("abs", "STRONG", 10, 3, true, 10)]
    [InlineData("Basic", "unknown", 10, 3, false, 30)]
    public void Might_modifier_luck_and_distance_scale_it(string algorithm, string mod, int value, int might, bool critical, int expected)
    {
        using SmallBattle battle = new("A..b", content: content);
        Spell spell = SmallBattle.Spell(
            "enemy",
            new SpellOperationSrc
            {
                operation = "hp",
                algorithm = algorithm,
                mod = mod,
                caster_luck = true,
            }
        );
        battle['A'].stat[Stat.Might].directValue = might;

        // The operation only allows for luck; whether the hit is critical is decided by the flag
        // passed here.
        Assert.Equal(expected, spell.main.CalculateFinalChange(value, new(battle['A'], battle['b'].cell, spell) { casterLuck = critical }));
    }

    /// <summary>
    /// The bonus is a percentage: -10 * 1.25 = -12.5, rounded away from zero to -13. The units are
    /// neighbours in every row, so it is the spell's reach of 1 that makes an attack melee, not the
    /// distance at which it is used.
    /// </summary>
    [Theory]
    [InlineData(-10, "1", 25, -13)]
    [InlineData(-10, "2", 25, -10)]
    [InlineData(10, "2", 25, 10)]
    public void A_melee_bonus_counts_beside_the_target_only(int value, string reach, int bonus, int expected)
    {
        using SmallBattle battle = new("Ab");
        Spell spell = SmallBattle.Spell(
            "enemy",
            new SpellOperationSrc
            {
                operation = "hp",
                shape = "rect",
                rane_max = reach,
            }
        );
        battle['A'].closeAttackDamageBonus = bonus;

        Assert.Equal(expected, spell.main.ApplyInventoryParams(value, battle['A'], battle['b'], spell));
    }

    /// <summary>
    /// The healer's percentage comes first, then the fixed bonus of the healed, then his
    /// percentage: 10 * 1.5 = 15, 15 + 5 = 20, 20 * 1.1 = 22. The third row depends on this order,
    /// as (10 - 10) * 2 is 0 but 10 * 2 - 10 would be 10. A result below zero becomes 0, so healing
    /// never hurts.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, 10)]
    [InlineData(50, 0, 0, 15)]
    [InlineData(0, -10, 100, 0)]
    [InlineData(50, 5, 10, 22)]
    [InlineData(0, 0, -200, 0)]
    public void Healing_grows_with_the_healer_and_then_with_the_healed(int power, int fixedBonus, int percentBonus, int expected)
    {
        using SmallBattle battle = new("AB");
        Spell spell = SmallBattle.Spell("ally", new SpellOperationSrc { operation = "hp" });
        battle['A'].healingSpellPowerBonus = power;
        (battle['B'].inputHealingBonusFixed, battle['B'].inputHealingBonusPercent) = (fixedBonus, percentBonus);

        Assert.Equal(expected, spell.main.ApplyInventoryParams(10, battle['A'], battle['B'], spell));
    }

    /// <summary>
    /// Armour is added to the negative damage and stops at 0: -4 + 6 gives 0, not a healing of 2.
    /// Negative armour makes the hit harder, and healing passes unchanged.
    /// </summary>
    [Theory]
    [InlineData(-4, 6, 0)]
    [InlineData(-10, 4, -6)]
    [InlineData(-10, -5, -15)]
    [InlineData(10, 4, 10)]
    public void Armour_takes_its_part_and_never_heals(int value, int armor, int expected)
    {
        using SmallBattle battle = new("A");
        battle['A'].inputDamageBonus = armor;

        Assert.Equal(expected, Operation.ApplyInventoryParamsArmorEffect(value, battle['A']));
    }

    /// <summary>
    /// A hitpoints cell works for the one who is hit and does nothing under the attacker. An attack
    /// cell works under the attacker, and only if its kind fits, here adjacent. A power of 50 is a
    /// percentage, so -10 becomes -5 or -15.
    /// </summary>
    [Theory]
    [InlineData(TacticalCellEffect.hitpoints, TacticalCellAction.decrease, 'b', -5)]
    [InlineData(TacticalCellEffect.hitpoints, TacticalCellAction.increase, 'b', -15)]
    [InlineData(TacticalCellEffect.hitpoints, TacticalCellAction.increase, 'A', -10)]
    [InlineData(TacticalCellEffect.adjacentAttacks, TacticalCellAction.increase, 'A', -15)]
    [InlineData(TacticalCellEffect.nonAdjacentAttacks, TacticalCellAction.increase, 'A', -10)]
    [InlineData(TacticalCellEffect.healSpells, TacticalCellAction.increase, 'A', -10)]
    public void A_tactical_cell_changes_a_melee_hit(TacticalCellEffect effect, TacticalCellAction action, char standing, int expected)
    {
        using SmallBattle battle = new("Ab");
        battle[standing == 'A' ? 0 : 1, 0].landscapeObject = new()
        {
            isPassable = true,
            isTacticalCell = true,
            power = 50,
            effect = effect,
            action = action,
        };
        Spell spell = SmallBattle.Spell(
            "enemy",
            new SpellOperationSrc
            {
                operation = "hp",
                target = "target",
                shape = "rect",
                rane_max = "1",
                value = "-10",
            }
        );

        spell.main.ExecuteMath(new(battle['A'], battle['b'].cell, spell));

        Assert.Equal(100 + expected, battle['b'].hp);
    }

    /// <summary>
    /// Only an empty text takes the value of the other end. The "x" isn't empty: it can't be read
    /// as a number and counts as 0, so the range goes from 0 to 2.
    /// </summary>
    [Theory]
    [InlineData("5", "", 5, 5)]
    [InlineData("", "-3", -3, -3)]
    [InlineData("", "", 0, 0)]
    [InlineData("x", "2", 0, 2)]
    public void An_empty_end_of_the_range_takes_the_other(string value, string valueMax, int from, int to)
    {
        using SmallBattle battle = new("A");
        Operation operation = SmallBattle
            .Spell(
                "none",
                new SpellOperationSrc
                {
                    operation = "hp",
                    value = value,
                    value_max = valueMax,
                }
            )
            .main;

        Assert.Equal((from, to), (operation.value, operation.valueMax));
    }
}
