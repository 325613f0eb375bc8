/*
 * Gathers what the city screen needs before it can open: the background, two templates and the
 * animations of the houses. CityBuilderGraphicsLoadingOperation asks the registered
 * ICityGraphicsLoader, and CityBuilderGraphicsLoader runs a GraphicsLoadingTask behind a shared
 * loading. The task takes one part after another through callbacks and ends with either complete
 * graphics or an error text. On success the operation registers the graphics as a service and lets
 * its coroutine finish. The background is the part that is given back explicitly, on failure as
 * well as on release.
 */
using Viruzurive.Metagame.City.Houses;
using Viruzurive.Player.City;

namespace Viruzurive.Metagame.City.Screen;

/// <summary>
/// The templates and pictures from which the city is put together. Houses are no part of it: each grade is drawn and kept only while it is
/// seen.
/// </summary>
public interface ICityGraphics
{
    IBackground background { get; }
    IViewTemplate<ConstructionAnimation> constructionAnimationPrefab { get; }
    IViewTemplate<CityBuilderView> cityBuilderViewPrefab { get; }

    /// <returns>None for a path that no house names.</returns>
    IViewTemplate<CityBuildingTempAnimation>? GetBuildingAnimationPrefab(string path);
}

/// <summary>
/// A callback gets either graphics or an error text, with null for the other. With
/// CityBuilderGraphicsLoader it may also never be called, namely when the loader is released while
/// the parts are still on their way.
/// </summary>
public interface ICityGraphicsLoader
{
    /// <param name="loadedCallback">Called with the graphics, or with what went wrong.</param>
    void Load(Action<ICityGraphics?, string?>? loadedCallback);
}

/// <summary>The paths of the city's templates.</summary>
public sealed class CityComponentsLocator
{
    public ComponentLocator backSpriteLocation => new("Metagame/CityBuilder/background");
    public ComponentLocator constructionTimerPrefabLocation => new("Metagame/CityBuilder/ConstructionTimer");
    public ComponentLocator constructionAnimationPrefabLocation => new("Metagame/CityBuilder/ConstructionAnimation");
    public ComponentLocator cityBuilderViewPrefabLocation => new("Metagame/UI/CityBuilderView");
    public ComponentLocator buildActionViewPrefabLocation => new("Metagame/UI/Widgets/BuildActionWidget");

    /// <summary>The pictures of the houses in the town, a sheet for each grade.</summary>
    public ComponentLocator buildingsSpritesLocation => new("Atlas/Buildings");

    /// <summary>The pictures of the houses on their cards, a sheet for each grade.</summary>
    public ComponentLocator buildingsAvatarsLocation => new("Metagame/Sprites/BuildingsAvatars");

    /// <summary>
    /// For a house named "Inn" this gives "Atlas/Buildings/Inn".
    /// </summary>
    public static string PicturesOf(string houseName) => $"{new CityComponentsLocator().buildingsSpritesLocation.path}/{houseName}";
}

/// <summary>Loads the city's graphics once for all who ask, and keeps them while the player is in the city or on the map.</summary>
public sealed class CityBuilderGraphicsLoader : ObjectUnderProfiler, ICityGraphicsLoader, IReleasable
{
    private readonly SharedLoading<ICityGraphics> loading;
    /// <summary>
    /// Set once and never taken back. It tells a loading that is still running that its result is
    /// no longer wanted.
    /// </summary>
    private bool released;

    public CityBuilderGraphicsLoader(IGameServicesProvider servicesProvider) =>
        loading = new(loadedCallback =>
            new GraphicsLoadingTask(servicesProvider, new()).Run(
                (graphics, error) =>
                {
                    // Release could give back only what was loaded at that moment, so a background
                    // that arrives later is given back here. The waiting callers aren't told.
                    // After an error the graphics are null and there is nothing to give back.
                    if (released)
                        graphics?.background.ReleaseResources(); // the player was quicker
                    else
                        loadedCallback(graphics, error);
                }
            )
        );

    public void Load(Action<ICityGraphics?, string?>? loadedCallback) => loading.Load(loadedCallback);

    public void Release()
    {
        // The background is reached through the shared loading, so this comes before Forget.
        loading.loaded?.background.ReleaseResources();
        loading.Forget();
        released = true;
    }

    /// <summary>
    /// Filled step by step while loading. GraphicsLoadingTask hands it out only when both templates
    /// and all animations are in it, so receivers don't meet the initial nulls.
    /// </summary>
    private sealed class CityGraphics(IBackground background) : ICityGraphics
    {
        public IBackground background { get; } = background;
        public IViewTemplate<ConstructionAnimation> constructionAnimationPrefab { get; set; } = null!;
        public IViewTemplate<CityBuilderView> cityBuilderViewPrefab { get; set; } = null!;
        public Dictionary<string, IViewTemplate<CityBuildingTempAnimation>> buildingsAnimationsPrefabs { get; } = [];

        /// <summary>
        /// Paths are compared exactly, and only those listed by the houses' configuration are ever
        /// stored.
        /// </summary>
        public IViewTemplate<CityBuildingTempAnimation>? GetBuildingAnimationPrefab(string path) =>
            buildingsAnimationsPrefabs.GetValueOrDefault(path);
    }

