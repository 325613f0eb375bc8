namespace Viruzurive.BattleView.Units.States;

/// <summary>One thing that a fighter is seen doing from its beginning to its end.</summary>
public abstract class UnitViewState
{
    protected UnitView unitView { get; private set; } = null!;

    /// <returns>True when it is over.</returns>
    public virtual bool Update() => false;

    public virtual void Enable(UnitViewStateMachine stateMachine) => unitView = stateMachine.owner;

    public virtual void Disable() { }

    /// <summary>Somebody wants it to end as soon as it can.</summary>
    public virtual void RequestStop() { }
}
