using System.Collections;
using Viruzurive.Battle.Ai.PathFinder;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Ai.Nodes;

/// <summary>Goes where all enemies are about equally far, as close to them as that allows.</summary>
public sealed class MoveTowardsEnemies : MoveNode
{
    /// <summary>The largest difference from the mean, as a share of the distance.</summary>
    private const float WidestSpread = .5f;
    private const float AboutAsClose = .5f;

    protected override IEnumerator Choose(AiContext context, AiDebugNode debugNode, Action<List<IntVector2>> choose)
    {
        LogicPathFinder finder = new(modeDeep: true);
        yield return finder.Start(context).InSlices();

        float best = float.MaxValue;
        List<IntVector2>? chosen = null;
        int chosenIndex = 0;
        foreach (LogicPathFinderNode walk in finder.nodes)
        {
            List<IntVector2> path = walk.path;
            for (int i = 1; i < path.Count; i++)
            {
                if (MeanDistance(path[i], context.caster.team.opposite.aliveUnits) is not { } mean)
                    continue;
                // Of cells that are about equally close to the enemies, the last is taken. Each is compared with the closest so far, not
                // with the one taken so far.
                if (mean >= best && (Math.Abs(mean - best) >= AboutAsClose || chosen is null))
                    continue;
                best = Math.Min(best, mean);
                (chosen, chosenIndex) = (path, i);
            }
        }
        if (chosen is not null)
            choose(chosen[..(chosenIndex + 1)]);
    }

    /// <returns>The mean distance to the enemies; none where some are much closer than others.</returns>
    private static float? MeanDistance(IntVector2 pos, UnitSequence enemies)
    {
        (float sum, int count) = (0, 0);
        foreach (Unit enemy in enemies)
            (sum, count) = (sum + (enemy.pos - pos).Magnitude, count + 1);
        if (count == 0)
            return null;
        float mean = sum / count;
        foreach (Unit enemy in enemies)
        {
            float distance = (enemy.pos - pos).Magnitude;
            if (Math.Abs(distance - mean) / distance >= WidestSpread)
                return null;
        }
        return mean;
    }
}
