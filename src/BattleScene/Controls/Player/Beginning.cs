namespace Viruzurive.BattleScene.Controls.Player;

/// <summary>The turn has just been handed over. Nobody answers so quickly: what is clicked now was meant for the turn before.</summary>
internal sealed class Beginning(ControlPlayer control) : PlayerState(control)
{
    private const double ReactionSeconds = .25;

    public override ControlPlayer.State kind => ControlPlayer.State.NOTHING;

    public override void Update()
    {
        if (control.seconds >= ReactionSeconds)
            control.GoOn();
    }
}
