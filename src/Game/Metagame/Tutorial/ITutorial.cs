namespace Viruzurive.Game.Metagame.Tutorial;

/// <summary>The tutorial as the features see it.</summary>
public interface ITutorial : IReleasable
{
    event Action<ITutorialScenario> OnStarted;
    event Action<ITutorialScenario> OnCompleted;

    /// <summary>Lets scenarios run, and goes on with the active one.</summary>
    void Activate();
    IEnumerable<string> scenariosIds { get; }
    void FinishScenario(string scenarioId);
}
