/*
 * Connects the pause window's buttons with PauseController. PauseViewTemplate ties the buttons to
 * the click methods, which raise events that the controller handles; the controller answers
 * through the setters. Opening, closing and OnClosed come from the base widget.
 */
namespace Viruzurive.BattleScene.Pause;

public interface IPauseView : IMusicSettingsView
{
    event Action OnSurrenderButtonClicked;
    event Action OnZoomButtonClicked;
    event Action OnFastMoveClicked;
    event Action<IWidget> OnClosed;
    event Action OnDestroyed;

    void SetFastMoveButton(bool isOn);
    void SetSurrenderButton(bool isAllowed);

    /// <param name="isHeld">Whether the battle waits. Otherwise the window says that it doesn't.</param>
    void SetBattle(bool isHeld);
    void Open();
    void Close();
    void EnableGladiatorMode();
}

public sealed class PauseView : MusicSettingsWidget, IPauseView
{
    public event Action? OnSurrenderButtonClicked;
    public event Action? OnZoomButtonClicked;
    public event Action? OnFastMoveClicked;
    public event Action? OnDestroyed;

    public required SwitchableButton fastMove { get; init; }
    public required Button surrenderButton { get; init; }

    /// <summary>Says that the battle goes on, although one reads "Pause" above.</summary>
    public required SceneObject warning { get; init; }

    public void SetFastMoveButton(bool isOn)
    {
        if (isOn)
            fastMove.MakeOn();
        else
            fastMove.MakeOff();
    }

    /// <summary>
    /// Hides the whole button, whereas SetSurrenderButton only changes how it presents itself;
    /// nothing here shows it again.
    /// </summary>
    public void EnableGladiatorMode() => surrenderButton.sceneObject.active = false;

    /// <summary>
    /// A click that still arrives is passed on as usual, and PauseController then shows a message
    /// instead of asking whether the player is sure.
    /// </summary>
    public void SetSurrenderButton(bool isAllowed) => surrenderButton.ShowRefusing(!isAllowed);

    /// <summary>
    /// PauseController passes false for a battle with a time limit for turns, and then the warning
    /// appears.
    /// </summary>
    public void SetBattle(bool isHeld) => warning.active = !isHeld;

    public void OnSurrenderButtonClick() => OnSurrenderButtonClicked?.Invoke();

    public void OnZoomButtonClick() => OnZoomButtonClicked?.Invoke();

    public void OnFastMoveClick() => OnFastMoveClicked?.Invoke();

    /// <summary>
    /// OnDestroyed is the controller's signal to take its handlers off this view's events.
    /// </summary>
    protected override void Destroyed()
    {
        base.Destroyed();
        OnDestroyed?.Invoke();
    }
}
