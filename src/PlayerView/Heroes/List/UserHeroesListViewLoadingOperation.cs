/*
 * Puts the hero list together and registers it for the rest of the game. The heroes' repository
 * has to be there before this runs, as Require asks for it, whereas a missing inventory connector
 * is passed over. Progress is added only after the registration.
 */
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;

namespace Viruzurive.PlayerView.Heroes.List;

public sealed class UserHeroesListViewLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    private readonly HeroesComponentsLocator componentsLocator = new();

    public override IEnumerator Perform()
    {
        HeroesListController controller = new(
            new HeroesListModel(servicesProvider.Require<IHeroesRepository>()),
            new HeroesListViewLoader(componentsLocator.heroesListViewPrefabLocation, servicesProvider)
        );
        servicesProvider.Register(controller, GameData.Metagame);
        servicesProvider.Get<IInventoryConnector>()?.SetHeroesList(controller);
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return Wait.EndOfFrame;
    }
}
