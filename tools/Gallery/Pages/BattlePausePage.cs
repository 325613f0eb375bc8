/*
 * Opens the pause and zoom windows on the canvas that Open receives, with their state set by hand
 * through the view's interface.
 */
using Viruzurive.BattleScene.Pause;
using Viruzurive.Engine.Stages;
using Viruzurive.Gallery.Pages.Windows;

namespace Viruzurive.Gallery.Pages;

/// <summary>
/// The window serves battles and duels alike; isHeld, passed to SetBattle, is what tells them
/// apart.
/// </summary>
public class BattlePausePage : WindowPage
{
    public override string name => "battle-pause";
    protected virtual bool isHeld => true;

    protected override void Open(Stage stage, Transform canvas)
    {
        IPauseView view = Make<IPauseView>(stage, "Metagame/UI/Widgets/PauseWidget", canvas);
        // Music gets 1 and sounds 0, so the two buttons show different states.
        view.SetMusicButton(1);
        view.SetSoundsButton(0);
        view.SetFastMoveButton(false);
        view.SetBattle(isHeld);
        view.Open();
    }
}

/// <summary>A duel goes on behind the window.</summary>
public sealed class DuelPausePage : BattlePausePage
{
    public override string name => "duel-pause";
    protected override bool isHeld => false;
}

public sealed class BattleZoomPage : WindowPage
{
    public override string name => "battle-zoom";

    protected override void Open(Stage stage, Transform canvas)
    {
        IZoomSettingsView view = Make<IZoomSettingsView>(stage, "Metagame/UI/Widgets/ZoomSettingsWidget", canvas);
        view.Open();
        view.SetDecreaseEnabled(false);
    }
}
