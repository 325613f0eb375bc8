/*
 * Collects the controllers that open the city's houses, adds them to the city's controller, and
 * then gives the battle button its services. Six controllers come ready from the services, and
 * four are made here from smaller parts. Whatever is fetched by Require has to be registered
 * before Perform runs, so the operations that supply it must come earlier in the loading.
 */
using Viruzurive.Core.Device;
using Viruzurive.Engine.Frames;
using Viruzurive.Game.Metagame.Arena;
using Viruzurive.Game.Metagame.City.Gate;
using Viruzurive.Game.Metagame.City.Healing;
using Viruzurive.Game.Metagame.City.HeroHouses;
using Viruzurive.Game.Metagame.City.Obelisk;
using Viruzurive.Game.Metagame.City.Screen;
using Viruzurive.Game.Metagame.City.Statues;
using Viruzurive.Game.Metagame.City.Telescope;
using Viruzurive.Game.Metagame.City.Tower;
using Viruzurive.Game.Metagame.Economy.Stores;
using Viruzurive.Game.Metagame.Heroes;
using Viruzurive.Game.Metagame.Products.Chests;
using Viruzurive.Game.Metagame.SpellBook;

namespace Viruzurive.Game.Metagame.City.Actions;

/// <summary>Gives each house its door: a line for each kind. Whatever has none tells the player that it is still to come.</summary>
public sealed class ActionsLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor) : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        IAudioPlayer audioPlayer = servicesProvider.Require<IAudioPlayer>();
        IMessageDialog messageDialog = servicesProvider.Require<IMessageDialog>();
        ICityBuildingStructure structure = servicesProvider.Require<ICityBuildingStructure>();
        // A new kind of house gets its door by one more line in this array; the loop below hands
        // it to the city with the others.
        ICityBuilderActionController[] doors =
        [
            servicesProvider.Require<ConquestActionController>(),
            servicesProvider.Require<TowerActionController>(),
            servicesProvider.Require<HeroesActionController>(),
            new TotemsActionController(structure, servicesProvider.Require<ISpellBookController>()),
            servicesProvider.Require<HealingActionController>(),
            servicesProvider.Require<TelescopeController>(),
            servicesProvider.Require<ObeliskController>(),
            new MarketController(servicesProvider.Require<IChestsShopController>()),
            new StoreController(servicesProvider.Require<IResourcesController>(), audioPlayer),
            new HeroesStatueActionController(
                messageDialog, servicesProvider.Require<IInterpreter>(), structure, servicesProvider.Require<IHeroesRepository>(), servicesProvider.Require<IHeroesMaxLevelsProvider>(), audioPlayer),
        ];
        CityBuilderController city = servicesProvider.Require<CityBuilderController>();
        // No kind is passed along, because each controller names its own through its action.
        foreach (ICityBuilderActionController door in doors) city.AddSupportedAction(door);
        // The button is also found while it is inactive. In a scene without one the call is
        // skipped, and its arguments with it, so these services aren't even asked for. The
        // conquest model is required, while the tower and the arena are only asked for with Get.
        World.current.scenes.Find<BattleGroupButton>(inactiveToo: true)?.Initialize(
            servicesProvider.Require<IConquestActionModel>(), servicesProvider.Get<ITowerWelcomeController>(), servicesProvider.Get<IArenaModeEventsRepository>());
        // The whole share is added in one go, as the work above isn't spread over frames.
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        // Perform is an iterator and needs a yield; this one comes when all the work is done.
        yield return null;
    }
}
