using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Lifetime;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Rules.Actions;

/// <summary>One cast of a spell with everything that came of it.</summary>
public sealed class SpellAction(Unit caster, Spell spell, GroundCell? inputCell) : ObjectUnderProfiler
{
    /// <summary>The caster paid nothing.</summary>
    public bool kindredWISE { get; set; }

    /// <summary>The caster may cast the spell again.</summary>
    public bool kindredFEAT { get; set; }

    /// <summary>The spell was repeated at once, as <see cref="subaction"/>.</summary>
    public bool kindredNOMADS { get; set; }

    /// <summary>The spell healed its caster.</summary>
    public bool kindredDAMNED { get; set; }
    public int kindredDAMNEDEffect { get; set; }

    /// <summary>Somebody struck back.</summary>
    public bool kindredCHAMPIONS { get; set; }
    public List<KindredCHAMPIONSEffect> kindredCHAMPIONSEffects { get; } = [];
    public Unit caster { get; } = caster;
    public Spell spell { get; } = spell;
    public GroundCell? inputCell { get; } = inputCell;

    /// <summary>Whoever stood on the chosen cell. By the time at which the cast is seen it may stand elsewhere.</summary>
    public Unit? target { get; private init; } = inputCell?.unit;

    /// <summary>A critical strike.</summary>
    public bool casterLuck { get; set; }

    /// <summary>The target evaded.</summary>
    public bool targetLuck { get; set; }
    public IntVector2 casterDir { get; set; }
    public List<SpellOperationBlock> operationBlocks { get; } = [];
    public IReadOnlyList<GroundCell> bulletTargets { get; set; } = [];

    /// <summary>
    /// The cells that the main operation hits, found once for each cast: the caster turns to them, the camera shows them, and a random
    /// spell hits only them.
    /// </summary>
    public IReadOnlyList<GroundCell> mainTargets { get; } = spell.main.targetRule.Get(caster, inputCell, spell.main, spell);
    public SpellAction? subaction { get; private set; }

    public SpellAction Subaction() =>
        subaction = new(caster, spell, inputCell)
        {
            target = target,
            casterLuck = casterLuck,
            targetLuck = targetLuck,
        };
}