    /// <summary>Loads the parts one after another; the first that is missing ends it.</summary>
    private sealed class GraphicsLoadingTask(IGameServicesProvider servicesProvider, CityComponentsLocator componentsLocator)
    {
        /// <summary>
        /// Each step starts the next from its own callback, so the method may return before
        /// anything is loaded. The callback is reached either at the end of the chain or at the
        /// first missing part, because a failing step starts no other.
        /// </summary>
        public void Run(Action<CityGraphics?, string?> loadedCallback)
        {
            ComponentLocator back = componentsLocator.backSpriteLocation;
            new SpriteBackgroundBuilder(back.path, servicesProvider.Require<IAssetsProvider>(back.bundle)).Build(background =>
            {
                // Reports directly instead of through Fail, because Fail gives back the background
                // and here there is none.
                if (background is null)
                {
                    loadedCallback(null, $"Cannot load city background from bundle {back.bundle} at {back.path}");
                    return;
                }
                CityGraphics loaded = new(background);
                Take<ConstructionAnimation>(
                    componentsLocator.constructionAnimationPrefabLocation,
                    "building construction animation prefab",
                    animation =>
                    {
                        loaded.constructionAnimationPrefab = animation;
                        Take<CityBuilderView>(componentsLocator.cityBuilderViewPrefabLocation, "city builder view prefab", view =>
                        {
                            loaded.cityBuilderViewPrefab = view;
                            // Several houses or grades may name the same animation; each path is
                            // loaded once. The list is read only now, after both templates have
                            // arrived.
                            LoadAnimations(new(ListAnimationPaths().Distinct()));
                        });
                    }
                );

                // Adds the check for a missing template to Find, so that the next step always
                // receives one. The description goes only into the error text.
                void Take<T>(ComponentLocator from, string what, Action<IViewTemplate<T>> next)
                    where T : class => Find<T>(from, template =>
                    {
                        if (template is null)
                            Fail($"Cannot load {what} from bundle {from.bundle} at {from.path}.");
                        else
                            next(template);
                    });

                // Calls itself after each stored template until the queue is empty. With paths A
                // and B it loads A, then B, and the third call finds nothing left and reports
                // success. A configuration without animations succeeds at the first call.
                void LoadAnimations(Queue<string> paths)
                {
                    if (!paths.TryDequeue(out string? path))
                    {
                        loadedCallback(loaded, null);
                        return;
                    }
                    Find<CityBuildingTempAnimation>(new(path), template =>
                    {
                        if (template is null)
                        {
                            Fail($"Cannot load building animation at {path}.");
                            return;
                        }
                        loaded.buildingsAnimationsPrefabs[path] = template;
                        LoadAnimations(paths);
                    });
                }

                void Fail(string error)
                {
                    // The background is already loaded whenever this runs, and no caller receives
                    // the graphics after a failure, so it has to be given back here.
                    background.ReleaseResources();
                    loadedCallback(null, error);
                }
            });
        }

        private void Find<T>(ComponentLocator from, Action<IViewTemplate<T>?> found)
            where T : class => new PrefabLoader<T>(from.path, servicesProvider.Require<IAssetsProvider>(from.bundle)).Load(found);

        /// <summary>
        /// Runs lazily: the configuration is asked for when the queue is filled, not when the
        /// method is called. Its indices count from 0 up to the totals.
        /// </summary>
        private IEnumerable<string> ListAnimationPaths()
        {
            ICityBuildingsConfig houses = servicesProvider.Require<IConfigsRepository>().GetConfig<ICityBuildingsConfig>("")!;
            for (int i = 0; i < houses.buildingsTotal; i++)
            for (int k = 0; k < houses.GetCityBuildingConfigAt(i).animationsTotal; k++)
                yield return houses.GetCityBuildingConfigAt(i).GetBuildingAnimationConfig(k).GetResourcePath();
        }
    }
}

/// <summary>Loads the city's graphics. If something is missing, it fails once the player has closed the message that says so.</summary>
public sealed class CityBuilderGraphicsLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : ObjectUnderProfiler,
        ILoadingOperation
{
    /// <summary>
    /// Becomes true only on success. After a failure Perform keeps yielding, and OnFailed is the
    /// signal to go by.
    /// </summary>
    private bool finished;

    public event Action? OnFailed;

    /// <summary>
    /// As an iterator it does nothing until it is first advanced; the loading begins then.
    /// </summary>
    public IEnumerator Perform()
    {
        servicesProvider
            .Require<ICityGraphicsLoader>()
            .Load(
                (graphics, error) =>
                {
                    if (graphics is null)
                    {
                        // Passes on the handlers known at this moment, so whoever wants to hear of
                        // a failure must subscribe before the message comes up.
                        servicesProvider.Require<IMessageDialog>().ShowMessage(error!, OnFailed);
                        return;
                    }
                    // Registered before finished is set, so whatever waits for the end of this
                    // operation can already fetch the graphics.
                    servicesProvider.Register(graphics, GameData.CityBuilder);
                    servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
                    finished = true;
                }
            );
        while (!finished)
            yield return null;
    }
}
