/*
 * Mirrors UnitRpgParam as a message of numbered integers. Of copies a parameter set into this form
 * before writing, and ToParam builds a parameter set from it after reading. A new parameter needs
 * a property with an unused number and a line in both methods; if either line is missing, the
 * value silently falls back to its default after loading.
 */
using ProtoBuf;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Rules.Saves;

/// <summary>
/// The numbers, not the property names, identify the values in the bytes. Renaming a property keeps
/// old saves readable, while renumbering one would put their values into the wrong property.
/// </summary>
[ProtoContract]
public sealed class UnitRpgParamSave
{
    [ProtoMember(1)]
    public int additionalHp { get; set; }

    [ProtoMember(2)]
    public int vitality { get; set; }

    [ProtoMember(3)]
    public int might { get; set; }

    [ProtoMember(4)]
    public int regeneration { get; set; }

    [ProtoMember(5)]
    public int intelligence { get; set; }

    [ProtoMember(6)]
    public int luck { get; set; }

    [ProtoMember(7)]
    public int dexterity { get; set; }

    [ProtoMember(8)]
    public int speed { get; set; }

    [ProtoMember(9)]
    public int hitpoints { get; set; }

    [ProtoMember(10)]
    public int inputDamageBonus { get; set; }

    [ProtoMember(11)]
    public int closeAttackDamageBonus { get; set; }

    [ProtoMember(12)]
    public int distantAttackDamageBonus { get; set; }

    [ProtoMember(13)]
    public int healingSpellPowerBonus { get; set; }

    [ProtoMember(14)]
    public int inputHealingBonusFixed { get; set; }

    [ProtoMember(15)]
    public int inputHealingBonusPercent { get; set; }

    [ProtoMember(16)]
    public int kindredChance { get; set; }

    /// <summary>
    /// Copies value by value, so later changes to the parameters don't reach the save. With a
    /// vitality of 7, the save holds 7 and writes it as field 2.
    /// </summary>
    public static UnitRpgParamSave Of(in UnitRpgParam param) =>
        new()
        {
            additionalHp = param.additionalHp,
            vitality = param.vitality,
            might = param.might,
            regeneration = param.regeneration,
            intelligence = param.intelligence,
            luck = param.luck,
            dexterity = param.dexterity,
            speed = param.speed,
            hitpoints = param.hitpoints,
            inputDamageBonus = param.inputDamageBonus,
            closeAttackDamageBonus = param.closeAttackDamageBonus,
            distantAttackDamageBonus = param.distantAttackDamageBonus,
            healingSpellPowerBonus = param.healingSpellPowerBonus,
            inputHealingBonusFixed = param.inputHealingBonusFixed,
            inputHealingBonusPercent = param.inputHealingBonusPercent,
            kindredChance = param.kindredChance,
        };

    /// <summary>
    /// The inverse of Of: the 7 read from field 2 becomes the vitality of a new parameter set, and
    /// a field that the message lacked arrives as 0.
    /// </summary>
    public UnitRpgParam ToParam() =>
        new()
        {
            additionalHp = additionalHp,
            vitality = vitality,
            might = might,
            regeneration = regeneration,
            intelligence = intelligence,
            luck = luck,
            dexterity = dexterity,
            speed = speed,
            hitpoints = hitpoints,
            inputDamageBonus = inputDamageBonus,
            closeAttackDamageBonus = closeAttackDamageBonus,
            distantAttackDamageBonus = distantAttackDamageBonus,
            healingSpellPowerBonus = healingSpellPowerBonus,
            inputHealingBonusFixed = inputHealingBonusFixed,
            inputHealingBonusPercent = inputHealingBonusPercent,
            kindredChance = kindredChance,
        };
}
