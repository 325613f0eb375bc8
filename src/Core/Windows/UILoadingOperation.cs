/*
 * Run loads the UIManager template from its bundle; the callback then logs a failure, or
 * instantiates the template and registers the result. OnCompleted comes last on both ways, so
 * after a success its listeners find the manager, its transform and the input blocker already
 * registered.
 */
namespace Viruzurive.Core.Windows;

/// <summary>Makes the manager of all windows, before any window.</summary>
public sealed class UILoadingOperation(IGameServicesProvider servicesProvider) : ObjectUnderProfiler
{
    private readonly UIComponentsLocator componentsLocator = new();

    /// <summary>Raised at the end, with whether the operation has succeeded.</summary>
    public event Action<bool>? OnCompleted;

    public void Run()
    {
        ComponentLocator location = componentsLocator.uiManagerLocation;
        new PrefabLoader<UIManager>(location.path, servicesProvider.Require<IAssetsProvider>(location.bundle)).Load(template =>
        {
            if (template is null)
                Log.Error($"Cannot find UIManager in bundle {location.bundle} at path {location.path}");
            else
                Register(template.Instantiate());
            OnCompleted?.Invoke(template is not null);
        });
    }

    private void Register(UIManager manager)
    {
        manager.audioPlayer = servicesProvider.Get<IAudioPlayer>();
        servicesProvider.Register(manager, GameData.Permanent);
        servicesProvider.Register<Transform>(manager.transform, SubsystemIdentity.UI_MANAGER, GameData.Permanent);
        // The template must hold an InputBlocker, active or not: without one First throws, and
        // OnCompleted is not reached.
        InputBlocker blocker = manager.sceneObject.FindAll<InputBlocker>(inactiveToo: true).First();
        blocker.UnlockInput();
        servicesProvider.Register(blocker, GameData.Permanent);
    }
}
