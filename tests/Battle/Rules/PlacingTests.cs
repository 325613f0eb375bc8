/*
 * Checks which cell, direction and index LoadUnit gives a unit that joins a side. Each test adds
 * named spawn cells to a small field before it loads the unit. The injected seat decides whether a
 * side uses the player or the enemy spawn.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Tests.Battle.Rules;

/// <summary>Where units come to the field.</summary>
public sealed class PlacingTests
{
    /// <summary>Places the third unit of a side; two units of each side stand there already.</summary>
    [Theory]
    [InlineData(1, true, 0, 1)]
    [InlineData(1, false, 5, 1)]
    [InlineData(2, true, 5, 1)] // the player at this device leads the second team
    [InlineData(2, false, 0, 1)]
    public void A_side_comes_to_its_own_places(int playerTeam, bool isFirst, int x, int y)
    {
        using SmallBattle battle = new("A....b\n......\nB....c", injection: new Seat(playerTeam));
        battle.match.ground.spawn.Add("SPAWN_PLAYER3_4", new(0, 1));
        battle.match.ground.spawn.Add("SPAWN_ENEMY3_2", new(5, 1));

        Unit unit = GameService.MapLoader.LoadUnit(battle.match, "a", isFirst, save: null)!;

        // The third unit has index 2 and looks across the field: +1 from the left edge, -1 from
        // the right.
        Assert.Equal((new IntVector2(x, y), new IntVector2(x == 0 ? 1 : -1, 0), 2), (unit.pos, unit.dir, unit.index));
    }

    [Theory]
    [InlineData("..b\n.A.\n...", 0, 0)]
    [InlineData("b..\nBA.\n#..", 1, 0)]
    public void A_taken_place_sends_the_next_unit_beside_it_column_by_column(string field, int x, int y)
    {
        using SmallBattle battle = new(field, things: new() { ['#'] = new() { id = "WALL" } });
        // The spawn is A's own cell, so it is taken. In the second field column 0 is full (wall,
        // B, b), so the search goes on to (1, 0).
        battle.match.ground.spawn.Add($"SPAWN_PLAYER{battle.match.team1.units.Count + 1}_1", battle['A'].pos);

        Assert.Equal(new(x, y), GameService.MapLoader.LoadUnit(battle.match, "A", playerTeam: true, save: null)!.pos);
    }

    private sealed class Seat(int playerTeam) : IBattleInjection
    {
        int IBattleInjection.playerTeamNo => playerTeam;
    }
}
