namespace Viruzurive.Core.Lessons;

/// <summary>The tutorial as the features see it.</summary>
public interface ITutorial : IReleasable
{
    event Action<ITutorialScenario> OnStarted;
    event Action<ITutorialScenario> OnCompleted;

    /// <summary>Whether a lesson is running: it explains something, or waits until the player has done it.</summary>
    bool isRunning { get; }

    /// <summary>Lets scenarios run, and goes on with the active one.</summary>
    void Activate();
    IEnumerable<string> scenariosIds { get; }
    void FinishScenario(string scenarioId);
}

/// <summary>The tutorial as the tasks see it that lead it elsewhere.</summary>
public interface ITutorialSkipHandler
{
    /// <summary>Once the current step has ended, the scenario goes on there.</summary>
    void SkipToStep(string stepId);

    /// <summary>Goes back to that step once the current one has ended. What the step waits for has to be done again.</summary>
    void RevertTo(string stepId);

    /// <summary>Marks a scenario as completed, so that it never starts again. If it is active it still runs to its end.</summary>
    void ForceCompleteScenario(string scenarioId);
    void FinishScenario(string scenarioId);

    /// <summary>Ends the active scenario, because the player has heard enough.</summary>
    void FinishActiveScenario();
}
