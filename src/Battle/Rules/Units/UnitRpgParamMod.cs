namespace Viruzurive.Battle.Rules.Units;

/// <summary>One bonus to one value of a unit, and who grants it.</summary>
public readonly record struct UnitRpgParamMod(
    int modOwnerId,
    UnitRpgParamMod.Name stat,
    int value,
    UnitRpgParamMod.Operation operation,
    int distance
)
{
    public enum Name
    {
        None = 0,
        MaxHp = 1,
        Vitality = 2,
        Might = 3,
        Luck = 4,
        Regeneration = 5,
        Intelligence = 6,
        Dexterity = 7,
        KindredChance = 8,
        inputDamageBonus = 9,
        closeAttackDamageBonus = 10,
        distantAttackDamageBonus = 11,
        healingSpellPowerBonus = 12,
        inputHealingBonusFixed = 13,
        inputHealingBonusPercent = 14,
    }

    public enum Operation
    {
        Fixed = 0,

        /// <summary>The bonus is a percentage of the value as it is when the bonus is applied.</summary>
        Percent = 1,
    }
}
