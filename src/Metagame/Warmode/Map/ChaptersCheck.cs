/*
 * Reads the chapters' configuration and reports what would stop or spoil the play, going on after
 * a fault to gather the rest. Run takes the chapters one by one: land, map files, music,
 * defenders, battlefields, and then a conquest played through by Walk. Enemy armies come last,
 * because their destinations may lead to any chapter and need the full list. Several checks use a
 * province's id as its index in the array, so the two have to agree.
 */
using Viruzurive.Art.Chapters;
using Viruzurive.Common.Content;
using Viruzurive.Engine.Sound;
using Viruzurive.Metagame.Warmode.Fog;
using Viruzurive.Metagame.Warmode.Map.Layout;
using Viruzurive.Metagame.Warmode.Map.Templates;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.Metagame.Warmode.Map;

/// <summary>
/// Checks that each chapter can be played to its end: its land fits its provinces, armies go where they may, and every province can be
/// reached from home.
/// </summary>
public sealed class ChaptersCheck : IContentCheck
{
    private const string Armies = "Metagame/Warmode/EnemyArmiesConfig.json",
        HeroLevels = "Metagame/Heroes/HeroLevels.json";

    /// <summary>
    /// How many borders lie at least between two provinces with the same battlefield, so that each feels like a place of its own.
    /// </summary>
    private const int WayToSameField = 4;

