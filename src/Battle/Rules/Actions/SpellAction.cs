using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Lifetime;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Rules.Actions;

/// <summary>One cast of a spell with everything that came of it.</summary>
public sealed class SpellAction(Unit caster, Spell spell, GroundCell? inputCell) : ObjectUnderProfiler
{
    /// <summary>Whether the caster paid nothing for the spell, thanks to its kindred.</summary>
    public bool kindredWISE { get; set; }

    /// <summary>Whether the caster may cast the spell again, thanks to its kindred.</summary>
    public bool kindredFEAT { get; set; }

    /// <summary>Whether the spell was repeated at once, as <see cref="subaction"/>.</summary>
    public bool kindredNOMADS { get; set; }

    /// <summary>Whether the spell healed its caster.</summary>
    public bool kindredDAMNED { get; set; }
    public int kindredDAMNEDEffect { get; set; }

    /// <summary>Whether somebody struck back at the caster.</summary>
    public bool kindredCHAMPIONS { get; set; }
    public List<KindredCHAMPIONSEffect> kindredCHAMPIONSEffects { get; } = [];
    public Unit caster { get; } = caster;
    public Spell spell { get; } = spell;
    public GroundCell? inputCell { get; } = inputCell;

    /// <summary>
    /// The unit that stood on the chosen cell when the spell was cast. By the time the cast is shown, it may stand elsewhere.
    /// </summary>
    public Unit? target { get; private init; } = inputCell?.unit;

    /// <summary>Whether the cast was a critical strike.</summary>
    public bool casterLuck { get; set; }

    /// <summary>Whether the target evaded the spell.</summary>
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
