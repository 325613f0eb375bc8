/*
 * Hands the display action a callback that resumes the player's choice, and ignores that callback
 * once another state or control has taken over.
 */
namespace Viruzurive.BattleScene.Controls.Player;

/// <summary>Waits while a death is shown or told.</summary>
internal sealed class Burying(ControlPlayer control, Action<Action> show) : PlayerState(control)
{
    public override ControlPlayer.State kind => ControlPlayer.State.DEATH_SEQUENCE;

    public override void Begin() =>
        show(() =>
        {
            if (control.IsIn(this))
                control.OnStartWait();
        });
}
