/*
 * Runs the states of one fighter from a queue: Push only appends, Activate also asks the active
 * state to stop, and Update moves on once that state reports its end, falling back to idle when
 * nothing waits.
 */
namespace Viruzurive.BattleView.Units.States;

/// <summary>Lets a fighter do one thing after the other. Only idleness gives way by itself; anything else is asked to stop.</summary>
public sealed class UnitViewStateMachine(UnitView unitView)
{
    private readonly Queue<UnitViewState> _states = [];

    public UnitView owner => unitView;
    public UnitViewState? Active { get; private set; }
    public bool IsIdle => _states.Count == 0 && Active is IdleState;

    public void Push(UnitViewState state) => _states.Enqueue(state);

    public void Activate(UnitViewState state)
    {
        if (state is IdleState && Active is IdleState)
            return;
        Active?.RequestStop();
        Push(state);
        Update();
    }

    public void Update()
    {
        if (_states.Count > 0 && Active is IdleState)
            Disable();
        if (Active is null)
            Begin();
        // If running.Update() has itself led to another active state, that one must not be
        // disabled here, hence the second look at Active.
        if (Active is not { } running || !running.Update() || running != Active)
            return;
        Disable();
        Begin();
    }

    private void Begin()
    {
        Active = _states.Count > 0 ? _states.Dequeue() : new IdleState();
        Active.Enable(this);
    }

    private void Disable()
    {
        Active?.Disable();
        Active = null;
    }
}
