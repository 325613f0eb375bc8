/*
 * Freezes a hero's values so that battles can be calculated without the live hero. Every value
 * sits in an array at a fixed index, and the getters pick the array with or without equipment
 * through Get. One constructor copies a live hero, and another builds a comparable one by adding a
 * team's average gain over its starting values to the hero's own. With, WithLevels and Stronger
 * return new fighters and leave the present one as it is.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Player.Heroes;

namespace Viruzurive.Bench.Campaign;

/// <summary>A hero as he was at one moment, with what he wore.</summary>
internal sealed class Fighter : IBattleParticipant
{
    /// <summary>
    /// These are indexes into the arrays. Both Values methods must list the values in this order,
    /// followed by the three bonuses at 7, 8 and 9.
    /// </summary>
    public const int Vitality = 0,
        Might = 1,
        Regeneration = 2,
        Intelligence = 3,
        Luck = 4,
        Dexterity = 5,
        Armor = 6;

    /// <summary>
    /// The record's values, then the hero's without and with equipment. The difference between
    /// dressed and born is what levels and equipment have added.
    /// </summary>
    private readonly int[] born,
        bare,
        dressed;

    public Fighter(IHero hero, HeroPropertiesSrc record)
    {
        (id, skinOfHero, currentLevel) = (hero.id, hero.skinOfHero, hero.currentLevel);
        (born, bare, dressed) = (Values(record), Values(hero, false), Values(hero, true));
    }

    /// <summary>A hero with the average level and equipment of a given team.</summary>
    public Fighter(HeroPropertiesSrc hero, Fighter[] like)
        : this(
            hero.id,
            (int)Math.Round(like.Average(other => other.currentLevel)),
            [
                .. Values(hero)
                    .Select((own, i) => Math.Max(0, own + (int)Math.Round(like.Average(other => other.dressed[i] - other.born[i])))),
            ]
        ) { }

    private Fighter(string id, int level, int[] values)
    {
        (this.id, currentLevel) = (id, level);
        // All three share one array, so such a fighter has the same values with and without
        // equipment, and counts as having gained nothing when others are modelled on him.
        born = bare = dressed = values;
    }

    public string id { get; }
    public string? skinOfHero { get; }
    public int currentLevel { get; }

    public Fighter With(int value, int more)
    {
        // The copy matters, because the array may be shared with other fighters.
        int[] values = [.. dressed];
        values[value] += more;
        return new(id, currentLevel, values);
    }

    /// <summary>
    /// Passes the array on without a copy, which works only as long as no method writes to it after
    /// construction.
    /// </summary>
    public Fighter WithLevels(int more) => new(id, currentLevel + more, dressed);

    public Fighter Stronger(double vitality, double might)
    {
        int[] values = [.. dressed];
        // Never falls below 1, however small the factor: 3 * 0.1 rounds to 0 and becomes 1.
        values[Vitality] = Math.Max(1, (int)Math.Round(values[Vitality] * vitality));
        values[Might] = Math.Max(1, (int)Math.Round(values[Might] * might));
        return new(id, currentLevel, values);
    }

    public int GetVitality(bool applyInventories) => Get(Vitality, applyInventories);

    public int GetMight(bool applyInventories) => Get(Might, applyInventories);

    public int GetRegeneration(bool applyInventories) => Get(Regeneration, applyInventories);

    public int GetIntelligence(bool applyInventories) => Get(Intelligence, applyInventories);

    public int GetLuck(bool applyInventories) => Get(Luck, applyInventories);

    public int GetDexterity(bool applyInventories) => Get(Dexterity, applyInventories);

    public int GetInputDamageBonus(bool applyInventory) => Get(Armor, applyInventory);

    public int GetCloseAttackDamageBonus(bool applyInventory) => Get(7, applyInventory);

    public int GetDistantAttackDamageBonus(bool applyInventory) => Get(8, applyInventory);

    public int GetHealingSpellPowerBonus(bool applyInventory) => Get(9, applyInventory);

    private int Get(int value, bool withThings) => (withThings ? dressed : bare)[value];

    /// <summary>
    /// The record has no armor or bonuses, so these four start at zero and whatever a hero has of
    /// them counts wholly as gained.
    /// </summary>
    private static int[] Values(HeroPropertiesSrc hero) =>
        [hero.vitality, hero.might, hero.regeneration, hero.intelligence, hero.luck, hero.dexterity, 0, 0, 0, 0];

    private static int[] Values(IHero hero, bool withThings) =>
        [
            hero.GetVitality(withThings),
            hero.GetMight(withThings),
            hero.GetRegeneration(withThings),
            hero.GetIntelligence(withThings),
            hero.GetLuck(withThings),
            hero.GetDexterity(withThings),
            hero.GetInputDamageBonus(withThings),
            hero.GetCloseAttackDamageBonus(withThings),
            hero.GetDistantAttackDamageBonus(withThings),
            hero.GetHealingSpellPowerBonus(withThings),
        ];
}
