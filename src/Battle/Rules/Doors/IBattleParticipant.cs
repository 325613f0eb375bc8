/*
 * Exposes the hero behind a unit to the battle as getters only: identity, skin, level, attributes
 * and bonuses, where each number's getter takes a flag for whether inventory counts.
 */
namespace Viruzurive.Battle.Rules.Doors;

/// <summary>The player's hero behind a unit, as far as a battle reads it.</summary>
public interface IBattleParticipant
{
    string id { get; }
    /// <summary>
    /// May be null, so readers must handle a hero without a skin.
    /// </summary>
    string? skinOfHero { get; }
    int currentLevel { get; }

    int GetVitality(bool applyInventories);
    int GetMight(bool applyInventories);
    int GetRegeneration(bool applyInventories);
    int GetIntelligence(bool applyInventories);
    int GetLuck(bool applyInventories);
    int GetDexterity(bool applyInventories);

    int GetInputDamageBonus(bool applyInventory);
    int GetCloseAttackDamageBonus(bool applyInventory);
    int GetDistantAttackDamageBonus(bool applyInventory);
    int GetHealingSpellPowerBonus(bool applyInventory);
}
