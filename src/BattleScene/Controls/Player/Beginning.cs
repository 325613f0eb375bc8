namespace Viruzurive.BattleScene.Controls.Player;

/// <summary>The turn has just been handed over; the player chooses from the next frame on.</summary>
internal sealed class Beginning(ControlPlayer control) : PlayerState(control)
{
    public override ControlPlayer.State kind => ControlPlayer.State.NOTHING;

    public override void Update() => control.GoOn();
}
