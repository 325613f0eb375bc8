/*
 * Loads the templates of the map's screen and hands them over as one IWarmodeGraphics. Load goes
 * through SharedLoading to GraphicsLoadingTask, which loads five single templates, each from the
 * callback of the one before, and then the holes named in the config. The first failure ends the
 * chain with null and a message; success gives the graphics and a null message.
 */
using Viruzurive.Metagame.Warmode.Fog;
using Viruzurive.Metagame.Warmode.Map;
using Viruzurive.Metagame.Warmode.Map.Grid;
using Viruzurive.Metagame.Warmode.Map.Layout;

namespace Viruzurive.Metagame.Warmode.Screen;

/// <summary>The templates from which the map's screen is put together.</summary>
public interface IWarmodeGraphics
{
    IViewTemplate<MapGridBack> mapGridBackPrefab { get; }
    IViewTemplate<MapGridObjects> mapGridObjectsPrefab { get; }
    IViewTemplate<BezierProvincesGrid> mapGridPrefab { get; }
    IViewTemplate<ConquestMapBook> conquestMapBookPrefab { get; }
    IViewTemplate<WarmodeView> warmodeViewPrefab { get; }
    /// <summary>
    /// Null when no hole template was loaded for this path.
    /// </summary>
    IViewTemplate<Hole>? GetHolePrefab(string holePath);
}

public interface IWarmodeGraphicsLoader
{
    /// <param name="loadedCallback">Gets the graphics, or what went wrong.</param>
    void Load(Action<IWarmodeGraphics?, string?>? loadedCallback);
}

/// <summary>Loads the map's templates once for all who ask.</summary>
public sealed class WarmodeGraphicsLoader(IGameServicesProvider servicesProvider) : ObjectUnderProfiler, IWarmodeGraphicsLoader
{
    private readonly SharedLoading<IWarmodeGraphics> loading = new(loadedCallback =>
        new GraphicsLoadingTask(servicesProvider, new()).Run(loadedCallback)
    );

    public void Load(Action<IWarmodeGraphics?, string?>? loadedCallback) => loading.Load(loadedCallback);

    private sealed class WarmodeGraphics : IWarmodeGraphics
    {
        /// <summary>
        /// This and the next four start as null despite their types. GraphicsLoadingTask fills them
        /// and passes the object on only after the last step, so a receiver finds them set.
        /// </summary>
        public IViewTemplate<MapGridBack> mapGridBackPrefab { get; set; } = null!;
        public IViewTemplate<MapGridObjects> mapGridObjectsPrefab { get; set; } = null!;
        public IViewTemplate<BezierProvincesGrid> mapGridPrefab { get; set; } = null!;
        public IViewTemplate<ConquestMapBook> conquestMapBookPrefab { get; set; } = null!;
        public IViewTemplate<WarmodeView> warmodeViewPrefab { get; set; } = null!;
        /// <summary>
        /// Keyed by the template's path, so holes with the same path share one template.
        /// </summary>
        public Dictionary<string, IViewTemplate<Hole>> holesPrefabs { get; } = [];

        public IViewTemplate<Hole>? GetHolePrefab(string holePath) => holesPrefabs.GetValueOrDefault(holePath);
    }

    /// <summary>One template after another; the first that is missing ends it.</summary>
    private sealed class GraphicsLoadingTask(IGameServicesProvider servicesProvider, WarmodeComponentsLocator componentsLocator)
    {
        public void Run(Action<WarmodeGraphics?, string?> loadedCallback)
        {
            IConfigsRepository configs = servicesProvider.Require<IConfigsRepository>();
            IMapGridConfig map = configs.GetConfig<IMapGridConfig>("")!;
            WarmodeGraphics loaded = new();
            // The back and the objects come from the map's config, the next three from the fixed
            // locations. Each step stores its template before it asks for the next.
            Take<MapGridBack>(new(map.backLocator), "map back", back =>
            {
                loaded.mapGridBackPrefab = back;
                Take<MapGridObjects>(new(map.objectsLocator), "map objects", objects =>
                {
                    loaded.mapGridObjectsPrefab = objects;
                    Take<BezierProvincesGrid>(componentsLocator.gridPrefabLocation, "grid", grid =>
                    {
                        loaded.mapGridPrefab = grid;
                        Take<ConquestMapBook>(componentsLocator.bookPrefabLocation, "map book", book =>
                        {
                            loaded.conquestMapBookPrefab = book;
                            Take<WarmodeView>(componentsLocator.warmodeViewPrefabLocation, "warmode view", view =>
                            {
                                loaded.warmodeViewPrefab = view;
                                // The holes come last, starting at index 0; their number comes
                                // from the config.
                                LoadHoles(configs.GetConfig<IHolesConfig>("")!, 0);
                            });
                        });
                    });
                });
            });

            // Loads one template and goes on with next only if it was found. The text in what
            // serves the error message alone.
            void Take<T>(ComponentLocator from, string what, Action<IViewTemplate<T>> next)
                where T : class =>
                new PrefabLoader<T>(from.path, servicesProvider.Require<IAssetsProvider>(from.bundle)).Load(template =>
                {
                    if (template is null)
                        loadedCallback(null, $"Cannot load {what} prefab from bundle {from.bundle} at {from.path}.");
                    else
                        next(template);
                });

            // Goes through the holes by index and calls itself from the callback, so one template
            // loads at a time. Paths already loaded are skipped: for the paths a, b, a it loads a
            // and b, skips index 2, reaches 3, the total, and finishes. With no holes it finishes
            // at once.
            void LoadHoles(IHolesConfig holes, int index)
            {
                while (index < holes.holesTotal && loaded.holesPrefabs.ContainsKey(holes.GetHolePrefabPath(index)))
                    index++;
                if (index >= holes.holesTotal)
                {
                    loadedCallback(loaded, null);
                    return;
                }
                string path = holes.GetHolePrefabPath(index);
                new PrefabLoader<Hole>(path, servicesProvider.Require<IAssetsProvider>(nameof(Bundle.Resources))).Load(template =>
                {
                    if (template is null)
                        loadedCallback(null, $"Cannot load holes prefab at {path}.");
                    else
                    {
                        // Stored before the next round, which relies on it to skip the same path.
                        loaded.holesPrefabs[path] = template;
                        LoadHoles(holes, index + 1);
                    }
                });
            }
        }
    }
}
