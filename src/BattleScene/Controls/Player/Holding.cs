namespace Viruzurive.BattleScene.Controls.Player;

/// <summary>The turn has ended; the next one takes over.</summary>
internal sealed class Holding(ControlPlayer control) : PlayerState(control)
{
    public override ControlPlayer.State kind => ControlPlayer.State.ON_HOLD;
}
