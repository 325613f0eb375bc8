using Viruzurive.Battle.Simulation;
using Viruzurive.Engine.Input;
using Viruzurive.Metagame.Skirmish.Simulation;

namespace Viruzurive.Metagame.Skirmish;

/// <summary>The menu of a game that is nothing but battles.</summary>
public sealed class UiMainMenu : Widget
{
    /// <summary>A battle whose teams belong to its map.</summary>
    private const string ScenarioMap = "meadow_ford";

    private bool hasChosen;
    private UiSimulatorView? _simulatorView;

    public required Button _scenario { get; init; }
    public required Button _skirmish { get; init; }
    public required Button _sity { get; init; }
    public required Button _draftMode { get; init; }
    public required Button _simulator { get; init; }

    /// <summary>Says that an entry leads nowhere yet. Like the other notes it hides again when its own button is clicked.</summary>
    public required SceneObject _fakeInfo { get; init; }
    public required SceneObject _fakeCredits { get; init; }
    public required SceneObject _faceCity { get; init; }

    public override bool isScreen => true;

    public void Init()
    {
        _scenario.clicked = ScenarioEventTap;
        _skirmish.clicked = SkirmishEventTap;
        _sity.clicked = CityEventTap;
        _draftMode.clicked = DraftModeEventTap;
        _simulator.clicked = SimulatorEventTap;
        _fakeInfo.active = _fakeCredits.active = _faceCity.active = false;
    }

    public void ScenarioEventTap() => Choose(static flow => flow.StartBattle(ScenarioMap));

    public void SkirmishEventTap() => Choose(static flow => flow.StartBattle());

    public void CityEventTap() => Choose(static flow => flow.StartCityBuilder());

    public void DraftModeEventTap() => Choose(static flow => flow.StartDraftMode());

    public void SimulatorEventTap()
    {
        if (!hasChosen) // it would stay open over the battle that is being loaded
            ShowSimulator();
    }

    public void UnavalableEventTap() => _fakeInfo.active = true;

    public void StartSimulation(MatchSimulatorScenario scenario) => ShowSimulator().StartSimulation(scenario);

    protected override void Created()
    {
        base.Created();
        Init();
    }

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

    /// <summary>
    /// Starts the chosen battle. The menu stays visible until it is loaded, and ignores further choices; also those that come before the last
    /// battle has wholly gone.
    /// </summary>
    private void Choose(Action<GameFlow> start)
    {
        if (hasChosen || GameFlow.Instance is not { isLoading: false } flow)
            return;
        hasChosen = true;
        start(flow);
    }
}
