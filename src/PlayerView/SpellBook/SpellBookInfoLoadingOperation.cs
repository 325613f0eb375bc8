/*
 * Builds the spell info controller with its view loader, registers it under the given game data
 * section and adds this operation's share to the progress, all in the first step of the iterator.
 */
using Viruzurive.Player.City;

namespace Viruzurive.PlayerView.SpellBook;

public sealed class SpellBookInfoLoadingOperation(IGameServicesProvider servicesProvider, GameData gameDataSection, float progressFactor)
    : ObjectUnderProfiler,
        ILoadingOperation
{
    private readonly SpellBookComponentsLocator componentsLocator = new();

    public event Action? OnFailed;

    public IEnumerator Perform()
    {
        try
        {
            SpellBookInfoController controller = new(
                new SpellBookInfoViewLoader(componentsLocator.infoViewPrefabLocation, servicesProvider, gameDataSection)
            );
            controller.InitWith(servicesProvider.Get<ICityBuildingStructure>()).InitWith(servicesProvider.Require<IMessageDialog>());
            servicesProvider.Register(controller, gameDataSection);
            servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        }
        catch (Exception)
        {
            // OnFailed is raised only through the message's callback, and the rethrow still hands
            // the error to whoever steps the iterator.
            servicesProvider.Get<IMessageDialog>()?.ShowMessage("Cannot load spellbook info.", () => OnFailed?.Invoke());
            throw;
        }
        yield break;
    }
}
