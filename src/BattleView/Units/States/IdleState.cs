namespace Viruzurive.BattleView.Units.States;

/// <summary>The state of a fighter who stands and breathes until it has something else to do.</summary>
public sealed class IdleState : UnitViewState
{
    public override void Enable(UnitViewStateMachine stateMachine)
    {
        base.Enable(stateMachine);
        if (!unitView.deathIsShown)
            unitView.PlayIdleAnimation();
    }
}
