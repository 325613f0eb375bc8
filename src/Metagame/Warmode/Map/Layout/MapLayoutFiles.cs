using Viruzurive.Art.Chapters;
using Viruzurive.Art.Chapters.Geometry;
using Viruzurive.Common.Content;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Resources;
using Viruzurive.Metagame.Warmode.Fog;
using Viruzurive.Player.Warmode.Provinces;
using HoleShape = Viruzurive.Metagame.Warmode.Fog.HoleShape;

namespace Viruzurive.Metagame.Warmode.Map.Layout;

/// <summary>
/// Makes the binary assets of a map from its land.json when they are first asked for: whoever changes the land sees it at the next start,
/// and nothing can be out of date. All others are files.
/// </summary>
public sealed class MapLayoutFiles(ResourceLibrary resources)
    : IResourceSource<byte[]>,
        IResourceSource<ProvincesViewLayout>,
        IResourceSource<HoleShapes>,
        IResourceSource<LandLife>
{
    private const string Land = "/land.json";

    private readonly Dictionary<string, Task<byte[]>> made = [];
    private (string Folder, LandPlan Plan)? last;
    private (string Folder, Task<HoleShapes> Shapes)? lastHoles;

    /// <summary>Whether a map's file can be loaded from this path: it lies there, or is made from the land beside it.</summary>
    public static bool CanLoad(ContentFolder content, string path)
    {
        (string folder, string name) = Split(path);
        return content.Exists(path + ".bytes") || LayoutFiles.Names.Contains(name) && content.Exists(folder + Land);
    }

    /// <summary>Whether a map's layout can be loaded from this path: it is made from the land beside it, whatever its own name.</summary>
    public static bool CanLoadLayout(ContentFolder content, string path) => content.Exists(Split(path).Folder + Land);

    byte[]? IResourceSource<byte[]>.Load(string path)
    {
        (string folder, string name) = Split(path);
        if (!LayoutFiles.Names.Contains(name) || !resources.content.Exists(folder + Land))
            return resources.content.Exists(path + ".bytes") ? File.ReadAllBytes(resources.content.PathOf(path + ".bytes")) : null;
        if (!made.ContainsKey(path))
            Prepare(folder);
        made.Remove(path, out Task<byte[]>? file);
        return file!.Result;
    }

    IReadOnlyList<byte[]> IResourceSource<byte[]>.LoadAll(string folder) => [];

    /// <summary>Starts to build all files of a map at once. Whoever needs one waits for it.</summary>
    public Task Prepare(string folder)
    {
        if (!resources.content.Exists(folder + Land))
            return Task.CompletedTask;
        LandPlan plan = PlanOf(folder);
        made.Clear();
        foreach (string name in LayoutFiles.Names)
            made[$"{folder}/{name}"] = Task.Run(() => LayoutFiles.Write(plan, name));
        return Task.WhenAll([.. made.Values, BeginHoles(folder) ?? Task.CompletedTask]);
    }

    ProvincesViewLayout? IResourceSource<ProvincesViewLayout>.Load(string path)
    {
        (string folder, _) = Split(path);
        if (!resources.content.Exists(folder + Land))
            return null;
        ProvincesParametersConfig? provinces = resources.Load<ProvincesParametersConfig>(folder + "/provinces_config");
        return ViewPlaces.For(PlanOf(folder), id => id < provinces?.provinces.Length ? provinces.provinces[id].resources.Length : 1);
    }

    IReadOnlyList<ProvincesViewLayout> IResourceSource<ProvincesViewLayout>.LoadAll(string folder) => [];

    HoleShapes? IResourceSource<HoleShapes>.Load(string path) => BeginHoles(Split(path).Folder)?.Result;

    IReadOnlyList<HoleShapes> IResourceSource<HoleShapes>.LoadAll(string folder) => [];

    LandLife? IResourceSource<LandLife>.Load(string path) =>
        resources.content.Exists(Split(path).Folder + Land) ? ChapterPictures.LifeOf(PlanOf(Split(path).Folder).Land) : null;

    IReadOnlyList<LandLife> IResourceSource<LandLife>.LoadAll(string folder) => [];

    // The holes' shapes take longest to build, but they are small and never change, so they are kept.
    private Task<HoleShapes>? BeginHoles(string folder)
    {
        if (lastHoles is var (known, begun) && known == folder)
            return begun;
        if (!resources.content.Exists(folder + Land) || resources.Load<HolesParametersConfig>(folder + "/holes_config") is not { } config)
            return null;
        LandPlan plan = PlanOf(folder);
        Task<HoleShapes> shaping = Task.Run(() => Shape(plan, config));
        lastHoles = (folder, shaping);
        return shaping;
    }

    private static HoleShapes Shape(LandPlan plan, HolesParametersConfig config)
    {
        HashSet<int> closed = [.. plan.Provinces.Select(province => province.Id)];
        Dictionary<int, HoleShape> shapes = [];
        foreach (HoleSettings hole in config.holes)
        {
            closed.ExceptWith(hole.unlockedProvincesIds);
            shapes[hole.id] = new(
                [
                    .. Viruzurive
                        .Art.Chapters.Geometry.HoleShape.For(plan, hole.unlockedProvincesIds, closed)
                        .Select(bite => new FogBite(Place(bite.At), bite.Radius / ChapterPictures.PixelsPerUnit)),
                ],
                Place(plan.Land.provinces[hole.connectedProvincesIds.Append(hole.unlockedProvincesIds[0]).First()].Site)
            );
        }
        return new(shapes);

        static Vector2 Place(Vector2 pixel) => new Vector2(pixel.X, -pixel.Y) / ChapterPictures.PixelsPerUnit;
    }

    private static (string Folder, string Name) Split(string path) =>
        path.LastIndexOf('/') is >= 0 and var slash ? (path[..slash], path[(slash + 1)..]) : ("", path);

    private LandPlan PlanOf(string folder)
    {
        if (last is not var (known, plan) || known != folder)
            last = (folder, plan = new(StrictJson.ReadFile<ChapterLand>(resources.content.PathOf(folder + Land))));
        return plan;
    }
}
