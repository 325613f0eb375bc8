using System.Collections;
using Viruzurive.Battle.Rules.Casting;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Lifetime;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Ai;

/// <summary>
/// Carries out what nodes have decided, and paces them. This class only applies the rules; the screen has a class of its own, which shows
/// the same battle.
/// </summary>
public class AiService : ObjectUnderProfiler
{
    private const float ShortestDelay = .5f;
    private const float LongestDelay = 2;

    public Context Context { get; private set; } = null!;

    /// <summary>Whether nodes explain themselves in the <see cref="AiLogInfo"/>.</summary>
    public virtual bool LogsEnabled => false;

    public AiService InitWithContext(Context context)
    {
        Context = context;
        return this;
    }

    /// <summary>Lets one frame pass.</summary>
    public virtual IEnumerator DummyYield()
    {
        yield return null;
    }

    /// <summary>Waits, so that the unit seems to think.</summary>
    /// <param name="correction">The seconds that have passed already.</param>
    public virtual IEnumerator MakeDelay(float correction)
    {
        float seconds = Context.match.randomGenerator.Get(ShortestDelay, LongestDelay) - correction;
        if (seconds > 0)
            yield return Wait(seconds);
    }

    /// <param name="cell">The cell at which the spell is aimed; none for a spell that asks for no choice.</param>
    public virtual IEnumerator ShowSpell(Spell spell, GroundCell? cell, float delay, Unit caster)
    {
        CastStep.Take(Context, caster, spell, cell);
        yield break;
    }

    /// <param name="path">The cells of the way, beginning with the unit's own.</param>
    public virtual IEnumerator ShowMove(IReadOnlyList<IntVector2> path, Unit caster)
    {
        BattleSteps steps = new(Context);
        for (int i = 1; i < path.Count && caster.canMove && Context.match.ground.GetCell(path[i]) is { } cell; i++)
            steps.EnterCell(caster, cell);
        steps.EndMove(caster);
        yield break;
    }

    /// <summary>Keeps the way that followed from the chosen filter, for developers who look into a decision.</summary>
    public virtual void StoreDebugPath(AiDebugNode debugNode, IReadOnlyList<IntVector2> resultPath)
    {
        debugNode.AppendInfoText($"{resultPath.Count - 1} steps to {resultPath[^1]}");
        if (debugNode.filters.Find(filter => filter.selected) is { } selected)
            selected.cells = resultPath;
    }

    /// <summary>
    /// What a routine of the frame loop yields to wait. Here it yields nothing, since nobody watches a battle that only follows the rules.
    /// </summary>
    protected virtual object? Wait(float seconds) => null;
}
