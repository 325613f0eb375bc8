using Viruzurive.Battle.Rules.Spells;
using Viruzurive.BattleScene.Hud;

namespace Viruzurive.BattleScene.Controls.Player;

/// <summary>A cast is decided and shown.</summary>
internal sealed class Casting(ControlPlayer control, ControlPlayer.State shownAs, Spell spell, Func<IEnumerator> cast)
    : PlayerState(control)
{
    public override ControlPlayer.State kind => shownAs;
    public override bool isActing => true;

    public Spell spell { get; } = spell;

    /// <summary>Lessons wait for what the unit casts by itself. What it casts from the book is none of them.</summary>
    private bool isOwn => kind == ControlPlayer.State.SPELL;

    public override void Begin()
    {
        control.ActivateSpellState(spell, HudSpellState.ACTIVATION_TO_DEFAULT);
        if (isOwn)
            scene.status.SpellActionStarted();
        // The routine belongs to the scene, not to this state: a cast is shown to its end even when another control has taken over.
        scene.StartRoutine(Play());
    }

    private IEnumerator Play()
    {
        yield return cast();
        if (isOwn)
            scene.status.SpellCasted(spell.id);
        if (control.IsIn(this))
            control.GoOn();
    }
}
