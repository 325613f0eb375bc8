/*
 * Plays a walk as a state of the player's control. Begin starts the routine, which outlives the
 * state if Leave comes first; a tap or Leave only requests a stop, and Walk then reports what was
 * really walked.
 */
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.BattleScene.Controls.Player;

/// <summary>The unit is on its way. A tap anywhere stops it at the next cell.</summary>
internal sealed class Walking(ControlPlayer control, IReadOnlyList<IntVector2> path) : PlayerState(control)
{
    private readonly Unit walker = control.unit;

    public override ControlPlayer.State kind => ControlPlayer.State.MOVE;
    public override bool isActing => true;

    public override void Begin()
    {
        scene.idleManager.SetEnabled(false);
        scene.uiGameHud.StartFullScreenTrigger(Stop);
        scene.status.MoveActionStarted();
        scene.StartRoutine(Walk());
    }

    public override void Leave()
    {
        scene.uiGameHud.StopFullScreenTrigger();
        scene.groundView.GetUnitById(walker)?.RequestStop();
    }

    private void Stop()
    {
        if (control.allowedMovePath is null)
            scene.groundView.GetUnitById(walker)?.RequestStop();
    }

    private IEnumerator Walk()
    {
        List<IntVector2> way = [walker.pos, .. path];
        yield return scene.steps.Walk(walker, way);
        // The walker may have stopped early, so the list is cut after its present cell: with A, B,
        // C, D and a stop at C, the index is 2 and A, B, C are told.
        control.TellMoved(walker, way[..(way.LastIndexOf(walker.pos) + 1)]);
        // Another state may have taken over during the walk, and GoOn must not disturb it.
        if (control.IsIn(this))
            control.GoOn();
        scene.status.UnitMoved();
    }
}
