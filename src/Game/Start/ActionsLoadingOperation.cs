/*
 * Hands the city controller one action controller for each kind of house, then prepares the battle
 * button if the scene has one. Most controllers come ready from the services, while those for the
 * totems, the store and the heroes' statue are made here. Perform does all this in its first step,
 * so what it requires, the CityBuilderController included, must be registered before the operation
 * runs.
 */
using Viruzurive.Core.Device;
using Viruzurive.Engine.Frames;
using Viruzurive.Metagame.Arenas.Hall;
using Viruzurive.Metagame.City.Actions;
using Viruzurive.Metagame.City.Healing;
using Viruzurive.Metagame.City.HeroHouses;
using Viruzurive.Metagame.City.Market;
using Viruzurive.Metagame.City.Obelisk;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Metagame.City.Statues;
using Viruzurive.Metagame.City.Telescope;
using Viruzurive.Metagame.Tower;
using Viruzurive.Metagame.Warmode.Gate;
using Viruzurive.Player.Arenas;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.PlayerView.SpellBook;
using Viruzurive.PlayerView.Storehouse;

namespace Viruzurive.Game.Start;

/// <summary>Connects each house of the town with the controller for what the player does there: a line for each kind.</summary>
public sealed class ActionsLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    /// <summary>
    /// As an iterator, it does nothing until the caller takes the first step.
    /// </summary>
    public override IEnumerator Perform()
    {
        IAudioPlayer audioPlayer = servicesProvider.Require<IAudioPlayer>();
        IMessageDialog messageDialog = servicesProvider.Require<IMessageDialog>();
        ICityBuildingStructure structure = servicesProvider.Require<ICityBuildingStructure>();
        // The whole array is built before the first door is added, so a lookup that throws here
        // leaves the city without a partial set. A new kind of house needs its controller in this
        // list.
        ICityBuilderActionController[] doors =
        [
            servicesProvider.Require<ConquestActionController>(),
            servicesProvider.Require<TowerActionController>(),
            servicesProvider.Require<ArenaController>(),
            servicesProvider.Require<HeroesActionController>(),
            new TotemsActionController(structure, servicesProvider.Require<ISpellBookController>()),
            servicesProvider.Require<HealingActionController>(),
            servicesProvider.Require<TelescopeController>(),
            servicesProvider.Require<ObeliskController>(),
            servicesProvider.Require<ShopController>(),
            new StoreController(servicesProvider.Require<IResourcesController>(), audioPlayer),
            new HeroesStatueActionController(
                messageDialog,
                servicesProvider.Require<IInterpreter>(),
                structure,
                servicesProvider.Require<IHeroesRepository>(),
                servicesProvider.Require<IHeroesMaxLevelsProvider>(),
                audioPlayer
            ),
        ];
        CityBuilderController city = servicesProvider.Require<CityBuilderController>();
        foreach (ICityBuilderActionController door in doors)
            city.AddSupportedAction(door);
        // The search includes inactive objects, so a hidden button is set up too. When there is no
        // button, the arguments aren't evaluated either, and their services aren't asked for. The
        // tower's welcome controller may be absent and is then passed as null.
        World
            .current.scenes.Find<BattleGroupButton>(inactiveToo: true)
            ?.Initialize(
                servicesProvider.Require<IConquestActionModel>(),
                servicesProvider.Get<ITowerWelcomeController>(),
                servicesProvider.Require<IArenaModeEventsRepository>()
            );
        // Progress moves only once the houses and the button are connected.
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }
}
