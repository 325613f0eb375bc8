/*
 * Runs a MatchSimulator from a window and writes its progress and results into a log.
 * StartSimulation stores the scenarios and the result folder, and the start button uses the same
 * ones again for a later run. Created subscribes to the simulator's events, which fill the
 * progress line and the log. At the end ShowResult logs the figures of each level, has
 * SimulationFile write them to a new file and brings the start button back.
 */
using System.Globalization;
using System.Text;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Simulation;
using Viruzurive.Common.Texts;

namespace Viruzurive.Metagame.Skirmish.Simulation;

/// <summary>Lets bots play one level many times, and says what came of it.</summary>
public sealed class UiSimulatorView : Widget
{
    private static readonly string[] told = ["team1_win", "team2_win", "draw"];

    private readonly StringBuilder logBuilder = new();
    private LevelConfig? currentConfig;
    private IReadOnlyList<MatchSimulatorScenario> scenarios = [];
    private string folder = "";

    public required Button StartButton { get; init; }
    public required Button StopButton { get; init; }
    public required Button ExitButton { get; init; }
    public required Label ProgressText { get; init; }
    public required Label LogText { get; init; }
    public required CustomScrollRect scrollRect { get; init; }
    public required MatchSimulator Simulator { get; init; }

    public void StartSimulation(MatchSimulatorScenario scenario) =>
        StartSimulation(
            [scenario],
            Path.Combine(GameFlow.Instance!.lasting.Require<DeveloperTools>().folder, "Resources/Configs/Simulator", "Custom")
        );

    /// <param name="path">The folder that keeps the results.</param>
    public void StartSimulation(IReadOnlyList<MatchSimulatorScenario> scenarios, string path)
    {
        (this.scenarios, folder) = (scenarios, path);
        OnStartButton();
    }

    public void OnStartButton()
    {
        // Comes first because ShowResult switches the buttons back: if the run ended within
        // StartBattle, the other order would leave the stop button showing.
        ShowRunning(true);
        Simulator.StartBattle(scenarios, ShowResult);
    }

    public void StopSimulation()
    {
        Simulator.StopSimulation();
        ShowRunning(false);
    }

    public void AppendLog(string text)
    {
        // The builder is never emptied, so the entries of earlier runs stay above those of a new
        // one.
        logBuilder.Append(text).Append('\n');
        LogText.text = logBuilder.ToString();
        scrollRect.verticalNormalizedPosition = 0;
    }

    public override void Close()
    {
        Interrupt();
        base.Close();
    }

    protected override void Created()
    {
        base.Created();
        ShowRunning(false);
        ProgressText.text = Localization.Loc("ui/simulator_hint");
        Simulator.OnSimulationChanged += count =>
            ProgressText.text = string.Create(CultureInfo.InvariantCulture, $"{count} left, level = [{currentConfig?.levelName}]");
        Simulator.OnSimulationStarted += level => AppendLog($"starting [{(currentConfig = level).levelName}]...");
        Simulator.OnSimulationCompleted += (level, elapsed) =>
        {
            currentConfig = level;
            AppendLog($"done [{elapsed}]...");
        };
        StartButton.clicked = OnStartButton;
        StopButton.clicked = Interrupt;
        ExitButton.clicked = Close;
    }

    private void Interrupt()
    {
        // Asked before stopping, because StopSimulation empties the job list behind IsActive and
        // the warning would be lost. The stop itself runs in either case, as the routine may be
        // between two levels and have no jobs.
        if (Simulator.IsActive)
        {
            AppendLog("WARNING! Interrupted!");
            AppendLog("");
        }
        StopSimulation();
    }

    /// <summary>
    /// Has to finish with the summary before returning, because the simulator empties it right
    /// after this call.
    /// </summary>
    private void ShowResult(SimulationSummary summary)
    {
        foreach (SimulationSummary.Record record in summary.records)
            AppendLog(string.Join("   ", told.Select(key => $"{key} {record.Get(key)}")));
        AppendLog($"kept in [{SimulationFile.Write(folder, summary)}]");
        AppendLog("");
        ShowRunning(false);
    }

    private void ShowRunning(bool isRunning)
    {
        // Without scenarios there is nothing to start, as when the menu opens the window before
        // any were given, so the button stays hidden.
        StartButton.sceneObject.active = !isRunning && scenarios.Count > 0;
        StopButton.sceneObject.active = isRunning;
    }
}
