/*
 * Loads the metagame's sounds as one step of a longer loading process. Perform requests the
 * template and then yields until the callback has made the sound group creator, registered it for
 * the metagame and added this step's share to the progress.
 */
namespace Viruzurive.Core.Audio;

public sealed class MetagameSoundsLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor) : ILoadingOperation
{
    private readonly MetagameSoundsComponentsLocator componentsLocator = new();
    private bool running;

    public event Action? OnFailed;

    public IEnumerator Perform()
    {
        // Set before the load is requested, because the callback is what clears it.
        running = true;
        ComponentLocator location = componentsLocator.metagameSoundsLocator;
        new PrefabLoader<SoundGroupCreator>(location.path, servicesProvider.Require<IAssetsProvider>(location.bundle)).Load(template =>
        {
            if (template is null)
            {
                string reason = $"Cannot load metagame sounds from bundle {location.bundle} at {location.path}.";
                Log.Error($"MetagameSoundsLoadingOperation.Perform ~ {reason}");
                // On this path running stays true and no progress is added: Perform goes on
                // yielding, and OnFailed, raised through the dialog's callback, is the signal to
                // the owner.
                servicesProvider.Require<IMessageDialog>().ShowMessage(reason, () => OnFailed?.Invoke());
                return;
            }
            servicesProvider.Register(template.Instantiate(), SubsystemIdentity.RELEASABLE, GameData.Metagame);
            servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
            running = false;
        });
        while (running)
            yield return null;
    }
}
