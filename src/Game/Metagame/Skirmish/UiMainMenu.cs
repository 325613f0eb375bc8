using Viruzurive.Battle.Simulation;
using Viruzurive.Core.Screens;
using Viruzurive.Engine.Input;
using Viruzurive.Game.Metagame.Profile.Records;
using Viruzurive.Game.Metagame.Profile.Settings;
using Viruzurive.Game.Metagame.Skirmish.Simulation;

namespace Viruzurive.Game.Metagame.Skirmish;

/// <summary>The menu of a game that is nothing but battles.</summary>
public sealed class UiMainMenu : MetagameView
{
    /// <summary>A battle whose teams belong to its map.</summary>
    private const string ScenarioMap = "meadow_ford";

    private bool hasChosen;
    private UiSimulatorView? _simulatorView;

    public void ScenarioEventTap() => Choose(static flow => flow.StartBattle(ScenarioMap));
    public void SkirmishEventTap() => Choose(static flow => flow.StartBattle());

    // The city will open these two; until it stands, this is where a player looks for them.
    public void SettingsEventTap() => GameFlow.Instance?.lasting.Require<ISettingsController>().Show();
    public void RecordsEventTap() => GameFlow.Instance?.lasting.Require<ITopPlayersList>().ShowFor("tower", "default/ID_TOWER_TITLE");

    public void StartSimulation(MatchSimulatorScenario scenario)
    {
        _simulatorView ??= new UiSimulatorViewTemplate().Instantiate(transform.parent);
        _simulatorView.Open();
        _simulatorView.StartSimulation(scenario);
    }

    protected override void OnBecameActive() => hasChosen = false;

    protected override void Frame()
    {
        if (hasChosen || !world.input.keys.WentUp(Key.Escape) || UIManager.main.tookBackKey) return;
        if (UIManager.main is IWidgetsStatusProvider { topWidget: UiMainMenu }) world.Quit();
    }

    /// <summary>It stays in sight until the battle stands, and takes no second choice.</summary>
    private void Choose(Action<GameFlow> start)
    {
        if (hasChosen || GameFlow.Instance is not { } flow) return;
        hasChosen = true;
        start(flow);
    }
}
