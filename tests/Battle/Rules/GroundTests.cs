/*
 * Checks the field itself: who may enter a cell, how distances and spawns are found, and how maps
 * are saved, joined and read. The tests on cells draw a SmallBattle and change single cells of it.
 * Those on maps work with GroundJson, which is cut from a field, written by hand or read from
 * bytes, and then turned into a ground by Match.CreateGround. Malformed maps must end in a
 * ContentException that tells where the trouble is.
 */
using System.Text;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Rules.Matches;

namespace Viruzurive.Tests.Battle.Rules;

public sealed class GroundTests
{
    /// <summary>
    /// The boulders cover four cells from their lower left one, while the thorns let units through
    /// at a price.
    /// </summary>
    private static readonly Dictionary<char, LandscapeObject> things = new()
    {
        ['R'] = new()
        {
            id = "BOULDERS",
            sizeX = 2,
            sizeY = 2,
        },
        ['-'] = new()
        {
            id = "THORNS",
            isPassable = true,
            isPermeable = true,
            penalty = 3,
            sizeX = 1,
            sizeY = 1,
        },
    };

    /// <summary>
    /// The three answers are independent. A hole stops units but is permeable, and thorns let units
    /// in but hold no token. The boulders at (1, 1) give the same answers at (2, 2), the far corner
    /// of their square.
    /// </summary>
    [Theory]
    [InlineData(0, 0, true, true, true)] // floor
    [InlineData(4, 0, false, false, true)] // a hole
    [InlineData(1, 1, false, false, false)] // what the boulders stand on
    [InlineData(2, 2, false, false, false)] // and what they cover
    [InlineData(3, 0, true, false, true)] // thorns
    public void Things_on_a_cell_decide_who_and_what_may_pass(int x, int y, bool isPassable, bool mayHoldToken, bool isPermeable)
    {
        using SmallBattle battle = new("A....\n.....\n.R...\n..b- ", things);
        GroundCell cell = battle[x, y];
        Assert.Equal((isPassable, mayHoldToken, isPermeable), (cell.IsPassable(true), cell.CanContainToken, cell.IsPermeable(true)));

        // The blocker is set against the cell's own answer. IsPassable(true) must follow the
        // blocker, and IsPassable(false) must still give what the things on the cell say.
        cell.blockerPassable = isPassable ? GroundCell.Blocker.BLOCKED : GroundCell.Blocker.UNBLOCKED;
        Assert.Equal((!isPassable, isPassable), (cell.IsPassable(true), cell.IsPassable(false)));
    }

    /// <summary>
    /// A unit may enter the empty cell only while a token lies there. A permanent grave closes it
    /// again and yields only to a forced removal.
    /// </summary>
    [Fact]
    public void A_taken_token_closes_its_cell()
    {
        using SmallBattle battle = new("A..b", content: new() { tokens = [new() { id = "FIRE" }] });
        GroundCell cell = battle[1, 0];
        Assert.False(cell.IsUnitPassable());
        battle.match.CreateToken(GameService.TokenManager.GetById("FIRE")!).SetPos(cell.pos);
        Assert.True(cell.IsUnitPassable());
        cell.SetGrave(permanentGrave: true);
        cell.RemoveGrave(force: false);
        Assert.False(cell.IsUnitPassable());
        cell.RemoveGrave(force: true);
        Assert.True(cell.IsUnitPassable());
    }

    /// <summary>
    /// Cells in one column or row are as far apart as their coordinates: 7 - 3 = 4. A diagonal pair
    /// gets int.MaxValue, which overflows if a caller adds to it.
    /// </summary>
    [Theory]
    [InlineData(2, 3, 2, 7, 4)]
    [InlineData(1, 3, 5, 3, 4)]
    [InlineData(1, 3, 2, 4, int.MaxValue)]
    public void Distance_exists_along_rows_and_columns(int x1, int y1, int x2, int y2, int distance) =>
        Assert.Equal(distance, new GroundCell { pos = new(x1, y1) }.GetDistance(new() { pos = new(x2, y2) }));

    /// <summary>
    /// The expected cell is that of the spawn added first, even if a later name fits better. A last
    /// sign of 3 faces up the rows, and 0, 1 or a letter face down.
    /// </summary>
    [Theory]
    [InlineData("SPAWN_PLAYER1", "SPAWN_PLAYER10", 0, -1)]
    [InlineData("SPAWN_PLAYER10", "SPAWN_PLAYER1_3", 0, -1)] // the first that contains the name is taken
    [InlineData("SPAWN_PLAYER1_3", "SPAWN_PLAYER10", 0, 1)]
    [InlineData("SPAWN_PLAYER1_x", "SPAWN_PLAYER10", 0, -1)]
    public void Spawns_are_found_by_a_part_of_their_name_and_face_by_its_last_sign(string first, string second, int dirX, int dirY)
    {
        using SmallBattle battle = new("A.b");
        battle.match.ground.spawn.Add(first, new(1, 0));
        battle.match.ground.spawn.Add(second, new(2, 0));
        Assert.Equal(battle[1, 0], battle.match.ground.GetSpawnById("SPAWN_PLAYER1", out IntVector2 dir));
        Assert.Equal(new IntVector2(dirX, dirY), dir);
    }

