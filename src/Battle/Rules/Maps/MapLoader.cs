using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Saves;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Chance;
using Viruzurive.Common.Lifetime;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Rules.Maps;

/// <summary>Makes a match out of a map and brings both sides to their places.</summary>
public sealed class MapLoader : ObjectUnderProfiler
{
    private const string PlayerSpawn = "SPAWN_PLAYER";
    private const string EnemySpawn = "SPAWN_ENEMY";

    public Match LoadMap(LevelConfig config, GroundJson map, MatchSave? save, RandomGenerator? randomGenerator = null)
    {
        Match match = CreateMatch(map, config.levelName, randomGenerator);
        match.SetRoundStartHpBonus(config.roundStartHpBonus);
        match.SetRoundsToLose(config.roundsToLose);
        if (!config.isEmpty)
            LoadUnits(match, config, save);
        return match;
    }

    /// <summary>
    /// Creates the match and makes it this thread's current one. The first team gets a spell book only when <see cref="CurrentBattle"/> has
    /// an injection.
    /// </summary>
    /// <param name="randomGenerator">The random generator to use, for a battle that must run like another one.</param>
    public Match CreateMatch(GroundJson map, string mapName, RandomGenerator? randomGenerator = null)
    {
        map.Validate();
        Match match = new(new(), randomGenerator ?? new RandomGenerator());
        CurrentBattle.SetMatch(match);
        match.CreateGround(map, mapName);
        if (CurrentBattle.hasInjection)
            match.team1.CreateSpellBookUnit();
        return match;
    }

    public void LoadUnits(Match match, LevelConfig config, MatchSave? save)
    {
        foreach (string id in config.player)
            LoadUnit(match, id, playerTeam: true, save);
        foreach (string id in config.enemy)
            LoadUnit(match, id, playerTeam: false, save);
        SetUpTeamsMaxUnits(match, save);
    }

    /// <returns>The unit; none without an id or without any room on the field.</returns>
    public Unit? LoadUnit(Match match, string unit, bool playerTeam, MatchSave? save)
    {
        if (unit.Length == 0)
            return null;
        Team team = playerTeam ? match.team1 : match.team2;
        int index = team.units.Count;
        bool isPlayers = CurrentBattle.injection.playerTeamNo == (playerTeam ? 1 : 2);
        string spawnId = $"{(isPlayers ? PlayerSpawn : EnemySpawn)}{index + 1}";
        GroundCell? cell = match.ground.GetSpawnById(spawnId, out IntVector2 dir) ?? GetRandomSpawnPos(match);
        IReadOnlyList<IntVector2> further = FindFurtherCells(unit, dir);
        if (cell is not null && !HasRoom(cell, further))
            cell = GetSpawnPosBeside(cell, match.ground, further);
        if (cell is null)
            return null;

        Unit created = team.CreateUnit(unit.ToUpperInvariant(), spawnId);
        created.index = index;
        if (save?.FindUnit(created.slotId) is { } saved)
            Restore(created, saved, match);
        else
        {
            created.SetDir(dir);
            created.SetPos(cell.pos);
        }
        if (created.hero.titan)
            created.ApplyTitanData(GameService.HeroManager);
        return created;
    }

    public GroundCell? GetRandomSpawnPos(Match match)
    {
        GroundCell[] free = [.. match.ground.cells.Where(cell => cell.IsPassable(true) && cell.unit is null)];
        return free.OrderBy(_ => match.randomGenerator.Get(0, int.MaxValue)).FirstOrDefault();
    }

    /// <summary>The first empty cell of the smallest square around a cell that has one.</summary>
    /// <param name="further">Further cells that must be empty too, as offsets from the cell that is sought.</param>
    public GroundCell? GetSpawnPosBeside(GroundCell spawnCell, Ground ground, IReadOnlyList<IntVector2>? further = null)
    {
        IntVector2 centre = spawnCell.pos;
        for (int r = 1; r < Math.Max(ground.size.x, ground.size.y); r++)
        for (int x = centre.x - r; x <= centre.x + r; x++)
        for (int y = centre.y - r; y <= centre.y + r; y++)
            if (ground.GetCell(x, y) is { } cell && HasRoom(cell, further ?? []))
                return cell;
        return null;
    }

    public void SetUpTeamsMaxUnits(Match match, MatchSave? save)
    {
        if (save is not null)
        {
            if (save.team1 is not null)
                match.team1.IngameLoad(save.team1);
            if (save.team2 is not null)
                match.team2.IngameLoad(save.team2);
        }
        else
        {
            match.team1.currentIndex = match.team2.currentIndex = 0;
            match.team1.maxIndex = match.team2.maxIndex = Math.Max(match.team1.units.Count, match.team2.units.Count);
        }
        // The bonuses are worked out afresh: units that were in play before a new wave already have some.
        foreach (Unit unit in match.units)
            unit.upgrade.FlashMods();
        foreach (Unit unit in match.units)
            unit.ApplyPassiveMods();
        foreach (Unit unit in match.units)
            unit.ApplyPassiveStatsIncreases();
        foreach (Unit unit in match.units)
            unit.ApplyMatchMod();
        foreach (Unit unit in match.units)
            unit.upgrade.ApplyStats();
        if (save is not null)
            return;
        // Each unit's first energy is random. Both players' games must draw it in the same order, so the first seat on the map comes first.
        Team firstSeat = CurrentBattle.injection.playerTeamNo == 1 ? match.team1 : match.team2;
        foreach (Unit unit in (Unit[])[.. firstSeat.units, .. firstSeat.opposite.units])
            unit.ApplyDexterity();
        foreach (Unit unit in match.units)
            unit.ApplyEnergyBonus();
    }

    /// <summary>
    /// The further cells that a titan needs. A unit inside a titan could never be hit, so a titan only enters where all its cells are free.
    /// </summary>
    private static IReadOnlyList<IntVector2> FindFurtherCells(string unit, IntVector2 dir) =>
        GameService.HeroManager.GetById(unit) is { titan: true } titan
            ? GameService.HeroManager.GetTitanData(titan.titanPlacement)?.GetDirectionData(dir)?.blocks ?? []
            : [];

    private static bool HasRoom(GroundCell cell, IReadOnlyList<IntVector2> further) =>
        cell.IsEmpty() && further.All(offset => cell.ground.GetCell(cell.pos + offset) is { } covered && covered.IsEmpty());

    /// <summary>A dead unit knows its cell without taking it: somebody may stand on its grave.</summary>
    private static void Restore(Unit unit, UnitSave saved, Match match)
    {
        unit.IngameLoad(saved);
        unit.SetDir(saved.dir);
        if (unit.alive)
            unit.SetPos(saved.pos);
        else if (match.ground.GetCell(saved.pos) is { } grave)
            unit.SetCellInternal(grave);
    }
}
