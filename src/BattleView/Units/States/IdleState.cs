namespace Viruzurive.BattleView.Units.States;

/// <summary>Stands and breathes until something else is to be shown.</summary>
public sealed class IdleState : UnitViewState
{
    public override void Enable(UnitViewStateMachine stateMachine)
    {
        base.Enable(stateMachine);
        if (!unitView.deathIsShown)
            unitView.PlayIdleAnimation();
    }
}
