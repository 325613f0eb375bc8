/*
 * Checks how cells, units, tokens, decals and the camera appear on the battlefield and how touches
 * find their way back to cells. Most tests build a whole battle with Begin, change it through its
 * scene and let time pass with Run or RunUntil before they look, since sorting, fading and walking
 * are read after frames have passed. A fighter lives twice, as a unit of the rules and as a view,
 * and Place moves both together. Walk drives a unit along a path and compares the two throughout.
 * Loops that skip unsuitable cells count what they did compare, so that they can't pass by
 * comparing nothing.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Tokens;
using Viruzurive.BattleScene;
using Viruzurive.BattleView.Cameras;
using Viruzurive.BattleView.Decals;
using Viruzurive.BattleView.Grounds;
using Viruzurive.BattleView.Pictures;
using Viruzurive.BattleView.Tokens;
using Viruzurive.BattleView.Units;
using Viruzurive.BattleView.Units.Moves;
using Viruzurive.Engine.Frames;
using Viruzurive.Engine.Pictures;
using Viruzurive.Tests.BattleScene;
using Control = Viruzurive.BattleScene.Controls.Control;

namespace Viruzurive.Tests.BattleView;

/// <summary>The battlefield as it is seen and touched. Nobody has the turn unless a test gives it.</summary>
public sealed class FieldTests
{
    /// <summary>
    /// The walking tests lay their paths from here as far as (8, 8), so the map has to be free on
    /// those cells.
    /// </summary>
    private static readonly IntVector2 start = new(6, 6);

    [Fact]
    public void Columns_run_to_the_lower_right_and_rows_to_the_upper_right()
    {
        // A step in x lowers the height in the world and a step in y raises it, and the sorting
        // tests below rest on this.
        Assert.Equal(new(286, -103, 0), GroundView.CellToWorld(new(1, 0), 10));
        Assert.Equal(new(429, 93, 0), GroundView.CellToWorldCenter(new(0, 1), 0));
        // Going from a cell to its centre in the world and back must give the same cell.
        Assert.Equal(new(3, 5), GroundClickTrigger.WorldToCell(GroundView.CellToWorldCenter(new(3, 5), 0).AsVector2()));
        // The first column ends there: a click beside the field means nobody who stands in it.
        Assert.Equal(new(-1, 5), GroundClickTrigger.WorldToCell(GroundView.CellToWorldCenter(new(-1, 5), 0).AsVector2()));
    }

    /// <summary>
    /// The way has a segment of one cell and one of two. After 2.5 cells the first is used up and
    /// 1.5 of 2 are gone in the second, which gives points 1 and 2 and a share of .75. At 9 the way
    /// is over and both points are the last one. A share of null isn't compared.
    /// </summary>
    [Theory]
    [InlineData(0, null, 0, 0, 0f)]
    [InlineData(.25f, null, 0, 1, .25f)]
    [InlineData(1, null, 0, 1, 1f)]
    [InlineData(2.5f, null, 1, 2, .75f)]
    [InlineData(9, null, 2, 2, 1f)]
    [InlineData(1.5f, 1, 1, 1, null)]
    public void A_way_is_measured_in_cells(float gone, int? limit, int from, int to, float? share)
    {
        using World world = new();
        // The second segment spans two cells at once, so the length is 3 although there are just
        // three points.
        IntVector2[] cells = [new(0, 0), new(1, 0), new(1, 2)];
        Transform[] places = [.. cells.Select(cell => new SceneObject(cell.ToString()).transform)];
        MovePolyLine line = new();
        line.Init(places, cells);
        Assert.Equal(3, line.length);
        if (limit is { } last)
        {
            // Asking for the place at the limit itself gives the point that ends there: for 1 it
            // is the point with index 1. With that as the limit, 1.5 cells no longer reach into
            // the second segment, and both points found are 1.
            line.Get(last, out _, out MovePolyLine.Item? end);
            line.SetLimit(end);
        }

        // Both points are needed below even when the way is over, so Get has to fill them in past
        // the end as well.
        float found = line.Get(gone, out MovePolyLine.Item? p0, out MovePolyLine.Item? p1);

        Assert.Equal((from, to), (p0!.index, p1!.index));
        if (share is { } expected)
            Assert.Equal(expected, found, .001f);
    }

    /// <summary>
    /// The zooms 6 and 10 are the two ends of what the camera allows.
    /// </summary>
    [Theory]
    [InlineData("meadow_ford", 6)]
    [InlineData("meadow_ford", 10)]
    [InlineData("judgement_oak", 10)]
    [InlineData("last_oasis", 10)]
    [InlineData("mammoth_gate", 10)]
    [InlineData("broken_ice", 10)]
    public void Whoever_taps_the_middle_of_a_cell_means_that_cell(string map, float zoom)
    {
        using BattleStage battle = Begin(map);
        GameCamera camera = battle.Scene.gameCamera;
        // This control takes the place of the battle's own, so a tap is written down and sets off
        // no move or spell.
        TappedCells taps = new();
        battle.Scene.context.ActivateControl(taps);
        camera.zoomValue = zoom;
        foreach (GroundCellView cell in battle.Scene.groundView.passableCellViews)
        {
            // The camera goes to the cell first, and a frame passes before the tap, so that the
            // tap is aimed with the camera in its new place.
            camera.LookAtInstant(cell.particleCenter.position);
            battle.Run(.02f, frame: .02f);
            battle.Tap(cell.cell.pos);

            // The last cell isn't cleared between taps. A tap that gets lost still fails, because
            // the cell before it is left standing there.
            Assert.Equal(cell.cell.pos, taps.last);
        }
    }

    /// <summary>
    /// Compares the drawing order of a fighter with that of the things on the map, by putting the
    /// same fighter on the free neighbours of one thing after another.
    /// </summary>
    [Fact]
    public void Whoever_stands_behind_a_thing_is_covered_by_it_and_before_it_covers_it()
    {
        using BattleStage battle = Begin();
        GroundView ground = battle.Scene.groundView;
        UnitView fighter = ground.GetUnitById(battle.Scene.match.team1.units[0])!;
        int pairs = 0;
        foreach (GroundCellView thing in ground.cellViews)
        {
            // Things that belong to the ground or lie right on top of it are left out, as is a
            // cell without a picture under its child "object".
            if (
                thing.cell.landscapeObject is not { isGroundObject: false, isGroundTopObject: false }
                || thing.transform.FindChild("object")?.sceneObject.Find<SpriteRenderer>() is not { } picture
            )
                continue;
            // A larger x or a smaller y lies lower on the screen and therefore nearer to the
            // viewer. The neighbours (1, 1) and (-1, -1) are missing because there the two
            // coordinates pull in opposite ways, and neither side is clearly in front.
            foreach (
                (IntVector2 aside, bool isBefore) in new[]
                {
                    (new IntVector2(1, 0), true),
                    (new(0, -1), true),
                    (new(1, -1), true),
                    (new(-1, 0), false),
                    (new(0, 1), false),
                    (new(-1, 1), false),
                }
            )
            {
                // A neighbour beyond the field has no view and falls out here too. So does the
                // cell on which the fighter stands already.
                if (ground.GetCellView(thing.cell.pos + aside) is not { cell: { unit: null } free } || !free.IsPassable(true))
                    continue;
                Place(fighter, free.pos);
                battle.Run(.02f, frame: .02f);
                // Both positions stand on either side of the comparison just so that a failure
                // names the cells.
                Assert.Equal((thing.cell.pos, free.pos, isBefore), (thing.cell.pos, free.pos, fighter.sortingOrder > picture.sortingOrder));
                pairs++;
            }
        }
        // Without this the test would pass on a map where no thing has a free neighbour.
        Assert.True(pairs > 10);
    }

    [Fact]
    public void Marks_begin_right_above_the_ground_and_a_zone_covers_those_of_its_cell()
    {
        using BattleStage battle = Begin();
        GroundView ground = battle.Scene.groundView;
        GroundSorting sorter = ground.match.ground.sorter!;
        GroundCellView first = ground.cellViews.First(static view => view.cell.IsInsidePassableArea());
        // Each layer of the ground takes ten sorting indices. With 5 layers, for example, the
        // marks would begin 50 above the base index.
        int layers = sorter.drawingQueueGround.Count + sorter.drawingQueueGroundTop.Count;
        Assert.Equal(GroundView.BaseSortingIndex + 10 * layers, first.cellSortingOrder);
        // The shadows have to stay under the marks, at most 7 indices below the first cell's own.
        Assert.InRange(ground.shadowSortingIndex, first.cellSortingOrder - 7, first.cellSortingOrder - 1);
        // Six above the cell's own index puts the zone over the marks of the same cell that have
        // lower offsets.
        Assert.Equal(first.cellSortingOrder + 6, first.art.tile_zone_active.sortingOrder);
    }

    [Fact]
    public void A_token_shines_through_whatever_comes_to_stand_before_it()
    {
        using BattleStage battle = Begin();
        GroundView ground = battle.Scene.groundView;
        UnitView fighter = ground.GetUnitById(battle.Scene.match.team1.units[0])!;
        // The cell at (1, -1) from the token lies straight before it on the screen. It must be
        // free, so that the fighter can be put there.
        TokenView token = ground.tokens.Values.First(token =>
            ground.GetCellView(token.pos + new IntVector2(1, -1)) is { cell: { unit: null } before } && before.IsPassable(true)
        );
        battle.Run(1);
        Assert.False(IsBefore());
        Place(fighter, token.pos + new IntVector2(1, -1));
        // The fighter is moved up, so that his head reaches as far as the token.
        fighter.transform.position += new Vector3(0, 60, 0);
        battle.Run(1);
        Assert.True(IsBefore());
        // He breathes: the token neither fades nor flashes when he hides it anew.
        foreach (float height in new[] { -600f, 600 })
        {
            fighter.transform.position += new Vector3(0, height, 0);
            battle.Run(.1f);
            Assert.True(IsBefore());
        }
        Place(fighter, start);
        // Four seconds are long enough for the token to fall back to its usual order once nobody
        // hides it.
        battle.Run(4);
        Assert.False(IsBefore());

        // The last sprite is the one that shines through: it must be drawn over the fighter and be
        // visible enough, while the first sprite stays at least two indices below it.
        bool IsBefore() =>
            token.sprites[^1].sortingOrder > fighter.sortingOrder
            && token.sprites[^1].alpha > .3f
            && token.sprites[0].sortingOrder < token.sprites[^1].sortingOrder - 1;
    }

    /// <summary>
    /// A titan has one sorting order for its four cells, so a fighter is compared with the whole
    /// body and not with one cell of it.
    /// </summary>
    [Fact]
    public void A_titan_is_covered_by_whoever_stands_before_any_of_its_cells()
    {
        using BattleStage battle = Begin("ash_crown", titan: "GATEWARDEN");
        GroundView ground = battle.Scene.groundView;
        UnitView titan = ground.GetUnitById(battle.Scene.match.team2.units[0])!,
            fighter = ground.GetUnitById(battle.Scene.match.team1.units[0])!;
        // The offsets are relative to the titan's own position, which isn't relied on to be among
        // them; the count of 4 below checks the sum.
        IntVector2[] covered = [titan.unit.pos, .. titan.unit.titanOffsetCells!.Select(offset => titan.unit.pos + offset)];
        Assert.Equal(4, covered.Length);
        int places = 0;
        foreach (GroundCellView cell in ground.passableCellViews)
        {
            IntVector2 pos = cell.cell.pos;
            // A cell may be before one part of the titan and behind another, or beside it in both
            // senses. Neither case has a clear answer, so equal flags are skipped.
            bool isBefore = covered.Any(part => IsBefore(pos, part)),
                isBehind = covered.Any(part => IsBefore(part, pos));
            // Cells under the titan can pass the comparison of flags, so occupied cells are sorted
            // out as well. The fighter's own cell stays in, since he may be put where he already
            // is.
            if (isBefore == isBehind || cell.cell.unitRef is not null || cell.cell.unit is not null && cell.cell.unit != fighter.unit)
                continue;
            Place(fighter, pos);
            battle.Run(.02f, frame: .02f);
            Assert.Equal((pos, isBefore), (pos, fighter.sortingOrder > titan.sortingOrder));
            places++;
        }
        Assert.True(places > 10);

        // One cell is before another when it is no smaller in x and no larger in y: (7, 5) is
        // before (6, 6), but (7, 7) and (6, 6) are in no order.
        static bool IsBefore(IntVector2 a, IntVector2 b) => a != b && a.x >= b.x && a.y <= b.y;
    }

    [Theory]
    [InlineData("ALDOUS", MoveTypeEnum.DEFAULT_STYLE)]
    [InlineData("BORRAK", MoveTypeEnum.DEFAULT_PLUS_STYLE)]
    [InlineData("MOREL", MoveTypeEnum.MONK_STYLE)]
    [InlineData("WREN", MoveTypeEnum.ROGUE_STYLE)]
    public void A_walk_ends_where_the_rules_end_it(string hero, MoveTypeEnum style)
    {
        using BattleStage battle = Begin(hero: hero);
        UnitView walker = GetWalker(battle);
        Assert.Equal(style, walker.animator.moveType);
        List<IntVector2> path = [start, new(7, 6), new(8, 6), new(8, 7), new(8, 8)];

        // The path has four steps and the unit can pay for three, so it ends on (8, 7) with
        // nothing left and looks along its last step.
        walker.unit.move = 3;
        Walk(battle, walker, path, stopAfter: null);
        Assert.Equal((path[3], 0), (walker.unit.pos, walker.unit.move));
        Assert.Equal(path[3] - path[2], walker.unit.dir);

        Place(walker, start);
        walker.unit.move = 9;
        Walk(battle, walker, path, stopAfter: path[1]);
        // A stop is asked for once the rules have the unit on the first cell of the way. The step
        // after it may have begun by then, so the second cell is allowed too.
        Assert.Contains(walker.unit.pos, path[1..3]);
        // A step costs one point, and steps not taken must not be paid for: 8 are left on the
        // first cell and 7 on the second.
        Assert.Equal(9 - path.IndexOf(walker.unit.pos), walker.unit.move);
    }

    [Theory]
    [InlineData("FIRE")]
    [InlineData("ELEMENTS")]
    public void A_token_is_taken_by_whoever_walks_over_it_and_its_gain_is_shown(string kind)
    {
        using BattleStage battle = Begin();
        SceneManager scene = battle.Scene;
        UnitView walker = GetWalker(battle);
        IntVector2 there = new(7, 6);
        // The token is made in the rules and then given a view, and both have to be put on the
        // cell, as with units.
        Token token = scene.match.CreateToken(GameService.TokenManager.GetById(kind)!);
        token.SetPos(there);
        scene.groundView.CreateToken(token).SetPos(there);
        int fire = walker.unit.fire;

        Walk(battle, walker, [start, there, new(8, 6)], stopAfter: null);
        // The counter follows only when the flying icons have arrived, so the comparison has to
        // wait until none is left.
        battle.RunUntil(() => scene.uiGameHud.CountAnimatedOnjects() == 0);

        Assert.True(walker.unit.fire > fire);
        Assert.Equal(walker.unit.fire, scene.uiStats.Get(walker.unit).fire);
        Assert.Null(scene.groundView.GetTokenById(token.id));
    }

    /// <summary>A field that is smaller than the screen is seen in its middle.</summary>
    [Theory]
    [InlineData("meadow_ford")]
    [InlineData("the_doormat")]
    public void The_view_never_leaves_the_field(string map)
    {
        using BattleStage battle = Begin(map);
        GameCamera camera = battle.Scene.gameCamera;
        // The battle begins at the farthest zoom, and values out of range are clamped: 2 becomes 6
        // and 40 becomes 10.
        Assert.Equal(10, camera.zoomValue);
        Rectangle field = camera.GetBoundings();
        foreach (float zoom in new[] { 2, 6, 8.5f, 10, 40 })
        {
            camera.zoomValue = zoom;
            Assert.Equal(Math.Clamp(zoom, 6, 10), camera.zoomValue);
            foreach (Vector3 pull in new Vector3[] { new(1e6f, 1e6f, 0), new(-1e6f, -1e6f, 0) })
            {
                // The pull is far longer than any field, so the camera comes to rest at its limit
                // in one corner and then in the opposite one.
                camera.OnMouseMoved(pull);
                battle.Run(.02f, frame: .02f);
                Vector2 lower = camera.sceneCamera.ScreenToWorld(Vector2.Zero),
                    upper = camera.sceneCamera.ScreenToWorld(camera.sceneCamera.pixelSize);
                Rectangle seen = Rectangle.Between(lower, upper);
                // Where the screen shows more than the field, half of the surplus may be seen on
                // either side. If the view is 300 wider than the field, 151 are allowed to the
                // left and right, the last 1 being room for rounding.
                Vector2 beside = Vector2.Max(Vector2.Zero, seen.Size - field.Size) / 2 + Vector2.One;
                Assert.True(
                    Rectangle.Between(field.Lower - beside, field.Upper + beside).Contains(seen),
                    $"{zoom} {pull}: {seen} in {field}"
                );
            }
        }
    }

    [Fact]
    public void A_missing_picture_is_told_once_and_something_is_seen_in_its_place()
    {
        using BattleStage battle = Begin();
        BattlePictures pictures = battle.Scene.groundView.resources.pictures;
        Assert.Same(pictures.Get("thing/unheard of"), pictures.Get("thing/unheard of"));
        Assert.Single(LoggedErrors.Take());
    }

    [Fact]
    public void The_field_follows_a_finger_that_begins_beside_it()
    {
        using BattleStage battle = Begin();
        GameCamera camera = battle.Scene.gameCamera;
        camera.zoomValue = 6;
        // Pushes the view to one end of the field, so that there is room beside the field on the
        // screen and the drag has somewhere to go.
        camera.OnMouseMoved(new(-1e6f, 0, 0));
        battle.Run(.1f);
        Vector2 beside = new(1000, 60),
            farther = new(1250, 60);
        // Makes sure that the finger really starts where there is no cell; otherwise the test
        // would show nothing new.
        Assert.Null(battle.Scene.groundView.GetCellView(GroundClickTrigger.WorldToCell(camera.sceneCamera.ScreenToWorld(beside))));
        float before = camera.viewPos.X;

        battle.Drag(beside, farther);

        // The view moves against the finger. The way of 250 pixels to the right is divided by the
        // zoom to give world units, and the view must go that far to the left, within 40.
        Assert.Equal(before + (beside.X - farther.X) / camera.viewZoom, camera.viewPos.X, 40f);
    }

    /// <summary>
    /// Watches thirty seconds in steps of .05 and takes the change from rest to cooldown as the
    /// moment in which a decal begins to move.
    /// </summary>
    [Fact]
    public void Decals_move_one_after_the_other_and_rest_between()
    {
        using BattleStage battle = Begin();
        SimpleDecalBehavior[] decals =
        [
            .. battle.Scene.groundView.sceneObject.FindAll<SimpleDecalBehavior>().Where(decal => decal.isManaged),
        ];
        Dictionary<SimpleDecalBehavior, double> begun = [];
        List<double> all = [];
        for (int i = 0; i < 600; i++)
        {
            // Taken before the frame, so that a decal counts as begun in the very frame that puts
            // it into cooldown.
            bool[] rested = [.. decals.Select(decal => !decal.isCooldown)];
            battle.Run(.05f, frame: .05f);
            double now = battle.Scene.world.time.now;
            foreach (SimpleDecalBehavior decal in decals.Where((decal, n) => rested[n] && decal.isCooldown))
            {
                // The same decal needs more than 4 seconds between two beginnings, and any two in
                // a row need more than 1.9. Two decals that begin in one frame are 0 apart and
                // fail.
                if (begun.TryGetValue(decal, out double last))
                    Assert.True(now - last > 4);
                if (all.Count > 0)
                    Assert.True(now - all[^1] > 1.9);
                begun[decal] = now;
                all.Add(now);
            }
        }
        // The lower bound catches decals that hardly move. More than two different ones must have
        // had their turn.
        Assert.InRange(all.Count, 10, 15);
        Assert.True(begun.Count > 2);
    }

    /// <summary>
    /// Without a titan both sides get the same hero. The player's side is team1 and the enemy's is
    /// team2, where the titan is looked for.
    /// </summary>
    private static BattleStage Begin(string map = "meadow_ford", string hero = "WREN", string? titan = null) =>
        new(
            new()
            {
                levelName = map,
                player = [hero],
                enemy = [titan ?? hero],
            },
            starts: false
        );

    /// <summary>
    /// The view doesn't take its position from the unit here, so leaving out either call would let
    /// picture and rules disagree.
    /// </summary>
    private static void Place(UnitView view, IntVector2 pos)
    {
        view.unit.SetPos(pos);
        view.SetPos(pos);
    }

    /// <summary>The unit whose turn it is. It stands at the start, with free ground around it.</summary>
    private static UnitView GetWalker(BattleStage battle)
    {
        UnitView walker = battle.Scene.groundView.GetUnitById(battle.Scene.context.activeUnit)!;
        Place(walker, start);
        return walker;
    }

    /// <summary>
    /// Lets a unit walk. On the whole way, its picture must never be further than a step from the cell on which the rules have the unit.
    /// </summary>
    private static void Walk(BattleStage battle, UnitView walker, List<IntVector2> path, IntVector2? stopAfter)
    {
        SceneManager scene = battle.Scene;
        Routine walk = scene.StartRoutine(scene.steps.Walk(walker.unit, path));
        // The condition is asked again and again while time passes, so it also serves to watch the
        // way and to ask for the stop.
        battle.RunUntil(() =>
        {
            // When no stop is wanted the value is null, which equals no position. Otherwise the
            // stop may be asked for several times while the unit is on that cell.
            if (walker.unit.pos == stopAfter)
                walker.RequestStop();
            Vector3 place = UnitView.GetUnitPosition(walker.GetCellView()!);
            Assert.InRange(Vector3.Distance(place, walker.transform.position), 0, GroundView.CellWidth * .75f);
            return walk.ended;
        });
        // At the end the picture must be exactly on the cell, not just near it, and face the way
        // the rules say.
        Assert.Equal(UnitView.GetUnitPosition(walker.GetCellView()!), walker.transform.position);
        Assert.Equal(walker.unit.dir, walker.animator.direction);
    }

    /// <summary>
    /// Remembers the cell of the latest click and does nothing else with it; null means that there
    /// was no click yet.
    /// </summary>
    private sealed class TappedCells : Control
    {
        public IntVector2? last { get; private set; }

        public override void OnCellClick(GroundCellView cellView) => last = cellView.cell.pos;
    }
}
