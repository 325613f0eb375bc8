namespace Viruzurive.Core.Lessons;

public interface ITutorialStorage
{
    /// <summary>The key under which the device remembers that the first battle is over, whatever profile is played.</summary>
    const string FirstBattleKey = "TUTCOMP_CONFIRM";

    /// <summary>Raised with the id of a completed scenario, also when it was completed before.</summary>
    event Action<string> OnCompletedScenarioAdded;

    string activeScenario { get; set; }
    string activeScenarioStep { get; set; }
    bool mainTutorialCompleted { get; }
    bool ScenarioCompleted(string scenarioId);
    void SetScenarioCompleted(string scenarioId);
    void ResetScenario(string scenarioId);
    void SetScenarioInPendingState(string scenarioId, bool pending);

    /// <returns>True for a scenario never touched.</returns>
    bool IsScenarioInPendingState(string scenarioId);
}