    public void Run(ContentReport report)
    {
        List<ProvinceSettings[]> chapters = [];
        // Stays empty if the levels can't be read, and then no enemy is taken for a player's hero.
        HashSet<string> playersHeroes =
        [
            .. report.Read<HeroLevelsParametersConfig>(HeroLevels)?.maxLevels.Select(hero => hero.heroId) ?? [],
        ];
        ViewTemplates templates = new(typeof(HoleTemplate).Assembly);
        SoundTable? sounds = report.Read<SoundTable>(SoundLibrary.Table);
        // Ends at the first number without a land: with lands 1, 2 and 4, the fourth isn't looked
        // at.
        for (int map = 1; report.Content.Exists(ChapterLand.PathOf(map)); map++)
        {
            string folder = ChapterLand.FolderOf(map);
            ProvinceSettings[] provinces = report.Read<ProvincesParametersConfig>(folder + "/provinces_config.json")?.provinces ?? [];
            // Added even when the file couldn't be read, as an empty array, so that chapter n
            // stays at index n - 1 for the armies' check.
            chapters.Add(provinces);
            if (report.Read<ChapterLand>(ChapterLand.PathOf(map)) is { } land)
                foreach ((string field, string reason) in LandFaults.Find(land, [.. provinces.Select(province => province.neighbours)]))
                    report.Fault(ChapterLand.PathOf(map), field, reason);
            CheckPaths(folder + "/grid_config.json");
            string music = $"map_{map}";
            // The music must be named in both tables; being in one of them isn't enough.
            if (sounds is not null && !(sounds.playlists.ContainsKey(music) && sounds.places.ContainsKey(music)))
                report.Fault(SoundLibrary.Table, "playlists and places", $"need '{music}': the chapter is silent.");
            foreach (ProvinceSettings province in provinces)
                CheckEnemies(folder + "/provinces_config.json", $"provinces[{province.id}].defenders", province.defenders);
            CheckFields(report, folder + "/provinces_config.json", provinces);
            // Skips the rest of this chapter, so a check that doesn't need the holes belongs above
            // this line.
            if (report.Read<HolesParametersConfig>(folder + "/holes_config.json") is not { } holes)
                continue;
            Walk(report, folder, provinces, holes.holes);
            foreach (HoleSettings hole in holes.holes)
                CheckLook(folder + "/holes_config.json", hole);
        }
        report.Count("chapters", chapters.Count);
        if (report.Read<EnemyArmiesParametersConfig>(Armies) is { } armies)
            for (int i = 0; i < armies.armies.Length; i++)
            {
                ArmySettings army = armies.armies[i];
                CheckArmy(report, $"armies[{i}].destinations", army, chapters);
                CheckEnemies(Armies, $"armies[{i}]", [army.heroId1, army.heroId2, army.heroId3, .. army.defenders]);
            }

        void CheckPaths(string file)
        {
            // Reading may return a grid and still report a fault in it. Comparing the count before
            // and after catches that case, so that the paths below aren't used while one is
            // missing.
            int faults = report.Faults.Count;
            if (report.Read<MapGridParametersConfig>(file) is not { } grid || report.Faults.Count > faults)
                return; // a path is missing, and that is told
            (string Field, string Path)[] made =
            [
                ("provincesData", grid.provincesData),
                ("outlinesTriangles", grid.outlinesTriangles),
                ("outlinesGlowTriangles", grid.outlinesGlowTriangles),
                ("frontsTriangles", grid.frontsTriangles),
                ("clicksMapData", grid.clicksMapData),
                .. (grid.frontOrnaments ?? []).Select(
                    static (ornament, index) => ($"frontOrnaments[{index}].triangles", ornament.triangles)
                ),
            ];
            foreach ((string field, string path) in made)
                Tell(field, path, MapLayoutFiles.CanLoad(report.Content, path));
            Tell("provincesViewLayout", grid.provincesViewLayout, MapLayoutFiles.CanLoadLayout(report.Content, grid.provincesViewLayout));
            // The type test fails both when no template has this path and when the template there
            // builds something else.
            Tell(
                "backPrefabLocator",
                grid.backPrefabLocator.path,
                templates.Load(grid.backPrefabLocator.path) is IViewTemplate<MapGridBack>
            );
            Tell(
                "decorsPrefabLocator",
                grid.decorsPrefabLocator.path,
                templates.Load(grid.decorsPrefabLocator.path) is IViewTemplate<MapGridObjects>
            );

            void Tell(string field, string path, bool isFound)
            {
                if (!isFound)
                    report.Fault(file, field, $"is \"{path}\", and nothing lies there: the land can't be entered.");
            }
        }

        void CheckEnemies(string file, string field, string[] enemies)
        {
            foreach (string hero in enemies.Where(playersHeroes.Contains))
                report.Fault(file, field, $"names {hero}, who fights for the player.");
        }

        void CheckLook(string file, HoleSettings hole)
        {
            if (templates.Load(hole.prefabPath) is not IViewTemplate<Hole>)
                report.Fault(file, $"holes[{hole.id}].prefabPath", $"is \"{hole.prefabPath}\", and no hole looks like that.");
            // Both sides count: a scale of (1, 0) is a fault too.
            if (hole.scale is not { X: > 0, Y: > 0 })
                report.Fault(file, $"holes[{hole.id}].scale", "must be more than 0 both ways, or nothing burns open.");
        }
    }

    /// <summary>
    /// Finds fault with destinations that don't exist or that belong to the player for good. A
    /// missing chapter and a missing province both end as null here, because ElementAtOrDefault
    /// doesn't throw outside the range.
    /// </summary>
    private static void CheckArmy(ContentReport report, string field, ArmySettings army, List<ProvinceSettings[]> chapters)
    {
        foreach (ArmyDestination destination in ArmyDestination.ReadList(army.destinations))
        {
            ProvinceSettings? province = chapters.ElementAtOrDefault(destination.mapIndex)?.ElementAtOrDefault(destination.provinceId);
            if (province is null)
                report.Fault(Armies, field, $"leads to province {destination.provinceId} of chapter {destination.m}, which there isn't.");
            else if (province.nativeUserProvince)
                report.Fault(
                    Armies,
                    field,
                    $"leads to province {destination.provinceId} of chapter {destination.m}, which nobody can take from the player."
                );
        }
    }

