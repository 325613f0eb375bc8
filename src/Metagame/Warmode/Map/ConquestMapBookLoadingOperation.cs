/*
 * Creates the map's frame and registers it for the war map, along with the transform of its first
 * fog element as the container for the holes. The graphics must be registered before it runs; a
 * frame without fog elements registers no container.
 */
using Viruzurive.Metagame.Warmode.Fog;
using Viruzurive.Metagame.Warmode.Screen;

namespace Viruzurive.Metagame.Warmode.Map;

public sealed class ConquestMapBookLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        ConquestMapBook book = servicesProvider.Require<IWarmodeGraphics>().conquestMapBookPrefab.Instantiate();
        servicesProvider.Register(book, GameData.Warmode);
        // The holes are children of the fog that they burn.
        if (book.fogOfWarElements is [{ } fog, ..])
            servicesProvider.Register(fog.transform, HolesLoadingOperation.HolesContainer, GameData.Warmode);
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }
}
