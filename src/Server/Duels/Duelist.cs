using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Player.Heroes;

namespace Viruzurive.Server.Duels;

/// <summary>
/// A hero with the values that he brings to a duel, which never change: vitality, might, regeneration, intelligence, luck, dexterity,
/// armour, close and distant attack, healing.
/// </summary>
/// <param name="skinOfHero">For a skin, the hero that it belongs to; empty for a hero.</param>
/// <param name="bare">The hero's values without his equipment.</param>
public sealed record Duelist(string id, string? skinOfHero, int currentLevel, int[] bare, int[] worn) : IBattleParticipant
{
    public const int ValuesTotal = 10;

    public static Duelist Of(IHero hero)
    {
        int[] bare = Values(hero, false),
            dressed = Values(hero, true);
        return new(hero.id, hero.skinOfHero, hero.currentLevel, bare, [.. dressed.Zip(bare, static (with, without) => with - without)]);
    }

    public int GetVitality(bool applyInventories) => Get(0, applyInventories);

    public int GetMight(bool applyInventories) => Get(1, applyInventories);

    public int GetRegeneration(bool applyInventories) => Get(2, applyInventories);

    public int GetIntelligence(bool applyInventories) => Get(3, applyInventories);

    public int GetLuck(bool applyInventories) => Get(4, applyInventories);

    public int GetDexterity(bool applyInventories) => Get(5, applyInventories);

    public int GetInputDamageBonus(bool applyInventory) => Get(6, applyInventory);

    public int GetCloseAttackDamageBonus(bool applyInventory) => Get(7, applyInventory);

    public int GetDistantAttackDamageBonus(bool applyInventory) => Get(8, applyInventory);

    public int GetHealingSpellPowerBonus(bool applyInventory) => Get(9, applyInventory);

    private int Get(int value, bool withThings) => withThings ? bare[value] + worn[value] : bare[value];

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
