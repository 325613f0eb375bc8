namespace Viruzurive.Core.Lessons;

public interface ITutorialScenario : IReleasable
{
    event Action<ITutorialScenario> OnStarted;

    /// <summary>Raised with the id of a step from which the scenario can go on after a restart.</summary>
    event Action<string> OnSaveStep;
    event Action OnCompleted;

    string id { get; }
    bool running { get; }
    bool repeatable { get; }
    void SetRunning();
    void RunFromBeginning();
    void RunFrom(string stepId);
    void SkipToStep(string stepId);
    void RevertToStep(string stepId);
    IEnumerable<string> rejectedScenarios { get; }
    IEnumerable<string> pendingScenarios { get; }
}
