/*
 * Flattens a unit into values, lists and nested messages under fixed field numbers. TeamSave holds
 * these for its living and dead units, and SpellBookSave for the book's unit. The lists have no
 * setters: code that fills a save adds to them, and so does reading.
 */
using ProtoBuf;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Rules.Saves;

[ProtoContract]
public sealed class UnitSave
{
    [ProtoMember(1)]
    public List<StatSave> stat { get; } = [];

    [ProtoMember(2)]
    public bool paramsInitialized { get; set; }

    [ProtoMember(3)]
    public int inputDamageBonus { get; set; }

    [ProtoMember(4)]
    public int closeAttackDamageBonus { get; set; }

    [ProtoMember(5)]
    public int distantAttackDamageBonus { get; set; }

    [ProtoMember(6)]
    public int healingSpellPowerBonus { get; set; }

    [ProtoMember(7)]
    public int inputHealingBonusFixed { get; set; }

    [ProtoMember(8)]
    public int inputHealingBonusPercent { get; set; }

    /// <summary>
    /// Null when the message has no upgrade, so readers must check it.
    /// </summary>
    [ProtoMember(9)]
    public UnitUpgradeSave? upgrade { get; set; }

    [ProtoMember(10)]
    public List<BuffSave> buffs { get; } = [];

    [ProtoMember(11)]
    public List<string> usedSpells { get; } = [];

    /// <summary>
    /// Has to survive loading, since BattleSteps.EndMove refills move points only while a unit's
    /// flag is unset.
    /// </summary>
    [ProtoMember(12)]
    public bool luckRefilled { get; set; }

    [ProtoMember(13)]
    public int index { get; set; }

    [ProtoMember(14)]
    public int id { get; set; }

    /// <summary>
    /// ContextSave refers to the active unit and the dead ones by slot id, and loading looks them
    /// up by it.
    /// </summary>
    [ProtoMember(15)]
    public string slotId { get; set; } = "";

    [ProtoMember(16)]
    public IntVector2 pos { get; set; }

    [ProtoMember(17)]
    public IntVector2 dir { get; set; }

    [ProtoMember(18)]
    public bool lockDirection { get; set; }

    [ProtoMember(19)]
    public int level { get; set; }

    [ProtoMember(20)]
    public int kindredBaseModifier { get; set; }

    [ProtoMember(21)]
    public int lastKindredModifier { get; set; }

    [ProtoMember(22)]
    public int lastEvadeModifier { get; set; }

    [ProtoMember(23)]
    public int lastCritModifier { get; set; }

    [ProtoMember(24)]
    public int lastRefillModifier { get; set; }

    [ProtoMember(25)]
    public bool grave { get; set; }
}
