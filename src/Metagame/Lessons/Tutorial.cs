/*
 * Decides which tutorial scenario runs, and stores where it stands so that it can resume. A
 * registered scenario raises OnStarted at its moment; it then becomes the active one or, if
 * another is active, is marked as running and waits. Nothing runs before Activate, so register the
 * scenarios first. When the active scenario ends, those it rejects are dropped, those it was
 * holding back are registered, and the next waiting one starts. The active scenario's handlers are
 * attached in RunActiveScenario and detached in Leave.
 */
namespace Viruzurive.Metagame.Lessons;

/// <summary>Holds the scenarios of one regime and runs one at a time. Others whose moment has come wait for their turn.</summary>
public sealed class Tutorial(ITutorialStorage tutorialStorage) : ObjectUnderProfiler, ITutorial, ITutorialSkipHandler
{
    private readonly OrderedDictionary<string, ITutorialScenario> scenarios = [];

    /// <summary>Scenarios that may not begin before another one has released them.</summary>
    private readonly OrderedDictionary<string, ITutorialScenario> pendingScenarios = [];
    private ITutorialScenario? activeScenario;
    private bool activated;

    public event Action<ITutorialScenario>? OnStarted;
    public event Action<ITutorialScenario>? OnCompleted;

    public bool isRunning => activated && activeScenario is not null;
    public IEnumerable<string> scenariosIds => [.. scenarios.Keys, .. pendingScenarios.Keys];

    /// <summary>
    /// A scenario already completed in storage is not taken up. The one stored as active becomes
    /// active again without waiting for its moment, and Activate then resumes it.
    /// </summary>
    public void RegisterScenario(ITutorialScenario scenario)
    {
        if (tutorialStorage.ScenarioCompleted(scenario.id))
            return;
        scenario.OnStarted += StartScenario;
        scenarios.Add(scenario.id, scenario);
        if (tutorialStorage.activeScenario == scenario.id)
            activeScenario = scenario;
    }

    /// <summary>
    /// OnStarted gets no listener here, so a moment that comes while the scenario is pending starts
    /// nothing.
    /// </summary>
    public void RegisterPendingScenario(ITutorialScenario scenario)
    {
        if (!tutorialStorage.ScenarioCompleted(scenario.id))
            pendingScenarios.Add(scenario.id, scenario);
    }

    public void Activate()
    {
        activated = true;
        RunActiveScenario();
    }

    public void SkipToStep(string stepId) => activeScenario?.SkipToStep(stepId);

    public void RevertTo(string stepId) => activeScenario?.RevertToStep(stepId);

    /// <summary>
    /// The active scenario is just marked as completed and plays on to its end, because a task
    /// inside it may be the caller. Any other is dropped at once.
    /// </summary>
    public void ForceCompleteScenario(string scenarioId)
    {
        if (activeScenario?.id != scenarioId)
            Drop(scenarioId);
        tutorialStorage.SetScenarioCompleted(scenarioId);
    }

    /// <summary>
    /// Unlike ForceCompleteScenario, this ends the active scenario immediately, with all that
    /// follows from its completion. An unknown id leaves storage untouched.
    /// </summary>
    public void FinishScenario(string scenarioId)
    {
        if (scenarios.ContainsKey(scenarioId))
        {
            if (activeScenario?.id == scenarioId)
                CompleteActiveScenario();
            else
                Drop(scenarioId);
        }
        else if (pendingScenarios.Remove(scenarioId, out ITutorialScenario? pending))
        {
            pending.Release();
            tutorialStorage.SetScenarioInPendingState(scenarioId, false);
        }
        else
            return;
        tutorialStorage.SetScenarioCompleted(scenarioId);
    }

    public void FinishActiveScenario()
    {
        if (activeScenario is { } scenario)
            FinishScenario(scenario.id);
    }

    public void Release()
    {
        Leave(activeScenario);
        (activeScenario, activated) = (null, false);
        // Drop removes entries from the dictionary, so the loop needs a copy of the keys.
        foreach (string id in scenarios.Keys.ToArray())
            Drop(id);
        foreach (ITutorialScenario scenario in pendingScenarios.Values)
            scenario.Release();
        pendingScenarios.Clear();
    }

    private void StartScenario(ITutorialScenario scenario)
    {
        // The mark is set before the check, so that a scenario arriving while another is active is
        // found later. If B's moment comes during A, B starts when A completes.
        scenario.SetRunning();
        if (activeScenario is not null)
            return;
        activeScenario = scenario;
        RunActiveScenario();
    }

    private void RunActiveScenario()
    {
        if (!activated || activeScenario is not { } scenario)
            return;
        // Handlers come before the run, because the first step may save or even complete within
        // the call.
        scenario.OnCompleted += CompleteActiveScenario;
        scenario.OnSaveStep += SaveStep;
        string resumeAt = tutorialStorage.activeScenario == scenario.id ? tutorialStorage.activeScenarioStep : "";
        if (resumeAt.Length == 0)
            scenario.RunFromBeginning();
        else
            scenario.RunFrom(resumeAt);
        // A scenario whose steps have nothing to wait for may already have ended here.
        if (activeScenario == scenario)
            OnStarted?.Invoke(scenario);
    }

    private void SaveStep(string stepId) =>
        (tutorialStorage.activeScenario, tutorialStorage.activeScenarioStep) = (activeScenario!.id, stepId);

    private void CompleteActiveScenario()
    {
        ITutorialScenario completed = activeScenario!;
        OnCompleted?.Invoke(completed);
        Leave(completed);
        // Rejection comes before release: a pending scenario named in both lists is gone before it
        // could be registered.
        foreach (string id in completed.rejectedScenarios)
        {
            if (scenarios.ContainsKey(id))
            {
                tutorialStorage.SetScenarioCompleted(id);
                Drop(id);
            }
            if (pendingScenarios.Remove(id, out ITutorialScenario? rejected))
                rejected.Release();
        }
        foreach (string id in completed.pendingScenarios)
        {
            tutorialStorage.SetScenarioInPendingState(id, false);
            if (pendingScenarios.Remove(id, out ITutorialScenario? released))
                RegisterScenario(released);
        }
        if (!completed.repeatable)
            Drop(completed.id);
        // Waiting scenarios start in the order of registration, not in the order of their moments.
        activeScenario = scenarios.Values.FirstOrDefault(scenario => scenario.running);
        RunActiveScenario();
    }

    private void Leave(ITutorialScenario? scenario)
    {
        if (scenario is null)
            return;
        scenario.OnCompleted -= CompleteActiveScenario;
        scenario.OnSaveStep -= SaveStep;
    }

    /// <summary>
    /// Leaves activeScenario alone, so callers must deal with the active one themselves.
    /// </summary>
    private void Drop(string scenarioId)
    {
        if (!scenarios.Remove(scenarioId, out ITutorialScenario? dropped))
            return;
        dropped.OnStarted -= StartScenario;
        dropped.Release();
    }
}
