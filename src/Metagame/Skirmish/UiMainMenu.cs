using Viruzurive.Battle.Simulation;
using Viruzurive.Core.Windows.Elements;
using Viruzurive.Engine.Input;
using Viruzurive.Metagame.Skirmish.Simulation;
using Viruzurive.Player.Heroes;
using Viruzurive.PlayerView.Chests;
using Viruzurive.PlayerView.Heroes.Cards;
using Viruzurive.PlayerView.MainScreen;
using Viruzurive.PlayerView.Storehouse;

namespace Viruzurive.Metagame.Skirmish;

/// <summary>The menu of a game that is nothing but battles.</summary>
public sealed class UiMainMenu : MetagameView
{
    /// <summary>A battle whose teams belong to its map.</summary>
    private const string ScenarioMap = "meadow_ford";

    private bool hasChosen;
    private UiSimulatorView? _simulatorView;

    public required Button campaign { get; init; }
    public required Button chests { get; init; }
    public required Button resources { get; init; }
    public required Button heroes { get; init; }
    public required EventMarker chestsWaiting { get; init; }

    /// <summary>Fills the bar, and shows a button for each feature that there is.</summary>
    public void Connect(IGameServicesProvider services, GameData section)
    {
        MainMenuModel model = new MainMenuModel.Builder().Build(services);
        services.Register(model, section);
        new MetagameController<MainMenuModel, UiMainMenu>(model, this).SetSettingsController(services.Require<ISettingsController>());
        campaign.clicked = services.Require<IWarmodeRegimeStarter>().StartWarmodeRegime;
        ILootboxesList? lootboxes = services.Get<ILootboxesList>();
        Connect(chests, lootboxes is null ? null : () => lootboxes.ShowAvailableLootboxes(CountChests));
        Connect(resources, services.Get<IResourcesController>() is { } stores ? stores.Activate : null);
        Connect(
            heroes,
            services.Get<IHeroesList>() is { } list && services.Get<IHeroInfoDisplay>() is { } cards
                ? () => MenuHeroes.Show(services, list, cards)
                : null
        );
        CountChests();
        if (lootboxes is null)
            return;
        lootboxes.OnLootboxAdded += CountChests;
        lootboxes.OnLootboxOpened += CountChests;

        void CountChests() => chestsWaiting.SetEventsTotal(lootboxes?.totalLootboxes ?? 0);
    }

    public void ScenarioEventTap() => Choose(static flow => flow.StartBattle(ScenarioMap));

    public void DraftEventTap() => Choose(static flow => flow.StartDraftMode());

    public void SkirmishEventTap() => Choose(static flow => flow.StartBattle());

    public void CityEventTap() => Choose(static flow => flow.StartCityBuilder());

    public void SimulatorEventTap() => ShowSimulator();

    // The settings can be opened here as well, since this menu takes the town's place.
    public void SettingsEventTap() => GameFlow.Instance?.lasting.Require<ISettingsController>().Show();

    public void StartSimulation(MatchSimulatorScenario scenario) => ShowSimulator().StartSimulation(scenario);

    protected override void OnBecameActive() => hasChosen = false;

    protected override void Frame()
    {
        if (hasChosen || !world.input.keys.WentUp(Key.Escape) || UIManager.main.tookBackKey)
            return;
        if (UIManager.main is IWidgetsStatusProvider { topWidget: UiMainMenu })
            world.Quit();
    }

    private UiSimulatorView ShowSimulator()
    {
        _simulatorView ??= new UiSimulatorViewTemplate().Instantiate(transform.parent);
        _simulatorView.Open();
        return _simulatorView;
    }

    private static void Connect(Button button, Action? clicked)
    {
        button.sceneObject.active = clicked is not null;
        button.clicked = clicked;
    }

    /// <summary>Starts the chosen battle. The menu stays visible until it is loaded, and ignores further choices.</summary>
    private void Choose(Action<GameFlow> start)
    {
        if (hasChosen || GameFlow.Instance is not { } flow)
            return;
        hasChosen = true;
        start(flow);
    }
}
