/*
 * Builds a chapter's map in a world of its own, so that tests can look at the geometry and views
 * and let time pass. The constructor does all the loading, and afterwards world, config and grid
 * are ready to use. Place turns picture pixels into world units: with gridPosition (0, 0) and
 * scale 1, pixel (200, 300) lies at (2, -3), and with scale 2 at (4, -6).
 */
using Viruzurive.Engine.Frames;
using Viruzurive.Game.Start;
using Viruzurive.Metagame.Warmode.Map;
using Viruzurive.Metagame.Warmode.Map.Grid;
using Viruzurive.Metagame.Warmode.Map.Layout;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.Tests.Metagame.Warmode.Map;

/// <summary>The map of a chapter with all its geometry and views, and without a screen.</summary>
internal sealed class DrawnMap : IDisposable
{
    public DrawnMap(int map, float gridScale = 1)
    {
        // The templates and files have to be registered before the first Load below. The same
        // files object serves two types, raw bytes and view layouts.
        world.resources.Add(MachineExtensions.AllTemplates());
        MapLayoutFiles files = new(world.resources);
        world.resources.Add<byte[]>(files);
        world.resources.Add<ProvincesViewLayout>(files);
        string folder = $"Metagame/Warmode/Maps/map_{map}";
        config = new MapGridConfigLoader.MapGridConfig(
            world.resources.Load<MapGridParametersConfig>(folder + "/grid_config")! with
            {
                gridScale = gridScale,
            }
        );
        grid = CreateGrid(world);
        grid.SetProvincesLayout(world.resources.Load<ProvincesViewLayout>(config.provincesViewLayout)!);
        // The same scale is in the config, from which Place calculates. The two must agree, or
        // points would miss the drawn land.
        grid.transform.localScale = new(gridScale);
        GridLoadingOperation.Fill(grid, new SceneObject("objects").Add(new MapGridObjects()), config, world.resources);
        // Comes last, when the grid has its layout and has been filled.
        grid.InstantiateProvincesViews(new ProvincesProvider());
    }

    public World world { get; } = new();
    public IMapGridConfig config { get; }
    public BezierProvincesGrid grid { get; }

    /// <summary>Creates a map without land.</summary>
    public static BezierProvincesGrid CreateGrid(World world) =>
        ((IViewTemplate<BezierProvincesGrid>)world.resources.Load<ITemplate>("Metagame/Warmode/Prefabs/provinces_grid")!).Instantiate();

    /// <summary>From a pixel of the map's picture to the world.</summary>
    public Vector2 Place(Vector2 pixel) => (config.gridPosition + new Vector2(pixel.X, -pixel.Y) / 100) * config.gridScale;

    /// <summary>
    /// Goes on in whole steps of .05, so Run(.12) makes three steps and Run(0) none.
    /// </summary>
    public void Run(float seconds)
    {
        for (float passed = 0; passed < seconds; passed += .05f)
            world.Step(.05f, draws: false);
    }

    public void Dispose() => world.Dispose();
}
