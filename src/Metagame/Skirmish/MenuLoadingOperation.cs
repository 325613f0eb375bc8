/*
 * Opens the menu with the city builder's game data, then adds its share to the loading progress
 * and waits one frame.
 */
namespace Viruzurive.Metagame.Skirmish;

public sealed class MenuLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor) : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        GameFlow.OpenMenu(servicesProvider, GameData.CityBuilder);
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }
}
