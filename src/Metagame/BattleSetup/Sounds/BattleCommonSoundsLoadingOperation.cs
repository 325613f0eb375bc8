/*
 * Loads one prefab with groups of sounds and creates it. Perform waits frame by frame until the
 * callback clears the flag. A missing prefab is logged, and loading goes on without it.
 */
namespace Viruzurive.Metagame.BattleSetup.Sounds;

/// <summary>Loads the sounds that every battle needs. They are released with the battle's scene.</summary>
public sealed class BattleCommonSoundsLoadingOperation(IGameServicesProvider servicesProvider, ComponentLocator battleSoundsLocator)
    : ObjectUnderProfiler
{
    private bool running;

    public IEnumerator Perform()
    {
        // Set before Load, because a callback that came at once would otherwise be overwritten and
        // the wait would never end.
        running = true;
        new PrefabLoader<SoundGroupCreator>(
            battleSoundsLocator.path,
            servicesProvider.Require<IAssetsProvider>(battleSoundsLocator.bundle)
        ).Load(template =>
        {
            if (template is null)
                Log.Error($"Cannot load common battle sounds from bundle {battleSoundsLocator.bundle} at {battleSoundsLocator.path}.");
            else
                template.Instantiate();
            running = false;
        });
        while (running)
            yield return null;
    }
}