    /// <summary>
    /// The cut begins at y = 1, so all that is kept moves down by one row: the spawn from (2, 2) to
    /// (2, 1), the decal from (1, 3) to (1, 2). A height of 500 comes back as 200.
    /// </summary>
    [Fact]
    public void A_map_cut_out_of_a_field_makes_the_same_field()
    {
        using SmallBattle battle = new("A....\n.....\n.R...\n..b- ", things);
        battle[1, 3].AddDecal("LEAVES", new(4, -2));
        battle[1, 3].heightModifier = 500;
        battle.match.ground.spawn.Add("SPAWN_ENEMY1_2", new(2, 2));

        // The map goes through its written bytes and back, so the file format is tested along with
        // the cutting.
        GroundJson map = GroundJson.Read(battle.match.ground.SaveToJson(new(0, 1), new(4, 3)).Write(), "test");
        Match other = new(new(), new(1));
        other.CreateGround(map, "cut");

        // Number 0 belongs to the empty name, and the grounds in use follow.
        Assert.Equal(["", "GRASS"], map.groundNames!.Values);
        Assert.Equal(new IntVector2(2, 1), other.ground.spawn["SPAWN_ENEMY1_2"]);
        Assert.Equal(
            ("LEAVES", new IntVector2(4, -2), 200),
            (
                other.ground.GetCell(1, 2)!.decals[0].id,
                other.ground.GetCell(1, 2)!.decals[0].offset,
                other.ground.GetCell(1, 2)!.heightModifier
            )
        );
        foreach (GroundCell cell in other.ground.cells)
            Assert.Equal(battle[cell.pos.x, cell.pos.y + 1].IsPassable(true), cell.IsPassable(true));
    }

    /// <summary>
    /// SAND is known to both maps and keeps number 1. SNOW is new to the target and is entered as
    /// 3, not under the source's 2, so the pasted cell must carry 3. The token of the target
    /// survives because the source cell has none.
    /// </summary>
    [Fact]
    public void Pasting_keeps_known_names_and_start_tokens()
    {
        GroundJson target = new()
        {
            size = new(2, 1),
            cells = [new() { t = 1 }, new()],
            groundNames = new() { [0] = "", [1] = "SAND" },
            tokenNames = new() { [0] = "", [1] = "FIRE" },
        };
        GroundJson source = new()
        {
            size = new(2, 1),
            cells = [new() { id = 2, o = GroundCell.Blocker.BLOCKED }, new() { id = 1 }],
            groundNames = new()
            {
                [0] = "",
                [1] = "SAND",
                [2] = "SNOW",
            },
        };
        target.Validate();
        source.Validate();

        target.Join(source, IntVector2.Zero, pasteWater: false, pasteGround: true, pasteObjects: false, pasteDecals: false);

        // The blocker comes along with the ground, although objects aren't pasted.
        Assert.Equal((3, GroundCell.Blocker.BLOCKED, 1), (target.cells![0].id, target.cells[0].o, target.cells[0].t));
        Assert.Equal(1, target.cells[1].id);
        Assert.Equal("SNOW", target.groundNames![3]);
    }

    [Fact]
    public void A_map_with_little_in_it_is_empty_and_one_with_dead_names_is_refused()
    {
        using SmallBattle battle = new("A.b");
        // Unknown properties, nulls and absent cells are accepted; the size alone yields 3 * 2 = 6
        // cells, all impassable.
        GroundJson bare = GroundJson.Read(
            """{ "size": { "x": 3, "y": 2 }, "unknown": 1, "spawn": null, "genTokenData": [ { "id": "FIRE", "v2": null } ] }"""u8,
            "bare"
        );
        Match match = new(new(), new(1));
        match.CreateGround(bare, "bare");
        Assert.Equal(6, match.ground.cells.Length);
        Assert.DoesNotContain(match.ground.cells, cell => cell.IsPassable(true));

        // In a map three cells wide, index 4 is x = 1, y = 1. No ground name has number 7, and the
        // message must point to that cell.
        bare.cells![4].id = 7;
        Assert.Contains("(1, 1)", Assert.Throws<ContentException>(() => match.CreateGround(bare, "dead")).Message);
        // Both sizes would slip past a check of the product alone: -2 * -3 is 6, and 100000 *
        // 100000 wraps round to a positive number in 32 bits.
        foreach (string size in (string[])["-2, \"y\": -3", "100000, \"y\": 100000"])
            Assert.Contains(
                "wrong.json: size",
                Assert
                    .Throws<ContentException>(() =>
                        GroundJson.Read(Encoding.UTF8.GetBytes($"{{ \"size\": {{ \"x\": {size} }} }}"), "wrong.json")
                    )
                    .Message
            );
    }
}
