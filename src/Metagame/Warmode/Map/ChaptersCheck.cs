using Viruzurive.Art.Chapters;
using Viruzurive.Common.Content;
using Viruzurive.Engine.Sound;
using Viruzurive.Metagame.Warmode.Fog;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.Metagame.Warmode.Map;

/// <summary>Each chapter can be played to its end: its land fits its provinces, armies go where they may, and a walk from home reaches everything.</summary>
public sealed class ChaptersCheck : IContentCheck
{
    private const string Armies = "Metagame/Warmode/EnemyArmiesConfig.json";

    public void Run(ContentReport report)
    {
        List<ProvinceSettings[]> chapters = [];
        SoundTable? sounds = report.Read<SoundTable>(SoundLibrary.Table);
        for (int map = 1; report.Content.Exists(ChapterLand.PathOf(map)); map++)
        {
            string folder = Path.GetDirectoryName(ChapterLand.PathOf(map))!;
            ProvinceSettings[] provinces = report.Read<ProvincesParametersConfig>(folder + "/provinces_config.json")?.provinces ?? [];
            chapters.Add(provinces);
            if (report.Read<ChapterLand>(ChapterLand.PathOf(map)) is { } land)
                foreach ((string field, string reason) in LandFaults.Find(land, [.. provinces.Select(province => province.neighbours)])) report.Fault(ChapterLand.PathOf(map), field, reason);
            string music = $"map_{map}";
            if (sounds is not null && !(sounds.playlists.ContainsKey(music) && sounds.places.ContainsKey(music))) report.Fault(SoundLibrary.Table, "playlists and places", $"need '{music}': the chapter is silent.");
            if (report.Read<HolesParametersConfig>(folder + "/holes_config.json") is { } holes) Walk(report, folder, provinces, holes.holes);
        }
        report.Count("chapters", chapters.Count);
        if (report.Read<EnemyArmiesParametersConfig>(Armies) is { } armies)
            for (int i = 0; i < armies.armies.Length; i++) CheckArmy(report, $"armies[{i}].destinations", armies.armies[i], chapters);
    }

    private static void CheckArmy(ContentReport report, string field, ArmySettings army, List<ProvinceSettings[]> chapters)
    {
        foreach (ArmyDestination destination in ArmyDestination.ReadList(army.destinations))
        {
            ProvinceSettings? province = chapters.ElementAtOrDefault(destination.mapIndex)?.ElementAtOrDefault(destination.provinceId);
            if (province is null) report.Fault(Armies, field, $"leads to province {destination.provinceId} of chapter {destination.m}, which there isn't.");
            else if (province.nativeUserProvince) report.Fault(Armies, field, $"leads to province {destination.provinceId} of chapter {destination.m}, which nobody can take from the player.");
        }
    }

    // As a player who takes whatever he can.
    private static void Walk(ContentReport report, string folder, ProvinceSettings[] provinces, HoleSettings[] holes)
    {
        HashSet<int> own = [.. provinces.Where(province => province.nativeUserProvince).Select(province => province.id)], open = [];
        if (own.Count == 0) report.Fault(folder + "/provinces_config.json", "provinces", "has none that belongs to the player from the start.");
        for (int before = -1; before != own.Count + open.Count;)
        {
            before = own.Count + open.Count;
            foreach (HoleSettings hole in holes.Where(hole => hole.connectedProvincesIds.All(own.Contains))) open.UnionWith(hole.unlockedProvincesIds);
            own.UnionWith(provinces.Where(province => open.Contains(province.id) && province.neighbours.Any(own.Contains)).Select(province => province.id).ToArray());
        }
        foreach (ProvinceSettings province in provinces.Where(province => !own.Contains(province.id)))
            report.Fault(folder + "/provinces_config.json", $"provinces[{province.id}]", open.Contains(province.id) ? "can't be reached over any border." : "stays under the fog: no hole that can burn opens it.");
        if (!provinces.Any(province => province.chapterExit)) report.Fault(folder + "/provinces_config.json", "provinces", "has no way out: none is the chapterExit.");
        foreach (HoleSettings hole in holes)
            foreach (int id in hole.connectedProvincesIds.Concat(hole.unlockedProvincesIds).Where(id => id < 0 || id >= provinces.Length))
                report.Fault(folder + "/holes_config.json", $"holes[{hole.id}]", $"names province {id}, which there isn't.");
    }
}
