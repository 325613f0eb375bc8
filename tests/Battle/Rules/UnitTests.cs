/*
 * Checks the numbers a single unit carries: its chance to evade, its bonuses, its health on
 * entering a battle and the elements it gains. Heroes are varied from one fighter template, and a
 * small battle creates the units from them. For stored health, Injection plays the part of the
 * game around the battle: it says who owns the hero, how healthy he is and which bonus he brings.
 * That bonus arrives while the battle is being set up, so the test only reads the result.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Tests.Battle.Rules;

public sealed class UnitTests
{
    /// <summary>
    /// Every failure adds the luck of 10 to the next chance, and a success sets the addition back
    /// to 0. The chances run 10, 20, 30 and so on to 100 percent, so the tenth try can't fail. The
    /// average is 1 + 0.9 + 0.9 * 0.8 + ..., about 3.66 tries for a success; a constant 10 percent
    /// would need 10.
    /// </summary>
    [Fact]
    public void Chances_grow_with_every_failure()
    {
        using SmallBattle battle = new("A.b", heroes: new() { ['A'] = SmallBattle.Fighter with { luck = 10 } });
        Unit unit = battle['A'];
        int tries = 0;
        const int Successes = 20000;
        for (int successes = 0; successes < Successes; tries++)
        {
            int chance = 10 + unit.lastEvadeModifier;
            bool success = unit.DoEvadeCheck();
            Assert.Equal(success ? 0 : chance, unit.lastEvadeModifier);
            if (success)
                successes++;
        }
        Assert.InRange((double)tries / Successes, 3.63, 3.69);
        // Evading must leave the separate count for critical hits alone.
        Assert.Equal(0, unit.lastCritModifier);
    }

    /// <summary>
    /// The second 10 percent is taken from the raised value: 50, 55, 60.5, rounded to 61. Counting
    /// both from 50 would give 60. The repeated call must start from the base again and not pile
    /// the bonuses up.
    /// </summary>
    [Fact]
    public void Percentages_count_what_earlier_ones_made()
    {
        using SmallBattle battle = new("A.b", heroes: new() { ['A'] = SmallBattle.Fighter with { might = 50 } });
        Unit unit = battle['A'];
        for (int i = 0; i < 2; i++)
            unit.AddPassiveStatsIncrease(new(unit.id, UnitRpgParamMod.Name.Might, 10, UnitRpgParamMod.Operation.Percent, 0));

        battle.match.RecalculateBonuses();
        battle.match.RecalculateBonuses();

        Assert.Equal(61, unit.might);
    }

    /// <summary>
    /// Vitality 18 makes a maximum of 100, and the 2 points of bonus add 10 to it and to the
    /// present health: 30 of 100 becomes 40 of 110. Stored health above the maximum is cut down to
    /// it. A fixed maximum ignores the vitality bonus.
    /// </summary>
    [Theory]
    [InlineData(0, 30, 0, 30, 100)] // comes as hurt as it was
    [InlineData(0, 30, 2, 40, 110)] // and with what the battle adds to it
    [InlineData(0, 105, 2, 110, 110)]
    [InlineData(0, -1, 2, 110, 110)] // nothing stored: well
    [InlineData(120, null, 2, 120, 120)] // fixed for a hero that nobody plays
    public void A_hero_enters_with_its_stored_health(int fixedHealth, int? stored, int vitalityBonus, int health, int maximum)
    {
        HeroPropertiesSrc hero = SmallBattle.Fighter with { Hitpoints = fixedHealth, vitality = 18 };
        Injection injection = new(stored, vitalityBonus);
        using SmallBattle battle = new("A.b", heroes: new() { ['A'] = hero }, injection: injection);
        Assert.Equal((health, maximum), (battle['A'].hp, battle['A'].maxhp));
    }

    [Fact]
    public void Elements_come_from_intelligence_after_the_first_round_and_from_the_battle_always()
    {
        using SmallBattle battle = new("A.b", heroes: new() { ['A'] = SmallBattle.Fighter with { intelligence = 3 } });
        Unit unit = battle['A'];
        battle.match.SetTurnStartElementsBonus(2);

        unit.DoResourcesGeneration();
        // Only the sum is checked, since the division among the four elements isn't settled here.
        // Round 0 gives the battle's 2; round 1 adds 2 + 3 for intelligence, making 7.
        Assert.Equal(2, unit.fire + unit.air + unit.earth + unit.water);
        unit.team.round = 1;
        unit.DoResourcesGeneration();
        Assert.Equal(7, unit.fire + unit.air + unit.earth + unit.water);
    }

    private sealed class Injection(int? stored, int vitalityBonus) : IBattleInjection
    {
        /// <summary>
        /// Only A can have an owner, and only if health is stored for him.
        /// </summary>
        public IBattleParticipant? GetParticipantBy(string heroId) => stored is null || heroId != "A" ? null : new Participant();

        public int GetParticipantHealth(string heroId) => stored ?? 0;

        // The bonus is granted after the unit was created and before its bonuses are first counted, as in the metagame.
        public void RegisterBattleUnit(Unit unit) =>
            unit.AddPassiveStatsIncrease(new(unit.id, UnitRpgParamMod.Name.Vitality, vitalityBonus, UnitRpgParamMod.Operation.Fixed, 0));
    }

    private sealed class Participant : IBattleParticipant
    {
        public string id => "A";
        public string? skinOfHero => null;
        public int currentLevel => 1;

        public int GetVitality(bool applyInventories) => 18;

        public int GetMight(bool applyInventories) => 1;

        public int GetRegeneration(bool applyInventories) => 0;

        public int GetIntelligence(bool applyInventories) => 0;

        public int GetLuck(bool applyInventories) => 0;

        public int GetDexterity(bool applyInventories) => 0;

        public int GetInputDamageBonus(bool applyInventory) => 0;

        public int GetCloseAttackDamageBonus(bool applyInventory) => 0;

        public int GetDistantAttackDamageBonus(bool applyInventory) => 0;

        public int GetHealingSpellPowerBonus(bool applyInventory) => 0;
    }
}
