using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleView.Grounds;

namespace Viruzurive.BattleScene.Controls;

/// <summary>Takes the input of one turn. Each kind of control overrides the inputs that it needs; the others do nothing.</summary>
public abstract class Control : ObjectUnderProfiler
{
    /// <summary>Whether a lesson owns the turn. Only the lesson hands it back then.</summary>
    public virtual bool overrideMode => false;

    /// <summary>The cells among which the player has to choose one now.</summary>
    public virtual IReadOnlyList<GroundCell> targets => [];

    /// <summary>A counter that grows whenever the possible actions change. Results computed for an earlier value may be outdated.</summary>
    public int changes { get; protected set; }

    public virtual void Init() { }

    /// <summary>Called when another control takes over, or none. Callbacks that arrive later must do nothing.</summary>
    public virtual void Release() { }

    public virtual void Update() { }

    public virtual void OnUseSpell(Unit unit, Spell spell) { }

    public virtual void OnCellEnter(GroundCellView cellView) { }

    public virtual void OnCellExit(GroundCellView cellView) { }

    public virtual void OnCellClick(GroundCellView cellView) { }

    public virtual void OnCellHold(GroundCellView cellView) { }

    /// <param name="unit">The unit that the player wants to inspect; none ends the preview.</param>
    public virtual void OnUnitPreviewClick(Unit? unit) { }

    /// <param name="from">Where the drag began.</param>
    /// <param name="to">The cell that the drag has just entered.</param>
    public virtual void OnCellSwipe(GroundCellView from, GroundCellView to) { }

    public virtual void OnDragEnd() { }

    public virtual void OnUserEvent(ControlUserEvent e) { }

    public virtual void Reset() { }

    /// <returns>Whether the back key has cancelled something.</returns>
    public virtual bool OnBackKey() => false;

    public virtual void OnUseBookSpell(Spell spell) { }

    public virtual void OnCancelBookSpell() { }
}
