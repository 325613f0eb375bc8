namespace Viruzurive.Battle.Rules.Units;

/// <summary>The points from which a unit's battle values are worked out. From vitality to dexterity these are attribute points.</summary>
public struct UnitRpgParam
{
    /// <summary>The maximum health that the unit has on top of what vitality gives.</summary>
    public int additionalHp;
    public int vitality;
    public int might;
    public int regeneration;
    public int intelligence;
    public int luck;
    public int dexterity;
    public int speed;

    /// <summary>The health with which the unit enters the battle.</summary>
    public int hitpoints;
    public int inputDamageBonus;
    public int closeAttackDamageBonus;
    public int distantAttackDamageBonus;
    public int healingSpellPowerBonus;
    public int inputHealingBonusFixed;
    public int inputHealingBonusPercent;
    public int kindredChance;
}
