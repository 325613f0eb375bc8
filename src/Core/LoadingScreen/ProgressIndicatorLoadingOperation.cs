/*
 * Builds the loading screen by a chain of callbacks: Run loads the view, LoadConfig its
 * configuration, Connect joins model, controller and view, and LoadFading adds the curtain. Each
 * step starts the next only when it has succeeded; otherwise Fail logs the reason and ends the
 * chain with false. Listen to OnCompleted before calling Run, since the outcome isn't repeated.
 */
using Viruzurive.Common.Stores;
using Viruzurive.Core.Device;

namespace Viruzurive.Core.LoadingScreen;

/// <summary>Makes the loading screen and the curtain, which then serve the whole run.</summary>
public sealed class ProgressIndicatorLoadingOperation(IGameServicesProvider servicesProvider) : ObjectUnderProfiler
{
    private readonly ProgressIndicatorComponentsLocator componentsLocator = new();

    /// <summary>Raised once at the end, with whether the operation has succeeded.</summary>
    public event Action<bool>? OnCompleted;

    public void Run()
    {
        ComponentLocator location = componentsLocator.progressIndicatorViewLocation;
        new PrefabLoader<ProgressView>(location.path, AssetsAt(location)).Load(template =>
        {
            if (template is null)
                Fail($"Cannot find progress widget in bundle {location.bundle} at path {location.path}");
            else
                LoadConfig(template.Instantiate(UiManager()));
        });
    }

    /// <summary>
    /// The view is already in the scene at this point, and it stays there if the configuration
    /// can't be loaded.
    /// </summary>
    private void LoadConfig(ProgressView view)
    {
        ComponentLocator location = componentsLocator.configLocation;
        new ProgressConfigLoader(location.path, AssetsAt(location), remoteConfigLoader: null).Load(
            (config, error) =>
            {
                // Without a usable config the loader's error is taken as the reason, so it has to
                // be set in that case.
                if (config is IProgressInfoConfig infos)
                    Connect(view, infos);
                else
                    Fail(error!);
            }
        );
    }

    /// <summary>
    /// Model and view are registered before the curtain is loaded, so they remain available even
    /// when the curtain fails and the outcome is false.
    /// </summary>
    private void Connect(ProgressView view, IProgressInfoConfig config)
    {
        ProgressModel model = new(
            servicesProvider.Require<IAssetsProvider>(SubsystemIdentity.RESOURCES_ASSET_BUNDLE),
            view.world.resources,
            servicesProvider.Require<IRandom<int>>(),
            CreateRepository(config),
            servicesProvider.Require<IPreferences>()
        );
        // Nobody needs to keep the controller: the handlers that it adds to the model's events
        // hold it.
        _ = new ProgressController(model, view);
        servicesProvider.Register(model, GameData.Permanent);
        // The type argument makes the interface the registered type instead of ProgressView.
        servicesProvider.Register<IProgressView>(view, GameData.Permanent);
        LoadFading();
    }

    private void LoadFading()
    {
        ComponentLocator location = componentsLocator.progressFadingLocation;
        new PrefabLoader<ProgressFading>(location.path, AssetsAt(location)).Load(template =>
        {
            if (template is null)
            {
                Fail($"Cannot find progress fading in bundle {location.bundle} at path {location.path}");
                return;
            }
            // Registered before the outcome is told, so that a listener to OnCompleted already
            // finds the curtain.
            servicesProvider.Register(template.Instantiate(UiManager()), GameData.Permanent);
            OnCompleted?.Invoke(true);
        });
    }

    /// <summary>
    /// Adds the entries in the order of their indexes in the config. There is at least one, as the
    /// config loader refuses an empty list.
    /// </summary>
    private static ProgressInfoRepository CreateRepository(IProgressInfoConfig config)
    {
        ProgressInfoRepository repository = new();
        for (int i = 0; i < config.totalElements; i++)
            repository.AddInfo(
                new ProgressInfo(config.GetSpritePathForIndex(i), config.GetHeaderIdForIndex(i), config.GetDescriptionIdsForIndex(i))
            );
        return repository;
    }

    /// <summary>
    /// Ends the chain: no step goes on after calling this, which keeps OnCompleted to a single call
    /// for each run.
    /// </summary>
    private void Fail(string reason)
    {
        Log.Error($"ProgressIndicatorLoadingOperation.Run ~ {reason}");
        OnCompleted?.Invoke(false);
    }

    /// <summary>
    /// The location names the bundle, and the provider registered under that bundle does the
    /// loading, so it has to be registered before Run.
    /// </summary>
    private IAssetsProvider AssetsAt(ComponentLocator location) => servicesProvider.Require<IAssetsProvider>(location.bundle);

    private Transform UiManager() => servicesProvider.Require<Transform>(SubsystemIdentity.UI_MANAGER);
}
