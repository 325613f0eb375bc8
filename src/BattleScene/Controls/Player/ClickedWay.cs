using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.BattleScene.Controls.Player;

/// <summary>
/// The way that a click on a cell farther away means: one of the shortest, over the tokens that the unit can use best. It never leads over
/// what hurts. Whoever wants another way draws it.
/// </summary>
public static class ClickedWay
{
    private sealed record Step(GroundCell cell, int worth, Step? before);

    /// <returns>The cells of the way without the unit's own; empty when the cell can't be reached in this turn.</returns>
    public static List<GroundCell> Find(Unit unit, GroundCell to)
    {
        if (unit.cell is not { } from || !to.IsUnitPassable())
            return [];
        HashSet<GroundCell> passed = [from];
        Dictionary<GroundCell, Step> reached = new() { [from] = new(from, 0, null) };
        for (int steps = 0; steps < unit.move && reached.Count > 0 && !reached.ContainsKey(to); steps++)
        {
            Dictionary<GroundCell, Step> next = [];
            foreach (Step last in reached.Values)
            foreach (IntVector2 pos in last.cell.pos.GetNeighbours())
            {
                if (
                    from.ground.GetCell(pos) is not { } cell
                    || passed.Contains(cell)
                    || !cell.IsUnitPassable()
                    || cell != to && Hurts(cell)
                )
                    continue;
                Step step = new(cell, last.worth + Count(unit, cell), last);
                if (!next.TryGetValue(cell, out Step? other) || other.worth < step.worth)
                    next[cell] = step;
            }
            passed.UnionWith(next.Keys);
            reached = next;
        }
        List<GroundCell> way = [];
        for (Step? step = reached.GetValueOrDefault(to); step?.before is not null; step = step.before)
            way.Add(step.cell);
        way.Reverse();
        return way;
    }

    private static bool Hurts(GroundCell cell) =>
        cell.GetCellType() == GroundCellType.DamageCell || cell.landscapeObject is { penalty: not 0 };

    private static int Count(Unit unit, GroundCell cell) => cell.token?.tokenProperties.resources.Sum(entry => Count(unit, entry)) ?? 0;

    private static int Count(Unit unit, TokenEntry entry)
    {
        return entry.GetStat() switch
        {
            Stat.Fire => Lacking(unit.fire, spell => spell.fire(unit)),
            Stat.Air => Lacking(unit.air, spell => spell.air(unit)),
            Stat.Earth => Lacking(unit.earth, spell => spell.earth(unit)),
            Stat.Water => Lacking(unit.water, spell => spell.water(unit)),
            _ => entry.power, // health and steps are always welcome
        };

        int Lacking(int has, Func<Spell, int> price) => Math.Max(unit.spells.Select(price).DefaultIfEmpty().Max() - has, 0);
    }
}
