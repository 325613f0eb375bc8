namespace Viruzurive.Core.Lessons;

/// <summary>The tutorial as the features see it.</summary>
public interface ITutorial : IReleasable
{
    event Action<ITutorialScenario> OnStarted;
    event Action<ITutorialScenario> OnCompleted;

    /// <summary>Somebody explains something, or waits until the player has done it.</summary>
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

    /// <summary>Likewise, and what that step waits for has to be done again.</summary>
    void RevertTo(string stepId);

    /// <summary>It never comes again. The active one still runs to its end.</summary>
    void ForceCompleteScenario(string scenarioId);
    void FinishScenario(string scenarioId);

    /// <summary>The player has heard enough.</summary>
    void FinishActiveScenario();
}
