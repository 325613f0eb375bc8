using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.BattleView.Grounds;

namespace Viruzurive.BattleScene.Controls.Player;

/// <summary>A state of the player's turn, such as walking or aiming. Inputs that it doesn't override are ignored.</summary>
internal abstract class PlayerState(ControlPlayer control) : ObjectUnderProfiler
{
    public abstract ControlPlayer.State kind { get; }

    /// <summary>A spell of the unit may be chosen.</summary>
    public virtual bool takesSpells => false;

    /// <summary>Whether a book spell is being aimed. The book's button cancels it then.</summary>
    public virtual bool isForBook => false;

    /// <summary>The unit walks or casts. What the player chooses meanwhile comes after that.</summary>
    public virtual bool isActing => false;

    /// <summary>The spell that waits for its target. The back key puts it down.</summary>
    public virtual Spell? waiting => null;

    public bool isAiming => waiting is not null;

    /// <summary>The unit's spell that is being aimed.</summary>
    public Spell? aimed => isForBook ? null : waiting;

    /// <summary>The cells at which the spell can be aimed.</summary>
    public virtual IReadOnlyList<GroundCell> targets => [];

    protected ControlPlayer control { get; } = control;
    protected SceneManager scene => control.scene;
    protected SceneContext context => control.context;

    public virtual void Begin() { }

    /// <summary>Runs at each end of the state, also when the turn is taken away: nothing of it may stay on the screen.</summary>
    public virtual void Leave() { }

    public virtual void Update() { }

    /// <summary>The time of the turn is up. Called in each frame until the turn ends.</summary>
    public virtual void OnTimeOut() { }

    /// <summary>Marks whom the player can choose.</summary>
    public virtual void ShowMarks() { }

    /// <summary>Whether a tap on the cell walks there.</summary>
    public virtual bool MayStepTo(GroundCell cell) => false;

    public virtual void OnCellClick(GroundCellView cellView) { }

    public virtual void OnCellSwipe(GroundCellView from, GroundCellView to) { }

    public virtual void OnDragEnd() { }

    public virtual void Reset() { }
}
