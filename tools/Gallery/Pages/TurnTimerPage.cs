using Viruzurive.BattleScene;
using Viruzurive.Engine.Stages;

namespace Viruzurive.Gallery.Pages;

/// <summary>The last seconds of a turn in a battle that limits them.</summary>
public sealed class TurnTimerPage : BattleHudPage
{
    public override string name => "battle-timer";

    public override void Build(Stage stage)
    {
        base.Build(stage);
        TurnTimeOutAction timer = SceneManager.UiManager!.TurnTimeOutAction;
        timer.text.text = TurnTimeOutAction.GetTime(9);
        timer.SetVisible(true);
    }
}
