namespace Viruzurive.BattleView.Units.States;

/// <summary>One action that a fighter is shown doing, from beginning to end.</summary>
public abstract class UnitViewState
{
    protected UnitView unitView { get; private set; } = null!;

    /// <returns>Whether the action is over.</returns>
    public virtual bool Update() => false;

    public virtual void Enable(UnitViewStateMachine stateMachine) => unitView = stateMachine.owner;

    public virtual void Disable() { }

    /// <summary>Asks the action to end as soon as it can.</summary>
    public virtual void RequestStop() { }
}
