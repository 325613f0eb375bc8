using Viruzurive.Engine.Frames;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Resources;
using Viruzurive.Metagame.Warmode.Map.Grid;
using Viruzurive.Metagame.Warmode.Map.Layout;
using Viruzurive.Metagame.Warmode.Screen;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.Metagame.Warmode.Map;

/// <summary>Puts the map together from its layout: areas, outlines, fronts, and what a click finds.</summary>
public sealed class GridLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor) : LoadingOperationWithoutFailResult
{
    private const float PIXELS_PER_UNIT = 100;

    public override IEnumerator Perform()
    {
        IMapGridConfig config = servicesProvider.Require<IConfigsRepository>().GetConfig<IMapGridConfig>("")!;
        IWarmodeGraphics graphics = servicesProvider.Require<IWarmodeGraphics>();
        Vector3 scale = new(config.gridScale);

        MapGridBack back = graphics.mapGridBackPrefab.Instantiate();
        back.transform.localScale = scale;
        servicesProvider.Register(back, GameData.Warmode);
        MapGridObjects objects = graphics.mapGridObjectsPrefab.Instantiate();
        objects.transform.localScale = scale;
        servicesProvider.Register(objects, GameData.Warmode);

        BezierProvincesGrid grid = graphics.mapGridPrefab.Instantiate();
        grid.SetProvincesLayout(World.current.resources.Load<ProvincesViewLayout>(config.provincesViewLayout) ?? new([], []));
        grid.transform.localScale = scale;
        servicesProvider.Register(grid, GameData.Warmode);

        Fill(grid, objects, config, World.current.resources);
        grid.InstantiateProvincesViews(servicesProvider.Require<IProvincesProvider>());
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield break;
    }

    /// <summary>Reads all that is drawn along borders, and the click map.</summary>
    public static void Fill(BezierProvincesGrid grid, MapGridObjects objects, IMapGridConfig config, ResourceLibrary resources)
    {
        Transform triangles = new SceneObject("triangles", grid.transform).transform;
        triangles.position = new(config.gridPosition * config.gridScale, 0);
        triangles.localScale = new(1 / config.gridScale, -1 / config.gridScale, 1 / config.gridScale);

        MeshRenderer[][] shades = AddProvinces(grid, config, Open(config.provincesData));
        Territory territory = new(shades, objects.provinces);
        using (LayoutReader glow = Open(config.outlinesGlowTriangles))
            foreach (MeshRenderer mesh in glow.Meshes("outline", 2))
                mesh.color = config.outlinesGlowColor;
        using (LayoutReader lines = Open(config.outlinesTriangles))
            foreach (MeshRenderer mesh in lines.Meshes("outline", 3))
                mesh.color = config.outlinesColor;
        using (LayoutReader fronts = Open(config.frontsTriangles))
            foreach ((int provinceId, Front front) in fronts.Fronts(4))
                grid.AddFront(provinceId, front);
        foreach (FrontOrnament ornament in config.frontOrnaments)
            using (LayoutReader fronts = Open(ornament.triangles))
                territory.Add(ornament, fronts.Fronts(ornament.sortingOrder));
        grid.SetClickMap(ReadClicks(config, Open(config.clickMap)));
        grid.territory = territory;

        LayoutReader Open(string path) => new(resources.Load<byte[]>(path) ?? [], triangles, config.gridScale);
    }

    // Each area of a province is there twice: once for blinking, once for the shade while the province is out of reach.
    private static MeshRenderer[][] AddProvinces(BezierProvincesGrid grid, IMapGridConfig config, LayoutReader reader)
    {
        using (reader)
        {
            ProvinceInfo[] provinces = new ProvinceInfo[reader.Number()];
            for (int i = 0; i < provinces.Length; i++)
            {
                int id = reader.Number();
                Vector2 center = new(
                    reader.Number() / PIXELS_PER_UNIT + config.gridPosition.X,
                    -reader.Number() / PIXELS_PER_UNIT + config.gridPosition.Y
                );
                provinces[id] = new(id, center * config.gridScale, reader.Numbers(), reader.Meshes("province", 1));
            }
            foreach (ProvinceInfo province in provinces)
                grid.AddProvince(province);
            grid.InitializeDistances();
            return [.. provinces.Select(static province => province.meshes.Select(Shade).ToArray())];
        }
    }

    private static MeshRenderer Shade(MeshRenderer area) =>
        new SceneObject("shade", area.transform.parent).Add(
            new MeshRenderer
            {
                mesh = area.mesh,
                sortingOrder = 8,
                stands = true,
                color = default, // far borders lie in it too
            }
        );

    private static ClickMap ReadClicks(IMapGridConfig config, LayoutReader reader)
    {
        using (reader)
        {
            (int rows, int cols) = (reader.Number(), reader.Number());
            ClickMap map = new(rows, cols, config.gridPosition, PIXELS_PER_UNIT, config.gridScale);
            for (int row = 0; row < rows; row++)
            for (int col = 0; col < cols; col++)
                map.Set(row, col, reader.Number());
            return map;
        }
    }
}
