/*
 * Checks one map, first as it was read and then as a built field. Run stops early when size and
 * cells don't fit together; otherwise it compares names with the content and lets CheckGround
 * build a Ground in a Match made only for this. Spawns, ways, zones and drawing orders are judged
 * on that Ground. The findings gather in one list that belongs to the instance, so each map needs
 * its own instance and a single call of Run.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Inputs;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Common.Chance;
using Viruzurive.Common.Content;
using Viruzurive.Common.Json;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Rules.Checks;

/// <summary>
/// Finds what makes a map unplayable: names of things that don't exist, cells that nobody reaches, places where nobody can stand.
/// </summary>
internal sealed class MapCheck(string file, GroundJson map, BattleContent content)
{
    private const int LargestTeam = 6;

    /// <summary>
    /// The greatest height of a passable cell. Taps don't know heights, so such a cell must lie nearly where it seems to.
    /// </summary>
    private const int HighestPassable = 60;
    private const int CameraPoints = 4;

    // The drawing orders of the ground must stay below those of the units.
    private const int OrdersForGround = 10;
    private const int OrdersForPassable = 4;
    private const int OrdersInAll = 9900;

    private readonly List<ContentFault> faults = [];

    public List<ContentFault> Run()
    {
        // This must come before the cell count: a size of 0 by 0 with an empty list of cells would
        // pass that comparison.
        if (map.size.x < 1 || map.size.y < 1)
            return Fault("size", "a field needs at least one cell");
        // A missing list counts as 0 cells. A size of 8 by 5 asks for 40, so with 39 the run ends
        // here, before anything is built from the cells.
        if (map.cells?.Count != map.size.x * map.size.y)
            return Fault("cells", $"there are {map.cells?.Count ?? 0}, but the size asks for {map.size.x * map.size.y}");
        map.Validate();
        if (map.cameraBounding?.Length != CameraPoints)
            Fault("cameraBounding", "four points are needed");
        if (map.startTeam is not (null or "" or "player" or "enemy"))
            Fault("startTeam", $"'{map.startTeam}' is neither player nor enemy nor empty");
        CheckNames(map.objectsNames, "objectsNames", id => content.objects.Any(thing => thing.id == id));
        CheckNames(map.tokenNames, "tokenNames", id => content.tokens.Any(token => token.id == id));
        CheckTeam(map.playerUnits, "playerUnits");
        CheckTeam(map.enemyUnits, "enemyUnits");
        CheckTokens();
        CheckGround();
        return faults;
    }

    private void CheckNames(OrderedDictionary<int, string>? table, string path, Func<string, bool> isKnown)
    {
        // A missing table and an empty id both pass.
        foreach ((int key, string id) in table ?? [])
            if (id.Length > 0 && !isKnown(id))
                Fault($"{path}.{key}", $"there is no '{id}'");
    }

    private void CheckTeam(List<string>? team, string path)
    {
        // Without a team the comparison with a null Count is false, so the loop doesn't start. An
        // empty name isn't excused here, as it is in CheckNames.
        for (int i = 0; i < team?.Count; i++)
            if (!content.heroes.Any(hero => hero.id == team[i]))
                Fault($"{path}[{i}]", $"there is no hero '{team[i]}'");
    }

    private void CheckTokens()
    {
        // A missing list is treated as an empty one, which then fails both questions at the end of
        // the method.
        List<TokenData> kinds = map.genTokenData ?? [];
        for (int i = 0; i < kinds.Count; i++)
        {
            if (content.tokens.All(token => token.id != kinds[i].id))
                Fault($"genTokenData[{i}].id", $"there is no token '{kinds[i].id}'");
            if (kinds[i].generate && kinds[i].startingWeight <= 0)
                Fault($"genTokenData[{i}].startingWeight", "a weight of 0 leaves the whole field empty: clear 'generate' instead");
        }
        if (!kinds.Exists(kind => kind.generate))
            Fault("genTokenData", "no token is laid at the start, so nobody can move");
        if (!kinds.Exists(kind => kind is { refill: true, refillProbability: > 0 }))
            Fault("genTokenData", "no token fills empty cells, so walked ways stay closed");
    }

    private void CheckGround()
    {
        Match match = new(new(), new RandomGenerator(0));
        try
        {
            match.CreateGround(map, file);
        }
        catch (ContentException dead)
        {
            // The full stop is cut off because BattleContentCheck.Run adds one to each reason.
            Fault("cells", dead.Message.TrimEnd('.'));
            return;
        }
        Ground ground = match.ground;
        // CheckReach must ask the same IsPassable(true), since it compares its own count with the
        // length of this array.
        GroundCell[] passable = [.. ground.cells.Where(cell => cell.IsPassable(true))];
        // CheckReach starts from the first passable cell, so a field without one must end here.
        if (passable.Length == 0)
        {
            Fault("cells", "nobody can stand anywhere");
            return;
        }
        CheckSpawns(ground);
        CheckReach(ground, passable);
        CheckZones(ground);
        foreach (GroundCell cell in passable)
            if (Math.Abs(cell.heightModifier) > HighestPassable)
                Fault($"cells({cell.pos.ToShortString()}).h", $"units stand here, so at most {HighestPassable} up or down");
        // With 600 entries in the two ground queues and 900 passable cells it is 10 * 600 + 4 *
        // 900 = 9600, which fits. With 1000 passable cells it is 10000, which doesn't.
        int orders =
            OrdersForGround * (ground.sorter!.drawingQueueGround.Count + ground.sorter.drawingQueueGroundTop.Count)
            + OrdersForPassable * passable.Length;
        if (orders >= OrdersInAll)
            Fault("size", $"drawing takes {orders} orders, and there are fewer than {OrdersInAll}");
    }

    private void CheckSpawns(Ground ground)
    {
        foreach (string side in (ReadOnlySpan<string>)["SPAWN_PLAYER", "SPAWN_ENEMY"])
            for (int place = 1; place <= LargestTeam; place++)
            {
                string id = side + place;
                if (ground.GetSpawnById(id, out _) is null)
                    Fault($"spawn.{id}", "this place is missing, or nobody can stand there");
            }
        foreach (string key in ground.spawn.Keys)
            if (key[^1] is < '1' or > '4')
                Fault($"spawn.{key}", "the last sign is the facing, from 1 to 4");
    }

    private void CheckReach(Ground ground, GroundCell[] passable)
    {
        // Floods the field from the first passable cell. Add is false for a cell already seen, so
        // each one is queued only once and the loop ends.
        HashSet<GroundCell> reached = [passable[0]];
        Queue<GroundCell> open = new(reached);
        while (open.TryDequeue(out GroundCell? cell))
            foreach (IntVector2 pos in cell.pos.GetNeighbours())
                if (ground.GetCell(pos) is { } next && next.IsPassable(true) && reached.Add(next))
                    open.Enqueue(next);
        if (reached.Count == passable.Length)
            return;
        // One fault stands for all the cells that are cut off. If the first passable cell is
        // itself on a small island, the cell named here lies on the mainland.
        GroundCell cut = passable.First(cell => !reached.Contains(cell));
        Fault($"cells({cut.pos.ToShortString()})", $"no way leads here from ({passable[0].pos.ToShortString()})");
    }

    /// <summary>Finds maps without any square that can be walked on throughout. Zone spells need one, and would be useless there.</summary>
    private void CheckZones(Ground ground)
    {
        InputRuleFactory rules = new();
        // Spells with the same input share a rule, so it is tried once and the fault names the
        // first of them. An input that isn't a Zone is passed over; unknown names are reported by
        // SpellCheck.
        foreach (IGrouping<string, SpellSrc> spells in content.spells.GroupBy(spell => spell.input))
            if (rules.Find(spells.Key) is Zone zone && !ground.cells.Any(cell => zone.AllCellsInZoneArePassable(ground, cell.pos)))
                Fault("cells", $"a {spells.Key} fits nowhere, so {spells.First().id} can't be cast here");
    }

    /// <summary>
    /// Returns the list so that Run can note a fault and leave in one statement.
    /// </summary>
    private List<ContentFault> Fault(string path, string reason)
    {
        faults.Add(new(file, path, reason));
        return faults;
    }
}
