using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Game.Metagame.Heroes;

namespace Viruzurive.Bench.Campaign;

/// <summary>A hero as he was at one moment, with what he wore.</summary>
internal sealed class Fighter(IHero hero) : IBattleParticipant
{
    private readonly int[] bare = Values(hero, false), dressed = Values(hero, true);

    public string id { get; } = hero.id;
    public string? skinOfHero { get; } = hero.skinOfHero;
    public int currentLevel { get; } = hero.currentLevel;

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

    private int Get(int value, bool withThings) => (withThings ? dressed : bare)[value];

    private static int[] Values(IHero hero, bool withThings) =>
    [
        hero.GetVitality(withThings), hero.GetMight(withThings), hero.GetRegeneration(withThings), hero.GetIntelligence(withThings), hero.GetLuck(withThings), hero.GetDexterity(withThings),
        hero.GetInputDamageBonus(withThings), hero.GetCloseAttackDamageBonus(withThings), hero.GetDistantAttackDamageBonus(withThings), hero.GetHealingSpellPowerBonus(withThings),
    ];
}
