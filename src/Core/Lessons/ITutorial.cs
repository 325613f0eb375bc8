namespace Viruzurive.Core.Lessons;

/// <summary>The functions of the tutorial that other features use.</summary>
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

/// <summary>The functions with which the tutorial's tasks change its course.</summary>
public interface ITutorialSkipHandler
{
    /// <summary>Continues the scenario with the given step once the current one has ended.</summary>
    void SkipToStep(string stepId);

    /// <summary>Goes back to the given step once the current one has ended. The player has to do again what that step waits for.</summary>
    void RevertTo(string stepId);

    /// <summary>Marks a scenario as completed, so that it never starts again. If it is active it still runs to its end.</summary>
    void ForceCompleteScenario(string scenarioId);
    void FinishScenario(string scenarioId);
}
