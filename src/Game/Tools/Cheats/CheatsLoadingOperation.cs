/*
 * Builds the developers' panel as one step of loading, if the developer tools are registered and
 * offered. Load gathers the services into a model, makes the view, connects the two and registers
 * both with the metagame. EnterRegime and EnterMap find that model again later and give it what
 * exists only in the town or on the map. Without a panel they do nothing, so they can be called
 * for players too.
 */
using Viruzurive.Common.Stores;
using Viruzurive.Core.Device;
using Viruzurive.Game.Tools.Cheats.Views;
using Viruzurive.Metagame.Duels.Diagnostics;
using Viruzurive.Metagame.Warmode.Fog;
using Viruzurive.Metagame.Warmode.Screen;
using Viruzurive.Player.Chests;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;
using Viruzurive.Player.Statistics;
using Viruzurive.Player.Storage;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;
using Viruzurive.PlayerView.Equipment.Skins;

namespace Viruzurive.Game.Tools.Cheats;

/// <summary>The developers' panel of town and map. Players have none of it.</summary>
public sealed class CheatsLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor) : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        // The pattern also fails when no DeveloperTools are registered, so the panel is then left
        // out without an error.
        if (servicesProvider.Get<DeveloperTools>() is { areOffered: true })
            Load();
        // The progress grows even when the panel is left out, so the steps add up to the same
        // total for everybody.
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield break;
    }

    /// <summary>Passes the lessons on to the panel. They are loaded anew for the town and for the map.</summary>
    public static void EnterRegime(IGameServicesProvider services)
    {
        // Both have to be there. Without a tutorial the model keeps the one it had.
        if (services.Get<ICheatsModel>() is { } model && services.Get<ITutorial>() is { } tutorial)
            model.SetTutorial(tutorial);
    }

    public static void EnterMap(IGameServicesProvider services)
    {
        if (services.Get<ICheatsModel>() is not { } model)
            return;
        // Asked for only once a model is found, so a game without the panel doesn't need them
        // here. With it, the map's view and holes must be registered before this call.
        model.SetWarmodeView(services.Require<IWarmodeView>());
        model.SetHolesRepository(services.Require<IHolesRepository>());
    }

    private void Load()
    {
        // All these services are required at once, so the steps that register them have to come
        // earlier in the loading.
        CheatsModel model = new()
        {
            interpreter = servicesProvider.Require<IInterpreter>(),
            preferences = servicesProvider.Require<IPreferences>(),
            currencyRepository = servicesProvider.Require<ICurrencyRepository>(),
            statistics = servicesProvider.Require<IUserStatistics>(),
            lootboxesRepository = servicesProvider.Require<ILootboxesRepository>(),
            heroesRepository = servicesProvider.Require<IHeroesRepository>(),
            provincesProvider = servicesProvider.Require<IProvincesProvider>(),
            inventoriesRepository = servicesProvider.Require<IInventoryRepository>(),
            armiesConfig = servicesProvider.Require<IConfigsRepository>().GetConfig<IEnemyArmiesConfig>("")!,
            armiesSpawner = servicesProvider.Require<IArmiesSpawner>(),
            warmodeStorage = servicesProvider.Require<IWarmodeStorage>(),
            clock = servicesProvider.Require<IClock>(),
            buildingStructure = servicesProvider.Require<ICityBuildingStructure>(),
            progressCleaner = servicesProvider.Require<IProgressCleaner>(),
            gameStarter = servicesProvider.Require<IGameStarter>(),
            rateMeController = servicesProvider.Require<IRateMeController>(),
        };
        CheatsView view = servicesProvider.Require<Transform>(SubsystemIdentity.UI_MANAGER).MakeView<CheatsView>(CheatsTemplate.Path);
        // Has to come before Announce and SetHeroSkin: what the model reports there reaches the
        // views only through these listeners.
        CheatsController.Connect(model, view.cheatsMenu);
        // The display is looked up at the click, not now, so it may be registered later. While
        // there is none, the click does nothing.
        view.cheatsMenu.OnDuelProfileRequire += () => servicesProvider.Get<IUserPvpProfileDisplay>()?.Show();
        model.Announce();
        model.SetHeroSkin(servicesProvider.Require<IHeroSkinModel>());
        // Registered under the metagame, model and view are dropped together with it, and with
        // them the listeners that tie them to each other.
        servicesProvider.Register(model, GameData.Metagame);
        servicesProvider.Register(view, GameData.Metagame);
    }
}
