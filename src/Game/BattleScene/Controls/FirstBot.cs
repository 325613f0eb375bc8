/*
 * Casts what it can, walks towards the nearest enemy, then casts again, since the walk may have
 * brought new targets into reach. Play yields each part to the caller's routine, and no further
 * part begins once the battle has a winner. As a scheme it is its own single node.
 */
using System.Collections;
using Viruzurive.Battle.Ai;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Engine.Routines;

namespace Viruzurive.Game.BattleScene.Controls;

/// <summary>Strikes whom it can, else goes to the nearest enemy.</summary>
internal sealed class FirstBot : IAiNode, IAiSchemes
{
    /// <summary>
    /// An empty id means no scheme; any other gets this same object, whatever the variant.
    /// </summary>
    public IAiNode? CreateScheme(string id, string variant) => id.Length == 0 ? null : this;

    public static IEnumerator Play(SceneManager scene, Unit unit)
    {
        yield return Cast(scene, unit);
        List<IntVector2> way = WayToEnemy(unit);
        // The way begins with the unit's own cell, so a count of 1 means there is nowhere to go.
        if (way.Count > 1 && scene.context.winner is null) yield return scene.steps.Walk(unit, way);
        yield return Cast(scene, unit);
    }

    private static IEnumerator Cast(SceneManager scene, Unit unit)
    {
        foreach (Spell spell in unit.spellsForUse)
        {
            // Asked before each spell, because the one before may have killed the caster or
            // decided the battle.
            if (unit.dead || scene.context.winner is not null) yield break;
            if (!unit.CanUseSpell(spell) || unit.IsSpellUsed(spell) || !spell.HasTargets(unit)) continue;
            // The first target listed is taken; with none, the spell is passed over.
            if (spell.GetTargets(unit) is not [GroundCell target, ..]) continue;
            yield return scene.steps.Cast(unit, spell, spell.inputRule.needTargetSelection ? target : null);
            yield return Wait.Seconds(.4f);
        }
    }

    /// <summary>
    /// Goes step by step to the open neighbour with the least squared distance to any enemy,
    /// without looking further ahead. With an enemy at (5, 0), the cell (1, 0) scores 16 and beats
    /// (0, 1) with 26. Cells already on the way are barred, so it cannot turn back.
    /// </summary>
    private static List<IntVector2> WayToEnemy(Unit unit)
    {
        Ground ground = unit.team.match.ground;
        List<IntVector2> way = [unit.pos];
        if (!unit.team.opposite.aliveUnits.Any()) return way;
        for (int step = 0; step < unit.move; step++)
        {
            IntVector2[] open = [.. way[^1].GetNeighbours().Where(next => ground.IsUnitPassable(next) && !way.Contains(next))];
            if (open.Length == 0) break;
            way.Add(open.MinBy(next => unit.team.opposite.aliveUnits.Min(enemy => (enemy.pos - next).SqrMagnitude)));
        }
        return way;
    }
}
