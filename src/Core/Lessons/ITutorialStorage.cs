namespace Viruzurive.Core.Lessons;

public interface ITutorialStorage
{
    /// <summary>What the device remembers once the first battle is behind the player, whatever profile he plays.</summary>
    const string FirstBattleKey = "TUTCOMP_CONFIRM";

    /// <summary>Gets the scenario's id, also when it was completed before.</summary>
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
