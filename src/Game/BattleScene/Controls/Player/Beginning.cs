namespace Viruzurive.Game.BattleScene.Controls.Player;

/// <summary>The turn has just been handed over.</summary>
internal sealed class Beginning(ControlPlayer control) : PlayerState(control)
{
    public override ControlPlayer.State kind => ControlPlayer.State.NOTHING;
    public override void Update() => control.OnStartWait();
}
