/*
 * Checks the province grid of the campaign map against other sources of the same facts: the land
 * plan, the layout settings and the rules for neighbours. Most tests draw a chapter with DrawnMap,
 * change owners, armies or currencies through the grid, and then read back touches, colours,
 * meshes or callbacks. Changes of ownership are followed by UpdateBoundaries before colours or
 * badges are checked. Plan coordinates are pixels; 100 of them make one unit of the map, times the
 * grid's scale.
 */
using System.Runtime.InteropServices;
using Viruzurive.Art.Chapters;
using Viruzurive.Art.Chapters.Geometry;
using Viruzurive.Common.Content;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Resources;
using Viruzurive.Metagame.Warmode.Map;
using Viruzurive.Metagame.Warmode.Map.Grid;
using Viruzurive.Metagame.Warmode.Map.Layout;
using Viruzurive.Metagame.Warmode.Map.Provinces;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.Tests.Metagame.Warmode.Map;

public sealed class ProvincesGridTests
{
    /// <summary>
    /// Three answers must agree for a pixel: the grid's touch handling, the plan's outlines and the
    /// drawn triangles. Chapter 3 is drawn at scale 2, so that a forgotten factor shows: pixel
    /// (900, 60) lies at (18, 1.2) there, and at (9, .6) with scale 1.
    /// </summary>
    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 1)]
    [InlineData(3, 2)]
    [InlineData(4, 1)]
    [InlineData(5, 1)]
    public void A_click_finds_the_province_that_is_drawn_there(int chapter, float gridScale)
    {
        using DrawnMap map = new(chapter, gridScale);
        LandPlan plan = new(ChapterLand.Read(ContentFolder.Find(), chapter));
        // The chapter is the seed, so a failing point comes up again in the next run.
        Random chance = new(chapter);
        foreach (ProvinceShape province in plan.Provinces)
        {
            Vector2 middle = plan.Land.provinces[province.Id].Site;
            Assert.Equal(province.Id, Find(middle));
            // Indexing by id also demands that the grid keeps its provinces in the order of their
            // ids.
            Assert.True(Vector2.Distance(map.Place(middle), map.grid.all[province.Id].center) < .01f * gridScale);
        }
        // The counter moves only for points that are really compared, so 500 of them are checked
        // however many fall on borders.
        for (int i = 0; i < 500; )
        {
            Vector2 at = new(chance.Next(900, 3540), chance.Next(60, 1990));
            if (plan.Provinces.Any(province => IsNear(province.Ring, at)))
                continue;
            i++;
            // Outside all provinces the plan gives null, and the grid must then find no province
            // either.
            Assert.Equal(plan.Provinces.FirstOrDefault(province => province.Contains(at))?.Id, Find(at));
            Assert.Equal(plan.Provinces.FirstOrDefault(province => province.Contains(at))?.Id, Drawn(map, at));
        }

        // A touch that meets an army or a badge gives null here too, since it isn't the land
        // itself that was touched.
        int? Find(Vector2 pixel) =>
            map.Place(pixel) is var at && map.grid.HandleTouchAt(at.X, at.Y) is { touchedPart: TouchedPart.Province } data
                ? data.provinceId
                : null;
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    public void Whoever_touches_a_sign_of_attack_means_the_land_that_it_stands_for(int chapter)
    {
        using DrawnMap map = new(chapter);
        List<string> missed = [];
        // The signs of a province are shown, tried and put away before the next one's turn, so a
        // neighbour's sign can't catch the touch.
        for (int id = 0; id < map.grid.provincesViews.Length; id++)
        {
            ProvinceView view = (ProvinceView)map.grid.provincesViews[id];
            view.ShowReach(ProvinceReach.Near);
            Try(view.attackSign, id, TouchedPart.Province);
            // With an army present the same province must answer as Army instead of Province.
            view.ShowEnemyArmyIcon(animate: false, null);
            Try(view.armyAttackSign, id, TouchedPart.Army);
            view.HideEnemyArmyIcon();
            view.ShowReach(ProvinceReach.Far);
        }
        Assert.Empty(missed);

        void Try(SceneObject sign, int province, TouchedPart part)
        {
            // Three heights are tried, half a unit below and above the sign's position as well,
            // because a sign may reach over a border while its middle doesn't.
            foreach (float y in (float[])[-.5f, 0, .5f])
            {
                Vector2 at = new(sign.transform.position.X, sign.transform.position.Y + y);
                // Both ways of asking must name the province: the touch, which also tells the
                // part, and the plain search by place.
                if (
                    map.grid.HandleTouchAt(at.X, at.Y) is not { } touched
                    || (touched.provinceId, touched.touchedPart) != (province, part)
                    || map.grid.FindProvinceAt(at) != province
                )
                    missed.Add($"{part} {province} at {y}");
            }
        }
    }

    /// <summary>Each province shows a banner and either badges or swords; an army adds swords of its own.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    public void No_sign_covers_that_of_another_province(int chapter)
    {
        using DrawnMap map = new(chapter);
        ProvinceSettings[] provinces = map
            .world.resources.Load<ProvincesParametersConfig>($"Metagame/Warmode/Maps/map_{chapter}/provinces_config")!
            .provinces;
        (int Province, string Sign, Rectangle Area)[] signs =
        [
            .. provinces.SelectMany(province =>
            {
                // Each sign is a name, an offset from the province's foot, and its lower and upper
                // corners around that offset. Swords and badges are both listed, although they
                // aren't shown together, so the layout must have room for either. Provinces that
                // are the player's from the start get no army's swords.
                ProvinceLayoutSettings layout = map.grid.provincesLayout!.setting[province.id];
                (string, Vector2, Vector2, Vector2)[] own =
                [
                    ("banner", default, new(-1.66f, -.1f), new(-1, 1.06f)),
                    ("swords", default, new(-.5f, -1.22f), new(.5f, -.02f)),
                    .. province.nativeUserProvince
                        ? []
                        : (ReadOnlySpan<(string, Vector2, Vector2, Vector2)>)
                            [
                                (
                                    "army's swords",
                                    new(layout.armyIconSettings.position.X, layout.armyIconSettings.position.Y),
                                    new(-.5f, -1.26f),
                                    new(.5f, -.06f)
                                ),
                            ],
                    .. layout.resSettings.Select(badge =>
                        ("badge", new Vector2(badge.position.X, badge.position.Y), new Vector2(-.72f, -.35f), new Vector2(.7f, .35f))
                    ),
                ];
                // With a foot at (10, 5) the banner's rectangle starts at (8.34, 4.9) and measures
                // .66 by 1.16.
                Vector2 foot = new(layout.viewSetting.position.X, layout.viewSetting.position.Y);
                return own.Select(sign =>
                    (province.id, sign.Item1, new Rectangle(foot + sign.Item2 + sign.Item3, sign.Item4 - sign.Item3))
                );
            }),
        ];
        // Comparing ids with "less than" takes each pair of provinces once and leaves out signs of
        // the same province, which may overlap.
        string[] covered =
        [
            .. from one in signs
            from other in signs
            where one.Province < other.Province && one.Area.Touches(other.Area)
            select $"{one.Sign} of {one.Province} and {other.Sign} of {other.Province}",
        ];
        Assert.True(covered.Length == 0, string.Join("\n", covered));
    }

    /// <summary>
    /// Looks where a border between two provinces meets the coast and asks whether the ink of the
    /// coast's line covers the spot just behind the meeting point. No province changes hands in
    /// this test.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    public void The_line_along_a_coast_runs_on_past_a_border_with_one_owner(int chapter)
    {
        using DrawnMap map = new(chapter);
        map.grid.UpdateBoundaries();
        // Single throws unless exactly one ornament uses the ink triangles, so the colour picks
        // out one kind of line.
        Vector4 ink = map.config.frontOrnaments.Single(static ornament => ornament.triangles.EndsWith("/fronts_ink")).enemyColor;
        MeshRenderer[] lines =
        [
            .. map
                .grid.transform.children.SelectMany(static part => part.children)
                .Where(static part => part.sceneObject.name == "front")
                .Select(static part => part.sceneObject.Get<MeshRenderer>())
                .Where(line => line.color == ink),
        ];
        LandPlan plan = new(ChapterLand.Read(ContentFolder.Find(), chapter));
        // A negative neighbour means that nothing lies beyond the border. The first points of such
        // borders are kept and later looked up by exact equality, so plan borders that meet must
        // share the very same point.
        HashSet<Vector2> coasts =
        [
            .. plan
                .Provinces.SelectMany(static province => province.Borders)
                .Where(static border => border.Neighbour < 0)
                .Select(static border => border.Line[0]),
        ];
        // Borders are read from both ends, as either may lie on the coast. The direction comes
        // from the first and fifth points, and two points are tried 18 pixels inland, one pixel to
        // each side. From (1000, 500) heading along x these are (1018, 499) and (1018, 501), or
        // (10.18, 4.99) and (10.18, 5.01) on the map.
        Vector2[] gaps =
        [
            .. from border in plan.InnerBorders()
            from line in (Vector2[][])[border.Line, [.. border.Line.Reverse()]]
            where coasts.Contains(line[0])
            let along = Vector2.Normalize(line[4] - line[0])
            from aside in (float[])[-1, 1]
            let at = line[0] + along * 18 + new Vector2(-along.Y, along.X) * aside
            where !lines.Any(ink => ink.mesh!.Covers(at / 100))
            select line[0],
        ];
        // An empty set of coasts would leave no gaps to find and let the test pass for nothing.
        Assert.NotEmpty(coasts);
        Assert.Empty(gaps);
    }

    [Fact]
    public void Neighbours_and_ways_are_those_of_the_rules()
    {
        using DrawnMap map = new(1);
        ProvinceRelations rules = new(
            new ProvincesConfigLoader.ProvincesConfig(
                map.world.resources.Load<ProvincesParametersConfig>("Metagame/Warmode/Maps/map_1/provinces_config")!.provinces
            )
        );
        // Pairs are compared in both directions and with themselves, so a relation stored one way
        // only would show.
        for (int from = 0; from < 14; from++)
        for (int to = 0; to < 14; to++)
            Assert.Equal(
                (rules.AreNeighbours(from, to), rules.GetDistanceBetween(from, to)),
                (map.grid.AreNeighbours(from, to), map.grid.GetDistanceBetween(from, to))
            );
    }

    /// <summary>
    /// Builds a second grid from invented data with two provinces: number 1 with no neighbours and
    /// no areas, and number 0 with no neighbours and two areas.
    /// </summary>
    [Fact]
    public void A_province_may_lie_in_several_areas_or_have_none()
    {
        using DrawnMap map = new(1);
        // Each has its id, its middle, its neighbours and its areas.
        int[] without = [1, 0, 0, 0, 0],
            withTwo = [0, 0, 0, 0, 2, 0, 0];
        // The leading 2 is the number of provinces. This source must be in place before the grid
        // is filled, because Fill reads the data through these resources.
        map.world.resources.Add<byte[]>(new Numbers(map.config.provincesData, [2, .. without, .. withTwo]));
        BezierProvincesGrid grid = DrawnMap.CreateGrid(map.world);
        GridLoadingOperation.Fill(grid, new SceneObject("objects").Add(new MapGridObjects()), map.config, map.world.resources);
        grid.UpdateBoundaries();
        IEnumerable<SceneObject> shades = grid
            .transform.children.Single()
            .children.Select(static part => part.sceneObject)
            .Where(static part => part.name == "shade");
        // The data names province 1 first, yet province 0 is expected at the front: the grid sorts
        // by id or places by it.
        Assert.Equal([2, 0], grid.all.Select(static province => province.meshes.Count));
        // Two visible shades belong to the two areas; the province without any must not add one.
        Assert.Equal(2, shades.Count(static shade => shade.Get<MeshRenderer>().color.W > 0));
    }

    /// <summary>
    /// Provinces 1 and 2 become the player's, while 3 and 12 stay with others. A segment takes its
    /// colour from the owner of the province that holds it, so the border of 1 and 3 has two lines,
    /// one in each colour. Between 1 and 2 nothing is coloured.
    /// </summary>
    [Fact]
    public void Only_the_edge_of_the_players_land_has_a_front_with_both_colours()
    {
        using DrawnMap map = new(1);
        Dictionary<int, Front> fronts = [];
        Dictionary<(int, int), MeshRenderer> lines = [];
        foreach ((int from, int to) in ((int, int)[])[(1, 2), (2, 1), (1, 3), (3, 1), (2, 3), (3, 2), (3, -1), (12, -1)])
        {
            // A province has one Front, which gathers its segments towards all neighbours; -1
            // stands for a side without one.
            if (!fronts.TryGetValue(from, out Front? front))
                fronts[from] = front = new();
            front.AddSegment(to, lines[(from, to)] = new SceneObject("line").Add(new MeshRenderer()));
        }
        map.grid.SetProvinceBelongToUser(1, true);
        map.grid.SetProvinceBelongToUser(2, true);
        foreach ((int id, Front front) in fronts)
            map.grid.AddFront(id, front);
        // Owners and fronts are both set by now; the colours checked below are those that stand
        // after this call.
        map.grid.UpdateBoundaries();
        (Vector4 ours, Vector4 theirs) = (map.grid.userProvincesBoundaryColor, map.grid.userEnemiesProvincesBoundaryColor);
        // Were both colours the same, the checks below couldn't tell the sides apart.
        Assert.NotEqual(ours, theirs);
        Assert.All([(1, 3), (2, 3)], line => Assert.Equal(ours, lines[line].color));
        Assert.All([(3, 1), (3, 2), (3, -1), (12, -1)], line => Assert.Equal(theirs, lines[line].color));
        Assert.All([(1, 2), (2, 1)], line => Assert.Equal(default, lines[line].color));
    }

    /// <summary>
    /// Game flow waits for these callbacks, so each call must answer once, even when there is
    /// nothing to show.
    /// </summary>
    [Fact]
    public void An_army_comes_blinks_and_marches_and_always_says_when_it_is_done()
    {
        using DrawnMap map = new(1);
        List<string> done = [];
        map.grid.ShowEnemyArmyAt(5, animate: true, () => done.Add("arrived"));
        map.Run(2.2f);
        map.grid.ShowEnemyArmyAttackAt(4, () => done.Add("attacked"));
        // The attack sign on province 4 is still blinking, so this second call is answered at
        // once. That is why "ignored" stands before "attacked" in the expected order.
        map.grid.ShowEnemyArmyAttackAt(4, () => done.Add("ignored"));
        // The time follows the grid's own settings, with half a second to spare, so other blink
        // settings don't break the test.
        map.Run(map.grid.blinksTotal * map.grid.blinkDuration + .5f);
        Vector3 home = map.grid.provincesViews[5].GetArmyIconPosition(worldSpace: true);
        map.grid.MoveEnemyArmy(5, 6, () => done.Add("marched"));
        // After 2.8 seconds the icon is away from home, and by 3.3 seconds the march must be over.
        map.Run(2.8f);
        Assert.NotEqual(home, map.grid.provincesViews[5].GetArmyIconPosition(worldSpace: true));
        map.Run(.5f);
        // No province has the id 99. The map doesn't run after these calls, so their callbacks
        // must come during the calls themselves.
        map.grid.ShowEnemyArmyAt(99, animate: true, () => done.Add("nowhere"));
        map.grid.MoveEnemyArmy(5, 99, () => done.Add("nowhere"));
        Assert.Equal(["arrived", "ignored", "attacked", "marched", "nowhere", "nowhere"], done);
        // The icon belongs to province 5 and must be back in its place after the march, ready for
        // the next army there.
        Assert.Equal(home, map.grid.provincesViews[5].GetArmyIconPosition(worldSpace: true));
    }

    [Fact]
    public void An_empty_badge_cant_be_touched_and_a_full_one_pulses_until_something_is_taken()
    {
        using DrawnMap map = new(1);
        map.grid.SetBelongToUser(1, true);
        // The 10 is the badge's limit, which the amounts set below are measured against.
        map.grid.AddProvinceCurrency(1, "res1", 10);
        map.grid.UpdateBoundaries();
        map.Run(.1f);
        Vector3 badge = map.grid.provincesViews[1].transform.position + new Vector3(0, -.62f, 0);
        // Sets the amount first and then touches the badge's middle, so a call is both a change
        // and a question.
        TouchedPart? Touched(int amount)
        {
            map.grid.SetProvinceCurrencyAmount(1, "res1", amount);
            return map.grid.HandleTouchAt(badge.X, badge.Y)?.touchedPart;
        }
        SpriteRenderer bar = map.world.scenes.FindObject("bar/trough")!.Get<SpriteRenderer>();
        // With nothing to collect the touch falls through the badge to the land beneath it.
        Assert.Equal(TouchedPart.Province, Touched(0));
        Assert.Equal(TouchedPart.Resource, Touched(1));
        Assert.Equal(TouchedPart.Resource, Touched(10));
        map.Run(1);
        // At 10 of 10 the badge is full, and one second into the pulse the bar is more than half
        // faded.
        Assert.True(bar.alpha < .5f);
        map.grid.AddProvinceCurrency(1, "res1", 20); // a larger storehouse has been finished
        // Called for the amount alone; the part touched doesn't matter here.
        Touched(10);
        map.Run(1);
        // 10 of 20 is no longer full, so the bar is opaque again and the progress is scaled to 10
        // / 20 = .5.
        Assert.Equal((1, .5f), (bar.alpha, map.world.scenes.FindObject("progress")!.transform.localScale.X));
    }

    // A border is as wide as a few pixels.
    private static bool IsNear(Vector2[] ring, Vector2 at)
    {
        const float Border = 6;
        // The remainder joins the last corner to the first, so the ring is closed without
        // repeating a point.
        for (int i = 0; i < ring.Length; i++)
        {
            (Vector2 from, Vector2 way) = (ring[i], ring[(i + 1) % ring.Length] - ring[i]);
            // The share is clamped so that the distance is to the piece and not to its endless
            // line. For a piece from (0, 0) to (10, 0) the point (16, 2) gives 1.6, cut to 1; its
            // squared distance to (10, 0) is 40, above 36, so it isn't near. Two equal corners
            // give NaN, which fails the comparison, and the piece is passed over.
            float share = Math.Clamp(Vector2.Dot(at - from, way) / way.LengthSquared(), 0, 1);
            if (Vector2.DistanceSquared(at, from + way * share) < Border * Border)
                return true;
        }
        return false;
    }

    // The province at a pixel, found by the triangles of its area.
    private static int? Drawn(DrawnMap map, Vector2 pixel) =>
        map.grid.all.FirstOrDefault(province => province.meshes.Any(mesh => mesh.mesh!.Covers(pixel / 100 * map.config.gridScale)))?.id;

    /// <summary>A file of whole numbers; all others say that they hold nothing.</summary>
    private sealed class Numbers(string file, int[] numbers) : IResourceSource<byte[]>
    {
        /// <summary>
        /// Any other path gets two zeros instead of null, so that reading its counts finds nothing
        /// to load.
        /// </summary>
        public byte[] Load(string path) => path == file ? MemoryMarshal.AsBytes<int>(numbers).ToArray() : new byte[2 * sizeof(int)];

        public IReadOnlyList<byte[]> LoadAll(string folder) => [];
    }
}
