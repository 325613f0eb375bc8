/*
 * Sets up the heroes' houses while the city loads. Perform creates the model, registers it, builds
 * the controller with it and a view loader, and then hands the model to the group button in the
 * scene. The loader gives a HeroesActionView its info widget and message dialog in Prepare.
 */
using Viruzurive.Core.Device;
using Viruzurive.Engine.Frames;
using Viruzurive.Metagame.City.Actions;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.PlayerView.Heroes.Cards;

namespace Viruzurive.Metagame.City.HeroHouses;

public interface IHeroesActionViewLoader
{
    void LoadView(Action<IHeroesActionView?> loadedCallback);
}

public sealed class HeroesActionViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<IHeroesActionView>(location, servicesProvider, GameData.CityBuilder),
        IHeroesActionViewLoader
{
    protected override void Prepare(IHeroesActionView view)
    {
        // Only the concrete window has these setters; another implementation of the interface is
        // left unchanged.
        if (view is not HeroesActionView window)
            return;
        window.SetInfoWidget(servicesProvider.Require<IInfoWidget>());
        window.SetMessageDialog(servicesProvider.Require<IMessageDialog>());
    }
}

public sealed class HeroesActionLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    private readonly HeroesComponentsLocator componentsLocator = new();

    /// <summary>
    /// Does its work in one go, then adds its share to the progress and waits for the end of the
    /// frame.
    /// </summary>
    public override IEnumerator Perform()
    {
        // Two hero repositories go in: the default one for the player's heroes, and the one
        // registered as EXTENDED_HEROES_REPOSITORY for the coats. They have the same type, so the
        // compiler wouldn't notice if they were swapped.
        HeroesActionModel model = new(
            servicesProvider.Require<IInterpreter>(),
            servicesProvider.Require<IHeroesRepository>(),
            servicesProvider.Require<IPostBuildActionsRepository>(),
            servicesProvider.Require<IActionsUpgradeController>(),
            servicesProvider.Require<IInventoryRepository>(),
            servicesProvider.Require<IHeroInventoryAttachingHandler>(),
            servicesProvider.Require<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY)
        );
        servicesProvider.Register(model, GameData.CityBuilder);
        IHeroInfoDisplay cards = servicesProvider.Require<IHeroInfoDisplay>();
        // The marker is null when no CityBuilderView is registered, which the controller allows.
        // The health provider is the one registered as MAX_HEALTH_PROVIDER, not the default one.
        servicesProvider.Register(
            new HeroesActionController(
                model,
                new HeroesActionViewLoader(componentsLocator.heroActionViewPrefabLocation, servicesProvider),
                cards,
                servicesProvider.Require<IMessageDialog>(),
                servicesProvider.Require<IHeroesHealthProvider>(SubsystemIdentity.MAX_HEALTH_PROVIDER),
                servicesProvider.Get<CityBuilderView>()?.FindMarker(CityBuilderAction.Heroes),
                servicesProvider.Require<IAudioPlayer>()
            ),
            GameData.CityBuilder
        );
        // The search includes inactive objects, so a button that is hidden during loading is
        // initialised too; a scene without one is passed over.
        World.current.scenes.Find<HeroesGroupButton>(inactiveToo: true)?.Initialize(model, cards);
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return Wait.EndOfFrame;
    }
}
