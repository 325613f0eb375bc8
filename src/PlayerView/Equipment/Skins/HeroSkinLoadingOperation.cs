/*
 * Builds the services for hero skins during loading and registers them. The order follows their
 * needs: the model comes first, as the controller and the selector's model are given it, and the
 * display comes before the selector's model, which opens it. The services required here, such as
 * the repositories and the unlocker, must be registered before this operation runs.
 */
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.PlayerView.Equipment.Skins.Selector;
using Viruzurive.PlayerView.Equipment.Skins.Window;
using Viruzurive.PlayerView.Heroes.Cards;

namespace Viruzurive.PlayerView.Equipment.Skins;

public sealed class HeroSkinLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor, GameData gameDataSection)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        HeroSkinModel model = HeroSkinModel.Builder.Build(servicesProvider);
        servicesProvider.Register(model, gameDataSection);
        // The constructor tests at once for tasks already fulfilled, so the model must be complete
        // by now.
        servicesProvider.Register(new HeroSkinController(model, servicesProvider), gameDataSection);
        HeroSkinInfoDisplay display = new(
            servicesProvider.Require<IHeroShortInfoController>(),
            servicesProvider.Require<IHeroesHealthProvider>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER)
        );
        servicesProvider.Register(display, GameData.Common);
        HeroSkinSelectorModel selectorModel = new(
            servicesProvider.Require<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY),
            servicesProvider.Require<IHeroesUnlocker>(SubsystemIdentity.HERO_SKINS_REPOSITORY),
            model,
            display
        );
        servicesProvider.Register(selectorModel, SubsystemIdentity.RELEASABLE, GameData.Common);
        servicesProvider.Register(
            new HeroSkinSelector(
                selectorModel,
                new HeroSkinSelectorViewLoader(new HeroesComponentsLocator().skinSelectorViewPrefabLocation, servicesProvider)
            ),
            GameData.Common
        );
        // All the work is done in one step, so the whole share of progress is added at once,
        // before the single yield.
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }
}
