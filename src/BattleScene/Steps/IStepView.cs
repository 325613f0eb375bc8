using Viruzurive.Battle.Rules.Steps;

namespace Viruzurive.BattleScene.Steps;

/// <summary>Shows some of what happens in a battle.</summary>
public interface IStepView
{
    /// <returns>What the battle waits for before it goes on; none for what passes by itself, or is none of this view's business.</returns>
    IEnumerator? Show(StepEvent happened);
}
