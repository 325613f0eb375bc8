/*
 * Builds the pause window in three steps: first the controls from top to bottom, then the
 * PauseView that refers to them, and last the clicks that call the view. The view starts hidden
 * and appears when PauseController opens it.
 */
namespace Viruzurive.BattleScene.Pause;

internal sealed class PauseViewTemplate : ViewTemplate<PauseView>
{
    /// <summary>
    /// The same path stands in PauseComponentsLocator, which the loading uses, so the two must
    /// change together.
    /// </summary>
    public override string path => "Metagame/UI/Widgets/PauseWidget";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("PauseWidget", parent, 480);
        window.AddTitle("settings/ID_PAUSE");
        // The view gets this label's scene object and switches it on only while the battle isn't
        // held.
        Label warning = window.content.AddText(TextStyles.Body, "settings/ID_NO_PAUSE", align: new(.5f), wraps: true);
        SwitchableButton music = window.content.AddSettingSwitch("music", "settings/ID_MUSIC"),
            sounds = window.content.AddSettingSwitch("sound", "settings/ID_SOUNDS");
        SwitchableButton fastMove = window.content.AddSettingSwitch("fast", "settings/ID_FAST_MOVE");
        Button zoom = window.content.AddSettingRow("telescope", "settings/ID_ZOOM").AddButton(ButtonKind.Second, "settings/ID_ZOOM_CHANGE");
        window.content.AddLine();
        Transform buttons = window.AddButtons().transform;
        Button surrender = buttons.AddButton(ButtonKind.Second, "settings/ID_SURRENDER"),
            goOn = buttons.AddButton(ButtonKind.Main, "settings/ID_GO_ON");
        // The view's required members take the finished controls, so it can't be made before them.
        PauseView view = window.top.Add(
            new PauseView
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                musicButton = music,
                soundsButton = sounds,
                fastMove = fastMove,
                surrenderButton = surrender,
                warning = warning.sceneObject,
            }
        );
        // The clicks are set only now because they need the view. The window's close button and
        // the button to go on share view.Close: PauseController lets the battle go on when it
        // hears OnClosed, so neither needs an event of its own.
        window.AddClose(view.Close);
        music.button.clicked = view.OnMusicButtonClick;
        sounds.button.clicked = view.OnSoundsButtonClick;
        fastMove.button.clicked = view.OnFastMoveClick;
        zoom.clicked = view.OnZoomButtonClick;
        // Doesn't close the window by itself; PauseController closes it once the player has
        // confirmed the question.
        surrender.clicked = view.OnSurrenderButtonClick;
        goOn.clicked = view.Close;
        return window.top;
    }
}
