using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Operations;
using Viruzurive.Battle.Rules.Saves;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Lifetime;

namespace Viruzurive.Battle.Rules.Buffs;

/// <summary>The lasting form of an operation on a unit. Buffs never merge: each cast leaves its own.</summary>
public sealed class Buff : ObjectUnderProfiler
{
    /// <summary>The unit that cast the spell. None on a copy of the match once that unit has died.</summary>
    public Unit? caster;
    public Unit? target;
    public Spell spell = null!;
    public int operationIndex;

    /// <summary>The effect and the value of the buff's last tick, for showing it.</summary>
    public FxEffectType effect;
    public int value;

    /// <summary>How many more turns of its target the buff lasts.</summary>
    public int targetRound;

    /// <summary>How many more turn changes of the battle the buff lasts.</summary>
    public int targetTurn;

    /// <summary>Whether the buff was made while looking ahead: its ticks are then not reported.</summary>
    public bool isInstant;

    /// <summary>The round of the target's team in which a cell gave this buff; -1 for a buff from a spell.</summary>
    public int roundOfCreation = -1;

    public Operation operation => spell.operations[operationIndex];

    public Buff Clone() => new Buff().CloneFrom(this);

    public Buff CloneFrom(Buff from)
    {
        caster = from.caster;
        target = from.target;
        spell = from.spell;
        operationIndex = from.operationIndex;
        effect = from.effect;
        (value, targetRound, targetTurn, roundOfCreation) = (from.value, from.targetRound, from.targetTurn, from.roundOfCreation);
        isInstant = true;
        return this;
    }

    public BuffSave IngameSave() =>
        new()
        {
            caster = caster?.slotId ?? "",
            target = target?.slotId ?? "",
            spell = spell.id,
            operationIndex = operationIndex,
            effect = effect,
            value = value,
            targetRound = targetRound,
            targetTurn = targetTurn,
            isInstant = isInstant,
            roundOfCreation = roundOfCreation + 1,
        };
}
