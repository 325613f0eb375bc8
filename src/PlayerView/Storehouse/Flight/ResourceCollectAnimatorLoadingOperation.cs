/*
 * Loads the prefab of the currency flight animator and registers its view for the metagame.
 * Perform starts the load and then waits frame by frame until the callback has put the view in
 * place. If there is no prefab, a message is shown, and OnFailed is raised when that message calls
 * back.
 */
namespace Viruzurive.PlayerView.Storehouse.Flight;

public sealed class ResourceCollectAnimatorLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : ILoadingOperation
{
    private readonly ComponentLocator location = new UIComponentsLocator().resourceCollectAnimatorLocation;

    public event Action? OnFailed;

    public IEnumerator Perform()
    {
        bool running = true;
        new PrefabLoader<ResourceCollectAnimatorView>(location.path, servicesProvider.Require<IAssetsProvider>(location.bundle)).Load(
            template =>
            {
                if (template is null)
                {
                    servicesProvider
                        .Require<IMessageDialog>()
                        .ShowMessage(
                            $"Cannot load resource collect animation view prefab from bundle {location.bundle} at {location.path}.",
                            () => OnFailed?.Invoke()
                        );
                    return;
                }
                ResourceCollectAnimatorView view = template.Instantiate(servicesProvider.Require<Transform>(SubsystemIdentity.UI_MANAGER));
                // Initialized before it is registered, so whoever gets the view from the services
                // finds its own services already set.
                view.Initialize(servicesProvider);
                servicesProvider.Register(view, GameData.Metagame);
                servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
                running = false;
            }
        );
        // If the callback has already run by now, the loop ends without waiting a frame.
        while (running)
            yield return null;
    }
}
