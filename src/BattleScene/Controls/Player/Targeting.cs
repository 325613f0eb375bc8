/*
 * Marks the candidates it was given for a unit's spell and passes a clicked one to StartSpell; the
 * list is not worked out again while the state lasts.
 */
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene.Hud;
using Viruzurive.BattleScene.Selection;
using Viruzurive.BattleView.Grounds;

namespace Viruzurive.BattleScene.Controls.Player;

/// <summary>A spell waits for its target. A tap on a cell that isn't a possible target cancels the spell.</summary>
internal sealed class Targeting(ControlPlayer control, Unit caster, Spell spell, IReadOnlyList<GroundCell> candidates)
    : PlayerState(control)
{
    public override ControlPlayer.State kind => ControlPlayer.State.SPELL_TARGET;
    /// <summary>
    /// Another spell's button can be pressed while this one still waits, without cancelling first.
    /// </summary>
    public override bool takesSpells => true;
    public override Spell? waiting => spell;
    public override IReadOnlyList<GroundCell> targets => candidates;

    public override void Begin() => SelectionManager.ShowTargets(caster, spell, candidates);

    public override void ShowMarks() => SelectionManager.ShowTargets(caster, candidates);

    /// <summary>
    /// Enter calls this before the next state's Begin, so the old marks are cleared before new ones
    /// are drawn.
    /// </summary>
    public override void Leave()
    {
        SelectionManager.UnitSelected();
        control.ActivateSpellState(spell, HudSpellState.CHOSEN_TO_READY);
    }

    /// <summary>
    /// Goes straight to RunOut, whereas a book spell first returns to the player's choice.
    /// </summary>
    public override void OnTimeOut() => control.RunOut();

    public override void OnCellClick(GroundCellView cellView)
    {
        if (candidates.Contains(cellView.cell))
            control.StartSpell(caster, spell, cellView.cell);
        else
            control.OnStartWait();
    }
}
