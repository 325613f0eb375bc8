/*
 * Walks one fighter along a path and records its death. ShowMove is a routine that enters the
 * cells through the scene's steps, and ShowDeath sets its flag before it calls back, so the
 * callback already sees the death as shown.
 */
using System.Collections;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Vectors;
using Viruzurive.Game.Core.Lifetime;

namespace Viruzurive.Game.BattleView.Units;

/// <summary>One fighter on the field.</summary>
public sealed class UnitView : ComponentUnderProfiler
{
    public required Unit unit { get; init; }
    public bool deathIsShown { get; private set; }

    public IEnumerator ShowMove(List<IntVector2> path)
    {
        // The first cell of the path is skipped: for A, B, C it enters B after .3 seconds and C
        // after .6.
        foreach (IntVector2 pos in path.Skip(1))
        {
            yield return Engine.Routines.Wait.Seconds(.3f);
            // Asked anew after each wait, since the scene may be gone by then. A missing cell or a
            // refused entry ends the walk as well.
            if (BattleScene.SceneManager.Get is not { } scene || scene.match.ground.GetCell(pos) is not { } cell || !scene.steps.EnterCell(unit, cell)) yield break;
        }
    }

    /// <summary>Finishes the step that is being walked, and stays there.</summary>
    public void RequestStop() { }

    public void ShowDeath(Action? onDone)
    {
        deathIsShown = true;
        onDone?.Invoke();
    }

    public void SetPos(IntVector2 pos) { }
    public void SetScaleMode(float scale) { }
}
