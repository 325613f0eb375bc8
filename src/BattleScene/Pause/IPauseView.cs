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
