using Viruzurive.Battle.Rules.Actions;
using Viruzurive.Battle.Rules.Steps;

namespace Viruzurive.BattleScene.Steps;

/// <summary>Shows casts. Nobody watches over it: it has to end by itself whatever happens, and to leave nothing unseen.</summary>
public interface ICastView
{
    /// <param name="changes">
    /// All that the cast has changed, deaths last. Each is handed to the playback at the moment at which it shall be seen.
    /// </param>
    IEnumerator ShowCast(SpellAction action, IReadOnlyList<StepEvent> changes);
}
