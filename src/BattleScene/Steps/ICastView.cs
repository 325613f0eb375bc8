using Viruzurive.Battle.Rules.Actions;
using Viruzurive.Battle.Rules.Steps;

namespace Viruzurive.BattleScene.Steps;

/// <summary>Shows casts. Nobody supervises it, so it must always end by itself and leave no change unshown.</summary>
public interface ICastView
{
    /// <param name="changes">
    /// All that the cast has changed, deaths last. Each is handed to the playback at the moment at which it shall be seen.
    /// </param>
    IEnumerator ShowCast(SpellAction action, IReadOnlyList<StepEvent> changes);
}
