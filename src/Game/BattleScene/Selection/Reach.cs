/*
 * Spreads outwards from the unit's cell, one step at a time, until its moves are used up.
 */
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Game.BattleScene.Selection;

/// <summary>The cells to which a unit can walk in its turn.</summary>
internal static class Reach
{
    public static HashSet<IntVector2> Of(Unit unit)
    {
        Ground ground = unit.team.match.ground;
        // The unit's own cell belongs to the result.
        HashSet<IntVector2> reached = [unit.pos];
        Queue<(IntVector2 Pos, int Left)> open = new([(unit.pos, unit.move)]);
        while (open.TryDequeue(out (IntVector2 Pos, int Left) at))
        {
            if (at.Left < 1) continue;
            // Nearer cells leave the queue first, so a cell is first met with the most steps left
            // and need not be visited again. With a move of 2, neighbours enter with 1 left and
            // theirs with 0, which spread no further.
            foreach (IntVector2 next in at.Pos.GetNeighbours())
                if (ground.IsUnitPassable(next) && reached.Add(next)) open.Enqueue((next, at.Left - 1));
        }
        return reached;
    }
}
