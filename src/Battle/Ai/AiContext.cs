using Viruzurive.Battle.Rules.Casting;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Chance;
using Viruzurive.Common.Lifetime;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Ai;

/// <summary>The situation in which a unit decides: its turn as a whole, or one thing that it could do.</summary>
public sealed class AiContext : ObjectUnderProfiler, IReleasable
{
    private Match? resultScene;
    private CastOutcome? outcome;

    public required Unit caster { get; init; }

    /// <summary>The spell that would be cast; none for a walk, and for the turn as a whole.</summary>
    public Spell? spell { get; init; }
    public GroundCell? target { get; init; }

    /// <summary>All ways that the unit has taken in this turn. None for something that it only could do.</summary>
    public List<IReadOnlyList<IntVector2>>? used { get; init; }

    /// <summary>Notes of the filters, for developers who look into a decision.</summary>
    public string log { get; set; } = "";

    public RandomGenerator randomGenerator => caster.team.match.randomGenerator;

    /// <summary>The effect that the cast would have. It is tried once, on a copy of the match that is given back at once.</summary>
    public CastOutcome GetOutcome()
    {
        if (outcome is not null)
            return outcome;
        Match scene = caster.team.match.Clone(deep: false);
        if (spell is not null && scene.GetUnitById(caster) is { } copy)
            GameProcessor.CastSpell(copy, target is null ? null : scene.ground.GetCell(target.pos), spell);
        outcome = CastOutcome.Of(caster, scene);
        scene.Release();
        return outcome;
    }

    /// <summary>The same decision in a copy of the match, in which it can be tried out.</summary>
    public AiContext Clone()
    {
        Match scene = caster.team.match.Clone(deep: false);
        return new()
        {
            used = used,
            resultScene = scene,
            caster = scene.GetUnitById(caster) ?? throw new InvalidOperationException($"{caster} has left the match and decides nothing."),
            spell = spell,
            target = target is null ? null : scene.ground.GetCell(target.pos),
        };
    }

    /// <summary>Whether the unit has gone this way in this turn, forwards or backwards.</summary>
    public bool ContainsPath(IReadOnlyList<IntVector2> path)
    {
        foreach (IReadOnlyList<IntVector2> walked in used ?? [])
            if (walked.Count == path.Count && walked.Count > 0 && (walked.SequenceEqual(path) || walked.Reverse().SequenceEqual(path)))
                return true;
        return false;
    }

    public void RegisterPaht(IReadOnlyList<IntVector2> path) => used?.Add(path);

    public void Release()
    {
        resultScene?.Release();
        resultScene = null;
    }
}