    /// <summary>
    /// Spreads out from each province border by border and looks for its battlefield among those
    /// less than WayToSameField away. In a row of provinces 0-1-2-3-4, the field of 0 may come
    /// again in 4, but in 3 it is reported as 3 away. Provinces without a battlefield of their own
    /// are left out as starting points.
    /// </summary>
    private static void CheckFields(ContentReport report, string file, ProvinceSettings[] provinces)
    {
        foreach (ProvinceSettings province in provinces.Where(province => province.map.Length > 0))
        {
            // Holds the start as well, or the way would lead back to it over the first border.
            HashSet<int> known = [province.id];
            int[] edge = [province.id];
            for (int way = 1; way < WayToSameField; way++)
            {
                // Add is false for a province already seen, so each turns up once, at its shortest
                // distance. The new array is filled completely before edge is replaced.
                edge = [.. edge.SelectMany(id => provinces.ElementAtOrDefault(id)?.neighbours ?? []).Where(known.Add)];
                // The greater id alone is reported, so that a pair isn't told twice, once from
                // each end.
                foreach (int id in edge.Where(id => id > province.id && provinces.ElementAtOrDefault(id)?.map == province.map))
                    report.Fault(
                        file,
                        $"provinces[{id}].map",
                        $"is {province.map}, as in province {province.id}, which is only {way} away: a field comes again {WayToSameField} provinces on at the earliest."
                    );
            }
        }
    }

    // Conquers all provinces that can be reached, as a player would.
    private static void Walk(ContentReport report, string folder, ProvinceSettings[] provinces, HoleSettings[] holes)
    {
        // What the player holds, and what the burnt holes have freed from the fog. A province is
        // conquered when it is in the second and borders on the first; those that are his from the
        // start need neither.
        HashSet<int> own = [.. provinces.Where(province => province.nativeUserProvince).Select(province => province.id)],
            open = [];
        if (own.Count == 0)
            report.Fault(folder + "/provinces_config.json", "provinces", "has none that belongs to the player from the start.");
        // Repeats until a round adds nothing; -1 lets the first round in, and as both sets can
        // only grow, it ends. Say 0 is owned, a hole at 0 opens 1 and 2, and the way runs 0-1-2:
        // the sum goes from 1 to 4 with province 1, to 5 with province 2, and then stays at 5.
        for (int before = -1; before != own.Count + open.Count; )
        {
            before = own.Count + open.Count;
            // A hole burns when all its connected provinces are owned; one without any burns at
            // once.
            foreach (HoleSettings hole in holes.Where(hole => hole.connectedProvincesIds.All(own.Contains)))
                open.UnionWith(hole.unlockedProvincesIds);
            // The round's conquests are gathered in an array first, since the query reads own,
            // which must not change under it.
            own.UnionWith(
                provinces
                    .Where(province => open.Contains(province.id) && province.neighbours.Any(own.Contains))
                    .Select(province => province.id)
                    .ToArray()
            );
        }
        // Tells the two causes apart: a province that was opened lacks an owned neighbour, any
        // other was never opened.
        foreach (ProvinceSettings province in provinces.Where(province => !own.Contains(province.id)))
            report.Fault(
                folder + "/provinces_config.json",
                $"provinces[{province.id}]",
                open.Contains(province.id) ? "can't be reached over any border." : "stays under the fog: no hole that can burn opens it."
            );
        if (!provinces.Any(province => province.chapterExit))
            report.Fault(folder + "/provinces_config.json", "provinces", "has no way out: none is the chapterExit.");
        // A connected id that doesn't exist can't be owned, so such a hole never burns and its
        // provinces may be reported above as well.
        foreach (HoleSettings hole in holes)
        foreach (int id in hole.connectedProvincesIds.Concat(hole.unlockedProvincesIds).Where(id => id < 0 || id >= provinces.Length))
            report.Fault(folder + "/holes_config.json", $"holes[{hole.id}]", $"names province {id}, which there isn't.");
    }
}
